import { defineAsyncComponent, type AsyncComponentLoader, type Component } from 'vue'

/** Styles that have not come. Browsers ask for each of them once. */
const lostStyles = new Set<HTMLLinkElement>()
// #ifdef H5
const note = ({ target }: Event) => void (target instanceof HTMLLinkElement && lostStyles.add(target))
addEventListener('error', note, true)
// #endif

/**
 * A part of a page whose files a browser fetches once it is drawn. Where the line is gone they are asked for until they
 * come; phones have them.
 *
 *   components: { feeds: fetchedPart(() => import('./parts/Feeds.vue')) }
 */
export const fetchedPart = <T extends Component>(loader: AsyncComponentLoader<T>) =>
  defineAsyncComponent({
    loader,
    onError(_error, retry) {
      setTimeout(() => {
        for (const style of lostStyles) style.replaceWith(style.cloneNode())
        lostStyles.clear()
        retry()
      }, 3000)
    },
  })
