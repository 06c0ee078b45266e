import { addDays, today } from '../src/rules/days'

/**
 * What each page is opened with when every page is opened: ids that the sample world has. Several queries open a page
 * several times; a page that needs none is not listed.
 */
export const queries: Record<string, Record<string, string | number | object>[]> = {
  'pages/order/course/index': [{ id: 5005 }],
  'pages/order/coach/index': [{ id: 5011 }],
  'pages/order/toPayConfirm/toPayConfirm': [{ id: 8006 }, { id: 8007 }],
  'pages/Setmealorder/Setmealorder_detail/Setmealorder_detail': [
    { orderCode: 'TC2026005004' },
    { orderCode: 'TC2026005023' },
  ],
  'packageOther/pages/orderKp/orderHasKp': [{ orderCode: 'ZH2026005007' }, { orderCode: 'TCAU2026005024' }],
  'packageOther/pages/orderKp/orderHasKpAdd': [
    { orderCode: 'JD2026005014', orderName: '拾光岭花园酒店' },
    { orderCode: 'JD2026005014,KC2026005015', radioOrderCount: 2 },
  ],
  'packageOther/pages/payment/payment': [{ orderType: 7, childOrderCode: 'JD2026005001', totalAmount: 930 }],
  'packageGolf/pages/Courselist/Courselist': [
    {},
    { tabbarIndex: 1, searchName: '泰国', searchState: 1 },
    { tabbarIndex: 2 },
    { tabbarIndex: 3 },
  ],
  'packageGolf/pages/Courselist/Coursedetail/Coursedetail': [{ id: 1 }, { id: 1, cid: 1012 }, { scene: 'id%3D58' }],
  'packageGolf/pages/Courselist/train/trainGround': [{ id: 986 }],
  'packageGolf/pages/Courselist/simulation/simulation': [{ id: 3444 }],
  'packageGolf/pages/Courselist/membership/index': [{ id: 1 }, { id: 2 }, { id: 3 }],
  'packageScore/pages/homeSearch/homeSearch': [
    { keywords: '海口', tcId: 602 },
    { keywords: '高尔夫', chooseIndex: 2 },
    {},
  ],
  'packageScore/pages/courseOrder/courseOrder': [
    { subId: 1031, date: addDays(today(), 9), index: 0, index31: 0, userRole: 1 },
    { wxCode: '8001'.padStart(32, 'a') },
  ],
  'packageScore/pages/group/list/index': [{}, { checkMany: 1, disableds: 1001 }],
  'packageGolf/pages/Courselist/paysuc/paysuc': [
    { orderCode: `GF${today().slice(0, 4)}008001` },
    { info: { name: '云栖湖高尔夫 A场', time: '2027-01-09 08:00', price: 0, offLinePay: 1 } },
  ],
  'packageScore/pages/order/pitchDetail/index': [{ id: 8001 }],
  'pages/web/web': [{ id: 405 }],
  'packageOther/pages/news/fwb': [{ id: 401 }, { id: 411 }],
  'packageOther/pages/advertisement/videodetail/videodetail': [{ id: 403 }],
  'packageOther/pages/regionTheme/regionTheme': [{}, { id: 9, month: 10 }],
  'packageScore/pages/club/clubSortV1/clubSortV1': [{ modelId: 3 }],
  'packageScore/pages/club/clubSort/clubSort': [
    { modelId: 1, type: 1 },
    { modelId: 2, type: 2 },
  ],
  'packageScore/pages/clubNews/clubNews': [
    { id: 603, type: 1 },
    { id: 611, type: 2 },
  ],
  'pages/agreement/agreement': [{ type: 1 }],
  'pages/courtorder/map/map': [{ organizationLatitude: 22.7, organizationLongitude: 114.1, country: '海外' }, {}],
}
