import { getCurrentInstance, onUnmounted, shallowRef, watch, type ComponentInternalInstance } from 'vue'
import { shareMiniProgram } from '@/flow/miniProgram'
import { settings } from '@/settings'
import { stored } from '@/stored'
import { routeText } from './openPage'
import { pageOf, topPage, type OpenedPage } from './pages'
import { restFromTaps } from './taps'

/** What `app-page` can show over its page, from wherever it is asked for. */
export interface Frame {
  noLogin: boolean
  showLoginModal: boolean
  showContact: boolean
  /** How much is on its way that the page's buttons wait for. */
  sending: number
  /** What the permission is for that the system asks for, as a title and a sentence. */
  permission?: readonly [title: string, reason: string]
}

const frames = new WeakMap<object, Frame>()

export const addFrame = (page: object, frame: Frame) => frames.set(page, frame)
const topFrame = () => frames.get(topPage()?.$vm ?? {})
export const isSending = () => Boolean(topFrame()?.sending)

/** What lies over pages, in the order in which it was opened. */
const layers = shallowRef<{ owner: ComponentInternalInstance; close: () => void }[]>([])

/**
 * For whatever covers a page: the phone's back key closes it in place of the page, which takes no taps while it comes
 * and goes. Called in `setup` or `created`; sheets and dialogs made of `bottom-sheet` and `slide-in` do it by
 * themselves.
 */
export function closedByBack(isShown: () => boolean, close: () => void) {
  const layer = { owner: getCurrentInstance()!, close }
  const page = pageOf(layer.owner).proxy!
  const leave = () => {
    if (!layers.value.includes(layer)) return
    layers.value = layers.value.filter(other => other !== layer)
    restFromTaps(page)
  }
  watch(
    isShown,
    shown => {
      leave()
      if (!shown) return
      layers.value = [...layers.value, layer]
      restFromTaps(page)
    },
    { immediate: true },
  )
  onUnmounted(leave)
}

function isWithin(part: ComponentInternalInstance | null, page: object): boolean {
  return Boolean(part) && (part!.proxy === page || isWithin(part!.parent, page))
}

const layersOf = (page: object) => layers.value.filter(({ owner }) => isWithin(owner, page))

/** Closes what lies on top of a page; false when nothing does. */
export function closeTopLayer(page: object) {
  const top = layersOf(page).at(-1)
  top?.close()
  return Boolean(top)
}

/**
 * The buttons of the page are dim until what this returns is called. The answer may give them another meaning ("加入"
 * becomes "分享"), and people tap twice, or once more while they wait: none of that is for what comes.
 */
export function showSending() {
  const frame = topFrame()
  const page = topPage()?.$vm
  let isSent = !frame
  if (frame) frame.sending++
  restFromTaps(page)
  return () => {
    if (isSent) return
    frame!.sending--
    restFromTaps(page)
    isSent = true
  }
}

/** Customer service, by phone or chat. */
export function openContact() {
  const frame = topFrame()
  if (frame) frame.showContact = true
}

/** Says on the page why the system asks for a permission, until the function that comes back is called. */
export function showReason(words: Frame['permission']) {
  const frame = topFrame()
  if (frame) frame.permission = words
  return () => {
    if (frame) frame.permission = undefined
  }
}

/** A guest who has closed the login sheet looks around: from then on only what needs a login asks for one. */
export const guest = { looksAround: false }

/** Login sheets stay empty until somebody has to log in. */
export function needLogin() {
  if (!stored.get('userNoLoginCode')) stored.set('userNoLoginCode', 601)
}

/**
 * The login sheet of the page. False where nobody has to log in, except for who wants to or whose login has run out:
 * he would have to leave what he has entered.
 */
export function openLogin(anywhere = false): boolean {
  const frame = topFrame()
  if (!frame || (frame.noLogin && !anywhere)) return false
  needLogin()
  frame.showLoginModal = true
  return true
}

type ShareHook = (this: OpenedPage['$vm'], about?: unknown) => Page.CustomShareContent

/** Shares the card that the page describes in `onShareAppMessage`; `about` is handed to it. */
export function sharePage(about?: unknown) {
  const page = topPage()
  if (!page) return
  const { onShareAppMessage } = page.$vm.$options as { onShareAppMessage?: ShareHook | ShareHook[] }
  const card = [onShareAppMessage].flat()[0]?.call(page.$vm, about) ?? plainCard(page)
  shareMiniProgram(card.imageUrl ?? '', card.title ?? '', card.path ?? '')
}

/** Pages that describe no card share their address, and who sends it. */
const plainCard = ({ route, options }: OpenedPage): Page.CustomShareContent => ({
  title: settings.company,
  path: routeText(`/${route}`, { ...options, fromUserId: stored.get('userId') || options.fromUserId }),
})
