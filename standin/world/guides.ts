/*
 * Generates the guide content of cities, sights and restaurants from fixed texts and simple
 * arithmetic on ids, so the same id gives the same content each time. Remainders of the id decide
 * which records lack a story, dishes, an overview or chapters, which gives callers both filled and
 * empty cases. City guides come from a table of builders by kind, which guideSections calls with
 * the city after deciding whether that city has such a guide. Picture paths are built from a
 * scenery word and a number by two small helpers.
 */
import type { BrandStory, GuideTab, ScenicSpotModule } from '@/backend/destinations'
import { courses } from './courses'
import { cityOf, type City } from './places'
import { seeded, turn } from './seed'
import type { Sight } from './sights'

const food = (number: number) => `/files/photos/food-noon-${number}.png`
const view = (scenery: string, number: number) => `/files/photos/${scenery}-${number}.png`

/**
 * dishesOf puts the restaurant's own tag before 2 to 5 dishes asked for from this pool. For id 6
 * it asks for 2 + 6 % 4 = 4, so the list has five entries with the tag. Keep the pool larger than
 * five.
 */
const dishes = ['清蒸海鱼', '砂锅鸡', '蒜蓉时蔬', '椒盐虾', '手撕牛肉', '菌菇汤', '糯米饭', '老醋花生', '冰镇甜汤']

/** What a restaurant is proud of, its own speciality first. A few serve nothing that has a name. */
export const dishesOf = ({ id, tag }: Sight) =>
  id % 7 === 0
    ? []
    : [tag, ...seeded(`dishes ${id}`).some(dishes, 2 + (id % 4))].map((name, index) => ({
        name,
        pic: food(id * 3 + index),
        isCharacteristic: index < 2 ? 1 : 0,
        isTopping: index === 0 ? 1 : 0,
      }))

/** 1 must eat, 2 specialities, 3 old houses. */
export const foodLists = (id: number) => [1, 2, 3].filter(list => (id + list) % 3 !== 0)

/** The story of a restaurant; every third has none. */
export const brandStory = ({ id, name, city, tag }: Sight): BrandStory | null =>
  id % 3 === 0
    ? null
    : {
        backgroundUrl: view('town-golden', id),
        logoUrl: food(id + 5),
        title: `一口${tag}，记住${city}`,
        shopName: name,
        concept: '当天的食材，当天卖完',
        foundYear: 1988 + (id % 30),
        groupShopCount: id % 4 ? 1 + (id % 4) : null,
        openCityCount: id % 4 ? 1 + (id % 2) : null,
        honorList: id % 2 ? [{ title: '球友票选必吃榜' }, { title: `${city}老味道推荐店` }] : [],
        story: [
          `掌勺的师傅在${city}做了二十多年菜。清晨五点去码头和早市，买到什么，当天就写在小黑板上。`,
          '店里只有十几张桌子。打完球满身是汗地进来也没关系，先上一壶凉茶，再慢慢点菜。',
        ],
        picList: [food(id + 9), view('room-golden', id)],
      }

/** What there is to do at a sight, as an overview. Some have only chapters, some nothing at all. */
export const sightOverview = ({ id, name, tag, price }: Sight): ScenicSpotModule[] | null =>
  id % 8 === 3 || id % 5 === 4
    ? null
    : [
        {
          modType: 'anchor',
          title: '不要错过',
          groupList: [
            {
              groupTitle: tag,
              group: [
                {
                  icon: view('sight-golden', id),
                  title: `${name}的最佳时间`,
                  descList: ['早上九点前和下午四点后人最少。', '周末请提前一天预约。'],
                },
              ],
            },
          ],
        },
        {
          modType: 'table',
          title: '门票与时间',
          descList: ['打球的下午顺路就能来。'],
          groupList: [
            {
              groupTitle: '票价',
              group: [
                { title: '成人', descList: [price ? `￥${price}` : '免费'] },
                { title: '儿童', descList: ['1.2米以下免费', '1.2米以上半价'] },
              ],
            },
          ],
        },
      ]

/**
 * Works together with sightOverview, whose null cases overlap these only in part. Id 3 has
 * chapters but no overview, id 7 has both, id 4 has neither and id 1 has an overview alone. The
 * contents mix h3 and h4 tags with plain line breaks, and the last chapter has no tags at all, so
 * a reader of them has to cope with both forms.
 */
export const sightChapters = ({ id, name, city }: Sight): GuideTab[] =>
  id % 4 === 3
    ? [
        {
          name: '怎么玩',
          content: `<h3>半日路线</h3>\n从${name}正门进，沿主路走到观景台，再从侧门出来，一共两公里。\n<h4>带孩子</h4>\n观景台有电梯，婴儿车可以推上去。`,
        },
        {
          name: '怎么去',
          content: `<h3>公共交通</h3>\n从${city}市区坐公交四十分钟。\n<h4>自驾</h4>\n东门停车场最大。`,
        },
        { name: '吃什么', content: '门口的小摊只在上午出摊。\n想坐下来吃，走五分钟到老街。' },
      ]
    : []

/**
 * The title and the parts go into the markup unescaped, and the parts are joined without a
 * separator. Plain text therefore has to be wrapped by p or heading first, and a "<" in it would
 * be read as a tag.
 */
const guideHtml = (title: string, ...parts: string[]) =>
  `<div class="guide-html"><div class="title"><span class="text">${title}</span></div>${parts.join('')}</div>`
const heading = (text: string) => `<h3 class="h3">${text}</h3>`
const p = (text: string) => `<p class="p">${text}</p>`
const pictures = (...urls: string[]) =>
  `<div class="photosWrap">${urls.map(url => `<img class="_j_lazyimg" src="${url}">`).join('')}</div>`

/** Sections of a city's guides by their kind. Only two cities have all six. */
const sections: Record<number, (city: City) => [title: string, html: string][]> = {
  1: ({ name }) => [
    [
      '怎么选球场',
      guideHtml(
        `${name}打球怎么选`,
        p('第一场选离酒店近的，第二场再去看风景。'),
        p('海边球场上午风小，山里球场下午凉快。'),
      ),
    ],
  ],
  2: ({ name, id }) => [
    [
      '住在哪里',
      guideHtml(
        `${name}住宿怎么选`,
        heading('住球会'),
        p('出门就是出发台，早场最从容。晚上安静，吃饭选择少一些。'),
        pictures(view('hotel-golden', id)),
        heading('住市区'),
        p('吃饭逛街方便，去球场一般四十分钟。'),
      ),
    ],
    ['订房提醒', guideHtml('订房提醒', p('节假日提前两周订；球包可以请礼宾部保管。'))],
  ],
  // The second section has an empty title on purpose of its shape: guideSections passes it on as
  // it is, and only the HTML inside carries a heading. Code that shows or keys sections by title
  // must allow for that.
  3: ({ name, known, id }) => [
    [
      '什么时候去',
      guideHtml(`${name}什么时候去`, p(`${name}以${known}出名，春秋两季最舒服。`), pictures(view('lake-morning', id))),
    ],
    ['', guideHtml('一句话提醒', p('软钉球鞋、有领上衣、防晒，三样都别忘。'))],
    [
      '怎么去',
      guideHtml(
        '怎么去',
        heading('飞机'),
        p('球包按托运行李算，提前告诉航空公司。'),
        heading('高铁'),
        p('球包放车厢连接处。'),
      ),
    ],
    ['带多少钱', guideHtml('带多少钱', p('球童小费和更衣柜押金准备一点现金，其余都能手机付。'))],
  ],
  4: ({ name, id }) => [
    [
      '必去',
      guideHtml(
        `${name}必去`,
        pictures(view('sight-morning', id), view('sight-golden', id)),
        p('打完早场，下午正好去。'),
      ),
    ],
  ],
  5: ({ name }) => [['带什么回家', guideHtml(`${name}的伴手礼`, p('老街上的手工店比机场便宜一半。'))]],
  6: ({ name, id }) => [
    ['吃什么', guideHtml(`${name}吃什么`, pictures(food(id), food(id + 1)), p('本地人去的小店，通常没有菜单。'))],
  ],
}

/**
 * Answers an empty list, not an error, whenever there is nothing to show. A city outside the full
 * two gets sections for kind 3 alone, and only if a course lies in it; asking for kind 1 there
 * gives [].
 */
export function guideSections(name: string, kind: number) {
  // The name has to match exactly. These two skip the course check below, so every kind in the
  // sections table is open to them.
  const full = name === '三亚' || name === '大理'
  // Others have a text to read before the trip; for the rest the app shows lists.
  if (!full && (kind !== 3 || !courses().some(({ city }) => city === name))) return []
  // For a kind that the table lacks, such as 9, the optional call yields undefined without running
  // cityOf, and the fallback makes it an empty list.
  return (sections[kind]?.(cityOf(name)) ?? []).map(([title, richText]) => ({ title, richText }))
}

/** The titles of a city's rankings by business, with what belongs to them. */
export const cityRankings: Record<string, { title: string; scenery: string }[]> = {
  酒店: [
    { title: '奢华', scenery: 'hotel-golden' },
    { title: '近球场', scenery: 'hotel-morning' },
    { title: '实惠', scenery: 'room-noon' },
  ],
  景点: [
    { title: '必打卡', scenery: 'sight-morning' },
    { title: '免费', scenery: 'lake-golden' },
    { title: '亲子', scenery: 'sight-noon' },
  ],
  美食: [
    { title: '必吃', scenery: 'food-noon' },
    { title: '特色菜', scenery: 'food-noon' },
    { title: '老字号', scenery: 'food-noon' },
  ],
}

/**
 * The countries below name their part with these same strings, so a changed spelling has to be
 * changed in both places. The position fixes the id in partsAbroad: 东南亚 is 31, 东亚 32 and 大洋洲 33.
 * Add new parts at the end to keep those ids.
 */
const continents = ['东南亚', '东亚', '大洋洲']
/** Countries where the platform sells tee times, and those that come next. */
export const countries = [
  ['泰国', 'Thailand', '东南亚', '免签', '从早打到晚的球场群，球童会中文'],
  ['越南', 'Vietnam', '东南亚', '', '长滩边的林克斯，海鲜便宜'],
  ['马来西亚', 'Malaysia', '东南亚', '免签', '雨树下的老俱乐部'],
  ['印度尼西亚', 'Indonesia', '东南亚', '', '海崖与稻田之间'],
  ['日本', 'Japan', '东亚', '', '果岭快，礼仪也要带上'],
  ['韩国', 'Korea', '东亚', '济州免签', '火山岩上的球道'],
].map(([name, english, part, label, remark]) => ({ name, english, part, label, remark }))
export const partsAbroad = continents.map((name, index) => ({ id: 31 + index, name }))

/**
 * Keyed by the scenery word of a course. A new scenery needs an entry here, since styleOf gives
 * undefined for a word that is not listed, although its type says string.
 */
const courseStyles: Record<string, string> = {
  lake: '湖畔公园球场',
  hills: '山地球场',
  sea: '海岸林克斯',
  palms: '热带度假球场',
}
export const styleOf = ({ scenery }: { scenery: string }) => courseStyles[scenery]

/**
 * The index selects one of three picture numbers; for the scenery lake and the number 8 the path
 * is "/files/photos/lake-banner-8.png".
 */
export const bannerOf = (scenery: string, index: number) => view(`${scenery}-banner`, turn([3, 8, 5], index))
