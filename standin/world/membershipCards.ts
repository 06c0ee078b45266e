import { addDays } from '@/rules/days'
import type { User } from './users'

/** A membership card that a user has registered for a course. */
export interface Membership {
  id: number
  userId: number
  courseId: number
  /** 1 under review, 2 accepted, 3 refused. */
  state: 1 | 2 | 3
  code: string
  name: string
  holder: string
  /** "yyyy-MM-dd HH:mm:ss" */
  addedAt: string
  auditedAt: string
  reason: string
}

/**
 * The first user has a refused card at the first course, one under review at the second, an accepted one at the third.
 */
export function sampleMemberships(today: string, [me]: User[]): Membership[] {
  const card = { userId: me.id, holder: me.name, auditedAt: '', reason: '' }
  return [
    {
      ...card,
      id: 301,
      courseId: 1,
      state: 3,
      code: 'YX-80612',
      name: '个人会籍卡',
      addedAt: `${addDays(today, -6)} 09:42:18`,
      auditedAt: `${addDays(today, -4)} 16:05:33`,
      reason: '卡号与球会登记的不一致，请核对后重新提交',
    },
    {
      ...card,
      id: 302,
      courseId: 2,
      state: 1,
      code: 'HY-20931',
      name: '家庭会籍卡',
      addedAt: `${addDays(today, -1)} 20:16:07`,
    },
    {
      ...card,
      id: 303,
      courseId: 3,
      state: 2,
      code: 'BJ-00718',
      name: '公司会籍卡',
      addedAt: `${addDays(today, -90)} 11:30:52`,
      auditedAt: `${addDays(today, -88)} 10:12:40`,
    },
  ]
}
