/*
 * Keeps the trips that users put together day by day, in memory, and plays the service that prices
 * and books them. TripCards gives a place its number and remembers in sources which product stands
 * behind it; prices, introductions and matches are then worked out from that source, not from what
 * the place shows. A trip enters through add, gets its days through arrange, its price through
 * quote and its payments through paid. Nothing runs by itself: work compares stored times with the
 * time it is handed and takes the steps that are due. sampleTripCards fills a store with fixed
 * examples.
 */
import type { TripCardDay, TripCardPayer, TripCardProduct, TripCardQuote, TripCardState } from '@/backend/tripCard'
import { dateOf, numberPlaces, summaryOf } from '@/rules/tripCard'
import { addDays } from '@/rules/days'
import { refuse } from '../answer'
import type { Course } from './courses'
import type { Hotel } from './hotels'
import type { Package } from './packages'
import { cityOf, type Place } from './places'
import { tripPaidOnSite } from './samples'
import { restaurants, sights } from './sights'
import type { User } from './users'

export interface Payer extends TripCardPayer {
  id: number
  /** Who pays for him. */
  byId: number
  /** The payment that he was last put into. */
  paymentCode?: string
  /** ms */
  paidAt?: number
}

export interface TripCard extends TripCardQuote {
  id: number
  /** Who has made it. */
  userId: number
  title: string
  showPic: string
  province: string
  city: string
  days: TripCardDay[]
  /**
   * 0 is what add starts with, and quote sets 3. In the samples 1 waits for a price, 2 is with the
   * service and 4 is over.
   */
  adminState: TripCardState
  /** When a price was asked for (ms). */
  askedAt?: number
  memberIds: number[]
  meetingPoint: string
  estimatedNum: number | string
  canUseCouponNum: number
  priceExplain: string
  priceExplainNo: string
  cancelPolicy: string
  /**
   * paid writes to these very objects and work reads them, so a payer handed to paid has to be an
   * element of this list, not a copy.
   */
  payers: Payer[]
  longitude: number | string
  latitude: number | string
  addTime: string
}

/** What stands on a trip: a kind of product and which one. */
interface Source {
  type: number
  id: number
}

type Product = Place & { name: string; title: string; showPic: string; html: string; price: number }

const second = 1000
/** How long the service takes for a quote, and to book for who has paid. */
const quoteTakes = 20 * second
const bookingTakes = 60 * second

const paragraphs = (...texts: string[]) => texts.map(text => `<p>${text}</p>`).join('')

export const orderCodeOf = ({ id }: Pick<TripCard, 'id'>) => `XC${String(id).padStart(6, '0')}`

export class TripCards {
  readonly all: TripCard[] = []
  private lastCard = 600
  private lastPlace = 60_000
  private lastPayer = 6_000
  /** What a place on a trip stands for, by its `pdId`. */
  private readonly sources = new Map<number, Source>()

  /**
   * The lists are kept by reference and searched at each lookup: a changed price counts from the
   * next quote, and an item taken out of its list is refused.
   */
  constructor(private readonly offers: { courses: Course[]; packages: Package[]; hotels: Hotel[] }) {}

  find = (id: unknown) => this.all.find(card => card.id === Number(id)) ?? refuse('没有找到这个行程')

  nextPayer = () => ++this.lastPayer

  private product({ type, id }: Source): Product {
    const { courses, packages, hotels } = this.offers
    const one = <T extends { id: number }>(list: T[]) => list.find(item => item.id === id) ?? refuse('没有找到这个地点')
    const picture = ({ pictures }: { pictures: string[] }) => pictures[0]
    // Functions rather than finished products, so that just the asked kind is looked up; the other
    // lists would refuse an id they do not hold.
    const makers: Record<number, () => Product> = {
      1: () => {
        const club = one(courses)
        const title = `${club.courts[0]?.name ?? ''} ${club.holes}洞`.trim()
        return { ...club, title, showPic: picture(club), html: club.introduction, price: club.weekdayPrice }
      },
      2: () => {
        const deal = one(packages)
        return { ...deal, title: deal.label, showPic: picture(deal), html: paragraphs(deal.summary, ...deal.includes) }
      },
      3: () => {
        // Half the room price, for one of two who share: a room of 640 counts 320 here, and quote
        // names the same 320 again as the supplement for a single.
        const hotel = one(hotels)
        return {
          ...hotel,
          title: hotel.kind,
          showPic: picture(hotel),
          html: hotel.introduction,
          price: hotel.price / 2,
        }
      },
      4: () => {
        const place = one(restaurants)
        return { ...place, title: place.tag, showPic: place.picture, html: paragraphs(place.tag, place.address) }
      },
      5: () => {
        const place = one(sights)
        return { ...place, title: place.tag, showPic: place.picture, html: paragraphs(place.tag, place.address) }
      },
    }
    return (makers[type] ?? (() => refuse('没有找到这个地点')))()
  }

  /** A product as it stands on a trip. */
  place(source: Source, more: Partial<TripCardProduct> = {}): TripCardProduct {
    // Looked up before a number is taken, so a refused source uses up no number and leaves nothing
    // in sources.
    const { name, title, showPic, city, longitude, latitude } = this.product(source)
    const pdId = ++this.lastPlace
    this.sources.set(pdId, source)
    const { type } = source
    // `more` comes last, so a time or remark that is passed in replaces the blank one. It must not
    // carry a pdId, because sources knows the place by the number given here.
    return {
      pdId,
      type,
      name,
      title,
      showPic,
      time: '',
      city,
      longitude,
      latitude,
      remark: '',
      adminRemark: '',
      cannotBook: type === 5 ? 1 : 0,
      ...more,
    }
  }

  /**
   * Compares what the places stand for, since one product can stand on a trip under several
   * numbers. type and id may come as text; a place without a source does not match.
   */
  holds = (card: TripCard, type: unknown, id: unknown) =>
    card.days.some(({ list }) =>
      list.some(({ pdId }) => {
        const source = this.sources.get(pdId)
        return source?.type === Number(type) && source.id === Number(id)
      }),
    )

  /** A number for another place that stands for the same thing. */
  again(pdId: number) {
    const source = this.sources.get(pdId)
    // Written under the number that the next line hands out, so the two belong together. An
    // unknown pdId still gets a fresh number, but one without a source: its introduction is empty
    // and it adds nothing to a quote.
    if (source) this.sources.set(this.lastPlace + 1, source)
    return ++this.lastPlace
  }

  introduction(pdId: number) {
    const source = this.sources.get(pdId)
    return source ? this.product(source).html : ''
  }

  /** Places that were copied in the editor share their number. */
  arrange(card: TripCard, days: TripCardDay[]) {
    // Days, lists and places become new objects before numberPlaces gets them, so the caller's own
    // are not touched. A day without a list gets an empty one.
    card.days = days.map(day => ({ ...day, list: (day.list ?? []).map(({ html: _html, ...place }) => place) }))
    numberPlaces(card.days)
  }

  add(given: Pick<TripCard, 'userId' | 'city'> & Partial<TripCard>) {
    const id = ++this.lastCard
    const { province, longitude, latitude } = cityOf(given.city)
    // days is split off so that it reaches the card through arrange alone. Without any, the trip
    // starts with one empty day that has no date.
    const { days = [{ ...dateOf('', 0), list: [] }], ...more } = given
    // `more` overrides the defaults, the id included. The counter has moved on even then, and the
    // default picture is named after the counter.
    const card: TripCard = {
      id,
      title: `${given.city}之行`,
      showPic: `/files/photos/hills-morning-${id}.png`,
      province,
      longitude,
      latitude,
      days: [],
      adminState: 0,
      memberIds: [given.userId],
      meetingPoint: '',
      estimatedNum: '',
      canUseCouponNum: 0,
      priceExplain: '',
      priceExplainNo: '',
      cancelPolicy: '',
      payers: [],
      addTime: '',
      ...more,
    }
    this.arrange(card, days)
    this.all.unshift(card)
    return card
  }

  /** The service quotes what has waited long enough, and books for who has paid. */
  work(now: Date) {
    for (const card of this.all) {
      // quote clears askedAt, so one request is answered once. After exactly 20 seconds the card
      // still waits.
      if (card.askedAt && now.getTime() - card.askedAt > quoteTakes) this.quote(card)
      for (const payer of card.payers) {
        // Keeps an isAffirm that is already set, so running again changes nothing. A payer without
        // paidAt is passed over, even with a payState of 1.
        if (payer.paidAt && now.getTime() - payer.paidAt > bookingTakes) payer.isAffirm ||= 1
      }
    }
  }

  quote(card: TripCard) {
    const places = card.days.flatMap(({ list }) => list)
    // A place without a source counts 0. With a course at 900 and a hotel room at 640, price(1, 2,
    // 3) is 900 + 320 = 1220 and price(3) is 320. The halves are why the sums get rounded below.
    const price = (...types: number[]) =>
      places.reduce((sum, { pdId, type }) => {
        const source = this.sources.get(pdId)
        return source && types.includes(Number(type)) ? sum + this.product(source).price : sum
      }, 0)
    const names = (type: number) => places.filter(place => Number(place.type) === type).map(({ name }) => name)
    Object.assign(card, {
      askedAt: undefined,
      adminState: 3,
      priceOnline: Math.round(price(1, 2, 3)),
      priceOnlineSingle: Math.round(price(3)),
      priceOffline: Math.round(price(4, 5)),
      priceOfflineSingle: 0,
      canUseCouponNum: 2,
      priceExplain: paragraphs(
        ...[...names(1), ...names(2), ...names(3)].map(name => `${name}：含早餐或果岭费、球童费`),
      ),
      priceExplainNo: paragraphs('往返机票、球童小费与个人消费'),
      cancelPolicy: paragraphs('出发前7天可免费取消，款项原路退回；7天内取消收取50%。'),
    })
  }

  /** The money is there. Two who share find each other. */
  paid(card: TripCard, payers: Payer[], users: User[], now: Date) {
    const faceOf = ({ userId, realName, userName, headPortrait }: Payer) => ({
      shareRoomUserName: realName || userName,
      shareRoomUserHeadPortrait: users.find(({ id }) => id === userId)?.headPortrait ?? headPortrait,
    })
    // Payers are marked one at a time, and that decides who finds whom: when two sharers pay
    // together, the first finds nobody, as the second is not marked yet, and the second then finds
    // the first.
    for (const payer of payers) {
      Object.assign(payer, { payState: 1, paidAt: now.getTime() })
      // An empty shareRoomUserName means that a sharer is still alone. Of three who share, the
      // third stays alone until a fourth has paid.
      const partner = card.payers.find(
        other => other !== payer && other.payState === 1 && other.isShareRoom === 1 && !other.shareRoomUserName,
      )
      if (payer.isShareRoom !== 1 || !partner) continue
      Object.assign(payer, faceOf(partner))
      // Both sides are written together; otherwise the partner would still look free to the next
      // payer.
      Object.assign(partner, faceOf(payer))
    }
  }
}

export const summary = (card: TripCard) => summaryOf(card.days)

/**
 * Plans of the first user in every state: 601 is quoted and two friends have paid, 602 has no date yet, 603 waits for
 * a price, 604 is with the service, 605 is over. 606 and `tripPaidOnSite` are a friend's.
 */
export function sampleTripCards(
  today: string,
  users: User[],
  offers: { courses: Course[]; packages: Package[]; hotels: Hotel[] },
) {
  const cards = new TripCards(offers)
  const me = users[0].id
  const at = (type: number, id: number, time = '', more: Partial<TripCardProduct> = {}) =>
    cards.place({ type, id }, { time, ...more })
  const days = (departure: string, ...lists: TripCardProduct[][]): TripCardDay[] =>
    lists.map((list, index) => ({ ...dateOf(departure, index), list }))
  // The user must be in the list, or taking his name throws. No paidAt is set, so work leaves
  // these payers as they are given here.
  const payer = (userId: number, more: Partial<Payer>): Payer => {
    const { name, headPortrait } = users.find(({ id }) => id === userId)!
    return {
      id: cards.nextPayer(),
      userId,
      byId: userId,
      userName: name,
      headPortrait,
      realName: name,
      payState: 0,
      isAffirm: 0,
      isBigBed: 0,
      ...more,
    }
  }
  const quote = {
    priceOnline: 2680,
    priceOnlineSingle: 600,
    priceOffline: 300,
    priceOfflineSingle: 0,
    canUseCouponNum: 2,
    priceExplain: paragraphs('3场18洞果岭、球车、球童费', '三亚椰风湾度假酒店2晚，含双早', '机场接送与球场往返用车'),
    priceExplainNo: paragraphs('往返机票、球童小费与个人消费'),
    cancelPolicy: paragraphs('出发前7天可免费取消，款项原路退回；7天内取消收取50%。'),
  }
  // For one who shares, so the total holds no supplement. The payer with a room of his own has
  // 2680 + 600 = 3180 instead, from which his coupon of 100 is not taken off.
  const shared = { priceOnline: 2680, priceOnlineSingle: 0, priceOnlineTotal: 2680, priceOffline: 300 }

  cards.add({
    userId: me,
    city: '三亚',
    title: '三亚打球看海',
    showPic: '/files/photos/palms-morning-601.png',
    adminState: 3,
    memberIds: [1001, 1002, 1003, 1004, 1005, 1006, 1007],
    meetingPoint: '三亚椰风湾度假酒店大堂',
    estimatedNum: 8,
    ...quote,
    days: days(
      addDays(today, 8),
      [
        at(1, 3, '07:32', { remark: '请提前40分钟到前台签到', adminRemark: '已预留3组相连的开球时间' }),
        at(3, 4, '15:00'),
        at(5, 5),
        at(4, 1, '18:30'),
      ],
      [at(2, 2), at(5, 6, '15:00')],
      [at(1, 6, '08:08')],
    ),
    payers: [
      payer(1003, {
        ...shared,
        payState: 1,
        isAffirm: 1,
        isShareRoom: 0,
        isBigBed: 1,
        priceOnlineSingle: 600,
        priceOnlineTotal: 3180,
        couponMoney: 100,
        couponNames: [{ id: 1, name: '100元现金券' }],
      }),
      payer(1007, { ...shared, payState: 1, isShareRoom: 1 }),
      payer(1005, { ...shared, isShareRoom: 1 }),
    ],
  })
  cards.add({
    userId: me,
    city: '昆明',
    title: '昆明周末之行',
    showPic: '/files/photos/lake-morning-602.png',
    days: days('', [at(1, 7)], []),
  })
  cards.add({
    userId: me,
    city: '大理',
    title: '大理看海打球',
    showPic: '/files/photos/lake-golden-603.png',
    adminState: 1,
    days: days(addDays(today, 30), [at(5, 1, '10:00'), at(5, 2)], [at(5, 3)]),
  })
  cards.add({
    userId: me,
    city: '海口',
    title: '海口火山球局',
    showPic: '/files/photos/hills-noon-604.png',
    adminState: 2,
    days: days(addDays(today, 21), [at(1, 5, '08:00'), at(5, 8)], [at(1, 6, '07:40')]),
  })
  cards.add({
    userId: me,
    city: '深圳',
    title: '云栖湖团建',
    showPic: '/files/photos/lake-noon-605.png',
    adminState: 4,
    ...quote,
    memberIds: [1001, 1002],
    days: days(addDays(today, -12), [at(1, 1, '07:30'), at(3, 1, '15:00')], [at(1, 2, '08:00')]),
    payers: [1001, 1002].map(userId => payer(userId, { ...shared, payState: 1, isAffirm: 1, isShareRoom: 1 })),
  })
  cards.add({
    userId: 1003,
    city: '深圳',
    title: '周启明的早场周末',
    showPic: '/files/photos/hills-golden-606.png',
    memberIds: [1003, 1004],
    days: days(addDays(today, 5), [at(1, 2, '06:40')]),
  })
  // The given id replaces the one from the counter, which still goes up to 607.
  cards.add({
    id: tripPaidOnSite,
    userId: 1003,
    city: '腾冲',
    title: '腾冲温泉球局',
    showPic: '/files/photos/hills-golden-607.png',
    adminState: 3,
    memberIds: [1003, 1004],
    meetingPoint: '腾冲温汤谷温泉酒店大堂',
    estimatedNum: 4,
    priceOnline: 0,
    priceOnlineSingle: 0,
    priceOffline: 1260,
    priceOfflineSingle: 430,
    priceExplain: paragraphs('1场18洞果岭、球车、球童费', '腾冲温汤谷温泉酒店1晚，含双早'),
    priceExplainNo: paragraphs('往返机票、球童小费与个人消费'),
    cancelPolicy: paragraphs('费用到店现付，出发前3天可免费取消。'),
    days: days(addDays(today, 12), [at(1, 11, '08:20'), at(3, 18, '15:00')]),
    payers: [payer(1003, { payState: 1, isAffirm: 1, isShareRoom: 0, priceOffline: 1260, priceOfflineSingle: 430 })],
  })
  // add has put the last card in front, so turning the list round brings 601 to the top. Cards
  // added afterwards go before it.
  cards.all.reverse()
  return cards
}
