import type { AskOf } from '@/backend'
import type { TripCard } from '@/backend/tripCard'
import { whenOk } from '@/flow/answers'
import { onlyOnce } from '@/flow/onlyOnce'
import { request } from '@/flow/request'
import { showToast } from '@/flow/say'

/**
 * Saves a part of a plan, which is always sent whole: the service and the user's other phone write on it, too, so `save`
 * puts that part into the plan as it is by now. Its `done` ends the saving.
 */
export function onNewest(
  owner: object,
  ask: AskOf<'search/tripCard/openTripCard'>,
  save: (now: TripCard, done: () => void) => void,
) {
  onlyOnce(owner, 'save', done => {
    let goesOn = false
    const known = whenOk<TripCard>(now => {
      if (!now) return showToast('网络错误')
      goesOn = true
      save(now, done)
    })
    request('search/tripCard/openTripCard', ask, known, showToast, () => goesOn || done())
  })
}
