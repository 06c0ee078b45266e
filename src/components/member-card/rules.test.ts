import { expect, it } from 'vitest'
import { gradeProgress, nextGrade } from './rules'

it('the bar is full at the highest grade', () => {
  expect(gradeProgress({ integral: 320, nextIntegral: 500, nextGradeName: '铂金卡' })).toBe(64)
  expect(gradeProgress({ integral: 900, nextGradeName: null })).toBe(100)
})

it('names no figures that nobody knows', () => {
  expect(nextGrade({ integral: 320, nextIntegral: 500, nextGradeName: '铂金卡' })).toBe('320/500升级铂金卡')
  expect(nextGrade({ integral: null, nextIntegral: null, nextGradeName: '铂金卡' })).toBe('升级铂金卡')
  expect(nextGrade({ integral: 900, nextGradeName: null })).toBe('')
})
