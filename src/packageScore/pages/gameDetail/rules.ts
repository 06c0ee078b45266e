import type { GolfRecordInfo } from '@/backend/game'
import { cardColumns, columnsOf, TO_PAR, type CardColumn } from '@/rules/game/card'

/** The holes by their numbers, whatever order they are played in. */
export function numberedColumns(game: GolfRecordInfo): CardColumn[] {
  const order = Array.from({ length: game.golfParInfoVO2 ? 18 : 9 }, (_, index) => {
    return { label: String(index + 1), hole: index + 1 }
  })
  const columns = columnsOf(game, order)
  return columns.map((column, index) => (index === TO_PAR ? { ...column, par: 0 } : column))
}

/** Asked before a hole is scored that the rules of the side matches do not expect next. */
export function jumpQuestion(game: GolfRecordInfo, hole: number) {
  const expected = Number(game.listTPM?.at(-1)?.holeNum || hole)
  if (hole === expected) return undefined
  const counts = cardColumns(game).some(column => column.hole === hole)
  return counts
    ? {
        expected,
        title: '智能跳洞提示',
        content: `您选中${hole}号洞，按照PK规则应是${expected}号洞，需要为您跳过吗？`,
        confirmText: '确定跳洞',
      }
    : {
        expected,
        title: '智能增洞提示',
        content: `您选中${hole}号洞并不在PK规则设置的参与洞，需要为您添加吗？`,
        confirmText: '确定增洞',
      }
}

/** Nines, weather of the day and stroke rule in one line. */
export function factsOf({ golfParInfoVO1, golfParInfoVO2, weather, hitBallRuleTxt }: GolfRecordInfo) {
  const { low, high, tem, type, pressure, fengxiang, fengli, win_meter } = weather ?? {}
  const degrees = (text: string) => text.replace(/低温 |高温 |℃/g, '')
  const range = low && high ? `${degrees(low)}~${degrees(high)}℃` : ''
  return [
    golfParInfoVO1?.site && `前9:${golfParInfoVO1.site}`,
    golfParInfoVO2?.site && `后9:${golfParInfoVO2.site}`,
    type,
    range || (tem || tem === 0 ? `${tem}℃` : ''),
    pressure && `${pressure}hPa`,
    fengxiang,
    fengli,
    win_meter,
    hitBallRuleTxt && `击球规则:${hitBallRuleTxt}`,
  ]
    .filter(Boolean)
    .join('  ')
}
