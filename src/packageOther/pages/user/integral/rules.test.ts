import { expect, it } from 'vitest'
import { dialOf } from './rules'

const userGradeVOS = [0, 100, 300, 600, 1000, 2000].map((maxIntegral, index) => ({
  grade: index + 1,
  gradeName: '',
  maxIntegral,
}))
const dial = (grade: number, integral: number, ladder = userGradeVOS) =>
  dialOf({ userId: 1, name: '', grade, integral, userGradeVOS: ladder })

it('the dial is filled up to the points, at least to the own grade, and no further than full', () => {
  expect(dial(2, 50)).toMatchObject({ realIntegral: 100, all: 2000, turnOfDial: 36, isSuper: false })
  expect(dial(2, 50).grades.filter(({ reach }) => reach)).toHaveLength(2)
  expect(dial(5, 9000)).toMatchObject({ turnOfDial: -136, isSuper: true })
  expect(dial(6, 0)).toMatchObject({ turnOfDial: -135, isSuper: true })
  expect(dial(1, 10, [])).toMatchObject({ turnOfDial: 45, isSuper: false })
})
