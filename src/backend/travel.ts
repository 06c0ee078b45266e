import type { PageResult } from '.'

/** A place that a note links to: 1 a course, 2 a hotel, 3 a sight, 4 a restaurant. */
export type TravelNoteItemType = 1 | 2 | 3 | 4

export interface TravelNoteMenu {
  /** Of the club, hotel, sight or restaurant: two kinds may have the same. */
  id: number
  type: TravelNoteItemType
  showPic?: string | null
  name: string
  /** Yuan, from; 0 or nothing: on request. */
  price?: number | null
  province?: string | null
  city?: string | null
  /** Stars. */
  level?: number | null
  /** What kind of restaurant. */
  goodType?: string | null
  /** JSON text of a restaurant's dishes: { name }[]. */
  goodJson?: string | null
  /** Joined by ",", narrow or wide. */
  label?: string | null
  /** HTML */
  detail?: string | null
}

export interface TravelNoteSection {
  /** HTML */
  content?: string | null
  type?: TravelNoteItemType | number | string | null
  /** Records among the note's `menus`. */
  ids?: (number | string)[] | null
}

/** What a golfer wrote about a trip. */
export interface TravelNote {
  id: number
  title: string
  subhead?: string | null
  showPic?: string | null
  /** How many want to go there too. */
  browse?: number | null
  headPortraits?: string[] | null
  /** JSON text: TravelNoteSection[]. Lists carry it as `cutContent`. */
  jsonArr?: string | null
  cutContent?: string | null
  menus?: TravelNoteMenu[] | null
}

/** Notes under one theme. */
export interface TravelProject {
  name: string
  desc?: string | null
  list?: TravelNote[] | null
}

/** A ready-made trip in a list. */
export interface TravelRouteCard {
  id: number
  title: string
  /** Names of its courses, joined by ",". */
  golf?: string | null
  subhead?: string | null
  /** Yuan, from. */
  price?: number | null
  /** How many want to go, and some of their faces; a first one that is empty means none. */
  popularity?: number | null
  headPortraits?: string[] | null
  showPic?: string | null
  video?: string | null
}

export interface TravelRouteInfo extends TravelRouteCard {
  name?: string | null
  startPlace?: string | null
  /** `pid`: the club of a course, 0 for a club itself. */
  golfs?: { id: number; pid?: number | null; name: string; showPic?: string | null }[] | null
  /** 0: not among the user's favourites. */
  isCollect?: number | null
  /** Pictures, joined by "|". */
  slideshow?: string | null
  surfacePlot?: string | null
  adminTravelSetMealVOS?:
    { setMealId: number; setMealName: string; showPic?: string | null; price?: number | null }[] | null
  /** `detail` is HTML. */
  adminTravelDetailVOList?: { title?: string | null; detail?: string | null }[] | null
}

/** Two travellers share a room; half a room is a place beside somebody of the group. */
export interface TravelRoomAsk {
  setMealId: number | string
  count: number
  roomCount: number
}

/** Who sleeps where, and what rooms alone cost. */
export interface TravelRooms {
  /** Yuan for one traveller alone, and for all of them. */
  housePrice: number
  needPrice: number
  aloneRoom: number
  /** Those who share, with the one who shares with somebody unknown. */
  shareRoom: number
  /** Above 0: one traveller shares with somebody unknown. */
  shareWithStranger: number
}

/** Something to see or eat on the way, paid with the order. */
export interface TravelProjectOrder {
  /** How many take it. */
  count: number
  day: number
  id: number
  name: string
  type: number
  price?: number | string | null
}

export interface NewTravelOrder extends TravelRoomAsk {
  /** 0: none. */
  couponId: number
  couponName: string
  payWay: 1
  setMealName: string
  payProjectList: TravelProjectOrder[]
  /** What the app has shown: the backend reckons for itself and refuses any other. */
  price: number
  payPrice: number
}

export interface TravelCalls {
  'search/travel/project/listNew': {
    ask: { dto: string; pageNum: number; pageSize: number }
    answer: PageResult<TravelProject>
  }
  /** `showMenus` 1: with the places that the notes link to. */
  'search/travel/travelListNew': {
    ask: { keyWord?: string; pageNum?: number; pageSize: number; projectId?: number; showMenus?: 1 }
    answer: PageResult<TravelNote>
  }
  'search/travel/getTravelInfoNew': { ask: { id: number | string }; answer: TravelNote }
  /** An empty `startPlace` means every city. */
  'search/travel/travelList': {
    ask: { pageNum: number; startPlace: string; keyWord?: string }
    answer: PageResult<TravelRouteCard>
  }
  'search/travel/getTravelInfoShow': { ask: { id: number | string }; answer: TravelRouteInfo }

  'search/setMeal/json/addSetMailTravelBefore': { ask: TravelRoomAsk; answer: TravelRooms }
  /** Answers the code to pay. */
  'search/setMeal/json/addSetMailTravel': { ask: NewTravelOrder; answer: string }
}
