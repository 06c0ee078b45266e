import { addDays } from '@/rules/days'
import { seeded } from './seed'
import type { User } from './users'

export interface Evaluation {
  id: number
  userId: number
  /** The shop that speaks. */
  shopId?: number
  time: string
  title: string
  content: string
  topics: string[]
  pictures: string[]
  club?: { id: number; title: string; brand: string; model: string; rating: number }
  readers: number
  /** Users who like it. */
  likes: number[]
}

const told: Pick<Evaluation, 'title' | 'content' | 'topics' | 'pictures' | 'club'>[] = [
  {
    title: '换了新铁杆，七号终于稳在 140 码',
    content:
      '<p>打了三场才敢写：<b>容错</b>比上一套好很多，偏甜点一厘米距离只少五码。</p><p>杆面声音偏闷，见仁见智。</p>',
    topics: ['#铁杆推荐#', '#新手友好#'],
    pictures: ['lake-morning-41', 'hills-noon-42', 'sea-golden-43'],
    club: { id: 31, title: '7号铁杆', brand: '云杉', model: 'YS-7 锻造', rating: 4 },
  },
  {
    title: '推杆换粗握把一个月的感受',
    content: '<p>手腕安静多了，三米以内明显更敢推。长推距离感要重新找。</p>',
    topics: ['#推杆#'],
    pictures: ['hills-morning-44'],
    club: { id: 52, title: '推杆', brand: '平湖', model: 'PH 直背', rating: 5 },
  },
  {
    title: '下雨天打球，这几样东西一定要带',
    content: '<p>两副雨手套、一条干毛巾、一把够大的伞。其它都是次要的。</p>',
    topics: [],
    pictures: [],
  },
]

/** What users write about clubs, the newest first. The first user has more than a page of them. */
export function sampleEvaluations(today: string, users: User[]) {
  const chance = seeded('evaluations')
  return users.slice(0, 4).flatMap(({ id: userId, friends }, author) =>
    Array.from({ length: author === 0 ? 12 : author === 3 ? 0 : 2 }, (_, index): Evaluation => ({
      ...told[(author + index) % told.length],
      id: 8001 + author * 100 + index,
      userId,
      time: `${addDays(today, -3 * index - author)} ${chance.number(10, 20)}:${chance.number(10, 50, 5)}:00`,
      readers: chance.number(20, 900),
      likes: chance.some(friends, chance.number(0, 4)),
    })),
  )
}
