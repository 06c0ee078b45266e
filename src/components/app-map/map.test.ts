import { expect, it } from 'vitest'
import { bubbleOf, pixelAt, pointAt } from './map'

it('places points where web maps do and finds them again', () => {
  // The tile of Shenzhen's civic centre at zoom 10 is 836/446.
  const { x, y } = pixelAt({ latitude: '22.5431', longitude: '114.0579' }, 10)
  expect([Math.floor(x / 256), Math.floor(y / 256)]).toEqual([836, 446])
  const back = pointAt({ x, y }, 10)
  expect(back.latitude).toBeCloseTo(22.5431, 6)
  expect(back.longitude).toBeCloseTo(114.0579, 6)
})

it('fills the bubble from the callout, else from day and name, else from the title', () => {
  const at = { id: 1, latitude: 0, longitude: 0, name: '云栖湖', title: '球场' }
  expect(bubbleOf({ ...at, callout: { content: '选择位置', display: 'ALWAYS' } })).toEqual({
    text: '选择位置',
    always: true,
  })
  expect(bubbleOf({ ...at, day: 'DAY1', customCallout: { display: 'ALWAYS' } }).text).toBe('DAY1\n云栖湖')
  expect(bubbleOf({ ...at, day: '', customCallout: { display: 'ALWAYS' } }).text).toBe('云栖湖')
  expect(bubbleOf(at)).toEqual({ text: '球场', always: false })
})
