/** "60秒", "1分钟1秒": how long something took, in whole seconds begun. */
export function thinkingTime(ms: number) {
  const seconds = Math.ceil(ms / 1000)
  return seconds <= 60 ? `${seconds}秒` : `${Math.floor(seconds / 60)}分钟${seconds % 60}秒`
}

/**
 * The question that a page asks about its place: each label with its value, and nothing between them. The first one is
 * the name; others without a value are left out.
 *
 *   placeQuestion(['餐厅名称', name], ['英文名称', englishName], ['地址', address])
 */
export const placeQuestion = (...facts: [label: string, value: string | null | undefined][]) =>
  facts
    .filter(([, value], index) => index === 0 || value)
    .map(([label, value]) => `${label} ${value ?? ''}`)
    .join('')
