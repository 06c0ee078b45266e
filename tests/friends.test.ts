/*
 * Checks invitations, the choice of players and opponents, and new groups. A booking runs through
 * the helpers: pickPlayers opens it and goes on to the friends list, the test makes its choice,
 * confirm takes it over, and expectPlayers compares the names on the booking. Earlier pages and
 * lists can stay in the document, so many locators keep to visible matches or take the last one.
 */
import type { GroupMember, LinkMan } from '../src/backend/friends'
import { addDays, today } from '../src/rules/days'
import { asUser, expect, logInHere, openHome, test, type App } from './app'

const friendsPage = 'packageScore/pages/group/list/index'
const orderPage = 'packageScore/pages/courseOrder/courseOrder'

test.describe('a guest', () => {
  test.use({ person: 'guest' })

  test('who was invited by name becomes a friend when he logs in elsewhere', async ({ app }) => {
    const { page } = app
    await openHome(app)
    // The invitation comes from user 1016 and is closed without logging in. It has to outlast the
    // walk to another tab, since the login there must still make the two friends.
    await app.open(friendsPage, { showShare: 1, showUserId: 1, fromUserId: 1016 })
    await page.getByLabel('关闭').tap()
    await page.getByLabel('首页').tap()
    await page.getByRole('tab', { name: '我的' }).tap()
    await page.getByText('登录', { exact: true }).locator('visible=true').last().tap()
    await logInHere(page, '13800000005')
    const { ask } = await asUser(app, '13800000005')
    const friends = async () =>
      (await ask<LinkMan[]>('user/centre/getLinkManList', {})).data.map(({ userId }) => userId)
    // The friendship may reach the backend only after the login has finished, so the list is asked
    // for repeatedly.
    await expect.poll(friends).toContain(1016)
  })

  for (const token of ['', 'expired'])
    test(`who follows an invitation and logs in belongs to the group (${token || 'never logged in'})`, async ({
      app,
    }) => {
      const { page } = app
      // Any address of the backend lets the phone keep something.
      await page.goto(`${app.origin}/files/photos/lake-1.png`)
      await app.store({ token })
      await app.open(friendsPage, { showShare: 1, showUserId: '', fromUserId: 1001, addMemberFromGid: 601 })
      await logInHere(page, '13800000005')
      await expect(page.getByText('周末球局(6人)')).toBeVisible()

      // The page could show the group without the backend having taken anybody in. Its member list
      // is therefore read by another user, with the same id 601 that the invitation carried.
      const owner = await asUser(app, '13800000001')
      const { data } = await owner.ask<GroupMember[]>('user/centre/getUserGroupMemberList', { id: 601 })
      expect(data.map(({ name }) => name)).toContain('许岚')
    })
})

/**
 * Takes the last match because the page below can have a 确定 button of its own.
 */
const confirm = ({ page }: App) => page.getByRole('button', { name: '确定', exact: true }).last().tap()

/** A booking goes out for its players. */
async function pickPlayers(app: App) {
  const { page } = app
  // A date counted from today keeps the tee time in the future whenever the tests run.
  const tee = { subId: 1021, date: addDays(today(), 9), index: 0, index31: 0, userRole: 1 }
  await app.open(orderPage, tee)
  await page.locator('.field', { hasText: '开球时间' }).tap()
  await page.locator('.time', { hasText: '08:00' }).tap()
  await confirm(app)
  await page.getByText('我的球友').tap()
}

/**
 * The names are sorted by character code, so callers must give them in that order: 何静, 周启明, 林晓,
 * 陈志远. Comparing whole lists also reveals a player who was added twice. 陈志远 is expected though no
 * test picks him.
 */
async function expectPlayers(app: App, names: string[]) {
  await expect.poll(() => app.device.route()).toBe(orderPage)
  const players = await app.page.locator('.player .name').allInnerTexts()
  expect(players.sort()).toEqual(names)
}

test('friends from three lists are picked for a tee time, each once', async ({ app }) => {
  const { page } = app
  // Lists that are not shown may still hold a box with the same name, so hidden ones are left out.
  const pick = (name: string) => page.getByRole('checkbox', { name: `选择${name}` }).locator('visible=true')
  await pickPlayers(app)
  // She is a friend, belongs to a group and has played with the user.
  await pick('何静').first().tap()
  await page.getByText('展开').last().tap()
  // Opening the group brings a second box for her. The one tap above has to count for the person,
  // not for the row, or she would be booked twice.
  await expect(pick('何静')).toHaveCount(2)
  await pick('周启明(老周)').last().tap()
  await page.getByText('历史同组').tap()
  // Phones draw the other list a moment later.
  await expect(pick('何静')).toHaveCount(1)
  await expect(pick('何静')).toBeChecked()
  await pick('苏婉清').tap()
  await confirm(app)
  await expectPlayers(app, ['何静', '周启明', '苏婉清', '陈志远'])
})

test('a friend who is searched for gets another name and joins those who are checked', async ({ app }) => {
  const { page } = app
  // Each search goes to the input of the top page and starts with Enter, not while typing.
  const find = async (name: string) => {
    const field = page.locator('uni-page').last().locator('input')
    await field.fill(name)
    await field.press('Enter')
  }
  await app.open(friendsPage)
  await page.getByText('搜索全部球友/好友').tap()
  await find('周启明')
  await page.getByText('周启明(老周)').last().tap()
  // The new name is the user's own for this friend. The search later shows both, as 周启明(周律师),
  // while the booking still lists him as 周启明.
  await page.getByLabel('球友姓名').locator('input').fill('周律师')
  await page.getByText('保存', { exact: true }).tap()
  await page.locator('uni-modal').getByText('确定').tap()

  await pickPlayers(app)
  // Checked in the list before the search opens; the final comparison shows that the two choices
  // are joined and neither replaces the other.
  await page.getByText('何静', { exact: true }).locator('visible=true').tap()
  await page.getByText('搜索全部球友/好友').tap()
  // Who was found first stays chosen while others are searched for.
  await find('林晓')
  await page.getByRole('checkbox', { name: '选择林晓' }).last().tap()
  await find('周启明')
  await page.getByText('周启明(周律师)').last().tap()
  await confirm(app)
  await expectPlayers(app, ['何静', '周启明', '林晓', '陈志远'])
})

test('an opponent stays chosen while the list is sorted anew', async ({ app }) => {
  const { page } = app
  // She has only played with the user.
  const { ask } = await asUser(app, '13800000001')
  const { data: friends } = await ask<LinkMan[]>('user/centre/getLinkManList', {})
  // Removal goes by the id of the list entry, which is separate from the userId, so the list has
  // to be read first.
  await ask('user/centre/deleteLinkMan', { id: friends.find(({ name }) => name === '苏婉清')?.id })
  const partner = page.getByText('苏婉清', { exact: true }).locator('visible=true')
  await app.open('packageA/pages/battleAnalysis/battleAnalysis')
  await page.getByText('选择对手').tap()
  await expect(page.getByText('选择对手').last()).toBeVisible()
  await page.getByText('历史同组').tap()
  await page.getByText('林晓', { exact: true }).locator('visible=true').tap()
  // The next tap takes her in his place.
  await partner.tap()
  // The handler never answers, so the newly sorted list stays pending. The row of the partner is
  // gone while 确定 is tapped, which proves that the choice is not read from the rows on the screen.
  await page.route('**/getLinkManList_other', () => {})
  await page.getByText('按差点排序').tap()
  await expect(partner).toHaveCount(0)
  await confirm(app)
  await expect(partner).toBeVisible()
})

test.describe('with a keyboard that covers a part of the page', () => {
  test.use({ phone: 'keyboard' })

  test('a new group gets its first friend', async ({ app }) => {
    const { page } = app
    await app.open(friendsPage)
    await page.getByText('创建群组').tap()
    const name = page.getByLabel('群组名称').locator('input')
    await name.tap()
    await name.fill('周三下午场')
    // Not below the keyboard.
    await page.getByText('完成', { exact: true }).tap()
    // The founder counts as a member: 1 at first, 2 after one friend has been added.
    await page.locator('.group', { hasText: '周三下午场(1人)' }).getByText('展开').tap()
    await page.getByText('添加球友进群').tap()
    await page.getByText('从常用/历史球友中添加').tap()
    // The list stands on itself, without this group.
    await page.getByRole('checkbox', { name: '选择何静' }).tap()
    await confirm(app)
    await expect(page.locator('.group', { hasText: '周三下午场(2人)' })).toContainText('何静')
    // One page must be left. If choosing a friend had opened the group list again instead of going
    // back to it, there would be more.
    await expect.poll(async () => (await app.device.pages()).length).toBe(1)
  })
})
