/*
 * Builds the starting stock of group trips: one sample trip to Sanya whose dates all follow from
 * the given today. sampleGroupTrips creates a GroupTrips store, pushes the trip into its list and
 * returns the store, which then holds the shared list and the id counter. Local helpers turn a few
 * arguments into full schedule days and rides, copying addresses, positions and the driver's phone
 * into each ride.
 */
import type { GroupTripPlan } from '@/backend/groupTrips'
import { addDays } from '@/rules/days'
import type { User } from './users'

export interface Ride {
  id: number
  driverId: number
  /**
   * Seats for passengers, the driver not counted: with seat 3 and one passenger, two are left.
   */
  seat: number
  passengerIds: number[]
  startTime: string
  phone: string
  startAddress: string
  startLatitude: number | string
  startLongitude: number | string
  endAddress: string
  endLatitude: number | string
  endLongitude: number | string
}

/** A trip of a group of friends. Days are "yyyy-MM-dd". */
export interface GroupTrip extends Omit<GroupTripPlan, 'id' | 'groupId' | 'setmealId'> {
  id: number
  groupId: number
  userId: number
  addTime: string
  /** HH:mm:ss; empty when nobody has said it. */
  setOutTime: string
  packageId: number
  places: number
  members: { userId: number; group: number }[]
  rides: Ride[]
}

export class GroupTrips {
  readonly all: GroupTrip[] = []
  private lastId = 7000

  /**
   * Increments before it answers, so the first id is 7001. Trips and rides draw from this one
   * counter; in the sample the trip takes 7001 and its rides 7002 to 7004.
   */
  nextId = () => ++this.lastId
}

const airport = { address: '凤凰机场 T2 到达层 6 号门', latitude: 18.303, longitude: 109.412 }
const hotel = { address: '椰风湾度假酒店', latitude: 18.338, longitude: 109.735 }
const club = { address: '三亚椰风湾高尔夫俱乐部', latitude: 18.335, longitude: 109.731 }

/**
 * A trip to Sanya that has started to fill, with a ride that has two seats left,
 * one of the first user's and a full one.
 */
export function sampleGroupTrips(today: string, users: User[]) {
  const trips = new GroupTrips()
  const phoneOf = (userId: number) => users.find(({ id }) => id === userId)?.phone ?? ''
  const startDate = addDays(today, 14)
  // With stays false, as on the day of departure, hotelId is left out altogether, while the
  // hotel's texts and coordinates become empty strings.
  const day = (golfId: number, playTime: string, stays: boolean) => ({
    golfId,
    playTime,
    liveTime: '14:00',
    ...(stays ? { hotelId: 4 } : {}),
    hotelName: stays ? '三亚椰风湾度假酒店' : '',
    hotelAddress: stays ? '海南三亚海棠区椰风湾大道2号' : '',
    longitude: stays ? hotel.longitude : '',
    latitude: stays ? hotel.latitude : '',
  })
  const ride = (
    driverId: number,
    seat: number,
    passengerIds: number[],
    startTime: string,
    start: typeof hotel,
    end: typeof hotel,
  ): Ride => ({
    id: trips.nextId(),
    driverId,
    seat,
    passengerIds,
    startTime,
    phone: phoneOf(driverId),
    startAddress: start.address,
    startLatitude: start.latitude,
    startLongitude: start.longitude,
    endAddress: end.address,
    endLatitude: end.latitude,
    endLongitude: end.longitude,
  })
  // For today 2027-01-01 the trip runs from 2027-01-15 to 2027-01-17, and tillDate is 2027-01-12.
  trips.all.push({
    id: trips.nextId(),
    groupId: 601,
    userId: 1004,
    addTime: `${addDays(today, -1)} 20:15:00`,
    cover: '/files/photos/palms-noon-trip.png',
    name: '三亚椰风湾 3天2晚约球',
    desc: '第一天中午到，三天各打一场，最后一天下午返程。家人可以同行。',
    startDate,
    endDate: addDays(startDate, 2),
    tillDate: addDays(startDate, -3),
    setOutTime: '08:30:00',
    packageId: 2,
    contactName: '何静',
    contactPhone: phoneOf(1004),
    places: 16,
    schedule: [day(1031, '15:30', true), day(1032, '07:30', true), day(1031, '07:00', false)],
    members: [
      ...[1004, 1003, 1008, 1002].map(userId => ({ userId, group: 1 })),
      ...[1005, 1006].map(userId => ({ userId, group: 2 })),
    ],
    rides: [
      ride(1003, 3, [1002], `${startDate} 11:40`, airport, hotel),
      ride(1001, 3, [], `${addDays(startDate, 1)} 06:40`, hotel, club),
      ride(1008, 1, [1006], `${addDays(startDate, 2)} 15:00`, club, { ...airport, address: '凤凰机场 T2 出发层' }),
    ],
  })
  return trips
}
