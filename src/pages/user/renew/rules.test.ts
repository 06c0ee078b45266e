import { expect, it } from 'vitest'
import { gradeProgress } from './rules'

const userGradeVOS = [0, 100, 300, 600, 1000, 2000].map((maxIntegral, index) => ({
  grade: index + 1,
  gradeName: '',
  maxIntegral,
}))
const progress = (grade: number, integral: number) => gradeProgress({ grade, integral, userGradeVOS })

it('the ladder is filled up to the points', () => {
  expect(progress(2, 150)).toEqual({ vip1Progress: '100%', vip2Progress: '25%' })
  expect(progress(3, 400.01).vip3Progress).toBe('33.34%')
  // Points and grade may disagree for a while.
  expect(progress(2, 400).vip2Progress).toBe('150%')
  expect(progress(3, 100).vip3Progress).toBe('0%')
  expect(Object.values(progress(6, 0))).toEqual(Array(5).fill('100%'))
  expect(progress(1, 50)).toEqual({ vip1Progress: '50%' })
})
