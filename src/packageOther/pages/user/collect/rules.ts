import type { FavouriteCalls } from '@/backend/favourites'
import type { Address } from '@/routes'

export interface FavouriteKind {
  name: string
  path: keyof FavouriteCalls
  /** What a tap on one of them opens, by its id. */
  detail: Address
  card: 'place' | 'post' | 'coach' | 'route'
}

const kind = (name: string, path: keyof FavouriteCalls, detail: Address, card: FavouriteKind['card']) => ({
  name,
  path,
  detail,
  card,
})

const college = '/packageCollege/pages'

export const kinds = {
  court: kind(
    '球场',
    'user/centre/getUserCollectGolfList',
    '/packageGolf/pages/Courselist/Coursedetail/Coursedetail',
    'place',
  ),
  course: kind('课程', 'user/centre/getUserCollectClassList', `${college}/course/detail/index`, 'place'),
  videoII: kind('视频', 'user/centre/getUserCollectCollegeVideo', `${college}/video/detail/index`, 'post'),
  article: kind('文章', 'user/centre/getUserCollectCollegeArticle', `${college}/article/detail/index`, 'post'),
  travel: kind('旅游', 'user/centre/getUserTravelCollege', '/pages/travel2/traveldetail/index', 'route'),
  college: kind('学院', 'user/centre/getUserCollectCollege', `${college}/college/detail/index`, 'place'),
  coach: kind('教练', 'user/centre/getUserCollectCoachIndex', `${college}/coach/detail/index`, 'coach'),
}
export type KindName = keyof typeof kinds

/** "680", "680~1080" where it depends on the day, empty where customer service knows it. */
export const priceRange = (...prices: (number | string | null | undefined)[]) =>
  [...new Set(prices.map(Number).filter(price => price > 0))].join('~')
