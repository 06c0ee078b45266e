/** `replace` for patches of what others have written: a pattern that finds nothing stops the build. */
export function mended(source: string, pattern: RegExp, by: string | ((...found: string[]) => string)) {
  if (source.search(pattern) < 0) throw new Error(`Nothing to mend was found by ${pattern}`)
  return source.replace(pattern, by as string)
}
