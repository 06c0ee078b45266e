/** A trip plan as lists show it. */
export interface TripCardSummary {
  id: number
  title: string
  showPic?: string | null
  province?: string | null
  dayNum: number
  productNum: number
  /** "yyyy-MM-dd"; empty while no departure is set. */
  firstDate?: string | null
  lastDate?: string | null
}

/** 1 course, 2 package, 3 hotel, 4 restaurant, 5 sight. Pages send it as they got it. */
export type ProductType = number | string

export interface TripCardCalls {
  /** With `productChk` the plans that hold a product (0), or that it can be put into (1). */
  'search/tripCard/list': {
    ask: { state: number; productChk?: 0 | 1; productType?: ProductType; productId?: number | string }
    answer: TripCardSummary[]
  }
  /** Without `tripCardId` a new plan starts with the product; searches add to a plan without saying the city. */
  'search/tripCard/addProduct': {
    ask: { tripCardId?: number | string; productType: ProductType; productId: number | string; city?: string }
    answer: null
  }
}
