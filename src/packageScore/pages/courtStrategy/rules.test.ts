import { expect, it } from 'vitest'
import { holesOf, ratingTables } from './rules'

it('shows the measured tees of each pair of nines, from the farthest to the nearest', () => {
  const unknown = { diffNum: '--', slope: '--', total: '--' }
  const tables = ratingTables({
    courtList: [
      {
        site1Txt: 'A场',
        site2Txt: 'B场',
        diffVO: [
          { type: 7, diffNum: 68.1, slope: 118, total: 5400 },
          { type: 4, ...unknown },
          { type: 3, diffNum: 74, slope: '--', total: '--' },
          { type: 9, diffNum: 70, slope: 120, total: 6000 },
        ],
      },
      { site1Txt: 'C场', site2Txt: '' },
    ],
  })
  expect(tables.map(({ name, ratings }) => [name, ...ratings.map(({ title }) => title)])).toEqual([
    ['A场·B场', '黑色发球台', '红色发球台'],
    ['C场'],
  ])
})

it('gives each hole its own figures, pictures and tips', () => {
  const tip = { userName: '林晓', hole1: 2, hole2: 0, hole3: -1, hole10: 1 }
  const [first, second] = holesOf({
    name: 'B场',
    holeDiffNum: [
      { type: 7, hole1: 310 },
      { type: 3, hole1: 402 },
      { type: 1, hole1: 4, hole2: 3 },
    ],
    pic: [
      { type: 2, hole2: 'green.png' },
      { type: 3, hole1: 'green.png' },
      { type: 1, hole1: 'fairway.png' },
    ],
    commentList: [
      { ...tip, hole: 1, pic: 'a.png,,b.png' },
      { ...tip, hole: 12 },
    ],
  })
  expect(first).toMatchObject({
    name: 'B1',
    par: 4,
    index: undefined,
    distances: [
      { type: 3, yards: 402 },
      { type: 7, yards: 310 },
    ],
    fairway: 'fairway.png',
    green: 'green.png',
  })
  expect(first.tips).toHaveLength(1)
  expect(first.tips[0].pictures).toEqual(['a.png', 'b.png'])
  expect(first.tips[0].scores.map(row => row.slice(0, 3))).toEqual([
    ['+2', '0', '-1'],
    ['+1', '', ''],
  ])
  expect(second).toMatchObject({ name: 'B2', par: 3, distances: [], fairway: '', tips: [] })
})
