import { addressOf, cityOf } from './places'
import { seeded } from './seed'

export interface Sight {
  id: number
  name: string
  city: string
  province: string
  /** "4.8" */
  level: string
  tag: string
  /** Yuan a visitor; 0: free. */
  price: number
  picture: string
  pictures: string[]
  address: string
  latitude: number
  longitude: number
}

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

const read = (rows: string, kind: string): Sight[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      const [name, city, level, tag, price, scenery] = row.split('|')
      const id = index + 1
      const place = cityOf(city)
      const any = seeded(`${kind} ${id}`)
      const near = (degrees: number) => Math.round((degrees + any.number(-80, 80) / 1000) * 10000) / 10000
      const picture = `/files/photos/${scenery}-${kind}-${id}.png`
      return {
        id,
        name,
        city,
        province: place.province,
        level,
        tag,
        price: Number(price),
        picture,
        pictures: [picture],
        address: addressOf(city, '', `${name.slice(0, 3)}路${id * 7}号`),
        latitude: near(place.latitude),
        longitude: near(place.longitude),
      }
    })

export const sights = read(sightRows, 'sight')
export const restaurants = read(restaurantRows, 'food')
