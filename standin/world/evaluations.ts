/*
 * Keeps the evaluations that users write and a count of evaluations per topic, all in memory.
 * `add` and `remove` change the list and the counts together, so callers should go through them
 * and not edit `all` directly. Topics are matched by their `gambit` text, hash signs included.
 * `sampleEvaluations` builds the starting records from a few fixed texts, and the constructor puts
 * them in order.
 */
import type { Topic } from '@/backend/equip'
import { addDays } from '@/rules/days'
import { seeded } from './seed'
import type { User } from './users'

export interface Evaluation {
  id: number
  userId: number
  /** The author's shop. */
  shopId: number | null
  /**
   * Text with the date first and two-digit parts, so that comparing it as text also compares it by
   * time.
   */
  time: string
  title: string
  content: string
  topics: Topic[]
  pictures: string[]
  club?: { id: number; type: number; name: string; brand: string; model: string; picture: string }
  rating: number
  readers: number
  /** Users who like it. */
  likes: number[]
}

export const photo = (name: string) => `/files/photos/${name}.png`

/** The most discussed ones first. */
const sampleTopics = (): Required<Topic>[] =>
  [
    ['冬训日记', 'hills-morning-41', 326],
    ['一号木怎么选', 'gear-driver-42', 218],
    ['推杆换了十支之后', 'gear-putter-43', 154],
    ['海边球场带什么杆', 'sea-noon-44', 97],
    ['女生的第一套球杆', 'person-woman-45', 86],
    ['铁杆推荐', 'gear-iron-46', 64],
    ['沙坑杆五十六度还是六十度', 'gear-wedge-47', 41],
    ['新手友好', 'lake-noon-48', 38],
    ['推杆', 'gear-putter-49', 25],
    ['雨天下场', 'lake-morning-50', 19],
    ['球包里都有什么', 'gear-bag-51', 12],
    ['练习场打卡', 'range-noon-52', 7],
  ].map(([words, picture, num]) => ({ gambit: `#${words}#`, showPic: photo(String(picture)), num: Number(num) }))

/**
 * Topics are bare `gambit` texts here; `sampleEvaluations` turns them into objects and the picture
 * names into paths.
 */
const told: (Pick<Evaluation, 'title' | 'content' | 'pictures' | 'club' | 'rating'> & { topics: string[] })[] = [
  {
    title: '换了新铁杆，七号终于稳在 140 码',
    content:
      '<p>打了三场才敢写：<b>容错</b>比上一套好很多，偏甜点一厘米距离只少五码。</p><p>杆面声音偏闷，见仁见智。</p>',
    topics: ['#铁杆推荐#', '#新手友好#'],
    pictures: ['lake-morning-41', 'hills-noon-42', 'sea-golden-43'],
    club: { id: 31, type: 3, name: '7i', brand: '云杉', model: 'YS-7 锻造', picture: photo('gear-iron-2') },
    rating: 4,
  },
  {
    title: '推杆换粗握把一个月的感受',
    content: '<p>手腕安静多了，三米以内明显更敢推。长推距离感要重新找。</p>',
    topics: ['#推杆#'],
    pictures: ['hills-morning-44'],
    club: { id: 52, type: 5, name: 'PU', brand: '平湖', model: 'PH 直背', picture: '' },
    rating: 5,
  },
  {
    title: '下雨天打球，这几样东西一定要带',
    content: '<p>两副雨手套、一条干毛巾、一把够大的伞。其它都是次要的。</p>',
    topics: [],
    pictures: [],
    rating: 5,
  },
]

/** What users write about clubs, and the topics they write to. */
export class Evaluations {
  topics = sampleTopics()
  /** The newest first. */
  all: Evaluation[]

  constructor(known: Evaluation[]) {
    // Sorts the given array in place and keeps it, so the caller's array is reordered and shared
    // from then on.
    this.all = known.sort((a, b) => b.time.localeCompare(a.time))
  }

  add(evaluation: Omit<Evaluation, 'id' | 'readers' | 'likes'>) {
    // The floor of 8000 makes 8001 the first id of an empty list. After the samples, whose highest
    // id is 8202, the next one is 8203.
    const id = Math.max(8000, ...this.all.map(({ id }) => id)) + 1
    // Nothing is sorted again here: the order holds as long as a new evaluation carries the latest
    // time.
    this.all.unshift({ ...evaluation, id, readers: 0, likes: [] })
    for (const { gambit, showPic } of evaluation.topics) {
      const known = this.topics.find(topic => topic.gambit === gambit)
      if (known) known.num = Number(known.num) + 1
      else this.topics.push({ gambit, showPic: showPic ?? '', num: 1 })
    }
  }

  remove(evaluation: Evaluation) {
    // Needs the very object held in `all`, since `indexOf` compares by identity. For a copy it
    // gives -1, and `splice` would then take out the last entry.
    this.all.splice(this.all.indexOf(evaluation), 1)
    for (const topic of this.topics) {
      // A topic stays in the list even when its count comes down to 0.
      if (evaluation.topics.some(({ gambit }) => gambit === topic.gambit)) topic.num = Number(topic.num) - 1
    }
  }
}

/** The first user has more than a page of them. */
export function sampleEvaluations(today: string, users: User[]) {
  const chance = seeded('evaluations')
  // Twelve for the first user, two each for the second and third, and none for the fourth.
  return users.slice(0, 4).flatMap(({ id: userId, friends }, author) =>
    Array.from({ length: author === 0 ? 12 : author === 3 ? 0 : 2 }, (_, index): Evaluation => {
      // Each author starts one text further on: the second user's two are `told[1]` and `told[2]`,
      // with ids 8101 and 8102.
      const { topics, pictures, ...words } = told[(author + index) % told.length]
      return {
        ...words,
        id: 8001 + author * 100 + index,
        userId,
        shopId: null,
        time: `${addDays(today, -1 - 3 * index - author)} ${chance.number(10, 20)}:${chance.number(10, 50, 5)}:00`,
        topics: topics.map(gambit => ({ gambit, showPic: null })),
        pictures: pictures.map(photo),
        readers: chance.number(20, 900),
        likes: chance.some(friends, chance.number(0, 4)),
      }
    }),
  )
}
