import type { PkOption } from '@/backend/pk'
import { allHoles } from '@/rules/game/pk'

const names = (...list: string[]): PkOption[] => list.map((name, id) => ({ id, name }))
const fromOne = (...list: string[]): PkOption[] => list.map((name, index) => ({ id: index + 1, name }))

export const counts: PkOption[] = [
  { id: 2, name: '2人单挂' },
  { id: 3, name: '3人互挂' },
  { id: 4, name: '4人互挂' },
]
export const birdieRewards = names('无奖励', '单项PK时奖励', '合并PK项后赢了奖励')
export const sweeps = names('不包洞', '双帕包洞', '双帕+1包洞', '双帕包下点', '杆数差为洞标准杆')
export const landlordModes = fromOne('斗第一名(3人)', '斗第二名(3人)', '四人斗地主')
export const groupings = names('固定', '乱拉')
export const tieds = fromOne(
  '得分打平',
  '杆数单项完全一样',
  ...[1, 2, 3, 4, 5].map(points => `得分差不超过${points}分`),
)
export const pots = names('不贡献点', '贡献指定洞数', '贡献指定点数')
export const potModes = fromOne('每洞每个负方贡献1点', '每洞每个负方全贡献')
export const scoringItems = fromOne('较好成绩PK', '较差成绩PK', '双方总杆PK')
export const strokeConditions = fromOne('仅总杆PK让', '打帕/鸟/鹰不让')

export const holePresets = [
  { name: '所有', holes: allHoles },
  { name: '前九', holes: allHoles.slice(0, 9) },
  { name: '后九', holes: allHoles.slice(9) },
  { name: '前六', holes: allHoles.slice(0, 6) },
  { name: '中六', holes: allHoles.slice(6, 12) },
  { name: '后六', holes: allHoles.slice(12) },
]

export const nameOf = (options: PkOption[], id: number) => options.find(option => option.id === id)?.name ?? ''

/** Ticked codes are stored as "1,3,"; new rules begin with "1,2,3". */
export const isTicked = (codes: string, code: number) => codes.includes(String(code))
export const toggled = (codes: string, code: number) =>
  [1, 2, 3]
    .filter(each => isTicked(codes, each) !== (each === code))
    .map(each => `${each},`)
    .join('')

export const shortReward = (name: string) => (name.length > 17 ? `${name.slice(0, 14)}...` : name)
export const spreadText = (points: number | string) => `总分让${points}分`

/** The list with one more, in order, or without it. */
export const switched = <T extends number>(list: T[], one: T) =>
  list.includes(one) ? list.filter(each => each !== one) : [...list, one].sort((a, b) => a - b)
