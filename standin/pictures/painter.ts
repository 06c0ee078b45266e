import { seeded } from '../world/seed'

/** What every drawing is made of: colours, chance that repeats itself, and pieces of SVG. */

const rgb = (color: string) => [1, 3, 5].map(at => parseInt(color.slice(at, at + 2), 16))

export const mix = (a: string, b: string, share: number) =>
  '#' +
  rgb(a)
    .map((value, index) =>
      Math.round(value + (rgb(b)[index] - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')

/** Short numbers keep the files small. */
export const n = (value: number) => +value.toFixed(1)

/** Draws several times; `t` runs from 0 to 1. */
export const times = (count: number, draw: (index: number, t: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index, count > 1 ? index / (count - 1) : 0)).join('')

export const escape = (text: string) => text.replace(/[<>&"]/g, letter => `&#${letter.charCodeAt(0)};`)

/** A colour of a gradient, or colour, place and opacity. */
export type Stop = string | [color: string, at?: number, opacity?: number]

export interface Light {
  /** From the top to the horizon. */
  sky: string[]
  haze: string
  sun: string
  /** Far and near. */
  grass: string[]
  tree: string
  /** How low the sun stands. */
  low: number
}

export const lights: Record<string, Light> = {
  morning: {
    sky: ['#5c93c9', '#a9cbe4', '#f2ead8'],
    haze: '#dbe4e4',
    sun: '#fff6dc',
    grass: ['#a3bd6a', '#4f8038'],
    tree: '#2f5533',
    low: 0.5,
  },
  noon: {
    sky: ['#2f78bd', '#78b1dd', '#d5e8f1'],
    haze: '#c5dbe6',
    sun: '#ffffff',
    grass: ['#8fb85a', '#43792f'],
    tree: '#27502c',
    low: 0.2,
  },
  golden: {
    sky: ['#5d83ab', '#e2bd93', '#ffdf9f'],
    haze: '#f0d2a0',
    sun: '#ffe7a6',
    grass: ['#b3bb58', '#4a7a30'],
    tree: '#3a4d25',
    low: 0.8,
  },
  dusk: {
    sky: ['#2e3d68', '#a06f8c', '#f5ad80'],
    haze: '#c89391',
    sun: '#ffc58f',
    grass: ['#87905c', '#35512f'],
    tree: '#26352c',
    low: 1,
  },
}

/**
 * `name` decides every chance, so that a name always gives the same picture. Two painters of one picture need different
 * letters for the ids of their definitions.
 */
export function painter(name: string, w: number, h: number, letter = 'd') {
  let ids = 0
  const { next: random, from: pick } = seeded(name)
  const stops = (list: Stop[]) =>
    list
      .map((stop, index) => {
        const [color, at = index / (list.length - 1), opacity = 1] = typeof stop === 'string' ? [stop] : stop
        return `<stop offset="${at}" stop-color="${color}" stop-opacity="${opacity}"/>`
      })
      .join('')
  const p = {
    name,
    w,
    h,
    defs: '',
    random,
    /** How far the subject makes room for words, as a share of the width. */
    aside: 0,
    between: (a: number, b: number) => a + (b - a) * random(),
    pick,
    /** Puts something among the definitions and gives its id. */
    def(tag: string, attrs: string, body: string) {
      const id = letter + ids++
      p.defs += `<${tag} id="${id}" ${attrs}>${body}</${tag}>`
      return id
    },
    down: (...list: Stop[]) => `url(#${p.def('linearGradient', 'x2="0" y2="1"', stops(list))})`,
    across: (...list: Stop[]) => `url(#${p.def('linearGradient', '', stops(list))})`,
    glow: (...list: Stop[]) => `url(#${p.def('radialGradient', '', stops(list))})`,
    box: (x: number, y: number, width: number, height: number, fill: string, more = '') =>
      `<rect x="${n(x)}" y="${n(y)}" width="${n(width)}" height="${n(height)}" fill="${fill}" ${more}/>`,
    oval: (x: number, y: number, rx: number, ry: number, fill: string, more = '') =>
      `<ellipse cx="${n(x)}" cy="${n(y)}" rx="${n(rx)}" ry="${n(ry)}" fill="${fill}" ${more}/>`,
    path: (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`,
    /** A closed soft shape around x, y; rough 0 is an ellipse. */
    blob(x: number, y: number, rx: number, ry: number, rough = 0.12, corners = 12) {
      const at = Array.from({ length: corners }, (_, index) => {
        const angle = (index / corners) * 2 * Math.PI
        const reach = 1 + p.between(-rough, rough)
        return [x + Math.cos(angle) * rx * reach, y + Math.sin(angle) * ry * reach]
      })
      const half = (a: number[], b: number[]) => `${n((a[0] + b[0]) / 2)} ${n((a[1] + b[1]) / 2)}`
      const bends = at.map((q, index) => `Q${n(q[0])} ${n(q[1])} ${half(q, at[(index + 1) % corners])}`)
      return `M${half(at[corners - 1], at[0])}${bends.join('')}Z`
    },
    soft: (radius: number) =>
      `filter="url(#${p.def(
        'filter',
        'x="-50%" y="-50%" width="200%" height="200%"',
        `<feGaussianBlur stdDeviation="${n(radius)}"/>`,
      )})"`,
  }
  return p
}

export type Painter = ReturnType<typeof painter>
