/*
 * Reads the seasonal themes from a table when the module loads and tells which cities suit a
 * month. The order of the table is the ranking: citiesOfMonth walks the themes from the top and
 * keeps a city where it first appears. For month 2 the themes 1, 2 and 3 apply, and 海口, which is
 * in the first two, is listed once, among the cities of theme 1.
 */
import { coursePicture } from './courses'

/** What a season is good for, and where. */
export interface Theme {
  id: number
  /**
   * From 1 to 12 in the order of the season, which may run over the new year, as in 11 12 1 2 3;
   * test for membership, not for a range.
   */
  months: number[]
  title: string
  subTitle: string
  remark: string
  color: string
  pic: string
  cities: string[]
}

// id | months | title | line below | text | colour | scenery | cities
const rows = `
1|11 12 1 2 3|海岛过冬|穿短袖打球|北方落雪的时候，这里的果岭正绿。|#1F6F78|palms|三亚 万宁 陵水 海口 琼海 文昌
2|12 1 2|泡汤打球|打完十八洞去泡汤|上午下场，下午把自己交给温泉。|#7A4B32|hills|腾冲 清远 海口 福州 珠海
3|1 2 3 12|南国暖冬|不用飞太远|二十度的天气，刚好走完一场球。|#4E8063|lake|深圳 广州 珠海 惠州 东莞 北海 南宁
4|3 4 5|春日花谢|球道两边都开花了|樱花、油菜花和茶芽，一路打过去。|#8C5A6E|hills|昆明 大理 杭州 黄山 苏州 桂林
5|4 5 9 10|江南湖山|一湖一场球|园林在左，球道在右。|#3F6B5C|lake|苏州 杭州 南京 宁波 上海
6|5 6 7 8 9|高原避暑|二十二度的夏天|球飞得更远，人走得更凉快。|#35608A|hills|昆明 丽江 贵阳 大理 腾冲
7|6 7 8 9|北方海岸|吹着海风挥杆|礁石、灯塔和刚上岸的海鲜。|#2D6A8E|sea|青岛 烟台 威海 大连 秦皇岛
8|6 7 8|夜场灯光|太阳下山再开球|晚风里的球道，比白天安静。|#27364F|lake|深圳 广州 东莞 长沙 重庆 武汉
9|9 10 11|金秋长城|北京最好的季节|天最蓝、风最轻的两个月。|#9A6A2B|hills|北京 天津 秦皇岛 西安
10|10 11|川渝慢打|打完球吃火锅|竹林、雾岭和一锅红汤。|#8E3B2F|hills|成都 重庆 贵阳
`

export const themes: Theme[] = rows
  .trim()
  .split('\n')
  .map(row => {
    const [id, months, title, subTitle, remark, color, scenery, cities] = row.split('|')
    return {
      id: Number(id),
      months: months.split(' ').map(Number),
      title,
      subTitle,
      remark,
      color,
      pic: coursePicture(scenery, 900 + Number(id)),
      cities: cities.split(' '),
    }
  })

/** The cities of a month, the best theme first, each once. */
export const citiesOfMonth = (month: number) => [
  ...new Set(themes.filter(({ months }) => months.includes(month)).flatMap(({ cities }) => cities)),
]
