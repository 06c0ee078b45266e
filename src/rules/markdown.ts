import Markdown, { type MarkdownIt } from 'markdown-it'
import { richText } from './richText'

/** Raw HTML is off. Made when the first text is drawn: the phone build runs every module at its start. */
let markdown: MarkdownIt | undefined

/**
 * Draws a markdown text that grows: one piece of HTML for each paragraph, list or table, so that only what has changed
 * is cleaned and drawn again.
 */
export function markdownBlocks() {
  let made: string[] = []
  let safe: string[] = []
  return (text: string) => {
    markdown ??= new Markdown()
    const { renderer, options } = markdown
    const tokens = markdown.parse(text, {})
    const ends = tokens.flatMap(({ level, nesting }, index) => (level === 0 && nesting < 1 ? [index + 1] : []))
    const html = ends.map((end, index) => renderer.render(tokens.slice(ends[index - 1] ?? 0, end), options, {}))
    safe = html.map((block, index) => (block === made[index] ? safe[index] : richText(block)))
    made = html
    return safe
  }
}
