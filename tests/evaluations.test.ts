import { asUser, expect, logInHere, loseAnswer, test } from './app'

interface Written {
  id: number
  title: string
  content: string
  pic: string
  gambit: { gambit: string }[]
  equipInfoName: string
}

test('an evaluation with two pictures is written, liked by a friend and deleted', async ({ app }) => {
  const { page } = app
  const title = '7号铁杆用了半年'
  await app.open('packageScore/pages/guardian/home/index', { tab: 2 })
  await page.getByText('写评测').tap()

  const publish = page.getByText('发布', { exact: true })
  await publish.tap()
  await expect(page.getByText('请填写标题')).toBeVisible()
  await page.getByLabel('标题').locator('input').fill(title)
  await page.locator('.ql-editor').fill('打感比想象的软')
  await page.getByText('+添加话题').tap()
  await page.getByText('#冬训日记#').tap()
  await expect(page.locator('.ql-editor')).toHaveText(/打感比想象的软#冬训日记#/)

  await app.device.outcome('camera', [
    app.origin + '/files/photos/gear-iron-1.png',
    app.origin + '/files/photos/sea-2.png',
  ])
  await page.getByLabel('添加图片').last().tap()
  await expect(page.getByLabel('删除')).toHaveCount(2)
  await page.getByText('+关联装备').tap()
  await page.getByRole('tab', { name: '铁杆', exact: true }).tap()
  await page.getByText('7号铁杆', { exact: true }).first().tap()
  await page.getByLabel('4星').tap()
  // It has arrived all the same.
  await loseAnswer(page, 'addEquipEvaluating')
  await publish.dblclick()
  await expect.poll(app.device.route).toBe('packageScore/pages/guardian/home/index')

  const friend = await asUser(app, '13800000002')
  const newest = async () => {
    const { data } = await friend.ask<{ list: Written[] }>('user/equip/getEquipEvaluationList', { pageNum: 1 })
    return data.list
  }
  const [mine, next] = await newest()
  expect(mine).toMatchObject({ title, gambit: [{ gambit: '#冬训日记#' }], equipInfoName: '7i', rating: 4 })
  expect(mine.content).not.toContain('#')
  expect(mine.pic.split(',')).toHaveLength(2)
  expect(next.title).not.toBe(title)
  await friend.ask('user/equip/updateEvaluationLikeNum', { id: mine.id, likeNum: 0 })
  expect((await friend.ask('user/equip/deleteEquipEvaluating', { id: mine.id })).code).toBe(500)

  await app.open('packageScore/pages/guardian/home/index', { tab: 2 })
  const card = page.locator('.card', { hasText: title })
  await expect(card.getByLabel('点赞')).toHaveText('1')
  await card.getByText(title).tap()
  await page.getByLabel('点赞').last().tap()
  await expect(page.getByLabel('点赞').last()).toHaveText('2')
  await page.getByLabel('返回').last().tap()
  await expect(card.getByLabel('点赞')).toHaveText('2')

  await card.getByLabel('更多').tap()
  await page.getByText('删除', { exact: true }).last().tap()
  await expect(page.getByText('您真的要删除吗?')).toBeVisible()
  await page.getByText('删除', { exact: true }).last().tap()
  await expect(card).toHaveCount(0)
  expect((await newest())[0].id).toBe(next.id)
  app.faults.length = 0
})

test('a writer without clubs fills a bag, and finds them when he comes back', async ({ app }) => {
  const { page, device } = app
  const clubs = '**/user/equip/geEquipInfoList'
  await page.route(clubs, route => route.fulfill({ json: { code: 200, data: [] } }))
  await app.open('packageScore/pages/guardian/home/evaluation/index')
  await page.getByText('+关联装备').tap()
  await page.getByText('去装备库', { exact: true }).tap()
  await expect.poll(device.route).toBe('packageScore/pages/guardian/home/index')
  await page.unroute(clubs)
  await page.goBack()
  await page.getByText('+关联装备').tap()
  await expect(page.getByText('1号木', { exact: true }).first()).toBeVisible()
})

test.describe('a guest', () => {
  test.use({ person: 'guest' })

  test('who logs in among the evaluations may write, and finds the menu of his own', async ({ app }) => {
    const { page } = app
    await app.open('packageScore/pages/guardian/home/index', { tab: 2 })
    await expect(page.getByText('换了新铁杆，七号终于稳在 140 码')).toBeVisible()
    await expect(page.getByText('写评测')).toHaveCount(0)
    await logInHere(page, '13800000001')
    await expect(page.getByText('写评测')).toBeVisible()
    await expect(page.getByLabel('更多').first()).toBeVisible()
  })
})
