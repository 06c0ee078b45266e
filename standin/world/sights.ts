import { cityOf } from './places'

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
}

const rows = `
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

export const sights: Sight[] = rows
  .trim()
  .split('\n')
  .map((row, index) => {
    const [name, city, level, tag, price, scenery] = row.split('|')
    const id = index + 1
    return {
      id,
      name,
      city,
      province: cityOf(city).province,
      level,
      tag,
      price: Number(price),
      picture: `/files/photos/${scenery}-sight-${id}.png`,
    }
  })
