/*
 * Answers the two payment calls from the payables kept in the visit's world. Both calls need a
 * signed-in user and go through openPayable, so an order that is missing, paid or closed is
 * refused before anything changes. An order with an amount is started and gets payment data back;
 * one that costs nothing is settled at once.
 */
import type { PayCalls } from '@/backend/pay'
import { Body, Refusal, needUser, type Answers, type Visit } from '../answer'

function openPayable(code: string, { world, now }: Visit) {
  const payable = world.payables.find(code, now)
  if (!payable) throw new Refusal('订单不存在')
  if (payable.state === 'paid') throw new Refusal('订单已支付，请勿重复付款')
  if (payable.state === 'closed') throw new Refusal('这笔付款已失效，请到订单列表查看')
  return payable
}

export const pay: Answers<PayCalls> = {
  'trade/wxpay/createqccode': ({ orderCode, orderType, payType }, visit) => {
    needUser(visit)
    const payable = openPayable(orderCode, visit)
    if (payable.orderType !== Number(orderType)) throw new Refusal('订单类型不符')
    if (payable.cents <= 0) throw new Refusal('订单无需在线支付')
    const id = visit.world.payables.start(payable)
    // The id from start goes into either form of answer. Type 3 gets a URL-encoded string whose
    // amount is in whole units, so 12345 cents become "123.45"; other types get the object below.
    if (Number(payType) === 3) {
      const order = { out_trade_no: id, subject: payable.title, total_amount: (payable.cents / 100).toFixed(2) }
      return new URLSearchParams({ method: 'app.pay', biz_content: JSON.stringify(order), sign: 'sandbox' }).toString()
    }
    return new Body({
      appid: 'wxsandbox0000000',
      noncestr: id.replace('-', ''),
      package: 'Sign=WXPay',
      partnerid: '1900000001',
      prepayid: id,
      timestamp: String(Math.floor(visit.now.getTime() / 1000)),
      sign: 'SANDBOX',
    })
  },
  'trade/wxpay/pay': ({ dto }, visit) => {
    needUser(visit)
    const payable = openPayable(dto, visit)
    // Settling here takes no money, so an order with an amount left has to go through
    // createqccode.
    if (payable.cents > 0) throw new Refusal('订单需要在线支付')
    visit.world.payables.settle(payable.childOrderCode, visit.now)
    return null
  },
}
