/**
 * Whether a typed code opens a private game: never without one.
 * One that came as a number knows no blanks and zeros before it.
 */
export const opens = (typed: string, code?: number | string | null) =>
  typed.trim() !== '' && (typeof code === 'number' ? Number(typed) === code : typed === code)
