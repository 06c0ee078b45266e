/*
 * Answers the calls about the logged-in user: profile, business card, points grade, coupon value
 * and favourites. Nearly all the work is done on the user object that needUser returns, and
 * updates write straight to it, so later calls see them. Grades are derived from the points at
 * each call and not stored.
 */
import type { UserCalls } from '@/backend/user'
import { Refusal, needUser, type Answers } from '../answer'

/** Member grades by the points at which they begin. */
const grades = [
  { grade: 1, gradeName: '普通会员', maxIntegral: 0 },
  { grade: 2, gradeName: '银卡会员', maxIntegral: 100 },
  { grade: 3, gradeName: '金卡会员', maxIntegral: 250 },
  { grade: 4, gradeName: '铂金卡', maxIntegral: 500 },
  { grade: 5, gradeName: '钻石卡', maxIntegral: 700 },
  { grade: 6, gradeName: '黑金卡', maxIntegral: 850 },
]

/**
 * Takes the last grade whose threshold is reached, so grades must stay in rising order. 249 points
 * give 银卡会员 and 250 give 金卡会员. Points below 0 would match nothing.
 */
export const gradeOf = (points: number) => grades.filter(({ maxIntegral }) => maxIntegral <= points).at(-1)!

/** What nothing but the user's card asks for. */
const cardFields = [
  'isShow',
  'veteran',
  'company',
  'companyAddress',
  'industry',
  'position',
  'school',
  'commercialSchool',
  'motoristsClub',
  'licensePlate',
  'interest',
  'oftenGolf',
] as const

export const user: Answers<UserCalls> = {
  'user/centre/getUserMaxPrice': ({ isGolf, golfId }, visit) => {
    const { world, today } = visit
    // golfId names a court, and coupons are judged by the club it belongs to. A club implies golf
    // even if isGolf is not set.
    const club = golfId ? world.golfOrders.court(Number(golfId)).club : undefined
    return world.coupons.best(needUser(visit).id, today, isGolf || club ? 'golf' : undefined, club?.id)
  },
  'user/centre/getUserHasPayMoney': (_ask, visit) => needUser(visit).paid,
  'user/centre/myBookName': (_ask, visit) => needUser(visit).realName || null,
  'user/centre/getAdminPhoneState': (_ask, visit) => needUser(visit).id === 1001,
  'user/centre/json/userIndex': (_ask, visit) => {
    const { id, name, phone, headPortrait, handicap, points } = needUser(visit)
    const { grade, gradeName } = gradeOf(points)
    return {
      userId: id,
      name,
      phone: phone || null,
      headPortrait,
      chaDian: handicap,
      grade,
      gradeName,
      integral: points,
      userGradeVOS: grades,
    }
  },
  'user/centre/updateNameHead': ({ name, headPortrait }, visit) => {
    const user = needUser(visit)
    // Checked before either field is written, so a refused name leaves the portrait unchanged too.
    // An empty name or portrait keeps the old value.
    if (name.length > 20) throw new Refusal('昵称不能超过20个字')
    if (name) user.name = name
    if (headPortrait) user.headPortrait = headPortrait
    return null
  },
  'user/centre/getUserCardInfo': ({ id }, visit) => {
    const me = needUser(visit)
    // Without an id the user sees their own card.
    const shown = id ? visit.world.users.find(one => one.id === Number(id)) : me
    if (!shown) throw new Refusal('用户不存在')
    const { name, headPortrait, handicap: chaDian, realName, card } = shown
    const { isShow = 0, company, companyAddress, position } = card
    const open = { id: shown.id, name, headPortrait, chaDian, isShow, company, companyAddress, position }
    // Others get the open fields, and the real name just when the card is set to show.
    // updateUserCard stores isShow as text, and "0" would be truthy, hence Number.
    if (shown !== me) return { ...open, realName: Number(isShow) ? realName : null }
    const { mailbox, sex, birthday } = me
    const isFinished = realName && company && position ? 1 : 0
    // The stored sex 1 or 2 goes out as 0 or 1, and an unset one as null. The card is spread first
    // so that the values in open, such as the default for isShow, win.
    return { ...card, ...open, realName, mailbox, sex: sex ? sex - 1 : null, birthday: birthday || null, isFinished }
  },
  'user/centre/updateUserCard': (changes, visit) => {
    const user = needUser(visit)
    const { realName, mailbox, sex, birthday } = changes
    // An empty address passes, which lets the user clear it.
    if (mailbox && !/^\S+@\S+\.\S+$/.test(mailbox)) throw new Refusal('请输入正确的邮箱')
    // The ?? keeps the old value just when the field is missing or null; an empty string replaces
    // it.
    user.realName = realName ?? user.realName
    user.mailbox = mailbox ?? user.mailbox
    user.birthday = birthday ?? user.birthday
    // The reverse of the shift in getUserCardInfo: 1 is stored as 2, anything else as 1. Change
    // both together.
    if (sex !== undefined) user.sex = Number(sex) === 1 ? 2 : 1
    // Copies listed fields only, as text, so other keys in changes never reach the card.
    for (const field of cardFields) if (changes[field] !== undefined) user.card[field] = String(changes[field])
    return null
  },
  'user/centre/json/userIndex2': (_ask, visit) => {
    const { world, today } = visit
    const { id, name, headPortrait, points } = needUser(visit)
    // The first grade beyond the points: 300 points are 金卡会员 and lead to 铂金卡 at 500. From 850 on
    // there is none, and both next fields are null.
    const next = grades.find(({ maxIntegral }) => maxIntegral > points)
    return {
      name,
      headPortrait,
      gradeName: gradeOf(points).gradeName,
      integral: points,
      nextIntegral: next?.maxIntegral ?? null,
      nextGradeName: next?.gradeName ?? null,
      totalPrice: world.coupons.total(id, today),
    }
  },
  'user/centre/addCollect': ({ collectId, type }, visit) => {
    // addCollect and deleteCollect must pass the same user, type and id, since these together name
    // a favourite.
    visit.world.favourites.add(needUser(visit).id, type, collectId)
    return '收藏成功'
  },
  'user/centre/deleteCollect': ({ collectId, type }, visit) => {
    visit.world.favourites.remove(needUser(visit).id, type, collectId)
    return '已取消收藏'
  },
}
