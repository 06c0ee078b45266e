import type { PageResult } from '.'

/**
 * What the user has marked or whom he follows. Each list fills the fields that its kind has; all pictures are web
 * addresses.
 */
export interface Favourite {
  id: number
  name?: string | null
  title?: string | null
  showPic?: string | null
  /** Classes: their picture. Videos and articles: that of the college. */
  logo?: string | null
  /** Courses: joined by ",". */
  labels?: string | null
  price?: number | string | null
  payPrice?: number | string | null
  subheading?: string | null
  label?: string | null

  /** What a college has published: 1 an article, whose `content` is HTML, 2 a video, whose `content` is its address. */
  type?: number | null
  content?: string | null
  collegeId?: number | null
  collegeName?: string | null
  /** "yyyy-MM-dd HH:mm:ss" */
  addTime?: string | null
  /** Above 0: the user follows the college. */
  isCollect?: number | null

  province?: string | null
  city?: string | null
  classCount?: number | null
  coachCount?: number | null

  /** Coaches: 0 to 5 stars, years and hours of teaching. */
  level?: number | null
  age?: number | null
  students?: number | null
  time?: number | null

  /** Routes: names of their courses, joined by ",", and a line about them. */
  golf?: string | null
  subhead?: string | null
}

interface FavouriteList {
  ask: { pageNum: number }
  answer: PageResult<Favourite>
}

/** A list ends with an empty page. */
export interface FavouriteCalls {
  'user/centre/getUserCollectGolfList': FavouriteList
  'user/centre/getUserCollectClassList': FavouriteList
  'user/centre/getUserCollectCollegeVideo': FavouriteList
  'user/centre/getUserCollectCollegeArticle': FavouriteList
  'user/centre/getUserCollectCollege': FavouriteList
  'user/centre/getUserCollectCoachIndex': FavouriteList
  'user/centre/getUserTravelCollege': FavouriteList
}
