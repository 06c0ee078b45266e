/*
 * Answers what the app needs around its pages: location, login, the welcome gift, agreements, ads
 * and popular places. A login by text message goes from sendCode to isSentCode, then userWith
 * finds or creates the user and logIn opens the session. These steps share world.sentCodes,
 * world.users and world.sessions, so the code must be stored before it can be compared.
 */
import { createHash, randomInt } from 'node:crypto'
import type { ShellCalls } from '@/backend/shell'
import { Refusal, needUser, type Answers, type Visit } from '../answer'
import { languages } from '../languages'
import type { World } from '../world'
import { ads } from '../world/ads'
import { agreement } from '../world/agreements'
import { cities, cityOf, distance } from '../world/places'
import { aUser, tokenOf, type User } from '../world/users'
import { here } from './golf'

/** Always right, so that nobody has to look up the code that was sent. */
const openCode = '1234'
/**
 * The pattern wants 1, then 3 to 9, then nine more digits, so spaces or a country code make it
 * fail.
 */
const isPhone = (text: string) => /^1[3-9]\d{9}$/.test(text)

/** Whoever is not known yet becomes a user. */
function userWith(field: 'phone' | 'mailbox', value: string, { world, today }: Visit) {
  const found = world.users.find(user => user[field] === value)
  if (found) return found
  // The new id is one above the highest, which needs at least one user in the world, since
  // Math.max of nothing is -Infinity. Storing value under field lets the next login find this user
  // again.
  const user = aUser({ id: Math.max(...world.users.map(({ id }) => id)) + 1, [field]: value, joined: today })
  world.users.push(user)
  return user
}

/**
 * Stores the token in world.sessions before handing it out, so it already leads to the user's id
 * when the caller gets it.
 */
function logIn(user: User, { world }: Visit) {
  const token = tokenOf(user)
  world.sessions.set(token, user.id)
  return { token, userId: user.id, userName: user.name, userHeadPortrait: user.headPortrait }
}

/**
 * Refuses a malformed number before anything is stored. A second code for the same phone replaces
 * the first. randomInt excludes its upper bound, so codes run from 100000 to 999999.
 */
export function sendCode(phone: string, world: World) {
  if (!isPhone(phone)) throw new Refusal('请输入正确的手机号')
  const code = String(randomInt(100000, 1000000))
  world.sentCodes.set(phone, code)
  console.log(`短信验证码 ${phone}：${code}`)
}

/**
 * Without the !!code test a missing code would equal the undefined that get returns for a phone
 * with no code on record.
 */
export const isSentCode = (phone: string, code: string | undefined | null, world: World) =>
  code === openCode || (!!code && code === world.sentCodes.get(phone))

export const shell: Answers<ShellCalls> = {
  'user/centre/addUserFrom': (_ask, visit) => `visit-${needUser(visit, `visit-${visit.now.getTime()}`).id}`,
  'user/centre/appShow': () => null,
  'user/centre/appHide': () => null,
  'search/golf/getLocation': ({ latitude, longitude }) => {
    // This hides the imported here inside the answer. A missing latitude becomes NaN, which is
    // falsy like 0, so either leads to Shenzhen.
    const here = { latitude: Number(latitude), longitude: Number(longitude) }
    // Without a position the address of the caller would tell; here everybody lives in Shenzhen.
    const nearest = here.latitude
      ? cities.reduce((best, city) => (distance(city, here) < distance(best, here) ? city : best))
      : cityOf('深圳')
    const { country, province, name } = nearest
    // A known position goes back as it came, not moved to the nearest city's own.
    return { country, province, city: name, ...(here.latitude ? here : { latitude: 22.5431, longitude: 114.0579 }) }
  },
  'search/golf/examineState': (_ask, { scene }) => (scene === 'review' ? 1 : 0),
  'search/saas/forward/app/index/getKey': ({ key }) => languages[key] ?? {},

  'user/centre/app/loginCode': ({ phone }, { world }) => {
    sendCode(phone, world)
    return '验证码已发送'
  },
  'user/centre/app/doLogin': (ask, visit) => {
    if (ask.type === 3) {
      if (!/^\S+@\S+\.\S+$/.test(ask.mailbox)) throw new Refusal('请输入正确的邮箱')
      return logIn(userWith('mailbox', ask.mailbox, visit), visit)
    }
    const { phone, code } = ask
    if (!isPhone(phone)) throw new Refusal('请输入正确的手机号')
    if (ask.type === 4) {
      const salt = process.env.VITE_ONE_TAP_SALT
      const digest = createHash('md5')
        .update(phone + salt)
        .digest('hex')
      // For type 4 the code must be the MD5 of phone and salt in hex. An unset salt would still
      // yield a digest, of the phone and the word undefined, so it is refused outright.
      if (!salt || code !== digest) throw new Refusal('一键登录失败，请用验证码登录')
    } else if (!isSentCode(phone, code, visit.world)) {
      throw new Refusal('验证码错误，请重新输入')
    }
    // Comes after the checks, so a wrong try leaves the sent code usable, while a login uses it
    // up.
    visit.world.sentCodes.delete(phone)
    return logIn(userWith('phone', phone, visit), visit)
  },
  'search/index/getUserIsGet': (_ask, { user }) => (user?.gift === false ? 0 : 1),
  'search/index/addUserGet': (_ask, visit) => {
    const user = needUser(visit)
    // gift is set before the coupons are given, so a second call ends here.
    if (user.gift) throw new Refusal('您已领取过新人礼包')
    user.gift = true
    visit.world.coupons.give(user.id, 0, visit.today)
    return null
  },
  'user/centre/getUserAgreement': ({ type }) => ({ type: Number(type), content: agreement(Number(type)) }),
  'search/index/adList': ({ type, num = 10 }, { now }) => ads(Number(type), now.getMonth() + 1).slice(0, num),
  'search/index/adBrowse': () => null,
  'search/golf/hotData': (ask, { world }) => {
    // Sorts a copy, as sort would otherwise reorder the caller's array.
    const wanted = <T extends { wanted: number }>(list: T[]) =>
      [...list].sort((a, b) => b.wanted - a.wanted).slice(0, 5)
    // The twelve nearest open clubs are chosen first and the five most wanted taken from those, so
    // a popular club far away does not appear. Packages without rounds or with a price of 0 are
    // left out.
    return {
      hotCityList: ['三亚', '海口', '昆明', '丽江', '万宁', '腾冲', '厦门', '芭提雅', '岘港', '济州'],
      hotGolfList: wanted(
        world.courses
          .filter(({ closedForWinter, membersOnly }) => !closedForWinter && !membersOnly)
          .sort((a, b) => distance(here(ask), a) - distance(here(ask), b))
          .slice(0, 12),
      ).map(({ id, name, pictures }) => ({ golfId: id, name, showPic: pictures[0] })),
      hotSetmealList: wanted(world.packages.filter(({ rounds, price }) => rounds && price)).map(
        ({ id, name, pictures }) => ({ setMealId: id, name, surfacePlot: pictures[0] }),
      ),
    }
  },
}
