import type { PageResult, RecordsPage } from '.'
import type { VenueCard } from './golf'

export interface CollegeInfo {
  collegeId: number
  title: string
  /** Logo. */
  collegeShow?: string | null
  /** Pictures, joined by "|". */
  slideshows?: string | null
  /** 1: the user follows it. */
  isCollect?: number | null
  collectNum?: number | null
  publishNum?: number | null
  likeNum?: number | null
  /** `isShowTitle` 1: the title is shown. `detail` is HTML. */
  details?: { title?: string | null; isShowTitle?: number | null; detail?: string | null }[] | null
  children?: CollegeBranch[] | null
  phone?: string | null
}

export interface CollegeBranch {
  collegeId: number
  name: string
  logo?: string | null
  isCollected?: number | null
}

/** A college or venue of a city, with what its merchant offers. */
export type CollegeCard = Omit<VenueCard, 'qcDistance'> & {
  /** km from the user. */
  distance?: number | null
}

/** A college that has been searched for. */
export interface FoundCollege {
  id: number
  name: string
  showPic?: string | null
  classCount?: number | null
  coachCount?: number | null
  province?: string | null
  city?: string | null
  isCollect?: number | null
}

export interface CollegeClass {
  id: number
  /** 1 a series of lessons, 2 a single class. */
  type: number
  title: string
  subheading?: string | null
  logo?: string | null
  /** Cover of a single class without a film. */
  showPic?: string | null
  /** Of a series its picture, of a single class its film. */
  videoHref?: string | null
  /** Joined by "，" for a series, by "," for a single class. */
  label?: string | null
  /** Of a series plain text, of a single class HTML. */
  introduce?: string | null
  readNum?: number | null
  /** Yuan. */
  price?: number | null
  isCollect?: number | null
  collegeId?: number | null
  collegeName?: string | null
  collegeLogo?: string | null
  /** 1: the user follows that college. */
  collegeIsCollect?: number | null
  coachId?: number | null
  coachName?: string | null
  phone?: string | null
  duration?: string | null
  classVideoListVOS?: ClassLesson[] | null
}

export interface ClassLesson {
  title: string
  showPic?: string | null
  /** "mm:ss" */
  duration?: string | null
  /** What to do, each point ended by "。". */
  important?: string | null
  video?: string | null
}

export interface CoachInfo {
  id: number
  name: string
  showPic?: string | null
  /** Pictures, joined by "|". */
  slideshows?: string | null
  /** 0 to 5 stars. */
  level?: number | null
  /** Years of teaching. */
  age?: number | null
  /** What the coach is best at, joined by ",". */
  good?: string | null
  /** HTML */
  brief?: string | null
  phone?: string | null
  isCollect?: number | null
  students?: number | null
  /** Hours taught. */
  time?: number | null
}

/** What a college publishes. */
export interface CollegeArticle {
  id: number
  /** 1 and 4 an article, 2 and 5 a film, 3 a moment. */
  type: number
  title: string
  /** HTML; of a film its address. */
  content?: string | null
  /** Its picture; those of a moment are joined by ",". */
  showPic?: string | null
  /** "yyyy-MM-dd HH:mm:ss" */
  addTime?: string | null
  collegeId?: number | null
  collegeName?: string | null
  /** Of the college. */
  logo?: string | null
  readNum?: number | null
  likeNum?: number | null
  isLike?: boolean | number | null
  isCollect?: number | null
  /** Films: joined by ",". */
  label?: string | null
  phone?: string | null
}

export interface ClassSearch {
  pageNum?: number
  pageSize?: number
  collegeId?: number | string
  keyWord?: string
  isRecommend?: 1
  sort?: number
  /** 3: on offer. */
  state?: number
  filter?: number
}

export interface ArticleSearch {
  pageNum?: number
  collegeId?: number | string
  keyWord?: string
  isRecommend?: 1
  /** 0: published. */
  state?: 0
  /** 1 articles, 2 films. */
  type?: 1 | 2
  /** 0 news, 1 how to play better. */
  moddle?: 0 | 1
}

export interface CoachAppointment {
  coachId: number
  reserveCount: number
  reserveName: string
  reservePhone: string
  reserveRemark?: string
  /** "yyyy-MM-dd HH:mm" */
  reserveTime: string
}

/** -1 none yet, 0 under review, 1 passed, 2 denied. */
export type SettledState = -1 | 0 | 1 | 2

/** Somebody's application to be certified as a club, a coach ... */
export interface UserSettledInfo {
  /** Missing until it has been sent. */
  id?: number | string | null
  /** 1 to 13. */
  type: number
  state: SettledState
  /** Why it was denied. */
  reson?: string | null
  userName?: string | null
  phone?: string | null
  /** From the text message. */
  verificationcode?: string | null
  company?: string | null
  vipCard?: string | null
  /** 0 a man, 1 a woman */
  sex?: number | null
  media?: string | null
  name?: string | null
  /** Pictures, joined by ",". */
  tradingCertificate?: string | null
  tradingCertificates?: string[] | null
}

/** A business that wants to be called about joining the platform. */
export interface BusinessContact {
  company: string
  phone: string
  userName: string
}

type ById<Answer> = { ask: { id: number | string }; answer: Answer }
/** Each of them asks for one page of its own kind. */
type Search<Ask, Item> = { ask: Ask; answer: PageResult<Item> }

export interface CollegeCalls {
  'search/college/getCollegeInfo': ById<CollegeInfo>
  'search/college/list': { ask: { city: string; pageNum: number }; answer: RecordsPage<CollegeCard> }
  'search/college/collgeList': Search<{ keyWord: string; pageNum: number }, FoundCollege>
  'search/college/getCollegeSearch': {
    ask: { keyWord: string; pageSize: number }
    answer: {
      collegeIndexVOS?: { list?: FoundCollege[] | null } | null
      coachIndexVOS?: { list?: CoachInfo[] | null } | null
      classListVOS?: { list?: CollegeClass[] | null } | null
      collegeArticleListVOS?: { list?: CollegeArticle[] | null } | null
    }
  }

  'search/college/getCollegeClassInfo': ById<CollegeClass>
  'search/college/getCollegeClassList': Search<ClassSearch, CollegeClass>
  /** Those that the user has bought. */
  'search/college/getCollegeClassListOrder': Search<
    { page?: number; pageNum?: number; pageSize?: number },
    CollegeClass
  >
  /** The answer is the code of the new order. */
  'search/college/addCollegeClassOrder': ById<string>

  'search/college/getCoachInfo': ById<CoachInfo>
  'search/college/coachList': Search<{ collegeId?: number | string; keyWord?: string; pageNum: number }, CoachInfo>
  'search/college/addCoachReserve': { ask: CoachAppointment; answer: null }

  'search/college/getCollegeArticleInfo': ById<CollegeArticle>
  'search/college/getCollegeArticleList': Search<ArticleSearch, CollegeArticle>
  /** Of the colleges that the user follows. */
  'search/college/getUserCollectCollegeArticle': Search<{ state: 0; pageNum: number }, CollegeArticle>
  'search/college/addArticleLike': ById<null>
  'search/college/deleteArticleLike': ById<null>

  /** Null while the user has not applied. */
  'user/centre/getUserSettledInfo': { ask: object; answer: UserSettledInfo | null }
  'user/centre/verificationCode': { ask: { phone: string }; answer: null }
  'user/centre/addUserSettled': { ask: UserSettledInfo | BusinessContact; answer: null }
  'user/centre/updateUserSettledInfo': { ask: UserSettledInfo; answer: null }
}
