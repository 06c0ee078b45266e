import type { WebSocket } from 'ws'

const thinking = '先看问题里的地点和人数，再按开球时间、路程和预算排一排顺序。'

/** What the answer service would say: it keeps to the question and to what every golfer can use. */
function answerTo(question: string) {
  const topic = question.replace(/\s+/g, ' ').trim().slice(0, 60)
  return [
    `### 关于“${topic}”\n\n`,
    '**什么时候去**：上午七点到九点风小、果岭快，',
    '下午场价格更低，注意收杆时间。\n\n',
    '**怎么安排**\n\n',
    '1. 提前一天到，酒店离球会二十分钟以内最从容；\n',
    '2. 开球前四十分钟到场，热身、推十分钟果岭；\n',
    '3. 打完球在会所吃饭，当地菜比西餐更值得点。\n\n',
    '**别忘了**：软钉球鞋、防晒和一件薄外套。',
    '雷雨天球会会暂停下场，改期不收费。',
  ]
}

/** One question a socket; the server closes it when the answer is complete. */
export function chat(socket: WebSocket, pause = 60) {
  socket.once('message', async frame => {
    let question = ''
    try {
      question = String((JSON.parse(String(frame)) as { key?: unknown }).key ?? '')
    } catch {
      return socket.close()
    }
    const pieces = [{ reasoning_content: thinking }, ...answerTo(question).map(content => ({ content }))]
    for (const piece of pieces) {
      if (socket.readyState !== socket.OPEN) return
      socket.send(JSON.stringify(piece))
      await new Promise(resolve => setTimeout(resolve, pause))
    }
    socket.close()
  })
}
