import type { DevicePort } from './port'

const later = () => {}
export const web = new Proxy({}, { get: () => later }) as DevicePort
