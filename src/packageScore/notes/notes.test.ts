import { expect, test } from 'vitest'
import { noteSections, plainDetail, rankedPlaces } from './notes'

test('sections link to the record of their kind with that number, written as number or text', () => {
  const menus = [
    { id: 7, type: 1 as const, name: '云栖湖' },
    { id: 7, type: 2 as const, name: '湖边酒店' },
  ]
  const json = JSON.stringify([{ type: '2', ids: ['7', 8] }, { content: '<p>再见</p>' }, null])
  expect(noteSections(json, menus)).toEqual([
    { content: '', type: 2, places: [menus[1], undefined] },
    { content: '<p>再见</p>', type: NaN, places: [] },
    { content: '', type: NaN, places: [] },
  ])
  expect([noteSections(''), noteSections('[{', menus), noteSections('{}', menus)]).toEqual([[], undefined, undefined])
})

test('the section decides the ranking; an unknown place keeps its rank, an unknown kind is food', () => {
  const course = { id: 1, type: 1 as const, name: '云栖湖' }
  const note = (...sections: object[]) => ({ cutContent: JSON.stringify(sections), menus: [course] })
  const notes = [note({ type: 2, ids: [9, 1] }), note({ type: 0, ids: [1] }, { type: '2', ids: [1] })]
  expect(rankedPlaces(notes)).toEqual([[], [undefined, course, course], [], [course]])
  expect(rankedPlaces([...notes, { cutContent: '[{' }])).toEqual([[], [], [], []])
})

test.each([
  ['<p>海边&nbsp;的 <b>球场</b></p>', '海边的 球场'],
  ['风速<5米\n第二行', '风速\n第二行'],
  ['茶 &amp; 咖啡', '茶 & 咖啡'],
  [null, ''],
])('%j reads as %j', (html, text) => expect(plainDetail(html)).toBe(text))
