import { reactive } from 'vue'
import { requestSearchJsonAjax } from '@/component/common'
import { stored } from '@/stored'

export type Locale = 'zh-Hans' | 'zh-Hant' | 'en' | 'ja' | 'ko'

/** How the backend and picture names call each locale. */
export const localeKeys: Record<Locale, string> = {
  'zh-Hans': 'zhHans',
  'zh-Hant': 'zhHant',
  en: 'en',
  ja: 'ja',
  ko: 'ko',
}

export const languageTables = reactive<Record<Locale, Record<string, string>>>({
  'zh-Hans': {},
  'zh-Hant': {},
  en: {},
  ja: {},
  ko: {},
})

/** The stored choice, kept where the screen sees it change. */
const current = reactive({ locale: '' as Locale | '' })

export const currentLocale = (): Locale => current.locale || stored.get('lang') || 'zh-Hans'

export function changeLocale(locale: Locale) {
  stored.set('lang', locale)
  current.locale = locale
  uni.setLocale(locale)
}

/**
 * The current locale's text. Source texts are whole sentences with dots and braces, and server data passes through
 * too, so this is a plain look-up: what the table lacks comes back as it is.
 */
export function $lang<T>(text: T): T {
  const table = languageTables[currentLocale()]
  return typeof text === 'string' && Object.hasOwn(table, text) ? (table[text] as T) : text
}

export function loadLanguageTables() {
  for (const [locale, key] of Object.entries(localeKeys) as [Locale, string][]) {
    requestSearchJsonAjax('/search/saas/forward/app/index/getKey', { key }, 'post', answer => {
      Object.assign(languageTables[locale], answer.data.data)
    })
  }
}
