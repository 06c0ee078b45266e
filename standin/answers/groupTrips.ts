/*
 * Runs trips organised within a group of friends: publishing and editing, signing up and leaving,
 * choosing courses and hotels, and sharing cars. Trips live in world.groupTrips.all, and each
 * holds its own members and rides, which the handlers change directly. Handlers look up the trip
 * or ride first, then check the rules, and change data last, so a refusal leaves everything as it
 * was. For reading, answerOf joins a stored trip with its users, courts and rides. It relies on
 * refuse throwing, as the code after a refusal assumes the check has passed.
 */
import type { CarSharingRide, GroupTrip as Trip, GroupTripCalls, TripUser } from '@/backend/groupTrips'
import { sameId, type Id } from '@/rules/ids'
import { exactTime } from '@/rules/times'
import { needUser, paged, refuse, type Answers, type Visit } from '../answer'
import type { Course } from '../world/courses'
import type { GroupTrip, Ride } from '../world/groupTrips'
import { distance, says } from '../world/places'
import { ownGroup } from './friends'
import { here, matching } from './golf'

/**
 * Stored sex counts from 1 and the client's from 0, so 1 becomes 0 and 2 becomes 1, while 0 or
 * nothing becomes null.
 */
const personOf = ({ world }: Visit, userId: number): TripUser => {
  const { id, name, headPortrait, sex } = world.users.find(({ id }) => id === userId) ?? refuse('用户不存在')
  return { id, name, headPortrait, sex: sex ? sex - 1 : null }
}

const tripOf = ({ world }: Visit, id: Id) =>
  world.groupTrips.all.find(trip => sameId(trip.id, id)) ?? refuse('该活动已取消')

/**
 * Requests about a ride carry no trip id, so all trips are searched. The trip is returned as well
 * because cancelling has to change its list of rides.
 */
function rideOf({ world }: Visit, id: Id) {
  for (const trip of world.groupTrips.all) {
    const ride = trip.rides.find(ride => sameId(ride.id, id))
    if (ride) return { trip, ride }
  }
  return refuse('该拼车已取消')
}

/**
 * The driver takes none of the seats: a ride with 3 seats is full at three passengers.
 */
const isFull = ({ seat, passengerIds }: Ride) => passengerIds.length >= seat

function rideAnswer(ride: Ride, visit: Visit): CarSharingRide {
  // The raw ids are split off so that the spread below does not send them beside the full user
  // records.
  const { driverId, passengerIds, ...about } = ride
  const me = visit.user?.id
  const isJoined = passengerIds.some(id => id === me)
  // canJoin follows the same rules as the join handler below, so the two must change together. A
  // visitor who is not signed in still sees true while seats are left.
  return {
    ...about,
    userId: driverId,
    user: personOf(visit, driverId),
    members: passengerIds.map(id => ({ user: personOf(visit, id) })),
    isJoined,
    canJoin: !isJoined && driverId !== me && !isFull(ride),
  }
}

/**
 * Drops what stands before the district. If the district is not in the address, indexOf gives -1,
 * which is raised to 0 and keeps the whole address.
 */
const shortAddress = ({ address, district }: Course) => address.slice(Math.max(0, address.indexOf(district)))

function answerOf(trip: GroupTrip, visit: Visit): Trip {
  const { world, user } = visit
  return {
    id: trip.id,
    userId: trip.userId,
    user: personOf(visit, trip.userId),
    addTime: trip.addTime,
    name: trip.name,
    desc: trip.desc,
    cover: trip.cover,
    startDate: `${trip.startDate} 00:00:00`,
    endDate: `${trip.endDate} 00:00:00`,
    tillDate: `${trip.tillDate} 00:00:00`,
    setOutTime: trip.setOutTime || null,
    contactName: trip.contactName,
    contactPhone: trip.contactPhone,
    setMealId: trip.packageId,
    setMealName: world.packages.find(({ id }) => id === trip.packageId)?.name ?? '',
    groupMemberNum: trip.places,
    isJoined: trip.members.some(({ userId }) => userId === user?.id),
    members: trip.members.map(({ userId, group }) => ({ group, user: personOf(visit, userId) })),
    schedule: trip.schedule.map(({ longitude, latitude, ...day }) => {
      // The position stored with a day is the hotel's, so it is renamed below to keep it apart
      // from the club's own position.
      const { club, court } = world.golfOrders.court(day.golfId)
      return {
        ...day,
        golfParentId: club.id,
        golfName: world.golfOrders.courtName(day.golfId),
        golfAddress: club.address,
        golfLongitude: club.longitude,
        golfLatitude: club.latitude,
        hotelLongitude: longitude,
        hotelLatitude: latitude,
        slideshows: court.pictures.join('|'),
      }
    }),
    carSharing: trip.rides.map(ride => rideAnswer(ride, visit)),
  }
}

export const groupTrips: Answers<GroupTripCalls> = {
  'search/travel/group/list': ({ groupId }, visit) => {
    const trips = visit.world.groupTrips.all.filter(trip => sameId(trip.groupId, groupId))
    // Paging comes before answerOf, so users, courts and rides are looked up just for the trips on
    // the page.
    const page = paged(trips)
    return { ...page, list: page.list.map(trip => answerOf(trip, visit)) }
  },
  'search/travel/group/detail': ({ id }, visit) => answerOf(tripOf(visit, id), visit),
  'search/travel/group/publish': ({ id, groupId, ...ask }, visit) => {
    const me = needUser(visit)
    const { groupTrips, friends, golfOrders } = visit.world
    const { cover = '', name, desc, startDate, endDate, tillDate, schedule, contactName, contactPhone } = ask
    if (!name.trim()) refuse('请填写活动名称')
    // The dates are compared as text, which needs them written year first with leading zeros.
    // Equal dates pass, so a one-day trip is allowed.
    if (!schedule.length || startDate > endDate) refuse('活动结束时间必须晚于开始时间')
    // The results are dropped: the lookup is made here so that a course it rejects stops the
    // request before anything is stored.
    schedule.forEach(({ golfId }) => golfOrders.court(golfId))
    const plan = { cover, name, desc, startDate, endDate, tillDate, schedule, packageId: Number(ask.setmealId) }
    // A non-zero id edits an existing trip; a missing or zero id falls through to a new one.
    if (Number(id)) {
      const trip = tripOf(visit, id)
      if (trip.userId !== me.id) refuse('只有发起人可以修改活动')
      // Merging into the stored trip leaves its members, rides, places and publishing time
      // untouched.
      Object.assign(trip, plan, { contactName, contactPhone })
      return null
    }
    const group = ownGroup(visit, groupId)
    friends.announce(group, me.id)
    // New trips go to the front of the list. The publisher is not signed up automatically, and
    // with four people at most in a group, 16 places make four full groups.
    groupTrips.all.unshift({
      ...plan,
      id: groupTrips.nextId(),
      groupId: group.id,
      userId: me.id,
      addTime: exactTime(visit.now),
      setOutTime: '',
      contactName: contactName || me.name,
      contactPhone: contactPhone || me.phone,
      places: 16,
      members: [],
      rides: [],
    })
    return null
  },
  'search/travel/group/deleteGroupTravel': ({ id }, visit) => {
    const trip = tripOf(visit, id)
    if (trip.userId !== needUser(visit).id) refuse('只有发起人可以删除活动')
    const { all } = visit.world.groupTrips
    // tripOf returns the stored object itself, so indexOf finds it. A copy would give -1, and
    // splice would then remove the last trip instead.
    all.splice(all.indexOf(trip), 1)
    return null
  },
  'search/travel/group/join': ({ travelId, group }, visit) => {
    const { id: userId } = needUser(visit)
    const { members, places, tillDate } = tripOf(visit, travelId)
    if (members.some(member => member.userId === userId)) refuse('您已报名')
    // The closing date itself still counts: with a tillDate of 2030-05-01, signing up works on
    // that day and is refused from the next.
    if (tillDate < visit.today) refuse('报名已截止')
    if (members.length >= places) refuse('名额已满')
    if (members.filter(member => member.group === Number(group)).length >= 4) refuse('该组已满')
    // members is the trip's own array, so pushing here changes the stored trip.
    members.push({ userId, group: Number(group) })
    return null
  },
  'search/travel/group/quit': ({ id }, visit) => {
    const me = needUser(visit)
    const trip = tripOf(visit, id)
    if (!trip.members.some(({ userId }) => userId === me.id)) refuse('您还没有报名')
    trip.members = trip.members.filter(({ userId }) => userId !== me.id)
    return null
  },

  'search/travel/group/golf/usable': ({ setMealId, regionId, ...ask }, { world }) => {
    const deal = world.packages.find(({ id }) => sameId(id, setMealId))
    const away = (club: Course) => distance(here(ask), club)
    // filter makes a new array, so sorting by distance does not disturb the order of
    // world.courses. Without a known package, courses are not narrowed by package.
    const found = matching(world.courses, { ...ask, regionId: regionId || -1 })
      .filter(({ id }) => !deal || deal.courseIds.includes(id))
      .sort((a, b) => away(a) - away(b))
    const page = paged(found, ask)
    return {
      ...page,
      list: page.list.map(club => {
        const { name, province, city } = club
        const place = { province, city, address: shortAddress(club) }
        // The distance is multiplied by 1000 and rounded, so 12.3456 is sent as 12346. The courts
        // repeat the club's address, having none of their own here.
        return {
          name,
          ...place,
          distance: Math.round(away(club) * 1000),
          children: club.courts.map(({ id, pictures }) => ({
            id,
            name: world.golfOrders.courtName(id),
            ...place,
            slideshow: pictures,
          })),
        }
      }),
    }
  },
  'search/travel/group/hotel/usable': ({ key, golfId, ...ask }, { world }) => {
    // Without a course there is no distance limit, and the hotels keep their stored order.
    const club = Number(golfId) ? world.golfOrders.court(Number(golfId)).club : undefined
    const found = world.hotels.filter(
      hotel => says(key, hotel, hotel.name, hotel.district) && (!club || distance(club, hotel) < 100),
    )
    if (club) found.sort((a, b) => distance(club, a) - distance(club, b))
    const page = paged(found, ask)
    return {
      ...page,
      list: page.list.map(({ id, name, pictures, province, city, address, district, longitude, latitude }) => ({
        id,
        name,
        showPic: pictures[0],
        province,
        city,
        address: address.slice(Math.max(0, address.indexOf(district))),
        longitude,
        latitude,
      })),
    }
  },

  'search/travel/group/carsharing/release': ({ travelId, ...plan }, visit) => {
    const { id: driverId } = needUser(visit)
    const { startTime, seat, phone, startAddress, startLatitude, startLongitude } = plan
    const { endAddress, endLatitude, endLongitude } = plan
    // Written this way round, the check also refuses a missing or unreadable seat count, which
    // seat <= 0 would let through.
    if (!(seat > 0)) refuse('请选择座位数量')
    tripOf(visit, travelId).rides.push({
      id: visit.world.groupTrips.nextId(),
      driverId,
      passengerIds: [],
      startTime,
      seat,
      phone,
      startAddress,
      startLatitude,
      startLongitude,
      endAddress,
      endLatitude,
      endLongitude,
    })
    return null
  },
  'search/travel/group/carsharing/join': ({ id }, visit) => {
    const me = needUser(visit)
    const { ride } = rideOf(visit, id)
    // Checked before the seats, so someone already in a full car is told that they are in it
    // rather than that it is full.
    if (ride.driverId === me.id || ride.passengerIds.includes(me.id)) refuse('您已在车上')
    if (isFull(ride)) refuse('座位已满')
    ride.passengerIds.push(me.id)
    return null
  },
  'search/travel/group/carsharing/quit': ({ id }, visit) => {
    const me = needUser(visit)
    const { ride } = rideOf(visit, id)
    if (!ride.passengerIds.includes(me.id)) refuse('您没有拼座')
    ride.passengerIds = ride.passengerIds.filter(userId => userId !== me.id)
    return null
  },
  'search/travel/group/carsharing/cancel': ({ id }, visit) => {
    const me = needUser(visit)
    const { trip, ride } = rideOf(visit, id)
    if (ride.driverId !== me.id) refuse('只有车主可以取消拼车')
    // Taking the ride off the trip also drops its passengers, who are stored nowhere else.
    trip.rides = trip.rides.filter(other => other !== ride)
    return null
  },
}
