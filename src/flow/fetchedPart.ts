import { defineAsyncComponent, type AsyncComponentLoader, type Component } from 'vue'

/** ms until what has not come is asked for again. */
const pause = 3000

// #ifdef H5
const askAgain = ({ target }: Event) => {
  if (target instanceof HTMLLinkElement && target.rel === 'stylesheet')
    setTimeout(() => target.replaceWith(target.cloneNode()), pause)
}
// Browsers ask for a style only once.
addEventListener('error', askAgain, true)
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
      setTimeout(retry, pause)
    },
  })
