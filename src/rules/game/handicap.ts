/** A handicap below zero is read as a plus: -3 is "+3". */
export function handicap(value: string | number | null | undefined) {
  if (value === null || value === undefined || value === '') return '--'
  return Number(value) < 0 ? `+${-Number(value)}` : String(value)
}
