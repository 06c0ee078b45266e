/*
 * Answers the calls about cities, sights and restaurants from the visit's world and the guide
 * tables. The two place lists share one path: `best` filters by place and label and sorts by
 * level, `paged` cuts the page, and the handler turns what is left into cards with a distance.
 * Both detail calls go through `detail`, which refuses an unknown place, so the code after it may
 * rely on the place being there. Club counts are taken from `world.courses` at each request and so
 * follow that list.
 */
import type { CityCourse, DestinationCalls, DomesticCity, PlaceDetail } from '@/backend/destinations'
import { paged, Refusal, type Answers, type Visit } from '../answer'
import type { Course } from '../world/courses'
import {
  bannerOf,
  brandStory,
  cityRankings,
  countries,
  dishesOf,
  foodLists,
  guideSections,
  partsAbroad,
  sightChapters,
  sightOverview,
  styleOf,
} from '../world/guides'
import { cities, distance, isIn, regionTree } from '../world/places'
import { restaurants, sights, type Sight } from '../world/sights'
import { weatherOn } from '../world/weather'
import { here } from './golf'

/**
 * Worked out once, when the module loads, and passed to `regionTree` so that the domestic answer
 * is built from these cities only.
 */
const atHome = cities.filter(({ country }) => country === '中国')
/**
 * Takes a province as well as a city: the domestic list calls it with both and leaves the matching
 * to `isIn`.
 */
const clubsIn = ({ courses }: Visit['world'], name: string) => courses.filter(club => isIn(club, name)).length

/**
 * The club card shared by the city page and the strategy list. A members-only club has a null
 * `minPrice`, any other its weekday price. `state2` is 1 only if the visitor is among the players
 * of a game in state 2 on one of this club's courts.
 */
const cityCourse = ({ world, user }: Visit, club: Course): CityCourse => ({
  id: club.id,
  name: club.name,
  showPic: club.pictures[0],
  latitude: club.latitude,
  longitude: club.longitude,
  style: styleOf(club),
  holeNum: club.holes,
  minPrice: club.membersOnly ? null : club.weekdayPrice,
  minPriceOffLinePay: club.payAtClub ? 1 : 0,
  isClosure: club.closedForWinter ? 1 : 0,
  pickType: club.grade === 'choice' ? 0 : null,
  state2: world.games.all.some(
    ({ courtId, state, players }) =>
      state === 2 && club.courts.some(({ id }) => id === courtId) && players.some(({ userId }) => userId === user?.id),
  )
    ? 1
    : 0,
  golfStadiumVOList: club.honours.map(({ name, date }) => ({ date: `${date}年`, name })),
})

/**
 * Kinds of sight kept for each `state`: 4 keeps kinds 8 and 9, for example. A state without an
 * entry here, such as 1, gives undefined, and the list call then keeps every kind.
 */
const listed: Record<number, number[]> = { 3: [5, 6, 10, 14, 15, 16], 4: [8, 9], 5: [7, 11, 12, 13] }
/**
 * Tests behind the trip labels, keyed by the label text of the ask. `best` skips them when the
 * label is empty, but a label that is missing here matches no place, so the list comes out empty.
 */
const labelled: Record<string, (place: Sight) => boolean> = {
  必打卡: ({ kind }) => kind === 5,
  免费: ({ price }) => !price,
  亲子: ({ kind }) => kind === 6,
  必吃: ({ id }) => foodLists(id).includes(1),
  特色菜: ({ id }) => foodLists(id).includes(2),
  老字号: ({ id }) => foodLists(id).includes(3),
}

/** The places of a city, the best first. */
const best = (places: Sight[], city: string, label = '') =>
  places
    .filter(place => isIn(place, city) && (!label || !!labelled[label]?.(place)))
    .sort((a, b) => Number(b.level) - Number(a.level))

/** Of the places that have one. */
const englishNames: Partial<Record<string, string>> = {
  洱海月湾: 'Erhai Moon Bay',
  喜洲麦田: 'Xizhou Wheat Fields',
  天涯渔港: 'Tianya Fishing Harbour',
  骑楼老街: 'Arcade Old Street',
  翠湖看鸥: 'Green Lake Gulls',
  海棠湾渔家灶: 'Haitang Bay Fish Kitchen',
  老骑楼茶店: 'Old Arcade Tea House',
  云栖湖畔小馆: 'Yunqi Lakeside Bistro',
  翠堤菌子锅: 'Green Dyke Mushroom Pot',
}

/**
 * Builds the part that both detail calls share, and throws before anything is read from a missing
 * place. Some fields hang on the id: for id 7, `id % 5` is 2, so opening hours are given and the
 * label keeps its first four entries; for id 10 the hours are empty and two entries remain.
 */
function detail(place: Sight | undefined, { world }: Visit): PlaceDetail {
  if (!place) throw new Refusal('没有找到这个地方')
  const { id, name, city, tag } = place
  // The extra pictures add a digit to the number before the extension: `-4.` becomes `-41.`,
  // `-42.` and `-43.`, and a picture without such a number is repeated. A Chinese province gets
  // the suffix 省 unless it bears the city's own name or is 广西. At most three packages of the same
  // city follow, each with rounds and a price.
  return {
    name,
    englishName: englishNames[name] ?? '',
    showPic: place.picture,
    imgs: [place.picture, ...[1, 2, 3].map(more => place.picture.replace(/-(\d+)\./, `-$1${more}.`))].join(','),
    level: Number(place.level),
    openTime: id % 5 ? '09:00-21:00' : '',
    priceAvg: place.price || null,
    label: [tag, '可停车', '可寄存球包', '刷脸不用排队', '带孩子友好', '晚上更好看'].slice(0, 2 + (id % 5)).join('|'),
    province:
      place.country !== '中国' || [city, '广西'].includes(place.province) ? place.province : `${place.province}省`,
    city,
    address: place.address,
    longitude: place.longitude,
    latitude: place.latitude,
    introduction:
      `<p>${name}在${city}，球友常来：${tag}。&nbsp;离最近的球会不到一小时。</p>` +
      `<p><img src="${place.picture}"></p><p>打完早场冲个澡过来，正好赶上最舒服的时候。</p>`,
    setMeals: world.packages
      .filter(deal => deal.city === city && deal.rounds > 0 && deal.price > 0)
      .slice(0, 3)
      .map(({ id, pictures, name, summary, price }) => ({
        id,
        surfacePlot: pictures[0],
        name,
        productText: `<p>${summary}</p>`,
        realPrice: price,
      })),
  }
}

/**
 * Ids may arrive as text, so they are compared as numbers. An unknown or non-numeric id gives
 * undefined, which the callers handle each in their own way.
 */
const sightOf = (id: number | string) => sights.find(place => place.id === Number(id))

export const destinations: Answers<DestinationCalls> = {
  'search/golf/getChineseCity2': (_ask, { world }) => {
    const chip = (name: string): DomesticCity => ({ name, num: clubsIn(world, name) })
    // The tree is used twice below: `common` takes bare city names from it, `data` the same cities
    // with club counts. The group with id 99 is appended to both by hand, so a change to it has to
    // be made in both places.
    const regions = regionTree(atHome)
    return {
      common: [
        ...regions.map(({ id, name, golfProvinceVOS }) => ({
          id,
          area: name,
          provinces: golfProvinceVOS.map(({ name, cityVOS }) => ({
            province: name,
            cities: cityVOS.map(({ name }) => name),
          })),
        })),
        { id: 99, area: '港澳台', provinces: [{ province: '港澳台', cities: ['香港', '澳门', '台北'] }] },
      ],
      hot: ['三亚', '深圳', '海口', '昆明', '上海', '广州', '厦门', '大理', '青岛', '成都', '杭州', '北京', '苏州'].map(
        chip,
      ),
      data: [
        ...regions.flatMap(({ id, golfProvinceVOS }) =>
          golfProvinceVOS.map(({ name, cityVOS }) => ({
            regionId2: id,
            province: name,
            num: clubsIn(world, name),
            cities2: cityVOS.map(({ name }) => chip(name)),
          })),
        ),
        // No clubs there yet.
        {
          regionId2: 99,
          province: '港澳台',
          num: 0,
          cities2: ['香港', '澳门', '台北'].map(name => ({ name, num: 0 })),
        },
      ],
    }
  },
  'search/golf/getForeignRegion2': () => ({
    common: [
      {
        id: 21,
        area: '亚洲',
        downState: 0,
        regionForeignDownVOS: partsAbroad.slice(0, 2).map(part => ({ ...part, downState: 0 })),
      },
      { id: 22, area: '大洋洲', downState: 1, regionForeignDownVOS: [] },
    ],
    hot: ['芭提雅', '普吉', '曼谷', '岘港', '冲绳', '济州', '巴厘岛', '清迈'].map(country => {
      // Each name in `hot` must exist in `cities`: the `!` checks nothing at run time, and a name
      // without a match would throw here and fail the whole answer.
      const { pinyin } = cities.find(({ name }) => name === country)!
      // The `country` field carries a city name here. Only the first letter of the pinyin is
      // raised, so `bangkok` would become `Bangkok`.
      return { country, localName: pinyin[0].toUpperCase() + pinyin.slice(1) }
    }),
    data: countries.map(({ name, english, part, label, remark }) => ({
      foreignId: partsAbroad.find(({ name }) => name === part)!.id,
      regionId: 21,
      country: name,
      englishName: english,
      label,
      remark,
      regionCityVOS: [
        ...cities
          .filter(({ country }) => country === name)
          .map(({ name, pinyin }) => ({ city: name, localName: pinyin[0].toUpperCase() + pinyin.slice(1), state: 1 })),
        ...(name === '日本' ? [{ city: '福冈', localName: 'Fukuoka', state: 2 }] : []),
      ],
      countries: [{ country: name }],
    })),
  }),

  'search/special/detail': ({ city }, visit) => {
    const { world, today } = visit
    // The entry is handed to `isIn` with its own name as `city`, so that a city is matched by the
    // same rule as the clubs below.
    const place = cities.find(place => isIn({ ...place, city: place.name }, city))
    // An unknown city gets an empty answer, not a refusal.
    if (!place) return {}
    // A city without clubs still gets a page: both pictures fall back to null, the club name to
    // empty text, and the remark counts 0.
    const clubs = world.courses.filter(club => isIn(club, city))
    const { latitude, longitude, known, province } = place
    const { high, low, text, icon } = weatherOn(latitude, today)
    return {
      pic: clubs[0]?.pictures[3] ?? null,
      province,
      icon,
      textDay: text,
      tempMax: high,
      tempMin: low,
      remark: `${city}以${known}出名，${clubs.length}家球会可以订场。上午打球，下午留给老街、海边和一顿好饭。`,
      golfShowPic: clubs[0]?.pictures[1] ?? null,
      golfName: clubs[0]?.name ?? '',
      longitude,
      latitude,
      specialGolfVOS: clubs.map(club => cityCourse(visit, club)),
    }
  },
  'search/special/getCtripWomlList': ({ city, businessName }, { world }) => {
    const known = world.courses.some(club => isIn(club, city))
    // The rankings are keyed by `businessName`, not by city, so every place with a club gets the
    // same ones. A place without clubs, or an unknown `businessName`, gives an empty list.
    return (known ? (cityRankings[businessName] ?? []) : []).map(({ title, scenery }, index) => ({
      title,
      url: bannerOf(scenery, index),
      businessName,
    }))
  },
  'search/special/specialStrategy': ({ parameter }, visit) =>
    visit.world.courses
      .filter(club => isIn(club, parameter))
      .map(club => ({ ...cityCourse(visit, club), detail: club.introduction })),
  'search/special/getRegionDetails': ({ parameter, state }) => guideSections(parameter, Number(state)),

  'search/restaurant/list': ({ dto, tripLabel, ...ask }) => {
    // `dto` is the place to search in. `best` filters before it sorts, so the sort works on a new
    // array and leaves the shared `restaurants` in their order. Sorting before paging keeps the
    // levels falling across pages; the distance is added afterwards and has no say in the order.
    const page = paged(best(restaurants, dto, tripLabel), ask)
    return {
      ...page,
      list: page.list.map(table => ({
        id: table.id,
        name: table.name,
        showPic: table.picture,
        level: Number(table.level),
        priceAvg: table.price,
        type: '当地菜',
        label: table.tag,
        city: table.city,
        distance: distance(here(ask), table),
      })),
    }
  },
  'search/scenicSpot/list': ({ parameter, state, tripLabel, ...ask }) => {
    const kinds = listed[Number(state)]
    // The kinds are filtered before paging, so that pages are filled with matching sights only.
    const found = best(sights, parameter, tripLabel).filter(({ kind }) => !kinds || kinds.includes(kind))
    const page = paged(found, ask)
    return {
      ...page,
      list: page.list.map(sight => ({
        id: sight.id,
        name: sight.name,
        showPic: sight.picture,
        level: Number(sight.level),
        tag: sight.tag,
        priceAvg: sight.price || null,
        city: sight.city,
        distance: distance(here(ask), sight),
      })),
    }
  },
  'search/restaurant/detail': ({ id }, visit) => {
    const table = restaurants.find(place => place.id === Number(id))
    // Has to stay ahead of `brandStory` and `dishesOf`: it throws when no restaurant was found,
    // which is what makes `table!` hold in the next line.
    const record = detail(table, visit)
    return { ...record, type: '当地菜', diaContent: brandStory(table!), goodJson: JSON.stringify(dishesOf(table!)) }
  },
  'search/scenicSpot/detail': ({ id }, visit) => {
    const sight = sightOf(id)
    // Refuses a missing sight, so `sight!` holds from here on.
    const record = detail(sight, visit)
    // Without an overview the introduction is emptied as well, and `diaContent` passes on the
    // falsy value itself instead of JSON text.
    const modules = sightOverview(sight!)
    return {
      ...record,
      introduction: modules ? record.introduction : '',
      introductionTitle: sight!.tag,
      introductionState: sight!.id % 3 === 0 ? 1 : 0,
      diaContent: modules && JSON.stringify(modules),
    }
  },
  'search/scenicSpotDia/getByScenicSpotId': ({ id }) => {
    const sight = sightOf(id)
    const chapters = sight ? sightChapters(sight) : []
    // An unknown sight is answered like one without chapters, with type 1 and empty content, where
    // the detail call would refuse it.
    return chapters.length ? { type: 0, content: JSON.stringify(chapters) } : { type: 1, content: '' }
  },
}
