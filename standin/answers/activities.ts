import type { ActivityCalls } from '@/backend/activities'
import { needUser, paged, type Answers } from '../answer'
import { listed } from './news'

export const activities: Answers<ActivityCalls> = {
  'search/setMeal/getSetMealBearList': (_ask, { world }) =>
    world.packages
      .filter(({ refund, nights, price }) => refund && nights > 0 && price > 0)
      .sort((a, b) => b.sold - a.sold)
      .slice(0, 6)
      .map(({ id, name, pictures, price, marketPrice }) => ({
        ...{ id, name, surfacePlot: pictures[0] },
        ...{ realPrice: price, referencePrice: marketPrice },
      })),
  'search/travel/project/activityList': (ask, { world }) =>
    paged(
      [world.travelRoutes.slice(0, 3), world.travelRoutes.slice(3, 5)].map(routes => ({
        list: routes.map(({ id, title, subhead, picture }) => ({ id, title, subhead, showPic: picture })),
      })),
      ask,
    ),
  'search/news/activityList': (_ask, { world }) =>
    world.news.slice(0, 9).map((article, index) => ({ ...listed(article), isActivity: index % 4 === 3 ? 0 : 1 })),

  'user/centre/getActivityGameList': (ask, { world, user }) =>
    paged(
      world.activities.all.map(({ id, name, picture, time, userIds }) => ({
        ...{ id, name, showPic: picture, showTime: time },
        isApply: user && userIds.has(user.id) ? 1 : 0,
      })),
      ask,
    ),
  'user/centre/addActivityGameUserDTO': ({ activityId }, visit) => {
    visit.world.activities.apply(Number(activityId), needUser(visit))
    return null
  },
  'user/centre/getActivityApplyList': (_ask, visit) => {
    const user = needUser(visit)
    const { activities, users, games } = visit.world
    const place = activities.place(user, users, games.all, visit.today)
    if (!place) return null
    return {
      headPortrait: user.headPortrait,
      userName: user.name,
      integral: place.points,
      sort: place.sort,
      yesterdaySort: place.yesterday,
      poorGrades: place.missing,
    }
  },
}
