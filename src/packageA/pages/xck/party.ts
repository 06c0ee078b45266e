import type { TripCard, TripCardMember, TripCardPayer } from '@/backend/tripCard'
import { sameId, type Id } from '@/rules/ids'

/** Who can still be put on the list; `id` is there when he was on it before. */
export type Candidate = TripCardMember & { id?: number | null }

interface Viewer {
  userId: Id
  userName: string
  headPortrait: string
  /** The name that his trips are booked under. */
  realName: string
}

const rowOf = (viewer: Viewer): TripCardPayer => ({ ...viewer, userId: Number(viewer.userId), toPay: true })

function recordOf(payers: TripCardPayer[], { id, userId }: TripCardPayer) {
  const own = payers.filter(payer => sameId(payer.id, id) || sameId(payer.userId, userId))
  return own.find(({ payState }) => payState === 1) ?? own.find(({ payState }) => !payState) ?? own[0]
}

/**
 * Who is on the list to be paid for, after the payers have been read anew: what was chosen stays, and whoever has been
 * paid for meanwhile goes. At first these are all who wait for a payment, and the viewer, who is chosen.
 */
export function partyAfter(rows: TripCardPayer[], payers: TripCardPayer[], viewer: Viewer): TripCardPayer[] {
  const isNew = !rows.length
  const stay = rows.flatMap(row => {
    const record = recordOf(payers, row)
    if (record?.payState) return []
    return { ...row, id: record?.id }
  })
  const further = payers
    .filter(payer => !payer.payState && !stay.some(row => sameId(row.id, payer.id)) && (isNew || payer.userId > 0))
    .map(payer => ({
      ...payer,
      couponIds: '',
      couponMoney: 0,
      couponNames: [],
      toPay: sameId(payer.userId, viewer.userId),
    }))
  const isKnown = !isNew || payers.some(({ userId }) => sameId(userId, viewer.userId))
  return [...stay, ...further, ...(isKnown ? [] : [rowOf(viewer)])]
}

/** Members who are neither on the list nor have been paid for, and those who were taken off it. */
export function candidates(
  rows: TripCardPayer[],
  payers: TripCardPayer[],
  { userList }: Pick<TripCard, 'userList'>,
  viewer: Viewer,
): Candidate[] {
  const isListed = ({ userId }: TripCardMember) => [...rows, ...payers].some(row => sameId(row.userId, userId))
  const me = { userId: Number(viewer.userId), name: viewer.userName, headPortrait: viewer.headPortrait }
  const members = [me, ...(userList ?? []).filter(({ userId }) => !sameId(userId, me.userId))]
  return [
    ...members.filter(member => !isListed(member)),
    ...rows
      .filter(({ isDel, userId }) => isDel && userId > 0)
      .map(({ id, userId, userName, headPortrait }) => ({ id, userId, name: userName, headPortrait })),
  ]
}

export const withCandidate = (rows: TripCardPayer[], { id, userId, name, headPortrait }: Candidate, viewer: Viewer) =>
  id
    ? rows.map(row => (sameId(row.id, id) ? { ...row, isDel: 0 as const, toPay: true } : row))
    : [
        ...rows,
        {
          userId,
          userName: name,
          headPortrait,
          realName: sameId(userId, viewer.userId) ? viewer.realName : '',
          toPay: true,
        },
      ]

/** The backend has to hear of those whom it knows. */
export const without = (rows: TripCardPayer[], row: TripCardPayer) =>
  row.id
    ? rows.map(one => (one === row ? { ...row, isDel: 1 as const, toPay: false } : one))
    : rows.filter(one => one !== row)
