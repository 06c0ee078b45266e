/*
 * Answers the calls for the lists of what a user has marked, one call for each kind of thing. They
 * all go the same way: `marked` picks the user's things of one type number, a mapping makes the
 * cards, and `paged` cuts the page. The type numbers tie the lists to the stored marks, so
 * changing one here alone would make its list read other marks.
 */
import type { FavouriteCalls } from '@/backend/favourites'
import { needUser, paged, type Answers, type Visit } from '../answer'
import { article, coachInfo, collegeOf, foundCollege } from './college'

/**
 * `needUser` comes first, so these lists are only for someone logged in.
 */
const marked = <T extends { id: number }>(visit: Visit, type: number, things: T[]) =>
  visit.world.favourites.of(needUser(visit).id, type, things)

/**
 * What colleges have published: `type` 3 videos, 4 articles. Both come in two types of their own, 1 or 4 and 2 or 5.
 */
const posts = (visit: Visit, type: 3 | 4) =>
  marked(visit, type, visit.world.collegePosts).map(post => ({
    ...article(post, visit),
    type: post.id % 2 ? post.type : post.type + 3,
    isCollect: visit.world.favourites.has(visit.user?.id, 5, post.collegeId) ? 1 : 0,
  }))

export const favourites: Answers<FavouriteCalls> = {
  'user/centre/getUserCollectGolfList': (ask, visit) =>
    paged(
      marked(visit, 1, visit.world.courses).map(({ id, name, pictures, tags, weekdayPrice, weekendPrice }) => {
        // The two prices are for different days: `price` is the weekday's, `payPrice` the
        // weekend's.
        const prices = { price: weekdayPrice, payPrice: weekendPrice }
        return { id, name, showPic: pictures[0], labels: tags.join(','), ...prices }
      }),
      ask,
    ),
  'user/centre/getUserCollectClassList': (ask, visit) =>
    paged(
      marked(visit, 2, visit.world.classes).map(({ id, title, subheading, logo, collegeId }) => {
        return { id, title, subheading, logo, label: collegeOf(collegeId, visit).name }
      }),
      ask,
    ),
  'user/centre/getUserCollectCollegeVideo': (ask, visit) => paged(posts(visit, 3), ask),
  'user/centre/getUserCollectCollegeArticle': (ask, visit) => paged(posts(visit, 4), ask),
  'user/centre/getUserCollectCollege': (ask, visit) =>
    paged(
      marked(visit, 5, visit.world.colleges).map(college => foundCollege(college, visit)),
      ask,
    ),
  'user/centre/getUserCollectCoachIndex': (ask, visit) =>
    paged(
      marked(visit, 6, visit.world.coaches).map(coach => coachInfo(coach, visit)),
      ask,
    ),
  'user/centre/getUserTravelCollege': (ask, visit) =>
    paged(
      marked(visit, 9, visit.world.travelRoutes).map(({ id, title, subhead, price, picture, courseIds }) => {
        // Each id of a route must belong to a course in the world, since the `!` checks nothing at
        // run time. Cards are made before paging, so one missing course would fail the call
        // whichever page was asked for.
        const golf = courseIds.map(course => visit.world.courses.find(one => one.id === course)!.name).join(',')
        return { id, title, subhead, price, showPic: picture, golf }
      }),
      ask,
    ),
}
