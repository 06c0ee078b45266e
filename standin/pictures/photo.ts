import { food } from './food'
import { course } from './landscape'
import { escape, lights, n, painter, type Light, type Painter } from './painter'
import { person } from './person'
import { gear, range, sight, simulator, town } from './sights'
import { colours, mark, svg, words } from './signs'
import { hotel, room } from './stay'

/** The first word that a name contains sets the subject; everything else in the name only varies it. */
const subjects: [RegExp, (p: Painter, light: Light) => string][] = [
  [/room|suite|房/, room],
  [/hotel|resort|酒店/, hotel],
  [/food|dish|meal|餐|美食/, food],
  [/person|people|avatar|coach|head|人/, person],
  [/range/, range],
  [/simulator/, simulator],
  [/gear/, gear],
  [/town/, town],
  [/sight/, sight],
  [/./, course],
]

/** A picture like a photograph. `title` and `sub` are printed on it, as advertisements have them. */
export function photo(name: string, w = 750, h = 420, title = '', sub = '') {
  // A wide picture is a strip of a fuller one.
  const scene = Math.max(h, w / 2.1)
  const top = n((scene - h) * 0.55)
  const p = painter(name, w, scene)
  if (title && w > h * 1.3) p.aside = 0.18
  const light = lights[Object.keys(lights).find(time => name.includes(time)) ?? p.pick(Object.keys(lights))]
  const [, draw] = subjects.find(([word]) => word.test(name)) ?? subjects.at(-1)!
  const body = draw(p, light)
  const words = title && printed(p, top, h, title, sub)
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 ${top} ${w} ${h}" width="${w}" height="${h}"` +
    ` preserveAspectRatio="xMidYMid slice"><defs>${p.defs}</defs>${body}${words}</svg>`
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
  const inner = picture.replace(/^<svg/, '<svg x="0" y="0"')
  return svg(w, h, `<g clip-path="url(#${round})">${inner}${body}</g>`, p.defs)
}

/** White words on a shade that leaves the subject free. */
function printed(p: Painter, top: number, h: number, title: string, sub: string) {
  const { w } = p
  const tall = w < h * 1.3
  const size = tall ? w * 0.115 : Math.max(30, Math.min(h * 0.2, (w * 0.8) / title.length))
  const small = Math.max(22, size * 0.6)
  const foot = top + (tall ? size * 1.9 : h * 0.5)
  const line = (text: string, y: number, px: number, weight: number) =>
    `<text x="${n(size * 0.8)}" y="${n(y)}" font-size="${n(px)}" font-weight="${weight}" fill="#fff" ` +
    `font-family="PingFang SC,Noto Sans CJK SC,sans-serif">${escape(text)}</text>`
  const shade = (tall ? p.down : p.across)(
    ['#0d1f18', 0, 0.74],
    ['#0d1f18', tall ? 0.3 : 0.45, 0.42],
    ['#0d1f18', tall ? 0.55 : 0.85, 0],
  )
  return p.box(0, top, w, h, shade) + line(title, foot, size, 700) + line(sub, foot + small * 1.6, small, 400)
}
