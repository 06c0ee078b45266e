import type { ArticleCard } from '@/backend/news'
import { openPage } from './openPage'

/** Opens an article (type 1) or a film (2) about club culture. */
export function openClubNews({ id, type }: Pick<ArticleCard, 'id' | 'type'>) {
  if ([1, 2].includes(Number(type))) openPage('/packageScore/pages/clubNews/clubNews', { id, type })
}
