import { beforeAt } from '@/rules/dateLabel'
import { plainText } from '@/rules/entities'

/** "3小时前"; what has no time, or one to come, is new. */
export function publishedAgo(time: string | null | undefined, now?: number) {
  const ago = beforeAt(time, undefined, now)
  return /^\d/.test(ago) ? ago : '刚才'
}

/** An article in a list: its words, and the addresses of its first three pictures. */
export function excerpt(html: string | null | undefined) {
  const tags = html?.match(/<img[^>]*>/g) ?? []
  return {
    pictures: tags.slice(0, 3).map(tag => /https?:\/\/[\w=?./&:%-]+/.exec(tag)?.[0] ?? ''),
    text: plainText(html),
  }
}
