import type { Failed, Reason } from './port'

const reasons: [Reason, RegExp][] = [
  // 30002 and 30003: another way to log in was picked, or the carrier's page was closed.
  ['cancel', /cancel|取消|中断|3000[23]/i],
  ['denied', /deny|denied|unauthorized|no permission|拒绝|未授权|没有权限/i],
  ['missing', /not installed|service not found|not supported|未安装|不支持/i],
]

/** Platforms tell why only in words, and each in its own. */
export const reasonOf = (message: string): Reason => reasons.find(([, words]) => words.test(message))?.[0] ?? 'fail'

/** For `fail` of a platform call. */
export const failing =
  (failed: Failed) => (error?: { errMsg?: string; message?: string; code?: number | string } | string) => {
    const { errMsg = '', message = errMsg, code = '' } = typeof error === 'string' ? { message: error } : (error ?? {})
    failed(reasonOf(`${message} ${code}`), message)
  }
