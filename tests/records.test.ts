/*
 * Walks the app through the pages that draw on finished rounds and checks what they show. The
 * first test ends a running game and then finds that same round on the other pages, so its steps
 * build on each other and can't be reordered. The second chooses a period and an opponent on the
 * page, puts the same question to the backend and compares the two answers.
 */
import { addDays, today } from '../src/rules/days'
import { asUser, expect, test } from './app'

const pages = 'packageA/pages'

test.describe('somebody without a finished round', () => {
  // 唐悦 has played twelve holes on Hainan today.
  test.use({ person: '13800000010' })

  test('finds it in the history with its marks once it has ended, and its province on the map', async ({ app }) => {
    const { page } = app
    await app.open(`${pages}/footprint/footprint`)
    await expect(page.getByText('待解锁')).toBeVisible()
    await app.open(`${pages}/progressCurve/progressCurve`)
    await expect(page.getByText('您暂无历史成绩')).toBeVisible()

    await app.open('packageScore/pages/gameDetail2/gameDetail2', { matchCode: 'TM009100' })
    await page.getByText('修改球局设定').tap()
    await page.getByText('结束球局').tap()
    await page.getByText('确认结束').tap()
    await expect(page.getByText('比赛已结束').first()).toBeVisible()

    await app.open(`${pages}/historical/historical`)
    await expect(page.locator('.game')).toHaveCount(1)
    // Marks without a digit belong to holes that were not played, so the filter leaves the twelve
    // played ones of the round.
    await expect(page.locator('.hole > .mark').filter({ hasText: /\d/ })).toHaveCount(12)
    // Its strokes, not the pars of holes that nobody has played.
    expect(Number(await page.locator('.strokes').innerText())).toBeLessThan(80)
    await page.getByText('展开比赛数据').tap()
    await expect(page.getByText('Putts Per GIR')).toBeVisible()
    expect(await app.device.route()).toBe(`${pages}/historical/historical`)

    await app.open(`${pages}/footprint/footprint`)
    await expect(page.locator('.cover')).toHaveText(/中国\s*1\s*个省市/)
    await expect(page.getByText('待解锁')).toBeHidden()
    // The map is drawn on a canvas and has no elements to look for, so the tap goes to a fixed
    // point in pixels and needs the map at the same size and place.
    await page.locator('canvas').tap({ position: { x: 195, y: 269 } })
    await expect(page.getByText('海南：1/8')).toBeVisible()
    await page.getByText('解锁去过').first().tap()
    await expect(page.locator('.cover')).toHaveText(/中国\s*2\s*个省市/)
  })
})

test('two friends are compared over a year', async ({ app }) => {
  const { page } = app
  await app.open(`${pages}/battleAnalysis/battleAnalysis`)
  await page.getByText('生成对战分析').tap()
  await expect(page.getByText('请选择对战对手')).toBeVisible()

  // It begins with last month; the wheel turns that a year back.
  const lastMonth = addDays(`${today().slice(0, 8)}01`, -1).slice(0, 7)
  // On 2025-03-15 the day before 2025-03-01 gives 2025-02, so `year` is 2024 and `start` is
  // 2024-02.
  const year = Number(lastMonth.slice(0, 4)) - 1
  const start = `${year}${lastMonth.slice(4)}`
  await page.getByText('开始时间').tap()
  await page.waitForTimeout(600)
  const picker = page.locator('.uni-picker-container:visible')
  await picker.getByText(`${year}年`).click()
  await picker.getByText('完成').click()
  await page.getByText('选择对手').tap()
  await page.getByRole('checkbox', { name: '选择周启明(老周)' }).tap()
  await page.getByText('确定', { exact: true }).tap()
  // The months are still those that were chosen.
  await expect(page.getByText(start)).toBeVisible()
  await page.getByText('生成对战分析').tap()

  const me = await asUser(app, '13800000001')
  const { data } = await me.ask<{ battleEnemy: { totalGames: number } }>('user/centre/battleAnalysis', {
    startTime: start,
    endTime: today().slice(0, 7),
    battleUserId: '1003',
  })
  // Above five, so that an empty comparison can't pass: a bare 0 would also be found in a 10 on
  // the page.
  expect(data.battleEnemy.totalGames).toBeGreaterThan(5)
  await expect(page.locator('.metric', { hasText: '总场次' })).toContainText(String(data.battleEnemy.totalGames))
  await expect(page.getByText('最差成绩')).toBeVisible()
})
