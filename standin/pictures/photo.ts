import { food } from './food'
import { course } from './landscape'
import { escape, lights, n, painter, type Light, type Painter } from './painter'
import { person } from './person'
import { hotel, room } from './stay'

/** The first word that a name contains sets the subject; everything else in the name only varies it. */
const subjects: [RegExp, (p: Painter, light: Light) => string][] = [
  [/room|suite|房/, room],
  [/hotel|resort|酒店/, hotel],
  [/food|dish|meal|餐|美食/, food],
  [/person|people|avatar|coach|head|人/, person],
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
