import type { GolfCard, VenueCard } from '@/backend/golf'
import { couponPrice } from '@/rules/couponPrice'
import { times } from '@/rules/money'

export interface CourseOffer {
  /** What stands in place of the price, or how it is paid. */
  kind: 'closed' | 'consult' | 'online' | 'atClub'
  amount: number
  saved: number
  /** What comes back after a first order; 0: no such line. */
  cashBack: number
}

/** What a course card says about money. Abroad a course that is paid at the club shows its lowest price. */
export function courseOffer(card: GolfCard, abroad: boolean, userMaxPrice: number, hasPayMoney: number): CourseOffer {
  const price = card.bili && card.bili > 0 ? times(card.price, card.bili) : (card.price ?? 0)
  const { estimated, saved, cashBack } = couponPrice(price, userMaxPrice, hasPayMoney)
  if (card.isClosure === 1) return { kind: 'closed', amount: 0, saved: 0, cashBack }
  if (card.isVip === 1 || !price) return { kind: 'consult', amount: 0, saved: 0, cashBack }
  if (card.offLinePay !== 1) return { kind: 'online', amount: estimated, saved, cashBack }
  return { kind: 'atClub', amount: (abroad && card.minPrice) || price, saved: 0, cashBack }
}

export const labelsOf = ({ label }: VenueCard) => (label ?? '').split(',').filter(Boolean)

/** The sample venues of ranges and halls, by tab. */
export const isSample = ({ id }: VenueCard, hall: boolean) => id === (hall ? 3443 : 985)

/** "2027-01-07 14:00:00" is 01月07日. */
export const monthDay = (time: string) => time.replace(/^\d+\D(\d+)\D(\d+).*$/, '$1月$2日')

/** A destination abroad, by what it is: "1" a country, "2" a place in one, anything else a keyword. */
export const abroadFilter = (name: string, state?: string) => ({
  country2: state === '1' ? name : '',
  province: state === '2' ? name : '',
  keywords: state === '1' || state === '2' ? '' : name,
})

/** Why there is no position: a line to show, or "settings" when only the phone's settings help. */
export function locationProblem(message: string) {
  const problems: Record<string, string> = {
    'getLocation:fail auth deny': 'settings',
    'getLocation:fail wifi not enabled': '请开启Wi-Fi',
    'getLocation:fail:ERROR_NOCELL&WIFI_LOCATIONSWITCHOFF': '请开启手机定位信息',
  }
  return problems[message] ?? '请授权手机定位'
}
