import type { UserSettledInfo } from '@/backend/college'

/** What can be certified, in the order of the choice. */
export const identities = [
  '俱乐部/球队',
  '球会',
  '学院',
  '练习场',
  '球会会员',
  '球僮',
  '教练',
  '模拟球馆',
  '工坊/商家',
  '专业媒体',
  '品牌企业',
  '旅行社',
  '达人',
].map((name, index) => ({ name, type: index + 1 }))

export type TextField = 'userName' | 'phone' | 'verificationcode' | 'company' | 'vipCard' | 'media' | 'name'

export interface Field {
  name: TextField | 'sex'
  label: string
  hint: string
}

export interface Section {
  title?: string
  fields: Field[]
}

const field = (name: Field['name'], label: string, hint: string): Field => ({ name, label, hint })
const userName = field('userName', '姓名:', '请输入真实姓名')
const contact = [field('phone', '电话:', '请输入联系电话'), field('verificationcode', '验证码:', '请输入验证码')]

const organisation: Section[] = [
  { fields: [userName, ...contact] },
  { fields: [field('company', '企业名称:', '请输入企业名称')] },
]

/** Those who are not an organisation say something else about themselves. */
const people: Record<number, Section[]> = {
  5: [
    { fields: [field('company', '球会名称:', '请输入球会名称')] },
    {
      title: '会员信息',
      fields: [
        field('userName', '会员姓名:', '请输入真实姓名'),
        field('vipCard', '会员卡号:', '请输入会员卡号'),
        field('phone', '会员电话:', '请输入联系电话'),
        contact[1],
      ],
    },
  ],
  6: [
    { fields: [field('company', '所属球会:', '请输入所属球会')] },
    {
      title: '球僮信息',
      fields: [userName, field('sex', '性别:', ''), field('vipCard', '球僮编号:', '请输入球僮编号'), ...contact],
    },
  ],
  7: [{ fields: [userName, ...contact] }, { fields: [field('company', '所属学院:', '请输入所属学院')] }],
  13: [
    {
      fields: [field('media', '媒体平台:', '如抖音/今日头条/微博等'), field('name', '认证名称:', '请输入认证名称')],
    },
    { title: '个人信息', fields: [userName, ...contact] },
  ],
}

export const sectionsOf = (type: number) => people[type] ?? organisation

/** Why an application cannot be sent yet. */
export function missing({ type, userName, phone }: UserSettledInfo, agreed: boolean) {
  if (!userName) return '请填写真实姓名'
  // Caddies are reached through their club.
  if (!phone && type !== 6) return '请填写联系电话'
  return agreed ? undefined : '请阅读并同意《认证用户协议》'
}

/** What is wrong with a number that is to get a code. */
export function wrongPhone(phone: string | null | undefined) {
  if (!phone) return '请填写手机号码'
  return /^1[3-9]\d{9}$/.test(phone) ? undefined : '请填写正确的手机号码'
}

/** The application as it is sent: with what stands on the screen, also where nobody has touched it. */
export const application = (model: UserSettledInfo): UserSettledInfo => ({
  ...model,
  ...(model.type === 6 && { sex: Number(model.sex) || 0 }),
  tradingCertificate: (model.tradingCertificates ?? []).join(','),
})

/** Whether this application is the one that is being looked at. */
export const hasArrived = (known: UserSettledInfo, sent: UserSettledInfo) =>
  known.state === 0 &&
  (['type', 'userName', 'phone', 'company', 'vipCard', 'media', 'name', 'tradingCertificate'] as const).every(
    field => (known[field] ?? '') === (sent[field] ?? ''),
  )
