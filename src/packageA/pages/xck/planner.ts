import type { CitySellLists, PlannerCity } from '@/backend/planner'

export interface Choice extends PlannerCity {
  id?: number
  /** What its chip shows, where that is shorter than the name. */
  prompt?: string
}

/** What a traveller wants, asked before the AI plans a trip. */
export interface TripPreference {
  /** The question that it belongs to. */
  prompt: string
  day: number
  adult: number
  /** Under 18. */
  children: number
  tool: string
  recommendCityList: Choice[]
  /** The first list of cities, kept while their surroundings stand in its place. */
  recommendCityList2?: Choice[]
  golfSellList: Choice[]
  scenicSpotList: Choice[]
}

export type PlannerEntry = { trip: TripPreference } | { deepSeekPrompt: string }

/** Comes unasked when the planner opens. */
export const openingQuestion = '行程规划'

export const travelDays = [1, 2, 3, 4]
export const vehicles = ['自驾', '高铁', '火车', '飞机']

/** Questions about a trip are answered better once it is known who travels where and how. */
export const isAboutTrip = (question: string) => /行程|规则|推荐|天/.test(question)

/** "3天" and "3球" ask for three days; of several numbers the largest counts. */
export const daysIn = (question: string) =>
  travelDays.filter(day => question.includes(`${day}天`) || question.includes(`${day}球`)).pop() ?? 1

const parts = [
  [6, '凌晨'],
  [12, '上午'],
  [14, '中午'],
  [18, '下午'],
  [20, '傍晚'],
  [24, '晚上'],
] as const
export const partOfDay = (hour: number) => parts.find(([end]) => hour < end)?.[1] ?? ''

export const namesOf = (list: Choice[]) => list.filter(({ checked }) => checked).map(({ name }) => name)
export const unchecked = (list: Choice[]): Choice[] => list.map(one => ({ ...one, checked: false }))

export const newTrip = (prompt: string, cities: PlannerCity[]): TripPreference => ({
  prompt,
  day: daysIn(prompt),
  adult: 2,
  children: 0,
  tool: '',
  recommendCityList: cities,
  golfSellList: [],
  scenicSpotList: [],
})

/** What many places are called, so that it names none. */
const general = /高尔夫|俱乐部|球会|球场|度假村?|国际|城市|行程|规划|规则|推荐/g

/** Chooses what the question names, be it by two characters that are the place's own. */
function preselected(list: Choice[], question: string, cities: Choice[]) {
  const isNamed = (name: string) => {
    // Nearly all places of a city begin with its name.
    const own = cities.reduce((left, city) => left.replace(city.name, ' '), name.replace(general, ' '))
    const pairs = Array.from(own, (_, at) => own.slice(at, at + 2)).filter(pair => /^[^\s\w]{2}$/.test(pair))
    return [name, ...pairs].some(part => question.includes(part))
  }
  return list.map(one => ({ ...one, checked: Boolean(one.name) && isNamed(one.name) }))
}

/** Courses and sights of the chosen cities, for the form that asked for them. */
export const offers = ({ golfSellList, scenicSpotList }: CitySellLists, question: string, cities: Choice[]) => ({
  golfSellList: preselected(golfSellList ?? [], question, cities).map(course => ({
    ...course,
    prompt: course.name?.replace('高尔夫球会', '') ?? '',
  })),
  scenicSpotList: preselected(scenicSpotList ?? [], question, cities),
})

/** The question with the choices. */
export const questionOf = (trip: TripPreference) =>
  [
    trip.prompt !== openingQuestion && trip.prompt,
    ...namesOf(trip.recommendCityList),
    `${trip.day}天`,
    trip.tool,
    ...namesOf(trip.golfSellList),
    ...namesOf(trip.scenicSpotList),
    `成人${trip.adult}人`,
    trip.children > 0 && `儿童${trip.children}人`,
  ]
    .filter(Boolean)
    .join()
