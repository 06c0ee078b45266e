import type { BackendCalls } from '@/backend'
import type { Answers } from '../answer'
import { friends } from './friends'
import { golf } from './golf'
import { golfOrder } from './golfOrder'
import { home } from './home'
import { news } from './news'
import { setMeal } from './setMeal'
import { hotel } from './hotel'
import { orders } from './orders'
import { pay } from './pay'
import { shell } from './shell'
import { tripCard } from './tripCard'
import { user } from './user'

/** Every endpoint of the backend: a forgotten one fails the type check here. */
export const answers: Answers<BackendCalls> = {
  ...shell,
  ...pay,
  ...orders,
  ...golf,
  ...golfOrder,
  ...hotel,
  ...tripCard,
  ...user,
  ...friends,
  ...setMeal,
  ...news,
  ...home,
}
