import { characterEntities } from 'character-entities'

function character(entity: string) {
  const name = entity.slice(1, -1)
  if (name[0] !== '#') return Object.hasOwn(characterEntities, name) ? characterEntities[name] : entity
  const code = Number(name[1].toLowerCase() === 'x' ? `0${name.slice(1)}` : name.slice(1))
  return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : entity
}

const entities = /&(#\d+|#x[\da-f]+|[a-z][a-z\d]*);/gi
const markup: Record<string, string> = { '<': '&lt;', '>': '&gt;', '&': '&amp;', '"': '&quot;' }

/** The words of a text in which editors' tools have written characters as "&mdash;" or "&#128512;". */
export const plainWords = (text: string) => text.replace(entities, character)

/** The words of an HTML text, without its tags. */
export const plainText = (html: string | null | undefined) => plainWords((html ?? '').replace(/<[^>]*>/g, '')).trim()

/** The same for HTML: what would be read as a tag stays written out. Views know a few entities only. */
export const readableHtml = (html: string) =>
  html.replace(entities, entity => {
    const one = character(entity)
    return markup[one] ?? one
  })

/** The addresses of the pictures in an HTML text, in whichever quotes they stand. */
export const picturesIn = (html: string | null | undefined) =>
  [...(html ?? '').matchAll(/<img[^>]*?\ssrc\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/gi)]
    .map(([, double, single, bare]) => plainWords(double ?? single ?? bare).trim())
    .filter(address => /^(https?:\/)?\/./i.test(address))
