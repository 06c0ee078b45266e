import { onHide, onPageScroll, onShow } from '@dcloudio/uni-app'
import { nextTick, onMounted, ref } from 'vue'

/** Whether the page has been scrolled further than `px`; for `setup`, in pages and their parts. */
export function scrolledPast(px: () => number) {
  const scrolled = ref(false)
  let isShown = true
  onShow(() => void (isShown = true))
  onHide(() => void (isShown = false))
  onPageScroll(({ scrollTop }) => {
    // The browser goes to the top for the next page, and says nothing when it comes back to where it was.
    if (isShown || scrollTop) scrolled.value = scrollTop > px()
  })
  return scrolled
}

/**
 * True once what a part draws is there: phones scroll into view only what comes before it is named.
 * `setup: () => ({ isDrawn: drawn() })` and `:scroll-into-view="isDrawn ? `day${chosen}` : ''"`.
 */
export function drawn() {
  const isDrawn = ref(false)
  onMounted(() => nextTick(() => (isDrawn.value = true)))
  return isDrawn
}
