import { expect, it } from 'vitest'
import { picturesIn } from './entities'

it('finds the pictures of a text however their tags are written', () => {
  const html = `<img src="/a.png"><IMG width=9 src='https://a.cn/b.png?c=1&amp;d=2'/><img src = //a.cn/c.png >`
  expect(picturesIn(html)).toEqual(['/a.png', 'https://a.cn/b.png?c=1&d=2', '//a.cn/c.png'])
  expect(picturesIn('<img data-src="/a.png"><img src="data:image/png,x"><img src="">')).toEqual([])
})
