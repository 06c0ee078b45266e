/** A part of a venue's description. */
export interface DetailBlock {
  /** HTML, or the address of a video. */
  detail?: string | null
  title?: string | null
  /** 1: the title stands above the block. */
  isShowTitle?: number | null
  /** 1: with side margins. */
  isShowSpace?: number | null
  /** 1: paragraphs are indented. */
  isIndent?: number | null
}

export interface DayForecast {
  /** Its second word is the temperature: "高温 26℃". */
  high?: string | null
  smallPicHref?: string | null
  bigPicHref?: string | null
}

/** A practice range or a simulator hall. */
export interface VenueDetail {
  name: string
  address: string
  phone: string
  /** 0: not among the user's favourites. */
  isCollect: number
  longitude?: number | null
  latitude?: number | null
  /** m from the user. */
  distance?: number | null
  /** Joined by "|". */
  slideshows?: string | null
  /** Today first. */
  weatherVOS?: DayForecast[] | null
  details?: DetailBlock[] | null
}

interface BayBooking {
  /** "全日制会员", "闲时会员", "学员" or "嘉宾". */
  userIdentity: string
  /** How the user wants to practise. */
  pattern: string
  startTime: string
  endTime: string
}

/** Practice ranges, simulator halls and their bays. */
export interface VenueCalls {
  'search/golf/getTrainDetail': { ask: { id: string }; answer: VenueDetail }
  'search/golf/getSimulationDetail': { ask: { id: string }; answer: VenueDetail }
  /** Times with seconds. */
  'search/golf/addTrainPlace': { ask: BayBooking & { trainId: string }; answer: null }
  /** Times without seconds. */
  'search/golf/addSimulationPlace': { ask: BayBooking & { simulationId: string }; answer: null }
  /** Favourites of ranges and halls alike. */
  'user/centre/addTrainCollect': { ask: { id: string }; answer: null }
  'user/centre/deleteTrainCollect': { ask: { id: string }; answer: null }
}
