/** What the winter campaign offers, by region; `picture` without the folder of the app's own pictures. */
export const sections = [
  {
    tab: '观澜湖',
    title: '观澜湖·夏日圣地',
    subtitle: '畅快挥杆世界百佳',
    picture: 'activity/011108.png',
    ids: [805, 799, 801],
  },
  {
    tab: '海口',
    title: '海口·邂逅椰城',
    subtitle: '在古街小巷遇见人间烟火',
    picture: 'activity/winterhaikou1111.png',
    ids: [809, 829, 834, 796],
  },
  {
    tab: '万宁',
    title: '万宁·逐鹿神州',
    subtitle: '恣意挥杆，逐鹿名场',
    picture: 'travel/winterwanning1111.png',
    ids: [682],
  },
  {
    tab: '琼海博鳖',
    title: '琼海博鳌·出逃计划',
    subtitle: '在琼海度过一个蓝色周末',
    picture: 'travel/winterqionghai1111.png',
    ids: [982, 878],
  },
  {
    tab: '陵水地区',
    title: '陵水地区·“海上街市”',
    subtitle: '逛走海南威尼斯',
    picture: 'travel/winterlingshui1111.png',
    ids: [831],
  },
  {
    tab: '三亚地区',
    title: '三亚地区·南国风光',
    subtitle: '晴空当下，步履不停',
    picture: 'travel/wintersanya1111.png',
    ids: [1023],
  },
  {
    tab: '中部保亭',
    title: '中部保亭·热带雨林',
    subtitle: '穿梭“三亚旅游圈”的“金三角”',
    picture: 'travel/winterbaoting1111.png',
    ids: [1014, 903],
  },
  {
    tab: '西部儋州',
    title: '西部儋州·诗乡歌海',
    subtitle: '探秘儋州人文秘境',
    picture: 'travel/winterxibu1111.png',
    ids: [934],
  },
]

/** What the page asks for, in this order. */
export const winterPackages = [805, 799, 801, 809, 829, 834, 796, 682, 982, 878, 1023, 1014, 903, 934]
