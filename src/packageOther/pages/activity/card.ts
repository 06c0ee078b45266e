import { routeText } from '@/flow/openPage'
import { stored } from '@/stored'

/** What both pages of a game for points share: the way to the ranking. */
export const rankingCard = () => ({
  title: '哇，我在这发现你的高光时刻了！',
  path: routeText('packageOther/pages/activity/integralrank/index', { fromUserId: stored.get('userId') }),
})
