import { expect, it } from 'vitest'
import { placesPaidFor, rememberPaidFor } from './paidFor'

const place = (id: number, userId = 0, payState = 0) => ({ id, userId, payState })

it('finds the places again that the user wanted to pay, until one is paid', () => {
  rememberPaidFor('A1', [{ userId: 7 }, { userId: null }, { userId: '9' }])
  const ids = (...places: ReturnType<typeof place>[]) => placesPaidFor('A1', places).map(({ id }) => id)

  expect(ids(place(1, 7), place(2), place(3), place(4, 8), place(5, 9))).toEqual([1, 2, 5])
  expect(ids(place(1, 7, 1), place(2), place(3))).toEqual([])
  expect(ids(place(1, 7), place(2), place(4, 8, 1))).toEqual([1, 2])
  expect(placesPaidFor('another', [place(1, 7)])).toEqual([])
})
