import { packageConfirmPage } from '@/rules/orders'
import { stored } from '@/stored'
import { routeText } from './openPage'

/** The card that brings friends into the order of a package. */
export const orderedPackageCard = ({ title, img, orderCode }: { title: string; img: string; orderCode: string }) => ({
  title: `我们购买了${title},一起去打球吧！`,
  path: routeText(packageConfirmPage(orderCode), { orderCode, fromUserId: stored.get('userId') }),
  imageUrl: img,
})
