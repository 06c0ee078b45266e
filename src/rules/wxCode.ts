import md5 from 'blueimp-md5'
import type { Id } from './ids'
import { exactTime } from './times'

/** Code of an invitation. A page that sends several counts them, so that two in one second differ. */
export const newPlaceCode = (userId: Id, counter: number | '' = '', now = new Date()) =>
  md5(`${userId ?? ''}${exactTime(now)}${counter}`)
