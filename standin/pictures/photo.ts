import { scene } from './drawing/scene'
import { photograph } from './library'
import { escape, n, painter, type Painter } from './painter'
import { colours, emblem, font, mark, svg, words } from './signs'

/** A photograph of any size. `title` and `sub` are printed on it, as advertisements have them. */
export function photo(name: string, w = 750, h = 420, title = '', sub = '') {
  const p = painter(name, w, h, 'w')
  return svg(w, h, backdrop(name, w, h, !!title) + (title && printed(p, h, title, sub)), p.defs)
}

function backdrop(name: string, w: number, h: number, titled: boolean) {
  // The photographs are three by two. What stands upright, and people in a wide strip, are drawn for their size.
  const strip = /person/.test(name) && w > h * 1.3
  if (strip || h > w * 1.15) return scene(name, w, h, strip && titled ? 0.18 : 0)
  // Words stand at the left, so a plate moves over to the right.
  const [more, up] = titled && /food/.test(name) ? [1.36, 0.18] : [1, 0]
  const data = photograph(name).toString('base64')
  return (
    `<image href="data:image/webp;base64,${data}" y="${n(-h * up)}" width="${n(w * more)}" height="${n(h * more)}" ` +
    `preserveAspectRatio="xMidYMid slice"/>`
  )
}

/** A tall picture with a title and lines that are ticked off, as guides and invitations have them. */
export function poster(name: string, w: number, h: number, [title, ...lines]: string[]) {
  const p = painter(name, w, h, 'o')
  const [head, step] = [h * 0.16, Math.min(84, (h * 0.42) / Math.max(1, lines.length))]
  const over =
    p.box(
      0,
      0,
      w,
      h,
      p.down(['#0d1f18', 0, 0.62], ['#0d1f18', 0.5, 0.5], ['#0d1f18', 0.85, 0.12], ['#0d1f18', 1, 0.3]),
    ) +
    words(title, w / 2, head, w * 0.86, { size: 60, fill: '#ffffff', weight: 800 }) +
    lines
      .map((line, index) => {
        const y = head + 110 + index * step
        return (
          mark('check-circle-fill', w * 0.12, y - 17, 34, '#e8cf9c') +
          words(line, w * 0.12 + 52, y, w * 0.7, { size: 32, fill: '#ffffff', weight: 400, anchor: 'start' })
        )
      })
      .join('')
  return laidOver(photo(name, w, h), p.defs, over)
}

/** Four entries at the right of a photograph, where the page has its tap areas: 130 high each, from 6 on. */
export function links(name: string, w: number, h: number, texts: string[], symbols: string[]) {
  const p = painter(name, w, h, 'o')
  const left = w - 470
  const rows = texts.map((text, index) => {
    const middle = 71 + index * 130
    return (
      p.box(left, middle - 57, 450, 114, '#ffffff', 'rx="20" opacity=".95"') +
      p.oval(left + 66, middle, 36, 36, colours.green) +
      mark(symbols[index], left + 45, middle - 21, 42, '#ffffff') +
      words(text, left + 126, middle, 250, { size: 32, fill: colours.ink, anchor: 'start' }) +
      mark('caret-right', left + 396, middle - 16, 32, colours.faint)
    )
  })
  const shade = p.down(['#0d1f18', 0, 0.35], ['#0d1f18', 1, 0.6])
  const sign = emblem(50, 200, 150) + words('Tellmoor', 125, 400, 190, { size: 34, fill: '#ffffff' })
  return laidOver(photo(name, w, h), p.defs, p.box(0, 0, w, h, shade) + sign + rows.join(''))
}

/** A package with its button, whose foot is `foot` above that of the picture, as the page's tap area is. */
export function sale(name: string, w: number, h: number, [title, sub, button]: string[], foot: number) {
  const p = painter(name, w, h, 'o')
  const over =
    p.box(w / 2 - 175, h - foot - 74, 350, 74, colours.action, 'rx="37"') +
    words(button, w / 2, h - foot - 37, 320, { size: 32, fill: '#ffffff' })
  return laidOver(photo(name, w, h, title, sub), p.defs, over)
}

/** Packages by city and length of the trip, where the page has its twelve tap areas. */
export function sales(name: string, w: number, h: number, [title, sub, ...cities]: string[]) {
  const p = painter(name, w, h, 'o')
  const cell = (text: string, x: number, y: number, fill: string) =>
    words(text, x, y, 96, { size: 24, fill, weight: 400 })
  const rows = cities.map((city, row) => {
    const y = h - [310, 262, 214, 166][row] - 18
    const lengths = ['2球', '3球', '4球'].map((text, column) => {
      const x = [265, 405, 525][column]
      return p.box(x, y - 18, 100, 36, '#ffffff', 'rx="18"') + cell(text, x + 50, y, colours.action)
    })
    return cell(city, 180, y, '#ffffff') + lengths.join('')
  })
  const ground = p.box(105, h - 372, 540, 230, '#0d1f18', 'rx="20" opacity=".6"')
  return laidOver(photo(name, w, h, title, sub), p.defs, ground + rows.join(''))
}

/** The golden egg, with two buttons and a link where the page has its tap areas. */
export function egg(name: string, w: number, h: number, [title, share, score, rules]: string[]) {
  const p = painter(name, w, h, 'o')
  const over =
    p.box(0, 0, w, h, p.down(['#0d1f18', 0, 0.6], ['#0d1f18', 1, 0.5])) +
    words(title, w / 2, 92, w * 0.8, { size: 58, fill: '#ffffff', weight: 800 }) +
    p.oval(130, 236, 62, 80, '#e8cf9c') +
    p.box(256, 162, 234, 58, colours.action, 'rx="29"') +
    words(share, 373, 191, 200, { size: 28, fill: '#ffffff' }) +
    p.oval(w - 71, 247, 57, 57, '#e8cf9c') +
    words(score, w - 71, 247, 90, { size: 26, fill: colours.brown }) +
    words(rules, w - 20, 402, 151, { size: 24, fill: '#ffffff', weight: 400, anchor: 'end' })
  return laidOver(photo(name, w, h), p.defs, over)
}

/**
 * The rules of a game on a very tall picture, one white panel a rule. The page lays a button under the photograph and a
 * link between the fifth and the sixth panel.
 */
export function rulesOf(name: string, w: number, h: number, [title, ...rules]: string[]) {
  const top = 1000
  const panels = rules.map((rule, index) => {
    const [head, ...lines] = rule.split(';').map(text => text.trim())
    const y = index < 5 ? 1210 + index * 600 : 4400 + (index - 5) * 600
    return (
      `<rect x="40" y="${y}" width="${w - 80}" height="540" rx="32" fill="#ffffff"/>` +
      words(String(index + 1), 112, y + 100, 80, { size: 76, fill: colours.gold, weight: 800 }) +
      words(head, 176, y + 100, 460, { size: 52, fill: colours.ink, anchor: 'start' }) +
      lines
        .map((line, place) => {
          const middle = y + 230 + place * 96
          return (
            mark('check-circle-fill', 88, middle - 22, 44, colours.green) +
            words(line, 154, middle, 500, { size: 36, fill: colours.ink, weight: 400, anchor: 'start' })
          )
        })
        .join('')
    )
  })
  const picture = photo(name, w, top).replace('<svg ', '<svg y="0" ')
  const over = words(title, w / 2, 420, w * 0.8, { size: 96, fill: '#ffffff', weight: 800 })
  return svg(w, h, `<rect width="${w}" height="${h}" fill="#123a29"/>${picture}${over}${panels.join('')}`)
}

const laidOver = (picture: string, defs: string, body: string) =>
  picture.replace(/<\/svg>$/, `<defs>${defs}</defs>${body}</svg>`)

/** What a pop-up offers, with the picture of a button at its foot. */
export function offer(name: string, w: number, h: number, [label, title, sub, button]: string[]) {
  const p = painter(name, w, h, 'o')
  const round = p.def('clipPath', '', `<rect width="${w}" height="${h}" rx="32"/>`)
  const picture = photo(name, w, h)
  const body =
    p.box(0, 0, w, h, p.down(['#0d1f18', 0, 0.3], ['#0d1f18', 0.4, 0.25], ['#0d1f18', 1, 0.86])) +
    p.box(w / 2 - 110, h * 0.36, 220, 52, '#e8cf9c', 'rx="26"') +
    words(label, w / 2, h * 0.36 + 26, 190, { size: 28, fill: colours.brown }) +
    words(title, w / 2, h * 0.54, w * 0.86, { size: 58, fill: '#ffffff', weight: 800 }) +
    words(sub, w / 2, h * 0.64, w * 0.8, { size: 28, fill: '#f3ead6', weight: 400 }) +
    p.box(w / 2 - 180, h * 0.76, 360, 92, colours.action, 'rx="46"') +
    words(button, w / 2, h * 0.76 + 46, 300, { size: 36, fill: '#ffffff' })
  return svg(w, h, `<g clip-path="url(#${round})">${picture}${body}</g>`, p.defs)
}

/** White words on a shade that leaves the subject free. */
function printed(p: Painter, h: number, title: string, sub: string) {
  const { w } = p
  const tall = w < h * 1.3
  // Page heads are as wide as the screen: their words stand below the way back.
  const head = tall && w === 750
  const size = tall
    ? Math.min(w * 0.115, (w * 0.84) / title.length) * (head ? 0.85 : 1)
    : Math.max(30, Math.min(h * 0.2, (w * 0.8) / title.length))
  const small = Math.max(22, size * 0.6)
  const foot = head ? 270 : tall ? size * 1.9 : h * (w === 750 && h > 400 ? 0.6 : 0.5)
  const line = (text: string, y: number, px: number, weight: number) =>
    `<text x="${n(size * 0.8)}" y="${n(y)}" font-size="${n(px)}" font-weight="${weight}" fill="#fff" ` +
    `font-family="${font}">${escape(text)}</text>`
  const shade = (tall ? p.down : p.across)(
    ['#0d1f18', 0, 0.74],
    ['#0d1f18', tall ? 0.3 : 0.45, 0.42],
    ['#0d1f18', tall ? 0.55 : 0.85, 0],
  )
  return p.box(0, 0, w, h, shade) + line(title, foot, size, 700) + line(sub, foot + small * 1.6, small, 400)
}
