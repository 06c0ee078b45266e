import type { SetMealCalls, SetMealCard, SetMealSearch } from '@/backend/setMeal'
import { addDays } from '@/rules/days'
import { Refusal, paged, type Answers, type Visit } from '../answer'
import { coursePicture } from '../world/courses'
import { explanation, type Package } from '../world/packages'
import { isIn, regionTree, says } from '../world/places'
import { seeded } from '../world/seed'
import { rankings } from '../world/topics'

/** Packages that are coupons only stand where they are asked for by id. */
const isTrip = ({ rounds }: Package) => rounds > 0

/** Cheapest (those on request last) and dearest, shortest and longest first. */
const sorts: Record<number, (a: Package, b: Package) => number> = {
  2: (a, b) => (a.price || 1e9) - (b.price || 1e9),
  3: (a, b) => b.price - a.price,
  7: (a, b) => a.nights - b.nights,
  8: (a, b) => b.nights - a.nights,
}

function matching({ world }: Visit, ask: SetMealSearch) {
  const { ids, isHot, isActivity, sort } = ask
  if (ids) return ids.flatMap(id => world.packages.find(deal => deal.id === Number(id)) ?? [])
  const region = regionTree().find(({ id }) => id === Number(ask.regionId))?.name
  const found = world.packages.filter(
    deal =>
      isTrip(deal) &&
      says(ask.keyWord ?? ask.keywords, deal, deal.name, deal.label, deal.summary) &&
      [ask.province, ask.city, region].every(place => isIn(deal, place)) &&
      (!isHot || deal.refund) &&
      (!isActivity || deal.flashPrice > 0),
  )
  const order = sorts[Number(sort)]
  return order ? found.sort(order) : found
}

const latin: Record<string, string> = {
  广东: 'GUANGDONG',
  海南: 'HAINAN',
  云南: 'YUNNAN',
  广西: 'GUANGXI',
  福建: 'FUJIAN',
  上海: 'SHANGHAI',
  浙江: 'ZHEJIANG',
  江苏: 'JIANGSU',
  安徽: 'ANHUI',
  山东: 'SHANDONG',
  四川: 'SICHUAN',
  重庆: 'CHONGQING',
  湖北: 'HUBEI',
  辽宁: 'LIAONING',
}

export const isOnSale = ({ flashPrice, groupSize }: Package) => flashPrice > 0 && !groupSize

export function buyers({ world }: Visit, deal: Package) {
  const any = seeded(`buyers ${deal.id}`)
  return any.some(world.users, any.number(4, 12)).map(({ headPortrait }) => headPortrait)
}

const setMealCard = (visit: Visit, deal: Package, withUsers = false): SetMealCard => ({
  id: deal.id,
  name: deal.name,
  label: deal.label,
  surfacePlot: deal.pictures[0],
  seckillPic: deal.pictures[1] ?? deal.pictures[0],
  province: deal.province,
  city: deal.city,
  productText: `<p>${deal.summary}</p>`,
  realPrice: deal.price,
  referencePrice: Math.max(deal.marketPrice, Math.round(deal.price * 0.115) * 10),
  isNowSeckill: isOnSale(deal) ? 1 : 0,
  seckillPrice: isOnSale(deal) ? deal.flashPrice : null,
  seckillEndTime: isOnSale(deal) ? `${addDays(visit.today, deal.flashDays)} 23:59:59` : null,
  isHot: deal.refund ? 1 : 0,
  ...(withUsers ? { userHitNum: deal.wanted, userHeadPortraitList: buyers(visit, deal) } : {}),
})

export const setMeal: Answers<SetMealCalls> = {
  'search/setMeal/setMealList': (ask, visit) =>
    paged(
      matching(visit, ask).map(deal => setMealCard(visit, deal, ask.showUserList === 1)),
      ask,
    ),
  'search/setMeal/getSetMealInfo': ({ id }, { world }) => {
    const deal = world.packages.find(deal => deal.id === Number(id))
    if (!deal) throw new Refusal('该套餐已下架')
    const { name, type, pictures } = deal
    return { id: deal.id, name, type, surfacePlot: pictures[0], setMealExplain: explanation(deal) }
  },
  'search/setMeal/setMealTopList': () =>
    rankings.map(({ id, title, label, points, packageIds, scenery }) => ({
      id,
      title,
      label,
      point1: points[0],
      point2: points[1],
      point3: points[2],
      setmealIds: JSON.stringify(packageIds),
      picUrl: coursePicture(scenery, 800 + id),
      bgPicUrl: coursePicture(scenery, 820 + id),
    })),
  'search/setMeal/homeSection': ({ id }, { world }) => {
    const region = regionTree().find(region => region.id === Number(id))
    return (region?.golfProvinceVOS ?? []).flatMap(({ name: province }) => {
      const deals = world.packages.filter(deal => isTrip(deal) && deal.province === province).slice(0, 4)
      const place = world.courses.find(course => course.province === province)
      if (!deals.length || !place) return []
      return {
        province,
        pinYin: latin[province] ?? place.englishName.replace(/ (Golf|Country).*$/, ''),
        pic: place.pictures[1],
        list: deals.map(deal => ({
          id: deal.id,
          name: deal.name,
          label: deal.label,
          golfList: [...new Set(deal.courseIds)].map(courseId => {
            const name = world.courses.find(course => course.id === courseId)?.name ?? ''
            return name.replace(/(高尔夫)?(乡村)?(俱乐部|球会|度假村)$/, '')
          }),
          hotelList: deal.hotelIds.map(hotelId => {
            const hotel = world.hotels.find(hotel => hotel.id === hotelId)
            return { name: hotel?.name ?? '', tip: '含双人早餐' }
          }),
          isNowSeckill: isOnSale(deal) ? 1 : 0,
          seckillPrice: isOnSale(deal) ? deal.flashPrice : null,
          realPrice: deal.price,
          type: deal.type,
        })),
      }
    })
  },
}
