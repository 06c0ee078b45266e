/** The last ten searches, the newest first and none twice. */
export const remembered = (text: string, history: string[]) =>
  text ? [text, ...history.filter(old => old !== text)].slice(0, 10) : history
