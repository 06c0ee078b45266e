import type { GameChatMessage } from '@/backend/game'
import type { ChatRow } from '@/components/chat-room/rows'
import { momentOf } from '@/rules/days'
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
  return since + 30_000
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

/** By the phone's clock, as that of a message on its way. */
const minuteOf = ({ id, redisTime }: GameChatMessage) =>
  redisTime && id > 0 ? formatTime(momentOf(redisTime)) : redisTime

/** The time stands above the first message of each minute. */
export const rowsOf = (messages: GameChatMessage[], me: Id): ChatRow[] => {
  const minutes = messages.map(minuteOf)
  return messages.map(({ id, userId, headPortrait, message }, index) => {
    const time = minutes[index] === minutes[index + 1] ? '' : minutes[index]
    return { id, mine: sameId(userId, me), face: headPortrait, text: message, time }
  })
}
