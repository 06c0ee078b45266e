import { request } from '@/flow/request'
import { whenOk } from '@/flow/answers'
import { onlyOnce } from '@/flow/onlyOnce'
import { askFirst, showToast } from '@/flow/say'

/** Asks, then deletes an address. */
export function removeAddress(page: object, id: number | string, removed: () => void) {
  askFirst('是否删除此条地址？', { confirmText: '确认删除' }, () =>
    onlyOnce(page, 'remove', done =>
      request('user/centre/deleteShippingAddress', { id }, whenOk(removed), showToast, done),
    ),
  )
}
