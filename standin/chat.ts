import type { WebSocket } from 'ws'
import type { AiAnswerFrame, AiAskFrame } from '@/backend/destinations'

/** Words in a question that make the service behave badly, so that people and tests can see what the app does then. */
const moods = { silent: '不要回答', broken: '说到一半', html: '网页代码' }

const thoughts =
  '先看问题里的地点和人数，再想想开球时间、路程和预算。\n\n早场风小，适合第一天；下午留给周边。吃饭要离球场近，不能让人饿着肚子坐车。'

/** The planner's form sends city, days, travel, places and people, parted by commas. */
function planFor(question: string) {
  const [, city, count] = /^([^,]+)(?:,[^,]+)*?,([1-9])天/.exec(question) ?? []
  if (!city) return ''
  const wishes = question.split(',').filter(part => !/^([1-9]天|自驾|高铁|火车|飞机|(成人|儿童)\d+人)$/.test(part))
  const places = wishes.filter(part => part.length > 3)
  const days = Array.from({ length: Number(count) }, (_, index) => {
    const place = places[index] ?? (index ? '自由活动' : `${city}早场18洞`)
    return `| 第${index + 1}天 | ${place} | ${index + 1 === Number(count) ? '返程' : '酒店休息，晚上吃当地菜'} |`
  })
  return `### ${city}${count}天行程\n\n| 日期 | 上午 | 下午 |\n| --- | --- | --- |\n${days.join('\n')}\n\n`
}

/** What the answer service would say: it keeps to the question and to what every golfer can use. */
function answerTo(question: string) {
  const place = /名称 (.+?)(英文名称|当地名称|地址|$)/.exec(question)?.[1]
  const topic = (place ? `${place}怎么玩` : question).replace(/\s+/g, ' ').trim().slice(0, 60)
  return `${planFor(question) || `### ${topic}\n`}

**什么时候去**：上午七点到九点风小、果岭快；下午场价格更低，注意收杆时间。周末的早场提前一周就会订满。

**怎么安排**

1. 提前一天到，酒店离球会二十分钟以内最从容；
2. 开球前四十分钟到场，热身、推十分钟果岭；
3. 打完球在会所吃饭，当地菜比西餐更值得点。

| 时段 | 风 | 价格 |
| --- | --- | --- |
| 早场 | 小 | 高 |
| 午场 | 大 | 低 |
| 夜场 | 小 | 中 |

**别忘了**：软钉球鞋、防晒和一件薄外套。雷雨天球会会暂停下场，改期不收费。

> 以上内容由人工智能整理，球位和价格以订场页面为准。`
}

const pieces = (text: string) => Array.from(text.matchAll(/.{1,4}/gsu), ([piece]) => piece)

/** One question a socket, answered in small pieces; the server closes it when the answer is complete. */
export function chat(socket: WebSocket, pause = 30) {
  socket.once('message', async frame => {
    let question = ''
    try {
      question = String((JSON.parse(String(frame)) as Partial<AiAskFrame>).key ?? '')
    } catch {
      return socket.close()
    }
    if (question.includes(moods.silent)) return socket.close()
    const answer = question.includes(moods.html)
      ? '<img src="x" onerror="alert(1)"><b>粗体</b> [链接](javascript:alert(1))'
      : answerTo(question)
    const frames: AiAnswerFrame[] = [
      ...pieces(thoughts).map(piece => ({ reasoning_content: piece })),
      ...pieces(answer).map(piece => ({ content: piece })),
    ]
    const breaksOff = question.includes(moods.broken) ? frames.length / 2 : Infinity
    for (const [index, piece] of frames.entries()) {
      if (socket.readyState !== socket.OPEN) return
      if (index > breaksOff) return socket.terminate()
      socket.send(JSON.stringify(piece))
      await new Promise(resolve => setTimeout(resolve, pause))
    }
    socket.close()
  })
}
