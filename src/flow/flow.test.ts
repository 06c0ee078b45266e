import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { nextTick, type ComponentPublicInstance } from 'vue'
import { logins } from '@/flow/logins'
import { request } from '@/flow/request'
import { hookCount, turn } from '../../tests/pageHooks'
import { runtime } from '../../tests/runtime'
import { ignore, newest, whenLoaded, whenOk } from './answers'
import { askAgain, reloadOnline } from './connection'
import { askerShown, askPage, forgetQuestions, tellAsker } from './askPage'
import { onlyOnce } from './onlyOnce'
import { locationProblem } from './ownPosition'
import { back, openRoute, readJson, routeText } from './openPage'
import { keepShown, loadSingle, single, type Then } from './load'
import { dropEntry, loadFirst, pagedList, type AskPageOf } from './pagedList'
import { clock, countdown, later, onNewDay, poll } from './timers'

describe('opening pages', () => {
  it('writes every value once', () => {
    expect(routeText('/a', { city: '海口&三亚', rate: '100%', info: { id: 1 }, none: undefined, nil: null })).toBe(
      '/a?city=%E6%B5%B7%E5%8F%A3%26%E4%B8%89%E4%BA%9A&rate=100%25&info=%7B%22id%22%3A1%7D&nil=',
    )
    expect(routeText('/a?x=1', { y: 2 })).toBe('/a?x=1&y=2')
    // Cut in the middle of the last emoji.
    expect(routeText('/a', { name: '⛳🏌\ud83c' })).toBe(`/a?name=${encodeURIComponent('⛳🏌')}`)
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
    back(undefined, 2)
    expect(runtime.opened).toEqual(['switchTab /pages/index/index', 'navigateBack 1', 'navigateBack 1'])
  })

  it('reads damaged JSON as none', () =>
    expect(['{"a":1}', '{a', ''].map(readJson)).toEqual([{ a: 1 }, undefined, undefined]))
})

describe('answers between pages', () => {
  const friends = '/packageScore/pages/group/list/index'
  const open = (name: string) => {
    const $vm = { name }
    runtime.pages.push({ route: name, options: {}, $vm })
    return $vm
  }
  const answers: unknown[] = []
  const ask = (name: string, many?: 'many') =>
    askPage('weatherCourse', friends, {}, id => answers.push([name, id]), many)
  const tell = (page: object, id: number) => tellAsker(page, 'weatherCourse', id)
  beforeEach(() => void answers.splice(0))

  it('reach the nearest page below that has asked, once', () => {
    ask('left')
    ask('board')
    const list = open('list')
    ask('list')
    const picker = open('picker')
    tell(picker, 1)
    ask('list')
    runtime.pages.pop()
    tell(list, 2)
    expect(tell(list, 3)).toBe(false)
    expect(answers).toEqual([
      ['list', 1],
      ['board', 2],
    ])
  })

  it('may come after going back, from two pages further up, and never for a page that has gone', () => {
    ask('opener')
    open('list')
    tell(open('search'), 1)
    ask('search')
    const picker = open('picker')
    runtime.pages.pop()
    tell(picker, 2)
    ask('search')
    runtime.pages.splice(1)
    expect(tell(picker, 3)).toBe(false)
    expect(answers).toEqual([
      ['opener', 1],
      ['search', 2],
    ])
  })

  it('reach nobody who has come back without one and gone on elsewhere', () => {
    const courses = open('courses')
    const askInVain = () => {
      ask('courses')
      const search = open('search')
      forgetQuestions()
      runtime.pages.pop()
      askerShown(courses)
      return search
    }
    tell(askInVain(), 1)
    askInVain()
    const trip = open('trip')
    forgetQuestions()
    expect(tell(trip, 2)).toBe(false)
    expect(answers).toEqual([['courses', 1]])
  })

  it('come as often as the opened page likes where the asker listens to many', () => {
    ask('feed', 'many')
    const detail = open('detail')
    tell(detail, 1)
    tell(detail, 2)
    expect(answers).toHaveLength(2)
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
    list.next?.()
    asked[0].answer(page([1, 2], 2))
    list.next?.()
    asked[1].answer(page([3], 2))
    list.next?.()
    expect(asked.map(({ pageNum }) => pageNum)).toEqual([1, 2])
    expect(list).toMatchObject({ items: [1, 2, 3], loading: false, ended: true })
  })

  it.each([undefined, { code: 500, msg: '忙' }])('asks for the same page again after %o', failure => {
    const list = pagedList<number>()
    loadFirst(list, ask)
    asked[0].answer(page([1]))
    list.next?.()
    asked[1].answer(failure)
    expect(list).toMatchObject({ items: [1], failed: failure ? 'refused' : 'network', ended: false })
    list.next?.()
    expect(asked[2].pageNum).toBe(2)
  })

  it('starts a new search with its first page, even after a failure', () => {
    const list = pagedList<number>()
    loadFirst(list, ask)
    asked[0].answer(page([1]))
    loadFirst(list, ask)
    asked[1].answer()
    list.next?.()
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

  it('goes on until a page is empty, whatever is counted', () => {
    const list = pagedList<number>({ uncounted: 2 })
    loadFirst(list, ask)
    asked[0].answer(page([1, 2], 1))
    list.next?.()
    asked[1].answer(page([], 9))
    expect(list).toMatchObject({ items: [1, 2], ended: true })
    loadFirst(list, ask)
    asked[2].answer(page([1], 9))
    expect(list.ended).toBe(true)
  })

  it('neither repeats nor misses entries of a list that changes while it is read', () => {
    const entries = (...ids: number[]) => page(ids.map(id => ({ id })) as never)
    const list = pagedList<{ id: number }>()
    loadFirst(list as never, ask)
    asked[0].answer(entries(1, 2))
    list.next?.()
    asked[1].answer(entries(2, 3))
    expect(list.items.map(({ id }) => id)).toEqual([1, 2, 3])

    dropEntry(list, ({ id }) => id === 1)
    list.next?.()
    asked[2].answer(entries(3, 4))
    list.next?.()
    dropEntry(list, ({ id }) => id === 2)
    asked[3].answer(entries(6))
    asked[4].answer(entries(4, 5))
    expect(asked.map(({ pageNum }) => pageNum)).toEqual([1, 2, 2, 3, 2])
    expect(list.items.map(({ id }) => id)).toEqual([3, 4, 5])
  })

  it.each([
    { end: 'names it', last: { ...page([{ id: null, name: 'b' }] as never, 9).data, pageNum: 2 } },
    { end: 'counts nothing', last: [{ id: 2 }] },
    { end: 'names nothing', last: [{ id: null, name: 'b' }] },
  ])('ends where the last page comes again and the backend $end', ({ last }) => {
    const list = pagedList<object>({ uncounted: true })
    loadFirst(list as never, ask)
    asked[0].answer(page([{ id: 1 }] as never))
    for (const index of [1, 2]) {
      list.next?.()
      asked[index].answer({ code: 200, data: last as never })
    }
    expect(list).toMatchObject({ items: [{}, {}], ended: true })
  })

  it('takes entries for different ones that have no id', () => {
    const list = pagedList<object>()
    loadFirst(list as never, ask)
    for (const [index, name] of ['a', 'b'].entries()) {
      asked[index].answer(page([{ id: null, name }] as never))
      list.next?.()
    }
    expect(list.items).toHaveLength(2)
  })

  it.each([
    { data: null },
    { data: [1, 2] },
    { data: { records: [1], total: 1 } },
    { data: { list: null, pages: null } },
  ])('ends with $data, also where codes do not count', ({ data }) => {
    for (const anyCode of [false, true]) {
      const list = pagedList<number>({ anyCode })
      loadFirst(list, ask)
      asked.at(-1)!.answer({ code: 200, data })
      expect(list).toMatchObject({ ended: true, failed: '' })
    }
  })
})

describe('a single thing', () => {
  const thing = { id: 1 }
  const asking =
    (code: number, data: typeof thing | null = null) =>
    (...[onSuccess, , onEnd]: Then<typeof thing>) => {
      if (code !== 600 && code !== 700) onSuccess({ data: { code, data, msg: '忙' } })
      onEnd(code)
    }

  it.each([
    { code: 200, item: thing, failed: '' },
    { code: 200, item: null, failed: '' },
    { code: 500, item: null, failed: 'refused' },
    { code: 600, item: null, failed: 'login' },
    { code: 601, item: null, failed: 'login' },
    { code: 700, item: null, failed: 'refused' },
  ])('tells missing from refused: $code $item', ({ code, item, failed }) => {
    const state = single<typeof thing>()
    loadSingle(state, asking(code, item))
    expect(state).toMatchObject({ item, failed, loading: false, stale: Boolean(failed) })
  })

  it('stays when it cannot be loaded again, and one that lasts also when the answer is empty', () => {
    const state = single<typeof thing>({ lasting: true })
    loadSingle(state, asking(200, thing))
    loadSingle(state, asking(600))
    expect(state).toMatchObject({ item: thing, failed: 'login' })
    loadSingle(state, asking(200))
    expect(state).toMatchObject({ item: thing, failed: 'network', stale: true })
  })

  it('is asked for again when the network returns, unless the page goes on with what it has', () => {
    const lost: Then<typeof thing>[] = []
    const [wanted, other, late] = [0, 1, 2].map(() => single<typeof thing>())
    const answer = ([, onFail, onEnd]: Then<typeof thing>) => {
      onFail('网络错误')
      onEnd()
    }
    for (const state of [wanted, other, late]) loadSingle(state, (...then) => lost.push(then))
    lost.slice(0, 2).forEach(answer)
    keepShown(other)
    expect([wanted.failed, other.failed, other.stale]).toEqual(['network', '', false])
    askAgain()
    expect(lost).toHaveLength(4)
    // What was on its way when the line broke.
    answer(lost[2])
    expect([lost.length, late.loading]).toEqual([5, true])
  })

  it('lets a deed that waits for it happen once, and not when the network returns later', () => {
    const asked: Then<typeof thing>[] = []
    const deed = vi.fn()
    const state = single<typeof thing>()
    const price = () => loadSingle(state, (...then) => asked.push(then), undefined, deed)
    const lose = ([, onFail, onEnd]: Then<typeof thing>) => {
      onFail('网络错误')
      onEnd()
    }
    price()
    lose(asked[0])
    askAgain()
    asking(200, thing)(...asked[1])
    expect([state.item, deed.mock.calls]).toEqual([thing, [[false]]])
    // The line broke and came back while it was on its way: the deed waits for the second answer.
    price()
    askAgain()
    lose(asked[2])
    asking(200, thing)(...asked[3])
    expect(deed.mock.calls).toEqual([[false], [true]])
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

it('uses the data of code 200 and shows the message of others, or that nothing has come of it', () => {
  const used: unknown[] = []
  const use = whenOk(data => used.push(data))
  use({ data: { code: 200 } })
  use({ data: { code: 500, msg: '已满' } })
  use({ data: { code: 601 } })
  use({ data: {} })
  // What a page asks for by itself says nothing of its own.
  whenLoaded(ignore)({ data: { code: 500 } })
  expect(used).toEqual([null])
  expect(runtime.shown).toEqual(['已满', '没有成功，请稍后再试'])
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
  // Only what the timers read of a page.
  function openPage(isUnmounted = false) {
    const page = { $: { isUnmounted, proxy: {}, root: {} } }
    page.$.proxy = page
    page.$.root = page.$
    runtime.pages.push({ route: 'a', options: {}, $vm: page })
    return page as unknown as ComponentPublicInstance
  }
  beforeEach(() => void vi.useFakeTimers())
  afterEach(() => void vi.useRealTimers())

  it('count down by the clock', () => {
    const shown: number[] = []
    countdown(openPage(), Date.now() + 3000, left => shown.push(left))
    vi.advanceTimersByTime(1000)
    vi.setSystemTime(Date.now() + 60000)
    vi.advanceTimersByTime(5000)
    expect(shown).toEqual([3, 2, 0])
  })

  it('do not start for a page that has gone, and end with theirs', () => {
    const step = vi.fn()
    later(openPage(true), 1000, step)
    const page = openPage()
    later(page, 1000, step)
    page.$.isUnmounted = true
    vi.advanceTimersByTime(5000)
    expect(step).not.toHaveBeenCalled()
  })

  it('ask again after an answer only', () => {
    const asked: (() => void)[] = []
    const stop = poll(openPage(), 1000, done => asked.push(done))
    vi.advanceTimersByTime(5000)
    expect(asked).toHaveLength(1)
    asked[0]()
    vi.advanceTimersByTime(1000)
    expect(asked).toHaveLength(2)
    stop()
    asked[1]()
    vi.advanceTimersByTime(5000)
    expect(asked).toHaveLength(2)
  })

  it('wait for a login where one is needed', async () => {
    const asked: ((code?: number) => void)[] = []
    poll(openPage(), 1000, done => asked.push(done))
    vi.advanceTimersByTime(1000)
    asked[0](600)
    vi.advanceTimersByTime(5000)
    expect(asked).toHaveLength(1)
    logins.value++
    await nextTick()
    vi.advanceTimersByTime(1000)
    expect(asked).toHaveLength(2)
  })

  it('tell a page once of each day on which it is seen', () => {
    vi.setSystemTime('2026-03-04T23:50')
    const page = openPage()
    const days: string[] = []
    onNewDay(page, day => days.push(day))
    turn(page.$, 'hide')
    vi.setSystemTime('2026-03-06T08:00')
    vi.advanceTimersByTime(100_000)
    expect(days).toEqual([])
    turn(page.$, 'show')
    vi.setSystemTime('2026-03-06T23:59')
    vi.advanceTimersByTime(300_000)
    expect(days).toEqual(['2026-03-06', '2026-03-07'])
  })

  it('rest while their page is covered, and leave nothing behind', () => {
    const page = openPage()
    const asked: (() => void)[][] = []
    poll(page, 1000, (...then) => asked.push(then))
    vi.advanceTimersByTime(1000)
    turn(page.$, 'hide')
    asked[0][0]()
    vi.advanceTimersByTime(5000)
    expect(asked).toHaveLength(1)
    turn(page.$, 'show')
    vi.advanceTimersByTime(1000)
    asked[1][1]()
    vi.advanceTimersByTime(5000)
    expect(asked).toHaveLength(2)

    for (let i = 0; i < 9; i++) later(page, 10, () => {})
    vi.advanceTimersByTime(10)
    expect([hookCount(page.$), vi.getTimerCount()]).toEqual([1, 0])
  })

  it('ask again for what a gap in the line has swallowed, three times at most', () => {
    const page = openPage()
    const load = vi.fn(() => request('search/golf/examineState', {}, () => {}))
    reloadOnline(page, load)
    load()
    for (const asked of [2, 3, 4, 4]) {
      runtime.lastSent().answer()
      vi.advanceTimersByTime(60_000)
      expect(load).toHaveBeenCalledTimes(asked)
    }
  })

  it('write what is left', () => expect(clock(90061)).toEqual({ d: 1, h: '01', m: '01', s: '01' }))
})

it('a missing position is told by its reason', () => {
  expect(locationProblem('getLocation:fail auth deny')).toBe('settings')
  expect(locationProblem('getLocation:fail timeout')).toBe('请授权手机定位')
})
