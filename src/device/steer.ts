import { openedPages } from '@/flow/pages'

type PushListener = (payload: { state?: string; url?: string }) => void

/**
 * What browser tests see of the phone and tell it to answer: `window.device`. A build made for users has none of it.
 */
interface Steering {
  /** Each call of a service of the phone, in order. */
  calls: { service: string; data: unknown }[]
  /** What the next calls of a service answer: a value, or why not: "fail", "cancel", "denied", "missing", "unknown". */
  outcome: Record<string, unknown>
  /** The targets that pages were asked to open, in order, whether or not they exist. */
  opened: string[]
  /** The page stays open: whatever opens another one, or leads back, does nothing. */
  stays: boolean
  /** Lets a push message arrive; there once the app listens. */
  push?: PushListener
  /** The phone's own back key. */
  backKey: () => void
  pages: () => { route: string; options: PageQuery }[]
}

const steering: Steering | undefined = __TEST__
  ? {
      calls: [],
      outcome: {},
      opened: [],
      stays: false,
      backKey: () => uni.navigateBack({ from: 'backbutton', fail() {} } as UniApp.NavigateBackOptions),
      pages: () => openedPages().map(({ route, options }) => ({ route, options })),
    }
  : undefined
if (__TEST__) Object.assign(globalThis, { device: steering })

export const noteOpened = (url: string) => void steering?.opened.push(url)
export const staysHere = () => steering?.stays === true
export const noteCall = (service: string, data: unknown) => void steering?.calls.push({ service, data })
/** The outcome that a test has set; undefined leaves the choice to the person at the screen. */
export const steeredOutcome = (service: string) => steering?.outcome[service]
export const listenForPush = (listener: PushListener) => void Object.assign(steering ?? {}, { push: listener })
