/*
 * Answers the calls about equipment shops: two lists, one shop's details and goods, visit
 * bookings, and merchants claiming a shop. Reads come from the world's shops and are shaped for
 * the caller after filtering, sorting or paging. Bookings and claims are checked field by field
 * and then pushed onto the world's shopRequests, where getClaimCount sees new claims. The checks
 * count on refuse not returning, since nothing after them repeats a test.
 */
import type { ShopCalls, ShowcaseSection } from '@/backend/shops'
import { addDays, localDate, weekday } from '@/rules/days'
import { needUser, paged, refuse, type Answers } from '../answer'
import { distance, isIn } from '../world/places'
import type { Shop } from '../world/shops'
import { here } from './golf'
import { isSentCode } from './shell'

/**
 * Ids may arrive as text, so they are turned into numbers before the strict comparison.
 */
const known = (list: Shop[], id: number | string) =>
  list.find(shop => shop.id === Number(id)) ?? refuse('没有找到这家店铺')

const showcase: ShowcaseSection[] = [
  {
    showPic: '/files/xcx/saas/showcase1.png',
    width: 750,
    height: 1200,
    type: '弹出弹框',
    showPic2: '/files/xcx/saas/contact.png',
  },
  {
    showPic: '/files/xcx/saas/showcase2.png',
    width: 750,
    height: 176,
    isFixed: true,
    type: '打开页面',
    openUrl: '/pages/settle/settle',
  },
  {
    showPic: '/files/xcx/saas/showcase3.png',
    width: 750,
    height: 824,
    type: '跳转小程序',
    appId: 'gh_tellmoor0003',
    openUrl: 'pages/index/tabbar',
  },
  { showPic: '/files/xcx/saas/showcase4.png', width: 750, height: 1200 },
]

export const shops: Answers<ShopCalls> = {
  'user/equip/getEquipShopList': (ask, { world }) => {
    // A shop without pictures gets null through the default in the destructuring. The distance is
    // multiplied by 1000 and rounded here, while exclusiveShop/list hands it on unscaled.
    const near = world.shops
      .map(({ id, name, pictures: [showPic = null], ...place }) => ({
        shopId: id,
        name,
        showPic,
        distance: Math.round(distance(here(ask), place) * 1000),
      }))
      .sort((a, b) => a.distance - b.distance)
    // Paging comes after the sort, so the nearest shops fill the first page rather than each page
    // being sorted by itself.
    return paged(near, ask)
  },
  'search/exclusiveShop/list': (ask, { world, today }) => {
    // Paged before the mapping: total counts all shops of the city, while records are built for
    // the current page alone, in the world's own order.
    const { list, total } = paged(
      world.shops.filter(shop => isIn(shop, ask.city)),
      ask,
    )
    // Activities and coupons appear just for shops with a merchantId; others get empty lists, not
    // null.
    const records = list.map(shop => ({
      id: shop.id,
      name: shop.name,
      showPic: shop.pictures[0] ?? null,
      distance: distance(here(ask), shop),
      merchantId: shop.merchantId,
      mpId: shop.mpId || null,
      saasGoodsList: shop.goods.map(({ title, pictures, price }) => ({
        picUrl: pictures[0],
        name: title,
        priceMin: price,
      })),
      saasActivityList: shop.merchantId
        ? [
            {
              name: '免费杆身测试日',
              subTitle: '带上您的一号木',
              beginTime: `${addDays(today, 6)} 14:00:00`,
              sales: 12,
              signUpUserListVOList: world.users.slice(1, 5).map(({ headPortrait }) => ({ headPortrait })),
            },
          ]
        : [],
      saasCouponList: shop.merchantId
        ? [
            { name: '换握把立减', money: 30, state: 1 },
            { name: '定制推杆券', money: 200, state: 2 },
          ]
        : [],
    }))
    return { records, total }
  },
  'user/equip/getEquipShopInfo': (ask, { world }) => {
    const shop = known(world.shops, ask.id)
    return {
      id: shop.id,
      name: shop.name,
      openTime: `${shop.openFrom}:00-${shop.openUntil}:00`,
      address: shop.address,
      distance: shop.merchantId ? Math.round(distance(here(ask), shop) * 1000) : null,
      slideshow: shop.pictures.join(),
      phone: shop.phone,
      // Only its merchant tells where a shop lies.
      longitude: shop.merchantId ? shop.longitude : null,
      latitude: shop.merchantId ? shop.latitude : null,
      showPic: shop.pictures[0] ?? null,
    }
  },
  'user/equip/getEquipGoodsList': (ask, { world }) => {
    // The goods are paged first and then cut down to three fields; spreading page keeps the total
    // beside the replaced list.
    const page = paged(known(world.shops, ask.id).goods, ask)
    return { ...page, list: page.list.map(({ id, title, pictures }) => ({ id, title, pic: pictures.join() })) }
  },
  'user/equip/addShopOrder': ({ shopId, bookDate, bookTime, uremark }, visit) => {
    const { id: userId } = needUser(visit)
    const shop = known(visit.world.shops, shopId)
    // Dates compare as text, which works while both are written year first with padded parts.
    // Today itself is accepted.
    if (bookDate < visit.today) refuse('已过期的日期不能选择')
    if (localDate(bookDate).getDay() === shop.closedOn) refuse(`本店${weekday(bookDate)}店休，请选择其它日期`)
    // The closing hour is exclusive: with hours 9 to 18, a booking at 17 passes and one at 18 is
    // refused.
    if (bookTime < shop.openFrom || bookTime >= shop.openUntil)
      refuse(`本店营业时间为${shop.openFrom}至${shop.openUntil}`)
    visit.world.shopRequests.visits.push({ userId, shopId, bookDate, bookTime, uremark })
    return '预约成功'
  },
  'search/saas/getIndexJson': () => ({ list: showcase }),
  'search/saas/getClaimCount': (_ask, { world }) => 326 + world.shopRequests.claims.length,
  'search/saas/claimAddOrUpdate': (ask, { world }) => {
    const { name, type, address, nowLongitude, nowLatitude, imgs, phone, status, code, nameExt } = ask
    if (!name) refuse('请填写店铺名称')
    if (!type) refuse('请选择业态')
    if (!address) refuse('请填写详细地址')
    // Empty pieces are dropped before counting, so "a.png," is one picture and is refused, while
    // "a.png,b.png" passes.
    if (imgs.split(',').filter(Boolean).length < 2) refuse('请上传门面和环境照片')
    if (!isSentCode(phone, code, world)) refuse('验证码错误，请重新输入')
    // The sent code is removed after all checks have passed, so a refused claim leaves it in place
    // for another try.
    world.sentCodes.delete(phone)
    // The claim is stored with a blank code. One stored claim raises getClaimCount from 326 to
    // 327.
    world.shopRequests.claims.push({
      ...{ name, type, address, nowLongitude, nowLatitude, imgs, phone, status, code: '', nameExt },
    })
    return null
  },
}
