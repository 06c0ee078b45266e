import { addDays, localDate, today } from '@/rules/days'

export interface Stay {
  /** "yyyy-MM-dd", as all hotel pages hand them on; empty while a tap in the hotel's own calendar is awaited. */
  checkInDate: string
  checkOutDate: string
}

/** One night, that many days from today. */
export const nightIn = (days: number): Stay => ({
  checkInDate: addDays(today(), days),
  checkOutDate: addDays(today(), days + 1),
})

/** Its first day is past: nobody can book it any more. */
export const isOver = ({ checkInDate }: Stay) => checkInDate < today()

/** A check-in on or after the check-out moves that to the next day; a check-out stays as it was picked. */
export function picked(stay: Stay, day: 'checkInDate' | 'checkOutDate', date: string): Stay {
  const chosen = { ...stay, [day]: date }
  return day === 'checkInDate' && date >= stay.checkOutDate ? { ...chosen, checkOutDate: addDays(date, 1) } : chosen
}

/** Counted by the calendar: a day of 23 hours is one too. */
export const nightsOf = ({ checkInDate, checkOutDate }: Stay) =>
  Math.abs(Math.round((localDate(checkOutDate).getTime() - localDate(checkInDate).getTime()) / 86_400_000))

/** The stay that a link names, as if its days were picked one after the other. */
export function stayOf(query: Partial<Record<string, string>>, otherwise: Stay): Stay {
  return (['checkInDate', 'checkOutDate'] as const).reduce((stay, day) => {
    const date = query[day]
    return date && /^\d{4}-\d\d-\d\d$/.test(date) ? picked(stay, day, date) : stay
  }, otherwise)
}
