import type { ClassLesson } from '@/backend/college'
import { routeText, type Query } from '@/flow/openPage'
import { stored } from '@/stored'

/** What one text holds, joined by `separator`. */
export const parts = (text: string | null | undefined, separator: string | RegExp) =>
  (text ?? '').split(separator).filter(Boolean)

/** Single classes join their labels by another comma than those with lessons. */
export const labelsOf = (label: string | null | undefined) => parts(label, /[,，]/)

/** What a coach is best at, as a line. */
export const specialities = (good: string | null | undefined) => parts(good, ',').join(' 、')

/** A number that a link carries; a damaged one counts as 0. */
export const numberOf = (text: string | undefined) => Math.max(0, Math.trunc(Number(text))) || 0

/** "12:05" in seconds. */
export function secondsOf(duration: string | null | undefined) {
  const [minutes = 0, seconds = 0] = (duration ?? '').split(':').map(Number)
  return minutes * 60 + seconds || 0
}

/** The card that leads others to a lesson. */
export const lessonCard = (
  lesson: ClassLesson | undefined,
  from: string | null | undefined,
  path: string,
  query: Query,
) => ({
  title: `${lesson?.title ?? ''}-${from ?? ''}-Tellmoor高球联盟`,
  imageUrl: lesson?.showPic ?? '',
  path: routeText(path, { ...query, fromUserId: stored.get('userId') }),
})

/** Whether an introduction, text or HTML, takes more than the three lines that stand there at first. */
export function isLong(text: string) {
  if (text.includes('<img')) return true
  // Only tags break the lines of HTML.
  const broken = /<\w/.test(text)
    ? text.replace(/\s+/g, ' ').replace(/(<br ?\/?>)?( ?<\/(p|div|li|h\d)>)+|<br ?\/?>/gi, '\n')
    : text
  const lines = broken
    .replace(/<[^>]*>/g, '')
    .trim()
    .split('\n')
  return lines.reduce((sum, line) => sum + Math.max(1, Math.ceil(line.trim().length / 22)), 0) > 3
}
