import { lights, n, painter, type Light, type Painter } from '../painter'
import { food } from './food'
import { course } from './landscape'
import { person } from './person'
import { gear, range, sight, simulator, town } from './sights'
import { hotel, room } from './stay'

/** The first word that a name contains sets the subject; everything else in the name only varies it. */
const subjects: [RegExp, (p: Painter, light: Light) => string][] = [
  [/room/, room],
  [/hotel/, hotel],
  [/food/, food],
  [/person/, person],
  [/range/, range],
  [/simulator/, simulator],
  [/gear/, gear],
  [/town/, town],
  [/sight/, sight],
  [/./, course],
]

/**
 * Draws a picture like a photograph: the same one for the same name. `aside` moves the subject, in parts of the width.
 */
export function scene(name: string, w: number, h: number, aside = 0) {
  // A wide picture is a strip of a fuller one.
  const full = Math.max(h, w / 2.1)
  const top = n((full - h) * 0.55)
  const p = painter(name, w, full)
  p.aside = aside
  const light = lights[Object.keys(lights).find(time => name.includes(time)) ?? p.pick(Object.keys(lights))]
  const [, draw] = subjects.find(([word]) => word.test(name))!
  const body = draw(p, light)
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 ${top} ${w} ${h}" width="${w}" height="${h}"` +
    ` preserveAspectRatio="xMidYMid slice"><defs>${p.defs}</defs>${body}</svg>`
  )
}
