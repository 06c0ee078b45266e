/*
 * Turns a requested path into a picture: SVG text, the bytes of a photograph, or undefined when
 * nothing fits. A path is first checked and tidied, then its leading folder decides whether it
 * goes to the photographs, to an icon found by its words, or to the app's own pictures. Those are
 * looked up in a table parsed once at load from the text in names, where each line says which
 * drawing function to call and with what. Keys of the table and of the set of plain names are in
 * lower case, so lookups have to be lowered as well.
 */
import { languages } from '../languages'
import { photograph } from './library'
import { names, plain, weatherIcon, wordIcons } from './names'
import {
  band,
  bubble,
  coupon,
  drifting,
  ground,
  hint,
  nothing,
  packet,
  pointer,
  shade,
  steps,
  strip,
  voucher,
  type Ground,
} from './panels'
import { egg, links, offer, photo, poster, rulesOf, sale, sales } from './photo'
import {
  badge,
  bar,
  brand,
  colours,
  disc,
  heading,
  label,
  icon,
  logo,
  pill,
  play,
  rank,
  ring,
  spinner,
  stamp,
  svg,
  tag,
  tool,
  type Colour,
} from './signs'

/** How a line of the table is drawn: its arguments, its words, and width and height where it gives them. */
type Draw = (args: string[], texts: string[], w: number, h: number) => string

/**
 * A missing tone becomes ink, and a name that is not in colours passes through unchanged. That is
 * how a table line can give a colour directly, as home/home_wwc does with #a35200.
 */
const colour = (name = 'ink') => colours[name as Colour] ?? name

/** Grounds take the size of what stands on them. */
const stretched = (picture: string) => picture.replace('<svg ', '<svg preserveAspectRatio="none" ')

/**
 * The keys are the second word of a line in names, so renaming one means changing those lines too.
 * The arguments arrive with the size already taken out, and w and h are 0 where a line gives no
 * size.
 */
const kinds: Record<string, Draw> = {
  logo: () => logo(),
  play: () => play(),
  spinner: () => spinner(),
  clear: () => svg(1, 1, ''),
  emoji: (_, [face]) => svg(48, 48, `<text x="24" y="40" font-size="40" text-anchor="middle">${face}</text>`),
  // A missing size turns into NaN and then undefined, which leaves the choice to icon; "icon
  // gift-fill gold 360" passes 360.
  icon: ([name, tone, size]) => icon(name, colour(tone), Number(size) || undefined),
  // The symbol is white on its disc unless a third word names another colour.
  disc: ([name, tone, ink]) => disc(name, colour(tone), colour(ink ?? 'white')),
  tool: ([name], [text]) => tool(name, text),
  // The place stays a string, and a line with no place, such as home/avtivityTop1129, passes an
  // empty one.
  rank: ([place = '']) => rank(place),
  ring: ([size, tone]) => ring(Number(size), colour(tone)),
  // Stamps have a fixed size of 180 because their lines in the table give none.
  stamp: ([tone], [text]) => stamp(180, colour(tone), text),
  brand: ([tone], [text], w, h) => brand(w, h, colour(tone), text),
  heading: ([tone], texts, w, h) => heading(w, h, colour(tone), texts),
  badge: ([tone], [text = ''], w, h) => badge(w, h, colour(tone), text),
  bar: ([tone], _, w, h) => bar(w, h, colour(tone)),
  label: ([tone], [text], w, h) => label(w, h, colour(tone), text),
  tag: ([tone], [text = ''], w, h) => tag(w, h, colour(tone), text),
  pill: ([tone], [text], w, h) => pill(w, h, colour(tone), text),
  // Turns the 0 of a line without a size into undefined, so that it counts as not given. Most
  // lines of this kind rely on it; kongkong809 sets 600x420.
  empty: ([name], _, w, h) => nothing(name, w || undefined, h || undefined),
  // The word after the tone becomes the name of an option: "faint used" passes { used: true }.
  coupon: ([tone, kind], _, w, h) => stretched(coupon(w, h, colour(tone), { [kind]: true })),
  // The tone goes in as written, without colour(), so a named colour would not be looked up here.
  // The lines give hex values or, for home/youhuiquanbg1231, nothing.
  voucher: ([tone], _, w, h) => stretched(voucher(w, h, tone)),
  packet: (_, [text], w, h) => packet(w, h, text),
  drifting: ([name, tone], _, w, h) => drifting(w, h, name, colour(tone)),
  // The last number is optional and becomes 0 when it is absent: "mist 20" gives 20, "gold" alone
  // gives 0.
  ground: ([kind, round], _, w, h) => stretched(ground(w, h, kind as Ground, Number(round) || 0)),
  // The last argument is true just for the word "top"; without a side it is false.
  shade: ([side], _, w, h) => stretched(shade(w, h, side === 'top')),
  // The two numbers after the size are a position: "532x354 205 108" passes 205 and 108.
  pointer: ([x, y], texts, w, h) => pointer(w, h, Number(x), Number(y), texts),
  bubble: ([inset], texts, w, h) => bubble(w, h, texts, Number(inset) || 0),
  hint: ([name], [text], w, h) => hint(w, h, name, text),
  strip: ([name], [text], w, h) => strip(w, h, name, text),
  band: ([name], texts, w, h) => band(w, h, name, texts),
  steps: (_, texts, w, h) => steps(w, h, texts),
  offer: ([name], texts, w, h) => offer(name, w, h, texts),
  // The number after the scene name is required here, as a missing one would reach sale as NaN.
  sale: ([name, foot], texts, w, h) => sale(name, w, h, texts, Number(foot)),
  sales: ([name], texts, w, h) => sales(name, w, h, texts),
  egg: ([name], texts, w, h) => egg(name, w, h, texts),
  rules: ([name], texts, w, h) => rulesOf(name, w, h, texts),
  // The first word is the scene and the rest are symbols, however many there are; news/vqzd0113
  // gives four symbols and four texts.
  links: ([name, ...symbols], texts, w, h) => links(name, w, h, texts, symbols),
  poster: ([name], texts, w, h) => poster(name, w, h, texts),
  // Takes the first two texts as title and subtitle. Both are undefined for a line without words.
  photo: ([name], [title, sub], w, h) => photo(name, w, h, title, sub),
}

/**
 * Parsed once when the module loads. Blank lines between the groups are dropped, and if a path
 * were listed twice the later line would win.
 */
const table = new Map(
  names
    .split('\n')
    .filter(Boolean)
    .map(line => {
      // The path ends at the first space, so it cannot contain one itself. The key is put in lower
      // case but the rest keeps its case, since the words are shown as they stand: "home/selectZq
      // bar 120x12 action" is stored under "home/selectzq" as "bar 120x12 action".
      const [path] = line.split(' ', 1)
      return [path.toLowerCase(), line.slice(path.length + 1)]
    }),
)

/**
 * Parses the stored part of a table line and calls its drawing function. For example "ground
 * 750x1000 mist 32" ends as the kind ground with the arguments mist and 32, w 750 and h 1000. An
 * undefined locale falls back to zhHans.
 */
function drawn(line: string, locale = 'zhHans') {
  // The colon needs a space on both sides to separate the words, so a time such as 9:00-18:00
  // inside a text survives.
  const [what, said = ''] = line.split(' : ')
  // Splits at single spaces, so a doubled space in a line would add an empty argument and shift
  // the ones after it.
  const [kind, ...args] = what.trim().split(' ')
  // The whole trimmed text between two bars is the key for its translation, including any
  // semicolons, and it is shown as written if the language has no entry. Editing a text in names
  // therefore means editing its key in languages too. The locale itself must exist there once a
  // line has words.
  const texts = said ? said.split('|').map(text => languages[locale][text.trim()] ?? text.trim()) : []
  // The size is recognised by its form, so it may stand anywhere among the arguments.
  const size = args.findIndex(arg => /^\d+x\d+$/.test(arg))
  // splice also removes the size from args; without that the positions read by the functions in
  // kinds would be off by one.
  const [w, h] = size < 0 ? [0, 0] : args.splice(size, 1)[0].split('x').map(Number)
  // The kind must be a key of kinds, otherwise this call throws.
  return kinds[kind](args, texts, w, h)
}

/**
 * Holds the names that may be drawn from their wording alone. ownPicture checks against it before
 * it falls back on wordIcon or a photograph.
 */
const plainNames = new Set(
  plain
    .trim()
    .split('\n')
    .flatMap(line => {
      // The pattern splits at a space and takes a colon before it along, so the first piece is the
      // folder without its colon. "tripCard: add del" yields tripcard/add and tripcard/del, while
      // names in the "." group are stored bare and match in whatever folder they are asked for.
      const [folder, ...own] = line.toLowerCase().split(/:? /)
      return own.map(name => (folder === '.' ? name : `${folder}/${name}`))
    }),
)

/**
 * Matches at the very end of a name and is case-sensitive. It has no g flag, so sharing it between
 * replace and exec carries no state from one call to the next.
 */
const locales = /_(zhHans|zhHant|en|ja|ko)$/

/** An icon by the word in a name. */
function wordIcon(word: string) {
  // The order of wordIcons decides when several patterns fit. The empty array lets the
  // destructuring work when none does; the symbol is then undefined, and so is the result.
  const [, symbol, tone] = wordIcons.find(([known]) => known.test(word)) ?? []
  return symbol && icon(symbol, colour(tone))
}

/** The picture of a name that the app or a record asks for, the same one every time: SVG or a WebP file. */
export function picture(path: string): string | Buffer | undefined {
  // Turns away paths that were put together from missing values, such as icons/undefined.png. The
  // test finds these words anywhere in the path, even inside a longer name.
  if (/undefined|null|NaN|\[object/.test(path)) return undefined
  // Reads size, scene, title and subtitle out of the path itself:
  // printed/750x500/lake-morning/Title/Sub.webp. The subtitle may be empty, the scene and title
  // may not. This must come before the tidying below, which would remove the ending and replace
  // the spaces in the titles.
  const [, w, h, scenery, title, sub] = /^printed\/(\d+)x(\d+)\/([^/]+)\/([^/]+)\/([^/]*)\.\w+$/.exec(path) ?? []
  if (scenery) return photo(scenery, Number(w), Number(h), title, sub)
  const name = path
    .replace(/\.\w+$/, '')
    .replace(/\/{2,}/g, '/')
    .replace(/@\dx$/, '')
    .replaceAll(' ', '_')
  // The first segment is the folder and the remainder keeps its slashes. A name without a slash
  // leaves both undefined and ends as undefined below.
  const [, folder, own] = /^(\w+)\/(.+)$/.exec(name) ?? []
  if (folder === 'photos') return photograph(own)
  if (folder === 'icons') return wordIcon(own)
  // The language suffix is cut off for the lookup and passed on separately. Without one the locale
  // is undefined, and drawn uses its default.
  return folder === 'xcx' ? ownPicture(own.replace(locales, ''), locales.exec(own)?.[1]) : undefined
}

/** One of the app's own pictures. */
function ownPicture(name: string, locale?: string) {
  // Lowered to match the keys. The original name is kept beside it because the folder tests below
  // and the photograph use it.
  const known = name.toLowerCase()
  const last = known.replace(/^.*\//, '')
  // The full path is tried first, then its last segment, so a line without a folder, such as
  // loading, serves that name in all folders.
  const line = table.get(known) ?? table.get(last)
  if (line) return drawn(line, locale)
  // Reached when the table has no line for the code: weather2/100 is drawn from its own line,
  // while weather/100 comes here. The pair from weatherIcon fills the symbol and colour arguments
  // of icon, with 120 as the size.
  if (/^weather\d?\//.test(name)) return icon(...weatherIcon(last), 120)
  // The added word puts "sight" into the scene name, and the full name after it keeps the
  // provinces apart.
  if (name.startsWith('home/province/')) return photo(`sight ${name}`, 710, 320)
  // Names that are not listed give undefined instead of a guess. A listed one gets the icon its
  // words suggest, and if no pattern fits, as for hotel/ss/占位图, a photograph chosen by its name.
  return plainNames.has(known) || plainNames.has(last) ? (wordIcon(last) ?? photograph(name)) : undefined
}
