import { topPage } from './pages'

/** What covers the screen, each with the page that waits for it. */
let masks: { page?: object }[] = []

/**
 * Covers the screen until the function that comes back is called, or the page is left: nobody has to wait elsewhere.
 * Without `mask` it only says what is on its way.
 *
 *   const uncover = cover('上传中')
 */
export function cover(title = '加载中', mask = true) {
  const mine = { page: topPage()?.$vm }
  masks.push(mine)
  uni.showLoading({ title, mask })
  return () => keep(mask => mask !== mine)
}

export const uncover = (page: object | undefined = topPage()?.$vm) => keep(mask => mask.page !== page)

/** Hiding one that is gone already would take another's away. */
function keep(stays: (mask: { page?: object }) => boolean) {
  const { length } = masks
  masks = masks.filter(stays)
  if (length && !masks.length) uni.hideLoading()
}
