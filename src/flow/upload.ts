import { upload as send } from '@/device'
import { showToast } from './say'
import { globalData } from '@/globalData'
import { stored } from '@/stored'
import { cover } from './mask'
import { readJson } from './openPage'

/** The answer of the file server. The spelling is its own. */
interface UploadReply {
  code?: number
  msg?: string | null
  data?: { resutlt?: string | null } | null
}

/**
 * Sends one file or several, one after the other. `onDone` gets each address in the order of the files, `onFail` hears
 * of each file that did not arrive, `onEnd` runs once after the last.
 */
export function upload(
  to: 'user' | 'admin' | 'dynamics',
  path: string | string[],
  onDone: (url: string) => void,
  onFail: (message: string) => void = showToast,
  onEnd?: () => void,
  /** Some pages sign their uploads in another way. */
  form: Record<string, string> = { token: stored.get('token') },
  onProgress?: (percent: number) => void,
) {
  const [first, ...later] = [path].flat()
  if (first === undefined) return onEnd?.()
  const next = () => upload(to, later, onDone, onFail, onEnd, form, onProgress)

  send(
    `${globalData.data.servers}upload/${to}`,
    first,
    form,
    text => {
      const { code = 200, msg, data } = readJson<UploadReply | null>(text) ?? {}
      try {
        if (code === 200 && data?.resutlt) onDone(data.resutlt)
        else onFail((code !== 200 && msg) || '上传失败')
      } finally {
        next()
      }
    },
    () => {
      try {
        onFail('网络错误')
      } finally {
        next()
      }
    },
    onProgress,
  )
}

/** One picture that the user waits for: a mask says that it is on its way. */
export function uploadMasked(path: string, use: (url: string) => void, form?: Record<string, string>) {
  const uncover = cover('上传中')
  const arrived = (url: string) => {
    uncover()
    use(url)
  }
  const failed = (message: string) => {
    uncover()
    showToast(message)
  }
  upload('user', path, arrived, failed, undefined, form)
}
