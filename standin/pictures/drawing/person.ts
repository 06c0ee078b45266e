/*
 * Draws a portrait from the chest up in front of a blurred green background. The radius of the
 * head is the unit for nearly everything: two small helpers turn offsets in head radii from the
 * centre of the face into picture positions. Sex, colours, sunglasses and cap are chosen per
 * picture and switch parts on or off. The parts are joined from back to front.
 */
import { mix, n, times, type Light, type Painter } from '../painter'

export function person(p: Painter, light: Light) {
  // A wide picture gets a smaller head set lower: 690 by 460 gives 0.13 of 460, about 60, and 300
  // by 300 gives 0.19 of 300, which is 57. The word woman has to be tested first because it
  // contains man; chance decides just for names with neither word.
  const { w, h, between } = p,
    r = Math.min(w, h) * (w > h * 1.4 ? 0.13 : 0.19),
    x = w * (between(0.47, 0.53) + p.aside),
    y = h * (w > h * 1.4 ? 0.5 : 0.43),
    woman = /woman|女/.test(p.name) || (!/man|男/.test(p.name) && p.random() < 0.45)
  // The four colours are drawn even if a cap later hides the hair or no cap is worn.
  const skin = p.pick(['#f0c7a4', '#e6b48c', '#d9a17a', '#f4d1b3']),
    hair = p.pick(['#1d1916', '#2d211a', '#3b2a20', '#55504d']),
    shirt = p.pick(['#f4f4f1', '#23395d', '#c8414b', '#3f7f6b', '#e8b94a', '#7fa8c9', '#2c2f33']),
    cap = p.pick(['#ffffff', '#1f2f4a', '#d9473f', '#e9e2d3', '#2f5d4a'])
  // The blur grows with the head, so the background looks equally out of focus at different sizes.
  const bokeh =
    p.box(0, 0, w, h, p.down(light.sky[1], mix(light.sky[2], light.grass[0], 0.45), light.grass[1])) +
    `<g ${p.soft(r * 0.16)}>` +
    times(22, () =>
      p.oval(
        between(0, w),
        between(0.1, 0.75) * h,
        r * between(0.2, 0.7),
        r * between(0.2, 0.6),
        p.pick([light.tree, light.grass[0], light.sun, light.grass[1]]),
        `opacity="${n(between(0.2, 0.6))}"`,
      ),
    ) +
    '</g>'
  // The shoulders run 2 below the lower edge of the picture, so no background shows under them.
  const body = p.path(
    `M${n(x - r * 2.1)} ${n(h + 2)}Q${n(x - r * 2)} ${n(y + r * 1.75)} ${n(x - r * 0.6)} ${n(y + r * 1.42)}L${n(x + r * 0.6)} ${n(y + r * 1.42)}Q${n(x + r * 2)} ${n(y + r * 1.75)} ${n(x + r * 2.1)} ${n(h + 2)}Z`,
    p.across(mix(shirt, '#ffffff', 0.16), shirt, mix(shirt, '#000000', 0.28)),
  )
  // Offsets count in head radii from the centre of the face, negative to the left and up: with r
  // 57, dx 0.36 is about 20 to the right. The flag eyes means that sunglasses replace the eyes and
  // brows, in about three pictures of ten.
  const oval = (dx: number, dy: number, a: number, b: number, fill: string, more = '') =>
      p.oval(x + dx * r, y + dy * r, a * r, b * r, fill, more),
    at = (dx: number, dy: number) => `${n(x + dx * r)} ${n(y + dy * r)}`,
    eyes = p.random() < 0.3
  // Long hair goes behind the body, and the ears go before the face so that it covers their inner
  // halves. The neck's lower end is hidden by nothing but the collar, which therefore follows it.
  // Cap or front hair comes last, over forehead and glasses. With a cap the front hair is left
  // out, so a woman shows the long hair from behind and a man shows none.
  return (
    bokeh +
    (woman
      ? p.path(
          `M${at(-1.02, -0.1)}Q${at(-1.25, 1.3)} ${at(-0.95, 1.9)}L${at(0.95, 1.9)}Q${at(1.25, 1.3)} ${at(1.02, -0.1)}Z`,
          p.across(mix(hair, '#ffffff', 0.12), hair),
        )
      : '') +
    body +
    p.path(
      `M${at(-0.42, 0.7)}L${at(-0.46, 1.5)}Q${at(0, 2)} ${at(0.46, 1.5)}L${at(0.42, 0.7)}Z`,
      p.down(mix(skin, '#6b2f16', 0.45), skin),
    ) +
    p.path(
      `M${at(-0.62, 1.36)}L${at(0, 2)}L${at(-0.5, 2.12)}Z M${at(0.62, 1.36)}L${at(0, 2)}L${at(0.5, 2.12)}Z`,
      mix(shirt, '#ffffff', 0.35),
    ) +
    oval(-0.86, 0.12, 0.14, 0.22, mix(skin, '#a0522d', 0.25)) +
    oval(0.86, 0.12, 0.14, 0.22, mix(skin, '#a0522d', 0.4)) +
    p.path(
      `M${at(-0.86, -0.3)}Q${at(-0.9, 0.62)} ${at(-0.36, 1)}Q${at(0, 1.16)} ${at(0.36, 1)}Q${at(0.9, 0.62)} ${at(0.86, -0.3)}Q${at(0, -1.5)} ${at(-0.86, -0.3)}Z`,
      p.across(mix(skin, '#ffffff', 0.22), skin, mix(skin, '#8a4526', 0.32)),
    ) +
    [-1, 1]
      .map(s =>
        eyes
          ? ''
          : oval(s * 0.36, 0.08, 0.1, 0.06, '#241a15') +
            p.path(
              `M${at(s * 0.2, -0.1)}Q${at(s * 0.38, -0.2)} ${at(s * 0.56, -0.08)}`,
              'none',
              `stroke="${hair}" stroke-width="${n(r * 0.07)}" stroke-linecap="round"`,
            ),
      )
      .join('') +
    p.path(
      `M${at(0.02, 0.15)}Q${at(0.14, 0.42)} ${at(-0.04, 0.46)}`,
      'none',
      `stroke="#8a4526" stroke-width="${n(r * 0.05)}" opacity=".45" stroke-linecap="round"`,
    ) +
    p.path(
      `M${at(-0.27, 0.68)}Q${at(0, 0.86)} ${at(0.27, 0.68)}Q${at(0, 0.76)} ${at(-0.27, 0.68)}Z`,
      woman ? '#c0434c' : '#a4574a',
    ) +
    (eyes
      ? p.path(
          `M${at(-0.74, -0.08)}h${n(r * 1.48)}q0 ${n(r * 0.36)} ${n(-r * 0.4)} ${n(r * 0.34)}q${n(-r * 0.28)} 0 ${n(-r * 0.34)} ${n(-r * 0.24)}q${n(-r * 0.06)} ${n(r * 0.24)} ${n(-r * 0.34)} ${n(r * 0.24)}q${n(-r * 0.4)} 0 ${n(-r * 0.4)} ${n(-r * 0.34)}Z`,
          p.down('#14181d', '#4c5a66'),
        )
      : '') +
    (p.random() < 0.62
      ? oval(0, -0.24, 0.9, 0.12, '#3a1d10', 'opacity=".3"') +
        p.path(
          `M${at(-0.92, -0.3)}Q${at(-0.9, -1.28)} ${at(0, -1.3)}Q${at(0.9, -1.28)} ${at(0.92, -0.3)}Z`,
          p.across(mix(cap, '#ffffff', 0.2), cap, mix(cap, '#000000', 0.28)),
        ) +
        p.path(
          `M${at(-0.98, -0.3)}Q${at(0, -0.78)} ${at(0.98, -0.3)}Q${at(0, -0.12)} ${at(-0.98, -0.3)}Z`,
          mix(cap, '#000000', 0.2),
        )
      : p.path(
          `M${at(-0.94, 0.1)}Q${at(-1.1, -1.3)} ${at(0.05, -1.3)}Q${at(1.12, -1.25)} ${at(0.94, 0.1)}Q${at(0.86, -0.45)} ${at(0.4, -0.62)}Q${at(-0.3, -0.5)} ${at(-0.62, -0.72)}Q${at(-0.86, -0.4)} ${at(-0.94, 0.1)}Z`,
          p.across(mix(hair, '#ffffff', 0.18), hair),
        ))
  )
}
