import { describe, expect, it } from 'vitest'
import type { GolfOrderUser } from '@/backend/golfOrder'
import { aPlayer, changed, missing, orderBody, refreshed, tickedOf, totalOf, withFriends, without } from './rules'

const share = (userId: number, given: Partial<GolfOrderUser> = {}): GolfOrderUser => ({
  childOrderId: userId * 10,
  userId,
  payState: 0,
  group: 1,
  ...given,
})
const chosen = {
  checked: 1 as const,
  total: { reservePrice: 680, subsidy: 20, totalPrice: 329.9 },
  couponId: 7,
  couponType: 3,
  caddieId: 3,
  realName: '陈先生',
}
const ids = (groups: { userId?: number }[][]) => groups.map(players => players.map(({ userId }) => userId))

describe('an order that is loaded again', () => {
  const groups = refreshed([[]], [share(1), share(2), share(3, { group: 3 })])
  const ticked = changed(changed(groups, groups[0][0].key, chosen), groups[0][1].key, chosen)

  it('keeps its groups, with places for missing ones', () => {
    expect(ids(groups)).toEqual([[1, 2], [], [3]])
  })

  it('keeps what was chosen for open players only', () => {
    const [[paid, open]] = refreshed(ticked, [share(1, { payState: 1, payName: '林晓' }), share(2, { gradeId: 2 })])
    expect(paid).toMatchObject({ checked: 0, payState: 1, payName: '林晓' })
    expect([paid.total, paid.couponId, paid.caddieId]).toEqual([undefined, undefined, undefined])
    expect(open).toMatchObject({ ...chosen, gradeId: 2 })
  })

  it('gives friends who were added here the share that they have by now, and drops players who left', () => {
    const added = withFriends(ticked, 1, [{ userId: 1 }, { userId: 4 }, { userId: 5 }])
    const again = refreshed(added, [share(1), share(4, { group: 2 }), share(6, { group: 2 })])
    expect(ids(again)).toEqual([[1], [4, 5, 6], []])
    expect(again[1].map(({ childOrderId }) => childOrderId)).toEqual([40, undefined, 60])
  })
})

it('empty groups go with a player who is deleted, except for the last one', () => {
  const [one, two] = [aPlayer({ userId: 1 }), aPlayer({ userId: 2 })]
  expect(ids(without([[one], [], [two]], one.key))).toEqual([[2]])
  expect(without([[one]], one.key)).toEqual([[]])
})

it.each([
  ['请添加打球人信息', [[{ ...aPlayer({}), ...chosen }], []], true],
  ['请勾选需要支付的打球人', [[{ ...aPlayer({ payState: 1 }), checked: 1 as const }]], true],
  ['请阅读并同意预订须知条款', [[{ ...aPlayer({}), ...chosen }]], false],
  ['', [[{ ...aPlayer({}), ...chosen }]], true],
  // The order may know a third group and no second one.
  ['', [[aPlayer({})], [], [{ ...aPlayer({}), ...chosen }]], true],
])('before it is sent: "%s"', (reason, groups, agreed) => {
  expect(missing(groups, agreed)).toBe(reason)
})

it('the order names every open player, and the total those who are paid for now', () => {
  const groupPlayers = [
    [aPlayer(share(1, { payState: 1 })), { ...aPlayer(share(2, { gradeId: 2, remark: '老周' })), ...chosen }],
    [{ ...aPlayer({ userId: 3 }), ...chosen, couponId: undefined }, aPlayer({ userId: 4 })],
  ]
  expect(totalOf(tickedOf([...groupPlayers, [{ ...aPlayer({}), ...chosen }]]))).toBe(989.7)

  const contact = { linkManId: -1, linkMan: '陈志远', phone: '13900000000', remark: '' }
  const info = { golfId: 1012, golfName: '云栖湖 B场', stockId: 8006, orderCode: 'GF1' }
  const body = JSON.parse(JSON.stringify(orderBody({ info, groupPlayers, contact, atClub: true })))
  expect(body).toMatchObject({ ...contact, name: '云栖湖 B场', payWay: 4, orderCode: 'GF1' })
  const named = { stockId: 8006, realName: '陈先生', caddieId: 3, isPay: 1 }
  expect(body.golfCostDTOS).toEqual([
    { ...named, userId: 2, userName: '老周', gradeId: 2, couponId: 7, type: 3, group: 1 },
    { ...named, userId: 3, group: 2 },
    { stockId: 8006, userId: 4, group: 2, isPay: 0 },
  ])
})
