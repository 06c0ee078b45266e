import type { ComponentPublicInstance } from 'vue'

/** Tells how far below the top of the page an element stands, in px, and how far the page has been scrolled. */
export function placeOf(owner: object, selector: string, got: (top: number, scrolled: number) => void) {
  const query = uni.createSelectorQuery().in(owner as ComponentPublicInstance)
  query.select(selector).boundingClientRect()
  query.selectViewport().scrollOffset(() => {})
  query.exec(([element, page]: [{ top: number; width: number } | null, { scrollTop: number } | null]) => {
    // On a page that another one covers nothing has a size.
    if (element?.width && page) got(page.scrollTop + element.top, page.scrollTop)
  })
}
