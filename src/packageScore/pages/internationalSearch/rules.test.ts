import { expect, it } from 'vitest'
import { abroad, anchorAt, anchorsOf, atHome } from './rules'

it('marks the index entry that the list has come to', () => {
  const { sections } = atHome({
    data: [
      { regionId2: 1, province: '广东' },
      { regionId2: 1, province: '广西' },
      { regionId2: 2, province: '海南' },
    ],
  })
  // Measured while the list was scrolled by 50.
  const anchors = anchorsOf(sections, [500, 650, 800], 50)
  expect(anchors.map(({ offset }) => offset)).toEqual([0, 250, 550])
  const at = (scrolled: number) => anchorAt(anchors, scrolled)?.region
  expect([0, 239, 241, 500, 541, 900].map(at)).toEqual(['999', '999', '1', '1', '2', '2'])
})

it('hides regions abroad that are switched off but still leads to their sections, and knows cities that cannot be chosen', () => {
  const { index, sections } = abroad({
    common: [
      { id: 1, area: '亚洲', downState: 0, regionForeignDownVOS: [{ id: 3, name: '东亚', downState: 1 }] },
      { id: 2, area: '非洲', downState: 1 },
    ],
    data: [{ foreignId: 3, regionId: 1, country: '日本', regionCityVOS: [{ city: '福冈', state: 2 }] }],
  })
  expect(index).toEqual([
    { id: '999', name: '精选', parts: [] },
    { id: '1', name: '亚洲', start: '3', parts: [] },
  ])
  expect(sections[0].cities).toEqual([{ name: '福冈', localName: undefined, off: true }])
})
