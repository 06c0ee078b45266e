/*
 * Builds the list of club articles from two tables of text. The rows give one article each with
 * its topic, layout, author and title; the texts give the body by id, which articleHtml turns into
 * HTML. Ids, dates, pictures and hits are worked out from the position of the row, so the result
 * depends on nothing but the day that is passed in.
 */
import type { ClubItem } from '@/backend/club'
import { addDays } from '@/rules/days'
import { articleHtml, textsById } from './articles'
import { turn } from './seed'

export interface ClubArticle extends ClubItem {
  content: string
  /**
   * 1 for rows with something in the last column, else 0.
   */
  textIn: number
  /**
   * The film, and its width and height below, are null together when the row names no size.
   */
  mp4Url: string | null
  videoWidth: number | null
  videoHeight: number | null
}

// topic | type | picture layout | scenery | author | title | size of the film | indented
const rows = `
1|1|1|sea-morning|球会文化|海边的第一批球洞，是羊群踩出来的
2|1|2|hills-morning|球会礼仪|第一次走进会所，先记住这七件小事
3|1|0|lake|规则小课|球停在球车道上，怎么抛球才不罚杆
4|1|3|gear|球具博物馆|从山胡桃木到碳纤维：一支球杆的三百年
5|1|1|person-man-golden|名人堂|三十年球童：他记得每一道果岭的坡
2|2|4|lake-morning|球会礼仪|看一遍就会：修复球痕的正确动作|1920x1080
3|1|2|hills-noon|规则小课|红桩和黄桩，差的不只是颜色
1|1|2|town-golden|球会文化|十八洞是怎么定下来的
5|1|2|person-woman-morning|名人堂|她把一片盐碱地养成了果岭
4|1|1|gear-noon|球具博物馆|一颗球为什么要有三百多个凹坑
3|2|4|hills-golden|规则小课|沙坑里这几个动作，会被罚两杆|720x1280
2|1|1|lake-golden|球会礼仪|走得快不如准备得早：同组都喜欢的节奏||1
1|1|1|lake-dusk|球会文化|会所门口的那口钟，为谁而敲||1
5|2|4|person-man-morning|名人堂|七十六岁，他还在打低于年龄的杆数|1920x1080
4|1|2|gear-putter|球具博物馆|木杆没有木头，名字却留了下来
`

/**
 * Keyed by the id that clubArticles works out, 601 for the first row. The films 606, 611 and 614
 * have no text here and get empty content.
 */
const texts = textsById(`
=601
苏格兰东海岸的沙丘地带不长庄稼，只长矮草。羊群在背风的地方挤成一团，把草皮踩秃，沙子露出来，就成了最早的沙坑。
图 sea-morning-12|沙丘之间的天然球道
兔子把果岭啃得很短，牧羊人用弯头的木棍把石子打进兔子洞。没有人设计过这些球洞，风和动物设计了它们。
今天的海边球场仍然保留着这种样子：球道起伏，没有树，风是唯一的对手。
图 sea-noon-14|风从左边来，球要从右边出发
国内的听潮屿和珊瑚湾也是这样的球场。第一次去，不妨把记分卡放在口袋里，先听听风声。
=602
会所不是考场，没有人盯着你看。记住下面七件小事，就足够从容。
# 到场
提前四十分钟到。在出发台报姓名，把球包交给球童，再去更衣。
# 着装
有领上衣，长裤或者及膝短裤，软钉鞋。牛仔裤和背心请留在车里。
# 手机
调成静音。接电话走到球道外面，同组会感谢你。
图 hills-morning-13|出发台前，大家互相介绍
# 其余四件
开球前不站在别人身后，说一声“好球”，帮忙看落点，最后和球童握手。
=603
球停在球车道上，站位或挥杆受到影响，可以免罚抛球。关键是先找到“最近的完全脱离点”。
站到不受路面影响、又不更靠近球洞的地方，用准备打这一杆的球杆比一比，插一支球梯。
再从球梯量出一支最长球杆的距离，在这个范围里，从膝盖的高度把球抛下去。
情形|罚杆|从哪里抛
球车道|不罚|最近脱离点一杆以内
临时积水|不罚|最近脱离点一杆以内
不可打之球|罚一杆|两杆以内或者沿线后退
抛完以后，球滚出范围就再抛一次；第二次还滚出去，把球放在第二次落地的地方。
=604
最早的球杆由弓匠制作。杆身用山胡桃木，因为它弯而不断；杆头用山毛榉，里面灌一点铅。
图 gear-iron-noon-3|老式铁杆的杆面没有沟槽
二十世纪二十年代，钢杆身出现了。它不怕潮湿，每一支都一样，成套的球杆才有了意义。
又过了五十年，碳纤维让杆身轻了一半。力气小的球友第一次可以把球打过两百码。
图 gear-driver-noon-5|今天的一号木，杆头是空心的
下次换杆之前，先想一想：三百年里变的是材料，没有变的是你挥杆的节奏。
=605
老邓在球场做了三十年球童。他不用看果岭图，蹲下来摸一摸草的方向，就知道球会往哪里走。
图 person-man-golden-15|老邓在十六号洞
他说最难的不是看线，是说话的时机。球友打坏了一杆，走出五十步以后再开口，话才听得进去。
退休那天，球会把他的号码牌挂在出发台。十七号，以后不再给别人用。
=607
红桩和黄桩都表示罚杆区，都要加罚一杆。区别在于抛球的位置。
黄桩有两种选择：回到原来的位置重打，或者在球进入的地方和球洞的连线上向后退。
红桩多一种：在球最后越过边界的地方，两支球杆以内抛球，不能更靠近球洞。
图 hills-noon-17|水塘边的红桩
看不清颜色的时候，问球童，比猜便宜。
=608
早年的球场，有的五个洞，有的二十二个洞。打几个洞，要看那块地有多大。
后来有一座海边老球场把几个太短的洞合并，出去九个，回来九个，一共十八个。来打球的人觉得刚刚好，回去就照着修。
图 town-golden-18|老球场的尽头就是小镇
还有一个流传更广的说法：一瓶威士忌正好倒十八杯。听听就好，酒留到会所再喝。
=609
北海的这块地原来是盐碱滩，种什么都不活。许工来的第一年，在帐篷里住了四个月，每天记录潮水的高度。
图 person-woman-morning-19|许工在检查草的根
她先修排水沟，再换了三层沙，最后从二十几种草里选出一种不怕盐的。第三年的春天，果岭第一次全绿。
“草不会说话，”她说，“但是它每天都在告诉你，水多了还是少了。”
=610
早期的球是光滑的。球友发现，打旧了、有划痕的球反而飞得更远，于是有人开始用锤子在新球上敲出花纹。
图 gear-noon-20|不同年代的球
凹坑让空气贴着球面走得更久，球后面的乱流变小，阻力能减少将近一半。它还让旋转的球得到向上的升力。
同样的挥杆，光滑的球只能飞一百三十码，有凹坑的球可以飞到两百五十码。
=612
打得慢的人，往往不是动作慢，而是轮到自己才开始准备。
走向球的时候就看好距离、想好球杆；别人推杆的时候，先看自己的线。一组人都这样做，一场球能少走半个小时。
图 lake-golden-22|先到的人先准备
果岭上打完就离开，到下一个发球台再记分。后面的人看得见你，会记得这份体贴。
=613
许多老会所的门口都挂着一口钟。它最早是给看不见果岭的人用的：前一组打完，敲一下，后一组才能开球。
图 lake-dusk-23|云栖湖会所的铜钟
现在有了对讲机，钟还留着。有人打出一杆进洞，球会就敲三下，会所里的人不管认不认识，都会鼓掌。
=615
一号木曾经真的是木头做的，用的是柿子木，要在油里泡上几个月才不会开裂。
图 gear-driver-noon-25|柿子木杆头要用手工打磨
金属杆头出现以后，大家嫌它的声音太脆，叫了它十几年“金属木杆”。后来木头不见了，名字留了下来。
`)

/** The newest first, one every three days. */
export const clubArticles = (today: string): ClubArticle[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      // Short rows leave out the last columns. A row that ends in "||1" has an empty size and is
      // indented; a row that ends with the title has neither.
      const [topic, type, picType, scenery, author, title, size = '', indented] = row.split('|')
      // The id follows from the position, so a row put in between shifts the ids after it away
      // from their texts. A new row at the end keeps them and becomes the oldest article.
      const id = 601 + index
      const picture = (place: number) => `/files/photos/${scenery}-club-${index + 1}-${place}.png`
      // "1920x1080" becomes 1920 and 1080.
      const [width, height] = size ? size.split('x').map(Number) : [null, null]
      // Layout 0 leaves all five picture fields null, 3 fills all five, and the others fill the
      // big and the small one with the same picture. The hits stay between 180 and 3779: index 8
      // gives 4136, less 3600 is 536, plus 180 is 716. The third row is dated six days back. The
      // first one is dated today at 00:20, so that it lies in the past for nearly the whole day.
      return {
        id,
        modelSort: Number(topic),
        type: Number(type),
        picType: Number(picType),
        title,
        author,
        content: articleHtml(texts.get(id) ?? ''),
        textIn: indented ? 1 : 0,
        mp4Url: size ? `/files/video/club-${id}.mp4` : null,
        videoWidth: width,
        videoHeight: height,
        bigPic: Number(picType) ? picture(1) : null,
        smallPic: Number(picType) ? picture(1) : null,
        threePic1: Number(picType) === 3 ? picture(1) : null,
        threePic2: Number(picType) === 3 ? picture(2) : null,
        threePic3: Number(picType) === 3 ? picture(3) : null,
        hit: 180 + ((index * 517) % 3600),
        clubTime: `${addDays(today, -3 * index)} ${index ? turn(['09:20', '15:45'], index) : '00:20'}:00`,
      }
    })
