/*
 * Turns the table of advertisements into the entries that the app asks for by placement. The rows
 * are read once, when the module loads; a request only filters them. Placement 26 depends on the
 * month as well, since it gets an entry with the themes of the season.
 */
import type { AdItem } from '@/backend/shell'
import { themes } from './themes'

/** A photograph with words on it, as advertisements have them. */
export const printed = (size: string, scenery: string, title: string, sub: string) =>
  `/files/printed/${[size, scenery, title, sub].map(encodeURIComponent).join('/')}.png`

/**
 * Width and height by placement. One that is missing here, such as 8 or 17, gets 710x300.
 */
const sizes: Record<number, string> = {
  2: '750x418',
  3: '710x398',
  4: '750x432',
  6: '710x166',
  13: '710x328',
  14: '710x208',
  19: '710x190',
  21: '392x180',
  22: '392x180',
  23: '710x190',
  25: '392x180',
  26: '308x548',
  28: '710x120',
}

// placement | scenery | words | smaller words | what a tap opens: course, package, a route, a web address
const rows = `
2|lake-morning|周末早场 提前三天放号 先到先选|云栖湖 碧岭山 枕溪|course 1
2|sea-noon|夜场灯光季 晚上七点后 立减60|深圳 广州 东莞 十二家夜场|course 12
3|hills-morning|从零开始学打球|8 节课 带你第一次下场|/packageCollege/pages/index/index
2|palms-golden|城市打球季 热卖行程 一次看齐|深圳 广州 海口 游玩攻略|/packageScore/pages/activityModel/activityModel
4|palms-noon|海岛团建定制|十人成行 一对一管家|package 1104
4|sea-golden|岛上住三晚 打两场|海南 芭提雅 岘港|package 2
4|hills-morning|雪山脚下的十八洞|丽江 大理 腾冲|package 37
4|lake-dusk|湖边酒店 推窗就是果岭|深圳 昆明 杭州|package 1
6|lake-golden|每日签到 攒果岭费|连续七天送50元现金券|/pages/wraps/index
8|hills-golden|打球攒积分|月底按排名送球票|/packageOther/pages/activity/detail/index
9|lake-noon|组个固定球局|满四人 本周立减200|course 2
10|hotel-noon|您的场馆也能入驻|练习场 模拟球馆 球具店|/pages/settle/settle
11|palms-golden|海南开年赛报名|三场两晚 含晚宴|package 1104
13|gear-noon|这支杆值不值|写下你的装备体验|/packageScore/pages/guardian/home/evaluation/index
14|person-man-golden|一对一教练课|首节体验 99元|/packageCollege/pages/index/index
15|hills-noon|云南慢打 四城连线|昆明 丽江 大理 腾冲|package 7
15|palms-morning|出国打球 免签就走|泰国 马来西亚 济州|package 39
16|lake-golden|高球联盟资讯|球场 装备 规则 人物|
17|palms-noon|海岛过冬套票|含酒店早餐 随时可退|package 2
17|hotel-dusk|球后一泡|温泉球会 2球1晚|package 8
19|hotel-golden|住球场 送打球券|三十家球会酒店同享|/packageA/pages/hotel/index
21|hotel-dusk|球会酒店|入住即送打球券|/packageA/pages/hotel/index
22|lake-noon|新球场|本月新上线 6 家|/packageGolf/pages/Courselist/Courselist
23|palms-noon-sea|三亚海景球场 冬季开打|3球2晚 住球场酒店 ￥2680起|package 2
23|lake-morning|云栖湖 湖景房含双早|2球1晚 ￥1280起|package 1
23|hills-golden|温泉边上打场球|腾冲火山 2球2晚|package 8
23|palms-golden|免签出国 四天三晚|芭提雅暖冬 3球3晚|package 39
25|food-noon|果岭餐厅|球友招牌菜|/packageA/pages/special/special?city=深圳
26|hills-lake-noon|云南暖冬|昆明 丽江 大理|package 7
28|lake-golden|周三会员日 全场立减100|每周三 10:00 开抢|/pages/wraps/index
28|hills-morning|新球友首单全额返|打多少 返多少|package 1408
28|sea-golden|限时秒杀 抢完即止|打球套票 低至八八折|/packageOther/pages/seckill/seckill
28|sea-noon|拼场局 差一位就开球|四人同行 各减50|course 4
`

/**
 * The space decides: "course 12" opens page type 1 with id 12, and "package 7" page type 2 with id
 * 7. Text without a space is taken as an address under page type 8, so a route must not contain
 * one. Empty text, as in the row of placement 16, opens nothing.
 */
function target(text: string): Partial<AdItem> {
  const [kind, id] = text.split(' ')
  if (id) return { openType: 2, pageType: kind === 'course' ? 1 : 2, pageId: Number(id) }
  return text ? { openType: 2, pageType: 8, url: text } : { openType: 0 }
}

/**
 * Ids follow the order of the rows from 901 on, so a row put in between shifts the ids of those
 * after it. They stay clear of the season's 990 as long as there are fewer than 90 rows.
 */
const pictures: (AdItem & { type: number })[] = rows
  .trim()
  .split('\n')
  .map((row, index) => {
    // The fields are told apart by position alone, so a row needs its last bar even when nothing
    // opens.
    const [type, scenery, title, sub, opens] = row.split('|')
    return {
      type: Number(type),
      id: 901 + index,
      title,
      // The travel page prints its own words on them.
      slideShow:
        type === '15'
          ? `/files/photos/${scenery}-travel.png`
          : printed(sizes[Number(type)] ?? '710x300', scenery, title, sub),
      mediumType: 'image',
      ...target(opens),
    }
  })

/** Below its picture, the tall placement of the start page shows what the season is good for. */
function seasons(month: number): AdItem {
  // Takes the first three matches in the order of the themes, or fewer if the month has fewer.
  // Each carries the month that was asked for.
  const data = themes
    .filter(({ months }) => months.includes(month))
    .slice(0, 3)
    .map(({ id, pic, color, title, subTitle }) => ({ id, month, pic, color, title, subTitle }))
  return { id: 990, title: '时令榜', mediumType: 'image', openType: 2, pageType: 10, data }
}

/**
 * A placement without rows gives an empty list.
 */
export function ads(type: number, month: number): AdItem[] {
  // Copies each entry without its placement, so the stored ones keep theirs for the next request.
  const found = pictures.filter(ad => ad.type === type).map(({ type: _type, ...ad }) => ad)
  return type === 26 ? [...found, seasons(month)] : found
}
