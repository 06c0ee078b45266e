/**
 * Asks which of several deeds is meant. Use it where none of them means to do nothing: phones take their back key for a
 * dialog's left button, and people press it twice. `left` runs when the question was closed.
 */
export function askWhich(question: string, deeds: Record<string, () => void>, left: () => void = () => {}) {
  const names = Object.keys(deeds)
  uni.showActionSheet({
    title: question,
    itemList: names,
    success: ({ tapIndex }) => deeds[names[tapIndex]](),
    fail: left,
  })
}
