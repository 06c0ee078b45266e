import { isHeld, ownName, paidNow, type Slot } from '@/rules/setMeal/slots'
import { anonymousRefusal, type Refusal } from '@/rules/setMeal/submit'
import type { Plan } from './plan'

/** What a trip still lacks, the first thing only: names, payers, pairs for the rooms, and in a new order checked items. */
export function tripRefusal(slots: Slot[], { list }: Plan, isOrdered = false): Refusal | undefined {
  if (!list.length && !isOrdered) return { text: '请选择出行日期' }
  const people = missingNames(slots) ?? anonymousRefusal(slots) ?? oddRoom(slots)
  return people ?? (isOrdered ? undefined : unconfirmed(list))
}

const dialog = (text: string): Refusal => ({ text, isDialog: true })
const lines = (all: string[], end: string) => (all.length ? dialog([...all, end].join('\r\n')) : undefined)

const missingNames = (slots: Slot[]) =>
  lines(
    paidNow(slots)
      .filter(({ realName }) => !realName?.trim())
      .map(slot => {
        const who = slot.isSelf ? '您本人' : `第${slots.indexOf(slot) + 1}位球友${ownName(slot)}`
        return `${who}尚未录入证件名`
      }),
    '请输入',
  )

function oddRoom(slots: Slot[]) {
  const travellers = slots.filter(isHeld)
  if (travellers.filter(({ isShareRoom }) => isShareRoom !== 0).length % 2 === 0) return undefined
  return dialog(
    travellers.length > 1 ? '拼房人数不足，请再选择一位单房或再邀请一位球友' : '单人入住请选择单房，或者邀请球友拼房',
  )
}

const unconfirmed = (list: Plan['list']) =>
  lines(
    list.flatMap((items, day) =>
      items.filter(({ isOk }) => !isOk).map(({ type }) => `第${day + 1}天的${type === 1 ? '开球时间' : '入住房型'},`),
    ),
    '请点击确认',
  )
