import { addDays } from '@/rules/days'

export interface TripCard {
  id: number
  userId: number
  title: string
  picture: string
  province: string
  days: number
  firstDate: string
  products: { type: number; id: number; city: string }[]
}

/** The trips that the first user is planning. */
export const tripCards = (today: string): TripCard[] => [
  {
    id: 601,
    userId: 1001,
    title: '三亚打球看海',
    picture: '/files/photos/sea-golden-601.png',
    province: '海南',
    days: 4,
    firstDate: addDays(today, 20),
    products: [
      { type: 1, id: 3, city: '三亚' },
      { type: 1, id: 20, city: '三亚' },
      { type: 3, id: 3, city: '三亚' },
    ],
  },
  {
    id: 602,
    userId: 1001,
    title: '昆明周末之行',
    picture: '/files/photos/lake-morning-602.png',
    province: '云南',
    days: 2,
    firstDate: '',
    products: [{ type: 1, id: 7, city: '昆明' }],
  },
]
