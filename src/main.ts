import './olderPhones'
import { createSSRApp } from 'vue'
import App from './App.vue'
import { setData } from './flow/setData'
import { $lang, startLocale } from './locale'
import { $picture } from './settings'

export function createApp() {
  const app = createSSRApp(App)
  Object.assign(app.config.globalProperties, { $lang, $picture, setData })
  startLocale()
  return { app }
}
