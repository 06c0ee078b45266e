/*
 * Builds decorative panels for pages as complete SVG strings, laid out from the width and height
 * that the caller passes. Plain shapes are written as path text, icons come from `mark` and fitted
 * text from `words`. Where a panel needs gradients, a clip or scattered positions, it makes its
 * own painter, draws through it and hands `p.defs` to `svg` after the body. Nothing is carried
 * from one call to the next here; the only shared data is the fixed colour table behind `ground`.
 */
import { mix, n, painter, times, type Painter } from './painter'
import { colours, mark, svg, words } from './signs'

/** What stands where a list is empty. */
export function nothing(name: string, w = 360, h = 300) {
  // Everything is scaled from the height, and the width only moves the centre: at 360 by 300 the
  // size is 168 and the cloud starts near x = 15. Below about 1.1 times the height in width, the
  // cloud would start left of the picture.
  const size = h * 0.56
  return svg(
    w,
    h,
    `<ellipse cx="${w / 2}" cy="${n(h * 0.84)}" rx="${n(size * 0.62)}" ry="${n(h * 0.045)}" fill="#e3e8e1"/>` +
      `<circle cx="${w / 2}" cy="${n(h * 0.46)}" r="${n(size * 0.66)}" fill="#eef2ec"/>` +
      mark(name, (w - size * 0.8) / 2, h * 0.46 - size * 0.4, size * 0.8, '#9fb0a4') +
      mark('sparkle-fill', w / 2 + size * 0.62, h * 0.1, size * 0.16, '#cfd9cd') +
      mark('cloud-fill', w / 2 - size * 0.98, h * 0.14, size * 0.3, '#e0e7de'),
  )
}

/** A coupon without its words: the amount stands left of the tear line. */
export function coupon(w: number, h: number, colour: string, { used = false, mirrored = false } = {}) {
  const p = painter(colour, w, h)
  // A used coupon takes fixed greys for its ground, while `tone` still tints the tear line and the
  // golf mark, so both have to switch together.
  const tone = used ? '#c9cdc8' : colour
  const ground = used
    ? p.across('#eceeeb', '#f6f7f5')
    : p.across(mix(tone, '#ffffff', 0.78), mix(tone, '#ffffff', 0.93))
  // At 700 by 200 the tear is at x = 217 and the notch radius is 15. The top edge runs to 202,
  // bites a half circle down into the paper and goes on from 232; the bottom edge does the same on
  // its way back. The dashes start at 27, clear of the bite.
  const tear = w * 0.31
  const notch = h * 0.075
  // Mirroring maps x to w - x, which moves a tear at 217 in a width of 700 to 483. It turns the
  // whole group, so words added inside it would read backwards.
  return svg(
    w,
    h,
    `<g ${mirrored ? `transform="translate(${w} 0) scale(-1 1)"` : ''}>` +
      `<path d="M20 0H${n(tear - notch)}a${n(notch)} ${n(notch)} 0 0 0 ${n(notch * 2)} 0H${w - 20}a20 20 0 0 1 20 20V${h - 20}a20 20 0 0 1 -20 20H${n(tear + notch)}a${n(notch)} ${n(notch)} 0 0 0 ${n(-notch * 2)} 0H20a20 20 0 0 1 -20 -20V20a20 20 0 0 1 20 -20Z" fill="${ground}"/>` +
      `<path d="M${n(tear)} ${n(notch * 1.8)}V${n(h - notch * 1.8)}" stroke="${mix(tone, '#ffffff', 0.45)}" stroke-width="2" stroke-dasharray="7 7"/>` +
      mark('golf-fill', w - h * 0.62, h * 0.36, h * 0.58, mix(tone, '#ffffff', 0.8)) +
      '</g>',
    p.defs,
  )
}

/** A white voucher whose worth stands on gold, right of the tear line; with a tone of its own, left of it. */
export const voucher = (w: number, h: number, tone = '') => {
  // With a tone the coloured part is a fixed 220 wide and the group is flipped: at w = 700 the
  // tear is drawn at 480 and lands at 220 from the left. Without one, the tear stays at 68% of the
  // width and the right part is gold.
  const [tear, notch, round] = tone ? [w - 220, 12, 20] : [w * 0.68, h * 0.07, 20]
  // The two halves are separate paths that meet at the tear. Each cuts a quarter circle at both of
  // its ends, so together they leave a half-round notch at top and bottom; tear and notch must
  // stay the same in both.
  return svg(
    w,
    h,
    `<g ${tone ? `transform="translate(${w} 0) scale(-1 1)"` : ''}>` +
      `<path d="M${round} 0H${n(tear - notch)}a${n(notch)} ${n(notch)} 0 0 0 ${n(notch)} ${n(notch)}V${n(h - notch)}a${n(notch)} ${n(notch)} 0 0 0 ${n(-notch)} ${n(notch)}H${round}a${round} ${round} 0 0 1 -${round} -${round}V${round}a${round} ${round} 0 0 1 ${round} -${round}Z" fill="#ffffff"/>` +
      `<path d="M${w - round} 0H${n(tear + notch)}a${n(notch)} ${n(notch)} 0 0 1 ${n(-notch)} ${n(notch)}V${n(h - notch)}a${n(notch)} ${n(notch)} 0 0 1 ${n(notch)} ${n(notch)}H${w - round}a${round} ${round} 0 0 0 ${round} -${round}V${round}a${round} ${round} 0 0 0 -${round} -${round}Z" fill="${tone || '#f1e3c9'}"/></g>`,
  )
}

/** A red packet that asks to be opened. */
export function packet(w: number, h: number, text: string) {
  // Some gradients are only requested inside the body below. Arguments are evaluated from left to
  // right, so `p.defs`, passed last, is read after those requests.
  const p = painter(text, w, h)
  const paper = p.down('#f0523f', '#c92a24')
  // The label follows the closing tag of the group and so does not take part in its transform. It
  // starts at 72% of the height and overlaps the packet, which ends at 82%. An empty text leaves
  // the label out.
  return svg(
    w,
    h,
    `<g><animateTransform attributeName="transform" type="rotate" values="0 ${w / 2} ${h};-4 ${w / 2} ${h};4 ${w / 2} ${h};0 ${w / 2} ${h}" keyTimes="0;.08;.16;.24" dur="2.4s" repeatCount="indefinite"/>` +
      p.box(w * 0.16, h * 0.06, w * 0.68, h * 0.76, paper, `rx="${n(w * 0.07)}"`) +
      p.path(
        `M${n(w * 0.16)} ${n(h * 0.2)}Q${w / 2} ${n(h * 0.5)} ${n(w * 0.84)} ${n(h * 0.2)}V${n(h * 0.13)}Q${n(w * 0.84)} ${n(h * 0.06)} ${n(w * 0.77)} ${n(h * 0.06)}H${n(w * 0.23)}Q${n(w * 0.16)} ${n(h * 0.06)} ${n(w * 0.16)} ${n(h * 0.13)}Z`,
        '#f7705b',
      ) +
      p.oval(w / 2, h * 0.4, w * 0.15, w * 0.15, p.down('#ffe6a3', '#e9b54a')) +
      words('￥', w / 2, h * 0.4, w * 0.3, { size: w * 0.17, fill: '#a5521c', weight: 800 }) +
      '</g>' +
      (text
        ? p.box(w * 0.04, h * 0.72, w * 0.92, h * 0.25, p.across('#ffdf94', '#f7b74a'), `rx="${n(h * 0.125)}"`) +
          words(text, w / 2, h * 0.845, w * 0.82, { size: h * 0.14, fill: '#9a2a1a', weight: 800 })
        : ''),
    p.defs,
  )
}

/** Small things that drift over a header: snow, leaves, birds. */
export function drifting(w: number, h: number, name: string, colour: string) {
  const p = painter(name, w, h)
  // The name decides the kind of movement: birds and butterflies come as three and may be larger,
  // other things come one for each 50 units of width, so 15 at w = 750.
  const flies = /bird|butterfly/.test(name)
  return svg(
    w,
    h,
    times(flies ? 3 : Math.ceil(w / 50), () => {
      const size = p.between(0.03, flies ? 0.1 : 0.06) * w
      const [x, y, wait] = [p.between(0, w), p.between(0, h * 0.7), p.between(0, 6)]
      // These offsets animate the outer group, while `mark` keeps the position in a group of its
      // own, so the two add up. Flyers end where they began, which closes the loop; the rest sink
      // from 0.3 heights above their place to 0.9 below it. The negative `begin` puts each one up
      // to six seconds into its run at once, so that they do not set off together.
      const way = flies
        ? `0 0;${n(w * 0.12)} ${n(-h * 0.08)};0 0`
        : `0 ${n(-h * 0.3)};${n(p.between(-30, 30))} ${n(h * 0.9)}`
      return `<g opacity=".85">${mark(name, x, y, size, colour)}<animateTransform attributeName="transform" type="translate" values="${way}" dur="${n(p.between(6, 11))}s" begin="-${n(wait)}s" repeatCount="indefinite"/></g>`
    }),
    p.defs,
  )
}

/** Lines of equal height, as on the plan of a green. */
const contours = (p: Painter, colour: string, opacity: number) =>
  times(2, spot => {
    // The first spot has index 0 and falls near the left edge, the second near the right, which
    // keeps the middle quieter for text.
    const [x, y] = [p.w * (spot ? p.between(0.72, 0.95) : p.between(0.05, 0.3)), p.h * p.between(0.1, 0.7)]
    const size = Math.max(p.w, p.h) * p.between(0.2, 0.32)
    // The outline is made around 0, 0 so that scaling shrinks it towards its own centre before it
    // is moved into place. One outline serves all six lines, and the non-scaling stroke keeps them
    // equally thick.
    const ring = p.blob(0, 0, size, size * 0.62, 0.14, 9)
    return times(6, (_, t) =>
      p.path(
        ring,
        'none',
        `transform="translate(${n(x)} ${n(y)}) scale(${(1 - t * 0.8).toFixed(2)})" stroke="${colour}" stroke-width="2" vector-effect="non-scaling-stroke" opacity="${opacity}"`,
      ),
    )
  })

/**
 * Three gradient stops for each kind, from top to bottom, or from left to right for sand. A new
 * dark kind also has to be listed in `ground`, or its contours are drawn in the brown meant for
 * light ones.
 */
const grounds = {
  gold: ['#d4bb8d', '#e9dcc0', '#f4f5f2'],
  green: ['#17352a', '#1c5a3c', '#2a7a52'],
  dark: ['#151d19', '#1f2c26', '#24352d'],
  white: ['#ffffff', '#ffffff', '#ffffff'],
  paper: ['#ffffff', '#fafbf9', '#f4f5f2'],
  rose: ['#fdeef3', '#fff7f9', '#ffffff'],
  red: ['#b3201f', '#d23a2c', '#ee6a4b'],
  sand: ['#f8f3e9', '#f3e8d2', '#ebdcbd'],
  blue: ['#1c3f73', '#2a63a6', '#79b0dd'],
  mist: ['#e9f3ed', '#f3f8f4', '#ffffff'],
}
export type Ground = keyof typeof grounds

/** A quiet ground for text. */
export function ground(w: number, h: number, kind: Ground, round = 0) {
  const p = painter(`${kind} ${w} ${h}`, w, h)
  const light = !['green', 'dark', 'red', 'blue'].includes(kind)
  // Contours can reach past the edges, so the clip holds them, and the fill, inside the rounded
  // corners.
  const clip = p.def('clipPath', '', `<rect width="${w}" height="${h}" rx="${round}"/>`)
  const fill = kind === 'sand' ? p.across(...grounds[kind]) : p.down(...grounds[kind])
  return svg(
    w,
    h,
    `<g clip-path="url(#${clip})">${p.box(0, 0, w, h, fill)}${contours(p, light ? '#b79a63' : '#ffffff', light ? 0.16 : 0.1)}</g>`,
    p.defs,
  )
}

/** A dark foot or head that lets white words stand on a photograph. */
export function shade(w: number, h: number, top: boolean) {
  const p = painter('shade', w, h)
  // Each stop is a colour, an offset and an opacity. The colour stays the same and only the
  // opacity grows, from clear to 0.72. The tuple type is needed to spread the stops into `p.down`.
  const dark: [string, number, number][] = [
    ['#0d1f18', 0, 0],
    ['#0d1f18', 0.45, 0.12],
    ['#0d1f18', 1, 0.72],
  ]
  // For a head the same box is turned half round its centre, which brings the dense end to the
  // top.
  return svg(w, h, p.box(0, 0, w, h, p.down(...dark), top ? `transform="rotate(180 ${w / 2} ${h / 2})"` : ''), p.defs)
}

/** A hint that points at something on the page. */
export function bubble(width: number, h: number, [title, sub]: string[], inset = 0) {
  const w = width - inset * 2
  // The body takes 90% of the height and the tail the rest: at h = 120 that is 108 and 12. The
  // tail is 36 wide, and its tip stands at 80% of the width left after the inset.
  const [box, tip] = [h * 0.9, w * 0.8]
  return svg(
    width,
    h,
    `<g transform="translate(${inset} 0)"><path d="M24 0H${w - 24}a24 24 0 0 1 24 24V${n(box - 24)}a24 24 0 0 1 -24 24H${n(tip + 18)}l-18 ${n(h - box)}l-18 ${n(box - h)}H24a24 24 0 0 1 -24 -24V24a24 24 0 0 1 24 -24Z" fill="#ffffff"/>` +
      words(title, w / 2, box * (sub ? 0.34 : 0.5), w * 0.86, { size: Math.min(40, h * 0.3), fill: colours.ink }) +
      (sub
        ? words(sub, w / 2, box * 0.66, w * 0.86, { size: Math.min(28, h * 0.2), fill: '#59605b', weight: 400 })
        : '') +
      '</g>',
  )
}

/** A dark bubble below the thing that it is about, which stands in a ring around x, y. */
export const pointer = (w: number, h: number, x: number, y: number, [title, sub]: string[]) => {
  // The tip rises 20 above `top`, to y + 92, just clear of the ring, whose stroke ends at y + 89.
  // For the outline to hold, x has to lie between 40 and w - 40, and h has to be at least y + 160.
  const [r, top] = [86, y + 112]
  return svg(
    w,
    h,
    `<circle cx="${x}" cy="${y}" r="${r}" fill="none" stroke="${colours.action}" stroke-width="6" stroke-dasharray="18 10" stroke-linecap="round"/>` +
      `<path d="M24 ${top}H${x - 16}l16 -20l16 20H${w - 24}a24 24 0 0 1 24 24V${h - 24}a24 24 0 0 1 -24 24H24a24 24 0 0 1 -24 -24V${top + 24}a24 24 0 0 1 24 -24Z" fill="${colours.night}"/>` +
      words(title, w / 2, top + (h - top) * 0.34, w * 0.86, { size: 34, fill: '#ffffff' }) +
      words(sub, w / 2, top + (h - top) * 0.7, w * 0.9, { size: 26, fill: '#dfe7e1', weight: 400 }),
  )
}

/** One line over a page that soon goes away. */
export const hint = (w: number, h: number, name: string, text: string) =>
  svg(
    w,
    h,
    `<rect width="${w}" height="${h}" fill="#14211a" opacity=".78"/>` +
      mark(name, w / 2 - text.length * 15 - 52, h / 2 - 20, 40, '#ffffff') +
      words(text, w / 2 + 12, h / 2, w * 0.7, { size: 30, fill: '#ffffff', weight: 400 }),
  )

/** A wide card that says what the user gets; prices may be written on its lower half. */
export function strip(w: number, h: number, name: string, text: string) {
  // The icon grows with the height up to 72. Above a height of 140 the text moves up to 32%, for
  // example to 64 at h = 200, which frees the lower half; up to 140 it is centred.
  const size = Math.min(72, h * 0.56)
  return svg(
    w,
    h,
    `<rect width="${w}" height="${h}" rx="20" fill="#fdeef3"/>` +
      mark(name, 28, (h - size) / 2, size, colours.action) +
      words(text, 52 + size, h > 140 ? h * 0.32 : h / 2, w * 0.7, { size: 30, fill: colours.ink, anchor: 'start' }),
  )
}

/** A way in across the whole screen: an icon, what goes on and why to look. */
export function band(w: number, h: number, name: string, [title, sub]: string[]) {
  const size = h * 0.46
  // The icon starts at 32, so the text begins 20 after its right edge whatever the height.
  const x = 52 + size
  return svg(
    w,
    h,
    `<rect width="${w}" height="${h}" fill="#173d2c"/>` +
      mark(name, 32, (h - size) / 2, size, colours.gold) +
      words(title, x, h * 0.34, w * 0.7, { size: 30, fill: '#ffffff', anchor: 'start' }) +
      words(sub, x, h * 0.7, w * 0.7, { size: 24, fill: '#d9e4dd', weight: 400, anchor: 'start' }) +
      mark('caret-right', w - 64, (h - 32) / 2, 32, '#ffffff'),
  )
}

/** What happens one after the other. */
export function steps(w: number, h: number, texts: string[]) {
  // Needs at least one text, as the width is divided by their number. Three texts on 600 get 200
  // each, with circles at 100, 300 and 500. The dashed line is drawn first so that the filled
  // circles cover it.
  const wide = w / texts.length
  return svg(
    w,
    h,
    `<rect width="${w}" height="${h}" rx="20" fill="#ffffff"/>` +
      `<path d="M${n(wide / 2)} ${n(h * 0.38)}H${n(w - wide / 2)}" stroke="${colours.line}" stroke-width="4" stroke-dasharray="2 10" stroke-linecap="round"/>` +
      texts
        .map(
          (text, index) =>
            `<circle cx="${n(wide * (index + 0.5))}" cy="${n(h * 0.38)}" r="34" fill="${colours.green}"/>` +
            words(String(index + 1), wide * (index + 0.5), h * 0.38, 40, { size: 34, fill: '#ffffff' }) +
            words(text, wide * (index + 0.5), h * 0.72, wide * 0.9, { size: 26, fill: colours.ink, weight: 400 }),
        )
        .join(''),
  )
}
