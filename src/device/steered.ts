/*
 * Wraps a device so that tests can watch and answer it. `services` gives methods their test names,
 * and methods with the same name share one outcome. `steer` builds each wrapper: it notes the
 * call, then either passes it on or answers from the outcome. `steered` lays these over the
 * device; what has no wrapper, such as `watchNetwork`, goes straight through.
 */
import type { DevicePort, Failed, Payment, Reason } from './port'
import { reasonOf } from './reason'
import { listenForPush, noteCall, steeredOutcome } from './steer'
import { settle } from './web'

/** By which name tests know a service; calls that nobody needs to see are left out. */
const services: { [Name in keyof DevicePort]?: string } = {
  pay: 'payment',
  shareCard: 'share',
  launchMiniProgram: 'miniProgram',
  openVideoChannel: 'videoChannel',
  askForMessages: 'messages',
  pushClientId: 'push',
  openNotificationSettings: 'push',
  oneTapReady: 'login',
  oneTapLogin: 'login',
  logoutProvider: 'login',
  openPrivacyContract: 'privacy',
  closeApp: 'privacy',
  locate: 'location',
  choosePlace: 'place',
  openPlace: 'map',
  openAppSettings: 'permission',
  askPermission: 'permission',
  call: 'phone',
  choosePictures: 'camera',
  chooseVideo: 'camera',
  previewPictures: 'preview',
  savePicture: 'album',
  upload: 'upload',
  download: 'download',
  openDocument: 'document',
  copyText: 'clipboard',
  onKeyboardHeight: 'keyboard',
  vibrate: 'vibration',
}

/**
 * Completes "service:fail …": "denied" for a location gives "getLocation:fail auth deny", while
 * "fail" for a payment is trimmed to "payment:fail".
 */
const texts: Record<Reason, string> = {
  cancel: 'cancel',
  denied: 'auth deny',
  missing: 'not supported',
  fail: '',
  unknown: '',
}

/** The reason and text of an outcome that is a failure: a reason's name, or { fail: the platform's own text }. */
function failureOf(service: string, outcome: unknown): [Reason, string] | undefined {
  if (typeof outcome === 'string' && outcome in texts) {
    const reason = outcome as Reason
    return [reason, `${service === 'location' ? 'getLocation' : service}:fail ${texts[reason]}`.trim()]
  }
  // Any other value without a text in `fail`, null included, is no failure and reaches the success
  // callback as the answer.
  const text = (outcome as { fail?: unknown } | null)?.fail
  return typeof text === 'string' ? [reasonOf(text), text] : undefined
}

type Callback = (...values: unknown[]) => void
const isCallback = (value: unknown): value is Callback => typeof value === 'function'

function steer(service: string, call: (...values: unknown[]) => unknown) {
  return (...values: unknown[]) => {
    // Callbacks are left out of the note. A single value is noted bare, several as an array:
    // `locate('gcj02', got, failed)` notes just "gcj02".
    const data = values.filter(value => !isCallback(value))
    noteCall(service, data.length > 1 ? data : data[0])
    const outcome = steeredOutcome(service)
    // Only undefined counts as not set; `false` and null are answers.
    if (outcome === undefined) return call(...values)

    // Relies on the port's order, success before failure. A third callback, such as `sent` of
    // `upload`, hears nothing here.
    const [done, failed] = values.filter(isCallback)
    const failure = failureOf(service, outcome)
    // Phones never answer within the call.
    queueMicrotask(() => {
      // A payment set to succeed still goes through `settle`, so the backend hears of it before
      // `done` runs.
      if (failure) failed?.(...failure)
      else if (service === 'payment') settle(values[0] as Payment, () => done(), failed as Failed)
      else done?.(outcome)
    })
    // Callers of `onKeyboardHeight` expect a function that ends listening.
    return () => {}
  }
}

/** The same services, each call noted and answered as a test has set it in `window.device.outcome`. */
export function steered(device: DevicePort): DevicePort {
  const calls = device as unknown as Record<string, (...values: unknown[]) => unknown>
  const answers = Object.fromEntries(
    Object.entries(services).map(([name, service]) => [name, steer(service, (...values) => calls[name](...values))]),
  )
  // `allowLocation` has one callback for both answers. Splitting it into yes and no lets "denied"
  // arrive as `false`, like any other failure.
  const askLocation = steer('permission', (_permission, yes, no) =>
    device.allowLocation(allowed => ((allowed ? yes : no) as Callback)()),
  )
  // Order matters: the wrappers replace the device's own methods, and the entries below replace
  // both.
  return {
    ...device,
    ...answers,
    // Has to answer at once, so it bypasses `steer` and reads the payment outcome: "missing" means
    // no app is installed.
    appInstalled: app => steeredOutcome('payment') !== 'missing' && device.appInstalled(app),
    onPushMessage: listenForPush,
    allowLocation: answer =>
      askLocation(
        'ACCESS_FINE_LOCATION',
        () => answer(true),
        () => answer(false),
      ),
    // The real player still runs; only its acts are noted, not its creation.
    playAudio(url, options) {
      const player = device.playAudio(url, options)
      const noted = (act: keyof typeof player) => () => {
        noteCall('audio', { url, act })
        player[act]()
      }
      return { play: noted('play'), pause: noted('pause'), stop: noted('stop') }
    },
  }
}
