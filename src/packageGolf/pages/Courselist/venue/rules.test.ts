import { expect, it } from 'vitest'
import { shownBlocks, weatherDays } from './rules'

it('shows today and four more days, each with the second word of its forecast', () => {
  const forecast = ['高温 26℃', '高温', null, '高温 9℃ 多云', '高温 8℃', '高温 7℃'].map(high => ({ high }))
  expect(weatherDays(forecast, '2024-02-27').map(({ date, high }) => [date, high])).toEqual([
    ['2/27', '26℃'],
    ['2/28', ''],
    ['2/29', ''],
    ['3/1', '9℃'],
    ['3/2', '8℃'],
  ])
  expect(weatherDays(null, '2024-02-27')).toEqual([])
})

it('tells videos from texts, and survives a block without content', () => {
  const blocks = shownBlocks([
    { detail: 'https://video.example/1.mp4' },
    { detail: '<p>一</p>', isIndent: 1, title: '介绍', isShowTitle: 1 },
    { detail: null, title: '无' },
  ])
  expect(blocks.map(({ isVideo, detail, title }) => [isVideo, detail, title])).toEqual([
    [true, 'https://video.example/1.mp4', ''],
    [false, '<p class="rich-p">一</p>', '介绍'],
    [false, '', ''],
  ])
})
