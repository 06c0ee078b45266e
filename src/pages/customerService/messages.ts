import type { KefuMessage } from '@/backend/service'
import type { ChatRow } from '@/components/chat-room/rows'
import { readJson } from '@/flow/openPage'
import { addDays, dayText, localDate, momentOf, monthDay, twoDigits } from '@/rules/days'
import { $picture } from '@/settings'

/** Older codes for emojis, by the number of their picture. A text that is one of them shows that picture. */
const codes: Record<string, number> = {
  '/::)': 1,
  '/::~': 2,
  '/::B': 3,
  '/::|': 4,
  '/::<': 5,
  '/::$': 6,
  '/::X': 7,
  '/::Z': 8,
  "/::'(": 9,
  '/::-|': 10,
  '/::@': 11,
  '/::P': 12,
  '/::D': 13,
  '/::O': 14,
  '/::(': 15,
  '/:--b': 16,
  '/::Q': 17,
  '/::T': 18,
  '/:,@P': 19,
  '/:,@-D': 20,
  '/::d': 21,
  '/:,@o': 22,
  '/:|-)': 24,
  '/::!': 25,
  '/::>': 27,
  '/::,@': 28,
  '/::-S': 30,
  '/:?': 31,
  '/:,@x': 32,
  '/:,@@': 33,
  '/:,@!': 35,
  '/:xx': 36,
  '/:bye': 37,
  '/:wipe': 38,
  '/:dig': 39,
  '/:B-)': 41,
  '/:@>': 43,
  '/:>-|': 45,
  '/:P-(': 46,
  "/::'|": 47,
  '/:X-)': 48,
  '/::*': 49,
  '/:8*': 51,
  '/:!!!': 56,
  '/:strong': 63,
  '/:share': 65,
  '/:v': 66,
  '/:@)': 67,
  '/:ok': 69,
  '/:rose': 71,
  '/:fade': 72,
}

/** The route of a page card; none when the card is damaged. */
function routeOf(content: string) {
  const { page, options } =
    readJson<{ page?: string; options?: string } | null>(content.replace('发送页面： ', '')) ?? {}
  const query = options ? readJson<Record<string, unknown> | null>(options) : {}
  if (!page || !query) return undefined
  // The values are those that the page was opened with before, so they stay as they are; only a bare "&" or "#" would end one.
  const pairs = Object.entries(query).map(
    ([key, value]) => `${key}=${String(value).replace(/[&#]/g, encodeURIComponent)}`,
  )
  return `/${page.replace(/^\/+/, '')}${pairs.length ? `?${pairs.join('&')}` : ''}`
}

const monday = (day: string) => addDays(day, -((localDate(day).getDay() + 6) % 7))

/** When a message was sent: nothing within five minutes of the one before it, and the less the newer it is. */
export function timeLabel(sent: string | null | undefined, before: string | null | undefined, now = new Date()) {
  if (!sent) return ''
  const date = momentOf(sent)
  if (before && date.getTime() - momentOf(before).getTime() < 300_000) return ''
  const time = `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`
  const day = dayText(date)
  const today = dayText(now)
  if (date > now || day === today) return time
  if (day === addDays(today, -1) && date.getMonth() === now.getMonth()) return `昨天 ${time}`
  if (monday(day) === monday(today)) return `星期${'日一二三四五六'[date.getDay()]} ${time}`
  return `${monthDay(day)} ${time}`
}

/** What the chat shows, the newest message first as it comes. */
export const rowsOf = (messages: KefuMessage[], now = new Date()) =>
  messages.map(({ id, msgType, content, picUrl, addTime, adminName, headPortrait }, index): ChatRow => {
    // Other kinds show their words.
    const text = ['image', 'miniprogrampage'].includes(msgType) ? '' : (content ?? '')
    const code = Object.hasOwn(codes, text) && codes[text]
    const route = msgType === 'miniprogrampage' ? routeOf(content ?? '') : undefined
    return {
      id,
      mine: !adminName,
      face: adminName ? $picture('logo1010.ico') : headPortrait,
      time: timeLabel(addTime, messages[index + 1]?.addTime, now),
      text,
      emoji: code ? $picture(`arclist/${code}.gif`) : '',
      picture: msgType === 'image' ? picUrl : '',
      page: route ? { route, picture: picUrl } : undefined,
    }
  })

/** Each message once, the newest first. Pages move on while messages arrive, so two of them may bring the same one. */
export const merged = (known: KefuMessage[], more: KefuMessage[]) =>
  [...new Map([...known, ...more].map(message => [message.id, message])).values()].sort((a, b) => b.id - a.id)
