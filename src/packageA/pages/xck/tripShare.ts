import type { TripCardSummary } from '@/backend/tripCard'
import { routeText } from '@/flow/openPage'
import { stored } from '@/stored'

/** The card that asks friends to join a trip. */
export const tripShare = ({
  id,
  title,
  showPic,
}: Pick<TripCardSummary, 'title' | 'showPic'> & { id: number | string }) => ({
  title: `${stored.get('userName')}邀请您加入${title}！`,
  path: routeText('/packageA/pages/xck/detail', { id, fromUserId: stored.get('userId') }),
  imageUrl: showPic ?? '',
})
