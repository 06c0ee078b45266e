interface Named {
  name?: string | null
  userName?: string | null
}

/** What somebody calls himself: lists of friends hold it under either name. Empty while he has told none. */
export const friendName = ({ name, userName }: Named) => name || userName || ''
