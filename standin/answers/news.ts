import type { NewsCalls } from '@/backend/news'
import { paged, Refusal, type Answers } from '../answer'
import { news as articles } from '../world/news'

export const news: Answers<NewsCalls> = {
  'search/news/list': (ask, { today }) =>
    paged(
      articles(today).filter(({ title }) => title.includes(ask.key ?? '')),
      ask,
    ),
  'search/news/detail': ({ id }, { today }) => {
    const article = articles(today).find(one => one.id === Number(id))
    if (!article) throw new Refusal('这篇资讯已经下架')
    return article
  },
}
