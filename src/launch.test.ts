/*
 * Drives the launch functions against a fake runtime that records requests, messages and opened
 * pages, and answers when a test says so. The first tests follow the app from its start through
 * consent to leaving the front. The last group cuts the network and brings it back, and counts
 * what is asked for again.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { runtime } from '../tests/runtime'
import { ignore } from './flow/answers'
import { reloadOnline } from './flow/connection'
import type { Owner } from './flow/pages'
import { request } from './flow/request'
import { loadSingle, single } from './flow/load'
import { globalData } from './globalData'
import { agree, appHidden, appShown, onNetworkStatusChange, startApp } from './launch'

const sent = () => runtime.sent.map(({ url, data }) => [url.split('/api/')[1], data.id ?? data.mobileDevices])

it('measures the screen and sends nothing for a guest', () => {
  // Answers at once, so the notch is known when `startApp` returns; 44 is above the limit of 30.
  vi.spyOn(uni, 'getSystemInfo').mockImplementation((options?: UniApp.GetSystemInfoOptions) =>
    options?.success?.({ osName: 'iOS', safeArea: { top: 44 } } as UniApp.GetSystemInfoResult),
  )
  startApp()
  expect(runtime.sent).toEqual([])
  expect(globalData.hasNotch).toBe(true)
})

it('sends nothing before the user has agreed to the privacy terms, and asks for that first', () => {
  const consented = vi.fn()
  vi.stubGlobal('plus', { os: { name: 'iOS' }, runtime: { agreePrivacy: consented } })
  runtime.stored.delete('agreed')
  startApp()
  appShown()
  // A Set, since it does not matter here how often the page is opened.
  expect([runtime.sent, [...new Set(runtime.opened)]]).toEqual([[], ['reLaunch /pages/authorize/authorize']])
  agree()
  expect(consented).toHaveBeenCalledOnce()
  expect(sent().map(([path]) => path)).toContain('user/centre/appShow')
})

it('tells how long the app was in the front and forgets who brought the user', () => {
  vi.useFakeTimers({ now: new Date(2027, 0, 1, 9) })
  appShown()
  // `locateUser` comes after the other requests of `appShown`, so the last one sent is the one
  // that takes a city.
  runtime.lastSent().answer({ code: 200, data: { city: '深圳市', latitude: 22.5, longitude: 114 } })
  runtime.stored.set('fromUserId', 7)
  // 600,000 ms on the fake clock become the 600 seconds that `appHidden` sends as `id`.
  vi.advanceTimersByTime(600_000)
  appHidden()
  vi.useRealTimers()
  expect(sent().at(-1)).toEqual(['user/centre/appHide', 600])
  expect([runtime.stored.get('locationCity'), runtime.stored.has('fromUserId')]).toEqual(['深圳市', false])
})

describe('when the network is back', () => {
  const thing = single<number>()
  const loadThing = () => loadSingle(thing, (...then) => request('search/golf/examineState', {}, ...then))
  beforeEach(() => {
    appShown()
    // Lengths below count only what a test sends itself. The tables asked for by `appShown` stay
    // on their way, so `goOn` does not add them.
    runtime.sent = []
  })
  const returns = () => {
    // Going from wifi to 4g is no return and must stay silent; only the step from 'none' to wifi
    // runs `goOn`, at once and again after 3 seconds.
    globalData.previousNetworkType = 'wifi'
    onNetworkStatusChange({ isConnected: true, networkType: '4g' })
    onNetworkStatusChange({ isConnected: false, networkType: 'none' })
    expect([runtime.shown, runtime.opened]).toEqual([['网络已断开'], []])
    onNetworkStatusChange({ isConnected: true, networkType: 'wifi' })
  }

  it('a page of plain requests loads again where something is missing, but not after a refresh that failed', () => {
    const reload = vi.fn()
    reloadOnline({ $: { root: { proxy: runtime.pages[0].$vm } } } as unknown as Owner, reload)
    const ask = (answer?: object) => {
      request('search/golf/examineState', {}, ignore)
      runtime.lastSent().answer(answer)
      runtime.shown = []
      returns()
      return reload.mock.calls.length
    }
    // The numbers are running totals: the first failure reloads once, an answer adds nothing, and
    // a failure after that answer adds nothing either.
    expect([ask(), ask({ code: 200 }), ask()]).toEqual([1, 1, 1])
  })

  it('what is asked for again is on its way, however often the network returns meanwhile', () => {
    const load = () => request('search/golf/hotData', {}, ignore)
    reloadOnline({ $: { root: { proxy: runtime.pages[0].$vm } } } as unknown as Owner, load)
    load()
    const sentAfter = (isAnswered: boolean) => {
      if (isAnswered) runtime.lastSent().answer()
      runtime.shown = []
      returns()
      return runtime.sent.length
    }
    // The first load makes 1. It fails and is sent again, 2; while that one is open nothing is
    // added, still 2; once it has failed too, 3.
    expect([sentAfter(true), sentAfter(false), sentAfter(true)]).toEqual([2, 2, 3])
  })

  it('what had failed is asked for again, once, and also when the network was not quite there yet', () => {
    vi.useFakeTimers()
    runtime.pages.push({ route: 'form', options: {}, $vm: {} })
    loadThing()
    runtime.lastSent().answer()
    returns()
    expect(runtime.sent).toHaveLength(2)
    runtime.lastSent().answer()
    // The request sent on return has failed as well, so the second `goOn` sends the third.
    vi.advanceTimersByTime(3000)
    expect(runtime.sent).toHaveLength(3)
    runtime.lastSent().answer({ code: 200, data: 1 })
    runtime.shown = []
    returns()
    vi.advanceTimersByTime(3000)
    expect(runtime.sent).toHaveLength(3)
    vi.useRealTimers()
  })
})
