import { back, openPage, type Query } from './openPage'

/** Questions that one page asks another, by the event that brings the answer. */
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
  | 'callCheckHotel'
  | 'callCheckPackage'

type Listener = (answer: unknown, acknowledge?: () => void) => void
const waiting = new Map<PageQuestion, Listener>()

/** Opens a page for an answer. Only the last asker waits: an older question that was never answered is dropped. */
export function askPage<T>(question: PageQuestion, path: string, query: Query, onAnswer: (answer: T) => void) {
  const older = waiting.get(question)
  if (older) uni.$off(question, older)
  const listener: Listener = (answer, acknowledge) => {
    waiting.delete(question)
    onAnswer(answer as T)
    acknowledge?.()
  }
  waiting.set(question, listener)
  uni.$once(question, listener)
  openPage(path, query)
}

/** Gives the answer to the page that asked and goes back to it. */
export function answerPage(question: PageQuestion, answer: unknown) {
  // The types know of one argument only.
  const emit = uni.$emit as (event: string, ...values: unknown[]) => void
  emit(question, answer, () => back())
}
