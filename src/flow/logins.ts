import { ref } from 'vue'
import { showToast } from './say'
import { stored } from '@/stored'
import { isSending, openLogin } from './frame'
import { hasGoneOn } from './pages'

/** Grows with each answer that asks for a login: a login sheet that is drawn already takes notice. */
export const loginsAsked = ref(0)
/** Grows with each login: what was refused for want of one loads again. */
export const logins = ref(0)

/** What pages ask by themselves about the user. A guest does without it: he is not sent to the login for that. */
const aboutUser = /getUserMaxPrice|getUserHasPayMoney|json\/userIndex2|getAdminPhoneState/

/** Whether an answer 600 to a request with this token is the user's matter, and notes it. */
export function isLoginMissing(path: string, token: string) {
  // Somebody who has logged in since the request left is not asked again.
  if (token !== stored.get('token') || (!token && aboutUser.test(path))) return false
  stored.set('userNoLoginCode', 600)
  loginsAsked.value++
  return true
}

/** Where nobody can log in, users are told why nothing happens; guests know. */
export function askForLogin(token: string) {
  if ((hasGoneOn() || !openLogin(Boolean(token))) && token) showToast('登录已过期，请返回后重新登录', 2000)
}

/**
 * After 601 who is sending something has to log in for it. What is only read says so in its place, and covers nothing.
 */
export function askSender(token: string, isSent = isSending()) {
  if (isSent && token === stored.get('token') && !hasGoneOn()) openLogin(Boolean(token))
}
