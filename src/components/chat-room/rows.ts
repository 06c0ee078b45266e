/** A message as the chat shows it. It has one of the kinds; without any only its time and sender are seen. */
export interface ChatRow {
  id: number | string
  /** Written by the user: it stands at the right. */
  mine: boolean
  face?: string | null
  /** Stands above it on a line of its own; empty where the message before it says enough. */
  time?: string
  text?: string | null
  /** The picture of an emoji. */
  emoji?: string
  picture?: string | null
  /** A page of the app, by its picture. */
  page?: { route: string; picture?: string | null }
  /** What has become of a picture that is not sent yet. */
  state?: string
}
