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
  }))
