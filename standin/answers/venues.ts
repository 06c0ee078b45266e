/*
 * Answers the calls about driving ranges and simulator halls, which share the Venue type but live
 * in two lists of the world. Each call looks its venue up in the right list with known and passes
 * it to detail or book, where venue.kind settles wording and order kind. A booking becomes an
 * order in world.orders, and that same list is read to refuse a repeated one. Favourites of both
 * kinds are kept under venueMark.
 */
import type { VenueCalls, VenueDetail } from '@/backend/venues'
import { addDays, localDate } from '@/rules/days'
import { needUser, Refusal, type Answers, type Visit } from '../answer'
import { stageOf } from '../world/orders'
import { distance } from '../world/places'
import type { Venue } from '../world/venues'
import { weatherOn } from '../world/weather'
import { here } from './golf'

/** Among a user's favourites; courses and the like have the numbers that the app names. */
const venueMark = 8

/**
 * The caller chooses the list, ranges or halls, so an id is looked up among venues of that kind
 * alone.
 */
const known = (list: Venue[], id: number | string) => {
  const found = list.find(venue => venue.id === Number(id))
  if (!found) throw new Refusal('没有找到这个场馆')
  return found
}

/**
 * Taken from the parameter of here, so it follows along if that function changes.
 */
type Position = Parameters<typeof here>[0]

/**
 * Works without a login: the user may be missing and is used just for the favourite mark.
 */
function detail(venue: Venue, ask: Position, { world, user, today }: Visit): VenueDetail {
  const range = venue.kind === 'range'
  return {
    name: venue.name,
    address: venue.address,
    phone: venue.phone,
    isCollect: world.favourites.has(user?.id, venueMark, venue.id) ? 1 : 0,
    // Only its merchant tells where a venue lies.
    ...(venue.merchantId
      ? {
          longitude: venue.longitude,
          latitude: venue.latitude,
          distance: Math.round(distance(here(ask), venue) * 1000),
        }
      : { longitude: null, latitude: null, distance: null }),
    slideshows: venue.pictures.join('|'),
    weatherVOS: [0, 1, 2, 3, 4, 5, 6].map(days => {
      // The forecast uses the venue's own latitude even where the position above is withheld as
      // null. It covers today and the six days after.
      const { high, sky } = weatherOn(venue.latitude, addDays(today, days))
      const picture = `/files/xcx/weather/${sky}.png`
      return { high: `高温 ${high}℃`, smallPicHref: picture, bigPicHref: picture }
    }),
    details: [
      {
        title: range ? '练习场介绍' : '球馆介绍',
        isShowTitle: 1,
        isShowSpace: 1,
        isIndent: 0,
        detail:
          `<p>${venue.summary}</p>` +
          `<p>共${venue.bays}${range ? '个打位' : '间球房'}，${venue.openFrom}至${venue.openUntil}开放，` +
          `${range ? '每筐100球' : '每小时'}${venue.price}元。</p><p><img src="${venue.pictures[1]}"></p>`,
      },
      {
        title: '预约须知',
        isShowTitle: 1,
        isShowSpace: 1,
        isIndent: 0,
        detail: '<p>请提前十分钟到前台登记，迟到三十分钟打位不再保留。</p><p>需要改期，请在订单中取消后重新预约。</p>',
      },
      {
        title: '场馆视频',
        isShowTitle: 1,
        isShowSpace: 1,
        detail: `/files/video/${venue.kind}-${venue.id}.mp4`,
      },
    ],
  }
}

interface Booking {
  userIdentity: string
  pattern: string
  startTime: string
  endTime: string
}

/**
 * Shared by ranges and halls. All checks come before the order is added, so a refusal leaves the
 * world unchanged.
 */
function book(visit: Visit, venue: Venue, { userIdentity, pattern, startTime, endTime }: Booking) {
  const user = needUser(visit)
  const { world, now } = visit
  const from = localDate(startTime).getTime()
  const until = localDate(endTime).getTime()
  // Written as a negation so that an unreadable time is refused too: any comparison with NaN is
  // false.
  if (!(from < until)) throw new Refusal('请选择正确的预约时间')
  // The end is compared, not the start, so a slot that has begun but is still running can be
  // booked.
  if (until <= now.getTime()) throw new Refusal('预约时间已过，请重新选择')
  // The kind keeps range and hall orders apart in the check below, since the subjectId alone does
  // not say which list it belongs to.
  const kind = venue.kind === 'range' ? 8 : 9
  // The first 16 characters reach up to the minutes. The order is stored with this same form, so
  // the comparison below matches.
  const start = startTime.slice(0, 16)
  // Looks for the same start at the same venue, whatever the end. After a booking from 9 to 11,
  // another from 9 to 10 is refused, but one from 10 to 12 is accepted. Orders no longer in the
  // confirmed stage do not block a new one.
  const twice = world.orders.all.some(
    order =>
      order.userId === user.id &&
      order.kind === kind &&
      order.subjectId === venue.id &&
      order.time === start &&
      stageOf(order, now) === 'confirmed',
  )
  if (twice) throw new Refusal('这个时间您已经预约过了')
  // Confirmed at the moment it is made, with no step in between. endsAt is kept in milliseconds
  // while time stays text.
  world.orders.add({
    kind,
    typeName: kind === 8 ? '练习场预约' : '模拟球场预约',
    userId: user.id,
    subjectId: venue.id,
    name: venue.name,
    picture: venue.pictures[0],
    time: start,
    madeAt: now.getTime(),
    confirmedAt: now.getTime(),
    endsAt: until,
    contact: { name: user.name, phone: user.phone },
    remark: `${userIdentity} ${pattern}`,
  })
  return null
}

export const venues: Answers<VenueCalls> = {
  'search/golf/getTrainDetail': (ask, visit) => detail(known(visit.world.ranges, ask.id), ask, visit),
  'search/golf/getSimulationDetail': (ask, visit) => detail(known(visit.world.halls, ask.id), ask, visit),
  'search/golf/addTrainPlace': ({ trainId, ...booking }, visit) =>
    book(visit, known(visit.world.ranges, trainId), booking),
  'search/golf/addSimulationPlace': ({ simulationId, ...booking }, visit) =>
    book(visit, known(visit.world.halls, simulationId), booking),
  'user/centre/addTrainCollect': ({ id }, visit) => {
    // The mark must be the one that detail and deleteTrainCollect use, or the favourite would not
    // be found again.
    visit.world.favourites.add(needUser(visit).id, venueMark, id)
    return null
  },
  'user/centre/deleteTrainCollect': ({ id }, visit) => {
    visit.world.favourites.remove(needUser(visit).id, venueMark, id)
    return null
  },
}
