import type { ShellCalls } from '@/backend/shell'
import { Refusal, type Answers } from '../answer'
import { ads } from '../world/ads'
import { agreement } from '../world/agreements'

export const shell: Answers<ShellCalls> = {
  'user/centre/addUserFrom': (_ask, { user, now }) => {
    if (!user) throw new Refusal(`visit-${now.getTime()}`, 600)
    return `visit-${user.id}`
  },
  'user/centre/appShow': () => null,
  'user/centre/appHide': () => null,
  'user/centre/updateUserCard': () => null,
  'search/golf/getLocation': () => ({
    country: '中国',
    province: '广东省',
    city: '深圳市',
    latitude: 22.5431,
    longitude: 114.0579,
  }),
  'search/golf/examineState': () => 0,
  'search/saas/forward/app/index/getKey': () => ({}),
  'user/centre/app/loginCode': () => null,
  'user/centre/app/doLogin': (_ask, { world }) => {
    const user = world.users[0]
    world.sessions.set(`token-${user.id}`, user.id)
    return { token: `token-${user.id}`, userId: user.id, userName: user.name, userHeadPortrait: user.headPortrait }
  },
  'search/index/getUserIsGet': () => 1,
  'search/index/addUserGet': () => null,
  'user/centre/getUserAgreement': ({ type }) => ({ type: Number(type), content: agreement(Number(type)) }),
  'search/index/adList': ({ type, num = 10 }, { now }) => ads(Number(type), now.getMonth() + 1).slice(0, num),
  'search/index/adBrowse': () => null,
  'search/golf/hotData': () => ({ hotCityList: ['海口'], hotGolfList: [], hotSetmealList: [] }),
}
