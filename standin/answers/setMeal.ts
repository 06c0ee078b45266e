/*
 * Answers searches for golf packages and questions about a single one, down to its courts, hotels,
 * sights and weather. A search runs through matching, which filters and sorts, then setMealCard,
 * which shapes each result, then paged. Calls that need one package fetch it with packageOf, which
 * refuses an unknown id before packageInfo, gradesOf or siblings are given the deal. Ids may
 * arrive as text, so they go through Number before being compared. Data comes from visit.world,
 * and choices that look random are seeded with the package id.
 */
import type { SetMealCalls, SetMealCard, SetMealSearch } from '@/backend/setMeal'
import { addDays } from '@/rules/days'
import { Refusal, paged, type Answers, type Visit } from '../answer'
import { coursePicture, type Course } from '../world/courses'
import type { Hotel } from '../world/hotels'
import { flashEndText, gradesOf, isOnSale, packageLabels, type Package } from '../world/packages'
import { liveOrders } from '../world/packageSales'
import { distance, isIn, regionTree, says } from '../world/places'
import { seeded, turn } from '../world/seed'
import { restaurants, sights, type Sight } from '../world/sights'
import { rankings } from '../world/topics'
import { weatherOn } from '../world/weather'
import { here } from './golf'
import { flights, isTrip, packageInfo, siblings } from './setMealInfo'

/**
 * A price of 0 is compared as 1e9, so prices 0, 300 and 200 come out as 200, 300, 0.
 */
const cheapestFirst = (a: Package, b: Package) => (a.price || 1e9) - (b.price || 1e9)

/** Cheapest (those on request last), dearest, newest, cheapest, shortest and longest first. */
const sorts: Record<number, (a: Package, b: Package) => number> = {
  2: cheapestFirst,
  // A price of 0 needs no special care here, since descending order already puts it last.
  3: (a, b) => b.price - a.price,
  4: (a, b) => b.id - a.id,
  6: cheapestFirst,
  // Packages with equal nights keep their order from world.packages, as sort is stable.
  7: (a, b) => a.nights - b.nights,
  8: (a, b) => b.nights - a.nights,
}

/**
 * Finds the packages for a search. Given ids decide alone, and the other filters are skipped.
 * Otherwise label, isHot and isActivity filter only when set, while isCamp must always equal
 * isOfflineClass, so camps stay out unless they are asked for. isActivity looks at flashPrice
 * alone and not at the time, which the cards check through isOnSale.
 */
function matching({ world }: Visit, ask: SetMealSearch) {
  const { ids, isHot, isActivity, sort } = ask
  // A number that is not in sorts, or a missing one, gives undefined, and the results then keep
  // the order of world.packages.
  const order = sorts[Number(sort)]
  // An empty array is truthy, so it finds nothing instead of falling through to the search.
  if (ids) {
    // In an order of this backend's own.
    const found = world.packages.filter(deal => ids.map(Number).includes(deal.id))
    // filter has made a new array, so sorting in place does not disturb world.packages.
    return order ? found.sort(order) : found
  }
  // An id that matches no label gives undefined, which switches the label filter off instead of
  // emptying the result.
  const label = packageLabels(world.packages).find(({ id }) => id === Number(ask.labelId))?.label
  const region = regionTree().find(({ id }) => id === Number(ask.regionId))?.name
  const found = world.packages.filter(
    deal =>
      // Those that are coupons only stand where they are asked for by id.
      isTrip(deal) &&
      deal.isCamp === !!ask.isOfflineClass &&
      (!label || deal.label === label) &&
      says(ask.keyWord ?? ask.keywords, deal, deal.name, deal.label, deal.summary) &&
      [ask.province, ask.city, region].every(place => isIn(deal, place)) &&
      (!isHot || deal.refund) &&
      (!isActivity || deal.flashPrice > 0),
  )
  return order ? found.sort(order) : found
}

/**
 * A province missing here takes its pinYin from its first course in homeSection, cut before the
 * word Golf or Country: "Blue Bay Golf Club" would give "Blue Bay".
 */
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

/**
 * The seed holds just the deal's id, so neither the visitor nor the time has a say in which faces
 * are picked.
 */
export function buyers({ world }: Visit, deal: Package) {
  const any = seeded(`buyers ${deal.id}`)
  return any.some(world.users, any.number(4, 12)).map(({ headPortrait }) => headPortrait)
}

/** A few words a line. */
const shortCosts = ({ rounds, nights }: Package) => [
  `${rounds}场18洞含球童球车`,
  ...(nights ? [`精选酒店${nights}晚`, '每日双早'] : ['工作日周末通用']),
]

/**
 * Shapes a package for lists. referencePrice is at least about 1.15 times the price, rounded to
 * tens: a price of 1000 gives 1150, so a marketPrice of 1080 shows as 1150 while 1300 stays. The
 * three seckill fields for state, price and end hang on the same isOnSale test and so agree. With
 * a single picture, seckillPic repeats it. speed comes from the first course alone.
 */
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
  isNowSeckill: isOnSale(deal, visit.now) ? 1 : 0,
  seckillPrice: isOnSale(deal, visit.now) ? deal.flashPrice : null,
  seckillEndTime: isOnSale(deal, visit.now) ? flashEndText(deal) : null,
  isHot: deal.refund ? 1 : 0,
  costArrJson: JSON.stringify([{ costTitle: '费用包含', costInfo: shortCosts(deal) }]),
  speed: visit.world.courses.find(({ id }) => id === deal.courseIds[0])?.greenSpeed,
  ...(withUsers ? { userHitNum: deal.wanted, userHeadPortraitList: buyers(visit, deal) } : {}),
})

/**
 * In setMealList a camp shows its buyers even when showUserList is not 1. Each match becomes a
 * card before paged cuts out the page.
 */
export const setMeal: Answers<SetMealCalls> = {
  'search/setMeal/setMealList': (ask, visit) =>
    paged(
      matching(visit, ask).map(deal => setMealCard(visit, deal, ask.showUserList === 1 || deal.isCamp)),
      ask,
    ),
  'search/setMeal/getSetMealHotKey': () => ['三亚', '海口', '昆明', '温泉', '夜场'].map(key => ({ key })),
  'search/setMeal/getSetMealLabelList': (_ask, { world }) => packageLabels(world.packages),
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
  'search/setMeal/homeSection': ({ id }, visit) => {
    const { world } = visit
    // An unknown region is not refused: the ?? [] below turns it into an empty list of sections.
    const region = regionTree().find(region => region.id === Number(id))
    return (region?.golfProvinceVOS ?? []).flatMap(({ name: province }) => {
      // isTrip tests the rounds alone, so camps with rounds can appear here too. The first four in
      // the order of world.packages are taken.
      const deals = world.packages.filter(deal => isTrip(deal) && deal.province === province).slice(0, 4)
      const place = world.courses.find(course => course.province === province)
      // Inside flatMap an empty array drops the province, so a section has at least one trip and a
      // course to take its picture from.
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
            // The Set has removed repeats, so a club played on two days is named once. An unknown
            // id gives an empty name.
            const name = world.courses.find(course => course.id === courseId)?.name ?? ''
            // Cuts the generic ending: X高尔夫球会 and X乡村俱乐部 both become X. A name that does not end
            // in one of the last three words stays whole, even with 高尔夫 inside it.
            return name.replace(/(高尔夫)?(乡村)?(俱乐部|球会|度假村)$/, '')
          }),
          hotelList: deal.hotelIds.map(hotelId => {
            // Unlike the courses, hotels keep their repeats, so one that stands twice in hotelIds
            // is shown twice.
            const hotel = world.hotels.find(hotel => hotel.id === hotelId)
            return { name: hotel?.name ?? '', tip: '含双人早餐' }
          }),
          isNowSeckill: isOnSale(deal, visit.now) ? 1 : 0,
          seckillPrice: isOnSale(deal, visit.now) ? deal.flashPrice : null,
          realPrice: deal.price,
          type: deal.type,
        })),
      }
    })
  },

  'search/setMeal/getSetMealInfo': ({ id }, visit) => packageInfo(packageOf(visit, id), visit),
  'search/setMeal/getSetMealInfoShowDataUser': ({ id }, { world }) =>
    world.users.slice(1, 11).map(({ headPortrait, name, sex }, index) => ({
      headPortrait,
      name: name[0] + (sex === 2 ? '女士' : '先生'),
      actionName: turn(
        ['刚刚下单', '3分钟前支付成功', '邀请了3位球友', '领取了现金券', '正在看这个行程'],
        index + Number(id),
      ),
    })),
  'search/setMeal/getGrade': ({ id }, visit) =>
    gradesOf(packageOf(visit, id), visit.world.packages).map(({ name, deal }, _, { length }) => ({
      id: deal.id,
      grade: length > 1 ? `${name}|${deal.label}` : name,
      realPrice: deal.price,
      countryState: deal.country === '中国' ? 0 : 1,
    })),
  'search/setMeal/getUserBuy': ({ id }, visit) => {
    const { world, now } = visit
    const others = seeded(`joined ${id}`).some(world.users, 6)
    // Seeded users at index 1 and 4 start with 2 purchases and the others with 1. Real orders are
    // added on top, so a seeded user with 1 who paid for 3 shares shows 4.
    const bought = new Map(others.map((user, index) => [user.id, index % 3 === 1 ? 2 : 1]))
    // An order with paidAt counts with all its shares, whatever the state of each. Unpaid orders
    // add nothing.
    for (const { userId, paidAt, shares } of liveOrders(packageOf(visit, id), world, now))
      if (paidAt) bought.set(userId, (bought.get(userId) ?? 0) + shares.length)
    // Going through world.users sets the order of the answer and leaves out buyers who are not in
    // it.
    return world.users
      .filter(({ id }) => bought.has(id))
      .map(({ id, headPortrait, name }) => ({ headPortrait, name, num: bought.get(id) }))
  },
  'search/setMeal/getHangBanGaoTie': ({ golfHotel, traffic }, visit) => {
    // traffic can be null, as packageInfo gives it for cities nearby. The answer then keeps its
    // shape but holds no airports.
    const { to } = (traffic ?? {}) as { to?: string }
    return to ? flights(to, golfHotel, visit) : { time: '', airportList: [] }
  },

  'search/golf/order/getGolfInfo': ({ golfId, latitude, longitude }, { world }) => {
    // golfId belongs to a court, not to a club, so the club is found through its courts. The
    // second search for the court, in name below, cannot fail because this one has matched.
    const club = world.courses.find(({ courts }) => courts.some(({ id }) => id === Number(golfId)))
    if (!club) throw new Refusal('没有找到这个球场')
    const away = distance(here({ latitude, longitude }), club)
    return {
      ...placeOf(club),
      pid: club.id,
      pname: club.name,
      pshowPic: club.pictures[0],
      name: `${club.name} ${club.courts.find(({ id }) => id === Number(golfId))!.name}`,
      distance: away,
      introduceText: plain(club.introduction),
      label: club.tags.join(','),
    }
  },
  'search/golf/order/getHotelInfo': ({ hotelTypeId, otherGolfId, latitude, longitude }, { world }) => {
    // hotelTypeId names a room, and what is described is the hotel that has it.
    const hotel = world.hotels.find(({ rooms }) => rooms.some(({ id }) => id === Number(hotelTypeId)))
    if (!hotel) throw new Refusal('没有找到这家酒店')
    // A missing or unknown otherGolfId is no reason to refuse: distanceGolf is then null.
    const club = world.courses.find(({ courts }) => courts.some(({ id }) => id === Number(otherGolfId)))
    // level is written out as a list with an entry for each star, so 4 becomes [1, 2, 3, 4].
    return {
      ...placeOf(hotel),
      pname: hotel.name,
      distance: distance(here({ latitude, longitude }), hotel),
      checkInTime: '14:00',
      checkOutTime: '12:00',
      distanceGolf: club ? distance(club, hotel) : null,
      level: Array.from({ length: hotel.level }, (_, star) => star + 1),
      introduceText: hotel.summary,
      label: hotel.kind,
    }
  },
  'search/golf/order/getScenicspotInfo': ({ scenicspotId }) => sightInfo(sights, scenicspotId),
  'search/golf/order/getRestaurantInfo': ({ restaurantId }) => sightInfo(restaurants, restaurantId),

  'search/setMeal/getSetMealBooking': ({ id }, visit) => {
    const deal = packageOf(visit, id)
    // siblings leaves out the deal's own label, so the deal is added back and the list put in
    // order of id. Siblings without a night are dropped, but the deal itself stays even if it has
    // none. endTime lies at most 75 days ahead: saleDays of 200 counts as 75, and 30 stays 30.
    return [...siblings(deal, visit.world.packages).filter(({ nights }) => nights > 0), deal]
      .sort((a, b) => a.id - b.id)
      .map(({ id, name, label, saleDays, pictures, courseIds }) => ({
        id,
        name,
        labelTxt: label,
        endTime: `${addDays(visit.today, Math.min(saleDays, 75))} 23:59:59`,
        surfacePlot: pictures[0],
        setMealInfoByGolfList: [...new Set(courseIds)].map(courseId => {
          // Relies on each courseId being in world.courses, since a missing one would throw at
          // courts. The club is represented by its first court, whose id getGolfInfo can look up.
          const club = visit.world.courses.find(course => course.id === courseId)!
          return { id: club.courts[0].id, pid: club.id, name: club.name, showPic: club.pictures[0] }
        }),
      }))
  },
  'search/setMeal/getSetMealRoomType': ({ id }, visit) => {
    const deal = packageOf(visit, id)
    // Taken from the full packageInfo so that courts and hotels match those of getSetMealInfo.
    const { usableCourtList, usableHotelList } = packageInfo(deal, visit)
    return {
      hotelTypeList: deal.hotelIds.flatMap(hotelId => {
        const hotel = visit.world.hotels.find(({ id }) => id === hotelId)!
        // The second room stands for the hotel here as it does in journey, so a hotel in a package
        // needs at least two.
        const { id, name, pictures } = hotel.rooms[1]
        return [{ id, hotelTypeId: id, name: `${hotel.name} ${name}`, spec: name, showPic: pictures[0] }]
      }),
      golfCount: deal.rounds,
      hotelCount: deal.nights,
      usableCourt: usableCourtList,
      usableHotel: usableHotelList,
      signTicket: null,
    }
  },
  'search/setMeal/getSetMealWeather': ({ id }, visit) => {
    const { latitude } = packageOf(visit, id)
    return {
      daily: Array.from({ length: 15 }, (_, ahead) => {
        // ahead starts at 0, so the 15 days run from today to 14 days on.
        const fxDate = addDays(visit.today, ahead)
        const { sky, high } = weatherOn(latitude, fxDate)
        return { fxDate, tempMax: high, iconDay: sky }
      }),
    }
  },
}

/**
 * Throws when nothing matches, so callers can use the result without a check.
 */
function packageOf({ world }: Visit, id: number | string) {
  const deal = world.packages.find(deal => deal.id === Number(id))
  if (!deal) throw new Refusal('该套餐已下架')
  return deal
}

/**
 * Tags are removed before the cut, so the 120 characters count text alone and no tag is cut in
 * half.
 */
const plain = (html: string) => html.replace(/<[^>]*>/g, '').slice(0, 120)

const placeOf = ({ province, city, longitude, latitude, address, pictures }: Sight | Course | Hotel) => ({
  showPic: pictures[0],
  province,
  city,
  longitude,
  latitude,
  address,
})

/**
 * Serves sights and restaurants alike; the caller chooses the list. level may be text and is
 * rounded, so '3.6' gives [1, 2, 3, 4], and one that is not a number gives no stars. A price of 0
 * becomes an empty string.
 */
function sightInfo(all: Sight[], id: number) {
  const sight = all.find(sight => sight.id === Number(id))
  if (!sight) throw new Refusal('没有找到这个地方')
  const { name, level, price, tag } = sight
  const stars = Array.from({ length: Math.round(Number(level)) }, (_, star) => star + 1)
  return { ...placeOf(sight), id: sight.id, name, level: stars, price: price ? String(price) : '', introduceText: tag }
}
