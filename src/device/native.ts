import type { DevicePort } from './port'

export const native = {} as DevicePort
