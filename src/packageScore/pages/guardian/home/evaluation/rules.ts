import { plainText, plainWords, readableHtml } from '@/rules/entities'

/** Whether a text says anything: an emptied editor still holds a paragraph. */
export const hasWords = (html: string) => plainText(html) !== ''

/** Takes the topics, words between two "#", out of a text. A "#" inside a tag, such as that of a colour, is none. */
export function partTopics(html: string) {
  const topics: string[] = []
  const content = readableHtml(html).replace(/<[^>]*>|#[^#<>\n]+#/g, part => {
    if (part.startsWith('<')) return part
    topics.push(plainWords(part))
    return ''
  })
  return { content, topics }
}

const markup: Record<string, string> = { '<': '&lt;', '>': '&gt;', '&': '&amp;' }

/** Writes a topic and a blank at the end of the last paragraph. */
export function withTopic(html: string, topic: string) {
  const words = `${topic.replace(/[<>&]/g, sign => markup[sign])}&nbsp;`
  return /<\/p>\s*$/.test(html)
    ? html.replace(/(<br\s*\/?>)?<\/p>\s*$/, () => `${words}</p>`)
    : `${html}<p>${words}</p>`
}
