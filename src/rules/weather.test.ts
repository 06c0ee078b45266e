import { expect, test } from 'vitest'
import { outlook, shortWinds } from './weather'

test('of a range of wind forces the first is shown, as long as there are hours', () => {
  const weather = (code: string) => ({
    weather24hJson: { code, hourly: [{ time: '10:00', temp: 20, icon: '100', windScale: '3-4' }] },
    weather15dJson: { daily: [{ windScaleDay: '1-2' }, {}] },
  })
  const shown = shortWinds(weather('200'))
  expect(shown.weather24hJson.hourly[0].windScale).toBe('3')
  expect(shown.weather15dJson.daily).toEqual([{ windScaleDay: '1' }, { windScaleDay: '' }])
  expect(shortWinds(weather('402'))).toEqual(weather('402'))
})

test('today and tomorrow go by the dates of the forecast, and by their places without dates', () => {
  const names = (days: { fxDate?: string; textDay: string }[]) =>
    outlook({ weather15dJson: { daily: days } }, '2027-01-31').map(({ day }) => day?.textDay)
  const dates = ['2027-01-30', '2027-01-31', '2027-02-01']
  const days = ['阴', '晴', '雨'].map((textDay, index) => ({ fxDate: dates[index], textDay }))
  expect(names(days)).toEqual(['晴', '雨'])
  expect(names(days.slice(1))).toEqual(['晴', '雨'])
  expect(names(days.map(({ textDay }) => ({ textDay })))).toEqual(['晴', '雨'])
  expect(names([{ textDay: '阴' }, { textDay: '晴' }])).toEqual(['晴', undefined])
})
