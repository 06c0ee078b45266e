import { stored } from '@/stored'
import { request } from './request'

/** Every request tells where the user is: the backend finds out by the address that this one comes from. */
export function locateUser(known: (city: string) => void = () => {}, unknown: () => void = () => {}) {
  request(
    'search/golf/getLocation',
    {},
    ({ data: { data: place } }) => {
      if (!place) return unknown()
      stored.set('locationCountry', place.country)
      stored.set('locationProvince', place.province)
      stored.set('locationCity', place.city)
      stored.set('latitude', place.latitude)
      stored.set('longitude', place.longitude)
      known(place.city)
    },
    unknown,
  )
}
