/*
 * Draws golf landscapes as SVG strings and lends its trees and sky to other pictures. The sky
 * comes first and reports where the sun stands, which decides the side that tree shadows fall on.
 * Ground, fairway, sand, flag and trees share one horizon and are placed by a depth that grows
 * towards the viewer, with sizes growing alongside. Tree shapes are stored once as definitions and
 * then placed many times by their id. Painting order does the hiding, so distant things have to be
 * joined before near ones.
 */
import { mix, n, times, type Light, type Painter } from '../painter'

/** A tree of height 100 that stands on 0, 0 and takes its colour from where it is used. */
export function treeShape(p: Painter, kind: string) {
  const leaf = (x: number, y: number, r: number, fill: string, o: number) =>
    p.path(p.blob(x, y, r, r * 0.8, 0.2, 17), fill, `opacity="${o}"`)
  if (kind === 'palm')
    return p.def(
      'g',
      '',
      p.path('M-1.6 0Q3 -40 -.6 -78L1.4 -78Q5.6 -40 2 0Z', '#6b5a45') +
        times(17, (_, t) => {
          // The angles start at -3.3 and sweep 3.5 radians. As y points down in SVG, negative
          // sines lie above the crown, so the leaves fan out over the upper half. The white copy
          // shares the upper edge but has a shallower lower one, which leaves a thin light on top
          // of the leaf.
          const a = -3.3 + t * 3.5,
            long = p.between(30, 40),
            x = Math.cos(a) * long,
            y = Math.sin(a) * 24 - 76
          return (
            p.path(
              `M0 -78Q${n(x * 0.6)} ${n(y - 12)} ${n(x)} ${n(y + 14)}Q${n(x * 0.55)} ${n(y - 4)} 0 -75Z`,
              'currentColor',
            ) +
            p.path(
              `M0 -78Q${n(x * 0.6)} ${n(y - 12)} ${n(x)} ${n(y + 14)}Q${n(x * 0.58)} ${n(y - 9)} 0 -78Z`,
              '#fff',
              'opacity=".16"',
            )
          )
        }),
    )
  // Half width and half height of the crown. Its centre lies at -high - 9, so a pine reaches from
  // -97 to -9 before the outline wobbles, and the trunk of 22 ends inside it.
  const [wide, high] = kind === 'pine' ? [13, 44] : [p.between(26, 36), p.between(34, 42)]
  return p.def(
    'g',
    '',
    p.box(-1.5, -22, 3, 22, '#3b3226') +
      p.path(p.blob(0, -high - 9, wide, high, 0.16, 19), 'currentColor') +
      times(12, () => leaf(p.between(-wide, wide) * 0.8, -14 - p.between(0, high), 10, '#04140a', 0.16)) +
      times(34, () => {
        // The power 0.6 spreads the light spots almost evenly over the crown, slightly denser in
        // the middle; 0.5 would be even. The factor 0.86 keeps them off the sides.
        const a = p.between(0, 6.3),
          r = p.random() ** 0.6
        return leaf(
          Math.cos(a) * r * wide * 0.86 - 3,
          -high - 14 + Math.sin(a) * r * high * 0.8,
          p.between(2.5, 6),
          '#fff3b0',
          0.13,
        )
      }),
  )
}

/**
 * Paints the sky down to the horizon, the sun's glow and the clouds. The glow spreads below the
 * horizon too, so callers have to paint their ground or water after this.
 */
export function sky(p: Painter, light: Light, horizon: number) {
  // The lower the light, the lower the sun: low 1 puts it at 1.02 of the horizon, just below the
  // line, and low 0 would put it at 0.12, near the top.
  const { w, h } = p,
    sunX = p.between(0.15, 0.85) * w,
    sunY = horizon * (1.02 - (1 - light.low) * 0.9)
  const cloud = p.soft(h * 0.012)
  return {
    sunX,
    svg:
      p.box(0, 0, w, horizon + 2, p.down(...light.sky)) +
      p.oval(sunX, sunY, h * 0.75, h * 0.55, p.glow([light.sun, 0, 0.95], [light.sun, 0.12, 0.7], [light.sun, 1, 0])) +
      `<g ${cloud} fill="${mix('#ffffff', light.sky[2], light.low * 0.6)}">` +
      times(5, () => {
        // Clouds shrink towards the horizon to look farther away: the last factor is 1.32 at y
        // 0.08 of the horizon and 0.65 at 0.75.
        const x = p.between(0, w),
          y = p.between(0.08, 0.75) * horizon,
          size = p.between(0.05, 0.16) * h * (0.4 + (1 - y / horizon))
        return times(9, () =>
          p.oval(
            x + p.between(-2.6, 2.6) * size,
            y + p.between(-0.25, 0.2) * size,
            size * p.between(0.5, 1.3),
            size * p.between(0.1, 0.28),
            mix('#ffffff', light.sky[1], p.between(0, 0.35)),
            `opacity="${n(p.between(0.2, 0.6))}"`,
          ),
        )
      }) +
      '</g>',
  }
}

const PLACES = ['lake', 'hills', 'sea', 'palms']

/**
 * The place comes from the picture's name. A name without one of the four words, such as that of a
 * simulator picture, gets a random place; the random value is drawn just in that case.
 */
export function course(p: Painter, light: Light, place = PLACES.find(word => p.name.includes(word)) ?? p.pick(PLACES)) {
  const { w, h, between } = p,
    horizon = h * between(0.4, 0.5),
    palms = place === 'sea' || place === 'palms',
    ground = h - horizon,
    { sunX, svg } = sky(p, light, horizon)
  // Two separate leaf shapes and one pine, so about two trees in three are broad. The shapes vary
  // once here and the copies differ by size, tint and mirroring.
  const woods = ['leaf', 'leaf', 'pine'].map(kind => treeShape(p, kind)),
    near3 = palms ? [treeShape(p, 'palm'), treeShape(p, 'palm')] : woods
  // Depth is squared for the ground but not for the size. At depth 0.5 a tree stands a quarter of
  // the way down the ground and is about 0.325 of the picture's height; at depth 0 it is 0.05.
  const tree = (x: number, depth: number, size = 1, shapes = woods) => {
    // depth 0 at the horizon, 1 at the viewer
    const y = horizon + ground * depth * depth,
      s = (h * (0.05 + depth * 0.55) * size) / 100,
      away = x < sunX ? -1 : 1
    // The shadow lies on the side away from the sun and grows longer and farther as the light gets
    // lower. Its opacity fades near the horizon, from 0.3 to 0.14 at depth 0.1. The haze mixed
    // into the tree also depends on depth: 0.62 at the horizon, 0.155 at depth 0.5.
    return (
      p.oval(
        x + away * s * 45 * light.low,
        y,
        s * (30 + 60 * light.low),
        s * 5,
        '#0d2410',
        `opacity="${Math.min(0.3, depth * 1.4).toFixed(2)}"`,
      ) +
      `<use href="#${p.pick(shapes)}" color="${mix(mix(light.tree, light.haze, 0.62 * (1 - depth) ** 2), '#6f7f2c', between(0, 0.3))}" transform="translate(${n(x)} ${n(y)}) scale(${(n(s * 100) / 100) * (p.random() < 0.5 ? -1 : 1)} ${n(s * 100) / 100})"/>`
    )
  }
  // Noise shifts the pixels of a group of trees, which breaks their smooth outlines into leaves.
  // It goes on whole groups, so the filter runs once for many trees. Near palms go without it.
  const leafy = `filter="url(#${p.def('filter', 'x="0" y="0" width="1" height="1"', `<feTurbulence type="fractalNoise" baseFrequency="${n((24 / h) * 10) / 10 + 0.03}" numOctaves="2"/><feDisplacementMap in="SourceGraphic" scale="${n(h * 0.03)}" xChannelSelector="R" yChannelSelector="G"/>`)})"`
  // The two waves add up to a factor between 0 and 1, so the ridge stays between y - rise and y.
  // The corners lie 9 below y, where the ground painted later hides them.
  const ridge = (y: number, rise: number, fill: string) => {
    const a = between(0, 9),
      b = between(1.5, 3)
    return p.path(
      `M0 ${n(y + 9)}` +
        times(
          25,
          (_, t) =>
            `L${n(t * w)} ${n(y - rise * (0.5 + 0.35 * Math.sin(a + t * b * 2) + 0.15 * Math.sin(a * 3 + t * 17)))}`,
        ) +
        `L${w} ${n(y + 9)}Z`,
      fill,
    )
  }
  // The fairway: a winding band that widens towards the viewer, mown in strips.
  const bend = p.pick([-1, 1]) * between(0.12, 0.34),
    start = between(0.4, 0.6),
    mid = (t: number) => w * (start + bend * Math.sin(t * 3.1) * (1 - t * 0.4)),
    half = (t: number) => w * (0.035 + 0.52 * t ** 1.5),
    row = (t: number) => horizon + ground * (0.05 + 0.98 * t ** 1.7)
  // One mown strip between the rows a and b. The ends -1 and 1 stand for the left and right edges
  // of the fairway. The band is 0.07 of the width across at t 0 and 1.11 at t 1, and its last row
  // lies 3 percent of the ground below the picture, so no gap shows at the bottom.
  const strip = (a: number, b: number, fill: string, from = -1, to = 1) =>
    p.path(
      `M${n(mid(a) + half(a) * from)} ${n(row(a))}L${n(mid(a) + half(a) * to)} ${n(row(a))}L${n(mid(b) + half(b) * to)} ${n(row(b))}L${n(mid(b) + half(b) * from)} ${n(row(b))}Z`,
      fill,
    )
  const [far, near] = light.grass,
    mown = mix(far, '#b9dd77', 0.35)
  // The same outline is painted twice, dark and slightly higher, then light, which leaves a shaded
  // lip along the upper edge. Making a second blob would give an outline that does not fit.
  const sand = (x: number, t: number, size: number) => {
    const y = row(t),
      s = w * (0.02 + t * 0.13) * size,
      shape = p.blob(x, y, s, s * 0.26, 0.2, 9)
    return (
      p.path(shape, mix(near, '#173010', 0.35), `transform="translate(0 ${n(-s * 0.05)})"`) +
      p.path(shape, p.down('#cdb98c', '#f6ebcd'))
    )
  }
  // One side for the whole picture: the lake lies there, and the denser row of near trees stands
  // opposite.
  const side = p.random() < 0.5 ? -1 : 1,
    shore = horizon + ground * between(0.16, 0.24),
    wet = place === 'lake' || place === 'sea'
  // Built here but joined at one of two layers below. The sea goes under the fairway and replaces
  // the distant woods; the lake goes over the fairway. Hills and palms get an empty string.
  const water = !wet
    ? ''
    : place === 'sea'
      ? p.box(
          0,
          horizon - 1,
          w,
          ground * 0.1,
          p.down(mix(light.sky[2], '#3b88a8', 0.5), mix('#2a7a96', light.haze, 0.15)),
        ) +
        times(30, () =>
          p.box(
            sunX + between(-0.3, 0.3) * w,
            horizon + between(0, 0.09) * ground,
            between(4, 40),
            1,
            '#fff',
            'opacity=".35"',
          ),
        )
      : `<g transform="translate(${n(w / 2 + side * w * 0.42)} ${n(shore + ground * 0.2)})">` +
        (() => {
          // Kept in a variable because the bank and the water need the same random outline; the
          // bank shows as a strip 3 high above the water.
          const lake = p.blob(0, 0, w * 0.4, ground * 0.14, 0.1, 11)
          return (
            p.path(lake, mix(near, '#20301a', 0.5), 'transform="translate(0 -3)"') +
            p.path(
              lake,
              p.down(
                [mix(light.tree, light.sky[1], 0.35), 0],
                [mix(light.tree, light.sky[1], 0.6), 0.3],
                [light.sky[1], 0.55],
                [mix(light.sky[0], light.sky[1], 0.4), 1],
              ),
            )
          )
        })() +
        times(16, () =>
          p.oval(
            between(-0.3, 0.3) * w,
            between(-0.08, 0.1) * ground,
            between(0.02, 0.08) * w,
            0.9,
            '#fff',
            'opacity=".28"',
          ),
        ) +
        '</g>'
  // The flag uses the fairway's own curves at t 0.16, so it stands in the middle of the band,
  // about 9 percent down the ground, however the band bends.
  const pinX = mid(0.16),
    pinY = row(0.16),
    tall = h * 0.11
  // Fine dark grain for the grass. The tile repeats every 180 units and stitchTiles makes its
  // edges meet. The filter ignores the white box and gives one dark green whose opacity is 2.6
  // times the noise's alpha minus 1.1, so alpha below about 0.42 leaves clear spots.
  const grain = p.def(
    'pattern',
    'width="180" height="180" patternUnits="userSpaceOnUse"',
    p.box(
      0,
      0,
      180,
      180,
      '#fff',
      `filter="url(#${p.def('filter', 'x="0" y="0" width="1" height="1"', '<feTurbulence type="fractalNoise" baseFrequency=".5 .9" numOctaves="2" stitchTiles="stitch"/><feColorMatrix values="0 0 0 0 .05  0 0 0 0 .12  0 0 0 0 .02  0 0 0 2.6 -1.1"/>')})"`,
    ),
  )
  // From far to near: sky, ridges, ground, distant woods or sea, fairway, lake, sand, flag and
  // players. The band of haze at the horizon follows them and softens what lies there; the near
  // trees come after it and stay clear.
  return (
    svg +
    (place === 'sea'
      ? ''
      : ridge(horizon, h * 0.2, mix(light.tree, light.haze, 0.82)) +
        ridge(horizon, h * 0.12, mix(light.tree, light.haze, 0.66))) +
    p.box(0, horizon, w, ground + 1, p.down(mix(far, light.haze, 0.4), [mix(far, near, 0.45), 0.25], [near, 1])) +
    (place === 'sea'
      ? water
      : `<g ${leafy}>` +
        times(70, (_, t) => tree(t * w + between(-9, 9), between(0, 0.12), between(0.8, 1.6))) +
        '</g>') +
    times(18, i => strip(i / 18, (i + 1) / 18, mix(i % 2 ? mown : mix(mown, near, 0.16), near, i / 30))) +
    `<g ${p.soft(h * 0.022)}>` +
    times(12, (_, t) =>
      p.oval(
        between(0, w),
        horizon + ground * (0.12 + t * 0.85),
        w * between(0.12, 0.3),
        ground * (0.012 + t * 0.045),
        p.pick(['#0f2a10', '#0f2a10', light.sun]),
        `opacity="${between(0.06, 0.22).toFixed(2)}"`,
      ),
    ) +
    '</g>' +
    (place === 'lake' ? water : '') +
    sand(mid(0.3) - side * half(0.3) * 1.1, 0.3, 1.2) +
    sand(mid(0.22) + side * half(0.22) * 1.5, 0.2, 1.3) +
    sand(mid(0.5) - side * half(0.5) * 0.95, 0.5, 1) +
    p.oval(pinX, pinY, w * 0.085, ground * 0.028, mix(mown, '#e0f2a0', 0.45)) +
    p.box(pinX, pinY - tall, 1.6, tall, '#f5f3ea') +
    p.path(
      `M${n(pinX + 1)} ${n(pinY - tall)}l${n(tall * 0.42)} ${n(tall * 0.13)}l${n(-tall * 0.42)} ${n(tall * 0.15)}Z`,
      '#d8322f',
    ) +
    times(p.pick([0, 2, 3]), i => {
      // The players stand in a row to the left of the flag, 0.28 of its height apart. A pick of 0
      // leaves the green empty.
      const x = pinX - tall * (0.5 + i * 0.28),
        y = pinY + 2
      return (
        p.oval(x, y, tall * 0.16, 1.2, '#0f2a10', 'opacity=".4"') +
        p.box(x - tall * 0.05, y - tall * 0.24, tall * 0.1, tall * 0.24, p.pick(['#2c3440', '#e8e4da', '#6b5d4c'])) +
        p.box(
          x - tall * 0.07,
          y - tall * 0.46,
          tall * 0.14,
          tall * 0.25,
          p.pick(['#ffffff', '#c8414b', '#2f5a8a', '#e8b94a']),
          'rx="1"',
        ) +
        p.oval(x, y - tall * 0.51, tall * 0.05, tall * 0.06, '#c98f6c')
      )
    }) +
    p.box(0, horizon - h * 0.12, w, h * 0.24, p.down([light.haze, 0, 0], [light.haze, 0.5, 0.42], [light.haze, 1, 0])) +
    `<g ${palms ? '' : leafy}>` +
    times(9, (_, t) => {
      // Depth grows with t, so nearer trees cover farther ones. The limit for left shrinks from
      // 0.2 of the width towards 0.04, which keeps the large trees near the edge and the fairway
      // open.
      const d = 0.2 + t * 0.42,
        left = between(-0.02, 0.2 - t * 0.16),
        right = 1 - between(-0.02, 0.16)
      return (
        tree(w * (side > 0 ? left : 1 - left), d, between(0.8, 1.2), near3) +
        (t < 0.6 ? tree(w * (side > 0 ? right : 1 - right), d, between(0.7, 1.1), near3) : '')
      )
    }) +
    '</g>' +
    p.box(0, horizon + ground * 0.1, w, ground, `url(#${grain})`, 'opacity=".4"')
  )
}
