import type { EquipCalls } from '@/backend/equip'
import { needUser, paged, refuse, type Answers } from '../answer'

export const equip: Answers<EquipCalls> = {
  'user/equip/getEquipEvaluationList': (ask, { world, user }) => {
    const page = paged(
      world.evaluations.filter(
        ({ userId, shopId }) =>
          (!ask.userId || userId === Number(ask.userId)) && (!ask.shopId || shopId === Number(ask.shopId)),
      ),
      ask,
    )
    const list = page.list.map(
      ({ id, userId, shopId, time, title, content, topics, pictures, club, readers, likes }) => {
        const author = world.users.find(one => one.id === userId)
        const shop = world.shops.find(one => one.id === shopId)
        return {
          id,
          userId,
          userName: shop?.name ?? author?.name,
          headPortrait: author?.headPortrait,
          shopId: shopId ?? null,
          addTime: time,
          title,
          content,
          gambit: topics.map(gambit => ({ gambit, showPic: null })),
          pic: pictures.map(name => `/files/photos/${name}.png`).join(),
          equipId: club?.id ?? null,
          showPic: null,
          equiTitle: club?.title,
          brand: club?.brand,
          model: club?.model,
          rating: club?.rating,
          readNum: readers,
          isLike: user && likes.includes(user.id) ? 1 : 0,
          likeNum: likes.length,
        }
      },
    )
    return { ...page, list }
  },
  'user/equip/updateEvaluationLikeNum': ({ id, likeNum }, visit) => {
    const me = needUser(visit)
    const evaluation = visit.world.evaluations.find(one => one.id === Number(id)) ?? refuse('该评测已删除')
    const others = evaluation.likes.filter(userId => userId !== me.id)
    evaluation.likes = Number(likeNum) === 1 ? others : [...others, me.id]
    return null
  },
}
