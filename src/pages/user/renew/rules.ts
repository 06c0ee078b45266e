import type { UserIndex } from '@/backend/user'
import type { Address, Query } from '@/routes'

export type GradeProgress = Record<`vip${number}Progress`, string>

/**
 * How far each bar of the grade ladder is filled: "vip2Progress" is the way from grade 2 to grade 3. Those beyond the next
 * grade are empty.
 */
export function gradeProgress({ grade, integral, userGradeVOS }: Partial<UserIndex>): GradeProgress {
  const own = Number(grade)
  const progress: GradeProgress = {}
  userGradeVOS?.forEach((step, position, ladder) => {
    if (step.grade === 1) return
    const key = `vip${step.grade - 1}Progress` as const
    if (own >= step.grade) progress[key] = '100%'
    else if (own + 1 === step.grade) {
      const band = step.maxIntegral - (ladder[position - 1]?.maxIntegral ?? 0)
      const share = 100 - ((step.maxIntegral - Number(integral)) / band) * 100
      progress[key] = `${Math.max(0, Math.round(share * 100) / 100) || 0}%`
    }
  })
  return progress
}

export interface Entry {
  url: string
  name: string
  pageOf: number
}

const entries = (rows: string): Entry[] =>
  rows
    .trim()
    .split('\n')
    .map(row => {
      const [url, name, code] = row.split(' ')
      return { url: `user/${url}.svg`, name, pageOf: Number(code) }
    })

export const mainEntries = entries(`
u1 行程库 24
u2 打球足迹 23
u3 点亮徽章 20
u4 关注 2
u5 客服 19
`)

export const otherEntries = entries(`
m1 打球日历 15
m2 历史球局 12
m3 记分卡 7
m4 围观记录 21
m5 打球频率 15
m6 差点 17
m7 历史成绩 22
m8 进步曲线 25
m9 技术分析 22
m10 对战分析 28
m12 备忘录 4
m29-1 发票中心 29
m15 系统设置 3
m14 年度汇总 26
m13 球友统计 27
`)

/** What the codes open. */
export const targets: Record<number, [Address, Query?]> = {
  2: ['/packageOther/pages/user/collect/index'],
  3: ['/packageOther/pages/user/setup/setup'],
  4: ['/packageScore/pages/group/list/index'],
  7: ['/pages/index/score/score'],
  12: ['/packageOther/pages/user/history/index'],
  15: ['/packageOther/pages/user/calendar/index'],
  20: ['/packageA/pages/badge/badge'],
  21: ['/packageA/pages/observationRecord/observationRecord'],
  22: ['/packageA/pages/historical/historical'],
  23: ['/packageA/pages/footprint/footprint'],
  24: ['/packageA/pages/xck/index'],
  25: ['/packageA/pages/progressCurve/progressCurve'],
  26: ['/packageA/pages/annualSummary/annualSummary'],
  27: ['/packageA/pages/playerStatistics/playerStatistics'],
  28: ['/packageA/pages/battleAnalysis/battleAnalysis'],
  29: ['/packageOther/pages/orderKp/orderHasKpCenter'],
}
