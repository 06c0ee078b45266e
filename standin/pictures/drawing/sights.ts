/*
 * Draws the subjects around a golf trip: hills over a river, a town on the water, a practice
 * range, a simulator room and golf gear. Each function takes sizes and random choices from the
 * painter and returns bare markup; shapes used more than once, clips and filters go into the
 * painter's definitions and are referred to by id. The outdoor scenes lay their ground over a
 * shared sky, and the simulator shows a whole course on its screen. What is joined later is
 * painted on top.
 */
import { course, sky, treeShape } from './landscape'
import { mix, n, times, type Light, type Painter } from '../painter'

/** Steep hills in the mist over a river, with a boat. */
export function sight(p: Painter, light: Light) {
  const { w, h, between } = p
  const shore = h * between(0.62, 0.68)
  const { svg } = sky(p, light, shore)
  const far = mix(light.tree, light.haze, 0.75)
  // One range of rounded hills, spread over the width with up to 40 units of shift. Their feet lie
  // 4 below the shore, under the water painted later, and fade into the haze.
  const peaks = (count: number, rise: number, fill: string) =>
    times(count, (_, t) => {
      // For rise 0.34 the heights lie between about 0.20 and 0.39 of the picture, so the ranges
      // overlap unevenly.
      const [x, wide, high] = [t * w + between(-40, 40), between(0.06, 0.12) * w, h * rise * between(0.6, 1.15)]
      const top = shore - high
      return p.path(
        `M${n(x - wide)} ${n(shore + 4)}C${n(x - wide * 0.7)} ${n(top + high * 0.4)} ${n(x - wide * 0.5)} ${n(top)} ${n(x)} ${n(top)}` +
          `S${n(x + wide * 0.75)} ${n(top + high * 0.5)} ${n(x + wide)} ${n(shore + 4)}Z`,
        p.down(mix(fill, light.sky[1], 0.25), fill, mix(fill, light.haze, 0.55)),
      )
    })
  // The ranges go from far to near, each lower and with less haze than the one before: 0.75, 0.5,
  // 0.22. They are stored once because the same hills appear again as a reflection.
  const land = p.def(
    'g',
    '',
    peaks(7, 0.34, far) +
      peaks(6, 0.24, mix(light.tree, light.haze, 0.5)) +
      peaks(9, 0.1, mix(light.tree, light.haze, 0.22)),
  )
  // Keeps the reflection below the shore. Mirrored feet would stick out 4 above it and the blur
  // would spread farther. The clip sits on the outer group, so it is not mirrored itself.
  const clip = p.def('clipPath', '', p.box(0, shore, w, h, '#000'))
  // The boat is the subject here, so it is what aside moves; the hills stay where they are.
  const [x, y, size] = [w * (between(0.3, 0.6) + p.aside), h * between(0.78, 0.86), h * 0.11]
  // All parts are measured from x, y in units of size: shadow, hull, roof, then the figure at the
  // right end with a hat over it.
  const boat =
    p.oval(x, y + size * 0.2, size * 1.7, size * 0.08, '#10251c', 'opacity=".35"') +
    p.path(
      `M${n(x - size * 1.5)} ${n(y - size * 0.08)}Q${n(x)} ${n(y + size * 0.42)} ${n(x + size * 1.6)} ${n(y - size * 0.12)}L${n(x + size * 1.2)} ${n(y + size * 0.2)}H${n(x - size * 1.15)}Z`,
      '#4b3524',
    ) +
    p.path(
      `M${n(x - size * 0.7)} ${n(y)}Q${n(x - size * 0.65)} ${n(y - size * 0.6)} ${n(x)} ${n(y - size * 0.6)}T${n(x + size * 0.7)} ${n(y)}Z`,
      p.across('#b98d55', '#7d5a33'),
    ) +
    p.box(x + size * 1.02, y - size * 0.85, size * 0.16, size * 0.8, '#2b3a45', 'rx="3"') +
    p.path(
      `M${n(x + size * 0.85)} ${n(y - size * 0.84)}h${n(size * 0.5)}l${n(-size * 0.25)} ${n(-size * 0.2)}Z`,
      '#d9bb7c',
    )
  // The mirrored copy is flipped and moved down by twice the shore, so a point 100 above the shore
  // lands 100 below it. The haze band follows both copies and hides the hard line where they meet;
  // the boat comes last and stays clear.
  return (
    svg +
    `<use href="#${land}"/>` +
    p.box(0, shore, w, h - shore, p.down(mix(light.sky[2], '#4f8a86', 0.42), mix(light.sky[0], '#1f5a56', 0.55))) +
    `<g clip-path="url(#${clip})"><use href="#${land}" transform="translate(0 ${n(shore * 2)}) scale(1 -1)" opacity=".35" ${p.soft(h * 0.008)}/></g>` +
    p.box(0, shore - h * 0.09, w, h * 0.16, p.down([light.haze, 0, 0], [light.haze, 0.55, 0.75], [light.haze, 1, 0])) +
    times(34, () =>
      p.oval(between(0, w), between(shore + 10, h), w * between(0.02, 0.07), 1, '#ffffff', 'opacity=".22"'),
    ) +
    boat
  )
}

/** Old houses along the water, with lanterns. */
export function town(p: Painter, light: Light) {
  const { w, h, between } = p
  // The line the houses stand on; walls, trees, quay and reflection are measured from it.
  const foot = h * 0.68
  const { svg } = sky(p, light, foot)
  // A low sun switches the whole town to evening: warm windows and doors, glowing lanterns, darker
  // walls and golden glints on the water.
  const lit = light.low > 0.7
  const [roof, frame] = ['#3d454a', '#6b3a26']
  // A house hangs from its top edge, and its parts are fractions of its width and height, so
  // houses of different sizes keep their build. The roof rises another 0.2 of the height above
  // top.
  const house = (x: number, wide: number, high: number) => {
    const [top, eave] = [foot - high, wide * 0.07]
    const wall = mix(p.pick(['#f1ece0', '#e9dcc3', '#f5f2ea', '#dccfb8']), light.sky[0], lit ? 0.3 : 0.03)
    // Three window bays: a window takes 0.56 of its bay with 0.22 free on either side, which
    // centres it.
    const bay = wide / 3
    // From top to bottom: windows from 0.16 to 0.40 of the height, a beam at 0.5 and the ground
    // floor from 0.6 to 1, which ends exactly on the foot line. The posts follow the ground floor
    // so that they stand in front of it.
    return (
      p.box(x, top, wide, high, p.across(mix(wall, '#ffffff', 0.2), mix(wall, '#2a2320', 0.14))) +
      p.path(
        `M${n(x - eave)} ${n(top + 2)}Q${n(x + wide * 0.1)} ${n(top - high * 0.06)} ${n(x + wide * 0.16)} ${n(top - high * 0.2)}H${n(x + wide * 0.84)}Q${n(x + wide * 0.9)} ${n(top - high * 0.06)} ${n(x + wide + eave)} ${n(top + 2)}Z`,
        p.down(mix(roof, light.sky[1], 0.3), roof),
      ) +
      times(9, (_, t) =>
        p.box(x + wide * (0.14 + t * 0.7), top - high * 0.19, 1.2, high * 0.19, '#20262a', 'opacity=".4"'),
      ) +
      times(3, bayIndex =>
        p.box(
          x + bay * (bayIndex + 0.22),
          top + high * 0.16,
          bay * 0.56,
          high * 0.24,
          lit ? p.down('#ffe0a0', '#eda24c') : p.down('#7f97a0', '#4c626c'),
          `stroke="${frame}" stroke-width="3"`,
        ),
      ) +
      p.box(x, top + high * 0.5, wide, high * 0.045, frame) +
      p.box(
        x + wide * 0.08,
        top + high * 0.6,
        wide * 0.84,
        high * 0.4,
        lit ? p.down('#ffd78c', '#c9782f') : p.down('#8a5a3a', '#4f3122'),
      ) +
      times(4, post => p.box(x + wide * (0.07 + post * 0.28), top + high * 0.56, 4, high * 0.44, frame)) +
      times(2, side => {
        // Two lanterns, equally far from both ends of the house. The glow is four times the
        // lantern's radius and lies beneath it.
        const [lx, ly, r] = [x + wide * (side ? 0.78 : 0.22), top + high * 0.66, high * 0.055]
        return (
          (lit ? p.oval(lx, ly, r * 4, r * 4, p.glow(['#ff9a4d', 0, 0.5], ['#ff9a4d', 1, 0])) : '') +
          p.oval(lx, ly, r * 1.1, r, p.across('#f0533b', '#b5261d')) +
          p.box(lx - 1, ly + r, 2, r, '#e6b04a')
        )
      })
    )
  }
  // The row starts left of the picture, so the first house is cut off and does not begin at the
  // edge.
  let x = -w * 0.04
  let row = ''
  // A house and its gap take 0.182 to 0.262 of the width, so the loop ends after four to six
  // houses, the last one reaching past the right edge or close to it. The eaves are wider than the
  // gap and close it at roof height.
  while (x < w) {
    const wide = w * between(0.17, 0.25)
    row += house(x, wide, h * between(0.26, 0.36))
    x += wide + w * 0.012
  }
  // The row is stored once and shown twice. Drawing it again for the water would pick new sizes
  // and colours, and the reflection would not match.
  const houses = p.def('g', '', row)
  // The water begins below the quay, which is 0.05 of the height deep, and the reflection has to
  // end there.
  const clip = p.def('clipPath', '', p.box(0, foot + h * 0.05, w, h, '#000'))
  const leaf = treeShape(p, 'leaf')
  // The trees come before the houses, which cover their lower parts. The mirrored row moves down
  // by twice the foot line plus 0.08 of the height, so its feet land 0.03 below the upper edge of
  // the water.
  return (
    svg +
    times(
      9,
      (_, t) =>
        `<use href="#${leaf}" color="${mix(light.tree, light.haze, 0.35)}" transform="translate(${n(t * w)} ${n(foot - h * 0.1)}) scale(${(h * between(0.003, 0.0045)).toFixed(2)})"/>`,
    ) +
    `<use href="#${houses}"/>` +
    p.box(0, foot, w, h * 0.05, p.down('#9a9384', '#6d675b')) +
    p.box(
      0,
      foot + h * 0.05,
      w,
      h * 0.3,
      p.down(mix('#41685f', light.sky[1], 0.25), mix('#1e3d3a', light.sky[0], 0.25)),
    ) +
    `<g clip-path="url(#${clip})"><use href="#${houses}" transform="translate(0 ${n(foot * 2 + h * 0.08)}) scale(1 -1)" opacity=".38" ${p.soft(h * 0.008)}/></g>` +
    times(40, () =>
      p.oval(
        between(0, w),
        between(foot + h * 0.07, h),
        w * between(0.015, 0.06),
        1,
        lit ? '#ffd79a' : '#ffffff',
        'opacity=".25"',
      ),
    )
  )
}

/** A practice range from its mats, with boards that tell the distance. */
export function range(p: Painter, light: Light) {
  const { w, h, between } = p
  const horizon = h * 0.42
  const { svg } = sky(p, light, horizon)
  const leaf = treeShape(p, 'leaf')
  const ground = h - horizon
  // From far to near, so that a nearer board covers a farther one. The lists of depths, places and
  // colours below are read by the same index and have to keep this order and length.
  const boards = [200, 150, 100, 50]
  // The bright bands lie at t to the power 1.7, so they are close together in the distance and
  // wide apart near the viewer. The posts at both sides grow and move outwards in the same way.
  // The floor with the mats covers the lower end of the grass and is painted after it.
  return (
    svg +
    times(
      46,
      (_, t) =>
        `<use href="#${leaf}" color="${mix(light.tree, light.haze, 0.42)}" transform="translate(${n(t * w + between(-8, 8))} ${n(horizon + 5)}) scale(${(h * between(0.0012, 0.002)).toFixed(2)})"/>`,
    ) +
    p.box(0, horizon, w, ground, p.down(mix(light.grass[0], light.haze, 0.3), light.grass[0], light.grass[1])) +
    times(7, (_, t) =>
      p.box(0, horizon + ground * 0.72 * t ** 1.7, w, ground * 0.06 * (t + 0.15), '#ffffff', 'opacity=".07"'),
    ) +
    times(2, side =>
      times(5, (_, t) =>
        p.box(
          side ? w - w * 0.16 * t ** 1.5 - 3 : w * 0.16 * t ** 1.5,
          horizon - h * (0.14 + t * 0.22),
          3 + t * 2,
          h * (0.15 + t * 0.5),
          '#3c4a44',
          'opacity=".55"',
        ),
      ),
    ) +
    times(90, () => {
      // The depth ends at 0.72, which is about 0.838 of the picture's height, just above the floor
      // that starts at 0.84. Balls grow with depth, from about 0.85 to 2.7 in half width.
      const depth = between(0.02, 0.72)
      return p.oval(
        between(0.08, 0.92) * w,
        horizon + ground * depth,
        0.8 + depth * 2.6,
        0.7 + depth * 2.1,
        '#ffffff',
        'opacity=".9"',
      )
    }) +
    boards
      .map((metres, index) => {
        // The depths are chosen by eye level, not in proportion to the metres: 200 lies at 0.06 of
        // the ground and 50 at 0.46.
        const depth = [0.06, 0.14, 0.27, 0.46][index]
        // Boards get larger as they come nearer: 0.06 of the height for the farthest, 0.124 for
        // the nearest. The shift by aside is damped to 0.4 of its value.
        const [size, x, y] = [
          h * (0.05 + depth * 0.16),
          w * ([0.62, 0.34, 0.7, 0.26][index] + p.aside * 0.4),
          horizon + ground * depth,
        ]
        // The panel's middle lies 0.88 of size above the ground. The y of a text is its baseline,
        // not its middle, so it is set lower, at 0.68, to bring the digits to the centre.
        return (
          p.box(x - 1.5, y - size * 0.5, 3, size * 0.5, '#59605b') +
          p.box(
            x - size * 0.72,
            y - size * 1.3,
            size * 1.44,
            size * 0.84,
            ['#c8414b', '#2f5a8a', '#e0a92e', '#2f7d51'][index],
            'rx="4"',
          ) +
          `<text x="${n(x)}" y="${n(y - size * 0.68)}" font-size="${n(size * 0.58)}" font-weight="700" fill="#fff" text-anchor="middle" font-family="Arial,sans-serif">${metres}</text>`
        )
      })
      .join('') +
    p.box(0, h * 0.84, w, h * 0.16, p.down('#8f948d', '#6d736d')) +
    times(3, bay => {
      // Three places, 0.34 of the width apart. Each mat widens towards the viewer and ends on the
      // lower edge of the picture; a tray with ten loose balls lies to its right.
      const x = w * (0.04 + bay * 0.34)
      return (
        p.path(
          `M${n(x + w * 0.03)} ${n(h * 0.865)}h${n(w * 0.19)}l${n(w * 0.025)} ${n(h * 0.135)}h${n(-w * 0.24)}Z`,
          p.down('#3f8a4c', '#2c6a3a'),
        ) +
        p.oval(x + w * 0.13, h * 0.915, 5, 5, '#ffffff') +
        p.path(
          `M${n(x + w * 0.25)} ${n(h * 0.88)}h${n(w * 0.055)}l${n(w * 0.008)} ${n(h * 0.08)}h${n(-w * 0.07)}Z`,
          '#3d4440',
        ) +
        times(10, () => p.oval(x + w * between(0.255, 0.3), h * between(0.89, 0.945), 3.4, 3.4, '#f5f5f0'))
      )
    })
  )
}

/** A room with a screen that shows a course. */
export function simulator(p: Painter, light: Light) {
  const { w, h, between } = p
  // The screen, centred with 0.14 of the width on either side. Floor, frame, picture and readings
  // are all set out from these four numbers.
  const [left, top, wide, high] = [w * 0.14, h * 0.1, w * 0.72, h * 0.56]
  const wall = p.pick(['#2b3330', '#322d2b', '#28303a'])
  const wood = p.pick(['#6b4b34', '#4d4640', '#7a5b3e'])
  // The floor starts at the lower corners of the screen and its joints spread to 1.5 times the
  // width at the bottom, which gives the depth. The course is drawn at full size in an inner svg
  // that cuts it to the part from 0.12 to 0.90 of the height and shrinks it to 0.72; both have
  // nearly the same shape, so hardly more is cut off. The readings follow the dark bar they stand
  // on.
  return (
    p.box(0, 0, w, h, p.down(mix(wall, '#000000', 0.3), wall)) +
    p.path(
      `M0 ${h}L${n(left)} ${n(top + high)}H${n(left + wide)}L${w} ${h}Z`,
      p.down(wood, mix(wood, '#ffffff', 0.12)),
    ) +
    times(11, (_, t) =>
      p.path(
        `M${n(left + wide * t)} ${n(top + high)}L${n((t - 0.5) * w * 1.5 + w / 2)} ${h}`,
        'none',
        'stroke="#1b1411" stroke-width="1.5" opacity=".5"',
      ),
    ) +
    p.box(left - 16, top - 12, wide + 32, high + 14, '#121715', 'rx="6"') +
    `<svg x="${n(left)}" y="${n(top)}" width="${n(wide)}" height="${n(high)}" viewBox="0 ${n(h * 0.12)} ${n(w)} ${n(h * 0.78)}" preserveAspectRatio="xMidYMid slice">${course(p, light)}</svg>` +
    p.box(left, top + high * 0.87, wide, high * 0.13, '#0d1512', 'opacity=".6"') +
    [`${Math.round(between(178, 246))} m`, `${Math.round(between(52, 69))} m/s`, `${between(9, 15).toFixed(1)}°`]
      .map(
        (text, index) =>
          `<text x="${n(left + wide * (0.2 + index * 0.3))}" y="${n(top + high * 0.96)}" font-size="${n(h * 0.04)}" font-weight="600" fill="#eaf3ec" text-anchor="middle" font-family="Arial,sans-serif">${text}</text>`,
      )
      .join('') +
    p.path(
      `M${n(w * 0.33)} ${n(h * 0.79)}H${n(w * 0.67)}L${n(w * 0.74)} ${n(h * 0.97)}H${n(w * 0.26)}Z`,
      p.down('#4f9a54', '#2e6f3d'),
    ) +
    p.oval(w * 0.45, h * 0.88, h * 0.013, h * 0.013, '#ffffff') +
    p.oval(w * 0.5, 0, w * 0.4, h * 0.2, p.glow(['#ffe9b8', 0, 0.5], ['#ffe9b8', 1, 0])) +
    times(2, side => {
      // The seats leave 0.02 of the width free at either edge: 0.84 plus their width of 0.14 is
      // 0.98.
      const x = side ? w * 0.84 : w * 0.02
      return (
        p.box(x, h * 0.74, w * 0.14, h * 0.17, p.down('#8a5a3a', '#5a3824'), 'rx="14"') +
        p.box(x + 6, h * 0.68, w * 0.14 - 12, h * 0.12, '#9b6a46', 'rx="12"')
      )
    })
  )
}

/** Clubs and balls laid out on wood or felt. */
export function gear(p: Painter) {
  const { w, h, between } = p
  const felt = p.pick(['#2f5d46', '#7c5a3d', '#39424a', '#b39a76'])
  // Clubs and balls scale with the shorter side, so they keep their shape in square and in wide
  // pictures.
  const size = Math.min(w, h)
  // Heads are drawn in the club's own units, with the lower end of the shaft at 0, 0 and the head
  // reaching to the left. A kind other than driver or putter gets the iron with its seven grooves.
  const head = (kind: string, metal: string) => {
    const shine = p.across(mix(metal, '#ffffff', 0.6), metal, mix(metal, '#0a0f14', 0.5))
    if (kind === 'driver')
      return (
        p.path('M-12 -6C-62 -30 -118 6 -104 48C-92 84 -14 74 2 26Z', shine) +
        p.path('M-90 34C-70 62 -26 56 -8 30', 'none', 'stroke="#fff" stroke-width="3" opacity=".4"')
      )
    if (kind === 'putter') return p.box(-96, 4, 104, 34, shine, 'rx="8"') + p.box(-56, 4, 4, 12, '#fff')
    return (
      p.path('M-6 -8L8 30C-8 56 -54 64 -84 52C-98 44 -88 18 -66 12Z', shine) +
      times(7, line =>
        p.path(
          `M${-70 + line * 4} ${22 + line * 4.4}L${-10 + line} ${12 + line * 4.6}`,
          'none',
          'stroke="#1b2228" stroke-width="1.6" opacity=".55"',
        ),
      )
    )
  }
  const club = (x: number, turn: number, kind: string) => {
    // The club is drawn for a shorter side of 430: 460 gives a scale of 1.07 and 600 gives 1.40.
    const s = size / 430
    const metal = p.pick(['#9fabb5', '#b8bfc4', '#3b4650', '#c2a86b'])
    // The shaft runs from -330 to 6 and the grip from -420 to -290, so they overlap and leave no
    // gap. The head comes last and covers the shaft's end.
    const body =
      p.box(-4, -330, 8, 336, p.across('#e7ebee', '#7d8891')) +
      p.box(-8, -420, 16, 130, p.across('#3a4148', '#14181b'), 'rx="7"') +
      head(kind, metal)
    // The club turns about the lower end of its shaft, and its grip end runs out of the picture at
    // the top. The shadow lies inside the turned group, so its shift to the right and down turns
    // with the club.
    return `<g transform="translate(${n(x)} ${n(h * 0.76)}) rotate(${n(turn)}) scale(${s.toFixed(2)})"><g transform="translate(10 14)" opacity=".3" ${p.soft(6)}>${p.box(-4, -420, 9, 424, '#000')}</g>${body}</g>`
  }
  // The dimples fall in a square of 0.036 either way. Its corners are about 0.051 from the middle,
  // within the ball's radius of 0.056, so the centre of a dimple stays on the ball.
  const ball = (x: number, y: number) =>
    p.oval(x + 5, y + 9, size * 0.062, size * 0.04, '#000', `opacity=".35" ${p.soft(4)}`) +
    p.oval(x, y, size * 0.056, size * 0.056, p.glow(['#ffffff', 0], ['#f4f4ee', 0.6], ['#c9cbc4', 1])) +
    times(14, () =>
      p.oval(
        x + between(-0.036, 0.036) * size,
        y + between(-0.036, 0.036) * size,
        size * 0.006,
        size * 0.005,
        '#aeb3ab',
        'opacity=".5"',
      ),
    )
  // A name such as gear-iron-noon-0 asks for one club; without such a word a set of four is laid
  // out.
  const named = ['driver', 'putter', 'iron'].find(kind => p.name.includes(kind))
  const kinds = named ? [named] : ['driver', 'iron', 'iron', 'putter']
  // A single club lies at 0.58 of the width, turned by 28 degrees. A set starts at 0.3 with steps
  // of 0.19 and fans out from 10 to 22 degrees. The light goes over everything last and darkens
  // the corners.
  return (
    p.box(0, 0, w, h, p.across(mix(felt, '#ffffff', 0.14), felt, mix(felt, '#000000', 0.25))) +
    times(70, () =>
      p.box(
        between(-0.2, 1) * w,
        between(0, h),
        between(0.1, 0.4) * w,
        1,
        p.pick(['#000000', '#ffffff']),
        'opacity=".05"',
      ),
    ) +
    kinds
      .map((kind, index) => club(w * (named ? 0.58 : 0.3 + index * 0.19), named ? 28 : 10 + index * 4, kind))
      .join('') +
    ball(w * 0.2, h * 0.74) +
    ball(w * 0.29, h * 0.84) +
    p.box(0, 0, w, h, p.glow(['#fff4dc', 0, 0.16], ['#fff4dc', 0.55, 0], ['#000000', 1, 0.3]))
  )
}
