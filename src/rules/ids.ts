export type Id = string | number | null | undefined

/** Answers carry ids as numbers, storage and queries as texts. */
export const sameId = (a: Id, b: Id) => Boolean(a) && String(a) === String(b)
export const hasId = (ids: Id[], id: Id) => ids.some(one => sameId(one, id))
