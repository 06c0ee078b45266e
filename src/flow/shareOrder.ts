import { shareMiniProgram } from '@/flow/miniProgram'
import { routeText } from '@/flow/openPage'
import { $picture } from '@/settings'
import { stored } from '@/stored'

const cards = {
  remind: { title: '一起打球吧，我已经创建好订单', picture: 'share-fk' },
  invite: { title: '我发现一个有趣的预订球位小程序', picture: 'share-yq' },
}

/** Shares a card that opens a tee-time order, where friends join it and pay their shares. */
export function shareOrder(kind: keyof typeof cards, orderCode: string | undefined) {
  const { title, picture } = cards[kind]
  const query = { orderCode, fromUserId: stored.get('userId') }
  const path = routeText('/packageScore/pages/courseOrder/courseOrder', query)
  shareMiniProgram($picture(`home/${picture}.png`), title, path)
}
