/*
 * Plays the backend's answers for the language tables and checks what `$lang` makes of them. Each
 * test begins with `startLocale`, which forgets what was asked for and requests every table anew.
 * Tables that have arrived stay in the module from one test to the next.
 */
import { expect, it } from 'vitest'
import { computed } from 'vue'
import { runtime } from '../../tests/runtime'
import { $lang, askTables, changeLocale, currentLocale, startLocale } from '.'

it('draws texts anew when their table arrives after them', () => {
  startLocale()
  const drawn = computed(() => $lang('搜索'))
  expect(drawn.value).toBe('搜索')
  runtime.sent.find(({ data }) => data.key === 'zhHans')!.answer({ code: 200, data: { 搜索: '查找' } })
  expect(drawn.value).toBe('查找')
})

it('translates what the tables hold and returns everything else as it is', () => {
  startLocale()
  // 'toString' below must not find the method that every object inherits.
  const answers: Record<string, unknown> = { en: { '首页.{0}|@': 'Home' }, ja: null, zhHans: { 首页: '主页' } }
  for (const { data, answer } of runtime.sent) answer({ code: 200, data: answers[data.key as string] })

  expect(['首页', 120, null, 'toString'].map($lang)).toEqual(['主页', 120, null, 'toString'])
  changeLocale('en')
  // '首页' is only in the Chinese table: a text missing in English comes back as it is, without a
  // detour through another locale.
  expect(['首页.{0}|@', '首页'].map($lang)).toEqual(['Home', '首页'])
  expect(runtime.stored.get('lang')).toBe('en')

  runtime.stored.set('lang', 'ja')
  startLocale()
  expect(currentLocale()).toBe('ja')
})

it('asks again for tables that have not come, and says whether the chosen one has', () => {
  startLocale()
  for (const { data, answer } of runtime.sent)
    answer(data.key === 'en' ? { code: 200, data: { 首页: 'Home' } } : undefined)
  runtime.sent = []
  const came: boolean[] = []
  const choose = (answer?: object) => {
    changeLocale('ko', known => came.push(known))
    runtime.lastSent().answer(answer)
  }
  // The failed request frees 'ko' again, so the second choice sends a new one instead of reporting
  // the table as known.
  choose()
  choose({ code: 200, data: { 首页: '홈' } })
  expect([came, $lang('首页')]).toEqual([[false, true], '홈'])
  runtime.sent = []
  askTables()
  // 'en' and 'ko' have come; the three that failed are left.
  expect(runtime.sent.map(({ data }) => data.key)).toEqual(['zhHans', 'zhHant', 'ja'])
})
