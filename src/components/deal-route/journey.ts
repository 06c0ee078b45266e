import type { JourneyCourse, JourneyDay, JourneyHotel, JourneyItem, JourneySight, SetMealInfo } from '@/backend/setMeal'
import type { CostBlock } from '@/backend/setMealOrder'
import { readList } from '@/flow/openPage'

/** A text with a number that tells its picture. */
export interface Marked {
  title: string
  /** Day: 3 a flight, 0 and 4 a place. Line under it: 1 a flight, 2 a train, 5 a car. */
  sign: number
}

export interface TimePoint {
  time: string
  text: string
  /** 1 a place, 2 what the item is. */
  sign: number
}

export interface RouteItem extends JourneyItem {
  points: TimePoint[]
  /** What the lookup of the item has told. */
  place?: Partial<JourneyCourse & JourneyHotel & JourneySight>
}

export interface RouteDay {
  day: number | string
  bigTitle: Marked
  subtitles: Marked[]
  steps: { time: string; text: string }[]
  items: RouteItem[]
}

/** Stars come as a number, or as a list with an entry for each; ten at most are drawn. */
export function starsOf(level: unknown) {
  const stars = Array.isArray(level) ? level.length : Math.trunc(Number(level)) || 0
  return Math.min(10, Math.max(0, stars))
}

/** Entries stand between semicolons, narrow or wide. */
const entries = (text: string | null | undefined) => (text ?? '').replaceAll('；', ';').split(';')

function titlesOf(text: string | null | undefined): Pick<RouteDay, 'bigTitle' | 'subtitles'> {
  const whole = (text ?? '').replaceAll('；', ';')
  if (whole.indexOf('#') < 1) return { bigTitle: { title: whole, sign: 0 }, subtitles: [] }
  const [bigTitle, ...subtitles] = entries(whole).map(entry => {
    const [title, sign] = entry.split('#')
    return { title, sign: parseInt(sign) || 0 }
  })
  return { bigTitle, subtitles: subtitles.filter(({ title }) => title) }
}

const stepsOf = (text: string | null | undefined) =>
  entries(text)
    .filter(Boolean)
    .map(entry => {
      const [time, step] = entry.split('&')
      return step === undefined ? { time: '', text: entry } : { time, text: step }
    })

function pointsOf(text: string | null | undefined): TimePoint[] {
  const points = entries(text).map(entry => {
    const [time, rest = ''] = entry.split('&')
    if (rest.indexOf('#') < 1) return { time: '', text: entry, sign: 0 }
    const [point, sign] = rest.split('#')
    return { time, text: point, sign: parseInt(sign) || 0 }
  })
  return points[0].text ? points.filter(({ text }) => text) : []
}

type Planned = Pick<SetMealInfo, 'journeyJson'>

const daysOf = ({ journeyJson }: Planned) => readList<JourneyDay>(journeyJson)

/** There are days, but the first one has nothing in it: the description tells all. */
export const isUnplanned = (deal: Planned) => daysOf(deal).length > 0 && !daysOf(deal)[0]?.dataList?.length

/** The days of a route. There are none while its first day has nothing in it. */
export function routeOf(deal: Planned): RouteDay[] {
  const days = daysOf(deal)
  if (!days[0]?.dataList?.length) return []
  return days.map(({ day, journeyTitle, journeyPath, dataList }) => ({
    day,
    ...titlesOf(journeyTitle),
    steps: stepsOf(journeyPath),
    items: (dataList ?? []).map(item => ({ ...item, points: pointsOf(item.timePointText) })),
  }))
}

/** The first day has no title: the description tells all. */
export const isUntitled = (deal: Planned) => daysOf(deal).length > 0 && !daysOf(deal)[0].journeyTitle

/** The days of a travel product, which lists its courses and rooms on their own. None without a course on the first. */
export function productRoute(deal: Planned): RouteDay[] {
  const days = daysOf(deal)
  if (!days[0]?.court?.length) return []
  const items = (type: 1 | 2, found: { id: number }[] | null | undefined) =>
    (found ?? []).map(({ id }): RouteItem => ({ type, id, points: [] }))
  return days.map(({ day, journeyTitle, journeyPath, court, hotel }) => ({
    day,
    ...titlesOf(journeyTitle),
    steps: stepsOf(journeyPath),
    items: [...items(1, court), ...items(2, hotel)],
  }))
}

const included = ['球', '住', '吃', '玩', '享', '享', '享', '含', '注']

/** What is paid for and what is not, each line with its mark. */
export function costsOf({ costArrJson }: Pick<SetMealInfo, 'costArrJson'>) {
  return readList<CostBlock>(costArrJson).map(({ costTitle, costInfo }) => {
    const isIncluded = costTitle === '费用包含'
    const mark = (index: number) => (isIncluded ? included[index] : index + 1)
    const lines = (costInfo ?? []).map((text, index) => ({ mark: mark(index) ? `【${mark(index)}】` : '', text }))
    return { title: costTitle ?? '', isIncluded, lines: lines.filter(({ text }) => text) }
  })
}

/** "3球2晚" is 3 and 2. */
export function roundsAndNights(labelTxt: string | null | undefined) {
  const [, rounds = '', nights = ''] = /^([^球]*)球(?:([^晚]*)晚)?/.exec(labelTxt ?? '') ?? []
  return { courtDay: rounds, hotelDay: nights }
}
