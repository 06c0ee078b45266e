import type { PageResult } from '.'
import type { SetMealCard } from './setMeal'

/** A city at home, with the number of its clubs. */
export interface DomesticCity {
  name: string
  num?: number | null
  active?: boolean | number | null
}

export interface DomesticDestinations {
  /** Parts of the country. */
  common?: { id: number | string; area: string; provinces?: { province: string; cities?: string[] | null }[] | null }[]
  hot?: DomesticCity[] | null
  /** Provinces in the order of their part of the country. */
  data?: { regionId2: number | string; province: string; num?: number | null; cities2?: DomesticCity[] | null }[] | null
}

/** A city abroad. */
export interface ForeignCity {
  city: string
  localName?: string | null
  /** 2: cannot be chosen. */
  state?: number | null
}

export interface ForeignCountry {
  /** Its part of a continent, and the continent. */
  foreignId: number | string
  regionId: number | string
  country: string
  englishName?: string | null
  label?: string | null
  remark?: string | null
  regionCityVOS?: ForeignCity[] | null
  countries?: { country: string }[] | null
}

export interface ForeignDestinations {
  /** Continents with their parts; `downState` 0 shows an entry. */
  common?:
    | {
        id: number | string
        area: string
        downState?: number | null
        regionForeignDownVOS?: { id: number | string; name: string; downState?: number | null }[] | null
      }[]
    | null
  hot?: { country: string; localName?: string | null }[] | null
  data?: ForeignCountry[] | null
}

/** One of a city's lists of hotels, restaurants or sights; its title picks the entries, as `tripLabel`. */
export interface CityRanking {
  title: string
  url?: string | null
  /** "酒店", "美食" or "景点" */
  businessName: string
}

export interface RestaurantCard {
  id: number
  name: string
  showPic?: string | null
  level?: number | string | null
  /** Yuan a head. */
  priceAvg?: number | string | null
  type?: string | null
  label?: string | null
  city?: string | null
  /** km from the user. */
  distance?: number | null
}

export interface SightCard {
  id: number
  name: string
  showPic?: string | null
  level?: number | string | null
  tag?: string | null
  priceAvg?: number | string | null
  city?: string | null
  /** km from the user. */
  distance?: number | null
}

/** A course of a city topic. */
export interface CityCourse {
  id: number
  name: string
  showPic?: string | null
  latitude?: number | null
  longitude?: number | null
  style?: string | null
  holeNum?: number | null
  minPrice?: number | null
  /** 1: the lowest price is paid at the club. */
  minPriceOffLinePay?: number | null
  /** 1: closed for the winter. */
  isClosure?: number | null
  /** 0 is "亚太甄选". */
  pickType?: number | null
  /** 1: the user has been there. */
  state2?: number | null
  golfStadiumVOList?: { date?: string | null; name: string }[] | null
}

export interface CityTopic {
  pic?: string | null
  province?: string | null
  /** Code of the weather's picture. */
  icon?: string | null
  textDay?: string | null
  tempMax?: number | string | null
  tempMin?: number | string | null
  remark?: string | null
  /** The course that the first guide begins with. */
  golfShowPic?: string | null
  golfName?: string | null
  longitude?: number | null
  latitude?: number | null
  specialGolfVOS?: CityCourse[] | null
}

/** Kinds of guide: 1 courses, 2 hotels, 3 before the trip, 4 sights, 5 shopping, 6 food. */
export interface GuideAsk {
  parameter: string
  state: number
}

/** With an article as HTML. */
export interface GuideCourse extends CityCourse {
  detail?: string | null
}

export interface GuideSection {
  title?: string | null
  /** HTML */
  richText?: string | null
}

export interface PlaceDetail {
  name?: string | null
  englishName?: string | null
  showPic?: string | null
  /** Joined by ",". */
  imgs?: string | null
  level?: number | null
  openTime?: string | null
  priceAvg?: number | string | null
  /** Joined by "|". */
  label?: string | null
  province?: string | null
  city?: string | null
  address?: string | null
  longitude?: number | string | null
  latitude?: number | string | null
  /** HTML */
  introduction?: string | null
  /** Packages that it belongs to. */
  setMeals?: SetMealCard[] | null
}

export interface BrandStory {
  backgroundUrl?: string | null
  logoUrl?: string | null
  title?: string | null
  shopName?: string | null
  concept?: string | null
  foundYear?: number | string | null
  groupShopCount?: number | string | null
  openCityCount?: number | string | null
  honorList?: { title: string }[] | null
  story?: string[] | null
  picList?: string[] | null
}

export interface SignatureDish {
  name: string
  pic?: string | null
}

export interface RestaurantDetail extends PlaceDetail {
  type?: string | null
  diaContent?: BrandStory | null
  /** JSON text of `SignatureDish[]`. */
  goodJson?: string | null
}

export interface ScenicSpotDetail extends PlaceDetail {
  /** JSON text of `ScenicSpotModule[]`. */
  diaContent?: string | null
  introductionTitle?: string | null
  /** 1: the introduction stands in the overview. */
  introductionState?: number | null
}

export interface ScenicSpotModule {
  /** "anchor", "item" or "table" */
  modType: string
  title?: string | null
  descList?: string[] | null
  groupList?:
    | {
        icon?: string | null
        groupTitle?: string | null
        group?: { icon?: string | null; title?: string | null; descList?: string[] | null }[] | null
      }[]
    | null
}

/** A chapter: lines of text, headings between "<h3>" or "<h4>" and their ends. */
export interface GuideTab {
  name: string
  content?: string | null
}

/** The one question of a socket, sent once it is open. */
export interface AiAskFrame {
  key: string
  token: string
}

/**
 * The next piece of the answer, or of what the service thinks, as markdown. The server closes the socket at the end.
 */
export interface AiAnswerFrame {
  content?: string | null
  reasoning_content?: string | null
}

interface PlaceListAsk {
  pageNum: number
  pageSize: number
  tripLabel?: string
}

export interface DestinationCalls {
  'search/golf/getChineseCity2': { ask: object; answer: DomesticDestinations }
  'search/golf/getForeignRegion2': { ask: object; answer: ForeignDestinations }
  'search/special/detail': { ask: { city: string }; answer: CityTopic }
  'search/special/getCtripWomlList': { ask: { city: string; businessName: string }; answer: CityRanking[] }
  'search/special/specialStrategy': { ask: GuideAsk; answer: GuideCourse[] }
  'search/special/getRegionDetails': { ask: GuideAsk; answer: GuideSection[] }
  /** `dto` is a city. */
  'search/restaurant/list': { ask: PlaceListAsk & { dto: string }; answer: PageResult<RestaurantCard> }
  /** `parameter` is a city; `state` 3 sights, 4 shopping, 5 going out. */
  'search/scenicSpot/list': {
    ask: PlaceListAsk & { parameter: string; state?: number }
    answer: PageResult<SightCard>
  }
  'search/restaurant/detail': { ask: { id: number | string }; answer: RestaurantDetail }
  'search/scenicSpot/detail': { ask: { id: number | string }; answer: ScenicSpotDetail }
  /** `type` 0: chapters, as JSON text of `GuideTab[]`. */
  'search/scenicSpotDia/getByScenicSpotId': {
    ask: { id: number | string }
    answer: { type?: number | null; content?: string | null }
  }
}
