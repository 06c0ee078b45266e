import type { PkCalls } from '@/backend/pk'
import { needUser, refuse, type Answers, type Visit } from '../answer'

const gameOf = (visit: Visit, matchCode: string) => {
  const me = needUser(visit)
  const game = visit.world.games.find(matchCode)
  if (game.ownerId !== me.id && !game.players.some(({ userId }) => userId === me.id))
    refuse('您不在这个球局中，不能修改')
  return game
}

export const pk: Answers<PkCalls> = {
  'search/golf/pk/getGolfPkSave': ({ matchCode, holesOrder, ...rules }, visit) => {
    const game = gameOf(visit, matchCode)
    if (holesOrder) {
      const order = holesOrder.split(',').map(Number)
      // An order for other nines than those of the game would lose holes.
      if (order.toSorted((a, b) => a - b).join() !== game.order.toSorted((a, b) => a - b).join()) refuse('球洞顺序有误')
      game.order = order
    }
    for (const [name, value] of Object.entries(rules)) if (value !== undefined) game.pk[name] = value
    return null
  },
  'search/golf/pk/updateHolePm': ({ matchCode, hole1, hole2 }, visit) => {
    const game = gameOf(visit, matchCode)
    const [one, other] = [hole1, hole2].map(hole => game.order.indexOf(Number(hole)))
    if (one < 0 || other < 0) refuse('没有这个球洞')
    ;[game.order[one], game.order[other]] = [game.order[other], game.order[one]]
    return null
  },
}
