interface Member {
  integral?: number | null
  nextIntegral?: number | null
  nextGradeName?: string | null
}

/** "320/500升级铂金卡"; empty at the highest grade. */
export function nextGrade({ integral, nextIntegral, nextGradeName }: Member) {
  if (!nextGradeName) return ''
  return `${nextIntegral ? `${integral ?? 0}/${nextIntegral}` : ''}升级${nextGradeName}`
}

/** How far a member is to the next grade, in percent. */
export const gradeProgress = (user: Member) =>
  user.nextGradeName && user.nextIntegral ? Math.min(100, ((user.integral ?? 0) / user.nextIntegral) * 100) : 100
