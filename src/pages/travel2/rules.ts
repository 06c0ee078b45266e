/** The courses of a trip in one line, with room between their names: show it with `white-space: pre-wrap`. */
export const spacedCourses = (names?: string | null) => (names ?? '').replaceAll(',', ' '.repeat(8))
