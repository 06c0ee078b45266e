import { addDays, localDate } from '@/rules/days'

export interface ServiceMessage {
  id: number
  userId: number
  /** In ms. An answer is written at once and seen from then on. */
  at: number
  /** Written by the service. */
  answer: boolean
  text?: string
  picture?: string
  /** A page of the app that the service opens for the user, below its picture. */
  page?: { route: string; query: Record<string, string | number> }
  /** Neither a text nor a picture, such as the words of a voice message. */
  kind?: string
}

type Said = Pick<ServiceMessage, 'text' | 'picture' | 'page' | 'kind'>

const course = { picture: '/files/photos/lake-morning-12.png', page: { route: 'packageGolf/pages/Courselist/Coursedetail/Coursedetail', query: { id: 1 } } } // prettier-ignore
const orders = { picture: '/files/photos/hills-morning-4.png', page: { route: 'pages/order/order', query: {} } }

/** What the service says to a message that speaks of something. */
const answers: [about: RegExp, ...said: Said[]][] = [
  [/改期|改到|换时间/, { text: '可以改期，开球前 48 小时内不收手续费。请在订单里选新的时间，差价原路退回。' }, orders],
  [/退款|取消|退订/, { text: '取消后款项会在 1 到 3 个工作日内原路退回。您可以在订单里查看进度。' }, orders],
  [/发票/, { text: '付款后在订单详情里点“开发票”，电子发票会发到您的邮箱。' }],
  [/球场|果岭|订场|球位|天气/, { text: '好的，这家球场本周都有球位，您先看看时间。' }, course],
  [/你好|您好|在吗/, { text: '您好，我在。请问有什么可以帮您？' }],
  [/谢|好的|👌|👍|🤝/u, { text: '不客气，祝您打球愉快！' }],
]

const history: [daysAgo: number, time: string, answer: boolean, said: Said][] = [
  [40, '10:12', false, { text: '你好，第一次下场要准备什么？' }],
  [40, '10:13', true, { text: '您好！带上球鞋、手套和有领的上衣就可以，球杆可以在球场租。' }],
  [40, '10:15', false, { text: '租一套多少钱？' }],
  [40, '10:16', true, { text: '大多数球场 200 到 300 元一场。' }],
  [40, '10:16', false, { text: '/::)' }],
  [21, '15:40', false, { text: '海口那个三天两晚的套餐包接机吗？' }],
  [21, '15:42', true, { text: '包的。落地前一天，司机会给您打电话。' }],
  [21, '15:43', false, { text: '可以带两位不打球的家人吗？' }],
  [21, '15:45', true, { text: '可以，同住的家人只付早餐和球车的费用。' }],
  [21, '15:46', false, { text: '好的，我和他们商量一下 👌' }],
  [9, '08:20', false, { text: '今天下雨，球场开吗？' }],
  [9, '08:22', true, { text: '球场照常开放，雷暴时会暂停并给您换票。' }],
  [9, '08:24', false, { text: '那我按时到' }],
  [9, '13:05', false, { text: '打完了，雨停了很舒服，谢谢' }],
  [9, '13:06', true, { text: '/:rose' }],
  [1, '18:42', false, { text: '你好，周六云栖湖 07:32 这一组，能改到 8 点以后吗？' }],
  [1, '18:44', true, { text: '您好，08:16 还有 3 个球位。改期不收手续费，差价原路退回。' }],
  [1, '18:45', false, { picture: '/files/photos/lake-morning-3.png' }],
  [1, '18:45', false, { text: '3 号洞的果岭修好了吗？' }],
  [1, '19:05', true, { text: '修好了，昨天起正常开放。', kind: 'voice' }],
  [1, '19:05', true, course],
]

/** What users and customer service have written to each other. */
export class ServiceChats {
  private readonly messages: ServiceMessage[] = []

  constructor(today: string, userId: number) {
    for (const [daysAgo, time, answer, said] of history) {
      this.add({ userId, at: localDate(`${addDays(today, -daysAgo)} ${time}`).getTime(), answer, ...said })
    }
  }

  /** The newest first; an answer is there once somebody has had time to write it. */
  of = (userId: number, now: Date) =>
    this.messages.filter(message => message.userId === userId && message.at <= now.getTime()).reverse()

  say(userId: number, said: Said, now: Date) {
    // What the service was still writing comes first, so that the order of the ids is that of the times.
    for (const message of this.messages) if (message.userId === userId) message.at = Math.min(message.at, now.getTime())
    this.add({ userId, at: now.getTime(), answer: false, ...said })
    const [, ...found] = answers.find(([about]) => about.test(said.text ?? '')) ?? [
      null,
      { text: '收到，我帮您查一下，稍等。' },
    ]
    const replies = said.picture ? [{ text: '图片收到了，我们看一下，马上回复您。' }] : found
    replies.forEach((reply, index) =>
      this.add({ userId, at: now.getTime() + 1500 * (index + 1), answer: true, ...reply }),
    )
  }

  private add(message: Omit<ServiceMessage, 'id'>) {
    this.messages.push({ id: 70_001 + this.messages.length, ...message })
  }
}
