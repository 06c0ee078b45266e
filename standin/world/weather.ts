/*
 * Makes up weather from latitude and date, so nothing has to be stored and asking again gives the
 * same day. weatherOn settles the sky, high and low of one day; forecast calls it for today, for
 * the date of each of the next 24 hours and for 15 days. The sky of an hour therefore agrees with
 * the daily row of its date.
 */
import type { CourseWeather } from '@/backend/weather'
import { addDays, dayText, localDate, twoDigits, weekday } from '@/rules/days'
import { seeded } from './seed'

const skies = {
  sunny: '晴',
  cloudy: '多云',
  overcast: '阴',
  shower: '阵雨',
  rain: '小雨',
} as const

export type Sky = keyof typeof skies

/** Codes of the weather pictures; after dark the sun is a moon. */
const icons: Record<Sky, string> = { sunny: '100', cloudy: '101', overcast: '104', shower: '300', rain: '305' }
const nightIcons: Record<Sky, string> = { ...icons, sunny: '150', cloudy: '151' }

/** The same for everybody who asks about a day at a latitude. */
export function weatherOn(latitude: number, day: string) {
  // Latitudes that round to the same degree share the draw and so the sky; the temperature below
  // still uses the exact latitude.
  const chance = seeded(`${Math.round(latitude)} ${day}`)
  const sky = chance.from<Sky>(['sunny', 'sunny', 'cloudy', 'cloudy', 'cloudy', 'overcast', 'shower', 'rain'])
  // 1 in July and -1 in January, the other way round in the south and 0 on the equator. At
  // latitude 22.5 warm is 31 - 7.875 + 6.3, about 29.4, in July and about 16.8 in January.
  const season = Math.cos((localDate(day).getMonth() - 6) * (Math.PI / 6)) * Math.sign(latitude)
  const warm = 31 - Math.abs(latitude) * 0.35 + season * Math.abs(latitude) * 0.28
  const high = Math.round(warm + chance.number(-2, 3))
  return { sky, icon: icons[sky], text: skies[sky], high, low: high - chance.number(6, 9) }
}

const winds = ['东风', '东南风', '南风', '西南风', '北风', '东北风']
const advice: Record<Sky, string> = {
  sunny: '早晚有点凉，带件薄外套；中午紫外线较强，注意防晒。',
  cloudy: '云多风轻，适合下场；长袖长裤就够了。',
  overcast: '全天阴，视线稳定；带一件防风外套。',
  shower: '有阵雨，雨伞和备用手套放进球包。',
  rain: '小雨，果岭偏慢；注意脚下湿滑。',
}

/** All that a course's weather board shows, from this hour on. */
export function forecast(latitude: number, now: Date): CourseWeather {
  const today = dayText(now)
  const { sky, text, high, low } = weatherOn(latitude, today)
  const any = seeded(`wind ${Math.round(latitude)} ${today}`)
  // A cosine with its top at 14:00 and its bottom at 02:00: with 30 and 22 it gives 30 at 14:00,
  // 26 at 08:00 and 22 at 02:00.
  const at = (hour: number) =>
    Math.round((high + low) / 2 + ((high - low) / 2) * Math.cos(((hour - 14) / 12) * Math.PI))
  const wind = any.number(1, 4)
  const hours = Array.from({ length: 24 }, (_, index) => {
    const time = new Date(now.getTime() + index * 3_600_000)
    // An hour past midnight takes its sky from the next day, while its temperature stays on
    // today's curve. The remainder by 18 is below 6 from 0 to 5 and from 18 to 23 o'clock, which
    // picks the night icons.
    const { sky } = weatherOn(latitude, dayText(time))
    return {
      time: index ? `${twoDigits(time.getHours())}:00` : '现在',
      temp: String(at(time.getHours())),
      icon: (time.getHours() % 18 < 6 ? nightIcons : icons)[sky],
      text: skies[sky],
      windScale: `${wind}-${wind + 1}`,
    }
  })
  const days = Array.from({ length: 15 }, (_, index) => {
    const fxDate = addDays(today, index)
    const { sky, text, high, low } = weatherOn(latitude, fxDate)
    return {
      fxDate,
      dateTest: ['今天', '明天'][index] ?? weekday(fxDate),
      date: fxDate.slice(5).replace('-', '/'),
      sunrise: '07:04',
      sunset: '17:56',
      tempMax: String(high),
      tempMin: String(low),
      textDay: text,
      iconDay: icons[sky],
      iconNight: nightIcons[sky],
      windDirDay: seeded(`wind ${Math.round(latitude)} ${fxDate}`).from(winds),
      windScaleDay: `${wind}-${wind + 1}`,
    }
  })
  const temp = String(at(now.getHours()))
  return {
    weatherNowJson: {
      now: {
        temp,
        text,
        windDir: any.from(winds),
        windScale: String(wind),
        humidity: String(any.number(45, 85)),
        pressure: String(any.number(1004, 1020)),
      },
    },
    weather24hJson: { hourly: hours },
    weather15dJson: { daily: days },
    air5dJson: {
      daily: Array.from({ length: 5 }, () => {
        const aqi = any.number(18, 72)
        return { category: aqi > 50 ? '良' : '优', aqi: String(aqi) }
      }),
    },
    indices1dJson: { daily: [{ text: advice[sky] }] },
  }
}
