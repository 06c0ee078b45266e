/*
 * Makes up practice ranges and simulator halls from two tables of rows. ranges and halls build new
 * venues on each call: read turns a row into its fixed facts, and aVenue fills in the rest, partly
 * by draws seeded with kind and id. merchantId ties the two steps together, as read gives one to
 * the first eight rows of a table and aVenue adds default offers, events and coupons where it is
 * set.
 */
import { addressOf, cityOf, type Place } from './places'
import { seeded, turn } from './seed'

export interface Merchant {
  /** The venue's merchant on the platform; 0: not there yet. */
  merchantId: number
  /** Its own mini program. */
  mpId: string
  offers: { name: string; objective: string[]; priceMin: number }[]
  events: { name: string; subTitle: string; inDays: number; sales: number }[]
  coupons: { name: string; money: number; state: 1 | 2 }[]
}

/** A practice range or a simulator hall. */
export interface Venue extends Place, Merchant {
  id: number
  kind: 'range' | 'hall'
  name: string
  address: string
  phone: string
  pictures: string[]
  labels: string[]
  /** Bays of a range, rooms of a hall. */
  bays: number
  openFrom: string
  openUntil: string
  /** Yuan: a basket of 100 balls at a range, an hour in a hall. */
  price: number
  summary: string
}

/**
 * Id, city, name, district and road, in the order in which read takes them apart. Position counts
 * too: a row put in among the first eight pushes another one out of having a merchant.
 */
const rangeRows = `
985|深圳|星河练习场|南山区|望海路1088号
986|深圳|云栖湖练习场|龙岗区|云栖湖路90号
987|深圳|后海夜光练习场|南山区|后海滨路21号
988|广州|珠江湾练习场|海珠区|滨江东路300号
989|广州|白云山脚练习场|白云区|云麓路18号
990|东莞|松隐湖练习场|塘厦镇|松隐湖路20号
991|珠海|海风练习场|香洲区|情侣中路66号
992|海口|椰湾练习场|美兰区|椰湾路60号
993|三亚|椰风湾练习场|海棠区|椰风湾大道3号
994|上海|燕回湖练习场|青浦区|燕回湖路160号
995|上海|江畔练习场|浦东新区|滨江大道2900号
996|北京|朝阳森林练习场|朝阳区|林萃东路6号
997|北京|榆林庄练习场|昌平区|榆林庄路98号
998|杭州|茶云坞练习场|西湖区|茶云坞3号
999|成都|麓青湖练习场|天府新区|麓青湖路5号
1000|昆明|拾光岭练习场|安宁市|拾光岭2号
1001|厦门|鹭影湾练习场|翔安区|鹭影湾路19号
1002|武汉|荷风湖练习场|江夏区|荷风湖路10号
`

const hallRows = `
3443|深圳|一号洞模拟高尔夫|福田区|福华三路118号3层
3444|深圳|小白球俱乐部（科技园店）|南山区|科苑南路2666号
3445|深圳|果岭客室内高尔夫|罗湖区|深南东路5016号
3446|广州|天河十八洞|天河区|体育东路140号
3447|广州|挥杆实验室|番禺区|汉溪大道东290号
3448|东莞|莞城室内果岭|南城街道|鸿福路200号
3449|海口|蓝湾模拟高尔夫|龙华区|国贸路45号
3450|上海|静安挥杆馆|静安区|南京西路1600号5层
3451|上海|江湾小球馆|杨浦区|淞沪路333号
3452|北京|国贸练杆房|朝阳区|建国路93号地下1层
3453|北京|望京十九洞|朝阳区|望京街10号
3454|杭州|钱江室内高尔夫|上城区|富春路290号
3455|成都|锦城挥杆馆|高新区|天府大道中段688号
3456|武汉|江滩模拟球馆|江岸区|沿江大道160号
3457|厦门|筼筜湖室内高尔夫|思明区|湖滨南路57号
`

/**
 * read is a const further down, which works because it is first touched when this function is
 * called, after the module has loaded. The trim drops the line breaks at both ends, which would
 * otherwise become empty rows.
 */
export const ranges = () => rangeRows.trim().split('\n').map(read('range'))
export const halls = () => hallRows.trim().split('\n').map(read('hall'))

const read =
  (kind: Venue['kind']) =>
  (row: string, index: number): Venue => {
    const [id, city, name, district, road] = row.split('|')
    // Row 985 gets merchant 1485; the third row has a merchant but no mpId.
    return aVenue({
      id: Number(id),
      kind,
      name,
      city,
      address: addressOf(city, district, road),
      merchantId: index < 8 ? 500 + Number(id) : 0,
      // Not every merchant has one.
      mpId: index < 8 && index !== 2 ? `gh_venue${id}` : '',
    })
  }

export function aVenue(given: Partial<Venue> & { id: number; kind: Venue['kind'] }): Venue {
  const any = seeded(`${given.kind} ${given.id}`)
  const place = cityOf(given.city ?? '深圳')
  const range = given.kind === 'range'
  const labels = range
    ? ['双层打位', '夜场灯光', '推杆果岭', '沙坑练习', '自动升球', '免费停车']
    : ['高速摄影', '私教', '包间', '儿童球杆', '简餐酒水', '赛事直播']
  const price = range ? any.number(60, 120, 10) : any.number(180, 320, 20)
  const onPlatform = !!given.merchantId
  // given is spread last, so what the caller knows replaces the defaults. The position lies at
  // most 0.06 degrees from the city's in each direction, which spreads the venues of one city. The
  // first offer follows the drawn price: at 90 it costs 90 * 2 - 20 = 160.
  return {
    name: range ? `${place.name}青野练习场` : `${place.name}青野模拟球馆`,
    country: place.country,
    province: place.province,
    city: place.name,
    latitude: Math.round((place.latitude + any.number(-60, 60) / 1000) * 10000) / 10000,
    longitude: Math.round((place.longitude + any.number(-60, 60) / 1000) * 10000) / 10000,
    address: '',
    phone: `400-821-${given.id % 10000}`.padEnd(12, '0'),
    pictures: [0, 1, 2].map(index =>
      range
        ? `/files/photos/range-${turn(['morning', 'noon', 'golden'], given.id + index)}-${given.id}-${index}.png`
        : `/files/photos/simulator-${given.id}-${index}.png`,
    ),
    labels: any.some(labels, 3),
    bays: range ? any.number(24, 60, 4) : any.number(4, 12),
    openFrom: range ? '08:00' : '10:00',
    openUntil: '22:00',
    price,
    merchantId: 0,
    mpId: '',
    offers: onPlatform
      ? [
          { name: range ? '畅打两小时' : '双人一小时', objective: ['不限球数', '含球杆'], priceMin: price * 2 - 20 },
          { name: '体验课', objective: ['一对一', '零基础'], priceMin: 199 },
        ]
      : [],
    events: onPlatform
      ? [{ name: '周末推杆赛', subTitle: '不限差点，赢一盒球', inDays: 6, sales: any.number(6, 28) }]
      : [],
    coupons: onPlatform ? [{ name: '新客立减券', money: 30, state: 1 }] : [],
    summary: range
      ? '打位铺设减震草垫，每周更换练习球，夜场灯光到二十二点。'
      : '每间球房都有高速摄影和真实草垫，可选三十个球场下场。',
    ...given,
  }
}
