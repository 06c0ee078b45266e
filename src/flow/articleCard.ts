import { stored } from '@/stored'
import { routeText, type Query } from './openPage'

/** The card that leads others to an article. */
export const articleCard = (path: string, query: Query, picture?: string | null) => ({
  title: `${stored.get('userName')}给您分享了最新资讯，快来看看吧！`,
  path: routeText(path, { fromUserId: stored.get('userId'), ...query }),
  imageUrl: picture ?? '',
})
