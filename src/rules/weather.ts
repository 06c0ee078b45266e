import type { CourseWeather, DayWeather } from '@/backend/weather'
import { addDays, today } from './days'

const first = (scale?: string | number | null) => String(scale ?? '').split('-')[0]

/** Of a range of wind forces ("3-4") the first is shown, unless the weather service had no hours left to give. */
export function shortWinds<T extends CourseWeather>(weather: T): T {
  const { weather24hJson: hours, weather15dJson: days } = weather
  if (!hours || Number(hours.code) === 402) return weather
  return {
    ...weather,
    weather24hJson: {
      ...hours,
      hourly: hours.hourly?.map(hour => ({ ...hour, windScale: first(hour.windScale) })),
    },
    weather15dJson: days && {
      ...days,
      daily: days.daily?.map(day => ({ ...day, windScaleDay: first(day.windScaleDay) })),
    },
  }
}

/** Today and tomorrow, by the dates of the forecast. One without dates begins with yesterday; the air never does. */
export function outlook({ weather15dJson, air5dJson }: CourseWeather, now = today()) {
  const days = weather15dJson?.daily ?? []
  const dated = days.some(({ fxDate }) => fxDate)
  return ['今天', '明天'].map((name, index) => {
    const day: DayWeather | undefined = dated
      ? days.find(({ fxDate }) => fxDate === addDays(now, index))
      : days[index + 1]
    return { name, day, air: air5dJson?.daily?.[index]?.category }
  })
}
