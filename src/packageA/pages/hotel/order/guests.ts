import type { LinkMan } from '@/backend/friends'
import type { HotelGuest } from '@/backend/hotel'
import { sameId, type Id } from '@/rules/ids'

/** Room `no`, for somebody without an account until a friend takes it. */
export const unnamed = (no: number): HotelGuest => ({ no, name: '', id: '', headPortrait: '' })

export const isGuest = (guests: HotelGuest[], userId: Id) => guests.some(({ id }) => sameId(id, userId))

/** What the user calls a friend is the name on the documents, until another one is given. */
export function withRemarks(guests: HotelGuest[], friends: LinkMan[]): HotelGuest[] {
  return guests.map(guest => {
    const friend = !guest.realName && friends.find(({ userId }) => sameId(userId, guest.id))
    return friend && friend.remark ? { ...guest, realName: friend.remark } : guest
  })
}

/** The friend takes the room at `index`. */
export function withFriend(guests: HotelGuest[], index: number, friend: LinkMan): HotelGuest[] {
  const { name, userId: id, headPortrait, remark } = friend
  const taken = { name, id, headPortrait: headPortrait ?? '', no: index + 1, realName: remark ?? '' }
  return guests.map((guest, position) => (position === index ? taken : guest))
}

/** Why these guests cannot be booked for; empty when they can. */
export function guestProblem(guests: HotelGuest[]): string {
  if (!guests.length) return '至少添加一间房！'
  const names = guests.map(({ realName }) => realName?.trim())
  for (const [index, name] of names.entries()) {
    if (!name) return `请填写房间${index + 1}入住人证件名！`
    if (names.indexOf(name) < index) return '姓名不可重复'
  }
  return ''
}
