export interface Tab {
  pagePath: string
  text?: string
  iconPath: string
  selectedIconPath: string
  /** Shown in a badge; none for an empty text or 0. */
  dot?: string | number
}

const icon = (name: string) => `/static/imgs/tabbar/${name}.png`

/** The entries in order; the word of the score entry stands on its disc. */
export const tabs: Tab[] = [
  { pagePath: 'pages/index/index', text: '首页', iconPath: icon('home'), selectedIconPath: icon('home_cur') },
  { pagePath: 'pages/wraps/index', text: '福利/套餐', iconPath: icon('wraps'), selectedIconPath: icon('wraps_cur') },
  { pagePath: 'pages/index/score/score', iconPath: icon('score'), selectedIconPath: icon('score') },
  { pagePath: 'pages/order/order', text: '订单', iconPath: icon('order'), selectedIconPath: icon('order_cur') },
  { pagePath: 'pages/user/renew/user', text: '我的', iconPath: icon('user'), selectedIconPath: icon('user_cur') },
]
