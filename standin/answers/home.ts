/*
 * Builds what the home page shows: mixed recommendation cards, the visitor's next tee time and
 * game, campaigns, overseas packages and city themes. Small builders turn a package, course, hotel
 * or sight into the same card shape, told apart by its type number, and the list handlers mix,
 * filter and page those cards. Nothing here writes to the world; lists are filtered or mapped into
 * new arrays before they are sorted or added to. The visit supplies the user, the time and a
 * scene, which can switch parts of the page.
 */
import type { GuessItem, HomeCalls, IndexGame, IndexOrder, RecommendItem, ThemeCity } from '@/backend/home'
import { localDate, weekday } from '@/rules/days'
import { paged, type Answers, type Visit } from '../answer'
import { printed } from '../world/ads'
import type { Course } from '../world/courses'
import { isLive, startOf, stateOf } from '../world/golfOrders'
import type { Hotel } from '../world/hotels'
import { isOnSale, type Package } from '../world/packages'
import { cityOf, regionTree } from '../world/places'
import { seeded, turn } from '../world/seed'
import { landmarks, type Sight } from '../world/sights'
import { citiesOfMonth, themes } from '../world/themes'
import { campaigns, hotelSets, newYearTopics } from '../world/topics'
import { weatherOn } from '../world/weather'
import { clubOf } from './around'
import { isFlashSale } from './flashSale'
import { buyers } from './setMeal'

/**
 * The label is added to the title unless the name already contains it. The sale flag and sale
 * price hang on the same test, so a package that is not on sale gets 0 and null together. Only
 * type 3 packages carry a journey, sent as JSON text with all their courses under one day.
 */
export const packageItem = (visit: Visit, deal: Package): RecommendItem => ({
  id: deal.id,
  recommendtype: 1,
  type: 1,
  title: deal.name.includes(deal.label) ? deal.name : `${deal.name}·${deal.label}`,
  province: deal.province,
  city: deal.city,
  showPic: deal.pictures[0],
  surfacePlot: deal.pictures[0],
  realPrice: deal.price,
  isSeckill: isOnSale(deal, visit.now) ? 1 : 0,
  seckillPrice: isOnSale(deal, visit.now) ? deal.flashPrice : null,
  journeyJson:
    deal.type === 3 ? JSON.stringify([{ day: '第1天', dataList: deal.courseIds.map(id => ({ type: 1, id })) }]) : '',
  headPortraits: buyers(visit, deal).slice(0, 5),
  popularity: deal.wanted,
})

/**
 * Courses for members only have no price to offer visitors and are sent with 0, as themeCity does
 * too.
 */
const courseItem = (club: Course): RecommendItem => ({
  id: club.id,
  recommendtype: 1,
  type: 2,
  name: club.name,
  province: club.province,
  city: club.city,
  showPic: club.pictures[1],
  isClosure: club.closedForWinter ? 1 : 0,
  minPrice: club.membersOnly ? 0 : club.weekdayPrice,
})

/**
 * label2 is a list here, whereas the hotels inside bestOf send their labels joined by commas.
 */
const hotelItem = (hotel: Hotel): RecommendItem => ({
  id: hotel.id,
  recommendtype: 1,
  type: 3,
  name: hotel.name,
  province: hotel.province,
  city: hotel.city,
  showPic: hotel.pictures[0],
  label1: hotel.kind,
  label2: hotel.labels.slice(0, 3),
  minPrice: hotel.price,
})

const sightItem = (sight: Sight): RecommendItem => ({
  id: sight.id,
  recommendtype: 1,
  type: 4,
  name: sight.name,
  province: sight.province,
  city: sight.city,
  showPic: sight.picture,
  labels: sight.tag,
  price: sight.price,
})

/**
 * Keeps packages without golf rounds and those abroad out of the mixed lists; overseas packages
 * have a call of their own.
 */
const hasGame = ({ rounds, country }: Package) => rounds > 0 && country === '中国'

/**
 * The type picks what the card lists: 0 for sights, 1 for hotels and anything else for courses.
 * That number goes inside the card, while the card itself always has type 5. A city without a
 * course gets no picture.
 */
function bestOf({ world }: Visit, city: string, type: number): GuessItem {
  const { pinyin } = cityOf(city)
  const club = world.courses.find(course => course.city === city)
  const best: ThemeCity = { type, city, cityPy: pinyin, img: club?.pictures[3] }
  if (type === 0) {
    best.scenicspots = landmarks
      .filter(sight => sight.city === city)
      .map(({ id, name, level, tag, price, picture }) => ({ id, name, level, tag, price, showPic: picture }))
  } else if (type === 1) {
    best.golfHotels = world.hotels
      .filter(hotel => hotel.city === city)
      .slice(0, 3)
      .map(({ id, name, pictures, kind, labels, price }) => ({
        id,
        name,
        showPic: pictures[0],
        label1: kind,
        label2: labels.slice(0, 3).join(','),
        minPrice: price,
      }))
  } else {
    // Courses are taken from the whole province, unlike sights and hotels, which must be in the
    // city itself.
    best.golfs = world.courses
      .filter(course => course.province === cityOf(city).province)
      .slice(0, 3)
      .map(({ id, name, pictures, weekdayPrice }) => ({ id, name, showPic: pictures[0], minPrice: weekdayPrice }))
  }
  // Adding 5000 here and 6000 in cityGuide gives the two cards of one city different ids: city 12
  // becomes 5012 and 6012.
  return { id: 5000 + cityOf(city).id, type: 5, themeCityVO: best }
}

const cityGuide = ({ world }: Visit, city: string): GuessItem => {
  const { id, pinyin } = cityOf(city)
  const img = world.courses.find(course => course.city === city)?.pictures[2]
  return { id: 6000 + id, type: 6, themeCityVO: { city, cityPy: pinyin, img } }
}

/**
 * getMonth counts from 0, hence the 1 added before comparing. The theme is read unchecked, so each
 * month needs at least one.
 */
function seasonTheme({ now }: Visit, index: number): GuessItem {
  const theme = turn(
    themes.filter(({ months }) => months.includes(now.getMonth() + 1)),
    index,
  )
  return {
    id: theme.id,
    type: 7,
    name: theme.title,
    showPic: theme.pic,
    label1: theme.subTitle,
    label2: theme.color,
  }
}

/** Products with a themed card here and there. */
function guesses(visit: Visit): GuessItem[] {
  const { packages, courses, hotels } = visit.world
  const products = packages
    .filter(hasGame)
    .slice(0, 18)
    .map(deal => packageItem(visit, deal))
  // The places must stay in rising order. Each card is spliced into the growing list, so later
  // ones never move those already placed, and a place is the card's final index as long as the
  // list is long enough. With 18 products the result has 30 cards. The fixed indexes need at least
  // 31 courses, 14 hotels and 11 sights.
  const themed: [place: number, card: GuessItem][] = [
    [1, bestOf(visit, '三亚', 2)],
    [2, seasonTheme(visit, 0)],
    [5, cityGuide(visit, '大理')],
    [7, courseItem(courses[3])],
    [8, bestOf(visit, '大理', 0)],
    [11, hotelItem(hotels[3])],
    [13, bestOf(visit, '海口', 1)],
    [14, seasonTheme(visit, 1)],
    [17, sightItem(landmarks[10])],
    [19, cityGuide(visit, '三亚')],
    [22, courseItem(courses[30])],
    [25, hotelItem(hotels[13])],
  ]
  for (const [place, card] of themed) products.splice(place, 0, card)
  return products
}

/** The user's next tee time that still has open places or payments. */
function nextOrder({ world, user, now }: Visit): IndexOrder | null {
  if (!user) return null
  // Picks the earliest order that has not started and in which the user has a live share. With
  // none left, the destructured value is undefined and the answer is null.
  const [order] = world.golfOrders.all
    .filter(
      order =>
        order.shares.some(share => share.userId === user.id && isLive(stateOf(order, share, now))) &&
        startOf(order) > now.getTime(),
    )
    .sort((a, b) => startOf(a) - startOf(b))
  return order
    ? {
        id: order.id,
        golfName: world.golfOrders.courtName(order.courtId),
        week: weekday(order.date),
        reserveDate: order.date,
        reserveTime: `${order.time}:00`,
        golfOrderUserVOS: order.shares.slice(0, 4).map(({ headPortrait, name, state }) => ({
          headPortrait,
          name,
          payState: state === 0 ? 0 : 1,
        })),
      }
    : null
}

function nextGame({ world, user, today }: Visit): IndexGame | null {
  const game = world.games.next(user?.id, today)
  if (!game) return null
  // The game names a court, so the club is found through its courts. Every game must be on a known
  // court, because the result is used unchecked.
  const club = world.courses.find(({ courts }) => courts.some(({ id }) => id === game.courtId))!
  const { high, low, sky } = weatherOn(club.latitude, game.date)
  // Filtering the users gives their stored order, not the order in which the players joined.
  const players = world.users.filter(({ id }) => game.players.some(({ userId }) => userId === id))
  return {
    matchCode: game.matchCode,
    gameName: game.name,
    week: weekday(game.date),
    matchDate: game.date,
    matchTime: `${game.time}:00`,
    indexGolfRecordUserVOS: players.map(({ headPortrait, name }) => ({ headPortrait, name })),
    onlookerNum: game.watchers.length,
    puttingGreenSpeed: club.greenSpeed,
    high: `高温 ${high}℃`,
    low: `低温 ${low}`,
    temperaturePic: `/files/xcx/weather/${sky}.png`,
  }
}

/**
 * Each text holds one % for a course name, which is cut to five characters and then from 高
 * onwards: 云栖湖高尔夫 becomes 云栖湖高尔 and then 云栖湖. The texts go to twelve users, each paired with the
 * course at the same index, so at least twelve courses are needed.
 */
const deeds = ['预订了%周六上午场', '领取了%专享券', '刚打完%18洞', '和三位球友拼场%', '收藏了%']

/**
 * In the newUser scene both the next game and the next order are null, whatever the user's data
 * holds, and the coupon is shown.
 */
export const home: Answers<HomeCalls> = {
  'search/index/isShow': ({}, { scene }) => (scene === 'review' ? 1 : 0),
  'search/index/getShowData': (_ask, { world }) => ({
    topSearch: '',
    topBackground: '',
    isShowActivity: true,
    userList: world.users.slice(1, 13).map(({ headPortrait, name }, index) => ({
      headPortrait,
      name: `${name[0]}${index % 3 === 0 ? '女士' : '先生'}`,
      actionName: turn(deeds, index).replace('%', world.courses[index].name.slice(0, 5).replace(/高.*/, '')),
    })),
    zqTitle1: '',
    zqTitle2: '',
    zqTitleStyle1: '',
    zqTitleStyle2: '',
  }),
  // Each of them finds something.
  'search/index/getHotKeywords': () => ['云栖湖', '三亚', '夜场灯光', '海景', '新人单球场', '昆明', '温泉', '芭提雅'],
  'search/index/getActivityTopicsList': ({ activityType }) =>
    paged(
      (activityType === 2 ? newYearTopics : campaigns).map(
        ({ id, title, subTitle, scenery, path, packageIds, ...film }) => ({
          id,
          title,
          subTitle,
          path,
          showPic: `/files/photos/${scenery}-campaign-${id}.png`,
          setmealIds: JSON.stringify(packageIds),
          ...film,
        }),
      ),
    ),
  'search/index/getIndexOrder': (_ask, visit) =>
    visit.scene === 'newUser'
      ? { indexGolfRecordVO: null, indexGolfOrderVO: null }
      : { indexGolfRecordVO: nextGame(visit), indexGolfOrderVO: nextOrder(visit) },
  'search/index/isShowCoupon': (_ask, { scene, user }) => scene === 'newUser' || user?.gift === false,
  'search/index/getGuessYouLikeList': (ask, visit) => paged(guesses(visit), ask).list,
  'search/index/getForeignSetmealList': (ask, visit) =>
    paged(
      visit.world.packages
        .filter(
          ({ country, city }) =>
            country !== '中国' &&
            (!ask.visaState || ['泰国', '马来西亚', '韩国', '印度尼西亚'].includes(country)) &&
            (!ask.city || city === ask.city),
        )
        .map(deal => packageItem(visit, deal)),
      ask,
    ),
  'search/index/getRecommendListNew': (ask, visit) => {
    const { packages, courses, hotels } = visit.world
    const mixed = packages.filter(hasGame).flatMap((deal, index) => {
      // A fractional index finds nothing in an array, so a course follows the packages at 0, 3, 6
      // and a hotel those at 1, 4, 7. The list starts with package 0, course 0, package 1, hotel
      // 0, package 2, package 3, course 1. Once courses or hotels run out, packages simply follow
      // each other.
      const [course, hotel] = [courses[index / 3], hotels[(index - 1) / 3]]
      return [packageItem(visit, deal), ...(course ? [courseItem(course)] : []), ...(hotel ? [hotelItem(hotel)] : [])]
    })
    return paged(mixed, ask)
  },
  'search/hotel/topicList': () =>
    hotelSets.map(({ id, title, sub, scenery }) => ({ id, showPic: printed('670x170', scenery, title, sub) })),
  'search/golf/getRegionPortionList': ({ isSeckill }, { world }) =>
    regionTree()
      .filter(region =>
        region.golfProvinceVOS.some(({ name }) =>
          world.packages.some(deal => deal.province === name && (isSeckill ? isFlashSale(deal) : deal.rounds)),
        ),
      )
      .map(({ id, name, golfProvinceVOS }) => ({
        id,
        name,
        subtitle: golfProvinceVOS
          .slice(0, 2)
          .map(({ name }) => name)
          .join(' '),
      })),
  'search/golf/getGolfSetmealByGolfId': ({ golfId }, visit) =>
    visit.world.packages
      .filter(({ courseIds }) => courseIds.includes(clubOf(visit.world, golfId)?.id ?? 0))
      .map(deal => ({ ...packageItem(visit, deal), name: deal.name })),
  'search/regionTheme/regionThemeCityList': (ask, { world }) => {
    const theme = themes.find(({ id }) => id === Number(ask.themeId))
    // A known theme decides the cities and the month is then ignored. Otherwise the requested
    // month is used, or the current one if it is missing or zero.
    const names = theme?.cities ?? citiesOfMonth(Number(ask.month) || localDate(world.today).getMonth() + 1)
    const page = paged(
      names.filter(name => !ask.city || name === ask.city),
      ask,
    )
    // Only the names on this page are built into full cities, since each one searches all courses
    // and packages.
    return { ...page, list: page.list.map(name => themeCity(world, name)) }
  },
}

function themeCity({ courses, packages }: Visit['world'], name: string) {
  const { province, known } = cityOf(name)
  const own = courses.filter(({ city }) => city === name)
  // The seed text depends on the city's name alone, not on the visitor or the day.
  const any = seeded(`theme city ${name}`)
  // The city must have at least one course, because own[0] supplies the main picture. The extra
  // pictures need two courses, so a city with one gets an empty list.
  return {
    city: name,
    province,
    remark: `${known}，${own.length}家球会可以订场，${any.from(['周末也好订', '早场最舒服', '适合三五好友'])}。`,
    pic: own[0].pictures[0],
    imgList: own.length > 1 ? [own[0].pictures[0], own[1].pictures[1]] : [],
    cityGolfVOList: own.map(club => ({
      id: club.id,
      name: club.name,
      showPic: club.pictures[2],
      labels: club.tags.slice(0, 2),
      isClosure: club.closedForWinter ? 1 : 0,
      minPrice: club.membersOnly ? 0 : club.weekdayPrice,
    })),
    citySetmealVOList: packages
      .filter(deal => deal.city === name && deal.rounds > 0)
      .slice(0, 4)
      .map(deal => ({ id: deal.id, name: deal.name, realPrice: deal.price })),
  }
}
