import type { MerchantOffer } from '@/backend/golf'
import type { GolfTtime, GolfTtimeDay, PriceRow } from '@/backend/golfOrder'
import { addDays, isWeekend, twoDigits, weekday } from '@/rules/days'
import { sum } from '@/rules/money'
import type { Course, Court } from './courses'
import { seeded } from './seed'
import { weatherOn } from './weather'

const bookableDays = 90
const forecastDays = 14
/** Players that start together. */
const places = 4

const holidays: Record<string, string> = { '01-01': '元旦', '05-01': '劳动节', '10-01': '国庆', '10-02': '国庆' }

const tens = (price: number) => Math.round(price / 10) * 10

/** "07:00" to "08:00" gives seven starts. */
function starts(begin: string, end: string) {
  const minutes = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(3))
  const list: string[] = []
  for (let at = minutes(begin); at <= minutes(end); at += 10) list.push(`${twoDigits(at / 60)}:${twoDigits(at % 60)}`)
  return list
}

const stockId = (golfId: number, time: string) => golfId * 100_000 + Number(time.replace(':', '')) * 10

/**
 * The tee times of every course. What a day offers changes from hour to hour: a block is no longer listed once it is
 * full, and others come in front of it.
 */
export class TeeSheets {
  /** Places taken by orders, by course, day and time. */
  private readonly taken = new Map<string, number>()

  /** Days that a club no longer lists, by course and day. */
  private readonly closed = new Set<string>()

  private readonly courts = new Map<number, { court: Court; club: Course }>()

  constructor(clubs: Course[]) {
    for (const club of clubs) for (const court of club.courts) this.courts.set(court.id, { court, club })
  }

  /** From tomorrow on: whoever wants to play today calls the club. */
  days(golfId: number, today: string): GolfTtimeDay[] {
    const found = this.courts.get(golfId)
    if (!found || found.club.closedForWinter) return []
    const dates = Array.from({ length: bookableDays }, (_, index) => addDays(today, index + 1))
    const listed = dates.filter(date => !this.closed.has(`${golfId} ${date}`))
    return listed.map(date => {
      const weather = date <= addDays(today, forecastDays) ? weatherOn(found.club.latitude, date) : undefined
      return {
        date,
        price: this.lowestPrice(golfId, date, today),
        title: holidays[date.slice(5)] ?? (this.offer(golfId, date) ? '特惠' : null),
        iconDay: weather?.sky ?? null,
        textDay: weather?.text ?? null,
        tempMax: weather?.high ?? null,
        workday: this.dear(date) ? 0 : 1,
        offLinePay: found.club.payAtClub ? 1 : 0,
      }
    })
  }

  /** Empty when the day can't be booked. */
  blocks(golfId: number, date: string, today: string): GolfTtime[] {
    const found = this.courts.get(golfId)
    if (!found || found.club.closedForWinter || date <= today || date > addDays(today, bookableDays)) return []
    if (this.closed.has(`${golfId} ${date}`)) return []
    const all = this.plan(golfId, date, today).map(block => ({
      ...block,
      list31: block.list31!.map(window => ({
        ...window,
        times: starts(window.timeBegin, window.timeEnd).filter(
          time => this.free(golfId, date, time) >= (block.needNum ?? 1),
        ),
      })),
    }))
    const left = all.filter(({ list31 }) => list31!.some(({ times }) => times.length))
    // A day without a single time still tells what it had.
    return left.length ? left : all
  }

  /** What a tee time costs a visitor; where lunch can be added, there are two offers. */
  offers(golfId: number, date: string, time: string, today: string): MerchantOffer[] {
    const found = this.courts.get(golfId)
    return this.blocks(golfId, date, today)
      .filter(({ list31 }) => list31!.some(({ times }) => times!.includes(time)))
      .map(({ remark, title, list32 }, index) => {
        const { priceOnline, priceOffline } = list32![0]
        const price = priceOnline || priceOffline
        return {
          merchantId: 1,
          name: '平台自营',
          bigTitle: remark,
          title,
          offLinePay: found!.club.payAtClub ? 1 : 0,
          price,
          payPrice: price,
          stockId: stockId(golfId, time) + index,
        }
      })
  }

  /** The tee times of one day, each at its lowest price. */
  timesOf(golfId: number, date: string, today: string): GolfTtimeDay[] {
    const blocks = this.blocks(golfId, date, today)
    const times = [...new Set(blocks.flatMap(({ list31 }) => list31!.flatMap(({ times }) => times!)))].sort()
    return times.map(time => {
      const price = Math.min(...this.offers(golfId, date, time, today).map(({ payPrice }) => payPrice))
      return { date, time, price, stockId: stockId(golfId, time) }
    })
  }

  /** How many players can still start then. */
  free(golfId: number, date: string, time: string) {
    // On Saturdays everybody wants to start late in the morning.
    const wanted = weekday(date) === '周六' && time > '10:00' && time < '12:00'
    // Half past seven and eight o'clock are left to those who ask here.
    const gone =
      !['07:30', '08:00'].includes(time) && seeded(`${golfId} ${date} ${time}`).chance(isWeekend(date) ? 0.35 : 0.15)
    return wanted || gone ? 0 : places - (this.taken.get(`${golfId} ${date} ${time}`) ?? 0)
  }

  /** Takes places for an order; false, and nothing taken, when there are too few. */
  take(golfId: number, date: string, time: string, players: number) {
    if (this.free(golfId, date, time) < players) return false
    this.move(golfId, date, time, players)
    return true
  }

  /** Others take what is left of a block. */
  sellOut(golfId: number, date: string, remark: string, today: string) {
    const block = this.blocks(golfId, date, today).find(block => block.remark === remark)!
    for (const time of block.list31!.flatMap(({ times }) => times!)) this.move(golfId, date, time, places)
  }

  /** The club takes no more orders for the day. */
  closeDay(golfId: number, date: string) {
    this.closed.add(`${golfId} ${date}`)
  }

  /** Gives places of a cancelled share back. */
  giveBack(golfId: number, date: string, time: string, players: number) {
    this.move(golfId, date, time, -players)
  }

  private move(golfId: number, date: string, time: string, players: number) {
    const key = `${golfId} ${date} ${time}`
    this.taken.set(key, Math.max(0, (this.taken.get(key) ?? 0) + players))
  }

  /** Weekends and holidays. */
  private dear = (date: string) => isWeekend(date) || date.slice(5) in holidays

  private offer = (golfId: number, date: string) =>
    !this.courts.get(golfId)!.club.payAtClub && !this.dear(date) && seeded(`offer ${golfId} ${date}`).chance(0.25)

  private lowestPrice(golfId: number, date: string, today: string) {
    const visitors = this.plan(golfId, date, today).map(({ list32 }) => list32![0])
    return Math.min(...visitors.map(({ priceOnline, priceOffline }) => priceOnline || priceOffline))
  }

  private plan(golfId: number, date: string, today: string): GolfTtime[] {
    const { court, club } = this.courts.get(golfId)!
    const offer = this.offer(golfId, date)
    const visitor = this.dear(date) ? club.weekendPrice : club.weekdayPrice
    const habits = seeded(`club ${club.id}`)
    const withGuests = habits.chance(0.4)
    const withLunch = habits.chance(0.5)

    const row = (userRole: number, priceName: string, online: number, offline: number): PriceRow => ({
      userRole,
      priceName,
      priceOnline: club.payAtClub ? 0 : online,
      priceOffline: club.payAtClub ? online + offline : offline,
    })
    const visitors = (more = 0) => row(1, '访客', sum(visitor, more), 0)
    const members = row(2, '会员', 0, tens(visitor * 0.56))
    // The fee books the time, the rest is paid on the spot.
    const guests = row(3, '会员嘉宾', 100, tens(visitor * 0.65))

    const morning = [{ timeBegin: '07:00', timeEnd: '09:30' }]
    if (this.dear(date)) morning.push({ timeBegin: '10:30', timeEnd: '11:30' })

    const blocks: GolfTtime[] = [
      {
        remark: '上午场 18洞',
        title: offer ? '果岭、球车、球童、练习球一筐' : '果岭、球车、球童、更衣柜',
        list31: morning,
        list32: withGuests ? [visitors(), members, guests] : [visitors(), members],
        groupNum: places,
        isTeHui: offer ? 1 : 0,
      },
      {
        remark: '下午场 18洞',
        title: '果岭、球车、球童、简餐',
        list31: [{ timeBegin: '12:00', timeEnd: '14:30' }],
        list32: [visitors(100)],
        groupNum: places,
      },
    ]
    if (withLunch) {
      blocks.push({
        remark: '上午场 18洞含午餐',
        title: '果岭、球车、球童、会所自助午餐',
        list31: [{ timeBegin: '08:00', timeEnd: '09:00' }],
        list32: [visitors(160)],
        needNum: 2,
        groupNum: places,
      })
    }
    if (court.lit) {
      blocks.push({
        remark: '夜场 18洞',
        title: '果岭、球车、球童、灯光费',
        list31: [{ timeBegin: '17:30', timeEnd: '19:00' }],
        list32: [visitors(60)],
        groupNum: places,
      })
    }
    if (club.startsAtDawn && date <= addDays(today, 20)) {
      blocks.unshift({
        remark: '清晨场 18洞',
        title: '果岭、球车、球童、早餐',
        list31: [{ timeBegin: '06:00', timeEnd: '06:40' }],
        list32: [visitors(-500)],
        groupNum: places,
      })
    }
    return blocks
  }
}
