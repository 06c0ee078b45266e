/*
 * Makes up the posts of all users, with likes and comments by their friends. Each user has a
 * generator of his own, seeded with his id, so the same users get the same posts at every start,
 * dated back from `today`. The constructor fills `all` and takes every id from `nextId`, which
 * stays open to callers for later ids.
 */
import type { PostMedia } from '@/backend/posts'
import { addDays } from '@/rules/days'
import { seeded } from './seed'
import type { User } from './users'

interface Mark {
  id: number
  userId: number
  /** Of a comment; a like says nothing. */
  content?: string
}

export interface Post {
  id: number
  userId: number
  title: string
  media: PostMedia[]
  /** "yyyy-MM-dd HH:mm" */
  time: string
  likes: Mark[]
  comments: Mark[]
}

const told: [title: string, ...pictures: string[]][] = [
  ['清晨第一组，草上还有露水。', 'lake-morning-3', 'hills-morning-2', 'person-man-morning-7'],
  ['今天终于破百了！谢谢同组的朋友一直鼓励我。'],
  ['海边的第 7 洞，风大得球都站不住。', 'sea-noon-4'],
  ['练了一个月的劈起杆，效果看得见。', 'round.mp4'],
  ['打完球来碗热汤，人生圆满。', 'food-5', 'lake-golden-2'],
  ['下周六还差一位，七点半开球，有人一起吗？'],
]
const comments = ['打得漂亮！', '下次叫上我', '这是哪家球场？', '羡慕，我还在上班', '草坪真好']

/** What people tell their friends, the newest first. */
export class Posts {
  readonly all: Post[] = []
  private lastId = 90_000

  /**
   * Posts, likes and comments share this counter, so no two of them get the same id from it.
   */
  nextId = () => ++this.lastId

  constructor(today: string, users: User[]) {
    for (const [index, { id: userId, friends }] of users.entries()) {
      const chance = seeded(`posts ${userId}`)
      // The first user has more than a page of them.
      for (let count = index === 0 ? 13 : chance.number(1, 4); count > 0; count--) {
        const [title, ...names] = told[(index + count) % told.length]
        const mark = (friend: number): Mark => ({ id: this.nextId(), userId: friend })
        // `count` falls to 1 and each post goes to the front, so a user's oldest is made first and
        // his newest, four days old, ends up before it. 13 posts reach back 52 days.
        this.all.unshift({
          id: this.nextId(),
          userId,
          title,
          media: names.map(name =>
            name.endsWith('.mp4')
              ? { type: 'video', url: `/files/${name}` }
              : { type: 'image', url: `/files/photos/${name}.png` },
          ),
          time: `${addDays(today, -4 * count)} ${chance.number(10, 20)}:${chance.number(10, 50, 5)}`,
          likes: chance.some(friends, chance.number(0, 5)).map(mark),
          comments: chance
            .some(friends, chance.number(0, 2))
            .map(friend => ({ ...mark(friend), content: chance.from(comments) })),
        })
      }
    }
  }
}
