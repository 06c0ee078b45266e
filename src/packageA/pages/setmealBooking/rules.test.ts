import { expect, it } from 'vitest'
import { bookableMonths, formDay, tripFrom } from './rules'

const deal = (labelTxt: string, endTime = '2025-05-31 23:59:59') => ({ id: 1, name: '', labelTxt, endTime })

it.each([
  { start: '2025-04-10', label: '2球1晚', trip: ['2025-04-10', '2025-04-11'] },
  { start: '2025-04-30', label: '3球2晚', trip: ['2025-04-30', '2025-05-02'] },
  { start: '2025-05-31', label: '2球1晚', trip: undefined },
  { start: '2025-05-31', label: '畅打', trip: ['2025-05-31', '2025-05-31'] },
])('a trip of $label from $start', ({ start, label, trip }) => expect(tripFrom(start, deal(label))).toEqual(trip))

it('offers the days from tomorrow to the last one, with their weather', () => {
  const forecast = [{ fxDate: '2025-04-30', tempMax: 28, iconDay: '100' }]
  const months = bookableMonths(deal('', '2025-05-02'), forecast, new Date(2025, 3, 29, 9))
  expect(months.map(({ month }) => month)).toEqual(['2025-04', '2025-05'])
  const days = months.flatMap(({ days }) => days)
  expect(days.filter(({ off }) => !off).map(({ date }) => date)).toEqual(['2025-04-30', '2025-05-01', '2025-05-02'])
  expect(days[29]).toMatchObject({ icon: 'weather2/100.png', above: '28℃', under: '可约' })
  expect(bookableMonths(deal('', '2025-03-31'), [], new Date(2025, 3, 1))).toEqual([])
})

it('writes days without leading zeros', () => expect(formDay('2025-03-05')).toBe('2025/3/5'))
