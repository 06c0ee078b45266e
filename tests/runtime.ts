/*
 * Replaces the globals `uni`, `getCurrentPages` and `plus` before each test and records in
 * `runtime` what the code under test asks of them. A request stays open until the test calls
 * `answer` on its entry in `sent`, so the test decides when and in what order answers arrive.
 * Names put in `failing` make the four calls that open a page fail.
 */
import { beforeEach, vi } from 'vitest'

interface Sent {
  url: string
  data: Record<string, unknown>
  header: Record<string, string>
  /** Answers it: a body, or nothing for no connection. */
  answer: (body?: unknown) => void
}

interface Page {
  route: string
  options: Record<string, string>
  $vm: Record<string, unknown>
}

/** The platform's runtime for unit tests, in memory and new for each test. Shown texts and opened pages are listed. */
export const runtime = {
  stored: new Map<string, unknown>(),
  sent: [] as Sent[],
  shown: [] as string[],
  opened: [] as string[],
  pages: [] as Page[],
  /** Calls that fail, with the reason that the platform gives. */
  failing: {} as Record<string, string>,
  lastSent: () => runtime.sent.at(-1)!,
}

type Options = Record<string, unknown> & { success?: (result: unknown) => void; fail?: (error: unknown) => void }

/**
 * The presence of the key decides, so an empty reason fails too: it gives `navigateTo:fail`, and
 * `timeout` gives `navigateTo:fail timeout`. An opened page is only noted; `success` is not called
 * and `runtime.pages` stays as the test has set it.
 */
const opening = (call: string) => (options: Options) => {
  if (call in runtime.failing) return options.fail?.({ errMsg: `${call}:fail ${runtime.failing[call]}`.trim() })
  runtime.opened.push(`${call} ${options.url}`)
}

const uni = {
  getStorageSync: (key: string) => runtime.stored.get(key) ?? '',
  setStorageSync: (key: string, value: unknown) => void runtime.stored.set(key, value),
  removeStorageSync: (key: string) => void runtime.stored.delete(key),
  request: ({ success, fail, ...sent }: Options & Omit<Sent, 'answer'>) =>
    runtime.sent.push({
      ...sent,
      // Only `undefined` stands for no connection: `answer(null)` succeeds with null as its body.
      answer: body => (body === undefined ? fail?.({}) : success?.({ statusCode: 200, data: body })),
    }),
  connectSocket: ({ url }: { url: string }) => url,
  showToast: ({ title }: { title: string }) => runtime.shown.push(title),
  /** Confirmed at once. */
  showModal: ({ title, content, success }: Options) => {
    runtime.shown.push([title, content].filter(Boolean).join(': '))
    success?.({ confirm: true })
  },
  showLoading: ({ title }: { title: string }) => runtime.shown.push(title),
  hideLoading: () => runtime.shown.push('loading hidden'),
  navigateTo: opening('navigateTo'),
  redirectTo: opening('redirectTo'),
  reLaunch: opening('reLaunch'),
  switchTab: opening('switchTab'),
  navigateBack: ({ delta }: { delta: number }) => runtime.opened.push(`navigateBack ${delta}`),
  getSystemInfo: () => {},
  addInterceptor: () => {},
  getNetworkType: () => {},
  setLocale: () => {},
}

beforeEach(() => {
  // Fills the same object anew, since tests hold on to `runtime` itself; a list taken from it
  // earlier is out of date afterwards.
  Object.assign(runtime, { stored: new Map([['agreed', true]]), sent: [], shown: [], opened: [], failing: {} })
  runtime.pages = [{ route: 'pages/index/index', options: {}, $vm: {} }]
  vi.stubGlobal('uni', uni)
  vi.stubGlobal('getCurrentPages', () => runtime.pages)
  vi.stubGlobal('plus', { os: { name: 'iOS' } })
})
