/**
 * Parses a table of cities when the module loads and answers questions of place from it. `cityOf`
 * finds a city by name for whoever builds addresses or records, and throws for one that is not in
 * the table. `isIn` and `says` filter records by place or by typed words, and look up what a
 * record itself lacks, its region or its Latin name. Endings such as 省 or 市 are stripped from a
 * wanted name before it is compared, so long and short forms both work. `distance` needs
 * coordinates only.
 */
export interface City {
  id: number
  name: string
  pinyin: string
  province: string
  country: string
  latitude: number
  longitude: number
  /** Part of the country, for regions and rankings. */
  region: string
  /** What a visitor comes for, beside golf. */
  known: string
}

/**
 * Fields are split at single spaces, so none may contain one. The id of a city is its position
 * here: a row put in between moves the ids of all that follow.
 */
const rows = `
深圳 shenzhen 广东 22.54 114.06 华南 山海与夜场灯光
广州 guangzhou 广东 23.13 113.26 华南 早茶与老城
珠海 zhuhai 广东 22.27 113.58 华南 海岛与温泉
东莞 dongguan 广东 23.02 113.75 华南 湖畔球场群
惠州 huizhou 广东 23.11 114.42 华南 海湾与客家菜
清远 qingyuan 广东 23.68 113.06 华南 温泉与漂流
中山 zhongshan 广东 22.52 113.39 华南 骑楼与乳鸽
海口 haikou 海南 20.04 110.20 海南 火山岩与骑楼老街
三亚 sanya 海南 18.25 109.51 海南 热带海湾
万宁 wanning 海南 18.80 110.39 海南 冲浪与咖啡
陵水 lingshui 海南 18.51 110.04 海南 珊瑚海与疍家鱼排
琼海 qionghai 海南 19.26 110.47 海南 万泉河畔
文昌 wenchang 海南 19.54 110.80 海南 椰林与海鲜
昆明 kunming 云南 25.04 102.72 云贵 四季如春
丽江 lijiang 云南 26.86 100.23 云贵 雪山脚下
大理 dali 云南 25.61 100.27 云贵 苍山洱海
腾冲 tengchong 云南 25.02 98.49 云贵 火山与热海
西双版纳 xishuangbanna 云南 22.01 100.80 云贵 雨林与傣味
贵阳 guiyang 贵州 26.65 106.63 云贵 避暑之都
厦门 xiamen 福建 24.48 118.09 华东 海岛与闽南小吃
福州 fuzhou 福建 26.07 119.30 华东 温泉与三坊七巷
桂林 guilin 广西 25.27 110.29 华南 漓江山水
北海 beihai 广西 21.48 109.12 华南 银滩与海岛
南宁 nanning 广西 22.82 108.37 华南 绿城与米粉
上海 shanghai 上海 31.23 121.47 华东 都市与水乡
杭州 hangzhou 浙江 30.27 120.16 华东 湖山与茶园
宁波 ningbo 浙江 29.87 121.54 华东 湖湾与海鲜
苏州 suzhou 江苏 31.30 120.58 华东 园林与太湖
南京 nanjing 江苏 32.06 118.80 华东 古都与梧桐
黄山 huangshan 安徽 29.71 118.34 华东 云海与徽州古村
青岛 qingdao 山东 36.07 120.38 华北 海风与啤酒
烟台 yantai 山东 37.46 121.45 华北 海岸与葡萄酒
威海 weihai 山东 37.51 122.12 华北 海岸公路
北京 beijing 北京 39.90 116.41 华北 古都与长城
天津 tianjin 天津 39.08 117.20 华北 洋楼与早点
秦皇岛 qinhuangdao 河北 39.94 119.60 华北 海滨避暑
大连 dalian 辽宁 38.91 121.61 东北 海岸与樱桃
长春 changchun 吉林 43.82 125.32 东北 森林与冰雪
成都 chengdu 四川 30.57 104.07 西南 火锅与慢生活
重庆 chongqing 重庆 29.56 106.55 西南 山城夜景
武汉 wuhan 湖北 30.59 114.31 华中 江湖与热干面
长沙 changsha 湖南 28.23 112.94 华中 湘菜与夜市
西安 xian 陕西 34.34 108.94 西北 古城墙
郑州 zhengzhou 河南 34.75 113.63 华中 黄河湿地
曼谷 bangkok 曼谷府 13.76 100.50 泰国 寺庙与夜市
芭提雅 pattaya 春武里府 12.93 100.88 泰国 海湾与球场群
普吉 phuket 普吉府 7.88 98.39 泰国 安达曼海
清迈 chiangmai 清迈府 18.79 98.98 泰国 山谷与古城
华欣 huahin 巴蜀府 12.57 99.96 泰国 皇家海滨
岘港 danang 岘港市 16.05 108.20 越南 长滩与会安古镇
芽庄 nhatrang 庆和省 12.24 109.20 越南 海湾与泥浴
冲绳 okinawa 冲绳县 26.21 127.68 日本 珊瑚海
札幌 sapporo 北海道 43.06 141.35 日本 夏日草原
静冈 shizuoka 静冈县 34.98 138.38 日本 富士山与茶园
吉隆坡 kualalumpur 雪兰莪州 3.14 101.69 马来西亚 都市与雨林
亚庇 kotakinabalu 沙巴州 5.98 116.07 马来西亚 海岛落日
济州 jeju 济州道 33.50 126.53 韩国 火山与海女
巴厘岛 bali 巴厘省 -8.65 115.22 印度尼西亚 稻田与海崖
`

/**
 * For these the region serves as the country too; a row with a region that is not listed counts as
 * 中国.
 */
const abroad = ['泰国', '越南', '日本', '马来西亚', '韩国', '印度尼西亚']

export const cities: City[] = rows
  .trim()
  .split('\n')
  .map((row, index) => {
    const [name, pinyin, province, latitude, longitude, region, known] = row.split(' ')
    return {
      id: index + 1,
      name,
      pinyin,
      province,
      country: abroad.includes(region) ? region : '中国',
      latitude: Number(latitude),
      longitude: Number(longitude),
      region,
      known,
    }
  })

export const cityOf = (name: string) => {
  const found = cities.find(city => plainPlace(city.name) === plainPlace(name))
  if (!found) throw new Error(`No such city: ${name}`)
  return found
}

/** A street address as people write it: "海南省三亚市吉阳区落日崖路5号". */
export function addressOf(name: string, district: string, road: string) {
  const { country, province } = cityOf(name)
  if (country !== '中国') return country + name + district + road
  // 北京 is its own province and is not written twice, while an address in 桂林 starts with 广西壮族自治区.
  const state = province === name ? '' : province + (province === '广西' ? '壮族自治区' : '省')
  // The city is left out if the district already starts with its name, so that it doesn't appear
  // twice.
  const city = district.startsWith(name) || name === '西双版纳' ? '' : name + (name === '陵水' ? '县' : '市')
  return state + city + district + road
}

/** "深圳市" and "深圳", "海南省" and "海南" are the same place. */
const plainPlace = (name: string) =>
  name.trim().replace(/(?<=..)(特别行政区|壮族自治区|维吾尔自治区|回族自治区|自治区|省|市)$/, '')

export interface Place {
  country: string
  province: string
  city: string
  latitude: number
  longitude: number
}

/** Whether a record lies in the country, province, region or city with that name. An empty name takes all. */
export function isIn(place: Place, name: string | null | undefined) {
  if (!name || name === '全部' || name === '全国') return true
  // The ending goes first, then a leading 全 if at least two characters follow it: 全海南省 becomes 海南.
  const wanted = plainPlace(name).replace(/^全(?=..)/, '')
  // A city outside the table has no region here, and is then found by its country, province or own
  // name alone.
  const region = cities.find(city => city.name === place.city)?.region
  return [place.country, place.province, place.city, region].some(own => own && plainPlace(own) === wanted)
}

/** Whether words that somebody typed stand in a record's texts or in the names of its place, Latin letters included. */
export function says(typed: string | null | undefined, place: Place, ...texts: string[]) {
  const latin = cities.find(({ name }) => name === place.city)?.pinyin
  // All of it is searched as one text in small letters, so "Sanya" finds 三亚. With nothing typed
  // every record matches.
  return [...texts, place.country, place.province, place.city, latin]
    .join(' ')
    .toLowerCase()
    .includes(plainPlace(typed ?? '').toLowerCase())
}

/** Kilometres as the crow flies. */
export function distance(
  a: { latitude: number | string; longitude: number | string },
  b: { latitude: number | string; longitude: number | string },
) {
  // Coordinates may come as text, hence `Number`. The haversine formula below works in radians,
  // and its result is rounded to a tenth of a kilometre.
  const rad = (degrees: number | string) => (Number(degrees) * Math.PI) / 180
  const half = (angle: number) => Math.sin(angle / 2) ** 2
  const arc =
    half(rad(b.latitude) - rad(a.latitude)) +
    Math.cos(rad(a.latitude)) * Math.cos(rad(b.latitude)) * half(rad(b.longitude) - rad(a.longitude))
  return Math.round(12742 * Math.asin(Math.sqrt(arc)) * 10) / 10
}

export interface RegionNode {
  id: number
  name: string
  golfProvinceVOS: { id: number; name: string; cityVOS: { id: number; name: string }[] }[]
}

/** Regions with their provinces and cities; abroad a region is a country. */
export function regionTree(of: City[] = cities): RegionNode[] {
  // A set keeps the order of first appearance, so region ids are positions in the list given: a
  // shorter list can give the same region another id.
  return [...new Set(of.map(city => city.region))].map((region, index) => {
    const own = of.filter(city => city.region === region)
    return {
      id: index + 1,
      name: region,
      golfProvinceVOS: [...new Set(own.map(city => city.province))].map(province => {
        const inside = own.filter(city => city.province === province)
        // The province takes its id from its first city: 广东 gets 101 from 深圳, which is 1. Adding
        // 100 keeps it apart from the city ids as long as the table has no more than 100 rows.
        return { id: 100 + inside[0].id, name: province, cityVOS: inside.map(({ id, name }) => ({ id, name })) }
      }),
    }
  })
}
