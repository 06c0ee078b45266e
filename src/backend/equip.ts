import type { PageResult } from '.'

/** What a golfer thinks of his clubs, or of anything around golf. */
export interface EquipEvaluation {
  id: number
  userId: number
  userName?: string | null
  headPortrait?: string | null
  /** The author's shop. */
  shopId?: number | null
  /** "yyyy-MM-dd HH:mm:ss" */
  addTime?: string | null
  title?: string | null
  /** HTML */
  content?: string | null
  /** Topics */
  gambit?: { gambit: string; showPic?: string | null }[] | null
  /** Pictures and films, joined by ",". */
  pic?: string | null
  /** The club that is rated, if there is one, with its picture, name, brand and model. */
  equipId?: number | null
  showPic?: string | null
  equiTitle?: string | null
  brand?: string | null
  model?: string | null
  /** Stars, up to 5. */
  rating?: number | null
  readNum?: number | null
  /** Above 0 when who asks likes it. */
  isLike?: number | null
  likeNum?: number | null
}

export interface EquipCalls {
  /** The newest first, of everybody, one user or one shop. */
  'user/equip/getEquipEvaluationList': {
    ask: { userId?: number | string; shopId?: number | string; pageNum?: number; pageSize?: number; sort?: number }
    answer: PageResult<EquipEvaluation>
  }
  /** `likeNum`: 0 likes it, 1 takes the like back. */
  'user/equip/updateEvaluationLikeNum': { ask: { id: number; likeNum: 0 | 1 }; answer: null }
}
