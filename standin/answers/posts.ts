/*
 * Serves a user's public profile and the posts with their likes and comments. Posts sit in one
 * shared list in the visit's world, newest first, and likes and comments are stored inside their
 * post. Reading works without signing in, while adding and removing need a user. Ids for posts,
 * likes and comments come from the same nextId.
 */
import type { PostCalls, PostMedia } from '@/backend/posts'
import { formatTime } from '@/rules/times'
import { needUser, paged, refuse, type Answers, type Visit } from '../answer'
import { gradeOf } from './user'

const signs = '摩羯水瓶双鱼白羊金牛双子巨蟹狮子处女天秤天蝎射手'
/**
 * The day in each month, January first, on which the next sign begins. It must stay in step with
 * signs, which holds two characters per sign and starts with the one that covers early January.
 */
const firstDays = [20, 19, 21, 20, 21, 22, 23, 23, 23, 24, 23, 22]
function signOf(birthday: string) {
  const [, month, day] = birthday.split('-').map(Number)
  // January 19 gives 0, 摩羯, and January 20 gives 1, 水瓶. December 22 gives 11 + 1 = 12, which the
  // remainder brings back to 0, 摩羯.
  const index = (month - 1 + (day >= firstDays[month - 1] ? 1 : 0)) % 12
  return `${signs.slice(2 * index, 2 * index + 2)}座`
}

const nameOf = ({ world }: Visit, userId: number) => world.users.find(({ id }) => id === userId)?.name ?? '球友'

export const posts: Answers<PostCalls> = {
  'user/centre/getUserInfo': ({ id }, visit) => {
    const found = visit.world.users.find(user => user.id === Number(id)) ?? refuse('用户不存在')
    // The third character of the birthday is the decade, so 1990-05-01 gives 90后 and 2003-05-01
    // gives 00后.
    const { name, headPortrait, points, handicap, birthday, city, card } = found
    return {
      name,
      headPortrait,
      gradeName: gradeOf(points).gradeName,
      chaDian: handicap,
      generation: birthday ? `${birthday[2]}0后` : null,
      constellation: birthday ? signOf(birthday) : null,
      city,
      interest: card.interest ?? null,
      oftenGolf: card.oftenGolf ?? null,
    }
  },
  'user/dynamics/list': (ask, visit) => {
    const userId = visit.user?.id
    const { list, ...page } = paged(
      visit.world.posts.all.filter(post => post.userId === Number(ask.dto)),
      ask,
    )
    return {
      ...page,
      list: list.map(({ id, title, media, time, likes, comments }) => {
        // For a visitor who is not signed in userId is undefined, so no like matches and
        // giveUserSelf is 0. Otherwise the like's id goes out as userGiveId, which addOrDelLog
        // needs to take the like back.
        const mine = likes.find(like => like.userId === userId)
        return {
          id,
          title,
          urls: media.length ? JSON.stringify(media) : '',
          dayTime: time,
          giveCount: likes.length,
          giveUserSelf: mine ? 1 : 0,
          userGiveId: mine?.id ?? '',
          commentCount: comments.length,
          userDynamicsCommentVOS: comments.map(comment => ({
            id: comment.id,
            userName: nameOf(visit, comment.userId),
            content: comment.content,
            userSelf: comment.userId === userId ? 1 : 0,
          })),
        }
      }),
    }
  },
  'user/dynamics/addOrDel': (ask, visit) => {
    const { id: userId } = needUser(visit)
    const { posts } = visit.world
    if ('id' in ask) {
      // The owner is part of the search, so another user's post is refused in the same way as one
      // that no longer exists.
      const index = posts.all.findIndex(post => post.id === Number(ask.id) && post.userId === userId)
      if (index < 0) refuse('该动态已删除')
      posts.all.splice(index, 1)
      return null
    }
    if (!ask.title.trim()) refuse('请输入标题')
    // An empty urls means no media; it is replaced by '[]' because JSON.parse('') throws.
    const media = JSON.parse(ask.urls || '[]') as PostMedia[]
    const time = formatTime(visit.now)
    // Adding at the front keeps the list newest first without sorting.
    posts.all.unshift({ id: posts.nextId(), userId, title: ask.title, media, time, likes: [], comments: [] })
    return null
  },
  'user/dynamics/addOrDelLog': ({ id, dynamicsId, type, content }, visit) => {
    const { id: userId } = needUser(visit)
    const { posts } = visit.world
    const kind = Number(type) === 1 ? 'comments' : 'likes'
    // An id means removal of that like or comment; without one, a new mark is added to the post in
    // dynamicsId. The type picks the list in both cases, so a comment's id sent with the type of a
    // like is not found.
    if (id) {
      // One's own marks go, and whatever others have written under one's own posts.
      const post = posts.all.find(post =>
        post[kind].some(mark => mark.id === Number(id) && [mark.userId, post.userId].includes(userId)),
      )
      if (!post) return refuse('该内容已删除')
      post[kind] = post[kind].filter(mark => mark.id !== Number(id))
      return null
    }
    const post = posts.all.find(post => post.id === Number(dynamicsId)) ?? refuse('该动态已删除')
    // Comments may repeat, but a second like by the same user is ignored without an error, which
    // keeps one like per user on a post.
    if (kind === 'comments') {
      if (!content?.trim()) return refuse('请输入内容')
      post.comments.push({ id: posts.nextId(), userId, content })
    } else if (!post.likes.some(like => like.userId === userId)) post.likes.push({ id: posts.nextId(), userId })
    return null
  },
}
