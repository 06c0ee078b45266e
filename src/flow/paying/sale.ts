import { askFirst } from '@/flow/say'
import { isPriced, type Yuan } from '@/rules/money'
import { openContact } from '../frame'

/**
 * For forms, right before an order is sent: whether all that the user pays for has a price. Prices may have changed
 * since the button was drawn. Without one, customer service is offered.
 */
export function isForSale(...prices: Yuan[]) {
  if (isPriced(...prices)) return true
  askFirst('暂时没有价格，请咨询客服', { confirmText: '咨询客服', cancelText: '留在此页' }, openContact)
  return false
}
