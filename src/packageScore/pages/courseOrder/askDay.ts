import type { GolfTtime } from '@/backend/golfOrder'
import type { Then } from '@/flow/load'
import { request } from '@/flow/request'

/** Asks for the blocks of a day. One that can't be booked any more may come without a list. */
export function askDay(day: { golfId: number | string; date: string }, ...[onSuccess, ...then]: Then<GolfTtime[]>) {
  request(
    'search/golf/getOneDayGolfTtimeNew',
    day,
    ({ data: { code, msg, data } }) => onSuccess({ data: { code, msg, data: data ?? (code === 200 ? [] : null) } }),
    ...then,
  )
}
