import { localDate } from '@/rules/days'
import { formatTime3 } from '@/rules/times'

/** What the golf college sells, as far as orders show it. */
export interface CollegeClass {
  id: number
  title: string
  subheading: string
  introduce: string
  logo: string
  price: number
}

export interface Coach {
  id: number
  name: string
  portrait: string
  /** 0 to 5 stars */
  level: number
  /** Years and hours of teaching. */
  years: number
  hours: number
  students: number
}

export interface College {
  id: number
  name: string
  province: string
  city: string
  logo: string
  picture: string
}

/** What a college tells its followers. */
export interface CollegePost {
  id: number
  /** 1 an article of HTML, 2 a video by its address. */
  type: 1 | 2
  collegeId: number
  title: string
  content: string
  addTime: string
}

const classRows = `
1|七天学会打高尔夫|零基础小班课，第七天下场打九洞|从握杆、站位到第一次下场，七次课每次九十分钟。球杆和练习球由学院准备，穿运动鞋来就可以。|1980
2|五十码以内多进一杆|切杆与推杆专项|两次课只练果岭周围：沙坑、短切、长推。第二次课在真草果岭上进行，教练逐个录像讲评。|680
3|青少年周末营|八到十四岁，六人一组|四个周末，每次两小时。上半场练球，下半场用游戏学规则和礼仪，结业时在三杆洞小赛。|1280
`

export const collegeClasses = (): CollegeClass[] =>
  classRows
    .trim()
    .split('\n')
    .map(row => {
      const [id, title, subheading, introduce, price] = row.split('|')
      const logo = `/files/photos/${['hills-morning', 'lake-noon', 'palms-morning'][Number(id) - 1]}-class-${id}.png`
      return { id: Number(id), title, subheading, introduce, price: Number(price), logo }
    })

export const coaches = (): Coach[] =>
  ['程野', '沈若溪', '贺川'].map((name, index) => ({
    id: index + 1,
    name,
    portrait: `/files/photos/person-${index === 1 ? 'woman' : 'man'}-cap-morning-coach-${index + 1}.png`,
    level: 5 - index,
    years: [16, 9, 5][index],
    hours: [5200, 2100, 860][index],
    students: [640, 310, 125][index],
  }))

export const colleges = (): College[] =>
  [
    ['云栖湖高尔夫学院', '广东', '深圳', 'lake-morning'],
    ['椰风湾青少年学院', '海南', '三亚', 'palms-noon'],
  ].map(([name, province, city, scene], index) => ({
    id: index + 1,
    name,
    province,
    city,
    logo: `/files/photos/${scene}-college-logo-${index + 1}.png`,
    picture: `/files/photos/${scene}-college-${index + 1}.png`,
  }))

// id | college | hours ago | title | pictures or the film | text
const postRows = `
21|1|3|推杆总是短，多半是因为不敢送杆|hills-morning,lake-morning,sea-noon|把球放在离洞三步的地方，闭上眼睛推十次。听球进洞的声音，你会发现距离感在手上，不在眼睛里。
22|2|52|孩子几岁开始学球合适|palms-morning|六岁以前玩就好：用塑料杆把球打进呼啦圈。七八岁再学握杆，十岁前后开始下场，走得动九个洞就行。
23|1|430|下场前的十二分钟热身||先转肩，再转髋，最后才拿杆。从沙坑杆开始，每支杆三个球，最后三个球用一号木打六成力。
31|1|20|一分钟看懂：切杆为什么打厚|round|
32|2|75|椰风湾小球员的第一场九洞|round|
`

export const collegePosts = (today: string): CollegePost[] =>
  postRows
    .trim()
    .split('\n')
    .map(row => {
      const [id, collegeId, hours, title, media, text] = row.split('|')
      const pictures = media.split(',').filter(Boolean)
      return {
        id: Number(id),
        type: text ? 1 : 2,
        collegeId: Number(collegeId),
        title,
        content: text
          ? `<p>${text}</p>${pictures.map(name => `<p><img src="/files/photos/${name}-post-${id}.png"/></p>`).join('')}`
          : `/files/media/${media}.mp4`,
        addTime: formatTime3(new Date(localDate(today).getTime() - Number(hours) * 3_600_000)),
      }
    })
