import { showToast } from '@/flow/say'

/**
 * The step that nearly all calls share: code 200 uses `data`, anything else shows the backend's message.
 * The backend may answer 200 without data, hence the null. Where it refuses without a word, `unsaid` is said in its
 * place, so that each tap is answered. For a login that has ended the login sheet speaks.
 */
export const whenOk =
  <T>(
    use: (data: T | null) => void,
    refused: (message?: string) => void = showToast,
    unsaid = '没有成功，请稍后再试',
  ) =>
  ({ data: { code, msg, data } }: { data: { code?: number; msg?: string; data?: T | null } }) =>
    code === 200 ? use(data ?? null) : refused(msg || (code === 601 ? undefined : unsaid))

/** The same for what a page asks for by itself: a refusal without a word says nothing. */
export const whenLoaded = <T>(use: (data: T | null) => void) => whenOk(use, showToast, '')

/** For answers that change nothing, and for parts of a page that do without theirs. */
export const ignore = () => {}

/** Without code and words it was not the backend that answered, but a server before it that got nothing out of it. */
export const isErrorPage = ({ data }: { data: { code?: number; msg?: string } }) => data.code === undefined && !data.msg

/** The end callback of several requests at once: `then` hears after the last one whether all went well. */
export function whenAll(count: number, then: (allWell: boolean) => void) {
  let allWell = true
  return (code?: number) => {
    allWell &&= code === 200
    if (--count === 0) then(allWell)
  }
}

const asked = new WeakMap<object, Record<string, number>>()

/** Lets a callback through only while no newer request of the same kind has been made by the same page. */
export function newest<A extends unknown[]>(owner: object, kind: string, use: (...answer: A) => void) {
  const counts = asked.get(owner) ?? {}
  asked.set(owner, counts)
  const mine = (counts[kind] = (counts[kind] ?? 0) + 1)
  return (...answer: A) => {
    if (counts[kind] === mine) use(...answer)
  }
}
