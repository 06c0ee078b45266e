import { ref, shallowReactive } from 'vue'
import { request, requestMasked } from '@/flow/request'
import { setLanguage } from '@/device'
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

/** Locales whose table is here or on its way. */
const asked = new Set<Locale>()

/**
 * Each table comes from the backend as a whole: texts drawn before it follow. The empty files beside this one tell the
 * platform which locales there are.
 */
const languageTables = shallowReactive<Record<Locale, Record<string, string>>>({
  'zh-Hans': {},
  'zh-Hant': {},
  en: {},
  ja: {},
  ko: {},
})

/** Every text reads this at each drawing, which is why it is not asked from the phone's storage. */
const locale = ref<Locale>('zh-Hans')

export const currentLocale = () => locale.value

/** `known` hears whether the texts of the chosen language are here, or will only come with the line. */
export function changeLocale(chosen: Locale, known: (came: boolean) => void = () => {}) {
  stored.set('lang', chosen)
  locale.value = chosen
  setLanguage(chosen)
  if (asked.has(chosen)) known(true)
  else askTable(chosen, requestMasked, known)
}

function askTable(name: Locale, ask: typeof request, known: (came: boolean) => void) {
  asked.add(name)
  let came = false
  ask(
    '/search/saas/forward/app/index/getKey',
    { key: localeKeys[name] },
    ({ data: { data } }) => {
      if (!data) return
      languageTables[name] = data
      came = true
    },
    undefined,
    () => {
      if (!came) asked.delete(name)
      known(came)
    },
  )
}

/** Those that have not come, as after a start without a line. */
export function askTables() {
  for (const name of Object.keys(localeKeys) as Locale[]) if (!asked.has(name)) askTable(name, request, () => {})
}

/** A picture with words in it has a file for each locale: "home/fee" becomes "home/fee_zhHans.png". */
export const localPicture = (path: string, locale = currentLocale()) => `${path}_${localeKeys[locale]}.png`

/**
 * The current locale's text. Source texts are whole sentences with dots and braces, and server data passes through
 * too, so this is a plain look-up: what the table lacks comes back as it is.
 */
export function $lang<T>(text: T): T {
  const table = languageTables[currentLocale()]
  return typeof text === 'string' && Object.hasOwn(table, text) ? ((table[text] ?? text) as T) : text
}

/** Texts and figures in one line. Where words are parted by blanks, these get theirs. */
export const $phrase = (...parts: (string | number | null | undefined)[]) =>
  parts
    .filter(part => part != null && part !== '')
    .map($lang)
    .join(['en', 'ko'].includes(currentLocale()) ? ' ' : '')

/** Once, at the start. */
export function startLocale() {
  const lang = stored.get('lang')
  if (lang && lang in localeKeys) locale.value = lang
  asked.clear()
  askTables()
}
