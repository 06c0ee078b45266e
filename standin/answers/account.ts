import type { AccountCalls, Problem } from '@/backend/account'
import { addDays } from '@/rules/days'
import { Refusal, needUser, paged, refuse, type Answers, type Visit } from '../answer'

/** Points for the days of a row of check-ins; from then on each day brings the last one. */
const rewards = [5, 5, 10, 10, 15, 15, 50]

function checkInsOf(visit: Visit) {
  const { checkIns } = needUser(visit)
  const done = checkIns.last === visit.today
  const goesOn = done || checkIns.last === addDays(visit.today, -1)
  const count = goesOn ? checkIns.count : 0
  return { done, day: done ? count : count + 1 }
}

const addressOf = (visit: Visit, id: number | string) => {
  const userId = needUser(visit).id
  return visit.world.addresses.all.find(one => one.id === Number(id) && one.userId === userId) ?? refuse('地址不存在')
}

const problems: Problem[] = [
  {
    title: '订好的开球时间可以改吗？',
    answer:
      '<p>开球前 <strong>48 小时</strong>可以免费取消后重新预订。</p><p>48 小时以内请联系客服，由客服与球场确认。</p>',
  },
  {
    title: '现金券怎么用？',
    answer: '<p>订场、订酒店和买套餐时，系统会自动选用金额最大的一张。</p><p>每单限用一张，不找零。</p>',
  },
  {
    title: '怎样开发票？',
    answer: '<p>打完球后，在“我的”页面打开<strong>发票中心</strong>，选择订单并填写抬头。电子发票会发到您的邮箱。</p>',
  },
  { title: '下雨了怎么办？', answer: '<p>球场宣布封场时全额退款。没有封场，则按球场的雨天规定处理。</p>' },
]

const guides: Problem[] = [
  {
    title: '第一次订场',
    answer:
      '<p>1. 在首页打开“高尔夫订场”，选择球场和日期。</p><p>2. 选择开球时间，填写打球人。</p><p>3. 付款后等待球场确认。</p><p><img src="/files/photos/lake-morning-guide.png"></p>',
  },
  { title: '第一次下场', answer: '<p>提前 <strong>40 分钟</strong>到达球场，凭姓名在前台办理登记。</p>' },
  { title: '第一次记分', answer: '<p>点底部的“记分”，选择球场和球友，每打完一洞记下杆数。</p>' },
]

export const account: Answers<AccountCalls> = {
  'user/centre/userGolfDetailsCount': ({ id }, visit) => {
    const userId = id ? Number(id) : needUser(visit).id
    const { games, golfOrders } = visit.world
    const played = games.all.filter(({ state, players }) => state === 2 && players.some(one => one.userId === userId))
    const clubs = new Set(played.map(({ courtId }) => golfOrders.court(courtId).club))
    const partners = new Set(played.flatMap(({ players }) => players.map(player => player.userId)))
    return {
      golfByOrderCount: clubs.size,
      golfSameGroupByOrderCount: Math.max(0, partners.size - 1),
      golfAreaByOrderCount: [...clubs].filter(({ province }) => province !== '广东').length,
    }
  },
  'user/centre/updateName': ({ name, headPortrait }, visit) => {
    if (name.length > 20) throw new Refusal('昵称不能超过20个字')
    Object.assign(needUser(visit), { name, headPortrait })
    return null
  },
  'user/centre/addUserFeedback': ({ title }, visit) => {
    needUser(visit)
    return title.length > 500 ? refuse('内容不能超过500个字') : null
  },
  'user/centre/cancellation': (_ask, visit) => {
    needUser(visit)
    return null
  },
  'user/centre/getCustomerInfo': () => ({
    company: 'Tellmoor高球联盟（深圳）有限公司',
    logo: '/files/xcx/logo100.png',
    phone: '400-800-1234',
    wechat: 'tellmoor-golf',
    email: 'service@tellmoor.example',
    address: '深圳市南山区海岸大道 88 号',
  }),

  'user/centre/getShippingAddressList': (ask, visit) => {
    const { id } = needUser(visit)
    return paged(
      visit.world.addresses.all.filter(({ userId }) => userId === id),
      ask,
    )
  },
  'user/centre/getShippingAddressInfo': ({ id }, visit) => addressOf(visit, id),
  'user/centre/addShippingAddress': ({ name, phone, province, city, district, address, isDefault }, visit) => {
    const userId = needUser(visit).id
    visit.world.addresses.add({ userId, name, phone, province, city, district, address, isDefault })
    return null
  },
  'user/centre/updateShippingAddress': (ask, visit) => {
    const { id, name, phone, province, city, district, address, isDefault } = ask
    const known = addressOf(visit, id)
    Object.assign(known, { name, phone, province, city, district, address, isDefault })
    if (isDefault) visit.world.addresses.makeDefault(known)
    return null
  },
  'user/centre/updateShippingAddressDefault': ({ id, isDefault }, visit) => {
    const known = addressOf(visit, id)
    if (Number(isDefault)) visit.world.addresses.makeDefault(known)
    else known.isDefault = 0
    return null
  },
  'user/centre/deleteShippingAddress': ({ id }, visit) => {
    visit.world.addresses.remove(addressOf(visit, id))
    return null
  },

  'user/centre/getUserSignIn': (_ask, visit) => {
    const { points, coins } = needUser(visit)
    const { done, day } = checkInsOf(visit)
    const days = rewards.map((reward, index) => [`day${index + 1}`, reward])
    return { integral: points, tellmoorCoin: coins, isDaka: done, date: day, vo: Object.fromEntries(days) }
  },
  'user/centre/addUserSignIn': (_ask, visit) => {
    const user = needUser(visit)
    const { done, day } = checkInsOf(visit)
    if (done) throw new Refusal('今天已经签到过了')
    user.points += rewards[day - 1] ?? rewards.at(-1)!
    user.checkIns = { count: day, last: visit.today }
    return null
  },
  'user/centre/getProblemList': () => problems,
  'user/centre/getUserGuideList': () => paged(guides),
}
