const rows = `
互联网|产品,技术,运营,设计
金融|银行,证券,保险,投资
制造业|机械,电子,汽车,服装
房地产|开发,建筑,物业
教育|学校,培训,科研
医疗健康|医院,制药,器械
服务业|酒店旅游,餐饮,体育,法律咨询
`

/** Industries with their branches, as the file server has them. */
export const workTypes = rows
  .trim()
  .split('\n')
  .map(row => {
    const [name, branches] = row.split('|')
    return { name, children: branches.split(',').map(branch => ({ name: branch })) }
  })
