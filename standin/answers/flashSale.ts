/*
 * Answers the two calls about flash sales: the paged list and the page of one deal. `isFlashSale`
 * decides in both which packages count, and `saleInfo` gives both the same prices, stock and
 * stage, worked out for the time of the visit.
 */
import type { FlashSaleCalls, SeckillInfo } from '@/backend/flashSale'
import { paged, refuse, type Answers, type Visit } from '../answer'
import { explanation, flashEndText, saleStage, type Package } from '../world/packages'
import { sharesLeft, sharesSold } from '../world/packageSales'
import { isIn, regionTree } from '../world/places'
import { buyers } from './setMeal'

/** Groups have a page of their own. */
export const isFlashSale = ({ flashPrice, groupSize }: Package) => flashPrice > 0 && !groupSize

/**
 * Sales, stock and stage are all taken at the same `now`, so that they belong to one moment.
 */
const saleInfo = (deal: Package, { world, now }: Visit): SeckillInfo => ({
  id: deal.id,
  name: deal.name,
  showPic: deal.pictures[0],
  priceSpike: deal.flashPrice,
  originalPrice: deal.marketPrice,
  sales: sharesSold(deal, world, now),
  stock: sharesLeft(deal, world, now),
  endTime: flashEndText(deal),
  isEnd: saleStage(deal, now),
})

export const flashSale: Answers<FlashSaleCalls> = {
  'search/index/seckill': (ask, visit) => {
    // A missing or unknown `regionId` leaves this undefined, and the list then covers all regions.
    const region = regionTree().find(({ id }) => id === Number(ask.regionId))
    const found = visit.world.packages.filter(deal => isFlashSale(deal) && (!region || isIn(deal, region.name)))
    const cards = found.map(deal => ({
      ...saleInfo(deal, visit),
      seckillSort: saleStage(deal, visit.now) === 1 ? 0 : deal.refund ? 2 : 1,
      isNewSetmeal: deal.id > 800 ? 1 : 0,
      ...(ask.showUser ? { userHitNum: deal.wanted, userHeadPortraitList: buyers(visit, deal) } : {}),
    }))
    // Highest `seckillSort` first: refundable deals (2), then the others (1), and those in stage 1
    // (0) last. The sort is stable, so deals of equal rank keep the order of the world's packages.
    return paged(
      cards.sort((a, b) => b.seckillSort - a.seckillSort),
      ask,
    )
  },
  'search/setMeal/getSeckillInfo': ({ id }, visit) => {
    const { packages } = visit.world
    // The list's own test is repeated here, so the id of an ordinary or group package is refused
    // like an unknown one.
    const deal = packages.find(deal => deal.id === Number(id) && isFlashSale(deal)) ?? refuse('该秒杀已下架')
    const [use, ...pictures] = [explanation(deal), ...deal.pictures]
    // `setMealVOS` offers up to six other packages of the same province, limited to type 1 with
    // rounds and a price.
    return {
      ...saleInfo(deal, visit),
      slideshow: pictures,
      isEgg: deal.refund ? 1 : 0,
      explainTitle: '套餐包含',
      explainSpace: 1,
      explain: `<p>${deal.includes.join('；')}。</p><p>不含${deal.excludes.join('、')}。</p>`,
      useExplainTitle: '使用说明',
      useExplainSpace: 1,
      useExplain: use,
      setMealVOS: packages
        .filter(other => other.type === 1 && other.rounds > 0 && other.price > 0 && other.province === deal.province)
        .filter(other => other !== deal)
        .slice(0, 6)
        .map(({ id, name, pictures, price }) => ({
          setMealId: id,
          setMealName: name,
          showPic: pictures[0],
          price,
        })),
    }
  },
}
