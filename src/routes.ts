import type { Route } from '@/types/names'

export type { Route }

export type Query = Record<string, unknown>

/** What a page reads of its query. A misspelt name fails the type check; pages that are not listed take anything. */
export interface Queries {
  'pages/agreement/agreement': { type: number | string }
  'packageGolf/pages/Coursepackage/Setmeal_suc/Setmeal_suc': {
    id?: number | string
    /** Paid, in yuan. */
    price?: number | string
    img?: string | null
    title?: string
    /** Friends are invited into this order. */
    orderCode?: string
  }
  'packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1': {
    id?: number | string
    /** The text of a scanned code. */
    q?: string
    /** "true" for visits from a campaign. */
    activity?: string
    fromUserId?: number | string
  }
  'packageScore/pages/setMealMap/setMealMap': { markers: object[] }
}

/** A page as callers name it. What the backend sends goes through openRoute. */
export type Address = `/${Route}`
export type QueryOf<A extends Address> = A extends `/${infer R extends keyof Queries}` ? Queries[R] : Query
