import type { PageResult } from '.'
import type { Id } from '@/rules/ids'

/** One day of a trip as the form sends it. */
export interface TripDayPlan {
  /** The nine or eighteen holes that are played. */
  golfId: number
  /** HH:mm, like `liveTime`, the time of the check-in. */
  playTime: string
  hotelId?: number
  hotelName: string
  hotelAddress: string
  longitude: number | string
  latitude: number | string
  liveTime: string
}

export interface GroupTripPlan {
  /** 0 for a new trip. */
  id: Id
  groupId: Id
  cover?: string
  name: string
  desc: string
  /** yyyy-MM-dd, like the next two. */
  startDate: string
  endDate: string
  /** The last day on which people can join. */
  tillDate: string
  /** The package that the trip is made of; 0 for none. */
  setmealId: Id
  contactName: string
  contactPhone: string
  schedule: TripDayPlan[]
}

/** One day of a trip as it is answered. */
export interface GroupTripDay {
  golfId?: number | null
  /** The club that the holes belong to. */
  golfParentId?: number | null
  golfName?: string | null
  golfAddress?: string | null
  golfLongitude?: number | string | null
  golfLatitude?: number | string | null
  playTime?: string | null
  hotelId?: number | null
  hotelName?: string | null
  hotelAddress?: string | null
  hotelLongitude?: number | string | null
  hotelLatitude?: number | string | null
  liveTime?: string | null
  /** Pictures of the course, joined by "|". */
  slideshows?: string | null
}

export interface TripUser {
  id: number
  name: string
  headPortrait?: string | null
  /** 0 for a man, 1 for a woman. */
  sex?: number | null
}

/** A car that takes others along. */
export interface CarSharingRide {
  id: number
  /** Who drives. */
  userId: number
  user?: TripUser | null
  /** How many are taken along. */
  seat: number
  members?: { user?: TripUser | null }[] | null
  startTime: string
  startAddress: string
  startLatitude?: number | string | null
  startLongitude?: number | string | null
  endAddress: string
  endLatitude?: number | string | null
  endLongitude?: number | string | null
  phone: string
  /** Whether the user can take a seat, and whether he has one. */
  canJoin?: boolean | null
  isJoined?: boolean | null
}

export interface GroupTrip {
  id: number
  /** Who has published it, and when. */
  userId: number
  user?: TripUser | null
  addTime: string
  name: string
  desc?: string | null
  cover?: string | null
  /** yyyy-MM-dd HH:mm:ss, like the next two. */
  startDate?: string | null
  endDate?: string | null
  tillDate?: string | null
  /** HH:mm:ss */
  setOutTime?: string | null
  contactName?: string | null
  contactPhone?: string | null
  setMealId?: number | null
  setMealName?: string | null
  /** How many can come along. */
  groupMemberNum?: number | null
  isJoined?: boolean | null
  /** Who comes along, and in which group of four. */
  members?: { group: number; user?: TripUser | null }[] | null
  schedule?: GroupTripDay[] | null
  carSharing?: CarSharingRide[] | null
}

/** Holes that a trip can be played on. */
export interface TripCourt {
  id: number
  name: string
  province?: string | null
  city?: string | null
  address?: string | null
  slideshow?: string[] | null
}

export interface TripCourse {
  name: string
  province?: string | null
  city?: string | null
  address?: string | null
  /** Metres from the user. */
  distance?: number | null
  children?: TripCourt[] | null
}

export interface TripHotel {
  id: number
  name: string
  showPic?: string | null
  province?: string | null
  city?: string | null
  address?: string | null
  longitude?: number | string | null
  latitude?: number | string | null
}

interface CourseSearch {
  pageNum: number
  /** 0 for all. */
  regionId: number
  keywords: string
  province: string
  city: string
  /** Only courses of this package; 0 for all. */
  setMealId: Id
}

interface RidePlan {
  travelId: Id
  /** yyyy-MM-dd HH:mm */
  startTime: string
  seat: number
  phone: string
  startAddress: string
  startLatitude: number | string
  startLongitude: number | string
  endAddress: string
  endLatitude: number | string
  endLongitude: number | string
}

/** Trips that a group of friends makes, and the cars that they share on the way. */
export interface GroupTripCalls {
  'search/travel/group/list': { ask: { groupId: Id }; answer: PageResult<GroupTrip> }
  'search/travel/group/detail': { ask: { id: Id }; answer: GroupTrip }
  'search/travel/group/publish': { ask: GroupTripPlan; answer: null }
  'search/travel/group/deleteGroupTravel': { ask: { id: Id }; answer: null }
  'search/travel/group/join': { ask: { travelId: Id; group: number }; answer: null }
  'search/travel/group/quit': { ask: { id: Id }; answer: null }
  /** Nearest first. */
  'search/travel/group/golf/usable': { ask: CourseSearch; answer: PageResult<TripCourse> }
  /** Hotels near the course; `golfId` 0 for all. */
  'search/travel/group/hotel/usable': {
    ask: { pageNum: number; key: string; golfId: Id }
    answer: PageResult<TripHotel>
  }
  'search/travel/group/carsharing/release': { ask: RidePlan; answer: null }
  'search/travel/group/carsharing/join': { ask: { id: Id }; answer: null }
  'search/travel/group/carsharing/quit': { ask: { id: Id }; answer: null }
  'search/travel/group/carsharing/cancel': { ask: { id: Id }; answer: null }
}
