import { FilterXSS, safeAttrValue } from 'xss'
import { readableHtml } from './entities'

/** How a page wants the backend's HTML to look. Its class names are styled in look/pieces.scss or by the page. */
export interface RichLook {
  /** Class of each paragraph, such as "rich-p". */
  p?: string
  /** Class of each span. */
  span?: string
  /** Class of each picture. */
  img?: string
  /** Pictures fill the width of the text, or keep their own size where there is room. */
  pictures?: 'fill' | 'fit'
  /** Each paragraph starts two characters in. */
  indent?: boolean
  /** Paragraphs that start with a short plain text, such as the line under a picture, get the class "rich-font". */
  captions?: boolean
  /** Takes line breaks out, for texts of one line. */
  oneLine?: boolean
  /** Class names of the backend's own that the page has a look for. */
  keep?: string[]
}

const tags =
  'a abbr article b big blockquote br caption center code col colgroup dd del div dl dt em font footer h1 h2 h3 h4 h5 ' +
  'h6 header hr i img ins li mark ol p pre q s section small span strong sub sup table tbody td tfoot th thead tr u ul'

const attributes: Record<string, string[]> = {
  a: ['href'],
  img: ['src', 'alt', 'width'],
  td: ['colspan', 'rowspan', 'width'],
  th: ['colspan', 'rowspan', 'width'],
}

const styles =
  'background-color border border-bottom border-collapse border-color border-left border-radius border-right border-style ' +
  'border-top border-width color display float font-size font-style font-weight letter-spacing line-height list-style-type ' +
  'margin margin-bottom margin-left margin-right margin-top max-width padding padding-bottom padding-left padding-right ' +
  'padding-top text-align text-decoration text-indent vertical-align white-space width word-break'

/** No addresses and no quotes: the views read an entity's ";" as the end of a style. */
const plainValue = /^(?!.*(url|expression)\s*\()[^"'&]*$/is
/** A tag, and whether a caption follows it: words without blanks or full stops up to the next tag. */
const tagBefore = /<(\w+)([^>]*)>(?=([\u4e00-\u9fa5A-Za-z\d、“”·"（）\-,.:]+<)?)/g

const words = (text: string) => text.split(' ')

/** Only web addresses, as the views want them: they do not decode entities. */
function webAddress(text: string) {
  const address = text.trim().replaceAll('&amp;', '&').replace(/^\/\//, 'https://')
  return /^(https?:\/)?\/[^/]/i.test(address) ? address.replace(/["<>`\\\s]/g, encodeURIComponent) : ''
}

let filter: FilterXSS | undefined
/** Made when the first text is drawn: the phone build runs every module at its start. */
const cleaner = () =>
  (filter ??= new FilterXSS({
    whiteList: Object.fromEntries(
      words(tags).map(tag => [tag, ['class', 'style', 'height', ...(attributes[tag] ?? [])]]),
    ),
    css: { whiteList: Object.fromEntries(words(styles).map(name => [name, plainValue])) },
    stripIgnoreTag: true,
    stripIgnoreTagBody: ['script', 'style', 'iframe', 'object', 'title'],
    safeAttrValue: (tag, name, value, css) =>
      name === 'src' || name === 'href' ? webAddress(value) : safeAttrValue(tag, name, value, css),
  }))

/** Makes HTML from the backend safe and gives it the look of the page: the only way into a `<rich-text :nodes>`. */
export function richText(html: string | null | undefined, look: RichLook = {}): string {
  if (!html) return ''
  const { p = '', span = '', img = 'rich-img', keep = [] } = look
  const own: Record<string, string> = { p, span, img }

  let text = readableHtml(cleaner().process(html))
  if (look.oneLine) text = text.replace(/<br[^>]*>/g, '')

  // Every value of the clean text stands in double quotes, without a ">".
  return text.replace(tagBefore, (_, tag: string, rest: string, caption?: string) => {
    const value = (name: string) => rest.match(` ${name}="([^"]*)"`)?.[1] ?? ''
    if (tag === 'img' && !value('src')) return ''
    const classes = words(value('class')).filter(name => keep.includes(name))
    // In an indented text, lines with a style of their own are no captions.
    if (look.captions && caption && tag === 'p' && !(look.indent && rest.trim())) classes.unshift('rich-font')
    const all = {
      class: [own[tag], ...classes].filter(Boolean).join(' '),
      style: styleOf(tag, value('style'), look) + (tag === 'img' ? shape(value('width'), value('height')) : ''),
      ...Object.fromEntries((attributes[tag] ?? []).map(name => [name, value(name)])),
    }
    const written = Object.entries(all).map(([name, value]) => (value ? ` ${name}="${value}"` : ''))
    return `<${tag}${written.join('')}>`
  })
}

/** Keeps the place of a picture that has not loaded, so that the text below does not jump. */
const shape = (width: string, height: string) =>
  Number(width) > 0 && Number(height) > 0 ? `aspect-ratio:auto ${Number(width)}/${Number(height)};` : ''

function styleOf(tag: string, style: string, { pictures, indent }: RichLook) {
  const without = (...names: string[]) =>
    style.replace(/([\w-]+):[^;]*;\s*/g, (one, name) => (names.includes(name) ? '' : one))
  if (tag === 'img' && pictures === 'fit') return without('height') + 'max-width:100%;'
  if (tag === 'img') return (indent ? 'float:left;' : '') + 'width:100%;'
  if (tag === 'table') return without('width', 'max-width')
  return tag === 'p' && indent ? style + 'text-indent:2em;' : style
}
