import type { GuideTab, ScenicSpotModule } from '@/backend/destinations'
import { readList } from '@/flow/openPage'

/** What the guide of a sight consists of; chapters without a text are left out. */
export function chaptersOf(guide: { type?: number | null; content?: string | null } | null): GuideTab[] {
  if (!guide || Number(guide.type) !== 0) return []
  return readList<GuideTab>(guide.content).filter(({ name, content }) => name && content)
}

export interface GuideLine {
  /** 1 and 2: headings. */
  type: 0 | 1 | 2
  text: string
}

/** Headings stand between "<h3>" or "<h4>" and their ends. */
export const guideLines = ({ content }: GuideTab): GuideLine[] =>
  (content ?? '').split('\n').map(line => {
    const type = line.includes('h3') ? 1 : line.includes('h4') ? 2 : 0
    return { type, text: type ? line.replace(/<h[34]>/, '').replace(/<\/h[34]>/, '') : line }
  })

/** The overview; other kinds of modules show nothing. */
export const modulesOf = (diaContent: string | null | undefined) =>
  readList<ScenicSpotModule>(diaContent).filter(({ modType }) => ['anchor', 'item', 'table'].includes(modType))
