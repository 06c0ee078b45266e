import md5 from 'blueimp-md5'
import { formatTime3 } from '@/component/util'
import type { Id } from './ids'

/** Code of an invitation. A page that sends several counts them, so that two in one second differ. */
export const newWxCode = (userId: Id, counter: number | '' = '', now = new Date()) =>
  md5(`${userId ?? ''}${formatTime3(now)}${counter}`)
