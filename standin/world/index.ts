import type { UserSettledInfo } from '@/backend/college'
import { localDate } from '@/rules/days'
import { sampleActivities } from './activities'
import { sampleAddresses } from './addresses'
import { sampleBags } from './bags'
import { Charges } from './charges'
import { clubArticles } from './club'
import { coaches, collegeClasses, colleges } from './college'
import { collegePosts } from './collegePosts'
import { sampleCoupons } from './coupons'
import { courses } from './courses'
import { Evaluations, sampleEvaluations } from './evaluations'
import { sampleFavourites } from './favourites'
import { sampleExchanges } from './exchanges'
import { sampleFollows } from './follows'
import { sampleFriends } from './friends'
import { sampleGolfOrders } from './golfOrders'
import { sampleGames } from './games'
import { sampleGroupOrders } from './groupOrders'
import { sampleGroupTrips } from './groupTrips'
import { Posts } from './posts'
import { ServiceChats } from './serviceChats'
import { shopNews, shopRequests, shops } from './shops'
import { hotels } from './hotels'
import { sampleInvoices } from './invoices'
import { sampleMemberships } from './membershipCards'
import { news } from './news'
import { sampleOrders } from './orders'
import { packages, pastPackages } from './packages'
import { Payables } from './payables'
import { TeeSheets } from './teeSheets'
import { travelNotes, travelRoutes } from './travel'
import { sampleTripCards } from './tripCards'
import { tokenOf, users } from './users'
import { halls, ranges } from './venues'

/**
 * All that the stand-in backend knows: the same at every start and dated from `today`. Answers read it and change it;
 * what one answer changes, all later ones see. Every server has a world of its own.
 *
 * - People: `users` (1001 陈志远, phone 13800000001, has friends, orders and coupons; 1005 许岚 is new), `sessions`.
 * - Places: `courses` are clubs, each with `courts` (A场, B场) that tee times are sold for; `ranges`, `halls`, `hotels`
 *   with `rooms`. Each has country, province, city and a position: `isIn(place, '海南')`, `distance(a, b)`
 *   and `regionTree()` of places.ts work on all of them.
 * - Offers: `packages` name the clubs and hotels they contain.
 * - What users do: `orders`, `golfOrders`, `invoices`, `coupons`, `exchanges`, `favourites`, `addresses`, `friends`,
 *   `tripCards`, `games`; `payables` wait for money.
 *
 * Pictures are paths that say what they show ("/files/photos/lake-morning-12.png", "person-woman-3", "food-7"): any
 * such name gives a picture, the same one every time. "/files/icons/停车.png" gives an icon by its word. The app's own
 * pictures stand in pictures/names.ts. Answers get full addresses on their way out.
 *
 * New records: a file with a type, a table of rows or a maker (`aCourse({ ... })`), and a line below. `seeded(name)`
 * gives chances that repeat themselves.
 */
export function createWorld(today: string, now = localDate(today)) {
  const clubs = courses()
  const stays = hotels(clubs)
  const equipShops = shops()
  const deals = packages(clubs, stays, today, now)
  const payables = new Payables()
  const people = users(today)
  const coupons = sampleCoupons(today, people, deals)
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
    packages: deals,
    pastPackages: pastPackages(clubs, stays),
    travelNotes: travelNotes(today, people),
    travelRoutes: travelRoutes(),
    news: news(today),
    clubArticles: clubArticles(today),
    games: sampleGames(today, clubs, people),
    teeSheets: new TeeSheets(clubs),
    addresses: sampleAddresses(people),
    bags: sampleBags(people),
    favourites: sampleFavourites(people),
    posts: new Posts(today, people),
    evaluations: new Evaluations([...sampleEvaluations(today, people), ...shopNews(today, equipShops)]),
    shops: equipShops,
    shopRequests: shopRequests(),
    serviceChats: new ServiceChats(today, people[0].id),
    friends: sampleFriends(people),
    activities: sampleActivities(today, people),
    follows: sampleFollows(people, clubs),
    groupTrips: sampleGroupTrips(today, people),
    tripCards: sampleTripCards(today, people, { courses: clubs, packages: deals, hotels: stays }),
    classes: collegeClasses(),
    coaches: coaches(),
    colleges: colleges(),
    collegePosts: collegePosts(today),
    /** Who has applied to be certified, and when (ms). */
    applications: new Map<number, UserSettledInfo & { sentAt: number }>(),
    payables,
    coupons,
    exchanges: sampleExchanges(coupons, today),
    charges: new Charges(payables),
    memberships: sampleMemberships(today, people),
  }
  const orders = sampleOrders(known)
  const golfOrders = sampleGolfOrders(known)
  const groupOrders = sampleGroupOrders({ ...known, golfOrders })
  return { ...known, orders, golfOrders, groupOrders, invoices: sampleInvoices({ ...known, orders }) }
}

export type World = ReturnType<typeof createWorld>
