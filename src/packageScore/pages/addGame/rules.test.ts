import { expect, test } from 'vitest'
import { ninesText, withPlayers, withTee } from './rules'

test('the nine that was chosen first is the front nine', () => {
  const pars = [
    { id: 1, site: 'A场' },
    { id: 2, site: 'B场' },
  ]
  expect(ninesText(pars, [2, 1])).toBe('前9:B场 后9:A场')
  expect(ninesText(pars, [1])).toBe('前9:A场')
})

test('four play together, nobody twice', () => {
  const [a, b, c] = [{ userId: 1 }, { userId: 2 }, { userId: 3 }]
  expect(withPlayers([a, b], [b, c])).toEqual([a, b, c])
  expect(withPlayers([a, b, c], [b, c])).toBeUndefined()
})

test('men start from the blue tee and women from the red one, as far as that is known', () => {
  const tees = [{ sex: '0' }, { sex: 0 }, { sex: '1' }, {}].map(one => withTee({ userId: 1, ...one }).type)
  expect(tees).toEqual(['5', '5', '7', undefined])
})
