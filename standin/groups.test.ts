/*
 * Tests who may see and change a group of golfers, from making it to handing it over. Three users
 * take part: the owner, a friend who becomes the next owner, and a stranger who joins later. The
 * test is one long story on one server, where every step needs the members and the owner that the
 * steps before it left.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import type { GroupInfo, GroupMember, UserGroup } from '@/backend/friends'
import { createServer } from './server'

/**
 * Shared by all steps; the group made at the start lives in it until the end.
 */
let server: Awaited<ReturnType<typeof createServer>>
/**
 * Token of the user who makes the group. It stays his when another user becomes the owner, so
 * after the handover the name no longer fits his part.
 */
let owner: string
/**
 * Token of user 1002, who joins, is refused as a plain member and later runs the group.
 */
let friend: string
/**
 * Token of user 1005, who is outside at first and a member after joining.
 */
let stranger: string
/**
 * Sends as the first user unless a token is given, so a call without one is a call by the user who
 * made the group.
 */
const ask = async (path: string, payload: object, token = owner) =>
  (await server.inject({ method: 'POST', url: `/api/user/centre/${path}`, payload: { token, ...payload } })).json()
/**
 * The login lies under the same path as the group calls, so ask can be used; the token sent along
 * is still undefined at the first login and drops out of the JSON.
 */
const logIn = async (phone: string) => (await ask('app/doLogin', { type: 0, phone, code: '1234' })).data.token as string

// The logins run one after the other, and the tokens are assigned together once all three are
// there.
beforeAll(async () => {
  server = await createServer()
  ;[owner, friend, stranger] = [await logIn('13800000001'), await logIn('13800000002'), await logIn('13800000005')]
})
afterAll(() => server.close())

// First the limits of strangers and members, then the handover, and last the same requests again,
// which now succeed for the new owner.
it('shows a group to its members only, and lets its owner alone run it', async () => {
  // Sent without an id, which makes a new group; the same call with an id changes an existing one.
  expect((await ask('addUserGroup', { name: '周三下午场' })).code).toBe(200)
  // The id is looked up by name in the user's list of groups, because the answer above is used for
  // its code alone.
  const { id } = (await ask('getUserGroupList', {})).data.find(({ groupName }: UserGroup) => groupName === '周三下午场')
  // Takes the token as an argument, as the same group is read by different members.
  const info = async (token: string): Promise<GroupInfo> => (await ask('getUserGroupInfo', { id }, token)).data
  // Keeps the order of the answer, so the check below also covers the order of joining.
  const memberIds = async () =>
    (await ask('getUserGroupMemberList', { id })).data.map(({ userId }: GroupMember) => userId)

  // Somebody outside the group can't even read it.
  expect((await ask('getUserGroupInfo', { id }, stranger)).code).toBe(500)
  // Nor can he bring in another user; adding oneself is a different case and is allowed below.
  expect((await ask('addUserGroupMember', { groupId: id, userId: 1003 }, stranger)).code).toBe(500)
  // An invitation: the user joins by himself.
  await ask('addUserGroupMember', { groupId: id, userId: 1002 }, friend)
  // From here on the stranger is a member. He can read the group, as a later check shows, but he
  // doesn't run it.
  await ask('addUserGroupMember', { groupId: id, userId: 1005 }, stranger)
  // The owner is a member from the start, and the others follow in the order in which they joined.
  expect(await memberIds()).toEqual([1001, 1002, 1005])

  // isType 1 turns the call that adds a member into one that removes him. The object is used again
  // with another userId and, at the end, by the new owner.
  const removal = { groupId: id, userId: 1005, isType: 1 }
  // The friend is a member by now, so the refusal is about not being the owner.
  expect((await ask('addUserGroupMember', removal, friend)).msg).toBe('只有群主可以移除成员')
  // The notice, too, can be changed by the owner alone.
  expect((await ask('addUserGroup', { id, groupInform: '改到七点' }, friend)).code).toBe(500)
  // The owner can't leave while he owns the group, otherwise nobody could run it.
  expect((await ask('addUserGroupMember', { ...removal, userId: 1001 })).msg).toBe('请先转让群主身份')

  // Naming another member as the owner is the handover, and it has to come before the old owner
  // leaves.
  await ask('addUserGroup', { id, groupOwner: 1002 })
  // The same request that was refused before. The user no longer owns the group and may now remove
  // himself.
  await ask('addUserGroupMember', { ...removal, userId: 1001 })
  // Refused while the friend was a plain member; the next check shows that it works now.
  await ask('addUserGroup', { id, groupInform: '改到七点' }, friend)
  // Three members less the old owner make 2. The change is read by the remaining member, not by
  // the one who made it.
  expect(await info(stranger)).toMatchObject({ groupInform: '改到七点', groupOwnerName: '林晓', num: 2 })
  // Exactly the removal that was refused above: what has changed is the owner and not the request.
  expect((await ask('addUserGroupMember', removal, friend)).code).toBe(200)
  // Only the new owner is left.
  expect((await info(friend)).num).toBe(1)
})
