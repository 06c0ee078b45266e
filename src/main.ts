import './olderPhones'
import { createSSRApp } from 'vue'
import App from './App.vue'
import { fresh } from './flow/connection'
import { decodeQuery, type Owner } from './flow/pages'
import { setData } from './flow/setData'
import { $lang, $phrase, startLocale } from './locale'
import { $picture } from './settings'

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
      decodeQuery(($.attrs as { __pageQuery?: PageQuery }).__pageQuery)
      // #endif
    },
  })
  startLocale()
  return { app }
}
