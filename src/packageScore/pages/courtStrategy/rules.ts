import type { FairwayStrategy, HoleTip, StrategyNine, TeeRating } from '@/backend/fairways'

/** From the farthest to the nearest. */
export const tees = [
  { type: 3, title: '黑色发球台', name: 'Black Tee' },
  { type: 4, title: '金色发球台', name: 'Gold Tee' },
  { type: 5, title: '蓝色发球台', name: 'Blue Tee' },
  { type: 6, title: '白色发球台', name: 'White Tee' },
  { type: 7, title: '红色发球台', name: 'Red Tee' },
]

type Text = number | string | null | undefined

export interface RatingTable {
  name: string
  ratings: (TeeRating & (typeof tees)[number])[]
}

const isRated = ({ diffNum, slope, total }: TeeRating) =>
  [diffNum, slope, total].some(value => value !== '--' && value !== null && value !== undefined && value !== '')

/** One table for each pair of nines, with the tees that have been measured. */
export const ratingTables = ({ courtList }: FairwayStrategy): RatingTable[] =>
  (courtList ?? []).map(({ site1Txt, site2Txt, diffVO }) => ({
    name: [site1Txt, site2Txt].filter(Boolean).join('·'),
    ratings: tees.flatMap(tee =>
      (diffVO ?? [])
        .filter(rating => Number(rating.type) === tee.type && isRated(rating))
        .map(one => ({ ...one, ...tee })),
    ),
  }))

export interface Tip extends HoleTip {
  pictures: string[]
  /** Strokes over or under par, nine holes a row. */
  scores: string[][]
}

export interface Hole {
  name: string
  par: Text
  index: Text
  distances: { type: number; yards: Text }[]
  fairway: string
  green: string
  tips: Tip[]
}

const nine = [1, 2, 3, 4, 5, 6, 7, 8, 9]
const overPar = (score: Text) => (Number(score) > 0 ? `+${Number(score)}` : String(score ?? ''))

const readTip = (tip: HoleTip): Tip => ({
  ...tip,
  pictures: (tip.pic ?? '').split(',').filter(Boolean),
  scores: [0, 9].map(before => nine.map(hole => overPar(tip[`hole${hole + before}`]))),
})

/** The nine holes of a nine, from tables that have a column for each of them. */
export function holesOf({ name, holeDiffNum, pic, commentList }: StrategyNine): Hole[] {
  const rows = holeDiffNum ?? []
  return nine.map(number => {
    const column = `hole${number}` as const
    const row = (type: number) => rows.find(row => Number(row.type) === type)?.[column]
    const picture = (isFairway: boolean) =>
      (pic ?? []).find(row => (Number(row.type) === 1) === isFairway && row[column])?.[column] ?? ''
    return {
      name: (name ?? '').slice(0, 1) + number,
      par: row(1),
      index: row(2),
      distances: tees.map(({ type }) => ({ type, yards: row(type) })).filter(({ yards }) => Number(yards) > 0),
      fairway: picture(true),
      green: picture(false),
      tips: (commentList ?? []).filter(({ hole }) => Number(hole) === number).map(readTip),
    }
  })
}
