/** How far a member is to the next grade, in percent. */
export const gradeProgress = (user: {
  integral: number
  nextIntegral?: number | null
  nextGradeName?: string | null
}) => (user.nextGradeName && user.nextIntegral ? Math.min(100, (user.integral / user.nextIntegral) * 100) : 100)
