import type { Address, QueryOf } from '@/routes'
import { openPage } from './openPage'
import { openedPages, topPage } from './pages'

/** Questions that one page asks another. */
export type PageQuestion =
  | 'callCheckUsers'
  | 'callCheckPk2'
  | 'callUpdateSelectDong'
  | 'callAddRule'
  | 'callSelectFZUserTxt'
  | 'callAddMendOrder'
  | 'callSetDate'
  | 'callSetSearchDomesticData'
  | 'callCheckCourt'
  | 'callSelCourt'
  | 'callCheckHotel'
  | 'callCheckPackage'

interface Asked {
  question: PageQuestion
  asker: object | undefined
  onAnswer: (answer: unknown) => void
}

let waiting: Asked[] = []

/** Opens a page for an answer. A page that asks the same again waits for one answer only. */
export function askPage<T, A extends Address = Address>(
  question: PageQuestion,
  path: A,
  query: QueryOf<A>,
  onAnswer: (answer: T) => void,
) {
  const asker = topPage()?.$vm
  waiting = waiting.filter(asked => asked.question !== question || asked.asker !== asker)
  waiting.push({ question, asker, onAnswer: onAnswer as Asked['onAnswer'] })
  openPage(path, query)
}

/** Gives the answer to the page that asked last and is still open; false when there is none. */
export function tellAsker(question: PageQuestion, answer: unknown) {
  const open = new Set<object | undefined>(openedPages().map(page => page.$vm))
  waiting = waiting.filter(({ asker }) => open.has(asker))
  const asked = waiting.filter(one => one.question === question).at(-1)
  if (!asked) return false
  waiting.splice(waiting.indexOf(asked), 1)
  asked.onAnswer(answer)
  return true
}
