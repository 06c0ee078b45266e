import type { CollegeArticle } from '@/backend/college'
import type { EquipEvaluation } from '@/backend/equip'
import type { TripCourt, TripHotel } from '@/backend/groupTrips'
import type { PkPlayer, PkRule, PkSettings } from '@/backend/pk'
import type { SetMealCard } from '@/backend/setMeal'
import type { UserCard } from '@/backend/user'
import type { Address, QueryOf } from '@/routes'
import type { Id } from '@/rules/ids'
import { openPage } from './openPage'
import { answerTo, hasGoneOn, openedPages, topPage } from './pages'

/** Somebody who was chosen among friends, members of groups or earlier players. */
export interface PickedFriend {
  userId: number
  /** With what the user calls a friend in brackets; `oname` is the bare one. */
  name: string
  oname?: string
  remark?: string | null
  headPortrait?: string | null
  /** 0 a man, 1 a woman */
  sex?: number | string | null
}

/** Questions that one page asks another, with what their answers carry. */
export interface PageAnswers {
  /** Friends, in the order they were chosen. */
  friends: { ids: Id[]; users: PickedFriend[] }
  pkSettings: PkSettings
  /** The holes that count, in their order, and those left out. */
  pkHoles: { holes: number[]; leftOut: number[] }
  /** A side match, and its place in the list; -1 for a new one. */
  pkRule: { rule: PkRule; selectIndex: number | string }
  /** In the order of the draw. */
  pkPlayers: PkPlayer[]
  /** The number of a shipping address. */
  address: number
  /** What was read or liked meanwhile. */
  article: CollegeArticle
  evaluation: EquipEvaluation
  /** The course for the weather board. */
  weatherCourse: number
  /** The name of a region or city. */
  region: string
  cover: string
  /** What the user now calls a friend; empty for his own name. */
  remark: string
  /** What has been saved about the user's company, or a group. */
  company: Pick<UserCard, 'company' | 'companyAddress' | 'industry' | 'position'>
  groupNotice: string
  groupOwner: number
  /** What is chosen for a day of a trip; nothing when that is taken back. */
  tripCourse: TripCourt | undefined
  course: { id: number; name: string }
  tripHotel: TripHotel | undefined
  tripPackage: SetMealCard
}

export type PageQuestion = keyof PageAnswers

interface Asked {
  question: PageQuestion
  asker: object | undefined
  onAnswer: (answer: never) => void
  answers: 'one' | 'many'
  /** The page that answers is about to open, is open, or was left. */
  state: 'asked' | 'open' | 'left'
}

let waiting: Asked[] = []

/**
 * Opens a page for an answer, or for `many`, such as a record that changes while it is read. A page that asks the same
 * again no longer listens to its older question.
 */
export function askPage<Q extends PageQuestion, A extends Address>(
  question: Q,
  path: A,
  query: QueryOf<A>,
  onAnswer: (answer: PageAnswers[Q]) => void,
  answers: 'one' | 'many' = 'one',
) {
  if (hasGoneOn()) return
  const asker = topPage()?.$vm
  waiting = waiting.filter(asked => asked.question !== question || asked.asker !== asker)
  waiting.push({ question, asker, onAnswer, answers, state: 'asked' })
  openPage(path, query)
}

/** A page is shown: whoever it has asked has been left. An answer on its way still arrives. */
export function askerShown(page: object) {
  for (const asked of waiting) if (asked.asker === page && asked.state === 'open') asked.state = 'left'
}

/** A page has been opened: what was asked in vain before lapses, so that no answer meant for others gets there. */
export function forgetQuestions() {
  waiting = waiting.filter(({ state }) => state !== 'left')
  for (const asked of waiting) asked.state = 'open'
}

/**
 * Gives an answer to the nearest page below `page` that has asked; false when there is none. Before and after going
 * back are both fine, and so is `onUnload`.
 *
 *   if (tellAsker(this, 'friends', { ids, users })) back()
 */
export function tellAsker<Q extends PageQuestion>(page: object, question: Q, answer: PageAnswers[Q]) {
  const open = openedPages().map(({ $vm }): object => $vm)
  waiting = waiting.filter(({ asker }) => asker && open.includes(asker))
  const below = open.includes(page) ? open.slice(0, open.indexOf(page)) : open
  const asked = waiting.filter(one => one.question === question && one.asker && below.includes(one.asker)).at(-1)
  if (!asked) return false
  if (asked.answers === 'one') waiting.splice(waiting.indexOf(asked), 1)
  // What the asker does with it is its own doing, though the page that answers may still cover it.
  answerTo(asked.asker, () => asked.onAnswer(answer as never), hasGoneOn())
  return true
}
