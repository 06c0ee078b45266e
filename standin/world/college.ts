/*
 * Turns tables of text into colleges, their classes with lessons, and their coaches. The three are
 * tied by numbers: a class names its college and coach, a coach his college, and a branch its
 * parent. Colleges carry their id in the row, but classes and coaches get theirs from the position
 * of the row, so the order of those tables matters. Lessons are dealt out to the series in the
 * order of their blocks. Each call builds new objects, so changes to one result do not show in the
 * next.
 */
import { cityOf, type Place } from './places'
import { sampleClasses } from './samples'
import { turn } from './seed'
import { aVenue, type Merchant } from './venues'

/**
 * A college is also a merchant, with offers, events and coupons like other venues.
 */
export interface College extends Place, Merchant {
  id: number
  name: string
  /** The college that it is a branch of; 0: none. */
  parentId: number
  /**
   * Made from the scenery in the row, with "logo" where the other pictures have a number.
   */
  logo: string
  picture: string
  pictures: string[]
  phone: string
  followers: number
  /** Parts of its description: the title, or none, and what follows it. */
  about: [title: string, text: string][]
}

/**
 * A series has its lessons in the list below; a single film has an empty list.
 */
export interface CollegeClass {
  id: number
  /** A series of lessons, or one film with a coach. */
  isSeries: boolean
  collegeId: number
  /** 0: nobody in particular. */
  coachId: number
  title: string
  subheading: string
  introduce: string
  labels: string[]
  logo: string
  /**
   * 0 for a class that is free.
   */
  price: number
  /**
   * Minutes and seconds, written in the row and not added up. For a series it equals the sum of
   * its lessons, so a lesson that gets longer needs a change here too: 08:05, 08:50 and 07:35 make
   * 24:30.
   */
  duration: string
  learners: number
  isRecommended: boolean
  /** Nobody can buy it any more. */
  isFull: boolean
  lessons: { title: string; duration: string; points: string; picture: string; film: string }[]
}

/**
 * Classes refer to a coach by id, which is his position in the table, counted from 1.
 */
export interface Coach {
  id: number
  collegeId: number
  name: string
  portrait: string
  /** 0 to 5 stars */
  level: number
  /** Years and hours of teaching. */
  years: number
  hours: number
  students: number
  /**
   * Empty for a coach whose row names nothing.
   */
  good: string[]
  /**
   * HTML, with the text of the row put in unescaped: a "<" or "&" there would be read as markup.
   */
  brief: string
  phone: string
}

// id | city | branch of | scenery | name | followers | on the platform | what it says about itself
const collegeRows = `
1|深圳||lake-morning|云栖湖高尔夫学院|2380|1|练习场就在球场边上，上完课走两百步就能下场。六位教练都打过职业赛，每节课留一段录像给您带回去看。
2|三亚||palms-noon|椰风湾青少年学院|1260|1|六到十六岁的孩子在这里学球。一半时间练动作，一半时间做游戏，每个月有一场九洞小赛。
3|深圳||hills-morning|碧岭山青少年学院|890||小班六人，按年龄分组。第一节课不讲规则，先让球飞起来。
4|广州||lake-noon|枕溪短杆学院|1540|1|只教一百码以内的事：切杆、沙坑、推杆。真草果岭，晚上九点前都开着灯。
5|三亚||sea-noon|三亚椰风湾训练中心|710||冬天来海边训练，上午上课，下午下场。住在球场里的学员不用早起。
6|深圳|1|lake-dusk|云栖湖学院 福田校区|420||写字楼里的四间模拟球房，午休一小时也能上一节课。
7|东莞|1|hills-noon|云栖湖学院 松隐湖校区|360||湖边三十个打位，周末有亲子课。
8|海口||palms-golden|海口椰湾挥杆学院|540||从握杆教起，教练会说粤语和英语。
859|深圳||range-morning|Tellmoor体验学院|3120|1|第一次摸球杆的人都从这里开始：一节课、一筐球、一杯茶。
`

export const colleges = (): College[] =>
  collegeRows
    .trim()
    .split('\n')
    .map(row => {
      // An empty branch column becomes 0, which means no parent. An empty platform column leaves
      // the college without a merchant.
      const [id, city, parentId, scenery, name, followers, onPlatform, text] = row.split('|')
      const { country, province, latitude, longitude } = cityOf(city)
      // Takes one parameter, so it can be passed to map below: the index that map adds is ignored.
      const picture = (place: number | string) => `/files/photos/${scenery}-college-${place}-${id}.png`
      // College 1 gets merchant 701. A college that is not on the platform gets 0 and an empty
      // mpId.
      const { merchantId, mpId, offers, events, coupons } = aVenue({
        id: Number(id),
        kind: 'range',
        city,
        merchantId: onPlatform ? 700 + Number(id) : 0,
        mpId: onPlatform ? `gh_college${id}` : '',
      })
      // The latitude moves by 0.02 degrees times the rest of the id divided by 5, so that the
      // colleges of a city do not all lie on one point: college 1 moves by 0.02 and college 3 by
      // 0.06. College 5 has no phone, which gives an example of that case.
      return {
        id: Number(id),
        name,
        parentId: Number(parentId),
        country,
        province,
        city,
        latitude: latitude + 0.02 * (Number(id) % 5),
        longitude,
        logo: picture('logo'),
        picture: picture(1),
        pictures: [1, 2, 3].map(picture),
        phone: Number(id) === 5 ? '' : `400-860-${String(1000 + Number(id))}`,
        followers: Number(followers),
        about: [
          ['', text],
          ['开课时间', '周二至周日 09:00-21:00，周一休息。第一次来请提前十五分钟，我们帮您选一支合适的球杆。'],
          ['怎么来', `${city}市区开车约四十分钟，停车免费。地铁站有接驳车，每半小时一班。`],
        ],
        merchantId,
        mpId,
        offers,
        events,
        coupons,
      }
    })

// kind | college | coach | scenery | length | price | learners | recommended | title | line below | labels | about
const classRows = `
series|1|1|hills-morning|12:40|1980|2860|1|七天学会打高尔夫|零基础小班课，第七天下场打九洞|零基础 小班课 第七天下场|从握杆、站位到第一次下场，七次课每次九十分钟。球杆和练习球由学院准备，穿运动鞋来就可以。
series|1|2|lake-noon|55:12|680|1940|1|五十码以内多进一杆|切杆与推杆专项|短杆 果岭边|两次课只练果岭周围：沙坑、短切、长推。第二次课在真草果岭上进行，教练逐个录像讲评。
single|2|3|palms-morning|08:20|1280|760||青少年周末营|八到十四岁，六人一组|青少年 周末|四个周末，每次两小时。上半场练球，下半场用游戏学规则和礼仪，结业时在三杆洞小赛。
single|1|1|lake-golden|06:35|399|1320||一号木不再右飞|一节课找到原因|一号木 挥杆|先拍三段录像，再从握杆、站位和杆面角度里找原因。大多数人只需要改一件事。
series|3|4|hills-golden|31:05|899|1180|1|和孩子一起学球|家长和孩子同一节课|亲子 六岁以上|五节短课，每节一个游戏。家长学会怎么帮，孩子学会怎么玩，最后一节一起打三个洞。
single|4|5|sea-morning|09:10|499|640||沙坑一杆出|不用力也能飞出来|沙坑 短杆|打球后面两指宽的沙，剩下的交给杆头。一节课打五十颗，带走一个够用的动作。
series|4|5|lake-morning|24:30|599|980||推杆只练三件事|方向、距离、习惯|推杆 在家也能练|一张地垫、一把尺子和一枚硬币就够了。每节课后面都有一个五分钟的练习。
single|2|3|palms-golden|07:45|299|410||孩子的第一节高尔夫课|六岁也能打到球|青少年 体验课|轻球杆、大球洞，四十分钟里至少打中二十次。
single|5||sea-noon|10:25|1680|520||海边三日集训|上午上课，下午下场|集训 三天|三个上午把挥杆理顺，三个下午在球场上用出来。四人成班。
series|3|4|hills-noon|18:40|0|2210||规则其实很简单|开球前看这一课就够|规则 免费|找球三分钟、暂定球、沙坑里能不能碰沙：下场前最常被问到的几件事。
single|1|2|lake-dusk|05:50|359|870||下坡推怎么不冲过头|把洞想近一点|推杆 果岭|先看坡，再找一个近一点的假想洞口，最后只管把球送到那里。
single|4|5|hills-dusk|11:15|799|330||六十岁开始学球|慢一点，也稳一点|长者 小班课|从热身和保护腰背开始，动作不求大，求每次都一样。
`

// One block a series, in its order: title | length | what to do
const lessonRows = `
握杆：像握一只小鸟|01:32|左手先握，拇指放在杆身右侧。右手盖住左手拇指。两手一样松，握得住就够了。
站位：球放在哪只脚前面|01:45|两脚与肩同宽。七号铁的球在正中间。体重放在脚掌，不在脚跟。
上杆：先转肩，再抬手|02:10|前三十厘米杆头贴着草走。左肩转到下巴下面。右膝不动。
下杆：从脚开始|01:58|左脚先踩下去。手跟着身体走，不去抢。击球后继续转向目标。
切杆：一个小小的摆动|01:40|站窄一点。手腕不动。杆头走多远，球就走多远。
推杆：肩膀在动，手没动|01:35|眼睛在球的正上方。上杆和送杆一样长。听到进洞再抬头。
第一次下场|02:00|提前四十分钟到。前面的人打完再开球。每个洞最多打八杆，然后捡起来往前走。

站位：球放在哪只脚前面|06:20|球在右脚内侧。手在球前面一点。体重六成在左脚。
短切：手腕什么时候不动|08:45|十码以内手腕不动。二十码以外才加一点点手腕。收杆时杆头低于膝盖。
沙坑：先打沙，再打球|07:10|杆面先打开，再握杆。打球后两指宽的沙。一定要收杆。
长推：只想距离，不想方向|05:35|走到球和洞的中间看一眼。两次试推看着洞做。第三次照样推出去。
上坡果岭怎么瞄，下坡果岭怎么停|09:02|上坡瞄洞的后沿。下坡瞄洞前一步。坡度越大越早转弯。
长草里的短切|06:15|选一支倾角大的杆。杆面稍开。下杆陡一点，快一点。
低飞滚地球|05:25|用八号铁。动作和推杆一样。落点选在果岭边缘里面一步。
五十码的半挥杆|06:40|左手到九点方向就停。收杆到三点方向。快慢一样，只改幅度。

气球和大球杆|05:10|先让孩子自己挥。打中就鼓掌。不纠正动作。
滚到呼啦圈里|06:25|每人三颗球。近的一分，远的三分。轮流当裁判。
站成一棵树|05:40|脚不动，身体转。风来了也不倒。数三下再放松。
谁的球最安静|06:30|推到毛巾上停住。越安静越好。换左手再来一次。
一起打三个洞|07:20|从五十码开始。家长一杆，孩子一杆。进洞一起击掌。

方向：过两枚硬币|08:05|硬币之间留一个球宽。球从中间过去。连续十次再加远一步。
距离：三步、六步、九步|08:50|每个距离推五颗。只看停在哪里。慢慢让五颗球靠在一起。
习惯：每次都一样|07:35|看两眼。试推一次。呼一口气，推。

找球三分钟|06:10|从走到球附近开始算。超时就当丢球。先打一颗暂定球最省时间。
球在路上、水里和标桩外|06:20|车道上可以免费移开。黄桩红桩罚一杆。白桩外回到原处再打。
果岭上的礼貌|06:10|不踩别人的推击线。拔旗的人把旗放平。离洞远的先推。
`

export function collegeClasses(): CollegeClass[] {
  // One block for a series, split at the blank lines. The blocks are taken from the front as the
  // rows are read, so they must stand in the order of the series rows and be as many: now five of
  // each. A series without a block throws. The array is made anew in each call, so taking from it
  // does no harm to the next.
  const series = lessonRows.trim().split('\n\n')
  return classRows
    .trim()
    .split('\n')
    .map((row, index) => {
      // The position of the row, counted from 1. A row put in between renumbers the classes after
      // it, along with their picture and film names, and moves the full class to another row.
      const id = index + 1
      const fields = row.split('|')
      // The first eight columns are short facts; the remaining four are texts.
      const [kind, collegeId, coachId, scenery, duration, price, learners, recommended, ...texts] = fields
      const [title, subheading, labels, introduce] = texts
      const isSeries = kind === 'series'
      // An empty coach column becomes 0. Any text in the recommended column counts as yes, even
      // "0". Labels are split without a filter, so an empty column would give one empty label.
      return {
        id,
        isSeries,
        collegeId: Number(collegeId),
        coachId: Number(coachId),
        title,
        subheading,
        introduce,
        labels: labels.split(' '),
        logo: `/files/photos/${scenery}-class-${id}.png`,
        price: Number(price),
        duration,
        learners: Number(learners),
        isRecommended: !!recommended,
        isFull: id === sampleClasses.full,
        lessons: (isSeries ? series.shift()!.split('\n') : []).map((lesson, place) => {
          // This title and duration hide those of the class inside the callback.
          const [title, duration, points] = lesson.split('|')
          const scene = turn(['range-morning', 'person-man-cap-noon', 'lake-morning', 'person-woman-noon'], place)
          // The place counts from 0, so the first film of class 1 is lesson-1-0.
          return {
            title,
            duration,
            points,
            picture: `/files/photos/${scene}-lesson-${id}-${place}.png`,
            film: `/files/media/lesson-${id}-${place}.mp4`,
          }
        }),
      }
    })
}

// sex | college | stars | years | hours | learners | name | best at | about
const coachRows = `
man|1|5|16|5200|640|程野|一号木 挥杆录像分析|打过八年职业赛，现在更喜欢看学员第一次把球打到天上。
woman|1|4|9|2100|310|沈若溪|短杆 女子课程|相信少即是多：每节课只改一个动作，改到您自己忘记它为止。
man|2|3|5|860|125|贺川|青少年 规则与礼仪|以前是小学体育老师，口袋里总有贴纸。
woman|3|4|11|2750|402|顾南乔|亲子课 体能|带出过三位省队小球员，也带过很多只想周末玩一玩的孩子。
man|4|5|21|6900|980|闻仲谦|推杆 沙坑|果岭上的二十一年。他说推杆不是技术，是脾气。
man|5|2|0|60|18|江屿||今年刚拿到教练证，在海边陪您练球。
`

export const coaches = (): Coach[] =>
  coachRows
    .trim()
    .split('\n')
    .map((row, index) => {
      // Classes name their coach by this number, so new coaches belong at the end of the table.
      const id = index + 1
      const [sex, collegeId, level, years, hours, students, name, good, about] = row.split('|')
      const portrait = `/files/photos/person-${sex}-cap-morning-coach-${id}.png`
      // The filter matters for a coach with nothing in the column: splitting an empty text gives
      // one empty entry. Coach 6 is such a row and also has no phone.
      return {
        id,
        collegeId: Number(collegeId),
        name,
        portrait,
        level: Number(level),
        years: Number(years),
        hours: Number(hours),
        students: Number(students),
        good: good.split(' ').filter(Boolean),
        brief: `<p>${about}</p><p><img src="/files/photos/range-golden-teaching-${id}.png" width="900"/></p><p>上课前请告诉教练有没有旧伤。&nbsp;第一节课会先聊十分钟。</p>`,
        phone: id === 6 ? '' : `400-860-${String(2000 + id)}`,
      }
    })
