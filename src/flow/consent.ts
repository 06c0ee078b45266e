import { asksConsent } from '@/device'
import { stored } from '@/stored'
import { openPage } from './openPage'
import { topPage } from './pages'

const consentPage = '/pages/authorize/authorize'
const terms = 'user/centre/getUserAgreement'

/** Whether the user has still to agree to the privacy terms. */
export const needsConsent = () => !stored.get('agreed') && asksConsent()

/** When the question was opened last (ms): the page that has asked for more stays on the screen for a moment. */
let openedAt = 0

/**
 * Until the user has agreed, nothing but the terms themselves is asked of the backend. The first page that asks for
 * more gives way to the question; it loads again afterwards.
 */
export function mayAsk(path: string) {
  if (!needsConsent() || path.includes(terms)) return true
  const page = topPage()?.route
  if (page && !/^pages\/(authorize|agreement)\//.test(page) && Math.abs(Date.now() - openedAt) > 3000) {
    openedAt = Date.now()
    openPage(consentPage, {}, 'relaunch')
  }
  return false
}
