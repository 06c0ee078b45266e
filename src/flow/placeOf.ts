import type { ComponentPublicInstance } from 'vue'

/** Tells where an element of a page or component stands on the screen, in px. */
export function placeOf(owner: ComponentPublicInstance, selector: string, got: (place: UniApp.NodeInfo) => void) {
  uni
    .createSelectorQuery()
    .in(owner)
    .select(selector)
    .boundingClientRect(place => {
      if (place && !Array.isArray(place)) got(place)
    })
    .exec()
}
