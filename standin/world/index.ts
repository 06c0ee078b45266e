import { Charges } from './charges'
import { coaches, collegeClasses } from './college'
import { sampleCoupons } from './coupons'
import { courses } from './courses'
import { Favourites } from './favourites'
import { sampleGolfOrders } from './golfOrders'
import { hotels } from './hotels'
import { sampleOrders } from './orders'
import { packages } from './packages'
import { Payables } from './payables'
import { TeeSheets } from './teeSheets'
import { tripCards } from './tripCards'
import { tokenOf, users } from './users'
import { halls, ranges } from './venues'

/**
 * All that the stand-in backend knows: the same at every start and dated from `today`. Answers read it and change it;
 * what one answer changes, all later ones see. Every server has a world of its own.
 */
export function createWorld(today: string) {
  const clubs = courses()
  const stays = hotels(clubs)
  const payables = new Payables()
  const people = users()
  const known = {
    today,
    users: people,
    /** Who is logged in: token to user id. */
    sessions: new Map(people.map(user => [tokenOf(user), user.id])),
    /** Text-message codes by phone number. */
    sentCodes: new Map<string, string>(),
    courses: clubs,
    ranges: ranges(),
    halls: halls(),
    hotels: stays,
    packages: packages(clubs, stays),
    teeSheets: new TeeSheets(clubs),
    favourites: new Favourites(),
    tripCards: tripCards(today),
    classes: collegeClasses(),
    coaches: coaches(),
    payables,
    coupons: sampleCoupons(today, people),
    charges: new Charges(payables),
  }
  return { ...known, orders: sampleOrders(known), golfOrders: sampleGolfOrders(known) }
}

export type World = ReturnType<typeof createWorld>
