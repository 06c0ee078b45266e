import './olderPhones'
import { createSSRApp } from 'vue'
import App from './App.vue'
import { fresh } from './flow/connection'
import { decodeQuery, type Owner } from './flow/pages'
import { setData } from './flow/setData'
import { $lang, $phrase, startLocale } from './locale'
import { $picture } from './settings'

const stable = { _: 1 }
/**
 * `slots._` is 1 (`SlotFlags.STABLE`) for slots that are always compiled alike. `renderSlot` then makes a
 * `STABLE_FRAGMENT`, whose updates patch only its `dynamicChildren` and leave the other vnodes without their `el`. For
 * a component in a slot that has a `v-for` or `v-if`, `updateSlots` runs unoptimized and deletes `slots._`: the next
 * update diffs all children, and the phone's renderer throws at the first vnode without an `el`. On the prototype the
 * flag outlives the `delete`. Browsers don't need it: uni-app compiles each `view` there to a component, which diffs
 * its own children.
 */
function keepSlotsStable({ slots }: { slots: { _?: unknown } }) {
  if (slots._ === 1) Object.setPrototypeOf(slots, stable)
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
      keepSlotsStable($)
      decodeQuery(($.attrs as { __pageQuery?: PageQuery }).__pageQuery)
      // #endif
    },
  })
  startLocale()
  return { app }
}
