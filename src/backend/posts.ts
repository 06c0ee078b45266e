import type { PageResult } from '.'

/** A golfer as others see him. */
export interface GolferInfo {
  headPortrait?: string | null
  name?: string | null
  gradeName?: string | null
  /** Handicap; below 0 for the best. */
  chaDian?: number | string | null
  /** "80后" */
  generation?: string | null
  constellation?: string | null
  city?: string | null
  /** Joined by ",". */
  interest?: string | null
  /** JSON of the courses: [{ id, name }] */
  oftenGolf?: string | null
}

export interface PostComment {
  id: number
  userName?: string | null
  content?: string | null
  /** 1: written by who asks. */
  userSelf?: number | null
}

export interface PostMedia {
  type: 'image' | 'video'
  url: string
}

export interface UserPost {
  id: number
  title?: string | null
  /** JSON of a list of PostMedia. */
  urls?: string | null
  dayTime?: string | null
  giveCount?: number | null
  /** Above 0 when who asks likes it; the like's id is then `userGiveId`. */
  giveUserSelf?: number | null
  userGiveId?: number | string | null
  commentCount?: number | null
  userDynamicsCommentVOS?: PostComment[] | null
}

/** What golfers tell about themselves. */
export interface PostCalls {
  'user/centre/getUserInfo': { ask: { id: number | string }; answer: GolferInfo }
  /** `dto` is whose posts. */
  'user/dynamics/list': { ask: { pageNum: number; dto: number | string }; answer: PageResult<UserPost> }
  /** Adds a post, or deletes the one with this id. */
  'user/dynamics/addOrDel': { ask: { id: number } | { title: string; urls?: string }; answer: null }
  /** Without `id` it adds a comment (type 1) or a like (2), with it that one goes. */
  'user/dynamics/addOrDelLog': {
    ask: { id: number | string; dynamicsId: number | null; type: 1 | 2; content: string | null }
    answer: null
  }
}
