import type { GolfOrderInfo, GolfTtime, PriceRow } from '@/backend/golfOrder'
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

/** The order that exists may name a block that is gone: its open players then cost what the first block asks. */
export const priceRows = ({ blocks, priceIndex }: TeeTime): PriceRow[] =>
  (blocks[priceIndex] ?? blocks[0])?.list32 ?? []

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
    const price = Math.min(...rows.map(row => sum(row.priceOnline, row.priceOffline)))
    for (const time of new Set(timesOf(block))) {
      const known = entries.get(time)
      if (!known) {
        entries.set(time, { time, price, priceIndex, hasMore: rows.length > 1, priceIndexAll: [priceIndex] })
        continue
      }
      known.hasMore = true
      known.priceIndexAll.push(priceIndex)
      if (price < known.price) Object.assign(known, { price, priceIndex })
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

/** Takes a time at its lowest price; a time that nobody offers leaves none chosen. */
export function pickTime(teeTime: TeeTime, time: string): TeeTime {
  const { morningList, afternoonList } = timeLists(teeTime.blocks)
  const entry = [...morningList, ...afternoonList].find(one => one.time === time)
  if (!entry) return { ...teeTime, time: '', priceIndex: 0, priceIndexAll: [] }
  const { priceIndex, priceIndexAll } = entry
  return { ...teeTime, time, priceIndex, priceIndexAll: priceIndexAll.length > 1 ? priceIndexAll : [] }
}

/** A time that was chosen elsewhere, in the block with that title when it still offers the time. */
export function chosenTime(teeTime: TeeTime, title: string): TeeTime {
  const { time, blocks } = teeTime
  const picked = pickTime(teeTime, time)
  const index = blocks.findIndex(block => block.title === title && timesOf(block).includes(time))
  return { ...picked, time, priceIndex: index < 0 ? picked.priceIndex : index, priceIndexAll: [] }
}

/** The same day with blocks that were loaded again: keeps time and block as long as they are still on offer. */
export function refreshed(teeTime: TeeTime, blocks: GolfTtime[]): TeeTime {
  const { time } = teeTime
  const chosen = teeTime.blocks[teeTime.priceIndex]
  const picked = pickTime({ ...teeTime, blocks }, time)
  const priceIndex = blocks.findIndex(
    block => block.remark === chosen?.remark && block.title === chosen?.title && timesOf(block).includes(time),
  )
  if (priceIndex < 0) return picked
  return { ...picked, priceIndex, priceIndexAll: teeTime.priceIndexAll.length ? picked.priceIndexAll : [] }
}

/**
 * The block that an order was made in: its position changes with what else the day has left. When it has sold out, it
 * stands where it was, at the prices of the order's places.
 */
export function orderedTime(teeTime: TeeTime, order: Partial<GolfOrderInfo>): TeeTime {
  const { ttimeBigTitle, ttimeTitle, golfOrderUserVOS } = order
  const { blocks, priceIndex } = teeTime
  const isBooked = (block?: GolfTtime) => block?.remark === ttimeBigTitle && block?.title === ttimeTitle
  const index = isBooked(blocks[priceIndex]) ? priceIndex : blocks.findIndex(isBooked)
  if (index >= 0) return { ...teeTime, priceIndex: index }
  const prices = new Map<string, PriceRow>()
  for (const { priceName, gradeId, priceOnline, specialPrice, priceOffline } of golfOrderUserVOS ?? []) {
    if (!priceName) continue
    const row = { userRole: gradeId || 1, priceName, priceOnline: sum(priceOnline, specialPrice) }
    prices.set(priceName, { ...row, priceOffline: Number(priceOffline) || 0 })
  }
  if (!prices.size) return teeTime
  const booked = { remark: ttimeBigTitle ?? '', title: ttimeTitle ?? '', list31: [], list32: [...prices.values()] }
  return { ...teeTime, blocks: [...blocks.slice(0, priceIndex), booked, ...blocks.slice(priceIndex)] }
}
