import { globalData } from '@/globalData'
import { settings } from '@/settings'
import { loggedIn, stored } from '@/stored'
import { guest, openLogin } from './frame'
import { loginsAsked } from './logins'
import { openPage } from './openPage'
import { hasGoneOn, topPage } from './pages'
import { request, sendRequest } from './request'

/** A page that looks after the login sheet itself. */
interface Visited {
  showLoginModal?: boolean
}

/** Pages that are not shown while an app store looks at the app. */
const reviewed = ['packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1', 'packageA/pages/hotel/detail']

/** Tells the backend of a visit: pages do so first thing when they are shown, and pass themselves. */
export function reportVisit(page?: Visited) {
  const top = topPage()
  const query = top?.options ?? {}
  if (query.from) stored.set('fromCode', query.from)
  if (query.fromUserId) stored.set('fromUserId', query.fromUserId)
  const shownBy = page && Number(query.fromUserId) !== 0 ? query.fromUserId : ''
  const asked = loginsAsked.value

  sendRequest(
    'user/centre/addUserFrom',
    {
      fromCode: stored.get('fromCode'),
      fromUserId: shownBy || stored.get('fromUserId') || 0,
      mobile: JSON.stringify(globalData.mobile),
      page: top?.route ?? '',
      options: JSON.stringify(query),
      version: settings.version,
      scene: stored.get('scene'),
    },
    {
      onAnswer: ({ data: { code, msg, data } }) => {
        // Guests get theirs with the refusal.
        const id = code === 200 ? data : code === 600 || code === 601 ? msg : ''
        if (id && !stored.get('sessionId')) stored.set('sessionId', String(id))
      },
      onNoLogin: code => {
        if ((code === 601 && isAskedAgain()) || guest.looksAround) return
        if (page) page.showLoginModal = true
        // Pages that are open to all leave guests alone, but not users whose login has run out.
        else if (loggedIn() && !hasGoneOn()) openLogin()
      },
      onSuccess: () => {
        // The home page decides about its sheet itself. Another request may have asked for a login in the meantime.
        const settled = top?.route !== 'pages/index/index' && asked === loginsAsked.value
        if (loggedIn() && page?.showLoginModal && settled) page.showLoginModal = false
      },
    },
  )

  if (!reviewed.includes(top?.route ?? '')) return
  request('search/golf/examineState', {}, ({ data }) => {
    if (data.code === 200 && Number(data.data) === 1)
      openPage('/packageGolf/pages/Courselist/Courselist', {}, 'relaunch')
  })
}

/** Whoever is answered 601 is asked to log in at every other visit. */
function isAskedAgain() {
  stored.set('userNoLoginCode', 601)
  const isAgain = stored.get('toLogin') === '1'
  if (isAgain) setTimeout(() => stored.remove('toLogin'), 2000)
  else stored.set('toLogin', '1')
  return isAgain
}
