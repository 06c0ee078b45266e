import type { TripCardCalls } from '@/backend/tripCard'
import { addDays } from '@/rules/days'
import { needUser, Refusal, type Answers } from '../answer'

export const tripCard: Answers<TripCardCalls> = {
  'search/tripCard/list': ({ productChk, productType, productId }, visit) => {
    const own = visit.world.tripCards.filter(({ userId }) => userId === needUser(visit).id)
    return own
      .filter(
        ({ products }) =>
          productChk === undefined ||
          (productChk === 0) ===
            products.some(({ type, id }) => type === Number(productType) && id === Number(productId)),
      )
      .map(card => ({
        id: card.id,
        title: card.title,
        showPic: card.picture,
        province: card.province,
        dayNum: card.days,
        productNum: card.products.length,
        firstDate: card.firstDate,
        lastDate: card.firstDate && addDays(card.firstDate, card.days - 1),
      }))
  },
  'search/tripCard/addProduct': ({ tripCardId, productType, productId, ...ask }, visit) => {
    const { tripCards, courses, packages, hotels } = visit.world
    const userId = needUser(visit).id
    const places: { id: number; city: string }[] = [courses, packages, hotels][Number(productType) - 1] ?? []
    const city = ask.city ?? places.find(({ id }) => id === Number(productId))?.city ?? ''
    const product = { type: Number(productType), id: Number(productId), city }
    if (!tripCardId) {
      const id = Math.max(600, ...tripCards.map(card => card.id)) + 1
      const province = courses.find(course => course.city === city)?.province ?? ''
      const picture = `/files/photos/hills-morning-${id}.png`
      tripCards.unshift({
        id,
        userId,
        title: `${city}之行`,
        picture,
        province,
        days: 1,
        firstDate: '',
        products: [product],
      })
      return null
    }
    const card = tripCards.find(({ id }) => id === Number(tripCardId))
    if (card?.userId !== userId) throw new Refusal('没有找到这个行程')
    card.products.push(product)
    return null
  },
}
