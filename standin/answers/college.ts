/*
 * Answers for the golf colleges: their coaches, classes and articles, the orders for classes and
 * lessons, and applications to be verified. Stored records pass through one builder per kind,
 * which adds what depends on the visitor, such as favourite marks and likes. The keyword searches
 * filter, then build, then cut the list. Purchases and reservations become orders of kind 6 and 7
 * in the shared order list, and the same list later tells which classes are owned and which hours
 * are taken.
 */
import type {
  ArticleSearch,
  ClassSearch,
  CoachInfo,
  CollegeArticle,
  CollegeCalls,
  CollegeClass,
  FoundCollege,
  UserSettledInfo,
} from '@/backend/college'
import { localDate } from '@/rules/days'
import { needUser, paged, Refusal, refuse, type Answers, type Visit } from '../answer'
import type { Coach, College, CollegeClass as Course } from '../world/college'
import type { CollegePost } from '../world/collegePosts'
import { stageOf, timeText } from '../world/orders'
import { distance, isIn } from '../world/places'
import { here, merchantOffers } from './golf'
import { isSentCode, sendCode } from './shell'

/** How long somebody looks at an application. */
const reviewTime = 5000

const find = <T extends { id: number }>(things: T[], id: number | string, msg: string): T =>
  things.find(thing => thing.id === Number(id)) ?? refuse(msg)

/**
 * Classes and articles are built through this lookup, so one whose college is missing makes the
 * whole list refuse, not just its own entry.
 */
export const collegeOf = (id: number, { world }: Visit) => find(world.colleges, id, '没有这所学院')

/** Whether the user has marked it or follows it: 2 a class, 3 a film, 5 a college, 6 a coach. */
const marked = (type: number, id: number, { world, user }: Visit) => (world.favourites.has(user?.id, type, id) ? 1 : 0)

/**
 * A missing or blank keyword becomes an empty string, which every text includes, so nothing is
 * filtered out. The texts are joined with a space, so a keyword may also match across two
 * neighbours.
 */
const says = (keyWord: string | undefined, ...texts: string[]) => texts.join(' ').includes(keyWord?.trim() ?? '')

export function foundCollege(college: College, visit: Visit): FoundCollege {
  const { id, name, picture, province, city } = college
  const own = ({ collegeId }: { collegeId: number }) => collegeId === id
  return {
    id,
    name,
    showPic: picture,
    province,
    city,
    classCount: visit.world.classes.filter(own).length,
    coachCount: visit.world.coaches.filter(own).length,
    isCollect: marked(5, id, visit),
  }
}

/**
 * The three slideshow names end in the coach's id and the picture number: coach 2 gets 21, 22 and
 * 23. Coach 6 has none and gets an empty string.
 */
export const coachInfo = (coach: Coach, visit: Visit): CoachInfo => ({
  id: coach.id,
  name: coach.name,
  showPic: coach.portrait,
  slideshows:
    coach.id === 6 ? '' : [1, 2, 3].map(n => `/files/photos/range-noon-teaching-${coach.id}${n}.png`).join('|'),
  level: coach.level,
  age: coach.years,
  good: coach.good.join(','),
  brief: coach.brief,
  phone: coach.phone,
  students: coach.students,
  time: coach.hours,
  isCollect: marked(6, coach.id, visit),
})

/** A series describes itself in plain words, a single class in HTML. */
export const introduction = ({ isSeries, introduce, logo }: Course) =>
  isSeries ? introduce : `<p>${introduce}</p><p><img src="${logo}" width="900"/></p>`

/**
 * A series is type 1 and a single class type 2, and this decides the form of several fields. For a
 * single class with id 7, 7 % 3 is 1 and there is a film; with id 9 the remainder is 0 and
 * videoHref is empty.
 */
function classInfo(course: Course, visit: Visit): CollegeClass {
  const college = collegeOf(course.collegeId, visit)
  const { isSeries, logo, id } = course
  return {
    id,
    type: isSeries ? 1 : 2,
    title: course.title,
    subheading: course.subheading,
    logo,
    showPic: logo,
    // Every third single class has only its cover.
    videoHref: isSeries ? logo : id % 3 ? `/files/media/class-${id}.mp4` : '',
    label: course.labels.join(isSeries ? '，' : ','),
    introduce: introduction(course),
    readNum: course.learners,
    price: course.price,
    isCollect: marked(2, id, visit),
    collegeId: college.id,
    collegeName: college.name,
    collegeLogo: college.logo,
    collegeIsCollect: marked(5, college.id, visit),
    coachId: course.coachId || null,
    coachName: visit.world.coaches.find(coach => coach.id === course.coachId)?.name ?? '',
    phone: college.phone,
    duration: course.duration,
    classVideoListVOS: course.lessons.map(({ title, duration, points, picture, film }) => {
      return { title, duration, important: points, showPic: picture, video: film }
    }),
  }
}

/**
 * Type 3 shows all its pictures, joined by commas, the other types only the first. Likes are a
 * stored number plus the size of the set of users who liked it: 12 and 3 users give 15.
 */
export function article(post: CollegePost, visit: Visit): CollegeArticle {
  const { id, type, title, content, pictures, addTime, collegeId, reads, likes, likedBy } = post
  const { name, logo, phone } = collegeOf(collegeId, visit)
  return {
    id,
    type,
    title,
    content,
    showPic: type === 3 ? pictures.join(',') : (pictures[0] ?? ''),
    addTime,
    collegeId,
    collegeName: name,
    logo,
    readNum: reads,
    likeNum: likes + likedBy.size,
    isLike: !!visit.user && likedBy.has(visit.user.id),
    isCollect: marked(3, id, visit),
    label: type === 2 ? '录像讲评,一分钟' : '',
    phone,
  }
}

const classes = (visit: Visit, { keyWord, collegeId, isRecommend }: ClassSearch) =>
  visit.world.classes
    .filter(
      course =>
        says(keyWord, course.title, course.subheading, ...course.labels) &&
        (!collegeId || course.collegeId === Number(collegeId)) &&
        (!isRecommend || course.isRecommended),
    )
    .map(course => classInfo(course, visit))

const coaches = (visit: Visit, keyWord?: string, collegeId?: number | string) =>
  visit.world.coaches
    .filter(coach => says(keyWord, coach.name, ...coach.good) && (!collegeId || coach.collegeId === Number(collegeId)))
    .map(coach => coachInfo(coach, visit))

/** The search knows places by their full names. */
const foundColleges = (visit: Visit, keyWord?: string) =>
  visit.world.colleges
    .filter(({ name, city, province }) => says(keyWord, name, city, province))
    .map(college => foundCollege(college, visit))
    .map(({ province, city, ...found }) => ({ ...found, province: `${province}省`, city: `${city}市` }))

function articles(visit: Visit, ask: ArticleSearch) {
  // moddle has three cases: left out it filters nothing, 1 keeps the skill posts, and another
  // value keeps the rest. For posts of type 2 only the title is searched.
  const { keyWord, collegeId, type, moddle, isRecommend } = ask
  return visit.world.collegePosts
    .filter(
      post =>
        says(keyWord, post.title, post.type === 2 ? '' : post.content) &&
        (!collegeId || post.collegeId === Number(collegeId)) &&
        (!type || post.type === Number(type)) &&
        (moddle === undefined || post.isSkill === (Number(moddle) === 1)) &&
        (!isRecommend || post.isRecommended),
    )
    .map(post => article(post, visit))
}

/** Classes that the user has paid for. */
function bought({ world, user }: Visit) {
  const paid = world.orders.all.filter(order => order.kind === 6 && order.userId === user?.id && order.paidAt)
  // A closed order no longer counts, so the class can be bought again.
  return paid.filter(({ closed }) => !closed).map(({ subjectId }) => subjectId)
}

const postOf = (id: number | string, { world }: Visit) => find(world.collegePosts, id, '这条内容已经删除')

/** What an application says now: somebody has looked at it in the meantime. */
function application(visit: Visit) {
  const found = visit.world.applications.get(needUser(visit).id)
  if (!found) return null
  const { sentAt, ...info } = found
  // The decision is worked out on each read and not written back: 4999 ms after sending, the
  // stored state still shows; from 5000 ms on it is 1 or 2, depending on whether a company or a
  // name was given.
  if (visit.now.getTime() - sentAt < reviewTime) return info
  return info.company || info.name
    ? { ...info, state: 1 as const }
    : { ...info, state: 2 as const, reson: '请补充所属单位或认证名称的全称' }
}

export const college: Answers<CollegeCalls> = {
  'search/college/getCollegeInfo': ({ id }, visit) => {
    const found = collegeOf(Number(id), visit)
    const posts = visit.world.collegePosts.filter(({ collegeId }) => collegeId === found.id)
    return {
      collegeId: found.id,
      title: found.name,
      collegeShow: found.logo,
      slideshows: found.pictures.join('|'),
      isCollect: marked(5, found.id, visit),
      collectNum: found.followers + visit.world.favourites.count(5, found.id),
      publishNum: posts.length,
      likeNum: posts.reduce((sum, { likes, likedBy }) => sum + likes + likedBy.size, 0),
      details: found.about.map(([title, text], index) => ({
        title,
        isShowTitle: title ? 1 : 0,
        detail: `<p>${text}</p>${index ? '' : `<p><img src="${found.picture}" width="900"/></p>`}`,
      })),
      children: visit.world.colleges
        .filter(({ parentId }) => parentId === found.id)
        .map(({ id, name, logo }) => ({ collegeId: id, name, logo, isCollected: marked(5, id, visit) })),
      phone: found.phone,
    }
  },
  'search/college/list': (ask, visit) => {
    const { colleges, ranges } = visit.world
    // Only colleges without a parent are listed, followed by the ranges, which get a single
    // picture so that both have the same shape.
    const places = [
      ...colleges.filter(({ parentId }) => !parentId),
      ...ranges.map(range => ({ ...range, picture: range.pictures[0] })),
    ].filter(place => isIn(place, ask.city))
    // Paging comes first, so distances and offers are worked out for the shown page alone; the
    // list isn't sorted by distance.
    const { list, total } = paged(places, ask)
    return {
      records: list.map(place => {
        const { id, name, picture, province, city } = place
        const far = distance(here(ask), place)
        return { id, name, showPic: picture, province, city, distance: far, ...merchantOffers(place, visit) }
      }),
      total,
    }
  },
  'search/college/collgeList': (ask, visit) => paged(foundColleges(visit, ask.keyWord), ask),
  'search/college/getCollegeSearch': ({ keyWord, pageSize }, visit) => {
    const first = <T>(things: T[]) => ({ list: things.slice(0, pageSize || 3) })
    return {
      collegeIndexVOS: first(foundColleges(visit, keyWord)),
      coachIndexVOS: first(coaches(visit, keyWord)),
      classListVOS: first(classes(visit, { keyWord })),
      collegeArticleListVOS: first(articles(visit, { keyWord }).filter(({ type }) => type !== 3)),
    }
  },

  'search/college/getCollegeClassInfo': ({ id }, visit) => {
    const course = find(visit.world.classes, id, '这门课程已经下架')
    // Raised on the stored class before the answer is built, so readNum already counts this visit.
    course.learners++
    return classInfo(course, visit)
  },
  'search/college/getCollegeClassList': (ask, visit) => paged(classes(visit, ask), ask),
  'search/college/getCollegeClassListOrder': (ask, visit) => {
    needUser(visit)
    // A class paid for twice appears once, and the reversal puts later entries of the order list
    // first: 4, 7, 7 becomes 4, 7 and then 7, 4.
    const own = [...new Set(bought(visit))].reverse().map(id => classInfo(find(visit.world.classes, id, ''), visit))
    return paged(own, { ...ask, pageNum: ask.pageNum ?? ask.page })
  },
  'search/college/addCollegeClassOrder': ({ id }, visit) => {
    const user = needUser(visit)
    const course = find(visit.world.classes, id, '这门课程已经下架')
    if (course.isFull) refuse('这一期已经报满，请选择其他课程')
    // Only paid orders that aren't closed count here, so an unpaid one doesn't block a new order.
    if (bought(visit).includes(course.id)) refuse('您已购买过这门课程')
    const madeAt = visit.now.getTime()
    // A free class is paid and confirmed the moment it is ordered, so bought finds it at once. For
    // other classes the spread of false adds no fields.
    const isFree = !course.price
    return visit.world.orders.add({
      kind: 6,
      typeName: '课程订单',
      userId: user.id,
      subjectId: course.id,
      name: course.title,
      picture: course.logo,
      time: timeText(madeAt),
      cents: course.price * 100,
      madeAt,
      contact: { name: user.name, phone: user.phone },
      ...(isFree && { paidAt: madeAt, confirmedAt: madeAt }),
    }).code
  },

  'search/college/getCoachInfo': ({ id }, visit) => coachInfo(find(visit.world.coaches, id, '没有这位教练'), visit),
  'search/college/coachList': (ask, visit) => paged(coaches(visit, ask.keyWord, ask.collegeId), ask),
  'search/college/addCoachReserve': (ask, visit) => {
    const { id: userId } = needUser(visit)
    const coach = find(visit.world.coaches, ask.coachId, '没有这位教练')
    const { reserveTime, reserveCount, reserveName, reservePhone, reserveRemark } = ask
    const start = localDate(reserveTime).getTime()
    const madeAt = visit.now.getTime()
    // The comparison is negated so that a time that gives NaN is refused as well. A start less
    // than ten minutes ago still passes: at 10:09 the 10:00 hour can be taken, at 10:10 it can't.
    if (!(start > madeAt - 10 * 60_000)) throw new Refusal('预约时间已过，请重新选择')
    const { orders } = visit.world
    // Stored times carry the ':00' added below, which the request lacks, so the match is by
    // prefix. Closed reservations free their hour.
    const isTaken = orders.all.some(
      order =>
        order.kind === 7 &&
        order.subjectId === coach.id &&
        order.reserveTime?.startsWith(reserveTime) &&
        stageOf(order, visit.now) !== 'closed',
    )
    if (isTaken) throw new Refusal('这个时间已被预约，请换一个时间')
    // The reservation counts as confirmed ten minutes from now and ends an hour after its start; a
    // missing or zero reserveCount means one person.
    orders.add({
      kind: 7,
      typeName: '教练预约',
      userId,
      subjectId: coach.id,
      name: `${coach.name}教练 一对一`,
      picture: coach.portrait,
      time: reserveTime,
      reserveTime: `${reserveTime}:00`,
      madeAt,
      confirmedAt: madeAt + 10 * 60_000,
      endsAt: start + 60 * 60_000,
      people: Number(reserveCount) || 1,
      contact: { name: reserveName, phone: reservePhone },
      remark: reserveRemark ?? '',
    })
    return null
  },

  'search/college/getCollegeArticleInfo': ({ id }, visit) => {
    const post = postOf(id, visit)
    post.reads++
    return article(post, visit)
  },
  'search/college/getCollegeArticleList': (ask, visit) => paged(articles(visit, ask), ask),
  'search/college/getUserCollectCollegeArticle': (ask, visit) =>
    paged(
      articles(visit, {}).filter(({ collegeId }) => marked(5, collegeId!, visit)),
      ask,
    ),
  'search/college/addArticleLike': ({ id }, visit) => {
    // likedBy is a set, so liking twice counts once.
    postOf(id, visit).likedBy.add(needUser(visit).id)
    return null
  },
  'search/college/deleteArticleLike': ({ id }, visit) => {
    postOf(id, visit).likedBy.delete(needUser(visit).id)
    return null
  },

  'user/centre/getUserSettledInfo': (_ask, visit) => application(visit),
  'user/centre/verificationCode': ({ phone }, { world }) => {
    sendCode(phone, world)
    return null
  },
  'user/centre/addUserSettled': (ask, visit) => {
    // Two forms arrive here. One with a type is a full application; the other is a short request
    // that is only put on a list, and its phone needs at least seven digits, spaces or hyphens
    // after an optional plus.
    if ('type' in ask) return apply(ask, visit)
    if (!/^\+?[\d\s-]{7,}$/.test(ask.phone)) throw new Refusal('请输入正确的电话号码')
    const { company, phone, userName } = ask
    visit.world.shopRequests.settlements.push({ company, phone, userName })
    return null
  },
  'user/centre/updateUserSettledInfo': (ask, visit) => apply(ask, visit),
}

function apply(ask: UserSettledInfo, visit: Visit) {
  const { id } = needUser(visit)
  if (!ask.userName) throw new Refusal('请填写真实姓名')
  // The code is compared with the one sent through verificationCode, and only when a phone is
  // given.
  if (ask.phone && !isSentCode(ask.phone, ask.verificationcode, visit.world)) {
    throw new Refusal('验证码错误，请重新输入')
  }
  const { type, userName, phone, company, vipCard, sex, media, name, tradingCertificate } = ask
  // Stored under the user's id, so a new application replaces the old one, with state 0 and a new
  // sentAt that starts the waiting time again.
  visit.world.applications.set(id, {
    id,
    type: Number(type),
    state: 0,
    reson: '',
    ...{ userName, phone, company, vipCard, sex, media, name, tradingCertificate },
    sentAt: visit.now.getTime(),
  })
  return null
}
