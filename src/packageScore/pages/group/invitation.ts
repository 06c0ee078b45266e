import { request } from '@/flow/request'
import { ignore, whenAll, whenOk } from '@/flow/answers'
import { showToast } from '@/flow/say'
import { $lang } from '@/locale'
import type { Id } from '@/rules/ids'
import { $picture } from '@/settings'
import { stored } from '@/stored'
import type { InviteLanding } from './rules'

/** A card that leads to the list of friends, which does there what `landing` asks for. */
export function inviteCard(landing: InviteLanding, groupName = '', picture = 'home/share-yq.png') {
  const query = Object.entries(landing).map(([key, value]) => `${key}=${value}&`)
  const group = groupName && `${groupName}群组`
  return {
    imageUrl: $picture(picture),
    title: `${stored.get('userName')}邀请您加入Tellmoor高球联盟${group}，一起打球吧`,
    path: `/packageScore/pages/group/list/index?${query.join('')}`,
  }
}

/** Lets users join a group. `then` runs after the last answer, refused ones have been shown by then. */
export function addMembers(groupId: number | string, ids: Id[], then: () => void) {
  const answered = whenAll(ids.length, then)
  // They stand in the list only after two answers.
  showToast($lang('添加中'))
  for (const userId of ids) {
    request('user/centre/addUserGroupMember', { groupId, userId: Number(userId) }, whenOk(ignore), showToast, answered)
  }
}
