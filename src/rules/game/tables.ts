export const tees = [
  { type: '3', name: '黑Tee' },
  { type: '4', name: '金Tee' },
  { type: '5', name: '蓝Tee' },
  { type: '6', name: '白Tee' },
  { type: '7', name: '红Tee' },
]

/** By the number that a game stores. */
export const hitBallRules = ['球场规则', '大流氓', '小流氓']

/** Where a tee shot went, by the number that is stored. Green without a colour of its own. */
export const teeShots: { icon: string; name: string; colour?: string }[] = [
  { icon: 'arrow-bend-up-left-fill', name: '' },
  { icon: 'arrow-fat-up-fill', name: '' },
  { icon: 'arrow-bend-up-right-fill', name: '' },
  { icon: 'shovel-fill', name: '下沙', colour: '#a35200' },
  { icon: 'plant-fill', name: '二级草' },
  { icon: 'grains-fill', name: '三级草', colour: '#7a5c1e' },
  { icon: 'waves-bold', name: '下水', colour: '#2c6fb8' },
  { icon: 'tree-fill', name: '进树林' },
]

/** What the cells of a card show; the first is how a card opens. */
export const cardModes = [
  { name: '全部', score: true, putts: true, shot: 'small', points: true },
  { name: '仅成绩', score: true },
  { name: '成绩和即时得分', score: true, points: true },
  { name: '成绩和排名', score: true, points: true },
  { name: '成绩和推杆', score: true, putts: true },
  { name: '推杆和开球', putts: true, shot: 'large' },
  { name: '仅统计消息' },
] as { name: string; score?: true; putts?: true; shot?: 'small' | 'large'; points?: true }[]
