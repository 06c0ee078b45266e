import { addDays, monthDay, today, weekday } from '../src/rules/days'
import { exchangedCouponId } from '../standin/world/coupons'
import { invitation, samples } from '../standin/world/samples'

const pkPlayers = (matchCode: string) =>
  ['陈志远', '林晓', '周启明', '何静'].map((name, index) => ({ name, matchCode, userId: 1001 + index, type: '5' }))

const nights = [12, 13, 14].map(days => addDays(today(), days))
/** Two nights in a room of 云栖湖度假酒店, as its page hands them over. */
const hotelStay = {
  id: 12,
  hotelId: 1,
  dateArr: nights,
  fristDateItem: { date: monthDay(nights[0]), week: weekday(nights[0]) },
  lastDateItem: { date: monthDay(nights[2]), week: weekday(nights[2]) },
  typeObj: {
    id: 12,
    type: '湖景双床房',
    hotelType: 1,
    roomCode: 'R12',
    priceAvg: 930,
    roomFacilitiesJson: {
      icFaAcreage: '38',
      icFaBed: '2张1.2米单人床',
      facilities: [{ name: '浴室', list: ['吹风机'] }],
    },
  },
}

/**
 * What each page is opened with when every page is opened, in the order of pages.json. Several queries open a page
 * several times; a page that needs none is not listed. The first query is the usual one: every answer to it has to be a
 * success, so its ids are those of the sample world.
 */
export const queries: Record<string, Record<string, string | number | object>[]> = {
  'pages/courtorder/map/map': [{ organizationLatitude: 22.7, organizationLongitude: 114.1, country: '海外' }, {}],
  'pages/Setmealorder/Setmealorder_detail/Setmealorder_detail': [
    { orderCode: samples.couponsToPay.code },
    { orderCode: samples.tripBooked.code },
  ],
  'pages/agreement/agreement': [{ type: 1 }],
  'pages/order/combination/combination': [
    { info: { couponName: '云栖湖 2球1晚', couponId: 501, couponOrderId: 70018, golfCount: 2, hotelCount: 1 } },
    {},
  ],
  'pages/order/composition/index': [{ id: samples.combinationToPay.id }, { id: samples.combinationDone.id }],
  'pages/order/toPayConfirm/toPayConfirm': [{ id: samples.teeTimeInGroups.id }, { id: samples.teeTimePaidAtClub.id }],
  'pages/web/web': [{ id: 405 }],
  'pages/travel2/traveldetail/index': [{ id: 3 }, {}],
  'pages/travel/traveldetail/traveldetail': [{ id: 1 }, {}],
  'pages/order/course/index': [{ id: samples.lessonToPay.id }],
  'pages/order/coach/index': [{ id: samples.coachBooked.id }],
  'packageCollege/pages/course/index/index': [{ id: 1 }],
  'packageCollege/pages/course/detail/index': [{ id: 4 }, { id: 1 }, { id: 3 }],
  'packageCollege/pages/course/confirm/index': [{ id: 2 }],
  'packageCollege/pages/article/detail/index': [{ id: 24 }],
  'packageCollege/pages/realTime/details/index': [{ id: 44 }],
  'packageCollege/pages/realTimeVideo/detail/index': [{ id: 33 }],
  'packageCollege/pages/college/detail/index': [{ id: 1 }, { id: 5 }],
  'packageCollege/pages/video/detail/index': [{ id: 31 }],
  'packageCollege/pages/video/newVideo/index': [{ courseId: 1, sectionIndex: 2 }],
  'packageCollege/pages/video/videoPlay/index': [{ courseId: 2, listIndex: 2 }],
  'packageCollege/pages/coach/detail/index': [{ id: 1 }, { id: 6 }],
  'packageCollege/pages/coach/appointment/index': [{ id: 1 }],
  'packageGolf/pages/Courselist/Courselist': [
    {},
    { tabbarIndex: 1, searchName: '泰国', searchState: 1 },
    { tabbarIndex: 2 },
    { tabbarIndex: 3 },
  ],
  'packageGolf/pages/Coursepackage/Coursepackage': [{}, { labelId: 21, labelName: '3球2晚' }],
  'packageGolf/pages/Coursepackage/Setmeal_comfirm/Setmeal_comfirm': [
    { id: 1 },
    { id: 10, isBuy: 0 },
    { orderCode: samples.couponsToPay.code },
  ],
  'packageGolf/pages/Coursepackage/Setmeal_comfirm/setmeal3_comfirm': [
    { type: 1, id: 5, num: 2 },
    { orderCode: samples.tripToPay.code },
  ],
  'packageGolf/pages/Courselist/membership/index': [{ id: 1 }, { id: 2 }, { id: 3 }],
  'packageGolf/pages/Courselist/train/trainGround': [{ id: 986 }],
  'packageGolf/pages/Courselist/Coursedetail/Coursedetail': [{ id: 1 }, { id: 1, cid: 1012 }, { scene: 'id%3D58' }],
  'packageGolf/pages/Courselist/paysuc/paysuc': [
    { orderCode: samples.teeTime.code },
    { info: { name: '云栖湖高尔夫 A场', time: `${addDays(today(), 8)} 08:00`, price: 0, offLinePay: 1 } },
  ],
  'packageGolf/pages/Courselist/simulation/simulation': [{ id: 3444 }],
  'packageA/pages/battleAnalysis/battleAnalysisResult': [
    {
      battleUserId: 1003,
      startTime: addDays(today(), -300).slice(0, 7),
      endTime: today().slice(0, 7),
      battleUserName: '周启明',
    },
    {},
  ],
  'packageA/pages/footprintSharing/footprintSharing': [{}, { userId: 1003 }],
  'packageA/pages/hotel/order': [hotelStay, { ...hotelStay, dateArr: 'x' }],
  'packageA/pages/special/special': [{ city: '三亚' }, { city: '长春' }, {}],
  'packageA/pages/specialStrategy/specialStrategy': [
    { state: 1, parameter: '三亚' },
    { state: 4, parameter: '海口' },
    {},
  ],
  'packageA/pages/ctripWoml/ctripWoml': [
    { name: '酒店', city: '三亚', index: 0 },
    { name: '美食', city: '三亚', index: 1 },
    {},
  ],
  'packageA/pages/xck/edit': [{ id: 602 }, { id: 601, see: 1 }, {}],
  'packageA/pages/setmealBooking/setmealBooking': [{ id: 1 }],
  'packageA/pages/hotel/detail': [
    { id: 1 },
    { id: 4, type: 3, checkInDate: addDays(today(), 20), checkOutDate: addDays(today(), 23) },
    {},
  ],
  'packageA/pages/hotel/sheShi/hotelDetail1': [{ id: 1 }, {}],
  'packageA/pages/xck/detail': [{ id: 601 }, { id: 606, fromUserId: 1003 }, {}],
  'packageA/pages/hotel/list': [
    { golfId: 1, golfName: '云栖湖高尔夫俱乐部', longitude: 114.1, latitude: 22.7, checkInDate: addDays(today(), 3) },
    { province: '海南', city: '三亚' },
  ],
  'packageScore/pages/travelActivity/travelActivity': [{ that: 1, id: 1263 }, { that: 2 }, {}],
  'packageScore/pages/travelProduct/travelProduct': [{ id: 7 }, { id: 1 }, {}],
  'packageScore/pages/travelConfirm/travelConfirm': [{ setMealId: 682, count: 3 }, {}],
  'packageScore/pages/choseHotelList/choseHotelList': [{ id: 1 }],
  'packageGolf/pages/Coursepackage/Setmeal_suc/Setmeal_suc': [
    { id: 2, price: 2680, title: '椰风湾度假 3球2晚', orderCode: samples.tripToPay.code },
    {},
  ],
  'packageGolf/pages/Coursepackage/SetmealDetailV1/SetmealDetailV1': [
    { id: 2 },
    { id: 5 },
    { id: 10 },
    { id: 25 },
    { id: 29 },
    { id: 1408 },
    { q: 'https%3A%2F%2Fwww.tellmoor.example%2Fxcx%2Fpackage%3Fid%3D1263' },
  ],
  'packageScore/pages/restaurantDetails/restaurantDetails': [{ id: 1 }, { id: 3 }, {}],
  'packageScore/pages/attractionDetails/attractionDetails': [{ id: 1 }, { id: 3 }, { id: 4 }, {}],
  'packageScore/pages/courtOverview/courtOverview': [{ golfId: 1, id: 1011 }],
  'packageScore/pages/courtStrategy/courtStrategy': [{ golfId: 1 }],
  'packageScore/pages/internationalSearch/internationalSearch': [{ tabIndex: 0 }, { tabIndex: 1 }],
  'packageScore/pages/courtDetailInfo/courtDetailInfo': [{ golfId: 1, id: 11 }],
  'packageScore/pages/hotelList/hotelList': [{ id: 1011, name: { title: '云栖湖高尔夫俱乐部' } }, {}],
  'packageScore/pages/gameDetail2/gameDetail2': [
    { matchCode: samples.gameOn.code },
    { q: `https://x/xcx/tz_gameDetail2?info={"matchCode":"${samples.gameToStart.code}","isAdd":1}` },
    { q: 'no game' },
  ],
  'packageScore/pages/gameDetail/gameDetail': [{ matchCode: samples.gameOn.code }, { q: 'no game' }],
  'packageScore/pages/gameQrcode/gameQrcode': [
    { info: { matchCode: samples.gameOn.code, gameName: '周末四人比杆赛', matchDate: today(), matchTime: '07:32' } },
    {},
  ],
  'packageScore/pages/coverCamera/coverCamera': [{ covers: ['/files/xcx/score/fengmian_top_img.png'] }, {}],
  'packageScore/pages/coverCamera/list/list': [{ covers: ['/files/xcx/score/fengmian_top_img.png'] }, {}],
  'packageScore/pages/golfsquare/index': [{ fromUserId: 1002 }],
  'packageScore/pages/chatlist/index': [{ matchCode: samples.gameOn.code }, {}],
  'packageScore/pages/travelNoteDetail/travelNoteDetail': [{ id: 602 }, {}],
  'packageScore/pages/group/travel/detail/index': [{ id: 7001 }],
  'packageScore/pages/group/travel/publish/index': [{ groupId: 601 }, { groupId: 601, id: 7001 }],
  'packageScore/pages/group/travel/court/index': [{}, { packageId: 2 }],
  'packageScore/pages/group/travel/detail/hotel/hotel': [{ golfId: 1031 }, { golfId: 0 }],
  'packageScore/pages/clubNews/clubNews': [
    { id: 603, type: 1 },
    { id: 611, type: 2 },
  ],
  'packageScore/pages/club/clubSort/clubSort': [
    { modelId: 1, type: 1 },
    { modelId: 2, type: 2 },
  ],
  'packageScore/pages/club/clubSortV1/clubSortV1': [{ modelId: 3 }],
  'packageScore/pages/homeSearch/homeSearch': [
    { keywords: '海口', tcId: 602 },
    { keywords: '高尔夫', chooseIndex: 2 },
    {},
  ],
  'packageScore/pages/addGame/addGame': [{}, { matchCode: samples.gameToStart.code }],
  'packageScore/pages/today/index': [{ golfId: 1012, pid: 1 }, {}],
  'packageScore/pages/pklist/pklist': [
    { list: pkPlayers(samples.gameOn.code), isEdit: 1, isAdmin: 0, state: 0 },
    { list: pkPlayers(samples.gameToStart.code), isEdit: 1, isAdmin: 0, state: 0 },
    { list: pkPlayers(samples.gameOn.code), isEdit: 0, isAdmin: 0, state: 0 },
  ],
  'packageScore/pages/addPk/addPk': [
    { list: pkPlayers(samples.gameOn.code), id: 5, name: '四人拉丝', selectIndex: -1 },
    {
      list: pkPlayers(samples.gameOn.code),
      id: 4,
      selectIndex: 0,
      info: { id: 7003, type: 4, typeTxt: '斗地主', number: 3, userId1: 1001, ddzType: 2, bdTypeId: 2 },
    },
    {},
  ],
  'packageScore/pages/selectDong/selectDong': [
    { info: [12, 13, 1, 2, 3], noPkHolesList: [2], id1: 1, site1: 'A场', id2: 2, site2: 'B场' },
  ],
  'packageScore/pages/pkdraw/pkdraw': [{ cyzList2: pkPlayers(samples.gameOn.code) }],
  'packageScore/pages/pkscore/pkscore': [{ matchCode: samples.gameOn.code }],
  'packageScore/pages/hotelOrderDetail/hotelOrderDetail': [
    { id: samples.hotelDone.id },
    { id: samples.hotelToPay.id },
    { id: 999999 },
  ],
  'packageScore/pages/history/index': [{ matchCode: samples.gameOn.code }],
  'packageScore/pages/addGame2/addGame2': [{ golfId: 1 }, { golfId: 1, matchCode: samples.gameOn.code, state: 2 }, {}],
  'packageOther/pages/user/dynamics/dynamics': [
    { userId: 1001 },
    { userId: 1002, friendId: 1, friendName: '小林', friendOname: '林晓' },
  ],
  'packageScore/pages/guardian/home/package/index': [{ id: 41 }, { id: 43 }, { id: 999999 }],
  'packageScore/pages/group/list/index': [{}, { checkMany: 1, disableds: 1001 }],
  'packageScore/pages/group/groupdetail/index': [{ id: 601 }],
  'packageScore/pages/group/QRCode/index': [{ addMemberFromGid: 601, name: '周末球局' }, {}],
  'packageScore/pages/group/groupInform/index': [{ gid: 601, groupInform: '周六早场，50% 的人 & 球', canEdit: 1 }, {}],
  'packageScore/pages/group/changeGroupOwner/index': [
    {
      gid: 601,
      json: [
        { id: 1, userId: 1001, name: '陈志远', chadian: -2, groupOwner: 1 },
        { id: 2, userId: 1002, name: '林晓', chadian: null },
      ],
    },
    {},
  ],
  'packageScore/pages/group/moreImage/moreImage': [{ id: 601 }],
  'packageScore/pages/group/nameCard/index': [{}, { id: 1003 }],
  'packageScore/pages/group/search/index': [{ canCheck: 1, checkMany: 1, disableds: 1001 }],
  'packageScore/pages/group/addfriend/index': [{}, { id: 100101002, name: '小林', userId: 1002, oname: '林晓' }],
  'packageScore/pages/courseOrder/courseOrder': [
    { subId: 1031, date: addDays(today(), 9), index: 0, index31: 0, userRole: 1 },
    { wxCode: invitation },
  ],
  'packageScore/pages/merchant/appointSuccess/index': [
    { bookdate: nights[0], booktime: '10:30', leaveMessage: '3 & 5 号木' },
    {},
  ],
  'packageScore/pages/setMealMap/setMealMap': [
    { markers: [{ id: 1, latitude: 18.2, longitude: 109.5, name: '椰风湾', day: 'DAY1', address: '' }] },
    {},
  ],
  'packageScore/pages/order/pitchDetail/index': [{ id: samples.teeTime.id }],
  'packageOther/pages/user/collect/index': [{}, { tabtype: 2 }],
  'packageOther/pages/user/calendar/list/index': [{ date: today().slice(0, 7) }],
  'packageOther/pages/user/discrepancy/index': [{ user: { name: '陈志远', chaDian: -2.5 } }, {}],
  'packageOther/pages/user/company/index': [{ company: '远山设计', industry: '设计' }],
  'packageOther/pages/user/addPlayer/addPlayer': [{ id: 100101002, name: '林晓', phone: '13800000002' }, {}],
  'packageOther/pages/news/fwb': [{ id: 401 }, { id: 411 }],
  'packageOther/pages/regionTheme/regionTheme': [{}, { id: 9, month: 10 }],
  'packageOther/pages/wraps/giveCoupon/giveCoupon': [{ id: 9001, fromUserId: 1002 }, {}],
  'packageOther/pages/wraps/wrapsExchange/wrapsExchange': [{ couponOrderId: exchangedCouponId }, {}],
  'packageOther/pages/wraps/wrapsQrCode/wrapsQrCode': [{ couponOrderId: exchangedCouponId }, {}],
  'packageOther/pages/wraps/wrapsDetail/wrapsDetail': [{ id: 70006 }],
  'packageOther/pages/wraps/userForm/index': [
    { id: samples.combinationToPay.id },
    { id: samples.combinationWaiting.id },
    {
      type: 2,
      info2: { id: 1, realPrice: 1280, startTime: '2027/3/5', countryState: 1 },
      info: { couponName: '云栖湖 2球1晚', couponOrderId: 0, golfCount: 2, hotelCount: 1 },
    },
    { orderCode: samples.combinationToPay.code },
    {},
  ],
  'packageOther/pages/seckill/seckill': [{}],
  'packageOther/pages/seckill/seckill_detail/seckill_detail': [{}, { id: 25 }],
  'packageOther/pages/payment/payment': [{ orderType: 7, childOrderCode: samples.hotelToPay.code, totalAmount: 930 }],
  'packageOther/pages/user/commonproblem/commonproblem': [{ type: 1 }, { type: 2 }],
  'packageOther/pages/user/setup/add/add': [{ id: 1 }, {}],
  'packageOther/pages/orderKp/orderHasKp': [
    { orderCode: samples.combinationDone.code },
    { orderCode: samples.tripDone.code },
  ],
  'packageOther/pages/orderKp/orderHasKpAdd': [
    { orderCode: samples.hotelDone.code, orderName: '拾光岭花园酒店' },
    { orderCode: `${samples.hotelDone.code},${samples.lessonDone.code}`, radioOrderCount: 2 },
  ],
  'packageOther/pages/advertisement/videodetail/videodetail': [{ id: 403 }],
}
