/*
 * Builds two scenes as strings of SVG markup: a building mirrored in water, and a bedroom with a
 * window onto the landscape. Both take their size, random choices and shapes from the painter they
 * are given, and their background from the landscape module, drawn with that same painter. Markup
 * is joined in paint order, so a later piece covers an earlier one, and much of the code relies on
 * that to hide edges and overlaps. Positions are shares of the picture's width and height, with a
 * few small fixed offsets in picture units.
 */
import { course, sky, treeShape } from './landscape'
import { mix, n, times, type Light, type Painter } from '../painter'

/**
 * Works from a ground line called foot: the blocks and plants are gathered in one group that
 * stands on it, then that group is shown twice, upright and flipped into the pool. What hangs
 * below foot is covered by the terrace in the upright copy and cut off by the clip in the flipped
 * one.
 */
export function hotel(p: Painter, light: Light) {
  // The ground line lies 70 to 76 percent down, so 280 to 304 in a picture 400 high, and the sky
  // gets the same value so that both meet there. A light.low of exactly 0.7 does not count as lit.
  // Taking between out of the painter means it is called without its object here.
  const { w, h, between } = p,
    foot = h * between(0.7, 0.76),
    { svg } = sky(p, light, foot),
    lit = light.low > 0.7
  // The walls take on far more of the first sky colour when lit, 0.38 against 0.04. The two tree
  // shapes are made once here, and what treeShape returns serves as the id that the plants refer
  // to.
  const wall = mix(p.pick(['#f1e9dc', '#e2d2bb', '#efeeea', '#d9c4a8']), light.sky[0], lit ? 0.38 : 0.04),
    palm = treeShape(p, 'palm'),
    bush = treeShape(p, 'leaf')
  // Each window later picks one of these fills, which are made once and shared by all blocks. The
  // lit set holds three warm tones and two dark ones, so that some rooms can stay dark; the other
  // set is three greyish blues that start out paler.
  const glass = lit
    ? ['#ffd58a', '#ffe9b8', '#f2b45f', '#4a5568', '#39435a'].map(c => p.down(c, mix(c, '#5b3a1c', 0.35)))
    : ['#6f95ad', '#88abc0', '#557d97'].map(c => p.down(mix(c, '#ffffff', 0.35), c))
  // Chosen once, outside block, so that the three blocks agree on the kind of roof. It also
  // decides the height of the main block further down: 4 to 5 floors under a pitched roof, 6 to 8
  // under a flat one.
  const pitched = p.random() < 0.45,
    roof = p.pick(['#7b4a35', '#4b5357', '#8a5a3c'])
  // Draws one building from its left edge, width, number of floors and storey height, standing on
  // foot. It reads pitched, roof, wall and glass from around it, so those must be set before the
  // first call.
  const block = (x: number, bw: number, floors: number, storey: number) => {
    // The extra 1.5 storeys hold the ground floor, which is 1.4 high, and a small gap. With foot
    // 300, 5 floors and storeys of 20, top is 300 - 100 - 30 = 170, the window rows end at 270 and
    // the ground floor starts at 272. Bays are about 1.25 storeys wide, stretched to fill the
    // width: 250 / 25 gives 10 bays of 25. The width must be at least 0.625 storeys, or bays
    // rounds to 0 and bay is no longer finite.
    const top = foot - floors * storey - storey * 1.5,
      bays = Math.round(bw / (storey * 1.25)),
      bay = bw / bays
    // Paints the body, roof, floors, ground floor and posts in that order; the ground floor hides
    // the end of the lowest floor's shadow. The pitched roof starts 0.6 storeys left of the wall
    // and ends as far to the right: with storeys of 20 and a width of 250 it runs 34 + 206 + 34 =
    // 274. It begins 2 below top so that no slit shows. A window takes 0.74 of its bay with 0.13
    // left on either side, and there is one post more than bays so that both ends have one.
    return (
      p.box(x, top, bw, foot - top, p.across(mix(wall, '#ffffff', 0.15), mix(wall, '#3a2f2a', 0.22))) +
      (pitched
        ? p.path(
            `M${n(x - storey * 0.6)} ${n(top + 2)}l${n(storey * 1.7)} ${n(-storey * 1.7)}h${n(bw - storey * 2.2)}l${n(storey * 1.7)} ${n(storey * 1.7)}Z`,
            p.down(mix(roof, light.sky[1], 0.3), roof),
          )
        : p.box(x - 3, top - storey * 0.3, bw + 6, storey * 0.32, mix(wall, '#2b2320', 0.45))) +
      times(
        floors,
        f =>
          times(
            bays,
            b =>
              p.box(
                x + b * bay + bay * 0.13,
                top + f * storey + storey * 0.2,
                bay * 0.74,
                storey * 0.68,
                p.pick(glass),
              ) + p.box(x + b * bay + bay * 0.49, top + f * storey + storey * 0.2, 1, storey * 0.68, wall),
          ) +
          p.box(x - 1, top + f * storey + storey * 0.88, bw + 2, storey * 0.12, mix(wall, '#ffffff', 0.4)) +
          p.box(x, top + f * storey + storey, bw, storey * 0.12, '#20160f', 'opacity=".2"'),
      ) +
      p.box(
        x,
        foot - storey * 1.4,
        bw,
        storey * 1.4,
        lit ? p.down('#ffdf9e', '#e79a45') : p.down('#5e7c8c', '#34464f'),
      ) +
      times(bays + 1, b => p.box(x + b * bay - 2, foot - storey * 1.4, 4, storey * 1.4, mix(wall, '#3a2f2a', 0.3)))
    )
  }
  // The main block starts 20 to 36 percent across and is 36 to 50 percent wide, so its right edge
  // stays within 86 percent of the width.
  const storey = h * between(0.05, 0.065),
    main = w * between(0.36, 0.5),
    x = w * between(0.2, 0.36)
  // Places a tree shape by its id. Size is a share of the picture's height for a shape 100 units
  // tall: with h at 500, size 0.2 gives a scale of 1.00. Sink lowers the base by that share of the
  // plant's own height, here 30 units for 0.3, and the 3 added units keep even an unsunk trunk
  // from ending above the ground. The random mix gives each plant its own green.
  const green = mix(light.tree, light.haze, 0.12),
    plant = (shape: string, at: number, size: number, sink = 0) =>
      `<use href="#${shape}" color="${mix(green, '#74882f', between(0, 0.3))}" transform="translate(${n(at)} ${n(foot + 3 + sink * size * h)}) scale(${((size * h) / 100).toFixed(2)})"/>`
  // The side blocks come first because the main one must cover where they overlap it, by 0.12 of
  // its width on the left and 0.2 on the right. Their storeys are 0.95 as high and they have at
  // most 4 floors, so the main wall stays the tallest. The bushes run along the whole width, while
  // the palms are pushed outwards to leave the middle half open: t = 0.4 lands at 0.2 and t = 0.8
  // at 0.9, give or take 9 units.
  const house = p.def(
    'g',
    '',
    block(x - main * 0.5, main * 0.62, p.pick([2, 3]), storey * 0.95) +
      block(x + main * 0.8, main * 0.65, p.pick([2, 3, 4]), storey * 0.95) +
      block(x, main, Math.round(pitched ? between(4, 5) : between(6, 8)), storey) +
      times(34, (_, t) => plant(bush, t * w + between(-9, 9), between(0.1, 0.2), 0.3)) +
      times(6, (_, t) => plant(palm, (t < 0.5 ? t * 0.5 : 1 - (1 - t) * 0.5) * w + between(-9, 9), between(0.36, 0.6))),
  )
  // The strip between foot and pool is the terrace, 4.5 percent of the height. The water starts at
  // 80.5 percent at the lowest, so it always has some room.
  const pool = foot + h * 0.045
  // The terrace is painted after the house to bury the feet of the plants. The replace call is
  // there to hand the clip path's id to a function, as its pattern matches the whole id once. The
  // flip turns y into foot + pool - y, which puts the ground line on the pool's edge: with foot
  // 300 and pool 318, a roof at 170 lands at 448, and the clip removes whatever would fall above
  // the water. The pale rim goes on afterwards to cover that edge.
  return (
    svg +
    `<use href="#${house}"/>` +
    p.box(0, foot, w, h - foot, p.down(mix('#d9c7a8', light.sky[0], lit ? 0.4 : 0), '#a58d6c')) +
    p
      .def('clipPath', '', p.box(0, pool, w, h - pool, '#000'))
      .replace(
        /.*/,
        id =>
          p.box(0, pool, w, h - pool, p.down(mix(light.sky[2], '#2b9db8', 0.45), mix('#0f6f92', light.sky[0], 0.3))) +
          `<g clip-path="url(#${id})"><use href="#${house}" transform="translate(0 ${n(foot + pool)}) scale(1 -1)" opacity=".42" ${p.soft(h * 0.006)}/></g>`,
      ) +
    p.box(0, pool - 3, w, 4, mix('#fff6e4', light.sky[0], lit ? 0.3 : 0)) +
    times(46, () => {
      // The power pulls the values towards 0, for example 0.5 to about 0.38, so the glints crowd
      // together near the far edge of the pool.
      const y = between(0, 1) ** 1.4
      // The same y sets place and size, which gives depth: at the far edge a glint measures 1.5
      // percent of the width by 0.6, at the near edge 7.5 percent by 1.6.
      return p.oval(
        between(0, w),
        pool + y * (h - pool),
        w * (0.015 + y * 0.06),
        0.6 + y,
        lit ? '#ffe3ae' : '#fff',
        'opacity=".25"',
      )
    })
  )
}

/**
 * The light only reaches the view through the window; the wall, floor and bedding take their
 * colours from the picks below. Small helpers return the lamps, curtains and pillows as strings,
 * and the final expression stacks them from the back wall forwards.
 */
export function room(p: Painter, light: Light) {
  // The floor begins 78 percent down and is also where the window and curtains end. The accent is
  // used twice, for the throw across the bed and for the small front pillow, so that they match.
  const { w, h, between } = p,
    floor = h * 0.78,
    wall = p.pick(['#d9cbb8', '#c9c4b8', '#b9a78f', '#cdbfb2']),
    wood = p.pick(['#7a563a', '#8d6a48', '#5b4334']),
    accent = p.pick(['#2f5148', '#8c4a3a', '#34495e', '#a6803f'])
  // Window and bed swap sides together: either the bed spans 0.06 to 0.58 of the width and the
  // window 0.62 to 0.97, or the window spans 0.03 to 0.38 and the bed 0.42 to 0.94. Change these
  // only together, as the headboard and curtains reach a little beyond those spans. The lamp
  // paints its glow first, so that the cord and shade stay crisp on top; the shade widens evenly
  // from 0.06 to 0.1 of the height.
  const side = p.random() < 0.5,
    vx = side ? w * 0.62 : w * 0.03,
    vw = w * 0.35,
    bx = side ? w * 0.06 : w * 0.42,
    bw = w * 0.52,
    lamp = (x: number) =>
      p.oval(x, h * 0.4, h * 0.32, h * 0.36, p.glow(['#ffe2a4', 0, 0.85], ['#ffe2a4', 0.3, 0.35], ['#ffe2a4', 1, 0])) +
      p.box(x - 1, 0, 2, h * 0.33, '#3a3029') +
      p.path(
        `M${n(x - h * 0.03)} ${n(h * 0.33)}h${n(h * 0.06)}l${n(h * 0.02)} ${n(h * 0.08)}h${n(-h * 0.1)}Z`,
        p.down('#fff7e0', '#ffdc93'),
      )
  // Nine strips side by side make the pleats. Each is 0.5 wider than its step so that no seam
  // shows between them: a curtain 90 wide gets strips of 10.5 every 10 units.
  const folds = (x: number, fw: number) =>
    times(9, i => p.box(x + (i * fw) / 9, 0, fw / 9 + 0.5, floor, p.across('#f3ede2', '#cfc3b0', '#efe7da')))
  // Here x and y are near the pillow's middle: in a picture 400 high the side curves run from y -
  // 24 to y + 26. The four curves are relative and add up to zero, so the outline returns to its
  // start; a change to one needs the opposite change in its partner. The blurred shadow lies 4
  // lower and is painted first.
  const pillow = (x: number, y: number, pw: number, fill: string) =>
    p.path(p.blob(x, y + 4, pw * 0.54, h * 0.075, 0.05, 8), '#3b2d22', `opacity=".22" ${p.soft(4)}`) +
    p.path(
      `M${n(x - pw / 2)} ${n(y - h * 0.06)}q${n(pw / 2)} ${n(-h * 0.035)} ${n(pw)} 0q${n(pw * 0.05)} ${n(h * 0.07)} 0 ${n(h * 0.125)}q${n(-pw / 2)} ${n(h * 0.03)} ${n(-pw)} 0q${n(-pw * 0.05)} ${n(-h * 0.06)} 0 ${n(-h * 0.125)}Z`,
      p.down(mix(fill, '#ffffff', 0.4), mix(fill, '#6b5a48', 0.22)),
    )
  // The far and near edges of the bed cover. The pillows sit around the first, and the shadow on
  // the floor is centred on the second.
  const bed = h * 0.6,
    low = h * 0.93
  // The window is a nested svg that shows the middle 60 percent of a full landscape, scaled to
  // fill the opening with the excess cut off. The headboard comes after the curtains because it
  // overlaps the nearer one slightly. Floor lines follow a power of 1.3, so the gaps grow towards
  // the viewer: the first two lie at about 0.08 and 0.2 of the floor's depth. The bed widens by
  // 0.07 of its width on each side, and the throw's 0.027 and 0.018 follow that slant, so they
  // must change with it.
  return (
    p.box(0, 0, w, h, p.down(mix(wall, '#ffffff', 0.12), wall)) +
    `<svg x="${n(vx)}" y="${n(h * 0.06)}" width="${n(vw)}" height="${n(floor - h * 0.06)}" viewBox="${n(w * 0.2)} 0 ${n(w * 0.6)} ${n(h)}" preserveAspectRatio="xMidYMid slice">${course(p, light)}</svg>` +
    p.box(vx + vw / 2 - 2, h * 0.06, 4, floor - h * 0.06, '#4a4038') +
    folds(vx - vw * 0.06, vw * 0.2) +
    folds(vx + vw * 0.86, vw * 0.2) +
    p.box(0, floor, w, h - floor, p.down(mix(wood, '#e8c9a0', 0.35), wood)) +
    times(7, i => p.box(0, floor + (h - floor) * (i / 7) ** 1.3, w, 0.8, '#2b1b10', 'opacity=".3"')) +
    p.box(bx - bw * 0.06, h * 0.34, bw * 1.12, h * 0.42, p.down(mix(wood, '#ffffff', 0.12), wood)) +
    times(9, i => p.box(bx - bw * 0.06 + i * bw * 0.1244, h * 0.34, 1.5, h * 0.42, '#1d120a', 'opacity=".35"')) +
    lamp(bx - bw * 0.0) +
    lamp(bx + bw * 1) +
    p.oval(bx + bw / 2, low, bw * 0.62, h * 0.05, '#1d120a', `opacity=".45" ${p.soft(8)}`) +
    p.path(
      `M${n(bx)} ${n(bed)}h${n(bw)}l${n(bw * 0.07)} ${n(low - bed)}h${n(-bw * 1.14)}Z`,
      p.down('#ffffff', '#e9e4dc', '#bdb4a8'),
    ) +
    times(8, () => {
      // Keeps the start of a crease 5 percent of the bed's width away from either side.
      const x = bx + bw * between(0.05, 0.95)
      // A crease runs from 0.72 to 0.92 of the height and so ends just before the bed's near edge
      // at 0.93. The throw is painted later and hides its middle part.
      return p.path(
        `M${n(x)} ${n(h * 0.72)}q${n(between(-12, 12))} ${n(h * 0.1)} ${n(between(-20, 20))} ${n(h * 0.2)}`,
        'none',
        `stroke="#8d8377" stroke-width="3" opacity=".22" ${p.soft(2)}`,
      )
    }) +
    p.path(
      `M${n(bx - bw * 0.027)} ${n(h * 0.735)}h${n(bw * 1.054)}l${n(bw * 0.018)} ${n(h * 0.09)}h${n(-bw * 1.09)}Z`,
      p.down(mix(accent, '#ffffff', 0.12), accent),
    ) +
    pillow(bx + bw * 0.26, h * 0.57, bw * 0.42, '#f6f2ea') +
    pillow(bx + bw * 0.74, h * 0.57, bw * 0.42, '#f6f2ea') +
    pillow(bx + bw * 0.5, h * 0.63, bw * 0.26, accent)
  )
}
