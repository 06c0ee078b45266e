/*
 * Checks the order in which a round's holes are played and which nines it is played on. The 18
 * tokens of two nines serve as the usual order, which stored orders, drags and other starting
 * holes rearrange; names are compared because they show nine and digit at once.
 */
import { expect, test } from 'vitest'
import { holeTokens, inStoredOrder, inStoredPlaces, moved, startingAt, toggledNines } from './order'

const a = { id: 1, site: 'A场' }
const b = { id: 2, site: 'B场' }
const names = (holes: { name: string }[]) => holes.map(({ name }) => name).join(' ')
const all = holeTokens(a, b)

test('holes are named by their nine and numbered by its place in the game', () => {
  expect(names(all)).toBe('A1 A2 A3 A4 A5 A6 A7 A8 A9 B1 B2 B3 B4 B5 B6 B7 B8 B9')
  expect(holeTokens(b).at(-1)).toEqual({ i: 9, name: 'B9' })
  // A back nine without a front one still counts from 10.
  expect(holeTokens(null, b)[0]).toEqual({ i: 10, name: 'B1' })
  expect(holeTokens()).toEqual([])
})

test.each([
  ['', 'A1 A2'],
  ['12,13,14,15,16,17,18,1,2,3,4,5,6,7,8,9,10,11', 'B3 B4'],
  ['2,1,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18', 'A2 A1'],
  ['10,11,12', 'B1 B2'],
  ['2,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18', 'A2 A3'],
  ['77', 'A1 A2'],
])('the stored order "%s" begins with %s', (stored, first) => {
  // Only a list that names each of the 18 holes once is followed exactly. "10,11,12" is too short
  // and the doubled 2 leaves 17 different holes, so both merely set the start; 77 is out of range
  // and changes nothing.
  const holes = inStoredOrder(all, stored)
  expect(names(holes.slice(0, 2))).toBe(first)
  expect(holes.map(({ i }) => i).sort((x, y) => x - y)).toEqual(all.map(({ i }) => i))
})

test('a hole is dragged, and the round begins elsewhere', () => {
  // The target place counts after the hole has been taken out.
  expect(names(moved(all, 0, 3).slice(0, 5))).toBe('A2 A3 A4 A1 A5')
  expect(names(moved(all, 3, 0).slice(0, 5))).toBe('A4 A1 A2 A3 A5')
  expect(names(startingAt(all, 4).slice(-5))).toBe('B9 A1 A2 A3 A4')
})

test('the back nine takes the place of a front nine that is dropped', () => {
  expect(toggledNines([1, 2], 1)).toEqual([2])
  expect(toggledNines([2], 1)).toEqual([2, 1])
  expect(toggledNines([1, 2], 3)).toBeUndefined()
  // In a stored game it goes back when the other is chosen again.
  expect([inStoredPlaces([2, 1], [1, 2]), inStoredPlaces([2, 3], [1, 2]), inStoredPlaces([2], [1, 2])]).toEqual([
    [1, 2],
    [2, 3],
    [2],
  ])
})
