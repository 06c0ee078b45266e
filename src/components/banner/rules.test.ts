import { describe, expect, it } from 'vitest'
import { preparedAd, slidesOf, targetOf, themeTarget, translucent, type Slide } from './rules'

const ad = (fields: object) => preparedAd({ id: 1, mediumType: 'image', ...fields })

it.each([
  { rule: 'keeps a picture', given: { title: '冬季开打', slideShow: 'https://x/a.jpg' }, isUrl: 1 },
  { rule: 'hides a title for editors', given: { title: '首页不显示', slideShow: '/a.jpg' }, title: '', isUrl: 0 },
  {
    rule: 'drops an address that ran out',
    given: { slideShow: 'http://x/token/a' },
    title: '',
    slideShow: '',
    isUrl: 1,
  },
  { rule: 'takes null for empty', given: { title: null, slideShow: null }, title: '', slideShow: '', isUrl: 0 },
])('$rule', ({ given, rule: _rule, ...expected }) => {
  expect(ad(given)).toMatchObject({ ...given, ...expected })
})

it('draws a slide for each theme and none for an unknown medium', () => {
  const slides = slidesOf([
    ad({ pageType: 10, data: [{ id: 1 }, { id: 2 }, { id: 3 }] }),
    ad({ pageType: 11, data: null }),
    ad({ mediumType: 'audio' }),
    ad({ mediumType: 'video' }),
  ])
  expect(slides.map(({ kind, index }) => `${kind} ${index}`)).toEqual(['region 0', 'region 0', 'region 0', 'video 3'])
})

describe('a tap opens', () => {
  const golf = '/packageGolf/pages/'
  it.each([
    [{ openType: 0, pageType: 1, pageId: 7 }, undefined],
    [{ pageType: 1, pageId: 7 }, undefined],
    [
      { openType: 1, url: 'https://x/?a=1&b=2', title: '攻略' },
      { path: '/pages/web/web', query: { url: 'https://x/?a=1&b=2', title: '攻略' } },
    ],
    [
      { openType: 2, pageType: 1, pageId: 7 },
      { path: golf + 'Courselist/Coursedetail/Coursedetail', query: { id: 7 } },
    ],
    [{ openType: '2', pageType: '5' }, { path: '/pages/settle/settle' }],
    [{ openType: 2, pageType: 3, pageId: 7 }, undefined],
    [{ openType: 2, pageType: 8, url: '/pages/wraps/index' }, { route: '/pages/wraps/index' }],
    [
      { openType: 2, pageType: 9, url: 'gh_1, pages/a b' },
      { miniProgram: 'gh_1', path: 'pages/a b' },
    ],
    [{ openType: 2, pageType: 9, url: '' }, undefined],
  ])('%j', (fields, target) => expect(targetOf(ad(fields))).toEqual(target))

  it.each([
    ['region', { id: 3, month: 5 }, { id: 3, month: 5 }],
    ['city', { name: '三亚' }, { city: '三亚' }],
    ['label', { name: '4球3晚' }, { labelId: 27, labelName: '4球3晚' }],
    ['label', { name: '单球' }, { labelId: 0, labelName: '单球' }],
  ] as const)('%s %j', (kind, theme, query) => {
    expect(themeTarget({ kind, theme, ad: ad({}), index: 0 } as Slide & { theme: object })).toMatchObject({ query })
  })
})

it('reads the colour of a theme', () => {
  expect(translucent('#1c7048')).toBe('rgb(28, 112, 72, 0.7)')
  expect(translucent(undefined, 1)).toBe('rgb(0, 0, 0, 1)')
})
