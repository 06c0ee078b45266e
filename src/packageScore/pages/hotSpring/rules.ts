/** Big cards come in pairs: a first group of whole sixes, as far as there are enough, and the rest. */
export function groupsOf<T>(list: T[]): T[][] {
  const half = list.length <= 6 ? list.length : Math.floor(list.length / 2)
  const whole = Math.ceil(half / 6) * 6
  const first = whole <= list.length ? whole : half
  return [list.slice(0, first), list.slice(first)]
}

/** Two big cards, then four small ones. */
export const isBig = (index: number) => index % 6 < 2
