/*
 * Answers the searches for clubs, ranges and halls, the pages of a single club, and the questions
 * about tee times and their prices. Lists are filtered and sorted in full, then cut by paged, and
 * cards are built from that page alone. Distances are measured from here, which falls back to a
 * city centre when no position is sent. Clubs and courts have separate ids, and the handlers
 * differ in which they accept. Prices by day and time come from the world's tee sheets, not from
 * the clubs.
 */
import type { GolfCalls, GolfCard, GolfListAsk, VenueCard, VenueListAsk } from '@/backend/golf'
import { addDays } from '@/rules/days'
import { paged, refuse, Refusal, type Answers, type Visit } from '../answer'
import type { Course } from '../world/courses'
import type { Package } from '../world/packages'
import { cityOf, distance, isIn, regionTree, says } from '../world/places'
import { turn } from '../world/seed'
import type { Merchant, Venue } from '../world/venues'

interface Position {
  latitude: number | string
  longitude: number | string
}

/** Where the user is; in the middle of Shenzhen while the phone does not say. */
export const here = ({ latitude, longitude }: Position) => (Number(latitude) ? { latitude, longitude } : cityOf('深圳'))

/**
 * Each entry takes the user's position and returns the comparison to sort with; those by price
 * ignore the position. Sort values without an entry leave the order alone, among them 6 and 7,
 * which matching treats as a choice of grade.
 */
const sorts: Record<number, (from: Position) => (a: Course, b: Course) => number> = {
  2: from => (a, b) => distance(from, a) - distance(from, b),
  3: () => (a, b) => a.weekdayPrice - b.weekdayPrice,
  4: () => (a, b) => b.weekdayPrice - a.weekdayPrice,
  5: from => (a, b) => distance(from, b) - distance(from, a),
}

export function matching(clubs: Course[], ask: GolfListAsk) {
  const { keywords, country = -1, regionId, ids } = ask
  // The request carries an id, but places are compared by name, so the id is translated first. An
  // unknown id gives undefined.
  const region = regionTree().find(({ id }) => id === Number(regionId))?.name
  // What was looked for abroad may still stand in a search at home.
  const atHome = (place?: string) => country !== 0 || clubs.some(club => club.country === '中国' && isIn(club, place))
  const places = [ask.country2, ask.province, ask.city, region].filter(atHome)
  // Two of the sort values do not sort but restrict the list to one grade. For the others this is
  // undefined and the check below lets all grades through.
  const selection = { 6: 'choice', 7: 'top' }[Number(ask.sort)]
  return clubs.filter(club => {
    // A country of -1 admits all clubs, 1 those outside China, and any other value those inside
    // it. The ids arrive as text or numbers and are compared as numbers.
    return (
      says(keywords, club, club.name, club.englishName, club.district, ...club.tags) &&
      (country === -1 || (country === 1) === (club.country !== '中国')) &&
      places.every(place => isIn(club, place)) &&
      (!selection || club.grade === selection) &&
      (!ask.isRanking || club.honours.some(({ name }) => name === '中国百佳')) &&
      (!ids || ids.map(Number).includes(club.id))
    )
  })
}

const card = (club: Course, from: Position): GolfCard => ({
  id: club.id,
  name: club.name,
  showPic: club.pictures[0],
  city: club.city,
  province: club.province,
  qcDistance: distance(from, club),
  price: club.weekdayPrice,
  minPrice: club.weekdayPrice,
  offLinePay: club.payAtClub ? 1 : 0,
  isClosure: club.closedForWinter ? 1 : 0,
  isVip: club.membersOnly ? 1 : 0,
  labels: [club.address, ...club.tags].join(','),
  golfStadiumVOList: club.honours.map(({ date, name }) => ({ date: `${date}年`, name })),
  latitude: club.latitude,
  longitude: club.longitude,
})

function venues(list: Venue[], ask: VenueListAsk & Position, visit: Visit) {
  const found = list.filter(venue => isIn(venue, ask.city) && venue.name.includes(ask.key))
  // Cuts the page first, so that distances and offers are worked out only for the venues shown.
  const page = paged(found, ask)
  return {
    ...page,
    list: page.list.map((venue): VenueCard => ({
      id: venue.id,
      name: venue.name,
      showPic: venue.pictures[0],
      city: venue.city,
      province: venue.province,
      qcDistance: venue.merchantId ? distance(here(ask), venue) : null,
      label: venue.labels.join(','),
      ...merchantOffers(venue, visit),
    })),
  }
}

/** What a venue's merchant sells, and the venue's own mini program. */
export const merchantOffers = (merchant: Merchant, { world, today }: Visit) => ({
  mpId: merchant.mpId || null,
  merchantId: merchant.merchantId,
  saasPrivateList: merchant.offers.map(offer => ({ ...offer, objective: offer.objective.join(',') })),
  saasActivityList: merchant.events.map(({ inDays, ...event }) => ({
    ...event,
    beginTime: `${addDays(today, inDays)} 14:00:00`,
    signUpUserListVOList: world.users.slice(1, 5).map(({ headPortrait }) => ({ headPortrait })),
  })),
  saasCouponList: merchant.coupons,
})

/**
 * Needs at least one picture, as the last one is used. The heads shown shift with the id, so that
 * neighbouring packages differ: id 10 leaves 2 after division by 8, which takes the users at index
 * 3 to 6.
 */
const packageCard = (deal: Package, { world }: Visit) => ({
  id: deal.id,
  surfacePlot: deal.pictures.at(-1)!,
  label: deal.label,
  name: deal.name,
  labelTip: deal.includes[0],
  usableHotelList: world.hotels.filter(({ id }) => deal.hotelIds.includes(id)).map(({ name }) => ({ name })),
  realPrice: deal.price,
  userHeadPortraitList: world.users.slice(1 + (deal.id % 8), 5 + (deal.id % 8)).map(({ headPortrait }) => headPortrait),
  userHitNum: deal.wanted,
})

/**
 * golfInfo numbers these from 1 by position and gives its own further sections the ids 11 and 12.
 * The list can grow to ten before an id would appear twice.
 */
const notes = [
  {
    title: '取消与改期须知',
    detail: '<p>开球前 48 小时可免费取消，款项原路退回；48 小时内取消收取 50%。</p>',
  },
  {
    title: '着装提示',
    detail: '<p>请穿有领上衣和软钉球鞋下场，牛仔裤、背心和拖鞋不能进入球道。</p>',
  },
  {
    title: '雷雨天气提示',
    detail: '<p>听到警报请立即回会所。未打满九洞的，可改期一次或按已打洞数退款。</p>',
  },
]

export const golf: Answers<GolfCalls> = {
  'search/golf/golfList': (ask, { world }) => {
    // The same position serves for sorting and for the cards, so the distances shown agree with
    // the order.
    const from = here(ask)
    const found = matching(world.courses, ask)
    const sort = sorts[Number(ask.sort)]
    // Sorting in place is fine here because matching returns a new array; the order of
    // world.courses stays untouched.
    const page = paged(sort ? found.sort(sort(from)) : found, ask)
    return { ...page, list: page.list.map(club => card(club, from)) }
  },
  'search/golf/golfList2': ({ typeFanWei, typeNum, ...ask }, { world }) => {
    // Only clubs nearer than 300 count, unless typeFanWei is 1, which lifts the limit.
    const near = world.courses.filter(club => typeFanWei === 1 || distance(here(ask), club) < 300)
    // Used both to rank and to fill in the number shown, so the two cannot drift apart.
    const figure = (club: Course) => (typeNum === 1 ? club.difficulty : club.greenSpeed)
    const page = paged(
      near.sort((a, b) => figure(b) - figure(a)),
      ask,
    )
    return {
      ...page,
      list: page.list.map(club => ({
        pid: club.id,
        logo: club.pictures[0],
        golfName: club.name,
        number: figure(club),
      })),
    }
  },
  'search/golf/regionList': () => regionTree(),
  'search/golf/getRegionList': () => regionTree().map(({ id, name }) => ({ id, name })),
  'search/golf/getTrainList': (ask, visit) => venues(visit.world.ranges, ask, visit),
  'search/golf/getSimulationList': (ask, visit) => venues(visit.world.halls, ask, visit),

  'search/golf/detail/getGolfParent': ({ golfId }, visit) => {
    const { world, user } = visit
    const club = world.courses.find(({ id }) => id === Number(golfId))
    if (!club) throw new Refusal('没有找到这个球场')
    // Keeps packages with a price that are no vouchers and name no other club. Sorting by nights
    // puts the longest stay first, and that one is featured; the title below looks at the same
    // first entry to decide whether it speaks of a stay.
    const deals = world.packages
      .filter(deal => deal.price > 0 && deal.label !== '现金券' && deal.courseIds.every(id => id === club.id))
      .sort((a, b) => b.nights - a.nights)
    const [featured, ...others] = deals.map(deal => packageCard(deal, visit))
    return {
      id: club.id,
      name: club.name,
      englishName: club.englishName,
      isCollect: world.favourites.has(user?.id, 1, club.id) ? 1 : 0,
      city: club.city,
      slideshow: club.pictures,
      details: club.entries.map((title, index) => {
        // Takes the picture after the entry's own index, so the first picture of the club is not
        // used for an entry.
        return { id: index + 1, golfId: club.id, title, picUrl: club.pictures[index + 1] }
      }),
      childGolfId: club.courts[0]?.id ?? null,
      branchVOS: club.courts.map(({ id, name }) => ({ golfId: id, name })),
      golfClubSetmeal: featured ?? null,
      golfClubSetmealTitle: deals[0]?.nights ? '打球住一晚，更划算' : '新人专享',
      otherSetmeals: others.length ? others.slice(0, 3) : null,
      otherSetmealsTitle: '更多球场套票',
    }
  },
  // Articles of a club ask with the club's own id.
  'search/golf/detail/golfInfo': ({ golfId, ...ask }, { world }) => {
    const id = Number(golfId)
    // The id may be that of a club or of one of its courts.
    const club = world.courses.find(course => course.id === id || course.courts.some(court => court.id === id))
    if (!club) throw new Refusal('没有找到这个球场')
    // With a club's id no court matches as a rule, and the club's first court stands in. A club
    // without courts is refused, since the answer needs a court.
    const court = club.courts.find(each => each.id === id) ?? club.courts[0] ?? refuse('该球会还没有球场信息')
    return {
      id: court.id,
      name: `${club.name} ${court.name}`,
      address: club.address,
      latitude: club.latitude,
      longitude: club.longitude,
      distance: Math.round(distance(here(ask), club) * 1000),
      sanded: club.greenCare === '铺沙养护' ? 1 : 0,
      hole: club.greenCare === '打孔养护' ? 1 : 0,
      puttingGreenSpeed: String(court.greenSpeed),
      topTierType: club.grade === 'top' ? 0 : null,
      pickType: { top: 2, choice: 0, '': null }[club.grade],
      golfMerchantVOS: club.closedForWinter || club.membersOnly ? [] : [{ id: 1, name: '平台自营' }],
      slideshow: court.pictures,
      details: [
        ...notes.map((note, index) => ({ id: index + 1, isIndent: 0, ...note })),
        { id: 11, title: '球场介绍', detail: club.introduction, isIndent: 0, isShowSpace: 1 },
        ...(club.grade === 'top' ? [{ id: 12, title: '航拍视频', detail: `/files/video/flight-${club.id}.mp4` }] : []),
      ],
      golfStadiumVOList: club.honours.map(({ name, date }) => ({ abbreviation: name, date, name })),
    }
  },
  'search/golf/clubDetail': ({ golfPaterId, golfChildId }, { world, today }) => {
    const club = world.courses.find(({ id }) => id === Number(golfPaterId))
    if (!club) throw new Refusal('没有找到这个球场')
    // Unlike in golfInfo, a club without courts still gets an answer: there is no day to price
    // then, and both prices become 0.
    const court = club.courts.find(({ id }) => id === Number(golfChildId)) ?? club.courts[0]
    // Only the first day of the tee sheet is used. At 800 for that day, vestrelPrice is 800 and
    // guestPrice 1000.
    const [day] = court ? world.teeSheets.days(court.id, today) : []
    return {
      // Some clubs have not written about themselves yet.
      summary: club.isNew ? '' : club.introduction,
      golfStadiumVOList: club.honours.map(({ name, date }) => ({ date2: `${date}年`, name })),
      latitude: club.latitude,
      longitude: club.longitude,
      address: club.address,
      openTime: court?.lit ? '06:30-22:30' : '06:30-18:30',
      guestPrice: day ? day.price + 200 : 0,
      vestrelPrice: day?.price ?? 0,
      traffic:
        `<p><strong>自驾</strong>：导航到${club.address}，会所门前免费停车。</p>` +
        `<p><strong>机场</strong>：从${club.city}机场出发约四十分钟，提前一天告诉客服可以接机。</p>`,
      setMeals: world.packages
        .filter(({ courseIds, price }) => price > 0 && courseIds.includes(club.id))
        .slice(0, 4)
        .map(({ id, pictures, name, wanted }) => ({ id, surfacePlot: pictures[0], name, num: wanted })),
      paterName: club.name,
      englishName: club.englishName,
      localName: '',
      startDate: today,
    }
  },
  'search/setMeal/golfInfoShowDataUser': ({ id }, { world }) =>
    world.users.slice(1, 10).map(({ headPortrait, name, sex }, index) => ({
      headPortrait,
      name: name[0] + (sex === 2 ? '女士' : '先生'),
      actionName: turn(['刚刚预订', '2分钟前预订', '收藏了球场', '5分钟前预订', '今天打了18洞'], index + Number(id)),
    })),

  'search/golf/getGolfTtime': (ask, { world, today }) =>
    'time' in ask
      ? world.teeSheets.timesOf(Number(ask.golfId), ask.time, today)
      : world.teeSheets.days(Number(ask.golfId), today),
  'search/golf/getGolfMerchant': ({ golfId, date, time }, { world, today }) =>
    world.teeSheets.offers(Number(golfId), date, time, today),
  'search/golf/getDiscountsExplain': ({ id }, { world, today }) => {
    // The court's id is the part of the id above the last five digits: 1234567 belongs to court
    // 12. If there is no day to take a price from, 0 leads to an empty list.
    const price = world.teeSheets.days(Math.floor(Number(id) / 100_000), today)[0]?.price ?? 0
    // Each grade takes off another 10: a price of 800 gives 790, 780 and 770.
    return price ? [1, 2, 3].map(grade => ({ grade, price: price - grade * 10 })) : []
  },
  'search/golf/getOneDayGolfTtimeNew': ({ golfId, date }, { world, today }) =>
    world.teeSheets.blocks(Number(golfId), date, today),
}
