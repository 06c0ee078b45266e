/*
 * Builds the sights and the restaurants once, when the module loads. Each list joins handwritten
 * rows with rows that usual makes from templates for the cities outside quiet, and read turns the
 * joined text into records. Both sorts of row therefore keep the same field order, and the
 * templates add a seventh field for the kind. Ids, photos, coordinates and house numbers depend on
 * a row's position, so a new handwritten row shifts them for everything after it.
 */
import { addressOf, cities, cityOf, type Place } from './places'
import { seeded, turn } from './seed'

/** A place to visit or a restaurant. */
export interface Sight extends Place {
  /**
   * Counted from 1 in each list, so a sight and a restaurant can have the same id.
   */
  id: number
  name: string
  /** What it is, by the numbers that `search/golf/around` asks with: 3 food, 5 a sight, 6 for children ... */
  kind: number
  /** "4.8" */
  level: string
  tag: string
  /** Yuan a visitor; 0: free. */
  price: number
  picture: string
  pictures: string[]
  address: string
}

/**
 * name | city | stars | what people do | yuan | picture. There is no kind here, so read makes
 * these 5. Their number also sets the length of landmarks.
 */
const sightRows = `
洱海月湾|大理|4.8|骑行看日落|0|lake-golden
苍山云径|大理|4.7|缆车上山|158|hills-morning
喜洲麦田|大理|4.6|粑粑趁热吃|0|hills-noon
蜈支洲礁岸|三亚|4.7|潜水看珊瑚|136|sea-noon
天涯渔港|三亚|4.5|清晨赶海|0|sea-morning
南山椰径|三亚|4.6|雨林步道|108|palms-morning
骑楼老街|海口|4.6|老爸茶半天|0|hotel-golden
火山口公园|海口|4.7|走进火山|60|hills-golden
翠湖看鸥|昆明|4.8|冬天喂海鸥|0|lake-morning
石林彩云|昆明|4.7|奇石与火把|130|hills-noon
雪山索道|丽江|4.9|四千五百米|180|hills-morning
古城水巷|丽江|4.6|夜里听水声|0|hotel-dusk
海上世界灯塔|深圳|4.5|海边散步|0|sea-dusk
湿地白鹭洲|深圳|4.6|看候鸟|0|lake-morning
`

// name | city | stars | what people eat | yuan a head | picture
const restaurantRows = `
海棠湾渔家灶|三亚|4.7|清蒸石斑|128|food
落日崖海鲜排档|三亚|4.5|和乐蟹粥|96|food
老骑楼茶店|海口|4.6|清补凉与老爸茶|38|food
火山石窑羊|海口|4.7|东山羊|118|food
云栖湖畔小馆|深圳|4.6|荔枝木烧鹅|88|food
碧岭客家围|深圳|4.5|盐焗鸡|76|food
翠堤菌子锅|昆明|4.8|野生菌火锅|138|food
风起湖白族院|大理|4.7|酸辣鱼|82|food
鹭影湾沙茶面|厦门|4.6|沙茶面|36|food
榕城鱼丸铺|福州|4.5|鱼丸与肉燕|32|food
银沙渔港|北海|4.6|沙蟹汁炒饭|78|food
茶云坞山居菜|杭州|4.8|龙井虾仁|148|food
梧桐里盐水鸭|南京|4.5|盐水鸭|58|food
荷风湖鱼庄|武汉|4.6|清蒸武昌鱼|92|food
枕溪茶楼|广州|4.7|早茶一盅两件|68|food
`

// Every city has one of each; kind of place | pictures | yuan | names and what people do there
const usualSights = `
5|sight-morning|0|老城城墙:走一圈看日落,江边步道:清晨跑步,半山观景台:全城夜景,百年钟楼:听整点报时
5|sight-golden|45|古寺与银杏:安静的下午,植物园:四季有花,老码头:坐船看两岸
6|town-noon|128|海豚乐园:孩子最爱,小牧场:喂羊驼,昆虫馆:科普半天,亲子农庄:摘草莓
7|room-golden|168|松风汤馆:打完球松松肩,竹里足道:推拿六十分钟,云栖理疗馆:运动按摩
8|town-dusk|0|花城里购物中心:吃饭买东西一站,云集商场:球具专柜在三楼,河畔购物公园:带孩子不无聊
9|town-golden|0|骑楼商业街:伴手礼一条街,河坊步行街:老字号扎堆,花灯夜市:边走边吃
10|sight-noon|30|非遗工坊:做一把纸伞,老茶厂:喝一杯手工茶,陶艺院子:两小时出一只碗
11|town-morning|58|湖畔露营地:看星星烧烤,旧书咖啡馆:雨天的去处,桌游茶社:同组接着比
12|town-dusk-bar|98|十九洞酒吧:球友接头地点,潮声小酒馆:有现场乐队,屋顶威士忌吧:看得见灯塔
13|simulator-dusk-ktv|138|麦田KTV:包厢带球局投屏,好嗓子KTV:凌晨两点打烊
14|hotel-dusk-spring|158|云雾温泉:二十六个汤池,山谷热泉:可以带泳衣,石板汤屋:私汤两小时
15|hills-golden|20|稻香村落:看稻浪骑车,橘园人家:自己摘一篮,梯田人家:住一晚听蛙声
16|room-noon-hall|40|城市规划馆:看懂这座城,海洋标本馆:一小时逛完,当代美术馆:周一闭馆
`

const usualRestaurants = `
3|food-noon|88|巷口老灶:砂锅焖菜,临水鱼馆:现捞现做,阿婆家常菜:每天只做四十桌
3|food-noon|46|四季面馆:手擀面,早市粥铺:海鲜粥,街角饺子铺:现包现煮
3|food-noon|168|山海小厨:本地海鲜,炭火牛肉铺:现切黄牛,菌子与汤:时令锅物
`

/** Cities that a traveller finds nothing to see in. */
const quiet = ['长春', '天津']

/**
 * Gives one row per city and template line, in the field order that read expects.
 */
const usual = (rows: string) =>
  cities
    .filter(({ name }) => !quiet.includes(name))
    .flatMap(({ id, name: city }) =>
      rows
        .trim()
        .split('\n')
        .map(row => {
          // Commas part the places of a template line and a colon parts name from tag, so neither
          // may occur inside a name or tag.
          const [kind, scenery, price, names] = row.split('|')
          const [name, tag] = turn(names.split(','), id).split(':')
          // The level runs from 4.4 to 4.9: a city id and kind that add up to 8 leave 2, which
          // makes 46 / 10 = 4.6.
          return `${city}${name}|${city}|${(44 + ((id + Number(kind)) % 6)) / 10}|${tag}|${price}|${scenery}|${kind}`
        }),
    )
    .join('\n')

const read = (rows: string, kind: 'sight' | 'food'): Sight[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      // own is undefined for handwritten rows, which have six fields; the kind then falls back to
      // 3 or 5.
      const [name, city, level, tag, price, scenery, own] = row.split('|')
      const id = index + 1
      const place = cityOf(city)
      // The list's kind is part of the seed and of the photo's name, which keeps sight 1 and
      // restaurant 1 apart.
      const any = seeded(`${kind} ${id}`)
      const near = (degrees: number) => Math.round((degrees + any.number(-80, 80) / 1000) * 10000) / 10000
      const picture = `/files/photos/${scenery}-${kind}-${id}.png`
      // The street is made from the name without its city, cut to three characters: 洱海月湾 with id 1
      // stands at 洱海月路7号.
      return {
        id,
        name,
        kind: Number(own ?? (kind === 'food' ? 3 : 5)),
        city,
        province: place.province,
        country: place.country,
        level,
        tag,
        price: Number(price),
        picture,
        pictures: [picture],
        address: addressOf(city, '', `${name.replace(city, '').slice(0, 3)}路${id * 7}号`),
        latitude: near(place.latitude),
        longitude: near(place.longitude),
      }
    })

/**
 * trimEnd drops the closing line break, since an empty row in the middle would be read as a place
 * without a city. The handwritten rows have to come first, because landmarks cuts them off the
 * front.
 */
export const sights = read(sightRows.trimEnd() + '\n' + usual(usualSights), 'sight')
export const restaurants = read(restaurantRows.trimEnd() + '\n' + usual(usualRestaurants), 'food')

/** What a city is known for, the best first; cities without such a place have none. */
export const landmarks = sights.slice(0, sightRows.trim().split('\n').length)
