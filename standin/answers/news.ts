/*
 * Searches news by title and returns one article with its linked package and four more articles,
 * at 1, 2, 5 and 8 places further on.
 */
import type { NewsCalls, NewsItem } from '@/backend/news'
import { paged, Refusal, type Answers } from '../answer'
import type { Article } from '../world/news'
import { turn } from '../world/seed'

/**
 * Drops the body and the package link, which list entries do not carry.
 */
export const listed = ({ content: _content, textIn: _textIn, packageId: _packageId, ...item }: Article): NewsItem =>
  item

export const news: Answers<NewsCalls> = {
  'search/news/list': (ask, { world }) =>
    paged(world.news.filter(({ title }) => title.includes(ask.key ?? '')).map(listed), ask),
  'search/news/detail': ({ id }, { world }) => {
    const index = world.news.findIndex(one => one.id === Number(id))
    const article = world.news[index]
    // An unknown id gives index -1, hence no article.
    if (!article) throw new Refusal('这篇资讯已经下架')
    // Counted on the stored article before it is copied, so the answer includes this view.
    article.hit = (article.hit ?? 0) + 1
    const deal = world.packages.find(one => one.id === article.packageId)
    return {
      ...article,
      addTime: article.newsTime,
      videoWidth: article.type === 3 ? 1280 : null,
      videoHeight: article.type === 3 ? 720 : null,
      sharePic: article.bigPic,
      setmealId: deal?.id,
      setmealTitle: deal?.name,
      setmealPicUrl: deal?.pictures[0],
      realPrice: deal?.price,
      referencePrice: deal?.marketPrice,
      newsList: [1, 2, 5, 8].map(step => listed(turn(world.news, index + step))),
    }
  },
}
