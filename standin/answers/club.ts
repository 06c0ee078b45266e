/*
 * Serves the club's articles: a list searchable by title, single articles in full, and all
 * articles of one topic, each with its neighbours.
 */
import type { ClubCalls, ClubDetail, ClubItem } from '@/backend/club'
import { paged, Refusal, type Answers } from '../answer'
import type { World } from '../world'
import type { ClubArticle } from '../world/club'

/**
 * Lists leave out content, textIn and mp4Url; the underscored names exist only to keep those
 * fields out of the rest.
 */
const listed = ({ content: _content, textIn: _textIn, mp4Url: _mp4Url, ...item }: ClubArticle): ClubItem => item

/** Others of the same topic go with an article. */
const told = (world: World, article: ClubArticle): ClubDetail => ({
  ...article,
  addTime: article.clubTime,
  sharePic: article.bigPic,
  clubList: world.clubArticles
    .filter(({ id, modelSort }) => id !== article.id && modelSort === article.modelSort)
    .map(listed),
})

export const club: Answers<ClubCalls> = {
  'search/club/list': (ask, { world }) =>
    paged(world.clubArticles.filter(({ title }) => title.includes(ask.key ?? '')).map(listed), ask),
  'search/club/detail': ({ id }, { world }) => {
    const article = world.clubArticles.find(one => one.id === Number(id))
    if (!article) throw new Refusal('这篇文章已经下架')
    // Counted on the stored article before the answer is built, so the reply includes this
    // reading, and a missing count starts at 1.
    article.hit = (article.hit ?? 0) + 1
    return told(world, article)
  },
  'search/club/getModelSort': ({ modelSort }, { world }) =>
    paged(
      world.clubArticles.filter(article => article.modelSort === modelSort).map(article => told(world, article)),
      {},
    ),
}
