/** Whether a typed code opens a private game. A code that came as a number knows no blanks and leading zeros. */
export const opens = (typed: string, code?: number | string | null) =>
  typeof code === 'number' ? typed.trim() !== '' && Number(typed) === code : typed === (code ?? '')
