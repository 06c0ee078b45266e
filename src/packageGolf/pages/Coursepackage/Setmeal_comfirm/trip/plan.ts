import type { GolfOption, HotelOption, PlanCalendarEntry, SetMealInfo, UsableEntry } from '@/backend/setMeal'
import type { ItineraryItem, ItineraryPlan } from '@/backend/setMealOrder'
import { readJson } from '@/flow/openPage'
import type { CalendarDay } from '@/rules/calendar'
import { addDays, today, weekday } from '@/rules/days'
import { withStart } from './changes'

export interface Plan extends ItineraryPlan {
  list: ItineraryItem[][]
}

/** A start day as the strip shows it: "01-12 周二". */
export interface StartDay extends PlanCalendarEntry {
  showDate: string
  showWeek: string
}

export interface TripOptions {
  golfList: GolfOption[]
  hotelList: HotelOption[]
  calendar: StartDay[]
  /** What the package suggests. */
  plan: Plan
}

const dayFields = /^day[12](time|bigTitle|title|price)?$/
const ownFields = (option: GolfOption, day: 1 | 2 | 3) =>
  Object.fromEntries(
    // The first two days leave the third one's fields in place: stored orders have them.
    Object.entries(option).filter(([name]) => !dayFields.test(name) && !(day === 3 && name.startsWith('day3'))),
  )

const roundOn = (option: GolfOption, day: 1 | 2 | 3): ItineraryItem => ({
  ...ownFields(option, day),
  type: 1,
  id: option.id,
  name: option.name,
  day: option[`day${day}`],
  dayTime: option[`day${day}time`],
  dayBigTitle: option[`day${day}bigTitle`],
  dayTitle: option[`day${day}title`],
  price: option[`day${day}price`],
})

function nightOn(option: HotelOption, night: 1 | 2): ItineraryItem {
  const { checkInDate, checkInDate2, price, price2, ...hotel } = option
  const other = night === 1 ? { checkInDate2, price2 } : { checkInDate }
  return { ...hotel, ...other, ...(night === 1 ? { price, day: checkInDate } : { price: price2, day: checkInDate2 }) }
}

/** What a trip can be made of, and its first plan. Nothing when the backend's text is damaged. */
export function tripOptions({ usableJson }: Pick<SetMealInfo, 'usableJson'>, now = today()): TripOptions | undefined {
  const entries = usableJson ? readJson<UsableEntry[]>(usableJson) : []
  if (!Array.isArray(entries)) return undefined
  const golfList = entries.flatMap(entry => (entry.type === 1 ? entry.list : []))
  const hotelList = entries.filter(entry => entry.type === 2)
  const dates = entries.findLast(entry => entry.type === 3)
  const days = entries.findLast(entry => entry.type === 4)?.list ?? []
  if (!days.every(({ firstDate, firstDateWeek }) => firstDate && firstDateWeek)) return undefined
  // The backend's text may be older than today.
  const isComing = (day: string) => day > now
  const coming = days.filter(({ firstDate }) => isComing(firstDate))
  const calendar = coming.map(entry => ({
    ...entry,
    showDate: entry.firstDate.slice(5),
    showWeek: entry.firstDateWeek.replace('星期', '周'),
  }))
  const plan = planOf(golfList, hotelList, dates)
  const suggested = isComing(startOf(plan)) || !calendar.length ? plan : withStart(plan, calendar[0])
  return { golfList, hotelList, calendar, plan: suggested }
}

type Dates = Extract<UsableEntry, { type: 3 }>

function planOf(golf: GolfOption[], hotels: HotelOption[], dates: Dates | undefined): Plan {
  if (!dates) return { list: [] }
  const { firstDate, secondDate, thirdDate } = dates
  const list = [
    [
      ...golf.filter(({ day1 }) => day1 === firstDate).map(option => roundOn(option, 1)),
      ...hotels.filter(({ checkInDate }) => checkInDate === firstDate).map(option => nightOn(option, 1)),
    ],
    [
      ...golf.filter(({ day2 }) => day2 === secondDate).map(option => roundOn(option, 2)),
      ...hotels.filter(({ checkInDate2 }) => checkInDate2 === secondDate).map(option => nightOn(option, 2)),
    ],
    thirdDate ? golf.filter(({ day3 }) => day3 === thirdDate).map(option => roundOn(option, 3)) : [],
  ]
  let infoId = 0
  const numbered = list.map(day => day.map(item => ({ ...item, infoId: ++infoId, week: weekday(item.day ?? '') })))
  return { ...dates, list: numbered.filter(({ length }) => length > 0) }
}

/** The day on which a plan starts now. */
export const startOf = ({ list }: Plan) => list[0]?.[0]?.day ?? ''

/** The anchor of the strip: one entry before the start, so that there is something to the left of it. */
export function stripAnchor(calendar: StartDay[], plan: Plan) {
  const position = calendar.findLastIndex(({ firstDate }) => firstDate === startOf(plan))
  return `id_${Math.max(0, position - 1)}`
}

/** The 59 days from tomorrow on, with a price where a trip can start. */
export function sheetDays(calendar: StartDay[], today: string): CalendarDay[] {
  return Array.from({ length: 59 }, (_, index) => {
    const date = addDays(today, index + 1)
    const price = calendar.findLast(({ firstDate }) => firstDate === date)?.price
    return { date, price, off: price === undefined }
  })
}
