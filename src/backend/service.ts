import type { PageResult } from '.'

/** A message between the user and customer service. */
export interface KefuMessage {
  /** Grows from message to message. */
  id: number
  /** "text", "image" or "miniprogrampage", a card that opens a page of the app. */
  msgType: string
  /** The text; of a card "发送页面： " and the page as JSON, with its options as JSON inside. */
  content?: string | null
  picUrl?: string | null
  /** "yyyy-MM-dd HH:mm:ss" */
  addTime?: string | null
  /** Who of the service wrote it; empty on the user's own. */
  adminName?: string | null
  /** The user's. */
  headPortrait?: string | null
}

export interface ServiceCalls {
  /** The newest message comes first. */
  'search/kefu/msgDialogueList': { ask: { pageNum: number; pageSize: number }; answer: PageResult<KefuMessage> }
  /** A text, or the address of a picture that has been uploaded. */
  'search/kefu/msgSend': { ask: { content: string } | { picUrl: string }; answer: null }
}
