import type { GameChatMessage } from '@/backend/game'
import type { ChatRow } from '@/components/chat-room/rows'
import { sameId, type Id } from '@/rules/ids'
import { formatTime } from '@/rules/times'
import { stored } from '@/stored'

const day = 24 * 3600 * 1000

/**
 * How far back to ask, in ms: whatever may have been said since the last answer was asked for, such as while the page
 * was covered or the line was gone, and a second for the way.
 */
export function lookBack(known: number, since: number) {
  if (!known) return day
  return since > 3000 ? since + 1000 : 3000
}

/** A message of the user's that is on its way: those have ids below 0. */
export const onItsWay = (message: string): GameChatMessage => ({
  id: -Date.now(),
  userId: Number(stored.get('userId')),
  headPortrait: stored.get('userHeadPortrait'),
  message,
  redisTime: formatTime(new Date()),
})

/**
 * Both lists have the newest message first. What is known already does not come twice, and what was on its way gives
 * room to the message that has come of it.
 */
export function merged(known: GameChatMessage[], batch: GameChatMessage[]) {
  const ids = new Set(known.map(({ id }) => String(id)))
  const fresh = batch.filter(({ id }) => !ids.has(String(id)) && ids.add(String(id)))
  const hasCome = ({ userId, message }: GameChatMessage) =>
    fresh.some(other => sameId(other.userId, userId) && other.message === message)
  return [...fresh, ...known.filter(message => message.id > 0 || !hasCome(message))]
}

/** The time stands above the first message of each minute. */
export const rowsOf = (messages: GameChatMessage[], me: Id): ChatRow[] =>
  messages.map(({ id, userId, headPortrait, message, redisTime }, index) => {
    const minute = redisTime?.slice(0, 16)
    const mine = sameId(userId, me)
    const time = minute === messages[index + 1]?.redisTime?.slice(0, 16) ? '' : minute
    return { id, mine, face: headPortrait, text: message, time }
  })
