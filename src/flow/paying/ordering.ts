import { askFirst, showToast } from '@/flow/say'
import type { Id } from '@/rules/ids'
import { openPage } from '../openPage'
import { onThisPage } from '../pages'
import { isAwaited } from './paidFor'

/** For forms whose order is gone or closed to the user: says why, and leads home. */
export function refuseForm(reason?: string) {
  uni.showModal({
    title: '提示  ',
    content: reason || '订单暂时打不开，请稍后再试',
    showCancel: false,
    confirmText: '确定',
    confirmColor: '#999999',
    success: () => openPage('/pages/index/index', {}, 'relaunch'),
  })
}

/** Coupons that are gone have left the form; `owners` are the names of their players, as far as they have any. */
export function sayCouponsLost(owners: string[], what = '优惠券') {
  const names = owners.filter(Boolean).join('、')
  if (owners.length) showToast(`${names && `${names}的`}${what}已失效，已从订单中取下`, 3000)
}

/** Nobody cancels an order whose money may have gone already: it would be lost. */
export function canCancel(orderCode: Id) {
  if (!isAwaited(orderCode)) return true
  showToast('支付结果还在确认，请稍后再取消，或联系客服', 3000)
  return false
}

/**
 * For forms that make orders; call it before the request. It keeps people from ordering twice: who has left the form by
 * the time the order is made is told where it waits, and so is who gets no answer, since it may have been made then
 * too.
 */
export function ordering() {
  const isHere = onThisPage()
  return {
    made(goOn: () => void) {
      if (isHere()) goOn()
      else showToast('订单已提交，可在订单列表查看', 3000)
    },
    unanswered(reason: string) {
      if (!isHere()) return showToast('订单可能已经提交，请查看订单列表', 3000)
      askFirst(
        '订单可能已经提交，请先查看订单，以免重复下单',
        { title: reason, confirmText: '查看订单', cancelText: '留在此页' },
        () => openPage('/pages/order/order'),
      )
    },
  }
}
