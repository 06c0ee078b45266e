import './olderPhones'
import { createSSRApp } from 'vue'
import App from './App.vue'
import { fresh } from './flow/connection'
import { decodeQuery, type Owner } from './flow/pages'
import { setData } from './flow/setData'
import { $lang, $phrase, startLocale } from './locale'
import { $picture } from './settings'

const steady = { _: 1 }
/**
 * By `_: 1` Vue knows that a part's slots are always built alike: it draws only what changes in them, and forgets where the
 * rest is. When a part lies in a slot of something in a `v-for`, or that has a slot with a `v-if`, the phone's runtime takes
 * the mark off later, looks for the rest, and throws. So the mark shows through from below. In browsers each `view` draws
 * all that lies in it.
 */
function keepPlaces({ slots }: { slots: { _?: unknown } }) {
  if (slots._ === 1) Object.setPrototypeOf(slots, steady)
}

export function createApp() {
  const app = createSSRApp(App)
  const ownPicture = (path: string) => fresh($picture(path))
  Object.assign(app.config.globalProperties, { $lang, $phrase, $picture: ownPicture, setData })
  // The runtime hands a page's query on to its root, where a `title` would take the place of the page's own.
  app.mixin({
    beforeCreate() {
      const { $ } = this as Owner
      if ($.$pageInstance === $) $.inheritAttrs = false
      // #ifdef APP-PLUS
      keepPlaces($)
      decodeQuery(($.attrs as { __pageQuery?: PageQuery }).__pageQuery)
      // #endif
    },
  })
  startLocale()
  return { app }
}
