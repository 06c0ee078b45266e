import type { NewsCalls } from '@/backend/news'
import { paged, type Answers } from '../answer'
import { news as articles } from '../world/news'

export const news: Answers<NewsCalls> = {
  'search/news/list': (ask, { today }) =>
    paged(
      articles(today).filter(({ title }) => title.includes(ask.key ?? '')),
      ask,
    ),
}
