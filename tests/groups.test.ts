/*
 * Covers what members of a group may do to it and to each other: hand it over, leave, remove
 * somebody, write the notice, and add covers and photos. The page acts as one member at a time.
 * Changes are then read as another member, either by logging in as that person or by asking the
 * backend directly, so a change that exists only on the first screen does not pass.
 */
import type { GroupInfo } from '../src/backend/friends'
import { asUser, expect, logIn, test } from './app'

test('a group goes on under a new owner', async ({ app }) => {
  const { page } = app
  const confirm = () => page.locator('uni-modal').getByText('确定', { exact: true }).last().tap()
  // The session is stored before the page opens, so the page loads with the rights of that person.
  const openAs = async (phone: string) => {
    await app.store(await logIn(app.origin, phone))
    await app.open('packageScore/pages/group/groupdetail/index', { id: 601 })
  }

  await app.open('packageScore/pages/group/list/index')
  await page.getByText('周末球局(5人)').tap()
  await page.getByText('群主', { exact: true }).tap()
  await page.getByRole('radio').filter({ hasText: '林晓' }).tap()
  await page.getByText('确定', { exact: true }).tap()
  await confirm()
  await expect(page.locator('.rows')).toContainText('林晓')
  // The handover comes first; from here on the former owner leaves as a plain member.
  await page.getByText('退出群组').tap()
  await confirm()
  await expect(page.getByText('深圳早场球友会(8人)')).toBeVisible()
  await expect(page.getByText(/周末球局/)).toHaveCount(0)

  await openAs('13800000002')
  await page.getByText('移除', { exact: true }).tap()
  await page.getByLabel('移除周启明').tap()
  await confirm()
  // Intersects both locators, so the name counts only inside the member list and may still stand
  // elsewhere on the page.
  await expect(page.getByText('周启明', { exact: true }).and(page.locator('.members *'))).toHaveCount(0)
  // The characters &, %, # and = have a meaning in a URL. The text must come back whole if it is
  // carried in one.
  const notice = '改到周日 7:00 & 会所 100% 见 #1=集合'
  await page.getByText('群通知').tap()
  await page.getByText('编辑', { exact: true }).tap()
  await page.locator('textarea').fill(notice)
  await page.getByText('完成', { exact: true }).tap()
  await expect(page.getByText(notice)).toBeVisible()

  await openAs('13800000006')
  // Of five members the old owner left and one was removed, which leaves three.
  await expect(page.getByText('成员 3')).toBeVisible()
  await expect(page.getByText('移除', { exact: true })).toHaveCount(0)
  await page.getByText(notice).tap()
  await expect(page.locator('textarea')).toHaveValue(notice)
  await expect(page.getByText('编辑', { exact: true })).toHaveCount(0)
})

test('two members who each add a cover keep both', async ({ app }) => {
  const { page } = app
  await app.open('packageScore/pages/group/groupdetail/index', { id: 601 })
  await expect(page.getByText('成员 5')).toBeVisible()
  const friend = await asUser(app, '13800000002')
  const covers = async () => (await friend.ask<GroupInfo>('user/centre/getUserGroupInfo', { id: 601 })).data.showPic
  // Sent after the page has loaded, so the page does not know of this cover. Saving its own list
  // as it stands would wipe it out.
  await friend.ask('user/centre/addUserGroup', { id: 601, showPic: '/files/photos/lake-1.png' })
  await app.device.outcome('camera', ['one.png'])
  await app.device.outcome('upload', JSON.stringify({ code: 200, data: { resutlt: '/files/photos/food-40.png' } }))
  await page.getByLabel('编辑群封面').first().tap()
  await page.getByText('添加封面').tap()
  // Both covers are there, the friend's first and the later one at the end.
  await expect.poll(covers).toMatch(/lake-1.png,.*food-40.png$/)
})

test('photos are added to the album, and only the own ones go', async ({ app }) => {
  const { page } = app
  await app.open('packageScore/pages/group/moreImage/moreImage', { id: 602 })
  await expect(page.locator('.photo')).toHaveCount(1)
  await app.device.outcome('camera', ['one.png', 'two.png'])
  await app.device.outcome('upload', JSON.stringify({ code: 200, data: { resutlt: '/files/photos/food-40.png' } }))
  await page.getByText('添加图片').tap()
  await expect(page.locator('.photo')).toHaveCount(3)
  await page.getByText('编辑', { exact: true }).tap()
  // Three photos, but only the two just added can be deleted. The one that was there before
  // belongs to somebody else.
  await expect(page.getByLabel('删除')).toHaveCount(2)
  await page.getByLabel('删除').first().tap()
  await page.locator('uni-modal').getByText('确认删除').last().tap()
  await expect(page.locator('.photo')).toHaveCount(2)
})
