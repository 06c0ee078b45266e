import type { GolfCalls } from '@/backend/golf'
import type { Answers } from '../answer'

export const golf: Pick<Answers<GolfCalls>, 'search/golf/getGolfTtime' | 'search/golf/getOneDayGolfTtimeNew'> = {
  'search/golf/getGolfTtime': ({ golfId }, { world, today }) => world.teeSheets.days(Number(golfId), today),
  'search/golf/getOneDayGolfTtimeNew': ({ golfId, date }, { world, today }) =>
    world.teeSheets.blocks(Number(golfId), date, today),
}
