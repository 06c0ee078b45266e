import type { NewsItem } from '@/backend/news'
import { addDays } from '@/rules/days'
import { turn } from './seed'

// type | picture layout | scenery | author | title
const rows = `
2|1|palms-noon|高球联盟|海南球场进入最好的季节，这份早场清单请收好
2|2|food|果岭食记|打完十八洞，会所里最值得点的一碗面
3|1|lake-golden|练习场|三分钟看懂：长草里为什么总是打不出来
2|3|hills-morning|高球联盟|云南四城慢打攻略：昆明、丽江、大理、腾冲
1|0|lake|高球联盟|新版规则问答：找球时间还是三分钟
2|1|sea-noon|球场养护|果岭打孔之后，球速要多久才能恢复
2|2|person-woman-noon|球友故事|四十岁开始学球，她第一次破百用了十一个月
3|1|hills-golden|练习场|上坡推杆总是短？试试看这条参照线
2|1|hotel-dusk|周末去哪|下午泡汤，上午下场：五家温泉球会
2|3|palms-golden|出国打球|免签的五个地方，四天三晚怎么排
2|2|person-man-golden|球友故事|父子同组：差点三十六和差点六的一场球
2|1|lake-morning|高球联盟|夜场灯光球场指南：大湾区十家
`

/** The newest first, one every day and a half. */
export const news = (today: string): NewsItem[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      const [type, picType, scenery, author, title] = row.split('|')
      const picture = (place: number) => `/files/photos/${scenery}-news-${index + 1}-${place}.png`
      const pictures = Number(picType) || Number(type) === 3
      return {
        id: 401 + index,
        type: Number(type),
        url: Number(type) === 3 ? '/files/video/swing.mp4' : null,
        picType: Number(picType),
        title,
        cutContent: `<p>${title}。</p>`,
        bigPic: pictures ? picture(1) : null,
        smallPic: pictures ? picture(1) : null,
        threePic1: Number(picType) === 3 ? picture(1) : null,
        threePic2: Number(picType) === 3 ? picture(2) : null,
        threePic3: Number(picType) === 3 ? picture(3) : null,
        author,
        hit: 320 + ((index * 733) % 4200),
        newsTime: `${addDays(today, -Math.floor(index * 1.5))} ${turn(['08:30', '12:05', '18:40'], index)}:00`,
      }
    })
