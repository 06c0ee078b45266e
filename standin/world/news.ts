/*
 * Builds the news list from a compact table, newest first and dated backwards from the given day.
 * A row's position gives its id, and the id finds the body among the texts. Position also decides
 * the date, the hit count and the picture names, so moving a row changes all of these together.
 */
import type { NewsItem } from '@/backend/news'
import { addDays } from '@/rules/days'
import { articleHtml, textsById } from './articles'
import { turn } from './seed'

export interface Article extends NewsItem {
  /**
   * HTML made from the article's text, or from an empty string when its id has no text.
   */
  content: string
  /**
   * 1 when the row's last cell holds anything, else 0; even a "0" there would count as 1.
   */
  textIn: number
  /** The package that the article is about. */
  packageId?: number
  /**
   * Picture 4 of the article when its film is a post, otherwise null.
   */
  videoIssueImg: string | null
}

// type | picture layout | scenery | author | title | film: a file or a post of the video channel | package | indented
const rows = `
2|1|palms-noon|高球联盟|海南球场进入最好的季节，这份早场清单请收好||2
2|2|food|果岭食记|打完十八洞，会所里最值得点的一碗面
3|1|lake-golden|练习场|三分钟看懂：长草里为什么总是打不出来|swing
2|3|hills-morning|高球联盟|云南四城慢打攻略：昆明、丽江、大理、腾冲||7|1
1|0|lake|高球联盟|新版规则问答：找球时间还是三分钟
2|1|sea-noon|球场养护|果岭打孔之后，球速要多久才能恢复|greens
2|2|person-woman-noon|球友故事|四十岁开始学球，她第一次破百用了十一个月|||1
3|1|hills-golden|练习场|上坡推杆总是短？试试看这条参照线|feed-putting-uphill
2|1|hotel-dusk|周末去哪|下午泡汤，上午下场：五家温泉球会||8
2|3|palms-golden|出国打球|免签的五个地方，四天三晚怎么排||39
2|2|person-man-golden|球友故事|父子同组：差点三十六和差点六的一场球|feed-father-and-son||1
2|1|lake-morning|高球联盟|夜场灯光球场指南：大湾区十家
`

/**
 * The number after = has to be 401 plus the index of the row. The first line of a text is also its
 * summary in the list, put into a paragraph as it stands, so it should be plain prose. 403 and 408
 * have no text, and their title serves as the summary.
 */
const texts = textsById(`
=401
进入十二月，海南的气温稳定在二十度上下，雨水少，东北风把海面吹得发亮。对打球的人来说，这是一年里最值得早起的三个月。
图 palms-morning-41|早上七点的椰风湾一号洞
早场的好处不只是凉快。露水还没有干，球落地以后滚得慢，开球可以放心一点；等到九点以后，果岭会明显变快，推杆要记得收着力。
# 七点半以前开球的四家
球会|最早开球|适合谁
椰风湾高尔夫度假村|06:50|第一次来三亚
听潮屿高尔夫俱乐部|07:00|想看海崖的人
海口椰湾高尔夫俱乐部|07:10|带家人同行
海湾日落球会|07:20|周末两天两场
周末早场通常提前三天放号，热门时段半小时内就会订满。如果四个人的时间凑不齐，可以先订两位，再在应用里发起拼场。
图 palms-noon-43|中午的球道边有现开的椰子
最后提醒一句：冬天的海风不冷，但是晒。帽子、防晒和两瓶水，一样都不要省。
=402
球会的餐厅常常被忽略。大家打完球急着回程，其实会所里那碗热汤面，才是一场球真正的句号。
图 food-noon-4|云栖湖会所的牛腩汤面
云栖湖的师傅姓梁，在这里煮了十二年面。他说球友下场以后口味会偏重，所以汤底多熬了一个小时，盐却没有多放。
枕溪的招牌是清汤云吞，腾冲火山球会用的是本地饵丝，碧岭山的鱼片粥只做到下午两点。
图 food-noon-9|腾冲的饵丝配自家腌菜
下次打完十八洞，不妨多留半个小时。记分卡可以晚一点再算，面坨了就不好吃了。
=404
云南适合慢下来打。四座城市海拔不同，球飞行的距离也不同：在丽江，同一支七号铁会比在深圳远出将近一成。
图 hills-morning-21|昆明松林间的球道
第一天到昆明，先打一场平缓的双湖，让身体适应海拔。第二天坐动车去大理，下午沿着洱海走一走，不安排球。
第三天在大理下场。这里的风从苍山下来，上午顺风，午后转向，九点以前开球会轻松很多。
图 hills-noon-24|午后的苍山脚下
第四天到丽江，第五天飞腾冲。把温泉留在最后一晚，腿脚会感谢你。
四城之间都有直达的动车或者航班，球包建议提前一天寄到下一站的酒店。
=405
球飞进长草，同组的人一起帮忙找，找多久才算丢球？答案没有变：从开始找的那一刻算起，三分钟。
# 三分钟从什么时候开始
从球员或者球童走到球可能停下的地方、开始寻找时算起。走过去的路上不计时。
# 找到了但认不出来
三分钟以内找到一颗球，可以再用一点时间确认是不是自己的。确认的时间要合理，不要让后一组久等。
# 最省时间的办法
觉得球可能找不到，先向同组说明，再打一颗暂定球。找到原球就用原球，找不到也不用走回去。
=406
每年春秋两季，球会会在果岭上打孔、铺沙。很多球友看到布满小洞的果岭，第一反应是换一家打。
图 lake-noon-62|打孔后第三天的果岭
打孔是为了让根部透气。土壤被踩实以后，水和肥料进不去，草只能长在表面，夏天一热就会成片枯黄。
一般来说，铺沙后一周，球的滚动会恢复到原来的七成；两周以后孔洞基本长满；到第三周，球速往往比打孔之前更快。
如果正好遇上打孔期，可以把推杆的目标放在距离感上，不必太在意方向。多数球会在这段时间也会有果岭费优惠。
=407
苏敏第一次走进练习场，是陪儿子上暑期班。儿子上了三节课就去踢球了，她留了下来。
图 person-woman-noon-7|苏敏在三十码的目标前
头三个月只有一个练习：半挥杆，把球打到三十码的毛巾上。教练说，四十岁开始学球的人，最大的优势是不着急。
第六个月她第一次下场，打了一百三十二杆。她把那张记分卡贴在冰箱上，旁边写着一个数字：九十九。
第十一个月，十八号洞，最后一推两米。球在洞口停了一下，然后掉了进去。九十九杆。
“我没有喊，”她说，“我先去把旗杆插好。”
=409
冬天打球，最好的安排是上午下场、下午泡汤。下面五家球会，从十八号洞走到汤池都不超过十分钟。
图 hotel-dusk-31|傍晚的露天汤池
腾冲火山球会的泉水来自地下，出水温度接近九十度，要在石渠里走一段路才进池。清远泉畔离广州一个半小时，适合周末当天来回。
福州的汤院在城里，打完球回来正好赶上晚饭；海口和珠海的两家则面向大海，日落时分最好看。
图 hills-golden-33|球道尽头就是汤池的屋顶
小提醒：刚打完球不要马上下水，先补充水分，休息半小时。每次泡十五分钟就起来走一走。
=410
假期只有四天，又想出国打两三场球，最省心的是选免签的地方。机票加球包托运，提前一个月订通常最划算。
图 palms-golden-51|芭提雅傍晚的最后三个洞
# 行程可以这样排
天数|上午|下午
第一天|出发|入住，练习果岭
第二天|第一场球|海边晚餐
第三天|第二场球|按摩，夜市
第四天|补一场九洞|返程
芭提雅的球场集中，车程都在四十分钟以内；吉隆坡有不少夜场，躲得开午后的雷雨；济州岛的春天和秋天最舒服。
图 sea-noon-53|海边的短四杆洞
别忘了确认护照有效期在半年以上，球杆按航空公司的体育用品规定托运。
=411
父亲差点六，儿子差点三十六。他们约好每年春节打一场，不让杆，输的人背球包。
图 person-man-golden-5|开球前的合影
今年是第七年。前六年都是儿子背包。第十二洞，儿子的第二杆从沙坑里直接进了洞，父亲在果岭边站了很久，说了一句：走，下一洞。
那天最后还是父亲赢了两杆。可是回到停车场的时候，两个球包都在父亲肩上。
=412
夏天的白天太热，不少球友把时间挪到了晚上。大湾区开放夜场的球会已经有十家，最晚可以打到十一点。
图 lake-dusk-71|灯亮起来以后的第一个洞
夜场的果岭更软，球落地以后停得更快。灯光会让坡度看起来比实际平缓，推杆之前多走两步，从洞口的另一边看一眼。
# 出发前准备
带两颗颜色鲜艳的球，穿浅色长袖防蚊，球车的灯提前试一下。最后一组通常在晚上八点前开球。
图 hills-dusk-74|收杆的时候，城市的灯也亮着
夜场的果岭费大约是白天的六成，周三会员日还有立减。
`)

/** The newest first, one every day and a half. */
export const news = (today: string): Article[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      // Trailing cells may be left out. The film needs its default because startsWith is called on
      // it; a missing or empty packageId ends up undefined, as Number makes NaN or 0 of it.
      const [type, picType, scenery, author, title, film = '', packageId, indented] = row.split('|')
      // The first row is 401, the twelfth 412. A row inserted before others shifts their ids away
      // from their texts.
      const id = 401 + index
      // Rows count from 1 here: the second picture of the fourth row is
      // /files/photos/hills-morning-news-4-2.png.
      const picture = (place: number) => `/files/photos/${scenery}-news-${index + 1}-${place}.png`
      // Layout 0 means no picture, except for type 3, which gets one whatever its layout.
      const pictures = Number(picType) || Number(type) === 3
      // A post keeps its bare name as url, while swing becomes /files/video/swing.mp4.
      const isPost = film.startsWith('feed-')
      // Dates go back one and a half days a row, rounded down: 0, 1, 3, 4, 6 days.
      return {
        id,
        type: Number(type),
        url:
          Number(type) === 1
            ? encodeURI(`/files/pages/${title}.html`)
            : isPost
              ? film
              : film
                ? `/files/video/${film}.mp4`
                : null,
        videoIssueImg: isPost ? picture(4) : null,
        picType: Number(picType),
        title,
        content: articleHtml(texts.get(id) ?? ''),
        textIn: indented ? 1 : 0,
        packageId: Number(packageId) || undefined,
        cutContent: `<p>${texts.get(id)?.split('\n')[0] ?? `${title}。`}</p>`,
        bigPic: pictures ? picture(1) : null,
        smallPic: pictures ? picture(1) : null,
        threePic1: Number(picType) === 3 ? picture(1) : null,
        threePic2: Number(picType) === 3 ? picture(2) : null,
        threePic3: Number(picType) === 3 ? picture(3) : null,
        author,
        hit: 320 + ((index * 733) % 4200),
        newsTime: `${addDays(today, -Math.floor(index * 1.5))} ${index ? turn(['08:30', '12:05', '18:40'], index) : '00:10'}:00`,
      }
    })
