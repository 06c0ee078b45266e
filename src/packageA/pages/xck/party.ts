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

/** Whose payment was closed or refunded can be paid for again, as if there had been none. */
const isCurrent = ({ payState }: TripCardPayer) => !payState || payState === 1

function recordOf(payers: TripCardPayer[], { id, userId }: TripCardPayer) {
  const own = payers.filter(isCurrent).filter(payer => sameId(payer.id, id) || sameId(payer.userId, userId))
  return own.find(({ payState }) => payState) ?? own[0]
}

/** The rows of those who have not been paid for meanwhile. */
export const stillOpen = (rows: TripCardPayer[], payers: TripCardPayer[]) =>
  rows.flatMap(row => {
    const record = recordOf(payers, row)
    return record?.payState ? [] : { ...row, id: record?.id }
  })

/**
 * Who is on the list to be paid for, after the payers have been loaded again: what was chosen stays, and whoever has been
 * paid for meanwhile goes. At first these are all who wait for a payment, and the viewer. He is chosen with the coupons
 * of his last attempt, and so are those whom he wanted to pay for then (`wanted`).
 */
export function partyAfter(
  rows: TripCardPayer[],
  payers: TripCardPayer[],
  viewer: Viewer,
  wanted: TripCardPayer[] = [],
): TripCardPayer[] {
  const isNew = !rows.length
  const isMe = ({ userId }: TripCardPayer) => sameId(userId, viewer.userId)
  const stay = stillOpen(rows, payers)
  const further = payers
    .filter(payer => !payer.payState && !stay.some(row => sameId(row.id, payer.id)) && (isNew || payer.userId > 0))
    .map(payer => ({
      ...payer,
      ...(isMe(payer) ? { realName: payer.realName || viewer.realName } : { couponIds: '', couponMoney: 0 }),
      couponNames: [],
      toPay: isMe(payer) || wanted.includes(payer),
    }))
  const isKnown = !isNew || payers.filter(isCurrent).some(isMe)
  return [...stay, ...further, ...(isKnown ? [] : [rowOf(viewer)])]
}

/** Members who are neither on the list nor have been paid for, and those who were taken off it. */
export function candidates(
  rows: TripCardPayer[],
  payers: TripCardPayer[],
  { userList }: Pick<TripCard, 'userList'>,
  viewer: Viewer,
): Candidate[] {
  const listed = [...rows, ...payers.filter(isCurrent)]
  const isListed = ({ userId }: TripCardMember) => listed.some(row => sameId(row.userId, userId))
  const me = { userId: Number(viewer.userId), name: viewer.userName, headPortrait: viewer.headPortrait }
  const members = [me, ...(userList ?? []).filter(({ userId }) => !sameId(userId, me.userId))]
  return [
    ...members.filter(member => !isListed(member)),
    ...rows
      .filter(({ isDel, userId }) => isDel && userId > 0)
      .map(({ id, userId, userName, headPortrait }) => ({ id, userId, name: userName, headPortrait })),
  ]
}

/** Who was taken off the list comes back as he was, with his room and coupons. */
export const withCandidate = (rows: TripCardPayer[], { userId, name, headPortrait }: Candidate, viewer: Viewer) =>
  rows.some(row => sameId(row.userId, userId))
    ? rows.map(row => (sameId(row.userId, userId) ? { ...row, isDel: 0 as const, toPay: true } : row))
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

export const without = (rows: TripCardPayer[], row: TripCardPayer) =>
  row.id || row.userId > 0
    ? rows.map(one => (one === row ? { ...row, isDel: 1 as const, toPay: false } : one))
    : rows.filter(one => one !== row)

/** The backend has to hear of those whom it knows, also when they were taken off. */
export const sentRows = (rows: TripCardPayer[]) => rows.filter(({ id, isDel }) => id || !isDel)
