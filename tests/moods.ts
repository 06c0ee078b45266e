import type { Build } from './app'

/** An answer of the backend, as JSON has it. */
interface Answer {
  code: number
  msg: string
  data?: unknown
}

/** What a page meets now and then: answers that change on their way, and links that lost something. */
export interface Mood {
  /** What arrives in place of an answer. */
  answer?: (answer: Answer) => Answer
  /** Opened over another page and left by the back key, as on phones. */
  over?: boolean
  /** Answers come only after the page has been used. */
  late?: boolean
  /**
   * Taps are answered once the user has gone on, and so is what the page loads if it is late: nobody is moved or asked.
   */
  goesOn?: 'back' | 'further'
  /** What a link carries in place of each value. */
  link?: (value: string) => string | undefined
  /** The build on which every run of `npm test` meets it; `npm run hostile` meets all. */
  always?: Build
}

type Change = (value: unknown, inList: boolean) => unknown

/** The same data with each value changed, the innermost first. */
function each(change: Change, value: unknown, inList = false): unknown {
  if (Array.isArray(value)) value = value.map(entry => each(change, entry, true))
  else if (isRecord(value)) {
    value = Object.fromEntries(Object.entries(value).map(([name, field]) => [name, each(change, field)]))
  }
  return change(value, inList)
}

const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
const changed = (...changes: Change[]) => ({
  answer: (answer: Answer) => ({
    ...answer,
    data: changes.reduce((data, change) => each(change, data), answer.data),
  }),
})

/** Texts for people: no numbers, days, times and codes. */
const isWords = (value: unknown): value is string => typeof value === 'string' && /\p{Script=Han}/u.test(value)
const isAddress = (value: unknown) => typeof value === 'string' && /^(https?:|\/)/.test(value)

const attack = `top.ranForeignScript()`
const markup = `<img src="data:," onerror="${attack}"><script>${attack}</script><a href="javascript:${attack}">x</a>{{ 1 }}`

const nullEntries: Change = value => (Array.isArray(value) ? [null, ...value, null] : value)
const numbersAsTexts: Change = value => (typeof value === 'number' ? String(value) : value)
const markedUp: Change = value =>
  isAddress(value) ? `javascript:${attack}` : isWords(value) ? `${markup}${value}` : value
/** Single values; lists and records stay. */
const nullValues: Change = (value, inList) => (typeof value === 'object' || inList ? value : null)
const nullInRecords = (value: unknown) =>
  isRecord(value)
    ? Object.fromEntries(Object.entries(value).map(([name, field]) => [name, typeof field === 'object' ? null : field]))
    : value

const refused = { answer: () => ({ code: 500, msg: '系统繁忙', data: null }) }

export const moods: Record<string, Mood> = {
  refused: { always: 'browser', ...refused },
  'without data': { always: 'browser', answer: () => ({ code: 200, msg: '', data: null }) },
  'late answers': { always: 'browser', late: true },
  'null entries, numbers as texts, markup': { always: 'browser', ...changed(numbersAsTexts, markedUp, nullEntries) },
  'null values': { always: 'browser', ...changed(nullValues) },

  'over another page': { always: 'phone', over: true },
  'answers after going back': { late: true, goesOn: 'back' },
  'refusals after going on': { late: true, goesOn: 'further', ...refused },
  'answers to taps after going back': { goesOn: 'back' },
  'answers to taps after going on': { goesOn: 'further' },
  'refused taps after going on': { goesOn: 'further', ...refused },

  'null entries': changed(nullEntries),
  'entries without lists and records': changed((value, inList) => (inList ? nullInRecords(value) : value)),
  'answers without lists and records': { answer: answer => ({ ...answer, data: nullInRecords(answer.data) }) },
  'empty lists': changed(value => (Array.isArray(value) ? [] : value)),
  'numbers as texts': changed(numbersAsTexts),
  'names of 5,000 characters': changed(value => (isWords(value) ? value.repeat(5000).slice(0, 5000) : value)),
  markup: changed(markedUp),
  'an empty link': { link: () => undefined },
  'a link without values': { link: () => '' },
  'a link to nothing': { link: () => '99999999' },
  'a cut link': { link: value => value.slice(0, Math.floor(value.length / 2)) },
  'a damaged link': { link: value => `${value}{"%E0%A4%A` },
  'a link with markup': { link: () => encodeURIComponent(markup) },
}
