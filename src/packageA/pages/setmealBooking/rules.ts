import type { BookableSetMeal, SetMealCalls } from '@/backend/setMeal'
import { monthsFrom, type CalendarDay, type CalendarMonth } from '@/rules/calendar'
import { addDays, dayText, localDate, today } from '@/rules/days'

export type Forecast = NonNullable<SetMealCalls['search/setMeal/getSetMealWeather']['answer']['daily']>

const lastDay = ({ endTime }: BookableSetMeal) => (endTime ? dayText(localDate(endTime)) : '')

/** From this month to that of the last trip. The first trip starts tomorrow. */
export function bookableMonths(deal: BookableSetMeal, forecast: Forecast, now = new Date()): CalendarMonth[] {
  const last = lastDay(deal)
  if (!last) return []
  const end = localDate(last)
  const count = (end.getFullYear() - now.getFullYear()) * 12 + end.getMonth() - now.getMonth() + 1
  const first = today(now)
  return monthsFrom(now, Math.max(0, count), (date): Omit<CalendarDay, 'date'> => {
    const weather = date > first && forecast.find(({ fxDate }) => dayText(localDate(fxDate)) === date)
    const off = date <= first || date > last
    return {
      off,
      under: off ? '' : '可约',
      ...(weather && {
        icon: weather.iconDay ? `weather2/${weather.iconDay}.png` : undefined,
        above: weather.tempMax == null ? '' : `${weather.tempMax}℃`,
      }),
    }
  })
}

/** "3球2晚" takes three days. */
const daysOf = ({ labelTxt }: BookableSetMeal) => Math.max(1, ...((labelTxt ?? '').match(/\d+/g) ?? []).map(Number))

/** First and last day of a trip; nothing when it would end after the last month of the calendar. */
export function tripFrom(start: string, deal: BookableSetMeal): [string, string] | undefined {
  const end = addDays(start, daysOf(deal) - 1)
  return end.slice(0, 7) > lastDay(deal).slice(0, 7) ? undefined : [start, end]
}

/** "2025-03-05" as the booking form takes it: 2025/3/5. */
export const formDay = (day: string) => day.split('-').map(Number).join('/')
