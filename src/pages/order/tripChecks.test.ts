import { expect, it } from 'vitest'
import { nightsRefused, roundsRefused, stayRefused } from './tripChecks'

const at = (text: string) => {
  const [startDate, startTime] = text.split(' ')
  return { startDate, startTime }
}
const spread = '套票不可拆分使用，入住当天或次日打球'

it.each([
  [['2027-05-09 08:00'], undefined],
  [['2027-05-09 12:30', '2027-05-09 08:00'], '打球时间间隔必须大于4.5小时'],
  [['2027-05-09 12:31', '2027-05-09 08:00'], undefined],
  [['2027-05-31 08:00', '2027-06-01 08:00'], undefined],
  [['2027-05-09 08:00', '2027-05-11 07:00'], '打球时间必须为相连天数'],
])('rounds at %s', (rounds, refusal) => {
  expect(roundsRefused(rounds.map(at))).toBe(refusal)
})

it.each([
  [['2027-04-30'], undefined],
  [['2027-05-03'], undefined],
  [['2027-04-29'], spread],
  [['2027-05-04'], spread],
  [['2027-05-02', '2027-05-04'], spread],
  [[], undefined],
])('nights on %s around rounds on 1 and 2 May', (nights, refusal) => {
  expect(nightsRefused(['2027-05-02', '2027-05-01'], nights)).toBe(refusal)
})

it.each([
  ['2027-05-02 12:00', undefined],
  ['2027-05-02 12:01', spread],
  ['2027-04-30 12:00', undefined],
  ['2027-04-30 11:59', spread],
])('a stay from 1 May at noon, with a round at %s', (round, refusal) => {
  expect(stayRefused([at(round)], at('2027-05-01 12:00'))).toBe(refusal)
})
