/*
 * Answers the calls about trip cards, from collecting places and planning days to asking for a
 * quote and paying for travellers. Calls that change a card as its maker go through ownCard, and
 * through changeable where a quote must stop the change. Cards are fetched through cardOf, which
 * first lets tripCards.work bring them up to the current time. Changes to the days go through
 * tripCards.arrange. Paying takes two steps: toPay checks and registers a payment, and its settle
 * callback spends the coupons and marks the payers once the money is in.
 */
import type { TripCardCalls, TripCardDay, TripCardPayer, TripCardSummary } from '@/backend/tripCard'
import { addDays } from '@/rules/days'
import { hasId, sameId } from '@/rules/ids'
import { cents } from '@/rules/money'
import { canDelete, isOver, isQuoted } from '@/rules/tripCard'
import { exactTime } from '@/rules/times'
import { needUser, refuse, type Answers, type Visit } from '../answer'
import { cityOf } from '../world/places'
import { orderCodeOf, summary, type Payer, type TripCard } from '../world/tripCards'
import { weatherOn } from '../world/weather'

function cardOf({ world, now }: Visit, id: unknown) {
  // Must run before the lookup, so that callers see the card as it stands at this moment.
  world.tripCards.work(now)
  return world.tripCards.find(id)
}

/** Only who has made a trip may change it. */
function ownCard(visit: Visit, id: unknown) {
  // The login is checked before the card is looked up, so a visitor without one gets that refusal
  // first.
  const me = needUser(visit)
  const card = cardOf(visit, id)
  if (card.userId !== me.id) refuse('只有发起人可以修改行程')
  return card
}

function changeable(card: TripCard) {
  // The prices belong to the plan they were quoted for, so a quoted card is closed to these edits;
  // the message points to copying it instead.
  if (isQuoted(card)) refuse('已报价请联系客服修改，或复制行程卡')
  return card
}

function daysIn(tripJson: string): TripCardDay[] {
  // Typed as unknown because the text comes from the caller. Anything but a filled array is
  // refused, so arrange never receives a trip without days from here.
  const days: unknown = JSON.parse(tripJson)
  return Array.isArray(days) && days.length ? (days as TripCardDay[]) : refuse('至少保留一天')
}

/**
 * The part shared by the list and the opened card. Values from summary come last and win over
 * fields of the same name.
 */
const about = (card: TripCard): TripCardSummary => ({
  id: card.id,
  userId: card.userId,
  title: card.title,
  showPic: card.showPic,
  province: card.province,
  city: card.city,
  adminState: card.adminState,
  ...summary(card),
})

/** What a traveller costs, in yuan. The app reckons by itself, so that one finds the mistakes of the other. */
function costOf(card: TripCard, isAlone: boolean, couponMoney: number) {
  // Null, undefined, empty and non-numeric prices all count as 0.
  const yuan = (amount: unknown) => Number(amount) || 0
  const priceOnline = yuan(card.priceOnline)
  const priceOffline = yuan(card.priceOffline)
  // The single supplement applies just to travellers who do not share a room.
  const priceOnlineSingle = isAlone ? yuan(card.priceOnlineSingle) : 0
  const priceOfflineSingle = isAlone ? yuan(card.priceOfflineSingle) : 0
  // Coupons lower the online part alone, and never below 0. With 500 online, a supplement of 200
  // and coupons of 100, 600 is due online; with coupons of 800 it is 0 and the rest of the coupon
  // does not reduce the offline part.
  const priceOnlineTotal = Math.max(priceOnline + priceOnlineSingle - couponMoney, 0)
  const priceOfflineTotal = priceOffline + priceOfflineSingle
  return { priceOnline, priceOnlineSingle, priceOnlineTotal, priceOffline, priceOfflineSingle, priceOfflineTotal }
}

/** Somebody who is paid for already has a record, unless this is the first attempt. */
function payerFor(card: TripCard, row: TripCardPayer) {
  // A person can be matched by record id or by user id, so several records may turn up, for
  // instance a refunded one beside an open one.
  const known = card.payers.filter(({ id, userId }) => sameId(id, row.id) || sameId(userId, row.userId))
  if (known.some(({ payState }) => payState === 1)) refuse(`${row.realName || row.userName || '该球友'}已支付`)
  // Only an open record (0) is reused. Someone with just a refunded record (5) yields undefined,
  // and toPay then makes a new one.
  return known.find(({ payState }) => payState === 0)
}

export const tripCard: Answers<TripCardCalls> = {
  'search/tripCard/list': ({ state, productChk = -1, productType, productId }, visit) => {
    const { id: userId } = needUser(visit)
    const { tripCards } = visit.world
    tripCards.work(visit.now)
    // State 0 takes all cards, 4 those that are over, and other values those that are not. In the
    // result payNum includes refunded payers: states 1, 5 and 0 give payNum 2 and refundNum 1.
    return (
      tripCards.all
        // Who comes along finds the trip again; only who has made it puts more into it.
        .filter(card => card.userId === userId || (Number(productChk) === -1 && card.memberIds.includes(userId)))
        .filter(card => Number(state) === 0 || isOver(summary(card), visit.today) === (Number(state) === 4))
        .filter(card => {
          // With -1 there is no product to compare. With 0 the cards that already hold the product
          // are listed; with other values those that lack it and are still unquoted, so that it
          // can be added.
          if (Number(productChk) === -1) return true
          const holds = tripCards.holds(card, productType, productId)
          return Number(productChk) === 0 ? holds : !holds && !isQuoted(card)
        })
        .map(card => ({
          ...about(card),
          payNum: card.payers.filter(({ payState }) => payState === 1 || payState === 5).length,
          refundNum: card.payers.filter(({ payState }) => payState === 5).length,
        }))
    )
  },
  'search/tripCard/addProduct': ({ tripCardId, productType, productId, city }, visit) => {
    const { id: userId } = needUser(visit)
    const { tripCards } = visit.world
    // Without a tripCardId a new card is made further down; with one, the card must be the user's
    // own and not yet quoted.
    const card = tripCardId ? changeable(ownCard(visit, tripCardId)) : undefined
    const place = tripCards.place({ type: Number(productType), id: Number(productId) })
    if (card) {
      // The place goes to the end of the first day. New day and list arrays are handed to arrange
      // instead of changing the old ones.
      const [first, ...others] = card.days
      tripCards.arrange(card, [{ ...first, list: [...first.list, place] }, ...others])
      return null
    }
    // A new trip starts with a single undated day; the date is filled in later.
    const days = [{ date: '', day: '', week: '', list: [place] }]
    const title = `${city || place.city}之行`
    tripCards.add({ userId, city: place.city!, title, days, addTime: exactTime(visit.now) })
    return null
  },
  'search/tripCard/openTripCard': ({ id, needHtml }, visit) => {
    // Uses cardOf, not ownCard, since people other than the maker open a trip too, for example to
    // join it.
    const card = cardOf(visit, id)
    const { users, tripCards } = visit.world
    const { memberIds, days } = card
    const { name, headPortrait } = users.find(user => user.id === card.userId)!
    // City lists are split and merged without repeats: days with "A,B" and "B" give "A,B". The
    // members are sorted by their place in memberIds, because filtering users alone would give the
    // world's order. The sort works on the filtered copy, so users keeps its order.
    return {
      ...about(card),
      longitude: card.longitude,
      latitude: card.latitude,
      meetingPoint: card.meetingPoint,
      estimatedNum: card.estimatedNum,
      priceOnline: card.priceOnline,
      priceOnlineSingle: card.priceOnlineSingle,
      priceOffline: card.priceOffline,
      priceOfflineSingle: card.priceOfflineSingle,
      canUseCouponNum: card.canUseCouponNum,
      priceExplain: card.priceExplain,
      priceExplainNo: card.priceExplainNo,
      cancelPolicy: card.cancelPolicy,
      addTime: card.addTime,
      allCity: [...new Set(days.flatMap(({ city }) => (city ? city.split(',') : [])))].join(),
      tcList: days.map(day => ({
        ...day,
        list: day.list.map(place => (needHtml ? { ...place, html: tripCards.introduction(place.pdId) } : place)),
      })),
      userName: name,
      headPortrait,
      userList: users
        .filter(user => memberIds.includes(user.id))
        .sort((a, b) => memberIds.indexOf(a.id) - memberIds.indexOf(b.id))
        .map(({ id: userId, name, headPortrait }) => ({ userId, name, headPortrait })),
      hasMe: hasId(memberIds, visit.user?.id) ? 1 : 0,
      orderCode: orderCodeOf(card),
    }
  },
  'search/tripCard/saveTripCard': ({ id, title, longitude, latitude, meetingPoint, estimatedNum, tripJson }, visit) => {
    const card = changeable(ownCard(visit, id))
    if (!title.trim()) refuse('请输入行程标题')
    Object.assign(card, { title: title.trim(), longitude, latitude, meetingPoint, estimatedNum })
    visit.world.tripCards.arrange(card, daysIn(tripJson))
    return null
  },
  'search/tripCard/delProduct': ({ id }, visit) => {
    // The call names the product and not its card, so all cards are searched for the one that
    // holds this pdId.
    const card = visit.world.tripCards.all.find(({ days }) =>
      days.some(({ list }) => list.some(({ pdId }) => sameId(pdId, id))),
    )
    // Fetched again by id so that the login, ownership and quote checks apply to the card just
    // found.
    const own = changeable(ownCard(visit, card?.id))
    // A day that loses its last place stays in the plan with an empty list.
    const days = own.days.map(day => ({ ...day, list: day.list.filter(({ pdId }) => !sameId(pdId, id)) }))
    visit.world.tripCards.arrange(own, days)
    return null
  },
  'search/tripCard/delTripCard': ({ id }, visit) => {
    const card = ownCard(visit, id)
    if (!canDelete(card)) refuse('客服已受理，行程不能删除')
    const { all } = visit.world.tripCards
    // Edits the array in place, so tripCards.all must hand out the live list and not a copy.
    all.splice(all.indexOf(card), 1)
    return null
  },
  'search/tripCard/copy': ({ id }, visit) => {
    const { id: userId } = needUser(visit)
    const { tripCards } = visit.world
    // Anyone logged in may copy a trip, and a quoted one too. Prices, payers and members are not
    // taken along.
    const { title, city, showPic, days } = cardOf(visit, id)
    // Each place needs a pdId of its own, because delProduct finds a card by pdId alone and would
    // otherwise hit whichever card comes first. Remarks belong to the old trip and are blanked.
    const copied = days.map(day => ({
      ...day,
      list: day.list.map(place => ({ ...place, pdId: tripCards.again(place.pdId), remark: '', adminRemark: '' })),
    }))
    return tripCards.add({ userId, title, city, showPic, days: copied, addTime: exactTime(visit.now) }).id
  },
  'search/tripCard/join': ({ id }, visit) => {
    const me = needUser(visit)
    const { memberIds } = cardOf(visit, id)
    if (memberIds.includes(me.id)) refuse('您已加入行程')
    memberIds.push(me.id)
    return null
  },
  'search/tripCard/out': ({ id }, visit) => {
    const me = needUser(visit)
    const card = cardOf(visit, id)
    if (!card.memberIds.includes(me.id)) refuse('您还没有加入行程')
    card.memberIds = card.memberIds.filter(userId => userId !== me.id)
    return null
  },
  'search/tripCard/xunJia': ({ id }, visit) => {
    const card = ownCard(visit, id)
    // A quote can be asked for once, from state 0; the move to 1 below closes this way in.
    if (card.adminState !== 0) refuse('客服已收到您的询价')
    if (!summary(card).firstDate) refuse('请设置出发日期后再发起询价')
    if (!summary(card).productNum) refuse('请先添加游玩点')
    Object.assign(card, { adminState: 1, askedAt: visit.now.getTime() })
    return null
  },
  'search/tripCard/saveMpOrEn': ({ id, meetingPoint, estimatedNum }, visit) => {
    // There is no changeable here, so the maker can still set the meeting point and head count
    // after a quote. A missing value clears the field.
    Object.assign(ownCard(visit, id), { meetingPoint: meetingPoint ?? '', estimatedNum: estimatedNum ?? '' })
    return null
  },
  'search/tripCard/saveRemark': ({ id, tripJson }, visit) => {
    visit.world.tripCards.arrange(ownCard(visit, id), daysIn(tripJson))
    return null
  },
  'search/tripCard/weather': ({ city }, { today }) => {
    // A card's city may be a comma list; the forecast is for the first one.
    const { latitude } = cityOf(city.split(',')[0])
    // Thirty days counting today, so the last is today plus 29.
    return Array.from({ length: 30 }, (_, index) => {
      const fxDate = addDays(today, index)
      const { high, text, icon } = weatherOn(latitude, fxDate)
      return { fxDate, tempMax: String(high), textDay: text, iconDay: icon }
    })
  },
  'search/tripCard/getCanUseCoupon': (_ask, visit) =>
    visit.world.coupons
      .usable(needUser(visit).id, visit.today)
      .map(({ id, type, money, name, endDate }) => ({ id, type, money, name, endDate: `${endDate} 23:59:59` })),
  'search/tripCard/payUsers': ({ orderCode }, { world, now }) => {
    world.tripCards.work(now)
    const card = world.tripCards.all.find(card => orderCodeOf(card) === orderCode) ?? refuse('没有找到这个行程')
    // Who prepared the payment, when it was paid and its payment code stay on this side; the
    // renamed variables exist just to leave them out of payer.
    return card.payers.map(({ byId: _byId, paidAt: _paidAt, paymentCode: _code, ...payer }) => payer)
  },
  'search/tripCard/toPay': ({ toPayUsers, toPayInfo }, visit) => {
    const me = needUser(visit)
    const { tripCards, coupons, payables, users } = visit.world
    const card = cardOf(visit, toPayInfo.id)
    if (!isQuoted(card)) refuse('行程尚未报价')
    const chosen = toPayUsers.filter(({ toPay, isDel }) => toPay && !isDel)
    if (!chosen.length) refuse('请选择要支付的球友')

    // Done for all chosen rows before anything changes, so one person already paid for refuses the
    // whole payment. The result keeps the order of chosen, and known[index] below depends on that.
    const known = chosen.map(row => payerFor(card, row))
    const rows = chosen.map(row => {
      const mine = row.userId === me.id
      if (!row.realName) refuse(`请完善${row.userName || '球友'}的预订实名`)
      // Coupons count on the user's own row alone; ids sent on other rows are ignored.
      const ids = mine ? (row.couponIds ?? '').split(',').filter(Boolean).map(Number) : []
      const used = coupons.usable(me.id, visit.today).filter(({ id, type }) => type === 3 && ids.includes(id))
      // Fewer coupons found than ids sent means that one is not usable, not of type 3, or named
      // twice: "7,7" gives two ids but one coupon.
      if (used.length < ids.length) refuse('有票券已使用或已过期，请重新选择')
      if (ids.length > card.canUseCouponNum) refuse(`此行程最多能使用${card.canUseCouponNum}张优惠券`)
      const couponMoney = used.reduce((sum, { money }) => sum + money, 0)
      // The computed prices come after the spread and replace whatever the row brought along. A
      // missing isShareRoom counts as sharing, so no supplement is charged.
      return {
        ...row,
        ...costOf(card, row.isShareRoom === 0, couponMoney),
        isShareRoom: row.isShareRoom ?? 1,
        couponIds: ids.join(),
        couponMoney,
        couponNames: used.map(({ id, name }) => ({ id, name })),
      }
    })
    // Added up in cents and rounded once at the end, because 19.99 * 100 is slightly below 1999 in
    // floating point.
    const total = (name: 'priceOnlineTotal' | 'priceOfflineTotal') =>
      Math.round(rows.reduce((sum, row) => sum + row[name] * 100, 0))
    for (const name of ['priceOnlineTotal', 'priceOfflineTotal'] as const) {
      // Both totals must match what the app showed, so a quote that has changed in the meantime is
      // refused before any payer is touched.
      if (total(name) !== cents(toPayInfo[name])) refuse('费用已更新，请重新确认')
    }

    // What this user has prepared before and never paid is prepared anew.
    card.payers = card.payers.filter(payer => payer.payState || payer.byId !== me.id || known.includes(payer))
    // Only the newest payment that somebody was put into can still be made.
    for (const payer of known) if (payer?.paymentCode) payables.close(payer.paymentCode)
    // A new number from nextPayer gives each attempt its own payment code, even for the same trip.
    const code = `${orderCodeOf(card)}-${tripCards.nextPayer()}`
    const payers = rows.map(({ toPay: _toPay, isDel: _isDel, ...row }, index) => {
      const payer: Payer = known[index] ?? { ...row, id: tripCards.nextPayer(), byId: me.id, payState: 0, isAffirm: 0 }
      const { id } = payer
      // The row brings its own id, which could overwrite that of the record, so id is set again
      // last. The new code ties all these payers to this one payment.
      Object.assign(payer, row, { id, isBigBed: row.isBigBed ?? 0, paymentCode: code })
      if (!known[index]) card.payers.push(payer)
      return payer
    })
    // Just the online total is to be paid here; the offline total is stored on the payers but not
    // registered.
    payables.register({
      childOrderCode: code,
      orderCode: orderCodeOf(card),
      orderType: 10,
      cents: total('priceOnlineTotal'),
      title: card.title,
      userIds: payers.flatMap(({ userId }) => userId || []),
      // Coupons are spent when the payment settles and not when it is prepared, so an abandoned
      // payment uses none up.
      settle: now => {
        coupons.spend(
          rows.flatMap(({ couponNames }) => couponNames.map(({ id }) => id)),
          now,
        )
        tripCards.paid(card, payers, users, now)
      },
    })
    return code
  },
}
