import type { GolfInfo, GolfParent, GolfSection } from '@/backend/golf'
import type { GolfTtime, GolfTtimeDay, PriceRow, TimeWindow } from '@/backend/golfOrder'
import type { Address } from '@/routes'
import { isWeekend, localDate, weekday } from '@/rules/days'
import { afterCoupon, isPriced, minus, sum } from '@/rules/money'
import { textBlock } from '@/rules/textBlock'
import { $picture } from '@/settings'

export interface ShownDay {
  date: string
  month: string
  day: number
  week: string
  workday: boolean
  price: number
  atClub: boolean
  title: string
  /** Only for days that have a forecast. */
  weather?: { icon: string; text: string }
}

const months = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '十一', '十二']

export function shownDay(entry: GolfTtimeDay): ShownDay {
  const date = localDate(entry.date)
  const degrees = entry.tempMax ?? ''
  return {
    date: entry.date,
    month: `${months[date.getMonth()]}月`,
    day: date.getDate(),
    week: weekday(entry.date),
    workday: (entry.workday ?? (isWeekend(entry.date) ? 0 : 1)) !== 0,
    price: Number(entry.price) || 0,
    atClub: Number(entry.offLinePay) > 0,
    title: entry.title ?? '',
    weather: entry.iconDay
      ? { icon: entry.iconDay, text: (entry.textDay ?? '') + (degrees === '' ? '' : `${degrees}℃`) }
      : undefined,
  }
}

export type PriceKind = 'online' | 'atClub' | 'fee'

export const priceKind = ({ priceOnline, priceOffline }: PriceRow): PriceKind =>
  !(priceOffline > 0) ? 'online' : priceOnline > 0 ? 'fee' : 'atClub'

/** What may come back after a first order of a tee time. */
export const mostCashBack = 20000

/** The highest price that is paid online. */
export const dearest = ({ list32 }: GolfTtime) =>
  Math.max(0, ...(list32 ?? []).map(({ priceOnline }) => Number(priceOnline) || 0))

/** What is still on its way, if anything: the days that can be booked, or the times of the chosen one. */
export type TimesState = 'days' | 'times' | 'failed' | 'shown'

/** One card a window. The order page finds a time by the positions in the backend's lists, so nothing is left out. */
export interface TeeTimeCard {
  index: number
  index31: number
  block: GolfTtime
  window: TimeWindow
}

export const teeTimeCards = (blocks: GolfTtime[]): TeeTimeCard[] =>
  blocks.flatMap((block, index) => (block.list31 ?? []).map((window, index31) => ({ index, index31, block, window })))

/** All its starts are taken. */
export const isTaken = ({ times }: TimeWindow) => times?.length === 0

/** Every start of the day is taken: its order page would refuse. */
export function isFull(blocks: GolfTtime[]) {
  const windows = blocks.flatMap(({ list31 }) => list31 ?? [])
  return windows.length > 0 && windows.every(isTaken)
}

/** What the foot of the page says, from the first price of the day. */
export function footPrice(blocks: GolfTtime[], userMaxPrice: number) {
  const row = blocks[0]?.list32?.[0]
  if (!row || !isPriced(sum(row.priceOnline, row.priceOffline))) return { amount: '--' }
  return row.priceOnline > 0
    ? { amount: afterCoupon(row.priceOnline, userMaxPrice), note: '预估到手价' }
    : { amount: row.priceOffline, note: '球会现付' }
}

/** A first booking is 50 yuan cheaper. */
export function firstOrder(blocks: GolfTtime[], hasPayMoney: number) {
  const price = blocks[0]?.list32?.[0]?.priceOnline ?? 0
  return hasPayMoney <= 0 && price > 50 ? { price, reduced: minus(price, 50) } : undefined
}

export const greenCare = ({ sanded, hole }: GolfInfo) =>
  [Number(hole) === 1 && '打孔', Number(sanded) === 1 && '铺沙'].filter(Boolean).join('') || '正常'

/** Of the three ways to choose a course, by `pickType`. */
export const selections = ['亚太甄选', '超名门球场', '名门球场']

/** A child course's texts: what to read before booking, and the blocks of their own. One may be both. */
export function sections(details: GolfSection[] | null | undefined) {
  const shown = (section: GolfSection) => textBlock(section, String(section.isIndent) !== '0')
  const all = details ?? []
  return {
    mustRead: all.filter(({ title }) => /须知|提示/.test(title)).map(shown),
    courseNotes: all.filter(({ title, picUrl }) => !picUrl && /介绍|视频/.test(title)).map(shown),
  }
}

export interface CourseEntry {
  title: string
  picUrl: string
}

const entryPages = [
  '/packageScore/pages/courtOverview/courtOverview',
  '/packageScore/pages/courtStrategy/courtStrategy',
  '/packageScore/pages/hotelList/hotelList',
] as const

/** The club's own entries but the way there, else the three that every club has. */
export function courseEntries({ details }: GolfParent): CourseEntry[] {
  if (details?.length) return details.filter(({ title }) => !title?.includes('交通指引'))
  return [
    { title: '球会概述', picUrl: $picture('court/court02253.png') },
    { title: '球道攻略', picUrl: $picture('court/court02251.png') },
    { title: '球会周边', picUrl: $picture('court/court02252.png') },
  ]
}

/** What an entry is called tells its page. Of others, two are the last two pages, and further ones have none. */
export function entryPage(index: number, entries: CourseEntry[]): Address | undefined {
  const named = ['概述', '攻略', '周边'].findIndex(word => entries[index].title?.includes(word))
  return entryPages[named >= 0 ? named : entries.length === 2 ? index + 1 : index]
}

/** "id=12&invite_code=AB" of a scanned code, perhaps still encoded. A damaged one counts as none. */
export function readScene(scene = ''): { id?: string; invite_code?: string } {
  try {
    const pairs = decodeURIComponent(scene).split('&')
    return Object.fromEntries(pairs.map(pair => pair.split('=')).filter(([, value]) => value))
  } catch {
    return {}
  }
}
