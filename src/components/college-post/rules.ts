import { beforeAt } from '@/rules/dateLabel'
import { picturesIn, plainText } from '@/rules/entities'

/** "3小时前"; what has no time, or one to come, is new. */
export function publishedAgo(time: string | null | undefined, now?: number) {
  const ago = beforeAt(time, undefined, now)
  return /^\d/.test(ago) ? ago : '刚才'
}

/** An article in a list: its words, and the addresses of its first three pictures. */
export const excerpt = (html: string | null | undefined) => ({
  pictures: picturesIn(html).slice(0, 3),
  text: plainText(html),
})
