import type { Route } from '@playwright/test'
import type { GolfRecordInfo } from '../src/backend/game'
import type { StoredPkSettings } from '../src/backend/pk'
import { samples } from '../standin/world/samples'
import { asUser, expect, logInHere, pull, tapAgain, test } from './app'

const card = 'packageScore/pages/gameDetail2/gameDetail2'

test('two rules for four players: the order is drawn, three holes are scored, and the sheet shows their points', async ({
  app,
}) => {
  const { page } = app
  const { code: matchCode } = samples.gameToStart
  const { ask } = await asUser(app, '13800000001')
  await ask('search/golf/game/addNewGolfRecord', { matchCode })
  await ask('search/golf/game/addNewGolfRecord', { matchCode, userId: 1002 })
  const record = async () => (await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })).data
  const players = (await record()).golfRecordDTOS!

  await app.open(card, { matchCode })
  await page.getByText('PK规则', { exact: true }).tap()
  await page.getByText('四人拉丝').tap()
  await page.getByText('确认规则').tap()
  await page.locator('.tile', { hasText: '赢洞得分' }).tap()
  for (const [place, { userName }] of players.slice(0, 2).entries()) {
    await page.locator('.who').nth(place).tap()
    await page.getByRole('radio', { name: userName! }).tap()
  }
  await page.getByText('确认规则').tap()
  await page.getByText('保存规则').tap()
  await expect(page.getByText('请选择正确的出发排名')).toBeVisible()
  await page.getByText('出发排名', { exact: true }).last().tap()
  await page.getByText('抽签', { exact: true }).tap()
  await tapAgain(page.getByText('停', { exact: true }))
  await expect(page.getByText('已抽签1次')).toBeVisible()
  await page.getByText('确认并返回').tap()
  // Quick taps store the rules once.
  await page.getByText('保存规则').dblclick()
  await expect.poll(() => app.device.route()).toBe(card)

  // The first player wins each hole, whoever the draw puts on his side.
  for (const hole of [1, 2, 3]) {
    const userList = players.map(({ id }, place) => ({ id, hole, holeNum: place ? 5 : 4 }))
    await ask('search/golf/game/updateGolfRecordScore', { matchCode, userList })
  }
  await page.getByText('PK得分').tap()
  await expect(page.locator('.hole .won')).not.toHaveCount(0)
  await page.getByText('四人拉丝').tap()
  await page.getByRole('radio', { name: '比洞' }).tap()
  await page.getByText('确定', { exact: true }).tap()
  await expect(page.locator('.totals')).toHaveText(/^3−3$/)
  expect((await record()).golfPkScoreListItemVOS).toHaveLength(18)
})

test('holes change places or are left out, and a rule is pulled aside and deleted', async ({ app }) => {
  const { page } = app
  const { code: matchCode } = samples.gameOn
  await app.open(card, { matchCode })
  await page.getByText('PK规则', { exact: true }).tap()
  await page.getByText('跳洞设置').tap()
  const hole = (name: string) => page.locator('.tile', { hasText: name })
  const { x, width } = (await hole('A1').boundingBox())!
  const step = (await hole('A2').boundingBox())!.x - x
  await pull(hole('A1'), 3 * step, 0)
  await expect(page.locator('.tile').first()).toHaveText('A2')
  await pull(hole('A3'), 0, 300 + width)
  await expect(hole('A3')).toHaveCount(2)
  await page.getByText('确定', { exact: true }).tap()
  await expect(page.getByText('2洞出发 共18洞')).toBeVisible()

  await pull(page.locator('.rule', { hasText: '比洞' }), -120, 0)
  await page.getByText('删除').last().tap()
  await expect(page.locator('.rule')).toHaveCount(1)
  await page.getByText('保存规则').tap()
  await expect.poll(() => app.device.route()).toBe(card)
  const { ask } = await asUser(app, '13800000001')
  const { data } = await ask<StoredPkSettings>('search/golf/pk/getGolfPk', { matchCode })
  expect(data).toMatchObject({ noPkHoles: '3', holesOrder: expect.stringMatching(/^2,3,4,1,5,/) })
  expect(data.ruleList).toHaveLength(1)
})

test('a new rule and an edited one show in the list, and quick taps store each once', async ({ app }) => {
  const { page } = app
  const { code: matchCode } = samples.gameOn
  const { ask } = await asUser(app, '13800000001')
  const seat = async (place: number, name: string) => {
    await page.locator('.who').nth(place).tap()
    await page.getByRole('radio', { name }).tap()
  }
  await app.open(card, { matchCode })
  await page.getByText('PK规则', { exact: true }).tap()
  await page.locator('.tile').filter({ hasText: '比总杆数' }).tap()
  await seat(0, '林晓')
  await page.getByText('确认规则').tap()
  await expect(page.getByText('请选择正确的参与者2')).toBeVisible()
  await seat(1, '何静')
  await page.getByText('确认规则').tap()
  await expect(page.getByText('2人单挂(林晓;何静)')).toBeVisible()

  await page.locator('.rule').filter({ hasText: '比洞' }).tap()
  await page.getByText('参与人数', { exact: true }).tap()
  await page.getByText('3人互挂').tap()
  await seat(2, '何静')
  await page.getByText('确认规则').tap()
  await expect(page.getByText(/^3人互挂\(/)).toBeVisible()

  await page.getByText('保存规则').dblclick()
  await expect.poll(() => app.device.route()).toBe(card)
  const { data } = await ask<StoredPkSettings>('search/golf/pk/getGolfPk', { matchCode })
  expect(data.ruleList!.map(({ typeTxt, number }) => `${typeTxt} ${number}`)).toEqual([
    '四人拉丝 4',
    '比洞 3',
    '比杆 2',
  ])
})

test('rules of two people stay side by side, and a login at the end keeps them', async ({ app }) => {
  const { page } = app
  const { code: matchCode } = samples.gameOn
  const { ask } = await asUser(app, '13800000002')
  const stored = async () => (await ask<StoredPkSettings>('search/golf/pk/getGolfPk', { matchCode })).data
  await app.open(card, { matchCode })
  await page.getByText('PK规则', { exact: true }).tap()
  await page.getByText('比洞', { exact: true }).first().tap()
  await page.locator('.field input').fill('5')
  await page.getByText('确认规则').tap()
  await page.getByText('PK公开').tap()
  await page.getByRole('radio', { name: '仅本组可见' }).tap()

  const { ruleList } = await stored()
  await ask('search/golf/pk/getGolfPkSave', {
    matchCode,
    ruleList: [...ruleList!, { ...ruleList![1], id: 0, type: 1 }],
  })
  await app.store({ token: 'run out' })
  await page.getByText('保存规则').tap()
  await logInHere(page, '13800000001')
  await expect(page.getByText('仅本组可见')).toBeVisible()
  await page.getByText('保存规则').tap()
  await expect.poll(() => app.device.route()).toBe(card)
  const settings = await stored()
  expect(settings.ruleList!.map(({ type, basicUnit }) => `${type} ${basicUnit}`)).toEqual(['5 1', '2 5', '1 1'])
  expect(Number(settings.isPrivate)).toBe(0)
})

test.describe('a spectator', () => {
  test.use({ person: '13800000007' })
  test('sees the rules and can change nothing', async ({ app }) => {
    const { page } = app
    await app.open(card, { matchCode: samples.gameOn.code })
    await page.getByText('PK规则', { exact: true }).tap()
    await expect(page.getByText('比洞', { exact: true })).toHaveCount(1)
    await expect(page.getByText('全部可见')).toBeVisible()
    await expect(page.getByText('保存规则')).toHaveCount(0)
    await expect(page.getByText('删除')).toHaveCount(0)
    await page.getByText('出发排名').last().tap()
    await expect.poll(() => app.device.route()).toBe('packageScore/pages/pkdraw/pkdraw')
    await expect(page.getByText('抽签', { exact: true })).toHaveCount(0)
  })
})

test('a rule goes at the second try where the first one was done but not heard of', async ({ app }) => {
  const { page } = app
  await app.open(card, { matchCode: samples.gameOn.code })
  await page.getByText('PK规则', { exact: true }).tap()
  const done = async (route: Route) => {
    await route.fetch()
    await route.abort()
  }
  for (const rules of [2, 1]) {
    await expect(page.locator('.rule')).toHaveCount(rules)
    await page.route('**/pk/delGolfPkRule', done, { times: 1 })
    await pull(page.locator('.rule').first(), -120, 0)
    await page.getByText('删除').first().tap()
    await expect(page.getByText('网络错误')).toBeVisible()
    await page.getByText('删除').first().tap()
  }
  await expect(page.locator('.rule')).toHaveCount(0)
})

test('an empty answer does not stand for a game without rules: saving would delete them', async ({ app }) => {
  const { page } = app
  await page.route('**/pk/getGolfPk', route => route.fulfill({ json: { code: 200, data: null } }), { times: 1 })
  await app.open(card, { matchCode: samples.gameOn.code })
  await page.getByText('PK规则', { exact: true }).tap()
  await expect(page.locator('.rule')).toHaveCount(2)
})

test.describe('after a player has left', () => {
  test.use({ person: '13800000009' })
  test('rules ask for another one, and the last of them can be deleted and set up anew', async ({ app }) => {
    const { page } = app
    const { code: matchCode } = samples.gameWithoutOne
    const { ask } = await asUser(app, '13800000009')
    await app.open(card, { matchCode })
    await page.getByText('PK规则', { exact: true }).tap()
    const asks = page.getByText('有球手已退出球局，请重新选择')
    await expect(asks).toHaveCount(2)
    await page.locator('.rule').last().tap()
    await page.getByText('确认规则').tap()
    await expect(page.getByText('请选择正确的参与者2')).toBeVisible()
    await page.locator('.who').nth(1).tap()
    await page.getByRole('radio').last().tap()
    await page.getByText('确认规则').tap()
    await expect(asks).toHaveCount(1)
    await page.getByText('保存规则').tap()
    await expect.poll(() => app.device.route()).toBe(card)

    await page.getByText('PK规则', { exact: true }).tap()
    for (const rules of [2, 1]) {
      await expect(page.locator('.rule')).toHaveCount(rules)
      await pull(page.locator('.rule').first(), -120, 0)
      await page.getByText('删除').first().tap()
    }
    await expect(page.locator('.rule')).toHaveCount(0)
    await page.locator('.tile', { hasText: '四人拉丝' }).tap()
    await page.getByText('确认规则').tap()
    await page.getByText('保存规则').tap()
    await expect.poll(() => app.device.route()).toBe(card)
    const { data } = await ask<StoredPkSettings>('search/golf/pk/getGolfPk', { matchCode })
    expect(data.ruleList).toHaveLength(1)
  })
})
