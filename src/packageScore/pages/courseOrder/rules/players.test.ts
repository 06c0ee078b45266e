import { describe, expect, it } from 'vitest'
import type { GolfOrderUser, GolfTtime } from '@/backend/golfOrder'
import type { Id } from '@/rules/ids'
import { orderBody } from './orderBody'
import {
  aPlayer,
  couponsOfOthers,
  firstPaidFor,
  orderedPlayers,
  placeOf,
  withFriend,
  withoutClaim,
  withShares,
  withUser,
  type Player,
} from './players'
import { repriced, totals, unpriced } from './prices'
import { noTeeTime } from './teeTimes'

const me = { userId: 1, name: '陈志远', isSelf: 1 }
const share = (given: Partial<GolfOrderUser>): GolfOrderUser => ({ childOrderId: 9, userId: 0, payState: 0, ...given })

describe('the place of whoever opens an invitation', () => {
  const shares = [share({ userId: 5, userName: '许岚', wxCode: 'b' }), share({ userName: '微信邀请', wxCode: 'a' })]
  const open = (wxCode: string, fromUserId: Id = 2, list = shares) =>
    withUser(orderedPlayers(list, me.userId, 'weixin.png'), me, { wxCode, fromUserId })

  it.each([
    { rule: 'is the free one with the code', wxCode: 'a', names: ['许岚', '陈志远'], taken: 9 },
    { rule: 'is a new one when a friend holds the code', wxCode: 'b', names: ['许岚', '微信邀请', '陈志远'] },
    { rule: 'is the free one when the card is that of the order', wxCode: '', names: ['许岚', '陈志远'], taken: 9 },
    { rule: 'is not the one of another invitation', wxCode: 'c', names: ['许岚', '微信邀请', '陈志远'] },
  ])('$rule', ({ wxCode, names, taken }) => {
    const placed = open(wxCode)
    expect(placed.players.map(({ name }) => name)).toEqual(names)
    expect(placed.taken?.share?.childOrderId).toBe(taken)
    expect(placed.players.find(({ userId }) => userId === 1)).toMatchObject({ checkPay: true, hasCouponCanUse: true })
  })

  it('is none in the order that he has made for friends alone, also by his own card', () => {
    for (const [wxCode, from] of [
      ['', ''],
      ['a', 1],
    ] as const)
      expect(open(wxCode, from).players.map(({ name }) => name)).toEqual(['许岚', '微信邀请'])
  })

  it('is not given twice, and a paid share is not ticked', () => {
    const { players } = open('a', 2, [share({ userId: 1, payState: 1 }), share({ wxCode: 'a' })])
    expect(players.map(({ userId, checkPay }) => [userId, checkPay])).toEqual([
      [1, false],
      [0, false],
    ])
  })
})

it('an order opens with the shares that the user has come to pay for', () => {
  const mine = share({ userId: 1, childOrderId: 1 })
  const paid = share({ userId: 1, childOrderId: 1, payState: 1 })
  const [friend, other] = [share({ userId: 5, childOrderId: 2 }), share({ childOrderId: 3 })]
  const ids = (shares: GolfOrderUser[], tapped = '', before: number[] = [], isGuest = false) => {
    const players = orderedPlayers(shares, me.userId, '')
    const known = players.flatMap(({ share }) => (before.includes(share!.childOrderId) ? share! : []))
    return firstPaidFor(players, tapped, known, isGuest).map(({ share }) => share?.childOrderId)
  }
  expect(ids([mine, friend, other])).toEqual([1])
  expect(ids([mine, friend, other], '2', [1, 3])).toEqual([2])
  expect(ids([mine, friend, other], '', [2, 3])).toEqual([2, 3])
  expect(ids([paid, friend], '1')).toEqual([])
  expect(ids([friend, other])).toEqual([2, 3])
  expect(ids([friend, other], '', [], true)).toEqual([])
})

describe('who was refunded', () => {
  const refunded = [share({ userId: 1, payState: 5, couponIds: '7' }), share({ childOrderId: 10, wxCode: 'a' })]
  const open = (wxCode: string) =>
    withUser(orderedPlayers(refunded, me.userId, ''), me, { wxCode, fromUserId: wxCode && 2 }).players

  it('comes back by an invitation, with the coupons that he got back', () => {
    const players = open('a')
    const mine = placeOf(players, me.userId)!
    expect(mine).toMatchObject({ checkPay: true, share: { childOrderId: 10 } })
    expect(couponsOfOthers(players, mine)).toEqual([])
    // Somebody else has taken the place of the card.
    expect(open('b')).toHaveLength(3)
  })

  it('gets no new place by opening the order, and keeps one that he was given since', () => {
    expect(open('')).toHaveLength(2)
    const again = [...open(''), aPlayer(me)]
    expect(withShares(again, orderedPlayers(refunded, me.userId, ''))).toHaveLength(3)
  })
})

describe('who was slower than a friend with the same card', () => {
  const free = [share({ wxCode: 'a' })]
  const claim = () => withUser(orderedPlayers(free, me.userId, ''), me, { wxCode: 'a', fromUserId: 2 })
  const isPaid = (players: Player[]) =>
    players.map(({ userId, checkPay, share }) => [userId, checkPay, share?.childOrderId])
  const taken = orderedPlayers([share({ wxCode: 'a', userId: 5 })], me.userId, '')

  it('gets a place of his own, and does not pay for the friend', () => {
    const { players, taken: place } = claim()
    const refused = withoutClaim(players, place!)
    expect(isPaid(refused)).toEqual([
      [0, false, 9],
      [1, true, undefined],
    ])
    const after = [
      [5, false, 9],
      [1, true, undefined],
    ]
    expect(isPaid(withShares(refused, taken))).toEqual(after)
    // The refusal itself may have got lost.
    expect(isPaid(withShares(players, taken))).toEqual(after)
    expect(isPaid(withShares(players, orderedPlayers(free, me.userId, '')))).toEqual([[1, true, 9]])
  })
})

const friend = { userId: 5, name: '许岚' }

it('an order that is loaded again keeps what was chosen for those who can still be paid for', () => {
  const load = (...shares: Partial<GolfOrderUser>[]) => orderedPlayers(shares.map(share), me.userId, '')
  const [own, lin, free, gone] = load(
    { childOrderId: 1, userId: 1 },
    { childOrderId: 2, userId: 2 },
    { childOrderId: 3 },
    { childOrderId: 4 },
  )
  const chosen = [own, lin, free, gone, aPlayer(friend)].map(player => ({ ...player, checkPay: true }))
  const now = load(
    { childOrderId: 1, userId: 1 },
    { childOrderId: 2, userId: 2, payState: 1 },
    { childOrderId: 3, userId: 6 },
    { childOrderId: 5, userId: 5 },
    { childOrderId: 6, userId: 7 },
  )
  expect(withShares(chosen, now).map(({ userId, checkPay, share }) => [share?.childOrderId, userId, checkPay])).toEqual(
    [
      [1, 1, true],
      [2, 2, false],
      [3, 6, true],
      [5, 5, true],
      [6, 7, false],
    ],
  )
})

it('a friend takes the nameless place, unless somebody has been invited to it', () => {
  const players = [
    aPlayer(me),
    aPlayer({ name: '微信邀请', wxCode: 'a' }),
    aPlayer({ name: '通知球友', checkPay: true }),
  ]
  const joined = withFriend(players, friend)
  expect(joined.map(({ name, checkPay }) => [name, checkPay])).toEqual([
    ['陈志远', false],
    ['微信邀请', false],
    ['许岚', true],
  ])
  expect(withFriend(joined, { userId: 6, name: '林晓' }).map(({ name }) => name)).toEqual([
    '陈志远',
    '林晓',
    '微信邀请',
    '许岚',
  ])
})

describe('prices', () => {
  const block = (...rows: [role: number, online: number][]): GolfTtime => ({
    remark: '上午场',
    title: '',
    list32: rows.map(([userRole, priceOnline]) => ({ userRole, priceName: '', priceOnline, priceOffline: 50 })),
  })
  const blocks = [block([1, 500], [2, 300]), block([1, 800]), block([2, 0])]
  const at = (priceIndex: number) => ({ ...noTeeTime('2027-01-09'), time: '08:00', blocks, priceIndex })
  const coupon = { couponId: 1, couponName: '', money: 450, sourceId: 171 }
  const payer = (given: Partial<Player> = {}) => aPlayer({ checkPay: true, ...given })
  const online = (players: Player[]) => players.map(({ priceInfo }) => priceInfo?.priceOnline)

  it('follow the block with the coupon worked out anew, capped at the price', () => {
    const first = repriced([payer({ coupons: [coupon] })], at(0), 2)
    expect(first[0].priceInfo).toMatchObject({ userRole: 2, priceOnline: 0, specialPrice: 300 })
    const dearer = repriced(first, at(1), 1)
    expect(dearer[0].priceInfo).toMatchObject({ priceOnline: 350, specialPrice: 450 })
    const atClub = repriced(dearer, at(2), 1)
    expect(atClub[0]).toMatchObject({ coupons: [], priceInfo: { priceOnline: 0, specialPrice: 0 } })
  })

  it('are for the role that was wanted, also after a look at a block without it', () => {
    const players = [payer(), payer({ userRole: 1 })]
    expect(online(repriced(players, at(0), 2))).toEqual([300, 500])
    const other = repriced(players, at(1), 2)
    expect(online(other)).toEqual([800, 800])
    expect(online(repriced(other, at(0), 2))).toEqual([300, 500])
  })

  it('stay what an order was booked at, also when it is paid later', () => {
    const rows = [
      { userRole: 1, priceName: '访客', priceOnline: 980, priceOffline: 0 },
      { userRole: 3, priceName: '会员嘉宾', priceOnline: 100, priceOffline: 640 },
    ]
    const day = { ...at(0), blocks: [{ remark: '', title: '', list32: rows }] }
    const booked = payer({ share: share({ priceName: '会员嘉宾' }) })
    expect(online(repriced([booked, payer()], day, 0))).toEqual([100, 980])
  })

  it('leave each coupon to one player, also those that the order has stored', () => {
    const settled = aPlayer({ share: share({ payState: 1, couponIds: '11,12' }) })
    const payingNow = payer({ coupons: [coupon], share: share({ couponIds: '13' }) })
    const player = payer({ coupons: [{ ...coupon, couponId: 2 }] })
    expect(couponsOfOthers([settled, payingNow, player], player)).toEqual(['11', '12', 1])
  })

  it('start over on another day, and leave settled shares alone', () => {
    const settled = aPlayer({ share: share({ payState: 1, priceOnline: 111 }) })
    const players = repriced([payer({ coupons: [coupon] }), settled], at(0), 1)
    expect(online(players)).toEqual([50, undefined])
    expect(unpriced(players)[0]).toMatchObject({ coupons: [], priceInfo: undefined })
  })

  it('are sent for the players that are paid now, and only for them', () => {
    const unpaid = [...withFriend([payer({ ...me, coupons: [coupon] })], friend), payer({ name: '通知球友' })]
    const userList = repriced(unpaid, at(0), 1)
    expect(totals(userList)).toEqual({ totalPriceOnline: 550, totalPriceOffline: 100, specialPrice: 450 })
    const body = orderBody({
      subId: 11,
      subName: 'A场',
      teeTime: at(0),
      showBigTitle: '上午场',
      showSmallTitle: '',
      remark: '',
      userList,
      orderCode: '',
      merchant: { merchantId: 1, merchantName: '平台自营' },
    })
    expect(JSON.parse(JSON.stringify(body)).golfCostDTOS).toEqual([
      {
        isPay: 1,
        childOrderId: 0,
        userId: 1,
        userName: '陈志远',
        couponIds: [1],
        priceOnline: 50,
        priceOffline: 50,
        specialPrice: 450,
        userRole: 1,
        priceName: '',
      },
      { isPay: 0, childOrderId: 0, userId: 5, userName: '许岚' },
      {
        isPay: 1,
        childOrderId: 0,
        userName: '通知球友',
        priceOnline: 500,
        priceOffline: 50,
        specialPrice: 0,
        userRole: 1,
        priceName: '',
      },
    ])
  })
})
