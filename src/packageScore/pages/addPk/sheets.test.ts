import { expect, test } from 'vitest'
import { newDraft, type Draft } from './rules'
import { sheetOf, type SheetName } from './sheets'

const players = ['A', 'B', 'C'].map((name, index) => ({ name, userId: index + 1 }))
const sheet = (name: SheetName, given: Partial<Draft> = {}) =>
  sheetOf(name, {}, { ...newDraft(5, '', players), ...given }, players, [])
const option = (id: number) => ({ id, name: '' })

test('what a game of three cannot play, and what is not whole yet, is refused', () => {
  expect(sheet('count').choose!(option(4)).refused).toBe('参与人数不够')
  expect(sheet('landlord').choose!(option(3)).refused).toBe('参与人数不够')
  expect(sheet('pair', { fzUserId1: 1 }).confirm!('').refused).toBe('至少选择2人')
  for (const typed of ['', '0', '1.5', '-2']) {
    expect(sheet('points').confirm!(typed).refused).toBe('如需让分请输入大于0的整数')
  }
  expect(sheet('points').confirm!('2')).toEqual({
    change: { pointSpread1: 2, pointspreadType1Txt: '总分让2分' },
    open: null,
  })
})

test('a third player takes the place of the first of a pair', () => {
  const { choose } = sheet('pair', { fzUserId1: 1, fzUserId2: 2 })
  expect(choose!(option(3))).toEqual({ change: { fzUserId1: 2, fzUserId2: 3 } })
  expect(choose!(option(0))).toEqual({ change: { fzUserId1: 0, fzUserId2: 0 }, open: null })
})

test('a total spread leads on to its points, any other closes', () => {
  const { choose } = sheet('spread')
  expect(choose!(option(1)).open).toBe('points')
  expect(choose!(option(2)).open).toBe(null)
})
