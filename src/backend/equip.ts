import type { PageResult } from '.'

/** "#铁杆推荐#", with its picture and how many write about it. */
export interface Topic {
  gambit: string
  showPic?: string | null
  num?: number | null
}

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
  gambit?: Topic[] | null
  /** Pictures and films, joined by ",". */
  pic?: string | null
  /** The club that is rated, if there is one: its kind as `rules/clubs.ts` lists it, its picture, brand and model. */
  equipId?: number | null
  type?: number | string | null
  equipInfoName?: string | null
  showPic?: string | null
  brand?: string | null
  model?: string | null
  /** Stars, up to 5. */
  rating?: number | null
  readNum?: number | null
  /** Above 0 when who asks likes it. */
  isLike?: number | null
  likeNum?: number | null
}

export interface NewEvaluation {
  title: string
  content: string
  pic: string
  gambit: Topic[]
  /** The rated club; 0 without one. */
  equipInfoId: number
  rating: number
  type: 1
}

export interface EquipCalls {
  /** Of everybody, of one user or of one shop. `sort`, 0 to 4, is the backend's own choice of an order. */
  'user/equip/getEquipEvaluationList': {
    ask: { userId?: number | string; shopId?: number | string; sort?: number; pageNum?: number; pageSize?: number }
    answer: PageResult<EquipEvaluation>
  }
  'user/equip/getEquipEvaluationInfo': { ask: { id: number | string }; answer: EquipEvaluation }
  /** Whether the user may write one. */
  'user/equip/getUserIsEvaluating': { ask: object; answer: boolean }
  'user/equip/addEquipEvaluating': { ask: NewEvaluation; answer: null }
  'user/equip/deleteEquipEvaluating': { ask: { id: number }; answer: null }
  /** `likeNum`: 0 likes it, 1 takes the like back. */
  'user/equip/updateEvaluationLikeNum': { ask: { id: number; likeNum: 0 | 1 }; answer: null }
  /** Topics whose text holds `dto`, which begins with "#"; the most discussed ones without it. */
  'user/equip/getGambitAssociate': { ask: { dto: string; pageNum: number }; answer: PageResult<Topic> }
}
