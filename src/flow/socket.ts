import { settings } from '@/settings'

/** By itself: the start needs no sockets. */
export function connectSocket(path: string) {
  return uni.connectSocket({
    url: settings.apiBase.replace(/^http/, 'ws') + path,
    method: 'POST' as 'GET',
    header: { 'content-type': 'application/json' },
    complete: () => {},
  })
}
