/*
 * Answers the calls about travel notes and travel routes, and passes trip bookings on to the sales
 * rules. Notes and routes are found in the world, filtered, and turned into cards by noteCard and
 * routeCard, which the list and detail calls share. A note can also carry menus, the places of its
 * city, and its text is then split into sections that point at those menus by id. Reading changes
 * nothing in the world; a sale goes through checkRooms and sellTrip.
 */
import type { TravelCalls, TravelNote, TravelNoteMenu, TravelNoteSection, TravelRouteCard } from '@/backend/travel'
import { needUser, paged, refuse, type Answers, type Visit } from '../answer'
import { says } from '../world/places'
import { seeded } from '../world/seed'
import { restaurants, sights, type Sight } from '../world/sights'
import { travelThemes, type TravelNote as Note, type TravelRoute } from '../world/travel'
import { checkRooms, sellTrip } from '../world/travelSales'
import { journey } from './setMealInfo'

/**
 * The seed is made from the kind and id of a note or route, which ties the choice of faces to that
 * item rather than to the request. At most 9 faces are asked for unless the caller sets another
 * limit, as noteCard does with 7.
 */
const faces = (seed: string, { world }: Visit, most = 9) => {
  const any = seeded(seed)
  return any.some(world.users, any.number(2, most)).map(({ headPortrait }) => headPortrait)
}

/**
 * Serves sights (3) and restaurants (4) alike. For a restaurant the tag is split at 与 into dishes,
 * so "A与B" becomes the JSON text [{"name":"A"},{"name":"B"}]; a sight gets empty strings there.
 */
const sightMenu = (type: 3 | 4, { id, name, level, tag, price, pictures, province, city }: Sight): TravelNoteMenu => ({
  ...{ id, type, name, province, city, price },
  level: Number(level),
  showPic: pictures[0],
  goodType: type === 4 ? '本地菜' : '',
  goodJson: type === 4 ? JSON.stringify(tag.split('与').map(name => ({ name }))) : '',
  detail: `<p>${tag}，离球场不远，打完球正好过去。</p>`,
})

/** What a note links to: courses, hotels, sights and restaurants of its city, none with the number of another. */
function menusOf({ city }: Note, { world }: Visit) {
  // Shared by the four calls of some below, so their order decides who keeps a number. If a course
  // and a hotel of the city both have id 5 and the course is picked, the hotel is passed over and
  // the next one moves up.
  const taken = new Set<number>()
  const some = <T extends { id: number; city: string }>(places: T[], menu: (place: T) => TravelNoteMenu) =>
    places
      .filter(place => place.city === city && !taken.has(place.id))
      .slice(0, 2)
      .map(place => {
        // Marked after the slice, so a place that was cut off does not block its number for later
        // kinds.
        taken.add(place.id)
        return menu(place)
      })
  // Drops the images from an introduction and keeps its other markup.
  const text = (html: string) => html.replace(/<img[^>]*>/g, '')
  // Up to two places of each kind, in the order courses, hotels, sights, restaurants. A course
  // that is for members only or closed for winter shows the price 0.
  return [
    ...some(world.courses, club => ({
      ...{ id: club.id, type: 1 as const, name: club.name, province: club.province, city: club.city },
      showPic: club.pictures[0],
      price: club.membersOnly || club.closedForWinter ? 0 : club.weekdayPrice,
      label: club.tags.join('，'),
      detail: text(club.introduction),
    })),
    ...some(world.hotels, hotel => ({
      ...{ id: hotel.id, type: 2 as const, name: hotel.name, province: hotel.province, city: hotel.city },
      showPic: hotel.pictures[0],
      price: hotel.price,
      level: hotel.level,
      detail: text(hotel.introduction),
    })),
    ...some(sights, sight => sightMenu(3, sight)),
    ...some(restaurants, table => sightMenu(4, table)),
  ]
}

function sectionsOf({ city, paragraphs, pictures }: Note, menus: TravelNoteMenu[]): TravelNoteSection[] {
  // A section refers to its places by id, so these must come from the same menus that are sent
  // with the note.
  const ids = (type: number) => menus.filter(menu => menu.type === type).map(({ id }) => id)
  // Picture 0 is already the cover in noteCard, so the text uses pictures 1 and 2.
  const picture = (index: number) => `<p><img src="${pictures[index]}" width="640"></p>`
  // A section with a heading stays only if it has places to show: a city without hotels loses 住在哪
  // altogether. When a section goes, the note's paragraph and picture inside it go too. The
  // closing paragraph has no ids but starts with <p>, so it passes the filter.
  return [
    { type: 1, ids: ids(1), content: `<h3>在${city}打球</h3><p>${paragraphs[0]}</p>${picture(1)}` },
    { type: 2, ids: ids(2), content: '<h3>住在哪</h3><p>离第一洞发球台近一点，早上就能多睡半小时。</p>' },
    { type: 3, ids: ids(3), content: `<h3>收杆以后</h3><p>${paragraphs[1]}</p>${picture(2)}` },
    { type: 4, ids: ids(4), content: '<h3>吃什么</h3><p>都是球童和司机常去的店，中午人多，提前打个电话。</p>' },
    { type: 1, ids: [], content: '<p>有想问的，留言给我。下次再去，我想从蓝梯打一遍。</p>' },
  ].filter(({ content, ids }) => ids.length || !content.startsWith('<h3>'))
}

/**
 * Lists call this without menus, which gives one plain section per paragraph. With menus the
 * sections carry a type and ids as well. Either way cutContent is JSON text, not an array.
 */
function noteCard(note: Note, visit: Visit, withMenus = false): TravelNote {
  const { id, title, city, days, pictures, paragraphs, wanted } = note
  const menus = withMenus ? menusOf(note, visit) : null
  const sections = menus ? sectionsOf(note, menus) : paragraphs.map(text => ({ content: `<p>${text}</p>` }))
  return {
    ...{ id, title, menus },
    subhead: `${city} · ${days}天`,
    showPic: pictures[0],
    browse: wanted,
    headPortraits: faces(`note ${id}`, visit, 7),
    cutContent: JSON.stringify(sections),
  }
}

/**
 * Follows the order of the route's courseIds, which the day plan relies on. An id with no course
 * becomes an empty array, which flatMap removes.
 */
const clubsOf = ({ courseIds }: TravelRoute, { world }: Visit) =>
  courseIds.flatMap(id => world.courses.find(course => course.id === id) ?? [])

/**
 * The names of the courses are joined into golf, and travelList searches title and golf together.
 * That is why it builds the cards before it filters by keyword.
 */
const routeCard = (route: TravelRoute, visit: Visit): TravelRouteCard => ({
  ...{ id: route.id, title: route.title, subhead: route.subhead, price: route.price },
  golf: clubsOf(route, visit)
    .map(({ name }) => name)
    .join(','),
  popularity: route.wanted,
  headPortraits: faces(`route ${route.id}`, visit),
  showPic: route.picture,
  video: route.video,
})

/**
 * In listNew the themes are what is paged, each with its full list of notes; a note that fits
 * several themes appears under each of them.
 */
export const travel: Answers<TravelCalls> = {
  'search/travel/project/listNew': (ask, visit) =>
    paged(
      travelThemes.map(({ name, desc, holds }) => ({
        name,
        desc,
        list: visit.world.travelNotes.filter(holds).map(note => noteCard(note, visit)),
      })),
      ask,
    ),
  'search/travel/travelListNew': (ask, visit) => {
    // An unknown or absent projectId finds no theme, and the filter below then lets notes of all
    // themes through.
    const theme = travelThemes.find(({ id }) => id === Number(ask.projectId))
    const found = visit.world.travelNotes.filter(
      note => (!theme || theme.holds(note)) && says(ask.keyWord, note, note.title, ...note.paragraphs),
    )
    // Menus are added just for the number 1; the text "1" would not match.
    return paged(
      found.map(note => noteCard(note, visit, ask.showMenus === 1)),
      ask,
    )
  },
  'search/travel/getTravelInfoNew': ({ id }, visit) => {
    const note = visit.world.travelNotes.find(note => note.id === Number(id)) ?? refuse('这篇游记已删除')
    // The detail call sends the same JSON text as the cards do, but under the name jsonArr.
    const { cutContent, ...card } = noteCard(note, visit, true)
    return { ...card, jsonArr: cutContent }
  },

  'search/travel/travelList': ({ startPlace, keyWord, ...ask }, visit) =>
    paged(
      visit.world.travelRoutes
        .filter(route => !startPlace || route.startPlace === startPlace)
        .map(route => routeCard(route, visit))
        .filter(({ title, golf }) => !keyWord || `${title} ${golf}`.includes(keyWord)),
      ask,
    ),
  'search/travel/getTravelInfoShow': ({ id }, visit) => {
    const route = visit.world.travelRoutes.find(route => route.id === Number(id)) ?? refuse('该线路已下架')
    const clubs = clubsOf(route, visit)
    // Offers packages with at least one night that share at least one course with the route; they
    // need not cover all of it. Packages of type 1 are left out.
    const deals = visit.world.packages.filter(
      ({ type, nights, courseIds }) => type !== 1 && nights > 0 && courseIds.some(id => route.courseIds.includes(id)),
    )
    // The details read clubs[0], so a route must name at least one course that exists in the
    // world. In golfs, id is the club's first court and pid the club itself. A day of the plan is
    // the position in clubs plus one.
    return {
      ...routeCard(route, visit),
      name: route.title,
      startPlace: route.startPlace,
      golfs: clubs.map(({ courts, id, name, pictures }) => ({
        ...{ id: courts[0].id, pid: id, name },
        showPic: pictures[0],
      })),
      isCollect: visit.world.favourites.has(visit.user?.id, 9, route.id) ? 1 : 0,
      slideshow: [route.picture, ...clubs.map(({ pictures }) => pictures[0])].join('|'),
      surfacePlot: route.picture,
      adminTravelSetMealVOS: deals.slice(0, 5).map(({ id, name, pictures, price }) => ({
        ...{ setMealId: id, setMealName: name, price },
        showPic: pictures[0],
      })),
      adminTravelDetailVOList: [
        {
          title: '行程亮点',
          detail: `<p>${route.subhead}。每场之间留出半天，不赶路。</p><p><img src="${clubs[0].pictures[1]}"></p>`,
        },
        {
          title: '每天怎么走',
          detail: clubs
            .map(({ name, summary }, index) => `<p style="text-indent: 2em;">第${index + 1}天 ${name}。${summary}</p>`)
            .join(''),
        },
        {
          title: '退改说明',
          detail:
            '<table width="600" border="1"><tr><td>出发前7天以上</td><td>全额退款</td></tr>' +
            '<tr><td>出发前3至7天</td><td>退还八成</td></tr></table>',
        },
      ],
    }
  },

  'search/setMeal/json/addSetMailTravelBefore': (ask, { world, now }) => checkRooms(ask, world, now),
  'search/setMeal/json/addSetMailTravel': (ask, visit) => {
    // needUser is evaluated as an argument, so a visitor who is not logged in is turned away
    // before sellTrip starts. The scene "overtaken" is passed on as a flag.
    const { world, now, scene } = visit
    return sellTrip(ask, deal => journey(deal, visit), needUser(visit), world, now, scene === 'overtaken')
  },
}
