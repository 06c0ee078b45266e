import type { FriendCalls, LinkMan } from '@/backend/friends'
import { needUser, paged, refuse, type Answers, type Visit } from '../answer'
import { letterOf } from '../world/friends'
import { aUser, type User } from '../world/users'

const linkMan = (id: number, user: User, remark = ''): LinkMan => ({
  id,
  userId: user.id,
  name: user.name,
  remark: remark || null,
  namePY: letterOf(user.name),
  headPortrait: user.headPortrait,
  chadian: user.handicap,
  isSelf: false,
  isLogin: Boolean(user.phone || user.mailbox),
})

const userOf = ({ world }: Visit, id: number | string) =>
  world.users.find(user => user.id === Number(id)) ?? refuse('用户不存在')

const groupOf = ({ world }: Visit, id: number | string) =>
  world.friends.groups.find(group => group.id === Number(id)) ?? refuse('群组不存在')

export const friends: Answers<FriendCalls> = {
  'user/centre/getLinkManList': ({ key }, visit) => {
    const me = needUser(visit)
    const known = visit.world.friends.of(me).map(({ id, friend, remark }) => linkMan(id, friend, remark))
    const all = [{ ...linkMan(me.id, me), isSelf: true }, ...known]
    return key ? all.filter(({ name, remark }) => `${name} ${remark}`.includes(key)) : all
  },
  'user/centre/addLinkMan': ({ name, phone = '' }, visit) => {
    const me = needUser(visit)
    const { users, friends } = visit.world
    let friend = phone ? users.find(user => user.phone === phone) : undefined
    if (!friend) {
      friend = aUser({ id: Math.max(...users.map(({ id }) => id)) + 1, name })
      users.push(friend)
    }
    if (!me.friends.includes(friend.id)) me.friends.push(friend.id)
    friends.rename(me, friend.id, name)
    return friend.id
  },
  'user/centre/updateLinkMan': ({ id, name }, visit) => {
    const me = needUser(visit)
    const known = visit.world.friends.of(me).find(one => one.id === Number(id)) ?? refuse('该球友已不在您的列表中')
    visit.world.friends.rename(me, known.friend.id, name)
    return null
  },
  'user/centre/deleteLinkMan': ({ id }, visit) => {
    if (!visit.world.friends.remove(needUser(visit), Number(id))) refuse('该球友已不在您的列表中')
    return null
  },
  'user/centre/addOtherLinkMan': ({ id }, visit) => {
    visit.world.friends.join(needUser(visit), userOf(visit, id))
    return null
  },
  'user/centre/getUserGroupList': (_ask, visit) => {
    const me = needUser(visit)
    return visit.world.friends.groups
      .filter(({ memberIds }) => memberIds.includes(me.id))
      .map(({ id, name, memberIds, news }) => ({ id, groupName: name, num: memberIds.length, isShow: news }))
  },
  'user/centre/getUserGroupMemberList': ({ id }, visit) => {
    const me = needUser(visit)
    const group = groupOf(visit, id)
    const remarks = new Map(visit.world.friends.of(me).map(({ friend, remark }) => [friend.id, remark]))
    return group.memberIds.map(userId => {
      const { name, headPortrait, handicap } = userOf(visit, userId)
      return {
        id: group.id * 10_000 + userId,
        userId,
        name,
        remark: remarks.get(userId) || null,
        headPortrait,
        chadian: handicap,
        creator: group.creatorId === userId ? 1 : 0,
        groupOwner: group.ownerId === userId ? 1 : 0,
        isSelf: userId === me.id,
      }
    })
  },
  'user/centre/addUserGroupMember': ({ groupId, userId }, visit) => {
    needUser(visit)
    const group = groupOf(visit, groupId)
    const { id, name } = userOf(visit, userId)
    if (group.memberIds.includes(id)) refuse(`${name}已在群组中`)
    group.memberIds.push(id)
    return null
  },
  'user/centre/getLinkManList_other': (ask, visit) => {
    const me = needUser(visit)
    const played = visit.world.games.all
      .filter(({ state, players }) => state === 2 && players.some(({ userId }) => userId === me.id))
      .flatMap(({ players }) => players.map(({ userId }) => userId))
    const partners = visit.world.users
      .filter(user => user !== me && played.includes(user.id))
      .map(({ id, name, headPortrait, handicap }) => {
        const sum = played.filter(userId => userId === id).length
        return { userId: id, name, headPortrait, chadian: handicap, sum }
      })
    partners.sort((a, b) => (Number(ask.sort) === 1 ? a.chadian - b.chadian : b.sum - a.sum))
    return paged(partners, ask)
  },
  'user/centre/addHistoryUser': ({ id }, visit) => {
    visit.world.friends.join(needUser(visit), userOf(visit, id))
    return null
  },
  'search/golf/updateGolfOrderPlayer': ({ id }, visit) => {
    const me = needUser(visit)
    const player = userOf(visit, id)
    if (player.phone || player.mailbox) refuse('该球友已注册，无需再次邀请')
    const places = visit.world.golfOrders.all.flatMap(({ shares }) => shares)
    for (const share of places.filter(({ userId }) => userId === player.id)) {
      Object.assign(share, { userId: me.id, name: me.name, realName: me.realName, headPortrait: me.headPortrait })
    }
    return null
  },
}
