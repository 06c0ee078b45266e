/*
 * Answers the hotel screens from the records of the visited world: search, details, room types
 * with rates and free rooms, coupons, booking, and a booked stay read back. Each endpoint is a
 * function of the request and the visit; the world modules work out rates, free rooms and sales,
 * and the helpers above the table only reshape records. The ids from the list lead to the details
 * and the room types, and a sold stay is later read as an order of the signed-in user. Several
 * fields leave as JSON or as joined text, so their shape must match what the reader parses.
 */
import type { HotelCalls, HotelFacility, HotelWay, RoomFacilities } from '@/backend/hotel'
import { Refusal, needUser, paged, refuse, type Answers, type Visit } from '../answer'
import { printed } from '../world/ads'
import { placeMark } from '../world/favourites'
import { roomRates, type Hotel, type Room } from '../world/hotels'
import { freeRooms, nightPrices, nightsOf, roomOf, sellStay, stayCoupons } from '../world/hotelStays'
import { stageOf, timeText } from '../world/orders'
import { distance, isIn } from '../world/places'
import { seeded } from '../world/seed'
import { hotelSets } from '../world/topics'
import { here } from './golf'

const has = (hotel: Hotel, word: string) => hotel.facilities.includes(word)

/**
 * Five amenities are added to each hotel's own. Whether one is free depends on words in its name
 * alone: 接送球场 contains 接送 and gets 1, 电梯 matches nothing and gets 0.
 */
const hotelFacilities = (hotel: Hotel): HotelFacility[] =>
  [...hotel.facilities, '无线网络', '24小时前台', '电梯', '行李寄存', '无烟客房'].map(name => ({
    name,
    isFree: /停车|网络|寄存|接送|前台/.test(name) ? 1 : 0,
  }))

const facilityGroups = (hotel: Hotel): HotelFacility[] => [
  { name: '餐饮服务', img: `/files/photos/food-${hotel.id}.png`, isFree: 0, sonName: '早餐|中餐厅|送餐服务|大堂吧' },
  { name: '球客服务', isFree: 1, sonName: '球包寄存|球鞋清洁|打包早餐' },
  { name: '前台服务', isFree: 1, sonName: '叫醒服务|雨伞借用|快速退房|邮寄行李' },
]

/** The way from the city's station and airport, and from the metro where there is one. */
function ways({ id, city, district, labels }: Hotel): HotelWay[] {
  // The seed text holds only the hotel's id, which ties the distances to the hotel and not to the
  // request. A draw of 4 for the metro reads 400米.
  const { number } = seeded(`way ${id}`)
  return [
    ...(labels.includes('近地铁') ? [{ label: 1, name: `${district}地铁站`, remarks: `${number(2, 9) * 100}米` }] : []),
    { label: 2, name: `${city}站`, remarks: `${number(8, 40)}公里` },
    { label: 3, name: `${city}机场`, remarks: `${number(15, 60)}公里` },
  ]
}

/**
 * These words are both the label of a room and the vocabulary that the keywords of typeList are
 * matched against, so rewording one changes the filter too. A 大床 room with a window and two
 * breakfasts gets 含早, 大床房, 有窗 and 自助餐. Zero breakfasts leave the number 0 instead of false, which
 * is why the filter keeps strings rather than dropping false.
 */
const roomWords = ({ bed, window, breakfasts }: Room) =>
  [
    breakfasts && '含早',
    bed.includes('大床') && '大床房',
    bed.includes('双床') && '双床房',
    window && '有窗',
    breakfasts > 1 && '自助餐',
  ].filter(word => typeof word === 'string')

/**
 * The bed must equal 大床 or 双床 exactly; any other value is described as one large and one single
 * bed. The facility lists are the same for each room.
 */
const roomFacilities = (room: Room): RoomFacilities => ({
  icFaAcreage: String(room.square),
  icFaFloor: room.floors,
  icFaBed: room.bed === '大床' ? '1张1.8米大床' : room.bed === '双床' ? '2张1.2米单人床' : '1张1.8米大床和1张单人床',
  icFaBreakfast: `每晚含${room.breakfasts}份早餐`,
  facilities: [
    { name: '房内设施', list: ['空调', '智能电视', '无线网络', '保险箱', '电热水壶', '书桌'] },
    { name: '浴室', list: ['独立卫浴', '24小时热水', '吹风机', '洗漱用品'] },
    { name: '球客准备', list: ['球包架', '晾鞋架'] },
  ],
})

/**
 * Shared by typeList, which adds prices for the chosen nights, and typeDetail, which returns it as
 * it is.
 */
const roomType = (room: Room) => ({
  id: room.id,
  type: room.name,
  hotelType: 1,
  roomCode: `R${room.id}`,
  showPic: room.pictures[0],
  square: room.square,
  carousel: room.pictures.join(','),
  content: `${room.floors}|可住${room.guests}人`,
  label: JSON.stringify(roomWords(room)),
  roomFacilitiesJson: JSON.stringify(roomFacilities(room)),
})

/**
 * Ids may arrive as text, hence the conversion; text that is no number becomes NaN, equals no id
 * and ends in the refusal.
 */
const hotelOf = ({ world }: Visit, id: unknown) =>
  world.hotels.find(hotel => hotel.id === Number(id)) ?? refuse('没有找到这家酒店')

export const hotel: Answers<HotelCalls> = {
  'search/hotel/allList': (ask, { world, user }) => {
    const { keyword = '', ids1, sort, pointLatitude, pointLongitude } = ask
    // Both coordinates are needed, and a 0 counts as missing. Without a point the distances start
    // from here(ask) and serve for sorting only: neither the radius nor pointDistance applies
    // then.
    const point = pointLatitude && pointLongitude ? { latitude: pointLatitude, longitude: pointLongitude } : undefined
    const from = point ?? here(ask)
    const away = (hotel: Hotel) => distance(from, hotel)
    // A missing condition lets each hotel pass, but an empty ids1 array lets none through. The
    // radius around a point is 50 when a golfId comes along and 15 otherwise. The keyword is
    // sought in the joined names, city and district, with upper and lower case kept apart.
    const found = world.hotels.filter(
      hotel =>
        (!ids1 || ids1.includes(hotel.id)) &&
        (!Number(ask.hasPrice) || hotel.price > 0) &&
        (!point || away(hotel) <= (ask.golfId ? 50 : 15)) &&
        (hotel.name + hotel.englishName + hotel.city + hotel.district).includes(keyword.trim()) &&
        isIn(hotel, ask.province) &&
        isIn(hotel, ask.city) &&
        (!ask.area || hotel.district === ask.area),
    )
    const orders: Record<number, (a: Hotel, b: Hotel) => number> = {
      1: (a, b) => away(a) - away(b),
      2: (a, b) => away(b) - away(a),
      3: (a, b) => a.price - b.price,
      4: (a, b) => b.price - a.price,
    }
    // An absent or unknown sort falls back to nearest first when there is a point, and otherwise
    // to the order of world.hotels.
    const order = orders[sort ?? 0] ?? (point && orders[1])
    // Sorting has to come before paging, or hotels would land on the wrong pages. Sorting in place
    // leaves world.hotels alone, because filter has made a new array.
    const page = paged(order ? found.sort(order) : found, ask)
    // Only the hotels of the requested page are built, which limits the counting of courses within
    // 15 to them. A distance of 1.234 becomes a pointDistance of 1234.
    return {
      ...page,
      list: page.list.map(hotel => ({
        id: hotel.id,
        name: hotel.name,
        englishName: hotel.englishName,
        showPic: hotel.pictures[0],
        country: hotel.country,
        province: hotel.province,
        city: hotel.city,
        area: hotel.district,
        label1: hotel.kind,
        label2: hotel.labels.join(','),
        minPrice: hotel.price,
        couponPrice: hotel.level === 5 ? 200 : 100,
        golfNum15: world.courses.filter(course => distance(course, hotel) <= 15).length,
        pointDistance: point && Math.round(away(hotel) * 1000),
        hotelType: 1,
        isGuanZhu: world.favourites.has(user?.id, placeMark(2), hotel.id) ? 1 : 0,
        roomList: hotel.rooms.slice(0, 2).map(room => ({ showPic: room.pictures[0], type: room.name })),
      })),
    }
  },

  'search/hotel/hotelTopicDetail': ({ id }) => {
    const { hotelIds, scenery, title, sub } = hotelSets.find(set => set.id === Number(id)) ?? refuse('没有找到这个专题')
    return {
      hotelIds: JSON.stringify(hotelIds),
      showPic: printed('750x560', scenery, title, sub),
      detail:
        `<p>${title}。我们住过这里的每一家，只留下打完球还想再住一晚的。</p>` +
        '<p>房间按离发球台的远近排过，早场的客人可以提前一晚订好打包早餐；球包交给礼宾部，第二天在出发台领取。</p>',
    }
  },

  'search/hotel/detail': ({ id }, visit) => {
    const hotel = hotelOf(visit, id)
    // Lists leave in three forms: pictures and labels joined by commas, facilities by a bar, the
    // rest as JSON. The packages offered are the first four that have a price and include this
    // hotel.
    return {
      id: hotel.id,
      name: hotel.name,
      englishName: hotel.englishName,
      showPic: hotel.pictures[0],
      imgs: hotel.pictures.join(','),
      province: hotel.province,
      city: hotel.city,
      address: hotel.address,
      latitude: String(hotel.latitude),
      longitude: String(hotel.longitude),
      level: hotel.level,
      label1: hotel.kind,
      brandGrade: '',
      label2: hotel.labels.join(','),
      facility: hotel.facilities.join('|'),
      serviceFacilityJson: JSON.stringify(hotelFacilities(hotel)),
      serviceOtherFacilityJson: JSON.stringify(facilityGroups(hotel)),
      introduction: hotel.introduction,
      trafficGuidanceJson: JSON.stringify(ways(hotel)),
      setMeals: visit.world.packages
        .filter(deal => deal.price > 0 && deal.hotelIds.includes(hotel.id))
        .slice(0, 4)
        .map(deal => ({
          id: deal.id,
          name: deal.name,
          surfacePlot: deal.pictures[0],
          productText: `<p>${deal.includes.join('，')}</p>`,
          realPrice: deal.price,
        })),
      // Hotels without a notice of their own leave it to the platform's.
      reserveNotice: has(hotel, '接送球场')
        ? '<p>入住时间 14:00 后，退房时间 12:00 前。</p><p>接送球场的班车请提前一天在前台登记。</p>'
        : '',
      hbHotelId: `HB${hotel.id}`,
      dlHotelId: `DL${hotel.id}`,
      openingTime: hotel.opened,
      numberOfRooms: hotel.roomCount,
      groupName: hotel.level === 5 ? '青野酒店集团' : '',
    }
  },
  'search/hotel/hotelStock': ({ hotelId }, visit) => nightPrices(hotelOf(visit, hotelId), visit.world, visit.now),

  // The first answer has last night's rooms; only the second one knows what has been taken since.
  'search/hotel/typeList': ({ hotelId, checkInDate, checkOutDate, keyword = [], latest }, visit) => {
    const nights = nightsOf(checkInDate, checkOutDate)
    // A room must carry each of the keywords, so more keywords narrow the list; an empty array
    // keeps all rooms.
    return hotelOf(visit, hotelId)
      .rooms.filter(room => keyword.every(word => roomWords(room).includes(word)))
      .map(room => {
        const [{ net, profitPrice }] = roomRates(room, nights)
        // The check for at least one night also keeps the average below from dividing by zero. A
        // room that is not free stays in the list with a priceAvg of 0; a free one with a net of
        // 1800 over three nights shows 600.
        const free =
          nights.length > 0 && (latest === 0 ? room.stock : freeRooms(room, nights, visit.world, visit.now)) > 0
        return { ...roomType(room), priceAvg: free ? Math.round(net / nights.length) : 0, profitPrice }
      })
  },
  'search/hotel/typeDetail': ({ id }, { world }) => roomType(roomOf(world, id) ?? refuse('该房型已下架')),
  'search/hotel/hotelTypeStock': ({ hotelTypeId, dateArr, roomNum }, { world, now }) => {
    const room = roomOf(world, hotelTypeId)
    const rooms = Number(roomNum)
    // An unknown room, a count that is not above zero and too few free rooms all give an empty
    // list instead of a refusal: with three rooms free, asking for four returns nothing.
    return room && rooms > 0 && freeRooms(room, dateArr, world, now) >= rooms ? roomRates(room, dateArr, rooms) : []
  },
  'search/hotel/getCouponList': ({ hotelId, buyerId }, visit) => {
    const user = needUser(visit)
    // Coupons are listed only for the signed-in user; another buyerId gets an empty list.
    if (Number(buyerId) !== user.id) return []
    return stayCoupons(Number(hotelId), user, visit.world, visit.now).map(({ id, name, money, endDate }) => ({
      couponId: id,
      couponName: name,
      money,
      endDate,
    }))
  },
  'search/hotel/createOrder': (ask, visit) =>
    sellStay(ask, needUser(visit), visit.world, visit.now, visit.scene === 'overtaken').code,

  'user/centre/getHotelOrderInfo': ({ id }, visit) => {
    const user = needUser(visit)
    // Matching id and owner together makes somebody else's order look the same as one that does
    // not exist.
    const order = visit.world.orders.all.find(order => order.id === Number(id) && order.userId === user.id)
    // Orders without a stay stop here as well, so everything below can rely on stay.
    if (!order?.stay) throw new Refusal('订单不存在')
    const { stay } = order
    const hotel = hotelOf(visit, order.subjectId)
    const stage = stageOf(order, visit.now)
    // An order counts as answered once it is paid and past waiting. That includes one that was
    // paid and then closed, which shows 预订已取消; one closed without payment has no booking text at
    // all.
    const answered = !!order.paidAt && stage !== 'waiting'
    // Amounts are kept in cents and leave divided by 100, so 12800 becomes 128. The order's own
    // closing text takes precedence over the name of its stage.
    return {
      id: order.id,
      hotelId: hotel.id,
      hotelName: hotel.name,
      hotelTypeId: stay.roomId,
      hotelTypeName: roomOf(visit.world, stay.roomId)!.name,
      checkInDate: stay.from,
      checkOutDate: stay.to,
      nightNum: nightsOf(stay.from, stay.to).length,
      personInfo: stay.guests,
      priceInfo: stay.rate,
      couponPrice: stay.off / 100,
      payPrice: order.cents / 100,
      payTime: order.paidAt ? `${timeText(order.paidAt)}:00` : null,
      stateTxt:
        order.closed ??
        { unpaid: '待付款', waiting: '待确认', confirmed: '已确认', done: '已完成', closed: '已关闭' }[stage],
      bookState: answered ? 1 : 0,
      bookStateTxt: answered ? (order.closed ? '预订已取消' : '预订成功') : null,
      why: order.cancelReason || null,
      toUserMsg: answered && !order.closed ? '请凭入住人证件到前台办理入住，早餐 6:00 开始供应。' : null,
      userRemark: order.remark,
      latitude: String(hotel.latitude),
      longitude: String(hotel.longitude),
      address: hotel.address,
    }
  },
}
