/*
 * Reads and extends a user's conversation with customer service. Both calls insist on a user
 * through needUser and reach the chat in world.serviceChats by that user's id and the visit's
 * time.
 */
import type { ServiceCalls } from '@/backend/service'
import { exactTime } from '@/rules/times'
import { needUser, paged, refuse, type Answers } from '../answer'

export const service: Answers<ServiceCalls> = {
  'search/kefu/msgDialogueList': (ask, visit) => {
    const { id: userId, headPortrait } = needUser(visit)
    const { list, ...page } = paged(visit.world.serviceChats.of(userId, visit.now), ask)
    // A message's own page, when set, decides its type before picture does, and picture before
    // kind, which falls back to 'text'.
    return {
      ...page,
      list: list.map(({ id, at, answer, text, picture, page, kind = 'text' }) => ({
        id,
        msgType: page ? 'miniprogrampage' : picture ? 'image' : kind,
        content: page
          ? `发送页面： ${JSON.stringify({ page: page.route, options: JSON.stringify(page.query) })}`
          : text,
        picUrl: picture,
        addTime: exactTime(new Date(at)),
        adminName: answer ? '小云' : '',
        headPortrait,
      })),
    }
  },
  'search/kefu/msgSend': (ask, visit) => {
    const text = 'content' in ask ? ask.content : undefined
    const picture = 'picUrl' in ask ? ask.picUrl : undefined
    // Text of blanks alone counts as missing, but a picture without text passes.
    if (!text?.trim() && !picture) refuse('请输入内容')
    visit.world.serviceChats.say(needUser(visit).id, { text, picture }, visit.now)
    return null
  },
}
