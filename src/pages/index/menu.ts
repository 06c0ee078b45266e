import type { Address } from '@/routes'

/** A tile of the menu; its index says where it leads. */
export interface MenuTile {
  icon: string
  text: string
  /** The label while the app is under store review. */
  reviewText?: string
  index: number
  /** Tab of the course list. */
  tabbar?: number
}

export const menuTiles: MenuTile[] = [
  { icon: 'flag-pennant-fill', text: '高尔夫订场', index: 3, tabbar: 0 },
  { icon: 'ticket-duotone', text: '打球套票', reviewText: '打球', index: 1 },
  { icon: 'bed-duotone', text: '酒店', reviewText: '会员', index: 17 },
  { icon: 'cloud-sun-duotone', text: '球场天气', index: 2 },
  { icon: 'suitcase-rolling-duotone', text: '行程定制', index: 5 },
  { icon: 'chalkboard-teacher', text: '找教练', index: 13 },
  { icon: 'bag', text: '球具装备', index: 14 },
  { icon: 'monitor-play', text: '模拟球馆', index: 3, tabbar: 3 },
  { icon: 'target', text: '练习场', index: 3, tabbar: 2 },
  { icon: 'users-three', text: '俱乐部', index: 4 },
]

export interface Switches {
  /** 1 while the app is under store review. */
  examineState: number
  /** 1 while the college shows its agreement first. */
  isShowHtml?: number
}

/** Where a menu tile or a card leads: the route and its query. */
export function menuTarget(
  index: number,
  { examineState, isShowHtml }: Switches,
  { tabbar, id }: { tabbar?: number; id?: string | number } = {},
): [path: Address, query?: Record<string, unknown>] | undefined {
  const reviewed = examineState === 1
  switch (index) {
    case 1:
      return [reviewed ? '/packageGolf/pages/Courselist/Courselist' : '/packageGolf/pages/Coursepackage/Coursepackage']
    case 2:
      return ['/packageA/pages/orderWeather/orderWeather']
    case 3:
      return ['/packageGolf/pages/Courselist/Courselist', { tabbarIndex: tabbar }]
    case 4:
      return ['/packageScore/pages/club/club']
    case 5:
      return ['/packageOther/pages/travelindex/travelindex']
    case 10:
      return ['/packageScore/pages/gameDetail2/gameDetail2', { matchCode: id }]
    case 11:
      return ['/packageScore/pages/order/pitchDetail/index', { id }]
    case 13:
      return isShowHtml === 1 ? ['/pages/agreement/agreement', { type: 5 }] : ['/packageCollege/pages/index/index']
    case 14:
      return ['/packageScore/pages/guardian/home/index']
    case 17:
      return [reviewed ? '/packageScore/pages/newcomerWelfare/newcomerWelfare' : '/packageA/pages/hotel/index']
  }
}
