import type { FavouriteCalls } from '@/backend/favourites'
import type { Address } from '@/routes'
import { beforeAt } from '@/rules/dateLabel'
import { plainWords } from '@/rules/entities'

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

/** "3小时前"; what has no time, or one to come, is new. */
export function publishedAgo(time: string | null | undefined, now?: number) {
  const ago = beforeAt(time, undefined, now)
  return /^\d/.test(ago) ? ago : '刚才'
}

/** An article in a list: its words, and the addresses of its first three pictures. */
export function excerpt(html: string | null | undefined) {
  const tags = html?.match(/<img[^>]*>/g) ?? []
  return {
    pictures: tags.slice(0, 3).map(tag => /https?:\/\/[\w=?./&:%-]+/.exec(tag)?.[0] ?? ''),
    text: plainWords((html ?? '').replace(/<[^>]+>/g, '')).trim(),
  }
}

/** "680", "680~1080" where it depends on the day, empty where customer service knows it. */
export const priceRange = (...prices: (number | string | null | undefined)[]) =>
  [...new Set(prices.map(Number).filter(price => price > 0))].join('~')
