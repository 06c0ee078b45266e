import 'vue'
import type { setData } from '@/flow/setData'
import type { $lang, $phrase } from '@/locale'
import type { $picture } from '@/settings'

declare global {
  /** True only in the build that browser tests run against. */
  const __TEST__: boolean
  const process: { env: { UNI_PLATFORM: 'h5' | 'app'; NODE_ENV: string } }
  /** What a page is opened with. Its values are decoded before the page reads them: never decode again. */
  type PageQuery = Record<string, string | undefined>
}

declare module 'vue' {
  interface ComponentCustomOptions {
    globalData?: object
    onLaunch?(options: App.LaunchShowOption): void
    onPageNotFound?(options: App.PageNotFoundOption): void
    onShow?(options?: App.LaunchShowOption): void
    onHide?(): void
    onReady?(): void
    onUnload?(): void
    onLoad?(query: PageQuery): void | Promise<void>
    onReachBottom?(): void
    onPullDownRefresh?(): void
    onPageScroll?(event: Page.PageScrollOption): void
    onBackPress?(event: Page.BackPressOption): boolean | void
    onShareAppMessage?(about?: unknown): Page.CustomShareContent
  }
  interface ComponentCustomProperties {
    $lang: typeof $lang
    $phrase: typeof $phrase
    $picture: typeof $picture
    setData: typeof setData
  }
  // What every tag takes: the platform's touch events, and <picker>, whose own type is a union.
  /* eslint-disable @typescript-eslint/no-explicit-any */
  interface ComponentCustomProps {
    id?: string
    hoverClass?: string
    role?: string
    'aria-label'?: string
    'aria-expanded'?: boolean
    'aria-hidden'?: 'true'
    'aria-checked'?: boolean
    'aria-selected'?: boolean
    'aria-pressed'?: boolean
    'aria-disabled'?: boolean
    onTap?: (event: any) => void
    onClick?: (event: any) => void
    onLongpress?: (event: any) => void
    onTouchstart?: (event: any) => void
    onTouchmove?: (event: any) => void
    onTouchend?: (event: any) => void
    onTouchcancel?: (event: any) => void
    range?: any[]
    rangeKey?: string
    start?: string
    end?: string
    fields?: string
    onColumnchange?: (event: any) => void
  }
  /* eslint-enable @typescript-eslint/no-explicit-any */
}
