import type { EquipEvaluation } from '@/backend/equip'
import { timeLabel } from '@/rules/dateLabel'
import { picturesIn, plainText } from '@/rules/entities'

/** Where a card stands: among everybody's, in a shop, or on the page of its author, where all is as he wrote it. */
export type CardPlace = 'feed' | 'shop' | 'author'

/** At most `most` characters, the last three of which are dots when something is left out. */
function cut(text: string, most: number) {
  const letters = [...text]
  return letters.length > most ? letters.slice(0, most - 3).join('') + '...' : text
}

/** Uploaded pictures and films. */
export const uploadsOf = ({ pic }: Pick<EquipEvaluation, 'pic'>) => (pic ?? '').split(',').filter(Boolean)

/** "2024年05月03日" */
const wholeDate = (time: string) => time.slice(0, 10).replace(/^(\d+)-(\d+)-(\d+)$/, '$1年$2月$3日')

/** What a card shows of a record; `text` is plain words. */
export function cardOf(item: EquipEvaluation, place: CardPlace, now = new Date()) {
  const time = item.addTime ?? ''
  const title = item.title ?? ''
  const html = item.content ?? ''
  return {
    date: place === 'feed' ? timeLabel(time, '', now) : place === 'shop' ? wholeDate(time) : time,
    title: place === 'feed' ? cut(title, 30) : title,
    text: cut(plainText(html), 80),
    media: [...uploadsOf(item), ...(place === 'author' ? [] : picturesIn(html))],
  }
}
