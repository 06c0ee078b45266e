/*
 * Shows the user's membership card for a course and takes a corrected card after a rejection.
 * Reading looks it up by course, resubmitting by the card id from that answer; both demand the
 * owner.
 */
import type { MembershipCalls } from '@/backend/membership'
import { needUser, Refusal, type Answers } from '../answer'
import { timeText } from '../world/orders'

export const membership: Answers<MembershipCalls> = {
  'user/centre/getUserCar': ({ id }, visit) => {
    const user = needUser(visit)
    const card = visit.world.memberships.find(card => card.userId === user.id && card.courseId === Number(id))
    if (!card) return null
    return {
      id: card.id,
      state: card.state,
      carCode: card.code,
      carName: card.name,
      userName: card.holder,
      addTime: card.addedAt,
      auditTime: card.auditedAt || null,
      remark: card.reason || null,
    }
  },
  'user/centre/updateUserCar': ({ id, carCode, carName, userName }, visit) => {
    const user = needUser(visit)
    const card = visit.world.memberships.find(card => card.userId === user.id && card.id === Number(id))
    // A card that was not found has no state, so it is refused here too.
    if (card?.state !== 3) throw new Refusal('只有未通过审核的会籍卡可以重新提交')
    const [code, name, holder] = [carCode, carName, userName].map(text => text.trim())
    if (!code || !name || !holder) throw new Refusal('请填写完整的会籍卡信息')
    const addedAt = `${timeText(visit.now.getTime())}:00`
    // Writes into the stored card, so the next read shows state 1 without the old reason.
    Object.assign(card, { code, name, holder, addedAt, state: 1, auditedAt: '', reason: '' })
    return null
  },
}
