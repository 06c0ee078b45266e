import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { escape, mix, n, painter } from './painter'

/** The colours of the app's look, and two for services that have their own. */
export const colours = {
  ink: '#1f2421',
  faint: '#8a918b',
  white: '#ffffff',
  action: '#d90f55',
  green: '#1c7048',
  gold: '#c9a25a',
  brown: '#6b4f1d',
  amber: '#e08a1e',
  red: '#d8392f',
  blue: '#2f7fc1',
  wechat: '#2aae67',
  line: '#dfe3de',
  night: '#17352a',
}
export type Colour = keyof typeof colours

export const font = 'PingFang SC,HarmonyOS Sans SC,Noto Sans CJK SC,sans-serif'

export const svg = (w: number, h: number, body: string, defs = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${n(w)} ${n(h)}" width="${n(w)}" height="${n(h)}">` +
  `${defs && `<defs>${defs}</defs>`}${body}</svg>`

const icons = fileURLToPath(new URL('../../node_modules/@phosphor-icons/core/assets', import.meta.url))
const known = new Map<string, string>()

/** The shapes of an icon on a field of 256 by 256. */
function shapes(name: string) {
  let found = known.get(name)
  if (found === undefined) {
    const kind = /-(fill|duotone|bold|light)$/.exec(name)?.[1] ?? 'regular'
    const text = readFileSync(join(icons, kind, `${name}.svg`), 'utf8')
    found = text.replace(/^<svg[^>]*>|<\/svg>\s*$/g, '')
    known.set(name, found)
  }
  return found
}

/** An icon somewhere on a picture. */
export const mark = (name: string, x: number, y: number, size: number, colour: string, more = '') =>
  `<g transform="translate(${n(x)} ${n(y)}) scale(${(size / 256).toFixed(4)})" fill="${colour}" ${more}>${shapes(name)}</g>`

/** Roughly how wide a text is, in parts of its size. */
const widthOf = (text: string) =>
  [...text].reduce(
    (sum, letter) => sum + (/[\u2e80-\uffff]/.test(letter) ? 1 : /[ilj.,:·1 ]/.test(letter) ? 0.32 : 0.6),
    0,
  )

interface Line {
  size: number
  fill: string
  weight?: number
  anchor?: 'start' | 'middle' | 'end'
  more?: string
}

/** A line of text around the height `y`, made smaller where it would not fit into `room`. */
export function words(text: string, x: number, y: number, room: number, line: Line) {
  const size = Math.min(line.size, room / Math.max(1, widthOf(text)))
  return (
    `<text x="${n(x)}" y="${n(y + size * 0.36)}" font-family="${font}" font-size="${n(size)}" fill="${line.fill}" ` +
    `font-weight="${line.weight ?? 700}" text-anchor="${line.anchor ?? 'middle'}" ${line.more ?? ''}>${escape(text)}</text>`
  )
}

export const icon = (name: string, colour: string, size = 96) => svg(size, size, mark(name, 0, 0, size, colour))

/** A light icon on a round ground. */
export const disc = (name: string, ground: string, colour = '#ffffff', size = 120) =>
  svg(
    size,
    size,
    `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="${ground}"/>` +
      mark(name, size * 0.22, size * 0.22, size * 0.56, colour),
  )

/** The app's own sign: a ball on its tee before a flag. */
export function emblem(x: number, y: number, size: number, ground = colours.green, light = '#ffffff') {
  const at = (value: number) => n((value * size) / 100)
  return (
    `<g transform="translate(${n(x)} ${n(y)})"><circle cx="${at(50)}" cy="${at(50)}" r="${at(50)}" fill="${ground}"/>` +
    `<circle cx="${at(50)}" cy="${at(50)}" r="${at(45)}" fill="none" stroke="${colours.gold}" stroke-width="${at(1.6)}"/>` +
    `<path d="M${at(17)} ${at(73)}Q${at(50)} ${at(56)} ${at(83)} ${at(73)}Q${at(70)} ${at(91)} ${at(50)} ${at(91)}Q${at(30)} ${at(91)} ${at(17)} ${at(73)}Z" fill="${mix(ground, '#8fc46a', 0.45)}"/>` +
    `<rect x="${at(56)}" y="${at(18)}" width="${at(2.6)}" height="${at(50)}" rx="${at(1.3)}" fill="${light}"/>` +
    `<path d="M${at(58.6)} ${at(19)}L${at(80)} ${at(27)}L${at(58.6)} ${at(36)}Z" fill="${colours.gold}"/>` +
    `<path d="M${at(34)} ${at(63)}h${at(10)}l${at(-2)} ${at(4)}l${at(-2)} ${at(14)}h${at(-2)}l${at(-2)} ${at(-14)}Z" fill="${colours.gold}"/>` +
    `<circle cx="${at(39)}" cy="${at(52)}" r="${at(12)}" fill="${light}"/>` +
    [
      [35, 48],
      [41, 46],
      [44, 52],
      [38, 54],
      [33, 55],
    ]
      .map(([cx, cy]) => `<circle cx="${at(cx)}" cy="${at(cy)}" r="${at(1.3)}" fill="${mix(ground, light, 0.72)}"/>`)
      .join('') +
    '</g>'
  )
}

export const logo = (size = 200) => svg(size, size, emblem(0, 0, size))

/** The sign with the name beside it. */
export function brand(w: number, h: number, colour: string, name = 'Tellmoor高球联盟') {
  return svg(
    w,
    h,
    emblem(0, 0, h) + words(name, h * 1.25, h / 2, w - h * 1.3, { size: h * 0.72, fill: colour, anchor: 'start' }),
  )
}

/** Words alone, as a heading; a second line is smaller. */
export function heading(w: number, h: number, colour: string, [title, sub]: string[]) {
  const first = sub ? h * 0.38 : h / 2
  return svg(
    w,
    h,
    words(title, w / 2, first, w * 0.96, { size: h * (sub ? 0.5 : 0.78), fill: colour, weight: 800 }) +
      (sub ? words(sub, w / 2, h * 0.82, w * 0.96, { size: h * 0.24, fill: colour, weight: 400 }) : ''),
  )
}

/** A filled label with words. */
export function badge(w: number, h: number, colour: string, text: string) {
  const p = painter(text, w, h)
  const ground = p.across(mix(colour, '#ffffff', 0.12), colour)
  const ink = colour === colours.gold ? colours.brown : '#ffffff'
  return svg(
    w,
    h,
    `<path d="M0 0H${n(w - h * 0.3)}Q${w} 0 ${w} ${n(h * 0.3)}V${n(h * 0.7)}Q${w} ${h} ${n(w - h * 0.3)} ${h}H0Z" fill="${ground}"/>` +
      (text
        ? words(text, w / 2, h / 2, w * 0.84, { size: h * 0.5, fill: ink })
        : mark('golf-fill', h * 0.2, h * 0.2, h * 0.6, mix(ink, colour, 0.25))),
    p.defs,
  )
}

/** A round rubber stamp. */
export const stamp = (size: number, colour: string, text: string) =>
  svg(
    size,
    size,
    `<g transform="rotate(-16 ${size / 2} ${size / 2})" opacity=".82">` +
      [0.47, 0.4]
        .map(
          (r, index) =>
            `<circle cx="${size / 2}" cy="${size / 2}" r="${n(size * r)}" fill="none" stroke="${colour}" stroke-width="${n(size * (index ? 0.012 : 0.03))}"/>`,
        )
        .join('') +
      words(text, size / 2, size / 2, size * 0.7, { size: size * 0.24, fill: colour, weight: 800 }) +
      mark('star-fill', size * 0.44, size * 0.17, size * 0.12, colour) +
      mark('star-fill', size * 0.44, size * 0.7, size * 0.12, colour) +
      '</g>',
  )

/** A medal with a rank. */
export function rank(place: string, size = 80) {
  const tone = { 1: '#e0a92e', 2: '#9aa7b3', 3: '#c07d4a' }[place] ?? colours.green
  return svg(
    size,
    size,
    `<path d="M${size * 0.12} 0H${size * 0.88}V${size}L${size / 2} ${size * 0.8}L${size * 0.12} ${size}Z" fill="${tone}"/>` +
      (place
        ? words(place, size / 2, size * 0.4, size * 0.7, { size: size * 0.46, fill: '#ffffff', weight: 800 })
        : ''),
  )
}

/** The same without a point, as a soft label inside a card. */
export const tag = (w: number, h: number, colour: string, text: string) =>
  svg(
    w,
    h,
    `<rect x="${n(w * 0.04)}" y="${n(h * 0.14)}" width="${n(w * 0.92)}" height="${n(h * 0.72)}" rx="6" fill="${mix(colour, '#ffffff', 0.88)}"/>` +
      words(text, w / 2, h / 2, w * 0.8, { size: h * 0.4, fill: colour, weight: 400 }),
  )

/** A small tag at the right of a larger field. */
export const label = (w: number, h: number, colour: string, text: string) =>
  svg(
    w,
    h,
    `<rect x="${n(w * 0.14)}" y="${n(h * 0.2)}" width="${n(w * 0.72)}" height="${n(h * 0.56)}" rx="6" fill="${mix(colour, '#ffffff', 0.88)}"/>` +
      words(text, w / 2, h * 0.48, w * 0.64, { size: h * 0.32, fill: colour, weight: 400 }),
  )

/** A round button with words, for places where a picture stands for a button. */
export const pill = (w: number, h: number, colour: string, text: string) =>
  svg(
    w,
    h,
    `<rect width="${w}" height="${h}" rx="${h / 2}" fill="${mix(colour, '#ffffff', 0.88)}"/>` +
      words(text, w / 2, h / 2, w * 0.8, { size: h * 0.4, fill: colour === colours.gold ? colours.brown : colour }),
  )

/** A button of the column that floats over a page: an icon over its name. */
export const tool = (name: string, text: string) =>
  svg(
    112,
    112,
    `<circle cx="56" cy="57" r="52" fill="#1f2421" opacity=".1"/><circle cx="56" cy="55" r="52" fill="#ffffff"/>` +
      mark(name, 34, 17, 44, colours.ink) +
      words(text, 56, 77, 84, { size: 21, fill: colours.ink, weight: 400 }),
  )

/** A plain shape to put words on, or an underline. */
export const bar = (w: number, h: number, colour: string) => {
  const p = painter(colour, w, h)
  return svg(
    w,
    h,
    p.box(0, 0, w, h, p.across(mix(colour, '#ffffff', 0.14), colour), `rx="${n(Math.min(h / 2, 20))}"`),
    p.defs,
  )
}

/** Plays a video when it is tapped. */
export const play = () =>
  svg(
    120,
    120,
    `<circle cx="60" cy="60" r="56" fill="#14211a" opacity=".55"/><circle cx="60" cy="60" r="55" fill="none" stroke="#fff" stroke-width="4"/>` +
      mark('play-fill', 33, 30, 60, '#ffffff'),
  )

export const spinner = () =>
  svg(
    96,
    96,
    `<circle cx="48" cy="48" r="34" fill="none" stroke="${colours.line}" stroke-width="8"/><path d="M48 14a34 34 0 0 1 34 34" fill="none" stroke="${colours.green}" stroke-width="8" stroke-linecap="round"><animateTransform attributeName="transform" type="rotate" from="0 48 48" to="360 48 48" dur="1s" repeatCount="indefinite"/></path>`,
  )

export const ring = (size: number, colour: string) =>
  svg(
    size,
    size,
    `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2 - 4}" fill="none" stroke="${colour}" stroke-width="7"/>`,
  )
