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

export const needUser = (visit: Visit) => {
  if (!visit.user) throw new Refusal('请先登录', 600)
  return visit.user
}

/** An answer that is more than `data`: payment answers carry their fields at the top level. */
export class Body {
  constructor(readonly fields: object) {}
}

export function paged<T>(
  items: T[],
  ask: { pageNum?: number | string; pageSize?: number | string },
  size = 10,
): PageResult<T> {
  const pageSize = Number(ask.pageSize) || size
  const pageNum = Number(ask.pageNum) || 1
  const pages = Math.ceil(items.length / pageSize)
  return {
    list: items.slice((pageNum - 1) * pageSize, pageNum * pageSize),
    pageNum,
    pageSize,
    pages,
    total: items.length,
    lastPage: pages,
  }
}
