/** 1 WeChat Pay, 3 Alipay. */
export type PayType = 1 | 3

export interface NewPayment {
  /** The payment page hands on the text of its query. */
  orderType: number | string
  payType: PayType
  /** Code of the order or of the shares that are paid now. */
  orderCode: string
  code?: string
  /** Tee times only. */
  golfOrderDTO?: { userIds: number[]; golfOrderCode: string }
}

/** What WeChat Pay is started with, signed by the backend. */
export interface AppPayParams {
  appid: string
  noncestr: string
  package: string
  partnerid: string
  prepayid: string
  timestamp: string | number
  sign: string
}

export interface PayCalls {
  /** WeChat's fields stand beside `code` and `msg`; Alipay's order text is the data. */
  'trade/wxpay/createqccode': { ask: NewPayment; answer: string; body: AppPayParams }
  /** Settles an order with nothing left to pay; `dto` is its child order code. */
  'trade/wxpay/pay': { ask: { dto: string }; answer: null }
}
