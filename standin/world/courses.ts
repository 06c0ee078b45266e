/*
 * Turns a table of clubs, one text row each, into full club records with their courts. courses
 * splits the rows and hands what they state to aCourse, which works out or draws the rest from a
 * source seeded with the club's id. What a caller gives wins over these defaults, except that tags
 * are joined. Ids are row positions, so a row put in the middle renumbers the clubs after it, and
 * with them their courts, pictures and drawn values; new clubs belong at the end.
 */
import { addressOf, cityOf, type Place } from './places'
import { seeded, turn } from './seed'

/** One eighteen or nine holes of a club, the thing that tee times are sold for. */
export interface Court {
  /**
   * 1000 + club id * 10 + position from 1, so the second court of club 3 is 1032. This leaves room
   * for ten courts: an eleventh in club 3 would be 1041, the first court of club 4.
   */
  id: number
  courseId: number
  /** "A场 湖景" */
  name: string
  /**
   * Nine for each of its nines, or 18 when none are entered.
   */
  holes: number
  /**
   * 36 for a single nine; otherwise 72 or 71, even for a court of three nines.
   */
  par: number
  yards: number
  designer: string
  /**
   * Each further court of a club is 0.2 slower than the one before it.
   */
  greenSpeed: number
  /** Slope rating: 113 is an average course. */
  difficulty: number
  grass: string
  /**
   * Lit by its own name or by the club's night tag, which lights every court: the first club has
   * that tag, so its A and B are lit as well as C.
   */
  lit: boolean
  /** What its nines are called; none where nobody has entered its pars. */
  nines: string[]
  /**
   * The club's own position, the same for all its courts.
   */
  latitude: number
  longitude: number
  /**
   * Four for each court, numbered on from the court before: 0 to 3, then 4 to 7. The club's own
   * five are 0 to 4, so they include those of the first court.
   */
  pictures: string[]
}

/** A golf club. */
export interface Course extends Place {
  /**
   * The position in the table, counted from 1. Other data relies on it: the sample coupons name
   * clubs 1 and 3 by number.
   */
  id: number
  name: string
  englishName: string
  district: string
  address: string
  phone: string
  /** Some clubs are listed before anybody has entered their courts. */
  courts: Court[]
  /**
   * The sum over its courts; 0 while no courts are entered.
   */
  holes: number
  /**
   * That of the first court, or 72 without courts.
   */
  par: number
  greenSpeed: number
  /**
   * That of the first court; each further one is 3 lower.
   */
  difficulty: number
  greenCare: '正常' | '打孔养护' | '铺沙养护'
  opened: number
  /** Scenery, which also names the pictures: lake, hills, sea or palms. */
  scenery: string
  pictures: string[]
  /** Yuan for one visitor and eighteen holes; tee sheets vary around it. */
  weekdayPrice: number
  weekendPrice: number
  /** What is still paid at the club; a deposit may be taken online. */
  payAtClub: boolean
  /** For the next three weeks it also starts at dawn, before everything else. */
  startsAtDawn: boolean
  /** What its page links to in place of the usual three. */
  entries: string[]
  closedForWinter: boolean
  membersOnly: boolean
  /** "top" 顶级赛场, "choice" 亚太甄选 */
  grade: 'top' | 'choice' | ''
  isNew: boolean
  /**
   * Given tags come first, then the words that belong to the scenery.
   */
  tags: string[]
  honours: { name: string; date: string }[]
  /** One sentence. */
  summary: string
  /** HTML */
  introduction: string
  /** How many people have it among their favourites. */
  wanted: number
}

// name | english | city | district | road | scenery | courts, with the names of unusual nines | weekday | weekend |
// marks
const rows = `
云栖湖高尔夫俱乐部|Cloudrest Lake Golf Club|深圳|龙岗区|云栖湖路88号|lake|A场 湖景,B场 山地,C场 灯光|680|1180|top night
碧岭山高尔夫球会|Jade Ridge Golf Club|深圳|坪山区|碧岭东路16号|hills|A场,B场|680|1080|night
三亚椰风湾高尔夫俱乐部|Palm Breeze Bay Golf Club|三亚|海棠区|椰风湾大道1号|palms|A场 海湾,B场 椰林|980|1380|top
听潮屿海岸高尔夫球会|Tidesong Coast Golf Links|万宁|礼纪镇|听潮路9号|sea|A场 悬崖,B场 沙丘|1080|1580|top choice
海口鹿回溪高尔夫俱乐部|Deer Creek Haikou Golf Club|海口|龙华区|火山大道27号|hills|A场 火山岩,B场 溪谷|780|1080|choice night dawn
海口椰湾高尔夫球会|Coconut Bay Golf Club|海口|美兰区|椰湾路66号|palms|A场,B场|620|880|night
拾光岭高尔夫俱乐部|Gleaming Hills Golf Club|昆明|安宁市|拾光岭1号|hills|A场 松林,B场 花谷|780|1180|top
昆明澄月湖高尔夫度假村|Clear Moon Lake Golf Resort|昆明|宜良县|澄月湖环湖路8号|lake|A场 湖岸,B场 山巅|1080|1480|top choice
丽江望雪台高尔夫俱乐部|Snowgaze Terrace Golf Club|丽江|玉龙县|望雪台路3号|hills|A场 雪山|1180|1480|choice
大理风起湖高尔夫球会|Windrise Lake Golf Club|大理|大理市|风起湖西路12号|lake|A场,B场|860|1160|
腾冲温汤谷高尔夫俱乐部|Hot Spring Vale Golf Club|腾冲|清水乡|温汤谷18号|hills|A场 火山,B场 温泉|720|980|
广州枕溪高尔夫乡村俱乐部|Pillow Brook Country Club|广州|增城区|枕溪大道101号|lake|A场,B场,C场 灯光|720|1280|night
广州白鹭洲高尔夫球会|Egret Isle Golf Club|广州|南沙区|鹭洲南路5号|sea|A场 江海|680|1180|night
珠海望洋角高尔夫俱乐部|Oceanview Cape Golf Club|珠海|金湾区|望洋角路1号|sea|A场 海角,B场 山谷|660|1060|
东莞松隐湖高尔夫球会|Hidden Pine Lake Golf Club|东莞|塘厦镇|松隐湖路22号|lake|A场,B场,C场|590|1090|night
东莞半山晴高尔夫俱乐部|Midhill Sunshine Golf Club|东莞|清溪镇|半山晴大道7号|hills|A场,B场|560|980|new
惠州棠梨湾高尔夫度假村|Pear Blossom Bay Golf Resort|惠州|惠东县|棠梨湾滨海路30号|sea|A场 海湾|630|960|
清远泉畔高尔夫俱乐部|Springside Golf Club|清远|清城区|泉畔路66号|hills|A场 山泉,B场|480|780|night
中山青禾高尔夫球会|Green Grain Golf Club|中山|三乡镇|青禾路19号|lake|A场,B场|520|880|
三亚落日崖高尔夫俱乐部|Sunset Cliff Golf Club|三亚|吉阳区|落日崖路5号|sea|A场 海崖|1180|1680|top choice
陵水珊瑚海高尔夫球会|Coral Sea Golf Club|陵水|英州镇|珊瑚海大道2号|sea|A场 海景,B场 湖景|920|1280|choice
琼海万泉里高尔夫俱乐部|Myriad Springs Golf Club|琼海|博鳌镇|万泉里滨河路10号|palms|A场 河岸|660|860|
文昌椰语林高尔夫球会|Whispering Palms Golf Club|文昌|东郊镇|椰语林路8号|palms|A场,B场|560|760|new
西双版纳雨林谷高尔夫俱乐部|Rainforest Vale Golf Club|西双版纳|景洪市|雨林谷路15号|palms|A场 雨林|680|880|
贵阳云上坪高尔夫球会|Cloud Meadow Golf Club|贵阳|乌当区|云上坪1号|hills|A场,B场|580|880|
厦门鹭影湾高尔夫俱乐部|Egret Shadow Bay Golf Club|厦门|翔安区|鹭影湾路21号|sea|A场 海湾,B场|760|1180|night
福州榕荫高尔夫球会|Banyan Shade Golf Club|福州|长乐区|榕荫路33号|lake|A场|620|980|
桂林叠翠湾高尔夫俱乐部|Emerald Peaks Golf Club|桂林|阳朔县|叠翠湾路6号|hills|A场 峰林|560|780|
北海银沙高尔夫球会|Silver Sand Golf Club|北海|银海区|银沙大道9号|sea|A场,B场|460|660|
南宁绿屏山高尔夫俱乐部|Green Screen Hill Golf Club|南宁|青秀区|绿屏山路12号|hills|A场,B场|520|820|
上海燕回湖高尔夫俱乐部|Swallow Return Lake Golf Club|上海|青浦区|燕回湖路168号|lake|A场 湖岸,B场 林间|1180|1980|top choice
上海潮汐洲高尔夫球会|Tideland Golf Links|上海|浦东新区|潮汐洲路99号|sea|A场 林克斯|980|1680|night
杭州茶云坞高尔夫俱乐部|Tea Cloud Hollow Golf Club|杭州|西湖区|茶云坞1号|hills|A场 茶山|980|1580|choice
宁波归雁湖高尔夫球会|Homing Geese Lake Golf Club|宁波|鄞州区|归雁湖路18号|lake|A场,B场|760|1180|
苏州荻花岛高尔夫俱乐部|Reed Isle Golf Club|苏州|吴中区|荻花岛环岛路3号|lake|A场 太湖,B场 芦荡|880|1480|top night
南京梧桐坞高尔夫球会|Plane Tree Hollow Golf Club|南京|江宁区|梧桐坞路77号|hills|A场,B场|680|1180|night
黄山徽月谷高尔夫俱乐部|Moonlit Vale Golf Club|黄山|屯溪区|徽月谷路1号|hills|A场 山谷|580|880|
青岛浪花屿高尔夫俱乐部|Surf Isle Golf Club|青岛|黄岛区|浪花屿路29号|sea|A场 海岸,B场|660|1080|
烟台葡园海岸高尔夫球会|Vineyard Coast Golf Links|烟台|蓬莱区|葡园海岸路2号|sea|A场 酒庄,B场 海岸|720|1080|choice
威海鸥鸣角高尔夫俱乐部|Gull Call Cape Golf Club|威海|环翠区|鸥鸣角路11号|sea|A场 海角|560|860|
北京榆林庄高尔夫俱乐部|Elm Manor Golf Club|北京|昌平区|榆林庄路100号|hills|A场,B场|980|1680|winter
北京星落原高尔夫球会|Starfall Plain Golf Club|北京|顺义区|星落原大街8号|lake|A场,B场 灯光|880|1480|winter night
天津芦汀高尔夫俱乐部|Reed Bank Golf Club|天津|宝坻区|芦汀路55号|lake|A场|560|860|winter
秦皇岛听鸥高尔夫球会|Seagull Song Golf Club|秦皇岛|北戴河新区|听鸥路7号|sea|A场 海滨|620|920|winter
大连樱湾高尔夫俱乐部|Cherry Bay Golf Club|大连|金州区|樱湾滨海路1号|sea|A场 海崖,B场|880|1280|winter top
长春雪杉高尔夫球会|Snow Fir Golf Club|长春|净月区|雪杉路20号|hills|A场 森林|480|680|winter
成都竹影溪高尔夫俱乐部|Bamboo Brook Golf Club|成都|都江堰市|竹影溪路36号|hills|A场,B场|780|1180|night
成都麓青湖高尔夫球会|Green Foothill Lake Golf Club|成都|天府新区|麓青湖路1号|lake|A场 湖景|880|1480|members
重庆雾岭高尔夫俱乐部|Misty Ridge Golf Club|重庆|渝北区|雾岭路60号|hills|A场,B场|680|980|night
武汉荷风湖高尔夫球会|Lotus Wind Lake Golf Club|武汉|江夏区|荷风湖路14号|lake|A场,B场|620|980|
长沙橘洲湾高尔夫俱乐部|Orange Isle Bay Golf Club|长沙|望城区|橘洲湾路25号|lake|A场|560|880|night
西安雁原高尔夫球会|Wild Goose Plain Golf Club|西安|长安区|雁原路31号|hills|A场|580|880|
郑州黄芦滩高尔夫俱乐部|Golden Reed Golf Club|郑州|惠济区|黄芦滩路5号|lake|A场,B场|480|780|
曼谷莲影高尔夫俱乐部|Lotus Shadow Golf Club|曼谷|邦纳|莲影路29号|palms|A场,B场 灯光|720|980|night
芭提雅金凤花高尔夫球会|Golden Flame Tree Golf Club|芭提雅|是拉差|金凤花路100号|palms|A场,B场,C场|680|880|choice
芭提雅暹湾高尔夫俱乐部|Siam Cove Golf Club|芭提雅|挽腊茫|暹湾路8号|hills|A场 老城,B场 种植园|980|1180|top
普吉蓝岬高尔夫俱乐部|Blue Cape Golf Club|普吉|他朗|蓝岬路55号|palms|A场 峡谷|1080|1280|choice
清迈稻香谷高尔夫度假村|Rice Valley Golf Resort|清迈|杭东|稻香谷路17号|hills|A场,B场|560|760|
华欣暖沙高尔夫俱乐部|Warm Sand Golf Club|华欣|七岩|暖沙路3号|palms|A场 山海|860|1080|club
岘港长滩高尔夫俱乐部|Long Strand Golf Links|岘港|五行山郡|长滩路1号|sea|A场 沙丘,B场 河口|980|1280|top choice
芽庄椰岛高尔夫俱乐部|Coconut Isle Golf Club|芽庄|金兰|椰岛路6号|sea|A场 海岛|860|1080|
冲绳琉璃海高尔夫俱乐部|Glass Sea Golf Club|冲绳|恩纳村|琉璃海路12号|sea|A场 海崖|880|1280|club
札幌白桦原高尔夫俱乐部|Birch Plain Golf Club|札幌|北广岛|白桦原1号|hills|A场 森林,B场 湖岸|760|1080|winter club
静冈茶麓高尔夫俱乐部|Tea Foothill Golf Club|静冈|裾野|茶麓路9号|hills|A场 富士|980|1480|club choice
吉隆坡雨树高尔夫乡村俱乐部|Rain Tree Country Club|吉隆坡|八打灵|雨树路45号|palms|A场,B场 灯光|580|780|night
亚庇夕照湾高尔夫俱乐部|Afterglow Bay Golf Club|亚庇|加雅街|夕照湾路2号|sea|A场 海湾,B场,C场|620|820|
济州石垣高尔夫俱乐部|Stone Wall Golf Club|济州|西归浦|石垣路77号|hills|A场 火山,B场 橘园|880|1280|club top
巴厘岛稻浪崖高尔夫俱乐部|Rice Wave Cliff Golf Club|巴厘岛|乌鲁瓦图|稻浪崖路1号|sea|A场 海崖|980|1180|choice
惠州九洞溪高尔夫球会|Nine Brook Golf Club|惠州|博罗县|九洞溪路9号|lake|A场:A场|288.8|388.8|
清远三叠泉高尔夫俱乐部|Triple Falls Golf Club|清远|佛冈县|三叠泉路27号|hills|27洞场:A场/B场/C场|498.6|798.6|entries
中山新岸高尔夫球会|New Shore Golf Club|中山|南朗街道|新岸路1号|sea|A场:|520|860|
东莞双溪高尔夫俱乐部|Twin Brook Golf Club|东莞|凤岗镇|双溪路12号|lake|主场:1场/2场|560|920|
珠海未名湾高尔夫球会|Unnamed Bay Golf Club|珠海|斗门区|未名湾路6号|sea||580|880|
`

const designers = ['纪南森', '罗伯特·海恩', '陆一鸣', '格雷厄姆·温特', '小林康平', '沈以宁']
const grasses = ['百慕大草', '海滨雀稗', '结缕草', '本特草']
const events = ['全国业余公开赛', '亚洲女子巡回赛', '青少年冠军赛', '城市俱乐部联赛', '海岸精英邀请赛', '果岭杯职业赛']
const awards = ['中国百佳', '最佳果岭', '最佳度假球场', '最具挑战球场', '亚洲锦标赛']
/**
 * Every scenery in the table needs an entry here, because aCourse reads its text and words without
 * a fallback and would throw on an unknown one.
 */
const views: Record<string, { text: string; words: string[] }> = {
  lake: { text: '球道沿湖岸铺开，十一个洞与水为邻', words: ['湖景', '平缓好走'] },
  hills: { text: '球道随山势起伏，发球台开阔，进攻果岭要多带一号杆', words: ['山地', '视野开阔'] },
  sea: { text: '海风是这里的第十五支球杆，收尾三洞贴着海岸线', words: ['海景', '海风'] },
  palms: { text: '椰影落在宽阔的球道上，全年都能穿短袖下场', words: ['热带', '球道宽阔'] },
}

/** Scenic pictures of a club; any number is drawn, the same one for the same name. */
export const coursePicture = (scenery: string, id: number, index = 0) =>
  `/files/photos/${scenery}-${turn(['morning', 'noon', 'morning', 'golden', 'noon', 'dusk'], id + index)}-${id * 10 + index}.png`

/**
 * Makes a whole club from as little as an id. courtNames takes the court notation of the table and
 * isn't part of the result. Holes, par and green speed are worked out from it, so a caller who
 * gives courts directly must give those fields too.
 */
export function aCourse(given: Partial<Course> & { id: number; courtNames?: string[] }): Course {
  // A source for each club, so what one club draws doesn't use up draws of another.
  const any = seeded(`course ${given.id}`)
  // The default stands in only when courtNames is absent. An empty list stays empty and makes a
  // club without courts.
  const { id, courtNames = ['A场'], ...fields } = given
  const courtRows = courtNames.map((row, index) => {
    // What follows the colon decides the nines. "A场" has no colon and gets the usual pair, "A场:"
    // gets an empty list, "A场:A场" a single nine, and "27洞场:A场/B场/C场" three.
    const [court, nines] = row.split(':')
    // The first court of a club has the nines A and B, the second C and D.
    const usual = [0, 1].map(half => `${'ABCDEFGH'[index * 2 + half]}场`)
    // The fallback is for undefined alone: an empty list must survive, as it says that no pars are
    // entered. The usual names go by the court's position, and the eight letters are enough for
    // four courts.
    return { court, nines: nines?.split('/').filter(Boolean) ?? usual }
  })
  const scenery = fields.scenery ?? 'lake'
  const place = cityOf(fields.city ?? '深圳')
  // Shifts the club by up to 0.18 degrees from its city, so that clubs of one city don't share a
  // point on the map. A draw of 57 adds 0.057; the result keeps four decimals.
  const latitude = Math.round((place.latitude + any.number(-180, 180) / 1000) * 10000) / 10000
  const longitude = Math.round((place.longitude + any.number(-180, 180) / 1000) * 10000) / 10000
  const speed = any.number(88, 112) / 10
  const difficulty = any.number(118, 142)
  const name = fields.name ?? `${place.name}青野高尔夫俱乐部`
  const opened = any.number(1998, 2021)
  // A court without entered nines counts as two: "A场:" adds 18, three nines add 27. It must count
  // just as holes of each court does below, or the total would differ from its parts.
  const holes = courtRows.reduce((sum, { nines }) => sum + (nines.length || 2) * 9, 0)
  // Drawn once, outside the loop over courts, so that all courts and the introduction name the
  // same designer.
  const designer = any.from(designers)
  const grass = any.from(grasses)
  const courts = courtRows.map(({ court, nines }, index): Court => ({
    // Never a club's id: some calls take either.
    id: 1000 + id * 10 + index + 1,
    courseId: id,
    name: court,
    holes: (nines.length || 2) * 9,
    par: nines.length === 1 ? 36 : turn([72, 72, 71], id + index),
    yards: any.number(6480, 7360, 20),
    designer,
    greenSpeed: Math.round((speed - index * 0.2) * 10) / 10,
    difficulty: difficulty - index * 3,
    grass,
    lit: court.includes('灯光') || !!fields.tags?.includes('夜场灯光'),
    nines,
    latitude,
    longitude,
    pictures: [0, 1, 2, 3].map(picture => coursePicture(scenery, id, index * 4 + picture)),
  }))
  const summary = `${views[scenery].text}。`
  // The order matters. Defaults come first, the given fields replace them, and tags come last
  // because the spread would otherwise drop the scenery's words.
  return {
    id,
    name,
    englishName: 'Greenfield Golf Club',
    country: place.country,
    province: place.province,
    city: place.name,
    district: '',
    address: '',
    latitude,
    longitude,
    phone: `400-820-${String(1000 + id * 7)}`,
    courts,
    holes,
    par: courts[0]?.par ?? 72,
    greenSpeed: courts[0]?.greenSpeed ?? speed,
    difficulty,
    greenCare: turn(['正常', '正常', '正常', '打孔养护', '正常', '铺沙养护'] as const, id - 1),
    opened,
    scenery,
    pictures: [0, 1, 2, 3, 4].map(index => coursePicture(scenery, id, index)),
    weekdayPrice: 680,
    weekendPrice: 980,
    payAtClub: false,
    startsAtDawn: false,
    entries: [],
    closedForWinter: false,
    membersOnly: false,
    grade: '',
    isNew: false,
    honours: any
      .some([...awards, ...events], fields.grade === 'top' ? 3 : any.number(0, 2))
      .map((honour, index) => ({ name: honour, date: String(2024 - index) })),
    summary,
    introduction:
      `<p>${name}于${opened}年开业，共${holes}洞，由${designer}设计，球道与发球台使用${grass}。</p>` +
      `<p>${summary}会所设更衣室、汗蒸房、专卖店和中餐厅，练习场有三十二个打位和两片推杆练习果岭。</p>` +
      `<p><img src="${coursePicture(scenery, id, 2)}"></p>` +
      `<p>首次到访请提前四十分钟到达，出发台会安排熟悉球场的球童。软钉球鞋、有领上衣是这里的着装要求。</p>`,
    wanted: any.number(86, 2400),
    ...fields,
    tags: [...(fields.tags ?? []), ...views[scenery].words],
  }
}

/**
 * A function rather than a constant: each call builds new objects, so changes to one list don't
 * show in another.
 */
export const courses = (): Course[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      // A row needs all nine bars, even with nothing after the last: without it marks is undefined
      // and has throws. The same goes for a blank line between rows.
      const [name, englishName, city, district, road, scenery, courts, weekday, weekend, marks] = row.split('|')
      // Compares whole words, so an empty marks column matches nothing.
      const has = (mark: string) => marks.split(' ').includes(mark)
      // A club marked both "top" and "choice" is graded top, since that is asked first. An empty
      // courts column becomes an empty list, not one court with an empty name.
      return aCourse({
        id: index + 1,
        name,
        englishName,
        city,
        district,
        address: addressOf(city, district, road),
        scenery,
        courtNames: courts.split(',').filter(Boolean),
        weekdayPrice: Number(weekday),
        weekendPrice: Number(weekend),
        grade: has('top') ? 'top' : has('choice') ? 'choice' : '',
        closedForWinter: has('winter'),
        payAtClub: has('club'),
        startsAtDawn: has('dawn'),
        entries: has('entries') ? ['球会概述', '球道攻略'] : [],
        membersOnly: has('members'),
        isNew: has('new'),
        tags: [...(has('night') ? ['夜场灯光'] : []), ...(has('new') ? ['新球场'] : [])],
      })
    })
