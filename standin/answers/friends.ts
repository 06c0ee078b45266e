/*
 * Answers the calls about friends, groups and their pictures, and about people played with before.
 * The handlers change the world's users, groups and orders in place, so whatever can be refused is
 * checked before the first change. Most group calls start from `ownGroup`, which lets members
 * through only; joining a group and deleting a picture find the group in other ways.
 */
import type { FriendCalls, GroupPhoto, LinkMan } from '@/backend/friends'
import type { Id } from '@/rules/ids'
import { needUser, paged, refuse, type Answers, type Visit } from '../answer'
import { letterOf, type Group } from '../world/friends'
import { aUser, type User } from '../world/users'

/** Who was added by name, and has never logged in, has a `userName` in place of a name. */
export const namesOf = ({ name, phone, mailbox }: User) => (phone || mailbox ? { name } : { name: '', userName: name })

/**
 * An empty remark goes out as null and a missing handicap as `--`; a handicap of 0 stays 0 because
 * of the `??`. `isLogin` uses the same test as `namesOf`, a phone or a mailbox.
 */
const linkMan = (id: number, user: User, remark = ''): LinkMan => ({
  id,
  userId: user.id,
  ...namesOf(user),
  remark: remark || null,
  namePY: letterOf(user.name),
  headPortrait: user.headPortrait,
  chadian: String(user.handicap ?? '--'),
  isSelf: false,
  isLogin: Boolean(user.phone || user.mailbox),
})

/**
 * Group members and the people behind pictures are looked up through this too, so a single id
 * without a user refuses the whole list it appears in.
 */
const userOf = ({ world }: Visit, id: number | string) =>
  world.users.find(user => user.id === Number(id)) ?? refuse('用户不存在')

/**
 * Does not ask who is calling; `ownGroup` adds that check.
 */
const groupOf = ({ world }: Visit, id: Id) =>
  world.friends.groups.find(group => group.id === Number(id)) ?? refuse('群组不存在或已解散')

/** The group, for its members only. */
export function ownGroup(visit: Visit, id: Id) {
  const group = groupOf(visit, id)
  return group.memberIds.includes(needUser(visit).id) ? group : refuse('您不是该群组成员')
}

const photo = (visit: Visit, { id, userId, url }: Group['photos'][number]): GroupPhoto => {
  const { name, headPortrait } = userOf(visit, userId)
  return { id, userId, userName: name, headPortrait, showPic: url }
}

export const friends: Answers<FriendCalls> = {
  'user/centre/getLinkManList': ({ key }, visit) => {
    const me = needUser(visit)
    const known = visit.world.friends.of(me).map(({ id, friend, remark }) => linkMan(id, friend, remark))
    // The user heads their own list, with the user id as `id`. The others carry the id from
    // `friends.of`, the one that `updateLinkMan` looks up.
    const all = [{ ...linkMan(me.id, me), isSelf: true }, ...known]
    // `userName` is searched as well because `namesOf` leaves `name` empty for people who have
    // never logged in.
    return key ? all.filter(({ name, userName, remark }) => `${name || userName} ${remark}`.includes(key)) : all
  },
  'user/centre/addLinkMan': ({ name, phone = '' }, visit) => {
    const me = needUser(visit)
    const { users, friends } = visit.world
    // Only a phone number can match an existing user. Without one a new user is made, even if
    // somebody has the same name.
    let friend = phone ? users.find(user => user.phone === phone) : undefined
    if (!friend) {
      // One above the highest id in use: 3, 8 and 5 give 9.
      friend = aUser({ id: Math.max(...users.map(({ id }) => id)) + 1, name })
      users.push(friend)
    }
    // Adding the same friend again makes no second entry and only renames.
    if (!me.friends.includes(friend.id)) me.friends.push(friend.id)
    friends.rename(me, friend.id, name)
    return friend.id
  },
  'user/centre/updateLinkMan': ({ id, name }, visit) => {
    const me = needUser(visit)
    // The ask has the id of the list entry, while `rename` is given the friend's user id, so the
    // entry is looked up first.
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
      .map(({ id, name, memberIds, unseen }) => {
        // `isShow` stays true until this user opens the group's info, which takes them off
        // `unseen`.
        return { id, groupName: name, num: memberIds.length, isShow: unseen.includes(me.id) }
      })
  },
  'user/centre/getUserGroupMemberList': ({ id }, visit) => {
    const me = needUser(visit)
    const group = ownGroup(visit, id)
    // The user's own remarks, keyed by user id. A member who is not a friend has no entry and gets
    // a null remark.
    const remarks = new Map(visit.world.friends.of(me).map(({ friend, remark }) => [friend.id, remark]))
    return group.memberIds.map(userId => {
      const member = userOf(visit, userId)
      // `id` joins group and member: group 12 and user 345 give 120345. It stays unique as long as
      // user ids are below 10,000.
      return {
        id: group.id * 10_000 + userId,
        userId,
        ...namesOf(member),
        remark: remarks.get(userId) || null,
        headPortrait: member.headPortrait,
        chadian: member.handicap,
        creator: group.creatorId === userId ? 1 : 0,
        groupOwner: group.ownerId === userId ? 1 : 0,
        isSelf: userId === me.id,
      }
    })
  },
  'user/centre/getUserGroupInfo': ({ id }, visit) => {
    const me = needUser(visit)
    const group = ownGroup(visit, id)
    group.unseen = group.unseen.filter(userId => userId !== me.id)
    // Empty `logo` and `covers` go out as null. Creator and owner are looked up among all users,
    // since the creator may have left the group. The gallery holds the first nine pictures;
    // `getGroupGallery` pages through them all.
    return {
      id: group.id,
      groupName: group.name,
      num: group.memberIds.length,
      isShow: false,
      logo: group.logo || null,
      showPic: group.covers.join() || null,
      groupInform: group.notice,
      label: group.labels,
      creator: group.creatorId,
      groupOwner: group.ownerId,
      creatorName: userOf(visit, group.creatorId).name,
      groupOwnerName: userOf(visit, group.ownerId).name,
      gallery: group.photos.slice(0, 9).map(one => photo(visit, one)),
    }
  },
  'user/centre/addUserGroup': ({ id, name, logo, showPic, groupInform, groupOwner }, visit) => {
    const me = needUser(visit)
    // A missing name means no change when a group is edited, while a blank one is refused.
    if (name !== undefined && !name.trim()) refuse('请输入群组名称')
    if (name && name.length > 20) refuse('群组名称不能超过20个字')
    // Without an id a new group is made, and only the name is used.
    if (!id) {
      visit.world.friends.addGroup(name ?? refuse('请输入群组名称'), me.id)
      return null
    }
    const group = ownGroup(visit, id)
    // The notice and the handing over of the group are for the owner; name, logo and covers may be
    // changed by each member.
    const ownerOnly = groupInform !== undefined || groupOwner !== undefined
    if (ownerOnly && group.ownerId !== me.id) refuse('只有群主可以操作')
    if (groupOwner !== undefined) {
      if (!group.memberIds.includes(Number(groupOwner))) refuse('新群主必须是群组成员')
      group.ownerId = Number(groupOwner)
    }
    // `??` keeps the old value only where a field is missing, so empty text clears the logo or the
    // notice, and an empty `showPic` leaves no covers.
    group.name = name ?? group.name
    group.logo = logo ?? group.logo
    group.notice = groupInform ?? group.notice
    group.covers = showPic?.split(',').filter(Boolean) ?? group.covers
    return null
  },
  'user/centre/addUserGroupMember': ({ groupId, userId, isType }, visit) => {
    const me = needUser(visit)
    // Not `ownGroup`, because somebody who accepts an invitation is not a member yet.
    const group = groupOf(visit, groupId)
    const { id, name } = userOf(visit, userId)
    const isMember = group.memberIds.includes(id)
    if (Number(isType) === 1) {
      // Members may take themselves out; removing somebody else needs the owner or the creator.
      if (id !== me.id && ![group.ownerId, group.creatorId].includes(me.id)) refuse('只有群主可以移除成员')
      if (!isMember) refuse(`${name}已不在群组中`)
      // The owner can go only as the last member, so a group with people in it keeps an owner
      // among them.
      if (id === group.ownerId && group.memberIds.length > 1) refuse('请先转让群主身份')
      visit.world.friends.leave(group, id)
      return null
    }
    // An invitation lets somebody join; only members bring others along.
    if (id !== me.id) ownGroup(visit, groupId)
    if (isMember) refuse(`${name}已在群组中`)
    group.memberIds.push(id)
    return null
  },
  'user/centre/getGroupGallery': (ask, visit) => {
    const page = paged(ownGroup(visit, ask.id).photos, ask)
    return { ...page, list: page.list.map(one => photo(visit, one)) }
  },
  'user/centre/addGroupPhoto': ({ groupId, showPic }, visit) => {
    const group = ownGroup(visit, groupId)
    // An empty picture is refused while the arguments are worked out, before `addPhoto` runs.
    visit.world.friends.addPhoto(group, needUser(visit).id, showPic || refuse('请选择图片'))
    return null
  },
  'user/centre/deleteGroupPhoto': ({ id }, visit) => {
    const me = needUser(visit)
    const isIt = (one: Group['photos'][number]) => one.id === Number(id)
    // The ask names only the picture, so its group is found by searching them all. Whoever added
    // the picture may delete it; being the group's owner is not enough.
    const group = visit.world.friends.groups.find(({ photos }) => photos.some(isIt)) ?? refuse('图片已删除')
    if (group.photos.find(isIt)?.userId !== me.id) refuse('只能删除自己添加的图片')
    group.photos = group.photos.filter(one => !isIt(one))
    return null
  },
  'user/centre/getLinkManList_other': (ask, visit) => {
    const me = needUser(visit)
    // One entry per player and game in state 2 that the user took part in. Repeats are kept on
    // purpose, as they are counted below: three shared games put a partner's id in three times,
    // for a `sum` of 3.
    const played = visit.world.games.all
      .filter(({ state, players }) => state === 2 && players.some(({ userId }) => userId === me.id))
      .flatMap(({ players }) => players.map(({ userId }) => userId))
    const partners = visit.world.users
      .filter(user => user !== me && played.includes(user.id))
      .map(user => {
        const { id, headPortrait, handicap } = user
        const sum = played.filter(userId => userId === id).length
        return { userId: id, ...namesOf(user), headPortrait, chadian: handicap, sum }
      })
    // Sort 1 puts the lowest handicap first, and `Infinity` sends those without one to the end.
    // Two of them give NaN, which the sort treats as equal. Any other value puts the most shared
    // games first.
    partners.sort((a, b) =>
      Number(ask.sort) === 1 ? (a.chadian ?? Infinity) - (b.chadian ?? Infinity) : b.sum - a.sum,
    )
    return paged(partners, ask)
  },
  'user/centre/addHistoryUser': ({ id }, visit) => {
    visit.world.friends.join(needUser(visit), userOf(visit, id))
    return null
  },
  'search/golf/updateGolfOrderPlayer': ({ id }, visit) => {
    const me = needUser(visit)
    const player = userOf(visit, id)
    // Only somebody added by name can be replaced; a user with a phone or mailbox keeps their
    // places.
    if (player.phone || player.mailbox) refuse('该球友已注册，无需再次邀请')
    // The same person may have been entered in several orders, so the shares of all orders are
    // searched.
    const places = visit.world.golfOrders.all.flatMap(({ shares }) => shares)
    for (const share of places.filter(({ userId }) => userId === player.id)) {
      // Changes the stored share itself: the four fields about the person are replaced and its
      // other fields stay as they are.
      Object.assign(share, { userId: me.id, name: me.name, realName: me.realName, headPortrait: me.headPortrait })
    }
    return null
  },
}
