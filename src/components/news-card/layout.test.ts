import { expect, it } from 'vitest'
import { cardLayout, relatedLayout } from './layout'

it.each([
  [0, false, 'text'],
  [1, false, 'big'],
  [2, false, 'side'],
  [3, false, 'three'],
  ['2', false, 'side'],
  [1, true, 'video'],
  [9, false, 'text'],
])('lists draw picture type %s, video %s, as %s', (picType, isVideo, layout) =>
  expect(cardLayout(picType, isVideo)).toBe(layout),
)

it.each([
  [{ picType: 0 }, false, 'big'],
  [{ picType: 1 }, true, 'video'],
  [{ picType: 2 }, true, 'side'],
  [{ picType: 4 }, false, 'side'],
  [{ picType: 2, threePic1: 'a' }, false, undefined],
  [{ picType: 3, threePic1: 'a' }, false, 'three'],
  [{ picType: 5 }, false, undefined],
])('related articles draw %o, video %s, as %s', (item, isVideo, layout) =>
  expect(relatedLayout(item, isVideo)).toBe(layout),
)
