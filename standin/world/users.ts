import { createHash } from 'node:crypto'
import type { UserCard } from '@/backend/user'
import { addDays } from '@/rules/days'
import { turn } from './seed'

export interface User {
  id: number
  name: string
  phone: string
  mailbox: string
  headPortrait: string
  /** 1 a man, 2 a woman, 0 not said */
  sex: 0 | 1 | 2
  birthday: string
  city: string
  signature: string
  /** Name and number as on the identity card; empty while not given. */
  realName: string
  idCard: string
  /** Null while he has none; below zero for who plays better than par. */
  handicap: number | null
  /** Yuan paid on the platform so far: 0 for somebody who has never booked. */
  paid: number
  /** Member points; 500 make a platinum card. */
  points: number
  coins: number
  /** Check-ins in a row, and the day of the last one. */
  checkIns: { count: number; last: string }
  /** Ids of golf friends, closest first. */
  friends: number[]
  /** Courses that the user says to have played, beside those of his games. */
  visited: number[]
  /** Whether the newcomer gift has been taken. */
  gift: boolean
  joined: string
  /** What else the user has told other golfers. */
  card: UserCard
}

/** The same after a restart, so that nobody has to log in again. */
export const tokenOf = ({ id, joined }: User) =>
  createHash('sha256').update(`${id} ${joined}`).digest('hex').slice(0, 32)

/** Somebody who has just logged in for the first time. */
export const aUser = (given: Partial<User> & { id: number }): User => ({
  name: '未命名',
  phone: '',
  mailbox: '',
  headPortrait: '/files/xcx/default-portrait.png',
  sex: 0,
  birthday: '',
  city: '深圳',
  signature: '',
  realName: '',
  idCard: '',
  handicap: 0,
  paid: 0,
  points: 0,
  coins: 0,
  checkIns: { count: 0, last: '' },
  friends: [],
  visited: [],
  gift: false,
  joined: '2026-01-01',
  card: {},
  ...given,
})

// The first one is who the sample data turns around: phone 13800000001.
const people: [name: string, sex: 1 | 2, city: string, handicap: number | null, signature: string][] = [
  ['陈志远', 1, '深圳', 16, '周末只想打球'],
  ['林晓', 2, '深圳', 22, '慢慢来，比较快'],
  ['周启明', 1, '深圳', 9, '早场六点半见'],
  ['何静', 2, '广州', 18, '推杆比开球重要'],
  ['许岚', 2, '深圳', null, '新手求带'],
  ['黄伟霖', 1, '东莞', 12, '一杆一杆打'],
  ['苏婉清', 2, '珠海', 20, '喜欢海边的球场'],
  ['梁家豪', 1, '广州', 7, '差点还能再降'],
  ['郑思远', 1, '海口', 15, '海南常驻，欢迎约球'],
  ['唐悦', 2, '上海', 24, '周三下午有空'],
  ['罗子谦', 1, '昆明', -2.5, '高原上球飞得远'],
  ['方雨桐', 2, '杭州', 19, '茶和球都爱'],
  ['马建国', 1, '北京', 14, '六十岁，刚开始'],
  ['江一帆', 1, '厦门', 5, '打过全国业余赛'],
  ['谢明珠', 2, '三亚', 17, '早起看海再下场'],
  ['叶承泽', 1, '成都', 21, '打完球吃火锅'],
]

/** What some of them tell other golfers about their work. */
const work: User['card'][] = [
  {},
  { company: '南山设计事务所', position: '设计总监', companyAddress: '深圳市南山区科苑路12号' },
  { isShow: 1, company: '启明律师事务所', position: '合伙人', companyAddress: '深圳市福田区深南大道88号' },
]

export const users = (today: string): User[] =>
  people.map(([name, sex, city, handicap, signature], index) => {
    const id = 1001 + index
    const everybody = people.map((_, other) => 1001 + other)
    return aUser({
      id,
      name,
      sex,
      city,
      handicap,
      signature,
      phone: `138000000${String(index + 1).padStart(2, '0')}`,
      mailbox: `golfer${id}@mail.example`,
      headPortrait: `/files/photos/person-${sex === 1 ? 'man' : 'woman'}-${turn(['morning', 'golden', 'noon'], index)}-${id}.png`,
      // Some have never said who they are: whoever books for them is asked.
      realName: index % 4 === 1 ? '' : name,
      birthday: `${1968 + ((index * 7) % 32)}-${String((index % 12) + 1).padStart(2, '0')}-16`,
      paid: index === 4 ? 0 : 1280 + index * 760,
      points: index === 0 ? 320 : (index * 137) % 900,
      coins: 20 + index * 15,
      // One of them has come every day for longer than the row of rewards.
      checkIns: { count: (index + 2) % 8, last: addDays(today, -1) },
      friends: index === 0 ? everybody.slice(1, 11) : [1001, ...everybody.slice(index + 1, index + 4)],
      gift: index !== 4,
      joined: `2025-${String((index % 12) + 1).padStart(2, '0')}-08`,
      card: { ...work[index] },
    })
  })
