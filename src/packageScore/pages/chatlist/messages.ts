import type { GameChatMessage } from '@/backend/game'
import type { ChatRow } from '@/components/chat-room/rows'
import { momentOf } from '@/rules/days'
import { sameId, type Id } from '@/rules/ids'
import { formatTime } from '@/rules/times'
import { stored } from '@/stored'

/** Messages of the user's that are on their way have ids below 0. */
export const isSaid = ({ id }: GameChatMessage) => id > 0

export const onItsWay = (message: string): GameChatMessage => ({
  id: -Date.now(),
  userId: Number(stored.get('userId')),
  headPortrait: stored.get('userHeadPortrait'),
  message,
  redisTime: formatTime(new Date()),
})

/**
 * All messages, the newest first, as both lists are. What is known already does not come twice, what comes late stands
 * where it was said, and what was on its way gives room to the message that has come of it.
 */
export function merged(known: GameChatMessage[], batch: GameChatMessage[]) {
  const said = known.filter(isSaid)
  const ids = new Set(said.map(({ id }) => String(id)))
  const fresh = batch.filter(({ id }) => !ids.has(String(id)) && ids.add(String(id)))
  let waiting = known.filter(message => !isSaid(message))
  for (const { userId, message } of fresh) {
    const come = waiting.findLast(own => sameId(own.userId, userId) && own.message === message)
    waiting = waiting.filter(own => own !== come)
  }
  const all = [...fresh, ...said].sort((a, b) => (b.redisTime ?? '').localeCompare(a.redisTime ?? ''))
  return [...waiting, ...all]
}

/** By the phone's clock, as that of a message on its way. */
const minuteOf = (message: GameChatMessage) =>
  message.redisTime && isSaid(message) ? formatTime(momentOf(message.redisTime)) : message.redisTime

/** The time stands above the first message of each minute. */
export const rowsOf = (messages: GameChatMessage[], me: Id): ChatRow[] => {
  const minutes = messages.map(minuteOf)
  return messages.map(({ id, userId, headPortrait, message }, index) => {
    const time = minutes[index] === minutes[index + 1] ? '' : minutes[index]
    return { id, mine: sameId(userId, me), face: headPortrait, text: message, time }
  })
}
