import { settings } from '@/settings'
import type { Card, Payment, Place } from './port'
import './forms.scss'

/** What a person at the browser fills in where a phone would open another app. One at a time; each resolves with the
 * answer, or with undefined when the person leaves it. */

type Child = Node | string

function element<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, className = '', ...children: Child[]) {
  const made = document.createElement(tag)
  made.className = className
  made.append(...children)
  return made
}

interface Form<T> {
  title: string
  content: Child[]
  /** The next step. It may name nothing yet: then the form stays. */
  done: [label: string, answer: () => T | undefined]
  other?: [label: string, answer: () => T | undefined]
}

let leaveOpenForm = () => {}

function show<T>({ title, content, done, other }: Form<T>) {
  leaveOpenForm()
  return new Promise<T | undefined>(resolve => {
    const dialog = element('dialog', 'device-form')
    const end = (answer?: T) => {
      removeEventListener('popstate', leave)
      dialog.close()
      dialog.remove()
      resolve(answer)
    }
    const leave = () => end()
    const button = (className: string, label: string, tap?: () => void) => {
      const made = element('button', className, label)
      made.type = tap ? 'button' : 'submit'
      if (tap) made.onclick = tap
      return made
    }

    const form = element(
      'form',
      '',
      element('div', 'bar', button('leave', '取消', leave), element('h2', '', title)),
      element('div', 'content', ...content),
      element(
        'div',
        'foot',
        ...(other ? [button('button plain', other[0], () => end(other[1]()))] : []),
        button('button', done[0]),
      ),
    )
    form.onsubmit = event => {
      event.preventDefault()
      const answer = done[1]()
      if (answer !== undefined) end(answer)
    }

    dialog.setAttribute('aria-label', title)
    dialog.append(form)
    dialog.oncancel = event => {
      event.preventDefault()
      leave()
    }
    dialog.onclick = ({ target }) => {
      if (target === dialog) leave()
    }
    // The page below has gone back: the question goes with it.
    addEventListener('popstate', leave)
    leaveOpenForm = leave
    document.body.append(dialog)
    dialog.showModal()
    if (!dialog.querySelector('[autofocus]')) dialog.focus()
  })
}

const line = (className: string, text: string) => element('p', className, text)

/** Names and values, without those that are empty. */
const facts = (values: Record<string, string>) =>
  element(
    'dl',
    '',
    ...Object.entries(values)
      .filter(([, value]) => value)
      .flatMap(([name, value]) => [element('dt', '', name), element('dd', '', value)]),
  )

function field(label: string, placeholder = '') {
  const input = element('input', 'field')
  input.placeholder = placeholder
  input.setAttribute('aria-label', label)
  return input
}

export const payment = ({ provider, amount = '' }: Payment) =>
  show({
    title: provider === 'wxpay' ? '微信支付' : '支付宝支付',
    content: [line('note', '支付金额'), line('amount', amount === '' ? '以订单为准' : `￥${amount}`)],
    other: ['支付失败', () => false],
    done: ['支付成功', () => true],
  })

export function shareCard({ imageUrl, title }: Card) {
  const picture = element('img')
  picture.src = imageUrl
  picture.alt = ''
  const pictures = imageUrl ? [picture] : []
  return show({
    title: '发送给微信好友',
    content: [element('div', 'share-card', line('name', title), ...pictures, line('note', '小程序'))],
    done: ['发送', () => true],
  })
}

export const otherApp = (title: string, target: Record<string, string>) =>
  show({ title, content: [facts(target)], done: ['打开', () => true] })

const places: Place[] = [
  { name: '深圳宝安国际机场', address: '深圳市宝安区宝安大道', latitude: 22.6393, longitude: 113.8145 },
  { name: '深圳北站', address: '深圳市龙华区致远中路', latitude: 22.6095, longitude: 114.0291 },
  { name: '广州白云国际机场', address: '广州市花都区机场大道', latitude: 23.3924, longitude: 113.2988 },
  { name: '海口美兰国际机场', address: '海口市美兰区美兰机场路', latitude: 19.9349, longitude: 110.459 },
  { name: '三亚凤凰国际机场', address: '三亚市天涯区凤凰路', latitude: 18.3029, longitude: 109.4122 },
]

export function choosePlace(from: Partial<Place>) {
  const other = field('其他地点', '或输入其他地点')
  const choices = places.map((place, index) => {
    const choice = element('input', 'radio')
    choice.type = 'radio'
    choice.name = 'place'
    choice.checked = from.name ? place.name === from.name : index === 0
    choice.onchange = () => (other.value = '')
    const words = element('span', '', line('name', place.name ?? ''), line('note', place.address ?? ''))
    return { place, choice, row: element('label', 'choice', choice, words) }
  })
  other.oninput = () => choices.forEach(({ choice }) => (choice.checked = false))
  const typed = (): Place | undefined => {
    const name = other.value.trim()
    const { latitude, longitude } = settings.defaultPlace
    return name
      ? { name, address: name, latitude: from.latitude || latitude, longitude: from.longitude || longitude }
      : undefined
  }
  return show({
    title: '选择地点',
    content: [...choices.map(({ row }) => row), other],
    done: ['确定', () => choices.find(({ choice }) => choice.checked)?.place ?? typed()],
  })
}

export const openPlace = ({ name = '', address = '', latitude, longitude }: Place) =>
  show({
    title: '在地图中打开',
    content: [facts({ 地点: name, 地址: address, 坐标: `${latitude}, ${longitude}` })],
    done: [
      '打开地图',
      () => {
        const query = new URLSearchParams({ position: `${longitude},${latitude}`, name })
        window.open(`https://uri.amap.com/marker?${query}`, '_blank', 'noopener')
        return true
      },
    ],
  })

export const browserSettings = () =>
  show({
    title: '权限设置',
    content: [line('', '请点击浏览器地址栏左侧的图标，在网站设置中允许所需的权限。')],
    done: ['已允许', () => true],
  })

export const openDocument = (path: string) =>
  show({
    title: '打开文件',
    content: [line('', '文件已下载，将在新窗口中打开。')],
    done: [
      '打开',
      () => {
        window.open(path)
        return true
      },
    ],
  })
