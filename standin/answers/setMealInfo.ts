/*
 * Works out what a package's detail page shows. packageInfo gathers it into one record, drawing on
 * courtsOf and hotelsOf for places, journey for the daily plan, nextDays and usefulLife for dates,
 * and siblings for other lengths of the trip. flights stands apart and takes a city such as the
 * one packageInfo puts into traffic. courtsOf and hotelsOf look ids up without a fallback, so
 * those in a deal must exist in visit.world.
 */
import type { JourneyDay, JourneyItem, SetMealInfo, TrafficInfo } from '@/backend/setMeal'
import { addDays, weekday } from '@/rules/days'
import type { Visit } from '../answer'
import { explanation, flashEndText, isSoldToGroups, saleStage, type Package } from '../world/packages'
import { sharesLeft } from '../world/packageSales'
import { cityOf, distance, type Place } from '../world/places'
import { seeded, turn } from '../world/seed'
import { landmarks, restaurants, sights, type Sight } from '../world/sights'
import { departure } from '../world/travelSales'
import { tripOptions } from '../world/trips'

/**
 * A package with 0 rounds is no trip, and packageInfo then leaves its title, journey, start days,
 * siblings and traffic empty.
 */
export const isTrip = ({ rounds }: Package) => rounds > 0

/** Other lengths of the same trip: they begin at the same club. Each length stands there once. */
export function siblings(deal: Package, all: Package[]) {
  // If the deal itself is no trip the test fails for each package, so it has no siblings.
  const same = all.filter(other => isTrip(deal) && isTrip(other) && other.courseIds[0] === deal.courseIds[0])
  // Keeps the first package of each other label. For a deal labelled A and a list labelled A, A,
  // B, B, just the first B is left.
  return same.filter(
    ({ label }, index) => label !== deal.label && same.findIndex(other => other.label === label) === index,
  )
}

/**
 * A club played twice appears once, in the order of first play. hotelsOf below keeps repeats,
 * because journey reads its result night by night.
 */
const courtsOf = (deal: Package, { world }: Visit) =>
  [...new Set(deal.courseIds)].map(id => world.courses.find(course => course.id === id)!)
const hotelsOf = (deal: Package, { world }: Visit) =>
  deal.hotelIds.map(id => world.hotels.find(hotel => hotel.id === id)!)

/** What a sight costs is paid with a guided trip; a table is only kept. */
const extra = ({ price, tag }: Sight, isOnlinePay: number) => ({
  price: price || (isOnlinePay ? 48 : 0),
  isOnlinePay,
  introduceText: tag,
})

/** A round a day, a night after it, and something to see or eat where the city has it. */
export function journey(deal: Package, visit: Visit): JourneyDay[] {
  const hotels = hotelsOf(deal, visit)
  // There must be room for the rounds and for the nights plus the day of leaving: 2 rounds and 2
  // nights make 3 days, and so do 3 rounds and 1 night.
  const days = Math.max(deal.rounds, deal.nights + 1)
  return Array.from({ length: days }, (_, index) => {
    // courseIds is read by day, so a day past its end has no club, no round and an empty court
    // list.
    const club = visit.world.courses.find(({ id }) => id === deal.courseIds[index])
    // When hotels run out the last one is kept: 3 nights with 2 hotels use indexes 0, 1, 1. Days
    // from deal.nights on have no hotel. With no hotels at all the index is -1, which gives
    // undefined.
    const hotel = index < deal.nights ? hotels[Math.min(index, hotels.length - 1)] : undefined
    // Each day takes the next place in town by its index, so a city with two restaurants leaves
    // the third day without a table.
    const inTown = <T extends Place | { city: string }>(places: T[]) =>
      places.filter(({ city }) => city === deal.city)[index]
    // A guide finds something to see anywhere.
    const [sight, table] = [inTown(deal.type === 2 ? sights : landmarks), inTown(restaurants)]
    // If there is just one day both are true, and the title and path below test first before last,
    // so it reads as the arrival.
    const [first, last] = [index === 0, index === days - 1]
    // Parts a day lacks are left here as undefined or false and filtered out for dataList. The
    // welcome dinner passes 1 to extra, so a table with price 0 costs 48 there but 0 at lunch.
    const items: (JourneyItem | false | undefined)[] = [
      club && {
        type: 1,
        id: club.courts[0].id,
        name: club.name,
        label: index === 0 ? '开场' : '',
        timePointText: '07:10&酒店出发#1;08:00&开球#2；12:40&收杆#1',
      },
      table && { type: 4, id: table.id, name: table.name, timePointText: '13:00&午餐#2', ...extra(table, 0) },
      // The first evening of a guided trip is spent where lunch was.
      deal.type === 2 &&
        first &&
        table && {
          type: 4,
          id: table.id,
          name: table.name,
          timePointText: '19:00&欢迎晚餐#2',
          ...extra(table, 1),
        },
      sight && { type: 3, id: sight.id, name: sight.name, timePointText: '15:30&自由活动#2', ...extra(sight, 1) },
      hotel && { type: 2, id: hotel.rooms[1].id, name: hotel.name, timePointText: '18:00&办理入住#2' },
    ]
    return {
      day: index + 1,
      journeyTitle: first
        ? `抵达${deal.city}#3；机场接机#5`
        : last
          ? `返程#3;酒店送机#5`
          : `${club?.name ?? deal.city}#4;球车接送#5`,
      journeyPath: first
        ? '07:00&酒店早餐；19:00&欢迎晚餐'
        : last
          ? '12:00&退房；15:00&送机'
          : '07:00&酒店早餐；18:30&回酒店休息',
      dataList: items.filter(item => !!item),
      court: club ? [{ id: club.courts[0].id }] : [],
      hotel: hotel ? [{ id: hotel.rooms[1].id }] : [],
    }
  })
}

/**
 * For trips to these cities packageInfo sets traffic to null, so no flights are offered.
 */
const near = ['深圳', '东莞', '惠州', '广州', '清远', '中山', '珠海']

/** The next days on which a trip can start. */
function nextDays(deal: Package, visit: Visit) {
  const calendar = tripOptions(deal, visit.world, visit.today).find(({ type }) => type === 4)
  // A deal of type 3 starts on the first five dates of its calendar. Other types, or a type 3
  // without one, get fixed distances from today. Testing calendar's type again lets TypeScript
  // know that it has a list.
  const days =
    deal.type === 3 && calendar?.type === 4
      ? calendar.list.slice(0, 5).map(({ firstDate }) => firstDate)
      : [3, 4, 6, 7, 9].map(ahead => addDays(visit.today, ahead))
  // slice(5) drops the year and its hyphen from YYYY-MM-DD, leaving MM-DD.
  return days.map(day => ({ time: day.slice(5), week: weekday(day) }))
}

/**
 * Type 1 counts from payment and type 3 until the sale ends. The rest run from departure until the
 * nights are over, so a start on the 5th with 3 nights ends on the 8th.
 */
function usefulLife(deal: Package, today: string) {
  if (deal.type === 1) return '付款后一年内'
  if (deal.type === 3) return `${today} 至 ${addDays(today, deal.saleDays)}`
  const start = departure(deal, today)
  return `${start} 至 ${addDays(start, deal.nights)}`
}

export function packageInfo(deal: Package, visit: Visit): SetMealInfo {
  const { world, today } = visit
  // The first club is what a hotel's distance is measured from when its own courseId matches no
  // course.
  const [first] = courtsOf(deal, visit)
  // This may be infinite. inventory is then left out of the record, as JSON would turn Infinity
  // into null.
  const left = sharesLeft(deal, world, visit.now)
  const any = seeded(`faces ${deal.id}`)
  const route = isTrip(deal) && deal.nights > 0 ? journey(deal, visit) : []
  // journeyJson, costArrJson and usableJson hold JSON as text inside the record. Associated
  // packages begin at the same club as the deal and recommended ones at another, so the two lists
  // cannot overlap. promoPrice of 0 is passed on as null.
  return {
    id: deal.id,
    name: deal.name,
    productText: `<p>${deal.summary}</p>`,
    title: isTrip(deal) ? `${deal.city}打球` : '',
    type: deal.type,
    labelTxt: deal.label,
    usefulLife: usefulLife(deal, today),
    city: deal.city,
    longitude: deal.longitude,
    latitude: deal.latitude,
    location: { province: deal.province, city: deal.city, latitude: deal.latitude, longitude: deal.longitude },
    slideShow: deal.pictures,
    surfacePlot: deal.pictures[0],
    sharePic: deal.pictures[0],
    realPrice: deal.price,
    seckillPrice: deal.flashPrice,
    extensionPrice: deal.promoPrice || null,
    referencePrice: deal.marketPrice,
    isNowSeckill: deal.flashPrice > 0 ? 1 : 0,
    seckillEndTime: deal.flashPrice > 0 ? flashEndText(deal) : null,
    isEnd: saleStage(deal, visit.now),
    spellNeedNum: isSoldToGroups(deal) ? deal.groupSize : 0,
    isHot: deal.refund ? 1 : 0,
    isChoiceness: deal.refund ? 1 : 0,
    isShare: deal.shareFirst ? 1 : 0,
    endTime: `${addDays(today, deal.saleDays)} 23:59:59`,
    minCount: deal.minCount,
    nextCount: 1,
    ...(Number.isFinite(left) && { inventory: left }),
    userHitNum: deal.wanted,
    userHeadPortraitList: any.some(world.users, any.number(4, 9)).map(({ headPortrait }) => headPortrait),
    usableCourtList: courtsOf(deal, visit).map(club => ({
      id: club.courts[0].id,
      pid: club.id,
      name: club.courts[0].name,
      pname: club.name,
      latitude: club.latitude,
      longitude: club.longitude,
    })),
    usableHotelList: hotelsOf(deal, visit).map(({ id, name, latitude, longitude, ...hotel }) => ({
      id,
      name,
      latitude,
      longitude,
      distance: `${distance({ latitude, longitude }, world.courses.find(({ id }) => id === hotel.courseId) ?? first)}km`,
    })),
    timeWeekVOS: isTrip(deal) ? nextDays(deal, visit) : [],
    costArrJson: JSON.stringify([
      { costTitle: '费用包含', costInfo: deal.includes },
      { costTitle: '费用不含', costInfo: deal.excludes },
    ]),
    setMealExplainTitle: '产品详情',
    setMealExplainSpace: 1,
    setMealExplain: explanation(deal),
    couponExplainTitle: '购买须知',
    couponExplainSpace: 1,
    couponExplain:
      '<p><strong>预订</strong>&nbsp;请提前三天告诉客服出行日期，节假日提前七天。</p>' +
      '<table width="680" border="1"><tr><td>出行前7天以上</td><td>全额退款</td></tr>' +
      '<tr><td>出行前3至7天</td><td>退还八成</td></tr><tr><td>出行前3天内</td><td>不退款，可改期一次</td></tr></table>' +
      '<p>球场因天气停场时，未打的场次可改期或全额退还。</p>',
    buyExplainTitle: '预订须知',
    buyExplainSpace: 1,
    buyExplain: '<p>提交订单后请在三十分钟内付款，逾期订单自动关闭。</p>',
    journeyJson: JSON.stringify(route),
    associatedSetmealIds: siblings(deal, world.packages).map(({ id }) => id),
    recommendedSetmealIds: world.packages
      .filter(other => isTrip(other) && other.province === deal.province && other.courseIds[0] !== deal.courseIds[0])
      .slice(0, 6)
      .map(({ id }) => id),
    traffic: isTrip(deal) && deal.nights > 0 && !near.includes(deal.city) ? { to: deal.city } : null,
    usableJson: deal.type === 3 ? JSON.stringify(tripOptions(deal, world, today)) : null,
  }
}

const airlines = [
  ['南云航空', 'NY'],
  ['海岸航空', 'HA'],
  ['东方之翼', 'DY'],
]

/** Flights from Shenzhen, and how far the airport is from the clubs and hotels that were asked with. */
export function flights(to: string, places: { id: number; type: 1 | 2; name: string }[], visit: Visit): TrafficInfo {
  const city = cityOf(to)
  const any = seeded(`flights ${to}`)
  // The distance in km is divided by 700 and rounded, with at least one hour: 2100 km gives 3.
  const hours = Math.max(1, Math.round(distance(cityOf('深圳'), city) / 700))
  const hbInfo = Array.from({ length: any.number(2, 6) }, (_, index) => {
    const [name, code] = turn(airlines, index + to.length)
    // Departures are two hours apart, beginning at 07:20. With 3 hours the first lands at 10:45,
    // which agrees with the 3h25m in needTime.
    const start = 7 + index * 2
    return {
      airlineLogo: `/files/xcx/traffic/airline-${code}.png`,
      airlineShortCompany: name,
      flightNo: `${code}${any.number(1200, 8900)}`,
      depPlanTime: `${String(start).padStart(2, '0')}:20`,
      needTime: `${hours}h25m`,
      arrPlanTime: `${String(start + hours).padStart(2, '0')}:45`,
    }
  })
  // Places that are not in the world are dropped. The name is repeated as it was asked with, while
  // the distance comes from the world's own position.
  const mddInfo = places.flatMap(({ id, type, name }) => {
    const place = (type === 1 ? visit.world.courses : visit.world.hotels).find(place => place.id === Number(id))
    return place ? [{ type, id: place.id, mdd: name, jl: `${distance(place, city)}km` }] : []
  })
  const route = { depAirport: '深圳 湾北国际机场', arrAirport: `${to} ${to}机场` }
  // In the second entry depAirport comes after the spread and so replaces the one in route. It
  // shows the first two flights of the same list, and both entries share mddInfo.
  return {
    time: `深圳出发到${to}`,
    airportList: [
      { ...route, hbInfo, mddInfo },
      { ...route, depAirport: '广州 花城国际机场', hbInfo: hbInfo.slice(0, 2), mddInfo },
    ],
  }
}
