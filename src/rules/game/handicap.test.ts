/*
 * Checks how handicaps are written: negative ones with a plus, missing ones as dashes.
 */
import { expect, it } from 'vitest'
import { handicap } from './handicap'

it.each([
  [-3, '+3'],
  ['12', '12'],
  ['--', '--'],
  [null, '--'],
])('handicap %s is written %s', (value, text) => expect(handicap(value)).toBe(text))
