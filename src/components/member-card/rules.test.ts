import { expect, it } from 'vitest'
import { gradeProgress } from './rules'

it('the bar is full at the highest grade', () => {
  expect(gradeProgress({ integral: 320, nextIntegral: 500, nextGradeName: '铂金卡' })).toBe(64)
  expect(gradeProgress({ integral: 900, nextGradeName: null })).toBe(100)
})
