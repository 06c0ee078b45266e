/*
 * Builds the SVG markup for a laid table seen from above: one of four meals on a large round
 * plate, two side dishes, two thin sticks and light over the whole. The plate's radius and centre
 * are drawn first and nearly all other sizes are parts of them, so the proportions hold at other
 * picture sizes. Small helpers return strings that the meals join together. The order of joining
 * is the order of painting, so later parts cover earlier ones.
 */
import { mix, n, times, type Painter } from '../painter'

export function food(p: Painter) {
  const { w, h, between } = p,
    table = p.pick(['#6d4a30', '#3a3d40', '#b99b76', '#8a6444']),
    r = h * between(0.36, 0.44),
    x = w * (between(0.42, 0.58) + p.aside),
    y = h * between(0.46, 0.54)
  // Four ovals from the bottom up: a blurred shadow shifted down and right, the rim, the flat of
  // the plate and the filling. The filling reaches 0.8 of the radius, so food has to stay within
  // that to lie on it.
  const dish = (dx: number, dy: number, s: number, fill: string, deep: string) =>
    p.oval(dx + s * 0.08, dy + s * 0.12, s * 1.04, s * 1.04, '#000', `opacity=".45" ${p.soft(s * 0.07)}`) +
    p.oval(dx, dy, s, s, p.down(mix(fill, '#ffffff', 0.5), mix(fill, '#5a5046', 0.2))) +
    p.oval(dx, dy, s * 0.93, s * 0.93, fill) +
    p.oval(dx, dy, s * 0.8, s * 0.8, p.down(mix(deep, '#2b1608', 0.3), deep))
  // A random point on the plate. The square root spreads the points evenly over the area: a
  // quarter of them fall within half the reach, which is a quarter of the circle. Without it they
  // would crowd in the middle.
  const spot = (reach = 0.62): [number, number] => {
    const a = between(0, 6.3),
      q = r * reach * Math.sqrt(p.random())
    return [x + Math.cos(a) * q, y + Math.sin(a) * q]
  }
  // The shapes are drawn around 0, 0 and then moved, so the piece turns about its own centre.
  // Leaving out turn draws a random angle; passing one, even 0, fixes it.
  const piece = (px: number, py: number, a: number, b: number, color: string, turn = between(0, 180)) =>
    `<g transform="translate(${n(px)} ${n(py)}) rotate(${n(turn)})">` +
    p.path(p.blob(2, 4, a, b, 0.1), '#1a0d05', 'opacity=".35"') +
    p.path(p.blob(0, 0, a, b, 0.12), p.down(mix(color, '#ffffff', 0.3), color, mix(color, '#3a1a08', 0.35))) +
    p.oval(-a * 0.25, -b * 0.4, a * 0.4, b * 0.16, '#fff', 'opacity=".45"') +
    '</g>'
  const greens = (count: number, reach: number) =>
    times(count, () =>
      piece(...spot(reach), r * between(0.05, 0.11), r * 0.03, p.pick(['#5c9a35', '#7fb347', '#3f7a2c'])),
    )
  // The meals are functions, so just the picked one runs and takes random values.
  const meals = {
    noodles: () =>
      dish(x, y, r, '#f4efe6', '#c98a3c') +
      times(60, () => {
        const [a, b] = spot(0.68),
          [c, d] = spot(0.68),
          [e, f] = spot(0.5)
        // A quadratic curve stays inside the triangle of its three points. With ends within 0.68 r
        // and the bend within 0.5 r, no noodle leaves the filling.
        return p.path(
          `M${n(a)} ${n(b)}Q${n(e)} ${n(f)} ${n(c)} ${n(d)}`,
          'none',
          `stroke="${p.pick(['#f3d693', '#e7bd6c', '#fae6b4'])}" stroke-width="${n(r * 0.035)}" stroke-linecap="round"`,
        )
      }) +
      times(5, i => piece(x + r * (0.1 + i * 0.1), y - r * (0.3 - i * 0.06), r * 0.2, r * 0.12, '#a5553a', 70)) +
      [0, 1]
        .map(
          i =>
            piece(x - r * 0.34, y + r * (0.05 + i * 0.3), r * 0.17, r * 0.14, '#fbf6ea', 0) +
            p.oval(x - r * 0.34, y + r * (0.05 + i * 0.3), r * 0.08, r * 0.07, '#f0991f'),
        )
        .join('') +
      greens(26, 0.6),
    dumplings: () =>
      dish(x, y, r, '#c99b5f', '#e6c993') +
      times(11, i => p.box(x - r * 0.74, y - r * 0.75 + i * r * 0.15, r * 1.48, 1, '#7b5228', 'opacity=".25"')) +
      times(7, i => {
        // 1.047 is a sixth of a turn, so pieces 0 to 5 form a ring and piece 6 gets distance 0 and
        // lies in the middle.
        const a = i * 1.047,
          q = i < 6 ? r * 0.5 : 0,
          bx = x + Math.cos(a) * q,
          by = y + Math.sin(a) * q
        return (
          piece(bx, by, r * 0.23, r * 0.22, '#f6efe2', 0) +
          times(10, k =>
            p.path(
              `M${n(bx)} ${n(by)}l${n(Math.cos(k * 0.63) * r * 0.15)} ${n(Math.sin(k * 0.63) * r * 0.15)}`,
              'none',
              'stroke="#b8a689" stroke-width="1.6" opacity=".7"',
            ),
          )
        )
      }),
    // Eight slices run from -0.42 r to 0.42 r. They stand 0.12 r apart but are about 0.2 r wide,
    // so each covers part of the one before.
    roast: () =>
      dish(x, y, r, '#f2eee7', '#ece5da') +
      greens(34, 0.66) +
      times(8, i =>
        piece(
          x - r * 0.42 + i * r * 0.12,
          y + Math.sin(i) * r * 0.04,
          r * 0.1,
          r * 0.34,
          i % 2 ? '#a4482a' : '#b65a33',
          12,
        ),
      ) +
      times(9, () => piece(...spot(0.66), r * 0.06, r * 0.06, p.pick(['#d8412b', '#eaa73a']))),
    shrimp: () =>
      dish(x, y, r, '#e9eef0', '#f4f1ea') +
      greens(16, 0.7) +
      times(
        8,
        i =>
          `<g transform="translate(${n(x + Math.cos(i * 0.785) * r * 0.46)} ${n(y + Math.sin(i * 0.785) * r * 0.46)}) rotate(${n(i * 45 + between(-12, 12))})">` +
          p.path(
            `M${n(-r * 0.16)} ${n(r * 0.1)}l${n(-r * 0.05)} ${n(r * 0.15)}l${n(r * 0.13)} ${n(-r * 0.03)}Z`,
            '#d9421f',
          ) +
          times(7, (_, t) => {
            // The segments follow an arc and swell on the way: radius 0.05 r at t 0, 0.105 r at t
            // 1.
            const a = 2.5 + t * 3.6,
              q = r * (0.05 + t * 0.055)
            return p.oval(Math.cos(a) * r * 0.15, Math.sin(a) * r * 0.15, q, q, p.down('#ffc39c', '#ee7a45', '#b9431c'))
          }) +
          '</g>',
      ) +
      piece(x, y, r * 0.15, r * 0.15, '#f3d04e'),
  }
  return (
    p.box(0, 0, w, h, p.across(mix(table, '#ffffff', 0.22), table, mix(table, '#000000', 0.3))) +
    times(7, i => p.box(0, (i * h) / 6, w, 1.5, '#140a04', 'opacity=".3"')) +
    times(60, () =>
      p.box(between(-0.2, 1) * w, between(0, h), between(0.1, 0.4) * w, 1, p.pick(['#000', '#fff']), 'opacity=".06"'),
    ) +
    dish(x + r * 1.5, y - r * 0.62, r * 0.36, '#f1ede4', p.pick(['#5a2a14', '#9db56a', '#c0392b'])) +
    dish(x - r * 1.62, y + r * 0.35, r * 0.42, '#dfe7e4', '#a9862f') +
    p.pick(Object.values(meals))() +
    [0, 1]
      .map(
        i =>
          `<g transform="translate(${n(x + r * (1.28 + i * 0.1))} ${n(y - r * 0.05)}) rotate(${8 + i * 3})">${p.box(3, 4, r * 0.05, r * 1.3, '#000', 'opacity=".3"')}${p.box(0, 0, r * 0.05, r * 1.3, p.across('#8d4a2b', '#4c2312'))}</g>`,
      )
      .join('') +
    p.box(0, 0, w, h, p.glow(['#fff4dc', 0, 0.2], ['#fff4dc', 0.5, 0], ['#000', 1, 0.32]))
  )
}
