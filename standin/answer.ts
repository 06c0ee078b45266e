import type { RequestCommonFields, PageResult } from '@/backend'
import type { Scene } from './scenes'
import type { World } from './world'

/** Who asks, and the world that is asked about. What an answer changes in the world, every later answer sees. */
export interface Visit {
  world: World
  /** The user whose token came with the request. */
  user: World['users'][number] | undefined
  /** Named situation that a person or a test has picked: see scenes.ts. */
  scene: Scene
  /** "yyyy-MM-dd" */
  today: string
  now: Date
}

/** One function an endpoint. The type asks for every endpoint of the family. */
export type Answers<Calls> = {
  [Name in keyof Calls]: Calls[Name] extends { ask: infer Ask; answer: infer Answer }
    ? (ask: Ask & RequestCommonFields, visit: Visit) => Answer | Body
    : never
}

/** Throw it: the app gets `code` and shows `msg`. */
export class Refusal extends Error {
  constructor(
    msg: string,
    readonly code = 500,
  ) {
    super(msg)
  }
}

/** For the place of a value that has to be there. */
export const refuse = (msg: string): never => {
  throw new Refusal(msg)
}

export function needUser({ user, scene }: Visit, msg = '请先登录') {
  if (!user) throw new Refusal(msg, scene === 'loginsEnd' ? 601 : 600)
  return user
}

/** An answer that is more than `data`: payment answers carry their fields at the top level. */
export class Body {
  constructor(readonly fields: object) {}
}

/** Entries that have no id say so. */
const withId = <T>(entry: T): T => (typeof entry === 'object' && entry ? { id: null, ...entry } : entry)

/** A page of a list: of ten entries where no size is asked for, and beyond the end the last one again. */
export function paged<T>(
  items: T[],
  ask: { pageNum?: number | string; pageSize?: number | string } = {},
): PageResult<T> {
  const pageSize = Number(ask.pageSize) || 10
  const pages = Math.ceil(items.length / pageSize)
  const pageNum = Math.max(1, Math.min(Number(ask.pageNum) || 1, pages))
  return {
    list: items.slice((pageNum - 1) * pageSize, pageNum * pageSize).map(withId),
    pageNum,
    pageSize,
    pages,
    total: items.length,
    lastPage: pages,
  }
}
