import type { AdItem, AdTheme } from '@/backend/shell'
import type { Address } from '@/routes'

/** An ad as the carousel keeps it. */
export interface Ad extends AdItem {
  title: string
  slideShow: string
  /** 1 when `slideShow` is a web address. */
  isUrl: 0 | 1
}

/** Editors write "不显" into titles that are not for the screen; addresses with "token/" have run out. */
export function preparedAd(ad: AdItem): Ad {
  const title = ad.title ?? ''
  const slideShow = ad.slideShow ?? ''
  return {
    ...ad,
    title: title.includes('不显') ? '' : title,
    isUrl: slideShow.includes('http') ? 1 : 0,
    slideShow: slideShow.includes('token/') ? '' : slideShow,
  }
}

export type Slide = { ad: Ad; index: number } & (
  { kind: 'image' | 'video'; theme?: undefined } | { kind: 'region' | 'city' | 'label'; theme: AdTheme }
)

const themeKinds = { 10: 'region', 11: 'city', 12: 'label' } as const

/** One slide an ad; a theme ad has one for each of its themes. */
export function slidesOf(ads: Ad[]): Slide[] {
  return ads.flatMap((ad, index): Slide[] => {
    const kind = themeKinds[Number(ad.pageType) as keyof typeof themeKinds]
    if (kind) return (ad.data ?? []).map(theme => ({ kind, ad, index, theme }))
    return ad.mediumType === 'image' || ad.mediumType === 'video' ? [{ kind: ad.mediumType, ad, index }] : []
  })
}

export type Target =
  | { path: Address; query?: Record<string, unknown> }
  /** A route as the editor wrote it, which may be a tab. */
  | { route: string }
  | { miniProgram: string; path: string }

/** Where a tap on an ordinary ad leads, if anywhere. */
export function targetOf({ openType, pageType, pageId, url, title }: Ad): Target | undefined {
  if (Number(openType) === 1) return { path: '/pages/web/web', query: { url, title } }
  if (Number(openType) !== 2) return undefined
  const query = { id: pageId }
  switch (Number(pageType)) {
    case 1:
      return { path: '/packageGolf/pages/Courselist/Coursedetail/Coursedetail', query }
    case 2:
      return { path: '/packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1', query }
    case 4:
      return { path: '/packageOther/pages/seckill/seckill_detail/seckill_detail', query }
    case 5:
      return { path: '/pages/settle/settle' }
    case 6:
      return { path: '/packageCollege/pages/unauthorized/index/index' }
    case 7:
      return { path: '/packageOther/pages/new/index' }
    case 8:
      return url ? { route: url } : undefined
    case 9: {
      // "id, path": the blank after the comma is none of the path.
      const [miniProgram, path = ''] = (url ?? '').replace(' ', '').split(',')
      return miniProgram ? { miniProgram, path } : undefined
    }
  }
}

const labelIds: Record<string, number> = { '3球2晚': 21, '4球3晚': 27, '2球1晚': 14 }

export function themeTarget({ kind, theme }: Slide & { theme: AdTheme }): Target {
  if (kind === 'region') {
    return { path: '/packageOther/pages/regionTheme/regionTheme', query: { id: theme.id, month: theme.month } }
  }
  if (kind === 'city') return { path: '/packageA/pages/special/special', query: { city: theme.name } }
  const name = theme.name ?? ''
  return {
    path: '/packageGolf/pages/Coursepackage/Coursepackage',
    query: { labelId: labelIds[name] ?? 0, labelName: name },
  }
}

/** "#1c7048" as a translucent colour; a colour that is none counts as black. */
export function translucent(color: string | undefined, opacity = 0.7) {
  const parts = /^#([\da-f]{2})([\da-f]{2})([\da-f]{2})$/i.exec(color ?? '')?.slice(1) ?? ['0', '0', '0']
  return `rgb(${parts.map(part => parseInt(part, 16)).join(', ')}, ${opacity})`
}
