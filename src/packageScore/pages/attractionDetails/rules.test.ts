import { expect, it } from 'vitest'
import { chaptersOf, guideLines, modulesOf } from './rules'

it('reads the chapters of a guide, and none from a damaged one', () => {
  const content = JSON.stringify([{ name: '怎么玩', content: 'a' }, { name: '空', content: '' }, null])
  expect(chaptersOf({ type: 0, content })).toEqual([{ name: '怎么玩', content: 'a' }])
  for (const guide of [null, { type: 1, content }, { type: 0, content: '{"a":' }, { type: 0, content: '{}' }]) {
    expect(chaptersOf(guide)).toEqual([])
  }
})

it('tells headings from text', () =>
  expect(guideLines({ name: '', content: '<h3>路线</h3>\n<h4>带孩子</h4>\n从正门进' })).toEqual([
    { type: 1, text: '路线' },
    { type: 2, text: '带孩子' },
    { type: 0, text: '从正门进' },
  ]))

it('leaves out modules that it does not know', () =>
  expect(modulesOf('[{"modType":"map"},{"modType":"table","title":"票价"}]')).toEqual([
    { modType: 'table', title: '票价' },
  ]))
