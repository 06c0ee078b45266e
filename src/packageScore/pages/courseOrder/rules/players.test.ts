import { describe, expect, it } from 'vitest'
import type { GolfOrderUser, GolfTtime } from '@/backend/golfOrder'
import type { Id } from '@/rules/ids'
import { orderBody } from './orderBody'
import { aPlayer, couponsOfOthers, orderedPlayers, withFriend, withShares, withUser, type Player } from './players'
import { priced, repriced, totals, unpriced } from './prices'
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
    { rule: 'is a new one without a card', wxCode: '', from: '', names: ['许岚', '微信邀请', '陈志远'] },
    { rule: 'is not the one of another invitation', wxCode: 'c', names: ['许岚', '微信邀请', '陈志远'] },
    { rule: 'is a new one for the inviter himself', wxCode: 'a', from: 1, names: ['许岚', '微信邀请', '陈志远'] },
  ])('$rule', ({ wxCode, from, names, taken }) => {
    const placed = open(wxCode, from)
    expect(placed.players.map(({ name }) => name)).toEqual(names)
    expect(placed.taken?.childOrderId).toBe(taken)
    expect(placed.players.find(({ userId }) => userId === 1)).toMatchObject({ checkPay: true, hasCouponCanUse: true })
  })

  it('is not given twice, and a paid share is not ticked', () => {
    const { players } = open('a', 2, [share({ userId: 1, payState: 1 }), share({ wxCode: 'a' })])
    expect(players.map(({ userId, checkPay }) => [userId, checkPay])).toEqual([
      [1, false],
      [0, false],
    ])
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
    const first = repriced([payer({ coupons: [coupon] })], at(0), 2).players
    expect(first[0].priceInfo).toMatchObject({ userRole: 2, priceOnline: 0, specialPrice: 300 })
    const dearer = repriced(first, at(1), 1).players
    expect(dearer[0].priceInfo).toMatchObject({ priceOnline: 350, specialPrice: 450 })
    const atClub = repriced(dearer, at(2), 1).players
    expect(atClub[0]).toMatchObject({ coupons: [], priceInfo: { priceOnline: 0, specialPrice: 0 } })
  })

  it('keep a player’s own role in his block, and the role that was wanted where a block lacks it', () => {
    const [one, two] = repriced([payer(), payer()], at(0), 1).players
    const changed = priced(one, blocks[0].list32![1], 0)
    expect(online(repriced([changed, two], at(0), 1).players)).toEqual([300, 500])
    expect(repriced([changed, two], at(2), 1)).toMatchObject({ userRole: 1 })
  })

  it('stay what an order was booked at, also when it is paid later', () => {
    const rows = [
      { userRole: 1, priceName: '访客', priceOnline: 980, priceOffline: 0 },
      { userRole: 3, priceName: '会员嘉宾', priceOnline: 100, priceOffline: 640 },
    ]
    const day = { ...at(0), blocks: [{ remark: '', title: '', list32: rows }] }
    const booked = payer({ share: share({ priceName: '会员嘉宾' }) })
    expect(online(repriced([booked, payer()], day, 0).players)).toEqual([100, 980])
  })

  it('leave each coupon to one player, also those that the order has stored', () => {
    const settled = aPlayer({ share: share({ payState: 1, couponIds: '11,12' }) })
    const payingNow = payer({ coupons: [coupon], share: share({ couponIds: '13' }) })
    const player = payer({ coupons: [{ ...coupon, couponId: 2 }] })
    expect(couponsOfOthers([settled, payingNow, player], player)).toEqual(['11', '12', 1])
  })

  it('start over on another day, and leave settled shares alone', () => {
    const settled = aPlayer({ share: share({ payState: 1, priceOnline: 111 }) })
    const players = repriced([payer({ coupons: [coupon] }), settled], at(0), 1).players
    expect(online(players)).toEqual([50, undefined])
    expect(unpriced(players)[0]).toMatchObject({ coupons: [], priceInfo: undefined })
  })

  it('are sent for the players that are paid now, and only for them', () => {
    const unpaid = [...withFriend([payer({ ...me, coupons: [coupon] })], friend), payer({ name: '通知球友' })]
    const userList = repriced(unpaid, at(0), 1).players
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
