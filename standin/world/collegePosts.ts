/*
 * Builds the posts of the colleges from a table, with times that are counted back from a given
 * day. The kind of a row decides what its content means: HTML for articles and moments, the
 * address of a film otherwise. Recommendation, reads and likes come from the position of the row
 * in the table, before the list is sorted by time. Each call starts with empty sets of likes.
 */
import { localDate } from '@/rules/days'
import { exactTime } from '@/rules/times'

/** What a college tells its followers. */
export interface CollegePost {
  id: number
  /** 1 an article of HTML, 2 a film by its address, 3 a moment with pictures. */
  type: 1 | 2 | 3
  /** How to play better; everything else is news. */
  isSkill: boolean
  /**
   * True except for the rows at index 1, 7, 13 and so on, six apart.
   */
  isRecommended: boolean
  collegeId: number
  title: string
  content: string
  /**
   * Also filled for films, whose content does not show them.
   */
  pictures: string[]
  addTime: string
  reads: number
  /** How many like it, without the users of this world. */
  likes: number
  /**
   * Ids of users who like it; a set, so one user counts once.
   */
  likedBy: Set<number>
}

// id | kind: article, film, moment | about: skill, news | college | hours ago | title | pictures | text
const rows = `
21|article|skill|1|3|推杆总是短，多半是因为不敢送杆|hills-morning,lake-morning,sea-noon|把球放在离洞三步的地方，闭上眼睛推十次。听球进洞的声音，你会发现距离感在手上，不在眼睛里。
22|article|news|2|52|孩子几岁开始学球合适|palms-morning|六岁以前玩就好：用塑料杆把球打进呼啦圈。七八岁再学握杆，十岁前后开始下场，走得动九个洞就行。
23|article|skill|1|430|下场前的十二分钟热身||先转肩，再转髋，最后才拿杆。从沙坑杆开始，每支杆三个球，最后三个球用一号木打六成力。
31|film|skill|1|20|一分钟看懂：切杆为什么打厚|range-morning|
32|film|news|2|75|椰风湾小球员的第一场九洞|palms-noon|
33|film|skill|3|2|开球总往右偏？先看看左手的握杆|person-man-golden|
24|article|skill|1|26|冬天打球前的十分钟热身，教练每天都做|person-woman-morning|天冷的时候，第一颗球最容易伤到腰。到球场以后别急着拿杆，先快走三分钟，再做十次深蹲和十次转体。手心热了，握杆自然就松了。热身以后从短杆打起，前五颗球只打一半的距离，等身体自己想用力的时候再换长杆。
41|moment|news|5|70|今天的下场课|lake-noon,lake-golden,person-man-cap-noon|六位学员第一次打完十八洞，最好成绩 104 杆。下周六还有两个名额。
42|moment|news|1|12|新到了一批练习球|range-noon|两层打位都换好了，球飞得直不直，现在只能怪自己了。
43|moment|skill|4|31|晚上九点的推杆果岭|hills-dusk,lake-dusk,sea-golden,palms-golden|今晚的练习：六步推，五颗里进三颗才能回家。
44|moment|news|3|101|小朋友们的结业日|person-woman-noon,person-man-noon,hills-noon,hills-golden,hills-morning,lake-morning,lake-noon,lake-golden,palms-noon,palms-morning,palms-golden,sea-noon|十二个孩子，十二张照片。每个人都打进了至少一个洞。
25|article|news|4|148|枕溪短杆学院的夜场灯光调亮了|lake-dusk|果岭边新装了四盏灯，影子不再压在推击线上。周二到周日开到晚上九点，最后一节课八点开始。
34|film|skill|4|58|沙坑里别急着打球|sea-morning|
26|article|skill|4|83|三步、六步、九步：一枚硬币就能练的距离感|lake-morning|在客厅里放一枚硬币，离它三步、六步、九步各推五颗球。不看方向，只看停在哪里。两周以后再去果岭，长推会近很多。
35|film|news|5|130|海边集训的一天|sea-noon|
27|article|skill|3|175|陪孩子练球，少说三句话|hills-noon|不说抬头了，不说用力，也不说看我。孩子打完球回头看你的时候，点点头就好。剩下的话留给教练，或者留给回家路上的冰淇淋。
45|moment|skill|1|205|教练今天也被录像了|range-golden,person-man-morning|沈教练给程教练拍的：原来教练的第一颗球也会打厚。
28|article|news|1|236|云栖湖学院春季小班开始报名|lake-golden|四月到六月，每周两次课，六人一班。老学员带新朋友来，两个人都多一节短杆课。
36|film|skill|1|262|挥杆慢下来，球反而更远|hills-golden|
29|article|skill|5|301|逆风的时候，多拿一支杆，少用一分力|sea-golden|海边的风会让用力的人吃亏：杆头越快，球的倒旋越多，飞得越高，也就越短。多拿一支杆，收杆收到胸前就停。
46|moment|news|2|340|海棠树下的推杆赛|palms-golden|冠军八岁，奖品是一顶大人的帽子。
30|article|news|8|372|海口椰湾挥杆学院周三开放日|palms-noon|每周三下午，带上一双运动鞋就可以来试一节课。人多的时候要等一会儿，茶是热的。
37|film|skill|2|398|左手也能推进去|palms-morning|
47|moment|news|4|455|草长得真快|lake-morning|今天剪了两次果岭，球速 9.5。
48|moment|news|3|470||hills-noon,palms-morning|
38|film|skill|3|9000|长草里的七号铁|hills-dusk|
`

export const collegePosts = (today: string): CollegePost[] =>
  rows
    .trim()
    .split('\n')
    .map((row, index) => {
      // The row of a film ends in an empty text. The texts must not contain "|", since anything
      // after it would be lost.
      const [id, kind, about, collegeId, hours, title, media, text] = row.split('|')
      // The filter is for rows without pictures: splitting an empty text gives one empty name,
      // which would become a broken address.
      const pictures = media
        .split(',')
        .filter(Boolean)
        .map(name => `/files/photos/${name}-post-${id}.png`)
      const drawn = pictures.map(picture => `<p><img src="${picture}"/></p>`).join('')
      // The content of a moment without text is empty, and its pictures are found in the list
      // alone. Hours are subtracted from the date of today, not from the present moment, so posts
      // do not move during the day. Reads and likes fall with the index: the last of the 26 rows,
      // index 25, has 111 reads and 21 likes. From index 28 on the reads would be negative. The
      // sort compares times as text, so exactTime has to give texts that sort like times.
      return {
        id: Number(id),
        type: ({ article: 1, film: 2, moment: 3 } as const)[kind as 'article' | 'film' | 'moment'],
        isSkill: about === 'skill',
        isRecommended: index % 6 !== 1,
        collegeId: Number(collegeId),
        title,
        // Some moments are pictures alone.
        content: kind === 'film' ? `/files/media/post-${id}.mp4` : text && `<p>${text}</p>${drawn}`,
        pictures,
        addTime: exactTime(new Date(localDate(today).getTime() - Number(hours) * 3_600_000)),
        reads: 1286 - index * 47,
        likes: 96 - index * 3,
        likedBy: new Set<number>(),
      }
    })
    .sort((a, b) => (a.addTime < b.addTime ? 1 : -1))
