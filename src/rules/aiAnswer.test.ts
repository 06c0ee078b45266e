import { expect, it } from 'vitest'
import { placeQuestion, thinkingTime } from './aiAnswer'
import { markdownBlocks } from './markdown'

it.each([
  [200, '1秒'],
  [60_000, '60秒'],
  [60_500, '1分钟1秒'],
  [125_000, '2分钟5秒'],
])('takes %i ms as %s', (ms, text) => expect(thinkingTime(ms)).toBe(text))

it('joins what is known of a place into one question', () => {
  expect(placeQuestion(['球会名称', '云栖湖'], ['英文名称', ''], ['当地名称', null], ['地址', '湖路1号'])).toBe(
    '球会名称 云栖湖地址 湖路1号',
  )
})

it('draws growing markdown by its blocks, without HTML or links that somebody has slipped in', () => {
  const draw = markdownBlocks()
  expect(draw('# 三亚')).toEqual(['<h1>三亚</h1>\n'])
  const text = '# 三亚\n\n<img src=x onerror=alert(1)>\n\n- [点我](javascript:alert(1))\n- **早场**'
  const blocks = draw(text)
  expect(blocks).toHaveLength(3)
  expect(blocks.join('')).not.toMatch(/<img|href/)
  expect(blocks[2]).toContain('<strong>早场</strong>')
})
