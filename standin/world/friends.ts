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
  logo: string
  covers: string[]
  /** Null while nobody has written one. */
  notice: string | null
  labels: string[]
  /** The newest first. */
  photos: { id: number; userId: number; url: string }[]
  /** Members who have not looked since a trip was announced. */
  unseen: number[]
}

/** What a user knows about his friends beyond who they are; the friends themselves are in `user.friends`. */
export class Friends {
  readonly groups: Group[] = []
  private readonly remarks = new Map<number, string>()
  private lastGroup = 600
  private lastPhoto = 6000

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

  addGroup(name: string, creatorId: number, others: number[] = [], more: Partial<Group> = {}) {
    const group: Group = {
      id: ++this.lastGroup,
      name,
      creatorId,
      ownerId: creatorId,
      memberIds: [creatorId, ...others],
      logo: '',
      covers: [],
      notice: null,
      labels: [],
      photos: [],
      unseen: [],
      ...more,
    }
    this.groups.push(group)
    return group
  }

  addPhoto(group: Group, userId: number, url: string) {
    group.photos.unshift({ id: ++this.lastPhoto, userId, url })
  }

  /** Everybody but the author is told that there is something new. */
  announce(group: Group, authorId: number) {
    group.unseen = group.memberIds.filter(id => id !== authorId)
  }

  /** A group without members is gone. */
  leave(group: Group, userId: number) {
    group.memberIds = group.memberIds.filter(id => id !== userId)
    group.unseen = group.unseen.filter(id => id !== userId)
    if (!group.memberIds.length) this.groups.splice(this.groups.indexOf(group), 1)
  }

  /** False when there is no such friendship. */
  remove(user: User, id: number) {
    const left = user.friends.filter(friendId => this.idOf(user, friendId) !== id)
    const found = left.length < user.friends.length
    user.friends = left
    return found
  }
}

/**
 * The first user has a name of his own for some friends, one friend who has never used the app, and one who has told it
 * nothing about himself.
 */
export function sampleFriends(users: User[]) {
  const friends = new Friends(users)
  const [me] = users
  const free = Math.max(...users.map(({ id }) => id)) + 1
  const stranger = aUser({ id: free, name: '赵老师', handicap: 30 })
  const nameless = aUser({ id: free + 1, name: '', headPortrait: '', phone: '13800000018', handicap: null })
  users.push(stranger, nameless)
  me.friends.push(stranger.id, nameless.id)
  friends.rename(me, 1003, '老周')
  friends.rename(me, 1008, '家豪教练')
  const weekend = friends.addGroup('周末球局', me.id, [1002, 1003, 1006, stranger.id], {
    covers: ['/files/photos/lake-golden-group-1.png', '/files/photos/hills-morning-group-2.png'],
    notice: '周六早场集合：六点半在会所门口见。\n请提前十五分钟到，迟到的请大家喝咖啡。',
    labels: ['周末早场', '欢迎新手'],
  })
  friends.announce(weekend, 1002)
  const early = friends.addGroup('深圳早场球友会', 1003, [me.id, 1004, 1007, 1012, 1013, 1015, nameless.id])
  // More than a page of the album.
  const subjects = ['lake-morning', 'hills-noon', 'sea-golden', 'food', 'palms-morning']
  for (let index = 0; index < 20; index++) {
    const { memberIds } = weekend
    const url = `/files/photos/${subjects[index % subjects.length]}-${index + 1}.png`
    friends.addPhoto(weekend, memberIds[index % (memberIds.length - 1)], url)
  }
  friends.addPhoto(early, 1003, '/files/photos/lake-morning-30.png')
  return friends
}
