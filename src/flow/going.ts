import { ref, watch } from 'vue'

/**
 * For what lies over a page and goes by a motion of 0.25 s. `goes` says that it does, and `v-memo="[look()]"` keeps it
 * as it was meanwhile: what it shows may be gone already.
 */
export function going(isShown: () => boolean) {
  const goes = ref(false)
  let look = {}
  watch(isShown, shown => {
    goes.value = !shown
    if (!shown) setTimeout(() => (goes.value = false), 250)
  })
  return { goes, look: () => (isShown() ? (look = {}) : look) }
}
