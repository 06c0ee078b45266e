import { expect, it } from 'vitest'
import { remembered } from './remembered'

const ten = [...'ABCDEFGHIJ']

it.each([
  { rule: 'the oldest of ten drops out', text: 'K', left: 'KABCDEFGHI' },
  { rule: 'a repeated search moves to the front', text: 'E', left: 'EABCDFGHIJ' },
  { rule: 'no text leaves the history alone', text: '', left: 'ABCDEFGHIJ' },
])('$rule', ({ text, left }) => expect(remembered(text, ten).join('')).toBe(left))
