import type { PageResult, RecordsPage } from '.'
import type { VenueCard } from './golf'

/** A shop near the user. */
export interface NearbyShop {
  shopId: number
  name: string
  showPic?: string | null
  /** m from the user. */
  distance?: number | null
}

/** A shop of one city with what its merchant sells. */
export interface ExclusiveShop extends Omit<VenueCard, 'qcDistance'> {
  /** km from the user. */
  distance?: number | null
  saasGoodsList?: { picUrl?: string | null; name: string; priceMin?: number | null }[] | null
}

export interface EquipShopInfo {
  id: number
  name: string
  /** "09:00:00-18:00:00" */
  openTime?: string | null
  address?: string | null
  /** m from the user. */
  distance?: number | null
  /** Pictures, joined by ",". */
  slideshow?: string | null
  phone?: string | null
  longitude?: number | null
  latitude?: number | null
  showPic?: string | null
}

export interface EquipGoods {
  id: number
  title: string
  /** Pictures, joined by ",". */
  pic?: string | null
}

export interface ShopVisit {
  /** "yyyy-MM-dd" */
  bookDate: string
  /** "HH:mm", by the quarter of an hour. */
  bookTime: string
  uremark: string
  shopId: number
}

/** A picture of the page that tells venue owners about the platform, and what a tap on it does. */
export interface ShowcaseSection {
  showPic?: string | null
  /** rpx */
  width?: number | null
  height?: number | null
  /** "弹出弹框" shows `showPic2`, "打开页面" opens `openUrl`, "跳转小程序" the mini program `appId` at `openUrl`. */
  type?: string | null
  showPic2?: string | null
  openUrl?: string | null
  appId?: string | null
  /** Stands at the top of the screen while the page is pinned. */
  showPic3?: string | null
  width1?: number | null
  height1?: number | null
  /** The section's own picture stays at the top while the page is pinned. */
  isFixed?: boolean | null
}

/** What an owner tells about the venue that is his. */
export interface VenueClaim {
  name: string
  /** 1 a college, 2 a practice range, 3 a simulator hall, 4 a shop; empty until chosen. */
  type: number | ''
  address: string
  nowLongitude: number | string
  nowLatitude: number | string
  /** The front and the surroundings, joined by ",": either may be empty. */
  imgs: string
  phone: string
  status: number
  /** From the text message. */
  code: string
  /** The place that was picked on the map. */
  nameExt?: string
}

/** Equipment shops and visits to them, and how merchants and venues come to the platform. */
export interface ShopCalls {
  /** The nearest first. */
  'user/equip/getEquipShopList': { ask: { pageNum: number }; answer: PageResult<NearbyShop> }
  'search/exclusiveShop/list': { ask: { city: string; pageNum: number }; answer: RecordsPage<ExclusiveShop> }
  'user/equip/getEquipShopInfo': { ask: { id: string | number }; answer: EquipShopInfo }
  'user/equip/getEquipGoodsList': {
    ask: { id: string | number; pageNum: number; pageSize: number }
    answer: PageResult<EquipGoods>
  }
  /** Answers with words for the user. */
  'user/equip/addShopOrder': { ask: ShopVisit; answer: string }
  'search/saas/getIndexJson': { ask: object; answer: { list: ShowcaseSection[] } }
  /** How many merchants have claimed a venue. */
  'search/saas/getClaimCount': { ask: object; answer: number }
  'search/saas/claimAddOrUpdate': { ask: VenueClaim; answer: null }
}
