import { expect, it } from 'vitest'
import { priceRange } from './rules'

it.each([
  [[300, '300'], '300'],
  [[200, 260], '200~260'],
  [[0, 0], ''],
  [[null, undefined], ''],
])('prices %j read "%s"', (prices, text) => expect(priceRange(...prices)).toBe(text))
