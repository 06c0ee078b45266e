import { addDays, monthDay } from '@/rules/days'
import { refuse } from '../answer'
import { printed } from './ads'
import type { Game } from './games'
import { seeded } from './seed'
import type { User } from './users'

export interface Activity {
  id: number
  name: string
  picture: string
  time: string
  /** Who has signed up. */
  userIds: Set<number>
}

// name | scenery | words | days from today until it starts and ends
const rows = `
秘赛积分季：创建球局赢果岭费|lake-golden|秘赛积分季|-12|18
城市联赛：四人一队 月底决赛|hills-golden|城市联赛|-3|27
夜场挑战：灯光下的九洞|sea-golden|夜场挑战|5|40
新手月：第一次破百杆|palms-morning|新手月|10|41
周三早鸟局|lake-morning|早鸟局|2|60
海南冬季积分赛|palms-noon|海南冬季|4|80
双人四球邀请赛|hills-noon|双人四球|8|36
女子球友周|sea-noon|女子球友周|15|22
差点公开赛|hills-lake-noon|差点公开赛|20|50
大湾区球会巡回|lake-noon|大湾区巡回|6|70
推杆王 每周一决|palms-golden|推杆王|1|90
家庭日 两代人一局球|hills-morning|家庭日|25|26
`

/** Games for points, and who plays in them. */
export class Activities {
  constructor(readonly all: Activity[]) {}

  apply(id: number, user: User) {
    const activity = this.all.find(one => one.id === id) ?? refuse('活动已结束')
    if (activity.userIds.has(user.id)) refuse('您已报名，创建球局就能累积积分')
    activity.userIds.add(user.id)
  }

  /** The user among all who take part, by their points: what they had yesterday, and 50 for each game made since. */
  place(user: User, users: User[], games: Game[], today: string) {
    const players = users.filter(({ id }) => this.all.some(({ userIds }) => userIds.has(id)))
    const made = games.filter(({ date, state }) => date >= today && state < 3)
    const ranked = (made: Game[]) =>
      players
        .map(({ id }) => ({
          id,
          points: seeded(`points ${id}`).number(20, 960) + 50 * made.filter(({ ownerId }) => ownerId === id).length,
        }))
        .sort((a, b) => b.points - a.points)
    const scores = ranked(made)
    const index = scores.findIndex(({ id }) => id === user.id)
    if (index < 0) return undefined
    const points = scores[index].points
    return {
      sort: index + 1,
      yesterday: ranked([]).findIndex(({ id }) => id === user.id) + 1,
      points,
      missing: index ? scores[index - 1].points - points : 0,
    }
  }
}

/** Everybody but the first two users has signed up for the first one. */
export const sampleActivities = (today: string, users: User[]) =>
  new Activities(
    rows
      .trim()
      .split('\n')
      .map((row, index) => {
        const [name, scenery, title, from, to] = row.split('|')
        return {
          id: index + 1,
          name,
          picture: printed('360x182', scenery, title, '报名中'),
          time: [from, to].map(days => monthDay(`${addDays(today, Number(days))} `)).join('至'),
          userIds: new Set(index ? [] : users.slice(2).map(({ id }) => id)),
        }
      }),
  )
