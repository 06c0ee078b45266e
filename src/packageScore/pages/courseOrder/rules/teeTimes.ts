import type { GolfOrderInfo, GolfOrderUser, GolfTtime, PriceRow } from '@/backend/golfOrder'
import { lastMomentOf } from '@/rules/days'
import { sum } from '@/rules/money'

/** A tee time and the day's blocks that it was chosen from. They change together or not at all. */
export interface TeeTime {
  /** "yyyy-MM-dd" */
  date: string
  /** "HH:mm"; empty while none is chosen */
  time: string
  blocks: GolfTtime[]
  /** Position of the chosen block. */
  priceIndex: number
  /** The blocks to choose from when several offer the time that was picked. */
  priceIndexAll: number[]
}

/** A time of the day at the lowest price of the blocks that offer it. */
export interface TimeEntry {
  time: string
  /** 0 while nobody names one. */
  price: number
  priceIndex: number
  /** There is more than this one price. */
  hasMore: boolean
  priceIndexAll: number[]
}

export const noTeeTime = (date = ''): TeeTime => ({ date, time: '', blocks: [], priceIndex: 0, priceIndexAll: [] })

/** What has no price can't be booked. */
const timesOf = (block: GolfTtime | undefined) =>
  block?.list32?.length ? (block.list31 ?? []).flatMap(({ times }) => times ?? []) : []

/** Roles and prices as numbers, however the backend writes them. */
export const priceRows = ({ blocks, priceIndex }: TeeTime): PriceRow[] =>
  (blocks[priceIndex]?.list32 ?? []).map(row => ({
    ...row,
    userRole: Number(row.userRole),
    priceOnline: sum(row.priceOnline),
    priceOffline: sum(row.priceOffline),
  }))

/** What other pages know of a block. Its position says little: it changes with what else the day has left. */
export interface Offer {
  remark?: string | null
  title?: string | null
  /** The first start of the window that was tapped. */
  timeBegin?: string
}

const isOffered = ({ list31 }: GolfTtime, time: string) =>
  !list31?.length || list31.some(({ timeBegin, timeEnd }) => timeBegin <= time && time <= timeEnd)

/** A block without a title has none, null or an empty one, and so has what was kept of it. */
const isSame = (one?: string | null, other?: string | null) => (one || '') === (other || '')

/** Where a block with these titles stands now that has a window for the time; -1 once it is gone. */
function positionOf(blocks: GolfTtime[], { remark, title }: Offer, time: string, before = 0) {
  const isIt = (block: GolfTtime | undefined) =>
    block && isSame(block.remark, remark) && isSame(block.title, title) && isOffered(block, time)
  return isIt(blocks[before]) ? before : blocks.findIndex(isIt)
}

/** "07:00~09:30", from the first window to the last. */
export function timeSpan(block: GolfTtime | undefined) {
  const windows = block?.list31 ?? []
  const ends = [windows[0]?.timeBegin, windows.at(-1)?.timeEnd]
  return ends.every(Boolean) ? ends.join('~') : ''
}

/** Every time once, earliest first, before and from noon. */
export function timeLists(blocks: GolfTtime[]) {
  const entries = new Map<string, TimeEntry>()
  blocks.forEach((block, priceIndex) => {
    const rows = block.list32 ?? []
    const prices = rows.map(row => sum(row.priceOnline, row.priceOffline)).filter(price => price > 0)
    const price = prices.length ? Math.min(...prices) : 0
    for (const time of new Set(timesOf(block))) {
      const known = entries.get(time)
      if (!known) {
        entries.set(time, { time, price, priceIndex, hasMore: rows.length > 1, priceIndexAll: [priceIndex] })
        continue
      }
      known.hasMore = true
      known.priceIndexAll.push(priceIndex)
      if (price && (!known.price || price < known.price)) Object.assign(known, { price, priceIndex })
    }
  })
  const sorted = [...entries.values()].sort((a, b) => a.time.localeCompare(b.time))
  return {
    morningList: sorted.filter(({ time }) => time < '12:00'),
    afternoonList: sorted.filter(({ time }) => time >= '12:00'),
  }
}

/** The first time of the asked window, else of its block, else of the day. */
export function firstTime(teeTime: TeeTime, window: number): TeeTime {
  const { blocks } = teeTime
  const asked = blocks[teeTime.priceIndex] ? teeTime.priceIndex : 0
  const inBlock = timesOf(blocks[asked])
  const inWindow = blocks[asked]?.list31?.[window]?.times?.[0]
  const time = inBlock.find(one => one === inWindow) ?? inBlock[0]
  if (time) return { ...teeTime, priceIndex: asked, time }
  const other = blocks.findIndex(block => timesOf(block).length > 0)
  return { ...teeTime, priceIndex: Math.max(other, 0), time: timesOf(blocks[other])[0] ?? '' }
}

/** The first time of the window that was tapped on another page; none once others have taken them all. */
export function tappedTime(teeTime: TeeTime, offer: Offer): TeeTime {
  const { blocks } = teeTime
  const { timeBegin = '' } = offer
  const priceIndex = positionOf(blocks, offer, timeBegin, teeTime.priceIndex)
  const window = blocks[priceIndex]?.list31?.find(one => one.timeBegin === timeBegin)
  const time = timesOf(blocks[priceIndex]).find(one => one === window?.times?.[0])
  return time ? { ...teeTime, priceIndex, time } : pickTime(teeTime, '')
}

/** Takes a time at its lowest price; a time that nobody offers leaves none chosen. */
export function pickTime(teeTime: TeeTime, time: string): TeeTime {
  const { morningList, afternoonList } = timeLists(teeTime.blocks)
  const entry = [...morningList, ...afternoonList].find(one => one.time === time)
  if (!entry) return { ...teeTime, time: '', priceIndex: 0, priceIndexAll: [] }
  const { priceIndex, priceIndexAll } = entry
  return { ...teeTime, time, priceIndex, priceIndexAll: priceIndexAll.length > 1 ? priceIndexAll : [] }
}

/** A time that was chosen elsewhere, in the block that was offered there as long as it still has the time. */
export function chosenTime(teeTime: TeeTime, offer: Offer): TeeTime {
  const { time, blocks } = teeTime
  const picked = pickTime(teeTime, time)
  const index = positionOf(blocks, offer, time)
  const isLeft = timesOf(blocks[index]).includes(time)
  return { ...picked, time, priceIndex: isLeft ? index : picked.priceIndex, priceIndexAll: [] }
}

/** The same day with blocks that were loaded again: keeps time and block as long as they are still on offer. */
export function refreshed(teeTime: TeeTime, blocks: GolfTtime[]): TeeTime {
  const { time, priceIndex } = teeTime
  const picked = pickTime({ ...teeTime, blocks }, time)
  const index = positionOf(blocks, teeTime.blocks[priceIndex] ?? {}, time, priceIndex)
  if (!timesOf(blocks[index]).includes(time)) return picked
  return { ...picked, priceIndex: index, priceIndexAll: teeTime.priceIndexAll.length ? picked.priceIndexAll : [] }
}

/** What the places of an order were booked at, each price once. */
function bookedRows(places: GolfOrderUser[]) {
  const rows: PriceRow[] = []
  for (const { priceName, gradeId, priceOnline, specialPrice, priceOffline } of places) {
    const row = {
      priceName: priceName ?? '',
      priceOnline: sum(priceOnline, specialPrice),
      priceOffline: sum(priceOffline),
    }
    const isNew = !rows.some(known => known.priceName === row.priceName)
    if (isNew && row.priceOnline + row.priceOffline > 0) rows.push({ userRole: gradeId || rows.length + 1, ...row })
  }
  return rows
}

/** It has a price and has not begun. */
export const isStillPriced = (teeTime: TeeTime) =>
  priceRows(teeTime).length > 0 && Date.now() <= lastMomentOf(`${teeTime.date} ${teeTime.time}`)

/**
 * An order with the blocks of its day: its own at today's prices, or at those of its places once the block is gone or
 * has none.
 */
export function orderedTime(teeTime: TeeTime, order: Partial<GolfOrderInfo>): TeeTime {
  const { blocks, priceIndex, time } = teeTime
  const [remark, title] = [order.ttimeBigTitle ?? '', order.ttimeTitle ?? '']
  const index = positionOf(blocks, { remark, title }, time, priceIndex)
  const listed = { ...teeTime, priceIndex: index }
  const isPriced = priceRows(listed).some(({ priceOnline, priceOffline }) => priceOnline + priceOffline > 0)
  const booked = { remark, title, list32: bookedRows(order.golfOrderUserVOS ?? []) }
  if (isPriced || (index >= 0 && !booked.list32.length)) return listed
  // Nothing else of the day can be chosen for an order.
  return { ...teeTime, blocks: Array<GolfTtime>(priceIndex + 1).fill(booked) }
}
