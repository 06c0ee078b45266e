import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { type ComponentPublicInstance } from 'vue'
import { runtime } from '../../tests/runtime'
import { newest, whenOk } from './answers'
import { askPage, tellAsker } from './askPage'
import { onlyOnce } from './onlyOnce'
import { back, openRoute, readJson, routeText } from './openPage'
import { loadFirst, loadNext, pagedList, type AskPageOf } from './pagedList'
import { clock, countdown, poll } from './timers'

describe('opening pages', () => {
  it('writes every value once', () => {
    expect(routeText('/a', { city: '海口&三亚', rate: '100%', info: { id: 1 }, none: undefined, nil: null })).toBe(
      '/a?city=%E6%B5%B7%E5%8F%A3%26%E4%B8%89%E4%BA%9A&rate=100%25&info=%7B%22id%22%3A1%7D&nil=',
    )
    expect(routeText('/a?x=1', { y: 2 })).toBe('/a?x=1&y=2')
  })

  it.each<{ page: string; failing: Record<string, string>; opened: string[] }>([
    { page: 'a new page', failing: {}, opened: ['navigateTo /a?id=1'] },
    { page: 'the last resort', failing: { navigateTo: 'limit exceed' }, opened: ['redirectTo /a?id=1'] },
    { page: 'one page at a double tap', failing: { navigateTo: '' }, opened: [] },
  ])('opens $page', ({ failing, opened }) => {
    runtime.failing = failing
    openRoute('//a?id=1')
    expect(runtime.opened).toEqual(opened)
  })

  it.each([
    ['/pages/order/order', 'new', 'switchTab /pages/order/order'],
    ['/pages/order/order', 'redirect', 'switchTab /pages/order/order'],
    ['/pages/wraps/index?setMealOrderId=5', 'new', 'reLaunch /pages/wraps/index?setMealOrderId=5'],
  ] as const)('opens the tab %s (%s) with what it reads', (route, how, opened) => {
    openRoute(route, how)
    expect(runtime.opened).toEqual([opened])
  })

  it('says quietly that a page does not exist', () => {
    const info = vi.spyOn(console, 'info').mockImplementation(() => {})
    runtime.failing = { navigateTo: 'not found', redirectTo: 'not found' }
    openRoute('a')
    expect(info).toHaveBeenCalledOnce()
  })

  it('goes back, or home from the lowest page', () => {
    back()
    runtime.pages.push({ route: 'a', options: {}, $vm: {} })
    back()
    expect(runtime.opened).toEqual(['switchTab /pages/index/index', 'navigateBack'])
  })

  it('reads damaged JSON as none', () =>
    expect(['{"a":1}', '{a', ''].map(readJson)).toEqual([{ a: 1 }, undefined, undefined]))
})

describe('answers between pages', () => {
  it('reach the page that asked last, once, and only while it is open', () => {
    const answers: unknown[] = []
    const ask = (name: string) =>
      askPage('callCheckUsers', '/packageScore/pages/group/list/index', {}, answer => answers.push(name, answer))
    ask('left')
    ask('first')
    runtime.pages.push({ route: 'a', options: {}, $vm: {} })
    ask('second')
    tellAsker('callCheckUsers', 1)
    runtime.pages.pop()
    tellAsker('callCheckUsers', 2)
    expect(tellAsker('callCheckUsers', 3)).toBe(false)
    expect(answers).toEqual(['second', 1, 'first', 2])

    ask('gone')
    runtime.pages = [{ route: 'b', options: {}, $vm: {} }]
    expect(tellAsker('callCheckUsers', 4)).toBe(false)
  })
})

describe('a paged list', () => {
  type Answer = Parameters<Parameters<AskPageOf<number>>[1]>[0]['data']
  const asked: { pageNum: number; answer: (data?: Answer) => void }[] = []
  const ask: AskPageOf<number> = (pageNum, onSuccess, onFail, onEnd) =>
    asked.push({
      pageNum,
      answer: data => {
        if (data) onSuccess({ data })
        else onFail('网络错误')
        onEnd()
      },
    })
  const page = (list: number[], pages = 3) => ({ code: 200, data: { list, pages } })
  beforeEach(() => void asked.splice(0))

  it('loads one page at a time up to the last', () => {
    const list = pagedList<number>()
    loadFirst(list, ask)
    loadNext(list, ask)
    asked[0].answer(page([1, 2], 2))
    loadNext(list, ask)
    asked[1].answer(page([3], 2))
    loadNext(list, ask)
    expect(asked.map(({ pageNum }) => pageNum)).toEqual([1, 2])
    expect(list).toMatchObject({ items: [1, 2, 3], loading: false, ended: true })
  })

  it.each([undefined, { code: 500, msg: '忙' }])('asks for the same page again after %o', failure => {
    const list = pagedList<number>()
    loadFirst(list, ask)
    asked[0].answer(page([1]))
    loadNext(list, ask)
    asked[1].answer(failure)
    expect(list).toMatchObject({ items: [1], failed: true, ended: false })
    loadNext(list, ask)
    expect(asked[2].pageNum).toBe(2)
  })

  it('starts a new search with its first page, even after a failure', () => {
    const list = pagedList<number>()
    loadFirst(list, ask)
    asked[0].answer(page([1]))
    loadFirst(list, ask)
    asked[1].answer()
    loadNext(list, ask)
    asked[2].answer(page([2]))
    expect(asked[2].pageNum).toBe(1)
    expect(list.items).toEqual([2])
  })

  it('drops late answers of an older search', () => {
    const list = pagedList<number>()
    loadFirst(list, ask)
    loadFirst(list, ask)
    asked[0].answer(page([1]))
    expect(list).toMatchObject({ items: [], loading: true })
    asked[1].answer(page([2]))
    expect(list).toMatchObject({ items: [2], loading: false })
  })

  it.each([
    { data: null },
    { data: [1, 2] },
    { data: { records: [1], total: 1 } },
    { data: { list: null, pages: null } },
  ])('ends with $data', ({ data }) => {
    const list = pagedList<number>()
    loadFirst(list, ask)
    asked[0].answer({ code: 200, data })
    expect(list.ended).toBe(true)
  })
})

it('lets only the newest answer of a kind through', () => {
  const owner = {}
  const used: string[] = []
  const answers = ['a', 'b'].map(() => newest(owner, 'search', (text: string) => used.push(text)))
  const other = newest(owner, 'price', (text: string) => used.push(text))
  answers[1]('new')
  answers[0]('old')
  other('price')
  expect(used).toEqual(['new', 'price'])
})

it('uses the data of code 200 and shows the message of others', () => {
  const used: unknown[] = []
  const use = whenOk(data => used.push(data))
  use({ data: { code: 200 } })
  use({ data: { code: 500, msg: '已满' } })
  use({ data: {} })
  expect(used).toEqual([null])
  expect(runtime.shown).toEqual(['已满'])
})

it('starts one of a kind until it is done, and again after an error', () => {
  const owner = {}
  const ends: (() => void)[] = []
  const pay = () => onlyOnce(owner, 'pay', done => ends.push(done))
  pay()
  pay()
  expect(ends).toHaveLength(1)
  ends[0]()
  pay()
  ends[1]()
  expect(() => onlyOnce(owner, 'pay', () => expect.fail('broken'))).toThrow('broken')
  pay()
  expect(ends).toHaveLength(3)
})

describe('timers', () => {
  // Only what the timers read of a component.
  const page = (isUnmounted = false) => ({ $: { isUnmounted } }) as unknown as ComponentPublicInstance
  beforeEach(() => void vi.useFakeTimers())
  afterEach(() => void vi.useRealTimers())

  it('count down by the clock', () => {
    const shown: number[] = []
    countdown(page(), Date.now() + 3000, left => shown.push(left))
    vi.advanceTimersByTime(1000)
    vi.setSystemTime(Date.now() + 60000)
    vi.advanceTimersByTime(5000)
    expect(shown).toEqual([3, 2, 0])
  })

  it('do not start for a page that has gone', () => {
    const step = vi.fn()
    poll(page(true), 1000, step)
    vi.advanceTimersByTime(5000)
    expect(step).not.toHaveBeenCalled()
  })

  it('write what is left', () => expect(clock(90061)).toEqual({ d: 1, h: '01', m: '01', s: '01' }))
})
