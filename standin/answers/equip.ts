/*
 * Answers the calls for equipment reviews: listing, reading, writing, deleting and liking them. A
 * stored evaluation holds only the ids of its author and shop; `shown` looks both up at each read,
 * so their current names appear. Handlers that work on one evaluation get it from `find`, which
 * refuses an id that is gone.
 */
import type { EquipCalls, EquipEvaluation } from '@/backend/equip'
import { needUser, paged, refuse, type Answers, type Visit } from '../answer'
import type { Evaluation } from '../world/evaluations'

const find = ({ world }: Visit, id: number | string) =>
  world.evaluations.all.find(one => one.id === Number(id)) ?? refuse('该评测已删除')

/**
 * A shop's name goes before the author's, while the portrait is the author's in either case.
 * Without a club, `equipId` is null and the other club fields are undefined. `isLike` is 0 for a
 * visitor who is not logged in.
 */
function shown({ world, user }: Visit, evaluation: Evaluation): EquipEvaluation {
  const { id, userId, shopId, time, title, content, topics, pictures, club, rating, readers, likes } = evaluation
  const author = world.users.find(one => one.id === userId)
  const shop = world.shops.find(one => one.id === shopId)
  return {
    id,
    userId,
    userName: shop?.name ?? author?.name,
    headPortrait: author?.headPortrait,
    shopId,
    addTime: time,
    title,
    content,
    gambit: topics,
    pic: pictures.join(),
    equipId: club?.id ?? null,
    type: club?.type,
    equipInfoName: club?.name,
    showPic: club?.picture,
    brand: club?.brand,
    model: club?.model,
    rating,
    readNum: readers,
    isLike: user && likes.includes(user.id) ? 1 : 0,
    likeNum: likes.length,
  }
}

export const equip: Answers<EquipCalls> = {
  // The newest first in every order, so that writers find their own.
  'user/equip/getEquipEvaluationList': (ask, visit) => {
    const { userId, shopId } = ask
    // A missing or empty filter lets everything through; if both are given, both must match.
    const found = visit.world.evaluations.all.filter(
      one => (!userId || one.userId === Number(userId)) && (!shopId || one.shopId === Number(shopId)),
    )
    const page = paged(found, ask)
    return { ...page, list: page.list.map(one => shown(visit, one)) }
  },
  'user/equip/getEquipEvaluationInfo': ({ id }, visit) => {
    const evaluation = find(visit, id)
    // Every call counts, repeats and the author's own included. Counting comes before `shown`, so
    // the reply already has this reading in it: 4 stored readers go out as 5.
    evaluation.readers++
    return shown(visit, evaluation)
  },

  // Whoever has booked before.
  'user/equip/getUserIsEvaluating': (_ask, { user }) => Boolean(user?.paid),
  'user/equip/addEquipEvaluating': (ask, visit) => {
    const { id: userId } = needUser(visit)
    const { title, content, pic, gambit, equipInfoId, rating } = ask
    if (!title || !content) refuse('请填写标题和内容')
    const { bags, evaluations, shops } = visit.world
    const own = bags.clubs.find(({ id }) => id === Number(equipInfoId))
    // A review may do without a club: an id that is empty, 0 or not a number passes, and `club` is
    // then stored as undefined.
    if (Number(equipInfoId) && !own) refuse('球杆不存在')
    // The club's details are copied into the review, so it keeps them when the club is changed
    // later. `filter(Boolean)` drops the empty entry that splitting an empty `pic` leaves.
    evaluations.add({
      userId,
      shopId: shops.find(({ merchantId, ownerId }) => merchantId && ownerId === userId)?.id ?? null,
      time: `${visit.today} ${visit.now.toTimeString().slice(0, 8)}`,
      title,
      content,
      topics: gambit,
      pictures: pic.split(',').filter(Boolean),
      club: own && {
        id: own.id,
        type: Number(own.type),
        name: own.name,
        brand: own.brand ?? '',
        model: own.model ?? '',
        picture: own.brandLogo ?? '',
      },
      rating,
    })
    return null
  },
  'user/equip/deleteEquipEvaluating': ({ id }, visit) => {
    const evaluation = find(visit, id)
    if (evaluation.userId !== needUser(visit).id) refuse('只能删除自己的评测')
    visit.world.evaluations.remove(evaluation)
    return null
  },
  'user/equip/updateEvaluationLikeNum': ({ id, likeNum }, visit) => {
    const me = needUser(visit)
    const evaluation = find(visit, id)
    const others = evaluation.likes.filter(userId => userId !== me.id)
    // A `likeNum` of 1 takes the like away, any other value sets it. The user's id has been
    // filtered out first in either case, so a repeated like counts once: 7 liking [4, 7] again
    // leaves [4, 7].
    evaluation.likes = Number(likeNum) === 1 ? others : [...others, me.id]
    return null
  },

  'user/equip/getGambitAssociate': ({ dto, pageNum }, { world }) => {
    // One leading # is dropped before the search. What remains may be empty, and then every topic
    // matches.
    const found = world.evaluations.topics.filter(({ gambit }) => gambit.includes(dto.replace(/^#/, '')))
    return paged(found, { pageNum })
  },
}
