/*
 * Builds the restaurants from a table, one for each row, with province, country and rough position
 * taken from the city. What the row doesn't say, such as the score, the street and the dish
 * prices, is drawn from a generator seeded with the id, so each call makes new objects with the
 * same values.
 */
import { cityOf, type Place } from './places'
import { seeded } from './seed'

export interface Restaurant extends Place {
  id: number
  name: string
  /** "粤菜" */
  kind: string
  address: string
  phone: string
  openFrom: string
  openUntil: string
  /** Yuan a person. */
  price: number
  score: number
  tag: string
  pictures: string[]
  dishes: { id: number; name: string; price: number; picture: string }[]
  summary: string
}

// name | city | kind | yuan a person | tag | dishes
const rows = `
湖边小灶|深圳|客家菜|96|果岭旁现做|盐焗走地鸡,酿豆腐,三杯鸭,萝卜丸
蛇口渔档|深圳|海鲜|158|当天到港|清蒸石斑,椒盐皮皮虾,蒜蓉生蚝,海鲜粥
榕下茶楼|广州|早茶|78|开球前来一壶|虾饺,豉汁排骨,叉烧酥,艇仔粥
西关面铺|广州|小吃|42|三代手艺|云吞面,牛腩粉,双皮奶
香洲海味馆|珠海|海鲜|128|推窗见海|横琴蚝,清蒸海鲈,炒花甲
骑楼老爸茶|海口|茶点|36|坐半天也不赶人|菠萝包,鸡屎藤糖水,海南粉
清补凉阿婆|海口|甜品|22|夏天必点|椰奶清补凉,炒冰
椰子鸡小院|三亚|琼菜|118|汤底只用椰子水|文昌椰子鸡,竹筒饭,四角豆
渔排人家|陵水|海鲜|138|坐船去吃|酸粉,清蒸龙胆,海胆蒸蛋
后安粉店|万宁|小吃|26|早场球友的早餐|后安粉,牛杂汤
翠湖菌子火锅|昆明|滇菜|148|七种野菌|见手青,鸡枞,松茸刺身
过桥米线老号|昆明|小吃|45|汤要够烫|过桥米线,汽锅鸡
雪山腊排骨|丽江|滇菜|88|院子里看雪山|腊排骨锅,鸡豆凉粉,丽江粑粑
海边白族小馆|大理|滇菜|82|洱海鱼现捞|酸辣鱼,乳扇,木瓜鸡
热海边烤肉|腾冲|滇菜|76|泡完汤再来|大救驾,撒撇,烤罗非鱼
鼓浪沙茶面|厦门|小吃|38|料自己加|沙茶面,海蛎煎,土笋冻
湖畔本帮菜|上海|本帮菜|168|收杆后的红烧肉|红烧肉,油爆虾,响油鳝糊
茶山农家灶|杭州|浙菜|98|窗外是茶园|龙井虾仁,叫花鸡,笋干老鸭煲
太湖船菜|苏州|苏帮菜|138|白鱼银鱼白虾|清蒸白鱼,银鱼炒蛋,响油鳝糊
码头海鲜排档|青岛|海鲜|108|配一杯生啤|辣炒蛤蜊,清蒸海蟹,鲅鱼水饺
胡同涮肉|北京|火锅|128|铜锅清汤|手切羊肉,糖蒜,烧饼
竹林火锅|成都|火锅|98|打完球吃一顿辣的|毛肚,黄喉,鲜鸭血
山城江湖菜|重庆|川菜|88|份量很足|辣子鸡,毛血旺,酸菜鱼
江边热干面|武汉|小吃|24|五点半开门|热干面,豆皮,糊汤粉
河边冬阴功|曼谷|泰国菜|98|辣度可选|冬阴功汤,芒果糯米饭,青木瓜沙拉
渔村海鲜屋|芭提雅|海鲜|118|海上栈桥|咖喱蟹,烤大头虾
会安白玫瑰|岘港|越南菜|68|老街深处|白玫瑰虾饺,高楼面,滴漏咖啡
岛上海女食堂|济州|韩国菜|138|海女捕的鲍鱼|鲍鱼粥,海鲜汤,黑猪肉
`

export const restaurants = (): Restaurant[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      const [name, city, kind, price, tag, dishes] = row.split('|')
      // The id follows the position of the row and seeds its draws, so a row put in between
      // changes the details of those below it.
      const id = 301 + index
      // Values are drawn in the order of the properties below; a new draw in the middle shifts the
      // later ones.
      const any = seeded(`restaurant ${id}`)
      const { country, province, latitude, longitude } = cityOf(city)
      // A price below 50 means early hours. Dishes cost 30 to 70 percent of the price a person,
      // but at least 12 yuan: at 22 yuan the share is 7 to 15, and what falls below 12 becomes 12.
      // Pictures 0 to 2 are the restaurant's, those from 3 on belong to its dishes.
      return {
        id,
        name,
        kind,
        tag,
        country,
        province,
        city,
        latitude: Math.round((latitude + any.number(-80, 80) / 1000) * 10000) / 10000,
        longitude: Math.round((longitude + any.number(-80, 80) / 1000) * 10000) / 10000,
        address: `${city}${any.from(['湖滨路', '解放路', '海滨大道', '老街', '人民路'])}${any.number(6, 380)}号`,
        phone: `400-823-${1000 + id}`,
        openFrom: Number(price) < 50 ? '06:00' : '10:30',
        openUntil: Number(price) < 50 ? '15:00' : '22:00',
        price: Number(price),
        score: any.number(43, 49) / 10,
        pictures: [0, 1, 2].map(picture => `/files/photos/food-${id}-${picture}.png`),
        dishes: dishes.split(',').map((dish, place) => ({
          id: id * 10 + place,
          name: dish,
          price: Math.max(12, Math.round((Number(price) * any.number(30, 70)) / 100)),
          picture: `/files/photos/food-${id}-${place + 3}.png`,
        })),
        summary: `${tag}。招牌是${dishes.split(',').slice(0, 2).join('和')}，人均${price}元。`,
      }
    })
