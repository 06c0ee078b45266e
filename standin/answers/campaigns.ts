/*
 * Builds the campaign pages: a mixed feed, the list of Chinese courses open to non-members, and an
 * empty balance list. The feed is put together afresh for each request from packages, news and
 * ready-made trips and only then cut into pages, so the order of its entries rests on the order of
 * those lists in the world.
 */
import type { CampaignCalls, FeedEntry } from '@/backend/campaigns'
import { paged, type Answers, type Visit } from '../answer'
import { packageItem } from './home'
import { buyers } from './setMeal'

/** Packages, with an article, a film or a ready-made trip after every second one. */
function feed(visit: Visit): FeedEntry[] {
  const { packages, news, travelRoutes, courses, users } = visit.world
  const deals = packages.filter(({ rounds, country }) => rounds > 0 && country === '中国').slice(0, 16)
  const others: FeedEntry[] = news
    .slice(0, 8)
    .flatMap(({ id, title, type, url, bigPic, smallPic, threePic1 }, index) => {
      const article: FeedEntry = {
        id,
        recommendtype: 2,
        newType: Number(type),
        url,
        title,
        showPic: bigPic || smallPic || threePic1,
      }
      const route = travelRoutes[index]
      // Of the articles at index 0 to 7, those at 2 and 5 bring along the trip with the same
      // index, if there is one.
      if (index % 3 !== 2 || !route) return article
      const headPortraits = users.slice(index, index + 4).map(({ headPortrait }) => headPortrait)
      return [
        article,
        {
          id: route.id,
          recommendtype: 3,
          title: route.title,
          showPic: route.picture,
          city: courses.find(({ id }) => id === route.courseIds[0])?.city,
          popularity: route.wanted,
          headPortraits,
        },
      ]
    })
  return deals.flatMap((deal, index) => {
    const { id, title, city, showPic, realPrice, isSeckill, seckillPrice, journeyJson } = packageItem(visit, deal)
    const card: FeedEntry = {
      id,
      recommendtype: 1,
      title,
      city,
      showPic,
      realPrice,
      isSeckill,
      seckillPrice,
      journeyJson,
      headPortraits: buyers(visit, deal),
      popularity: deal.wanted,
    }
    // Deals at odd indexes take one entry off the front of the rest. With 16 deals that uses up to
    // 8 entries, and further ones are left out; once the rest is empty, splice gives nothing and
    // the cards stand alone.
    return index % 2 ? [card, ...others.splice(0, 1)] : [card]
  })
}

export const campaignPages: Answers<CampaignCalls> = {
  'search/golf/getGolfWelfareList': (ask, { world }) =>
    paged(
      world.courses
        .filter(({ country, membersOnly }) => country === '中国' && !membersOnly)
        .map(({ id, name, pictures, greenSpeed, weekdayPrice, weekendPrice }) => ({
          id,
          name,
          showPic: pictures[0],
          speed: greenSpeed,
          price: weekdayPrice,
          maxPrice: weekendPrice,
        })),
      ask,
    ),
  'search/index/getRecommendList': (_ask, visit) => paged(feed(visit)),
  'user/centre/extensionBalanceList': () => [],
}
