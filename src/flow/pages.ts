/** A page on the stack, as the runtime gives it. */
export interface OpenedPage {
  route: string
  options: PageQuery
  /** The page object: its data and methods. */
  $vm: Record<string, unknown>
}

export const openedPages = () => getCurrentPages() as unknown as OpenedPage[]
export const topPage = (): OpenedPage | undefined => openedPages().at(-1)
export const pageBelow = (): OpenedPage | undefined => openedPages().at(-2)
