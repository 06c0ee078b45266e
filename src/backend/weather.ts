import type { PageResult } from '.'

export interface HourWeather {
  /** "现在", "11:00" */
  time: string
  temp: number | string
  icon: string
  text?: string | null
  /** A number or "3-4". */
  windScale?: string | null
}

/** `dateTest` ("今天", "周一"), `date` ("01/09") and `time` are what stands there about the day. */
export interface DayWeather {
  fxDate?: string | null
  dateTest?: string | null
  date?: string | null
  time?: string | null
  sunrise?: string | null
  sunset?: string | null
  tempMax?: number | string | null
  tempMin?: number | string | null
  textDay?: string | null
  iconDay?: string | null
  iconNight?: string | null
  windDirDay?: string | null
  windScaleDay?: string | null
}

interface DayAdvice {
  daily?: { text?: string | null }[] | null
}

/** Any part may be missing. */
export interface CourseWeather {
  weatherNowJson?: {
    now?: {
      temp?: number | string | null
      text?: string | null
      windDir?: string | null
      windScale?: string | null
      humidity?: number | string | null
      pressure?: number | string | null
    } | null
  } | null
  /** `code` "402": the weather service had nothing left to give. */
  weather24hJson?: { code?: number | string | null; hourly?: HourWeather[] | null } | null
  weather15dJson?: { daily?: DayWeather[] | null } | null
  air5dJson?: { daily?: { category?: string | null; aqi?: number | string | null }[] | null } | null
  /** What a game is answered, and what a course. */
  indices1dJson?: DayAdvice | null
  indices1d?: DayAdvice | null
}

export interface BookedRound {
  id: number
  showPic?: string | null
  golfName?: string | null
  matchNiaDate?: string | null
  dayOfWeek?: string | null
  matchTime?: string | null
  userName?: { headPortrait?: string | null }[] | null
  lookerTotal?: number | null
}

/** A course, the user's game there, and the weather. */
export interface OrderWeather extends CourseWeather {
  golfId: number
  pid: number
  city: string
  golfName: string
  latitude?: number | string | null
  longitude?: number | string | null
  address?: string | null
  parName1?: string | null
  parName2?: string | null
  matchDate?: string | null
  matchTime?: string | null
  matchCode?: string | null
  /** The user's next tee time there. */
  orderWeatherVO?: BookedRound | null
  userName?: { type?: string | null; headPortrait?: string | null; realName?: string | null; name: string }[] | null
}

/** A game that the user watches. */
export interface WatchedGame {
  matchCode?: string | null
  showPic?: string | null
  gameName?: string | null
  matchDate?: string | null
  dayOfWeek?: string | null
  matchTime?: string | null
  /** How many watch it. */
  lookerTotal?: number | null
}

export interface WeatherNow {
  temp?: number | string | null
  icon?: string | null
  tempMax?: number | string | null
  tempMin?: number | string | null
}

/** A club that can be followed. */
export interface WeatherGolfCard extends WeatherNow {
  id: number
  name: string
  showPic?: string | null
  province?: string | null
  city?: string | null
  /** Kilometres. */
  qcDistance?: number | string | null
  price?: number | string | null
  offLinePay?: number | null
}

/** A course that the user follows: its court `golfId` of the club `pip`, with two nines. */
export interface WeatherCare extends WeatherNow {
  id: number
  golfId: number
  pip: number
  golfName: string
  showPic?: string | null
  province?: string | null
  city?: string | null
  parId1Name?: string | null
  parId2Name?: string | null
}

/** What is followed: a court, its front and its back nine; a court may have only one. */
export interface FollowedNines {
  golfId: number
  parId1: number
  parId2: number | ''
  parId1Name: string
  parId2Name: string
}

/** The weather at courses, and the courses and games that the user follows there. */
export interface WeatherCalls {
  /** Without `golfId`: the course of the user's next game, or the nearest. */
  'search/orderWeather/detail': { ask: { golfId?: number | string }; answer: OrderWeather }
  /** `key` is "longitude,latitude". */
  'search/orderWeather/golfLocationByWeather': { ask: { matchCode: string; key: string }; answer: CourseWeather }
  /** `type` 2: games that are still to be watched; 3: all. */
  'search/orderWeather/getSpectatorsByLooker': {
    ask: { type: 2 | 3; pageNum?: number; pageSize?: number }
    answer: PageResult<WatchedGame>
  }
  /** Ends watching a game. */
  'search/golf/deleteGolfRecordLooker': { ask: { matchCode: string }; answer: null }

  /** `sort`: 1 choice, 2 nearest, 3 cheapest, 4 dearest first. */
  'search/orderWeather/golfList': {
    ask: { pageNum: number; pageSize: number; keywords: string; sort: number }
    answer: WeatherGolfCard[]
  }
  'search/orderWeather/getCareCountByUserId': { ask: object; answer: number }
  'search/orderWeather/golfWeatherCareList': {
    ask: { pageNum: number; pageSize: number; golfName: string }
    answer: PageResult<WeatherCare>
  }
  'search/orderWeather/golfWeatherCareAdd': { ask: FollowedNines; answer: null }
  'search/orderWeather/updateWeatherCare': { ask: FollowedNines & { id: number }; answer: null }
  'search/orderWeather/deleteWeatherCare': { ask: { id: number }; answer: null }
}
