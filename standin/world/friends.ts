import { aUser, type User } from './users'

/** The letter of the alphabet under which a Chinese name is sorted. */
const letters = 'ABCDEFGHJKLMNOPQRSTWXYZ'
const first = '阿八嚓哒妸发旮哈讥咔垃妈拏噢妑七呥扨它穵夕丫帀'
export function letterOf(name: string) {
  if (/^[a-z]/i.test(name)) return name[0].toUpperCase()
  if (!/^[\u4e00-\u9fa5]/.test(name)) return ''
  return letters[[...first].findLastIndex(start => start.localeCompare(name[0], 'zh') <= 0)] ?? ''
}

/** Friends who play together. */
export interface Group {
  id: number
  name: string
  creatorId: number
  ownerId: number
  memberIds: number[]
  /** Somebody has announced a trip. */
  news: boolean
}

/** What a user knows about his friends beyond who they are; the friends themselves are in `user.friends`. */
export class Friends {
  readonly groups: Group[] = []
  private readonly remarks = new Map<number, string>()

  constructor(private readonly users: User[]) {}

  /** One number for "this user knows that one". */
  idOf = (user: User, friendId: number) => user.id * 100_000 + friendId

  of(user: User) {
    return user.friends.flatMap(friendId => {
      const friend = this.users.find(({ id }) => id === friendId)
      const id = this.idOf(user, friendId)
      return friend ? [{ id, friend, remark: this.remarks.get(id) ?? '' }] : []
    })
  }

  rename(user: User, friendId: number, remark: string) {
    this.remarks.set(this.idOf(user, friendId), remark)
  }

  /** Each becomes the other's friend. */
  join(one: User, other: User) {
    if (one === other) return
    for (const [user, friend] of [
      [one, other],
      [other, one],
    ]) {
      if (!user.friends.includes(friend.id)) user.friends.push(friend.id)
    }
  }

  addGroup(name: string, creatorId: number, others: number[] = [], news = false) {
    const id = 601 + this.groups.length
    this.groups.push({ id, name, creatorId, ownerId: creatorId, memberIds: [creatorId, ...others], news })
  }

  /** False when there is no such friendship. */
  remove(user: User, id: number) {
    const left = user.friends.filter(friendId => this.idOf(user, friendId) !== id)
    const found = left.length < user.friends.length
    user.friends = left
    return found
  }
}

/** The first user has a name of his own for some friends, and one friend who has never used the app. */
export function sampleFriends(users: User[]) {
  const friends = new Friends(users)
  const [me] = users
  const stranger = aUser({ id: Math.max(...users.map(({ id }) => id)) + 1, name: '赵老师', handicap: 30 })
  users.push(stranger)
  me.friends.push(stranger.id)
  friends.rename(me, 1003, '老周')
  friends.rename(me, 1008, '家豪教练')
  friends.addGroup('周末球局', me.id, [1002, 1003, 1006, stranger.id], true)
  friends.addGroup('深圳早场球友会', 1003, [me.id, 1004, 1007, 1012, 1013, 1015])
  return friends
}
