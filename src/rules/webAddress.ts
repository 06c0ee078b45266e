/** Pages show web addresses only: a shared link may carry a script or a file of the phone. */
export const webAddress = (text: string | null | undefined) => (/^https?:\/\/[^/\s]/i.test(text ?? '') ? text! : '')

/** Uploaded films are known by their ending. */
export const isFilm = (url: string) => /\.mp4$/i.test(url)

/** Text that is no percent-encoding is taken as it stands. */
export function decoded(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
