import type { DueCharge } from '@/backend/orders'
import type { Payables } from './payables'

/** Extra charges that a club asks for after the round: one of them in the scene "charge", until it is paid. */
export class Charges {
  private readonly paid = new Set<number>()

  constructor(private readonly payables: Payables) {}

  due(userId: number, scene: string): DueCharge | null {
    if (scene !== 'charge' || this.paid.has(userId)) return null
    const code = `FY${userId}0001`
    const title = '云栖湖高尔夫俱乐部 加打九洞'
    this.payables.register({
      childOrderCode: code,
      orderCode: code,
      orderType: 9,
      cents: 38050,
      title,
      userIds: [userId],
      settle: () => this.paid.add(userId),
    })
    return {
      title,
      content: '果岭费 280.5 元\n球童费 100 元\n当日在出发台登记，未在前台结清。',
      price: 380.5,
      childOrderCode: code,
    }
  }
}
