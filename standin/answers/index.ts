import type { BackendCalls } from '@/backend'
import type { Answers } from '../answer'
import { account } from './account'
import { activities } from './activities'
import { aroundPlaces } from './around'
import { bags } from './bags'
import { campaignPages } from './campaigns'
import { club } from './club'
import { college } from './college'
import { combination } from './combination'
import { coupons } from './coupons'
import { destinations } from './destinations'
import { fairways } from './fairways'
import { equip } from './equip'
import { favourites } from './favourites'
import { flashSale } from './flashSale'
import { friends } from './friends'
import { game } from './game'
import { gameHistory } from './gameHistory'
import { golf } from './golf'
import { weather } from './weather'
import { golfOrder } from './golfOrder'
import { groupOrder } from './groupOrder'
import { groupTrips } from './groupTrips'
import { home } from './home'
import { membership } from './membership'
import { news } from './news'
import { records } from './records'
import { regionTheme } from './regionTheme'
import { setMeal } from './setMeal'
import { posts } from './posts'
import { service } from './service'
import { shops } from './shops'
import { hotel } from './hotel'
import { invoices } from './invoices'
import { orders } from './orders'
import { pay } from './pay'
import { pk } from './pk'
import { planner } from './planner'
import { setMealOrder } from './setMealOrder'
import { search } from './search'
import { shell } from './shell'
import { travel } from './travel'
import { tripCard } from './tripCard'
import { user } from './user'
import { venues } from './venues'

/** Every endpoint of the backend: a forgotten one fails the type check here. */
export const answers: Answers<BackendCalls> = {
  ...shell,
  ...pay,
  ...orders,
  ...golf,
  ...weather,
  ...golfOrder,
  ...aroundPlaces,
  ...destinations,
  ...planner,
  ...fairways,
  ...game,
  ...gameHistory,
  ...records,
  ...bags,
  ...pk,
  ...equip,
  ...groupOrder,
  ...groupTrips,
  ...venues,
  ...shops,
  ...membership,
  ...posts,
  ...service,
  ...hotel,
  ...college,
  ...favourites,
  ...tripCard,
  ...account,
  ...user,
  ...friends,
  ...setMeal,
  ...setMealOrder,
  ...flashSale,
  ...activities,
  ...campaignPages,
  ...travel,
  ...invoices,
  ...news,
  ...coupons,
  ...combination,
  ...club,
  ...regionTheme,
  ...home,
  ...search,
}
