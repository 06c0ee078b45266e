import { expect, it } from 'vitest'
import { hasWords, partTopics, withTopic } from './rules'

it.each([
  ['<p>#推杆# 好用 #铁杆#</p>', '<p> 好用 </p>', ['#推杆#', '#铁杆#']],
  ['<p>第 # 洞</p>', '<p>第 # 洞</p>', []],
  [
    '<p style="color: #fff">红</p><p style="color: #000">黑</p>',
    '<p style="color: #fff">红</p><p style="color: #000">黑</p>',
    [],
  ],
  ['<p>一 # 二</p><p>三 # 四</p>', '<p>一 # 二</p><p>三 # 四</p>', []],
  ['<p>&#39;a&#39; #A&amp;B#</p>', "<p>'a' </p>", ['#A&B#']],
])('finds the topics of %s', (html, content, topics) => {
  expect(partTopics(html)).toEqual({ content, topics })
})

it('writes a topic behind the last words, and finds it again', () => {
  expect(withTopic('<p>好用</p>', '#推杆#')).toBe('<p>好用#推杆#&nbsp;</p>')
  expect(withTopic('<p><br></p>', '#推杆#')).toBe('<p>#推杆#&nbsp;</p>')
  expect(withTopic('<ul><li>好用</li></ul>', '#$& <b>#')).toBe('<ul><li>好用</li></ul><p>#$&amp; &lt;b&gt;#&nbsp;</p>')
  expect(partTopics(withTopic('', '#$& <b>#')).topics).toEqual(['#$& <b>#'])
})

it('takes an emptied editor for empty', () => {
  expect(['<p><br></p>', '<p>&nbsp;</p>', '', '<p>0</p>'].map(hasWords)).toEqual([false, false, false, true])
})
