import { localDate } from '@/rules/days'
import { seeded } from './seed'

const skies = {
  sunny: '晴',
  cloudy: '多云',
  overcast: '阴',
  shower: '阵雨',
  rain: '小雨',
} as const

export type Sky = keyof typeof skies

/** The same for everybody who asks about a day at a latitude. */
export function weatherOn(latitude: number, day: string) {
  const chance = seeded(`${Math.round(latitude)} ${day}`)
  const sky = chance.from<Sky>(['sunny', 'sunny', 'cloudy', 'cloudy', 'cloudy', 'overcast', 'shower', 'rain'])
  const season = Math.cos((localDate(day).getMonth() - 6) * (Math.PI / 6)) * Math.sign(latitude)
  const warm = 31 - Math.abs(latitude) * 0.35 + season * Math.abs(latitude) * 0.28
  const high = Math.round(warm + chance.number(-2, 3))
  return { sky, text: skies[sky], high, low: high - chance.number(6, 9) }
}
