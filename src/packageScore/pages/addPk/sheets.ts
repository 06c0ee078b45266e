import type { PkOption, PkPlayer } from '@/backend/pk'
import { hasId, sameId } from '@/rules/ids'
import { hasPair, rowsOf, seat, withHitter, withPartner, type Draft, type Par, type Place } from './rules'
import * as tables from './tables'

export type SheetName =
  | 'holes'
  | 'count'
  | 'player'
  | 'landlord'
  | 'hitter'
  | 'grouping'
  | 'pair'
  | 'birdies'
  | 'reward'
  | 'sweep'
  | 'spread'
  | 'points'
  | 'strokes'
  | 'tied'
  | 'tiedHoles'
  | 'tiedReward'
  | 'pot'

/** Whose points and strokes are chosen, on which holes, and which reward: for strokes or for holes. */
export interface About {
  place?: Place
  par?: Par
  reward?: 'Rf' | 'Rg'
}

/** What a tap does: it changes the rule, leads to another sheet (null closes), or is refused with these words. */
export interface Step {
  change?: Partial<Draft>
  open?: SheetName | null
  refused?: string
}

export interface Sheet {
  title: string
  /** Without options the sheet asks in its own way. */
  options?: PkOption[]
  chosen?: number | number[]
  choose?: (option: PkOption) => Step
  /** The sheet has a button, and choices leave it open. */
  confirm?: (typed: number | string) => Step
  /** What the button says. */
  next?: string
}

const closed: Step = { open: null }
const nobody = { id: 0, name: '不设置' }
const anybody = { id: 0, name: '不限制' }

/** What can be chosen for a part of the rule, and what follows. `offered` comes from the backend. */
export function sheetOf(
  sheet: SheetName,
  { place = 1, par = 3, reward = 'Rf' }: About,
  draft: Draft,
  players: PkPlayer[],
  offered: PkOption[],
): Sheet {
  const rows = rowsOf(draft, players.length)
  const people = players.map(({ userId, name }) => ({ id: userId, name }))
  const playerOf = (id: number) => players.find(({ userId }) => sameId(userId, id))
  /** A choice that closes its sheet. */
  const pick = (
    title: string,
    options: PkOption[],
    chosen: number,
    fields: (option: PkOption) => Partial<Draft>,
  ): Sheet => ({ title, options, chosen, choose: option => ({ change: fields(option), ...closed }) })

  const sheets: Record<SheetName, () => Sheet> = {
    holes: () => ({ title: '设置有效洞', confirm: () => closed }),
    count: () => ({
      title: '选择参与人数',
      options: tables.counts,
      chosen: draft.number,
      choose: ({ id, name }) =>
        id > players.length ? { refused: '参与人数不够' } : { change: { number: id, countName: name }, ...closed },
    }),
    player: () => pick('选择参与者', people, draft[`userId${place}`], ({ id }) => seat(place, playerOf(id)!)),
    landlord: () => ({
      title: '选择玩法',
      options: tables.landlordModes,
      chosen: draft.ddzType,
      choose: ({ id }) =>
        id === 3 && players.length < 4 ? { refused: '参与人数不够' } : { change: { ddzType: id }, ...closed },
    }),
    hitter: () => {
      const inside = [draft.userId1, draft.userId2, draft.userId3]
      const free = people.filter(({ id }) => !hasId(inside, id))
      return pick('选择打手', [nobody, ...free], draft.userId4, ({ id, name }) =>
        withHitter(draft, playerOf(id) ?? { userId: 0, name }, players),
      )
    },
    grouping: () => ({
      title: '选择分组方式',
      options: tables.groupings,
      chosen: draft.fzTypeId,
      choose: ({ id }) => (id === draft.fzTypeId ? {} : { change: { fzTypeId: id }, open: id === 0 ? 'pair' : null }),
    }),
    pair: () => ({
      title: `选择${rows.apartPair ? '不能同组的两高手' : '固定同组的两人'}`,
      options: rows.apartPair ? [anybody, ...people] : people,
      chosen: [draft.fzUserId1, draft.fzUserId2].filter((id, index) => id || (!index && !draft.fzUserId2)),
      choose: ({ id }) => ({ change: withPartner(draft, id), ...(!id && closed) }),
      confirm: () => (hasPair(draft) ? closed : { refused: '至少选择2人' }),
    }),
    birdies: () => pick('选择鸟鹰奖励方式', tables.birdieRewards, draft.nyjlTypeId, ({ id }) => ({ nyjlTypeId: id })),
    reward: () =>
      pick('选择奖励方式', offered, draft[`rewardType${reward}`], ({ id, name }) => ({
        [`rewardType${reward}`]: id,
        [`rewardType${reward}Txt`]: tables.shortReward(name),
      })),
    sweep: () => {
      const sweeps = tables.sweeps.filter(({ id }) => id !== 3 || rows.sweepBelow)
      return pick('选择包洞方式', sweeps, draft.bdTypeId, ({ id }) => ({ bdTypeId: id }))
    },
    spread: () => ({
      title: '选择让分方式',
      options: offered,
      chosen: draft[`pointspreadType${place}`],
      choose: ({ id, name }) => {
        const text = id === 1 ? tables.spreadText(draft[`pointSpread${place}`]) : name
        const change = { [`pointspreadType${place}`]: id, [`pointspreadType${place}Txt`]: text }
        return { change, open: id === 1 ? 'points' : null }
      },
      ...(draft[`pointspreadType${place}`] === 1 && { next: '下一步', confirm: () => ({ open: 'points' }) }),
    }),
    points: () => ({
      title: '填写具体分数',
      confirm: typed => {
        const points = Number(typed)
        if (!Number.isInteger(points) || points < 1) return { refused: '如需让分请输入大于0的整数' }
        const text = tables.spreadText(points)
        return { change: { [`pointSpread${place}`]: points, [`pointspreadType${place}Txt`]: text }, ...closed }
      },
    }),
    strokes: () =>
      pick('选择让杆方式', offered, draft[`hole${par}LetrodType${place}`], ({ id, name }) => ({
        [`hole${par}LetrodType${place}`]: id,
        [`hole${par}LetrodType${place}Txt`]: name,
      })),
    tied: () => pick('选择顶洞定义方式', tables.tieds, draft.dddyTypeId || 1, ({ id }) => ({ dddyTypeId: id })),
    tiedHoles: () =>
      pick('选择顶洞方式', offered, draft.topholeType, ({ id, name }) => ({ topholeType: id, topholeTypeTxt: name })),
    tiedReward: () => ({
      title: '选择顶洞方式',
      options: offered,
      chosen: draft.topholeRewardType,
      choose: ({ id, name }) => ({ change: { topholeRewardType: id, topholeRewardTypeTxt: name } }),
      confirm: () => closed,
    }),
    pot: () => ({
      title: '选择公盘贡献方式',
      options: tables.pots,
      chosen: draft.gpgxTypeId,
      choose: ({ id }) => ({ change: { gpgxTypeId: id } }),
      confirm: () => closed,
    }),
  }
  return sheets[sheet]()
}
