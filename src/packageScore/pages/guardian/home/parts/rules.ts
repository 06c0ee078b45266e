/**
 * At which tab a strip or its marker stands, `width` being that of one tab. The next one counts only near its place: on
 * the way forward in its last fifth, on the way back until the last fifth.
 */
export function tabAt(position: number, before: number, width: number) {
  const tabs = Math.max(0, position) / width
  const whole = Math.trunc(tabs)
  return tabs > whole + (position < before ? 0.2 : 0.8) ? whole + 1 : whole
}
