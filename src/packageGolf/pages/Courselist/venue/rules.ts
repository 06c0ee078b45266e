import type { AskOf } from '@/backend'
import type { DayForecast, DetailBlock } from '@/backend/venues'
import { addDays } from '@/rules/days'
import { textBlock } from '@/rules/textBlock'

/** What a practice range and a simulator hall do not have in common. */
export interface VenueKind {
  page: string
  detail: 'search/golf/getTrainDetail' | 'search/golf/getSimulationDetail'
  place: BayCall
  members: string[]
  /** How to practise: as the page says it, and as it is booked. */
  modes: { name: string; pattern: string }[]
  booking(id: string, bay: Bay): AskOf<BayCall>
}

type BayCall = 'search/golf/addTrainPlace' | 'search/golf/addSimulationPlace'

interface Bay {
  userIdentity: string
  pattern: string
  /** "yyyy-MM-dd HH:mm" */
  startTime: string
  endTime: string
}

export const range: VenueKind = {
  page: '/packageGolf/pages/Courselist/train/trainGround',
  detail: 'search/golf/getTrainDetail',
  place: 'search/golf/addTrainPlace',
  members: ['全日制会员', '闲时会员'],
  modes: [
    { name: '真草Grass', pattern: '真草Grass' },
    { name: '练习垫Mat', pattern: '练习垫Mat' },
  ],
  booking: (trainId, { startTime, endTime, ...bay }) => ({
    trainId,
    ...bay,
    startTime: startTime + ':00',
    endTime: endTime + ':00',
  }),
}

export const hall: VenueKind = {
  page: '/packageGolf/pages/Courselist/simulation/simulation',
  detail: 'search/golf/getSimulationDetail',
  place: 'search/golf/addSimulationPlace',
  members: ['全日制会员', '学员'],
  modes: [
    { name: '线上比赛', pattern: '线上比赛' },
    { name: '普通训练', pattern: '普通练习' },
  ],
  booking: (simulationId, bay) => ({ simulationId, ...bay }),
}

export interface WeatherDay {
  high: string
  smallPicHref: string
  bigPicHref: string
  /** "6/5" */
  date: string
}

/** Today and the next four days. */
export const weatherDays = (forecast: DayForecast[] | null | undefined, today: string): WeatherDay[] =>
  (forecast ?? []).slice(0, 5).map(({ high, smallPicHref, bigPicHref }, days) => {
    const [, month, day] = addDays(today, days).split('-').map(Number)
    return {
      high: (high ?? '').split(' ')[1] ?? '',
      smallPicHref: smallPicHref ?? '',
      bigPicHref: bigPicHref ?? '',
      date: `${month}/${day}`,
    }
  })

export const shownBlocks = (details: DetailBlock[] | null | undefined) =>
  (details ?? []).map(block =>
    textBlock({ ...block, title: Number(block.isShowTitle) === 1 ? block.title : '' }, block.isIndent === 1),
  )
