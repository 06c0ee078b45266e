/** Choices that vary from record to record and are the same at every start. */
export function seeded(seed: string | number) {
  let state = 2166136261
  for (const letter of String(seed)) state = Math.imul(state ^ letter.codePointAt(0)!, 16777619)
  const next = () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32
  }
  const from = <T>(list: readonly T[]) => list[Math.floor(next() * list.length)]
  return {
    /** 0 to 1, without 1. */
    next,
    from,
    /** A whole number from `low` to `high`, both included, in steps of `step`. */
    number: (low: number, high: number, step = 1) => low + step * Math.floor(next() * ((high - low) / step + 1)),
    chance: (share: number) => next() < share,
    /** `count` different entries in the order of the list. */
    some<T>(list: readonly T[], count: number): T[] {
      const left = list.map((_, index) => index)
      const chosen = Array.from(
        { length: Math.min(count, list.length) },
        () => left.splice(Math.floor(next() * left.length), 1)[0],
      )
      return chosen.sort((a, b) => a - b).map(index => list[index])
    },
  }
}

/** The entry for a running number, over and over. */
export const turn = <T>(list: readonly T[], index: number) => list[index % list.length]
