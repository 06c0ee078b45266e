/*
 * Plays through the score card of a game in the browser, with a second phone or direct backend
 * calls taking the part of other people who write at the same time. `enter` puts in a hole through
 * the card's sheet and `totals` reads the card's sums, while `ask` shows what the backend has
 * stored and goes on working when the page's own requests are cut. Scores are stored relative to
 * par where a hole has one, but `updateGolfRecordScore` takes them as strokes. Several tests need
 * a game that starts without scores, since they compare the stored result exactly.
 */
import type { Page, Route } from '@playwright/test'
import { renderSVG } from 'uqr'
import type { GameSetup, GolfRecordInfo, HoleStat } from '../src/backend/game'
import { samples } from '../standin/world/samples'
import { asUser, expect, logInHere, otherPhone, test, urlOf, watch } from './app'

const route = 'packageScore/pages/gameDetail2/gameDetail2'
const { code: matchCode } = samples.gameToStart

// 周启明 has made the game, 黄伟霖 plays with him.
test.use({ person: '13800000003' })

/** Enters a hole for both players: how many strokes above par each. */
async function enter(phone: Page, hole: string, scores: [number, number]) {
  // Opened from the first player's button, the sheet holds both players. Nobody needs a tap to be
  // saved: with 0 the loop below does nothing and the hole is stored at par. The names on the
  // buttons use the minus sign −, not a hyphen.
  await phone.getByRole('button', { name: `周启明 ${hole}`, exact: true }).tap()
  await expect(phone.getByText(`Hole ${hole}`, { exact: true })).toBeVisible()
  for (const [index, name] of ['周启明', '黄伟霖'].entries()) {
    const step = phone.getByRole('button', { name: `${name} ${scores[index] < 0 ? '−1' : '+1'}`, exact: true })
    for (let times = Math.abs(scores[index]); times > 0; times--) await step.tap()
  }
  await phone.getByText('保存本洞成绩').tap()
  await expect(phone.getByText('保存本洞成绩')).toBeHidden()
}

/**
 * One text for each total column, such as `ToPar +6 −3`: the label, then the first and the second
 * player. The patterns below allow any white space between them, as the cells may stand on lines
 * of their own.
 */
const totals = (phone: Page) => phone.locator('.column.total').allInnerTexts()

test('two people score nine holes on a phone of their own, and both cards agree', async ({ app, browser }) => {
  const other = await otherPhone(app, browser, '13800000006')
  const faults = watch(other)
  await app.open(route, { matchCode })
  await other.goto(`${app.origin}/${urlOf(route, { matchCode })}`)

  const mine = ['A1', 'A2', 'A3', 'A4', 'A5']
  for (const hole of mine) await enter(app.page, hole, [1, 0])
  // A sheet that is open while others write keeps what is entered.
  await other.getByRole('button', { name: '周启明 A6', exact: true }).tap()
  await other.getByRole('button', { name: '周启明 +1', exact: true }).tap()
  // Five holes at +1 arrive while the sheet for A6 is open. Its own +1 is not in the sum until it
  // is saved, hence +5 and not +6.
  await expect
    .poll(() => totals(other), { timeout: 10_000 })
    .toContainEqual(expect.stringMatching(/^Out\s+\d+\s+\+5\s+\+0$/))
  await other.getByText('保存本洞成绩').tap()
  await expect(other.getByText('保存本洞成绩')).toBeHidden()
  for (const hole of ['A7', 'A8']) await enter(other, hole, [0, -1])
  // Both enter the same hole at once: neither takes back what the other has entered for himself.
  await app.page.getByRole('button', { name: '周启明 A9', exact: true }).tap()
  await enter(other, 'A9', [0, -1])
  // This sheet was opened before the other phone wrote −1 for the second player. Nothing was
  // entered on it, so saving must leave that −1 alone.
  await app.page.getByText('保存本洞成绩').tap()
  await expect(app.page.getByText('保存本洞成绩')).toBeHidden()

  await expect.poll(() => totals(app.page), { timeout: 10_000 }).toEqual(await totals(other))
  // A1 to A6 give the first player 6 × +1; A7 to A9 give the second 3 × −1. A lost hole on either
  // side would change a sum.
  expect(await totals(other)).toContainEqual(expect.stringMatching(/^ToPar\s+\+6\s+−3$/))
  expect(faults).toEqual([])
  await other.context().close()
})

test('a hole that is entered without a line is on the card, and with the others when the line is back', async ({
  app,
}) => {
  const { ask } = await asUser(app, '13800000006')
  const scores = async () => {
    const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
    return data.golfRecordDTOS!.map(({ hole1 }) => hole1)
  }
  await app.open(route, { matchCode })
  await expect(app.page.getByText('球局进行')).toBeVisible()
  await app.page.context().setOffline(true)
  await enter(app.page, 'A1', [2, -1])
  await expect(app.page.getByText('成绩已存在手机里，有信号时自动上传')).toBeVisible()
  expect(await totals(app.page)).toContainEqual(expect.stringMatching(/^ToPar\s+\+2\s+−1$/))
  expect(await scores()).toEqual([null, null])
  await app.page.getByText('修改球局设定').tap()
  // A game can't be ended while a hole waits: the app refuses, and the waiting scores are still
  // uploaded below.
  await app.page.getByText('结束球局').tap()
  await expect(app.page.getByText('还有成绩没有上传，请稍后再试')).toBeVisible()

  await app.page.context().setOffline(false)
  await expect.poll(scores).toEqual([2, -1])
  await expect(app.page.getByText('成绩已存在手机里，有信号时自动上传')).toBeHidden()
  expect(await app.device.route()).toBe(route)
})

test('a round goes on without a line when the phone has ended the app', async ({ app }) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000006')
  await app.open(route, { matchCode })
  await expect(page.getByText('球局进行')).toBeVisible()
  // Cuts off the calls to the backend alone. With the whole browser offline the app itself could
  // not be opened anew below.
  await page.route('**/api/**', line => line.abort())
  await enter(page, 'A1', [1, 0])
  await app.open('pages/index/score/score')
  // Opening the score tab leads back to the running game without the backend, from what the phone
  // has kept.
  await expect.poll(() => app.device.route()).toBe(route)
  await enter(page, 'A2', [0, 2])
  expect(await totals(page)).toContainEqual(expect.stringMatching(/^ToPar\s+\+1\s+\+2$/))
  await page.unrouteAll({ behavior: 'ignoreErrors' })
  await expect
    .poll(
      async () => {
        const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
        return data.golfRecordDTOS!.map(({ hole1, hole2 }) => [hole1, hole2])
      },
      { timeout: 30_000 },
    )
    .toEqual([
      [1, 0],
      [0, 2],
    ])
})

test('a round on a line that comes and goes loses no score and leaves the card open', async ({ app }) => {
  const { page, device } = app
  const { ask } = await asUser(app, '13800000006')
  // Writes are answered without data anyway, and what refuses one may mean it.
  const ifRead = (json: object) => (route: Route) =>
    route.request().url().includes('getGolfRecordInfo') ? route.fulfill({ json }) : route.abort()
  // What becomes of each request about games, over and over. None is refused twice in a row.
  const line: ((route: Route) => Promise<void>)[] = [
    route => route.continue(),
    ifRead({ code: 200, data: null }),
    route => route.abort(),
    route => route.continue(),
    ifRead({ code: 500, msg: '系统繁忙' }),
    route => route.fulfill({ contentType: 'text/html', body: '<html>Bad gateway</html>' }),
    async route => {
      await page.waitForTimeout(2500)
      await route.continue()
    },
    route => route.fulfill({ json: { code: 601, msg: '请先登录' } }),
    // Taken, but nobody hears of it.
    async route => {
      // The backend stores the scores but the page sees a failed request, so whatever it sends
      // again must change nothing.
      await route.fetch()
      await route.abort()
    },
  ]
  let asked = 0
  await app.open(route, { matchCode })
  await expect(page.getByText('球局进行')).toBeVisible()
  const games = /game\/(getGolfRecordInfo|updateGolf)/
  // Set only after the card has loaded. Requests take the nine fates in turn, the tenth starting
  // over with the first, so which call meets which fate depends on how the app's reads and writes
  // happen to fall.
  await page.route(games, route => line[asked++ % line.length](route))
  // Gives [1, 0], [0, 1], [2, 2], [−1, 0], [0, 1], [1, 2], which sums to +3 and +6. Both sums must
  // stay at 0 or above, as the pattern below writes a plus sign before them.
  const round = [1, 0, 2, -1, 0, 1].map((score, hole): [number, number] => [score, hole % 3])
  for (const [hole, scores] of round.entries()) await enter(page, `A${hole + 1}`, scores)
  // The card has them all, whatever the backend knows.
  const sums = round.reduce(([mine, his], [me, him]) => [mine + me, his + him])
  await expect
    .poll(() => totals(page))
    .toContainEqual(expect.stringMatching(new RegExp(`^ToPar\\s+\\+${sums[0]}\\s+\\+${sums[1]}$`)))
  expect(await device.route()).toBe(route)

  // Some are still on their way.
  await page.unrouteAll({ behavior: 'ignoreErrors' })
  await expect
    .poll(
      async () => {
        const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
        return round.map((_, hole) => data.golfRecordDTOS!.map(player => player[`hole${hole + 1}`]))
      },
      { timeout: 40_000 },
    )
    .toEqual(round)
  await expect(page.getByText('成绩没有保存')).toBeHidden()
  expect(await device.route()).toBe(route)
})

test('what a friend has entered for the user meanwhile stays', async ({ app }) => {
  const { ask } = await asUser(app, '13800000006')
  const game = () => ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
  const [{ id }] = (await game()).data.golfRecordDTOS!
  await app.open(route, { matchCode })
  for (const hole of [1, 2]) {
    await app.page.getByRole('button', { name: `黄伟霖 A${hole}`, exact: true }).tap()
    await app.page.getByRole('button', { name: '黄伟霖 +1', exact: true }).tap()
    // The friend writes for the first player while the user's sheet for the same hole is open, on
    // which only the second player is changed.
    await ask('search/golf/game/updateGolfRecordScore', { matchCode, userList: [{ id, hole, holeNum: 7 }] })
    // The open sheet shows it, but need not have heard of it.
    if (hole === 1) await expect(app.page.locator('.player .value').first()).toContainText('+2', { timeout: 10_000 })
    await app.page.getByText('保存本洞成绩').tap()
    await expect(app.page.getByText('保存本洞成绩')).toBeHidden()
  }
  const [mine, his] = (await game()).data.golfRecordDTOS!
  // Seven strokes are +2 on A1 with par 5 and +3 on A2 with par 4. Had the save carried a stale
  // figure for the first player, the 3 would be gone.
  expect([mine.hole1, mine.hole2, his.hole1, his.hole2]).toEqual([2, 3, 1, 1])
})

test('what waited for the line does not take the place of a newer score', async ({ app }) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000006')
  const game = () => ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
  const [, { id }] = (await game()).data.golfRecordDTOS!
  await app.open(route, { matchCode })
  await expect(page.getByText('球局进行')).toBeVisible()
  await page.context().setOffline(true)
  await enter(page, 'A1', [2, 1])
  // Eight strokes on a par 5 are +3, written while the phone still holds +1 for the same player
  // and hole.
  await ask('search/golf/game/updateGolfRecordScore', { matchCode, userList: [{ id, hole: 1, holeNum: 8 }] })
  await page.context().setOffline(false)
  await expect(page.getByText('黄伟霖 Hole A1 已被记为8杆')).toBeVisible()
  // Conflicts are settled for each player: the waiting +2 of the first is stored, the +1 of the
  // second gives way to the newer +3.
  expect((await game()).data.golfRecordDTOS!.map(({ hole1 }) => hole1)).toEqual([2, 3])
  await expect.poll(() => totals(page)).toContainEqual(expect.stringMatching(/^ToPar\s+\+2\s+\+3$/))
})

test('scores stay with their hole when somebody changes the order meanwhile', async ({ app }) => {
  const { ask } = await asUser(app, '13800000006')
  await app.open(route, { matchCode })
  await app.page.getByRole('button', { name: '周启明 A2', exact: true }).tap()
  await app.page.getByRole('button', { name: '周启明 +1', exact: true }).tap()
  // The back key closes the choice of holes alone.
  await app.page.getByText('Hole A2', { exact: true }).tap()
  // B9 shows that the choice of holes is open; without waiting, the back key could reach the sheet
  // instead.
  await app.page.getByText('B9', { exact: true }).last().waitFor()
  await app.device.backKey()
  // Puts A5 in the place of A2 in the order of play while the sheet for A2 is open.
  await ask('search/golf/pk/updateHolePm', { matchCode, hole1: 2, hole2: 5 })
  await expect(app.page.locator('.column').nth(1)).toContainText('A5', { timeout: 10_000 })
  await app.page.getByText('保存本洞成绩').tap()
  await expect(app.page.getByText('保存本洞成绩')).toBeHidden()
  const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
  // The +1 is on A2 and A5 stays empty: the sheet belongs to the hole, not to its column. The
  // second player was not touched and gets par, 0.
  expect(data.golfRecordDTOS!.map(({ hole2, hole5 }) => [hole2, hole5])).toEqual([
    [1, null],
    [0, null],
  ])
})

test('a player whose login runs out is asked for it, and scores on', async ({ app }) => {
  const { page } = app
  await app.open(route, { matchCode })
  await expect(page.getByText('添加球手')).toBeVisible()
  // Takes the login away under an open card. The card notices without a tap and drops the button
  // for adding players; the next tap on a hole then asks for the login on the spot.
  await app.store({ token: 'run out' })
  await expect(page.getByText('添加球手')).toBeHidden()
  await page.getByRole('button', { name: '周启明 A1', exact: true }).tap()
  await logInHere(page, '13800000003')
  await expect(page.getByText('添加球手')).toBeVisible()
  await enter(page, 'A1', [1, 0])
  // Opened anew, the card says so by itself.
  await app.store({ token: 'run out' })
  await app.open(route, { matchCode })
  await expect(page.getByText('登录获取礼包')).toBeVisible()
})

test('an invitation that is opened before its game is saved waits for it', async ({ app }) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000006')
  const wxCode = 'not-yet'
  await app.open(route, { wxCode, isAdd: 1 })
  await expect(page.getByText('球局还没有保存')).toBeVisible()
  const { data: setup } = await ask<GameSetup>('search/golf/game/setDefault', {})
  await ask('search/golf/game/addGolfRecord', { ...setup, wxCode })
  await page.getByText('重新加载').tap()
  await expect(page.getByText('参赛球手')).toBeVisible()
})

test('statistics leave the score as it is, and need a stroke that is neither putt nor penalty', async ({ app }) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000006')
  await app.open(route, { matchCode })
  await enter(page, 'A1', [1, 2])
  // The disc of the next hole is the way on.
  await page.getByRole('button', { name: '记分 A2' }).tap()
  await expect(page.getByText('Hole A2', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: '关闭' }).tap()

  const putts = page.locator('.uni-picker-view-group').nth(1)
  // One wheel event for each entry, with the sign giving the direction: `turn(-2)` sends two
  // events of −20.
  const turn = async (by: number) => {
    for (let step = 0; step < Math.abs(by); step++) await putts.dispatchEvent('wheel', { deltaY: 20 * Math.sign(by) })
  }
  const chosen = () => page.locator('.app-wheels .entry.on').allInnerTexts()
  await page.getByRole('button', { name: '周启明 A1', exact: true }).tap()
  await page.getByText('个人专业技术记分').tap()
  // The wheels stand for strokes, putts and penalties; par 5 and +1 make 6.
  expect((await chosen()).slice(0, 3)).toEqual(['6', '0', '0'])
  // Six putts of six strokes leave none for anything else, so the save is refused. Two back make
  // four, which fits.
  await turn(6)
  await page.getByText('保存本洞成绩').tap()
  await expect(page.getByText('推杆和罚杆要少于总杆')).toBeVisible()
  await turn(-2)
  // Somebody else corrects the score meanwhile.
  const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
  const [{ id }] = data.golfRecordDTOS!
  await ask('search/golf/game/updateGolfRecordScore', { matchCode, userList: [{ id, hole: 1, holeNum: 7 }] })
  await page.getByText('保存本洞成绩').tap()
  await expect(page.getByText('保存本洞成绩')).toBeHidden()
  const after = (await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })).data.golfRecordDTOS!
  expect(after.map(({ hole1 }) => hole1)).toEqual([2, 2])
  // The sheet showed 6 strokes, but the 7 written meanwhile stands: 7 − 5 is +2, and the
  // statistics take over 7 as `gross` beside the 4 putts entered.
  expect(JSON.parse(after[0].specialityJson!)).toMatchObject([{ hole: 1, gross: 7, pushRod: 4 }])
})

test('one save stores what was entered on both tabs, and the next player has figures of her own', async ({ app }) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000006')
  const played = async () => {
    const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
    return data.golfRecordDTOS!.map(({ hole1, specialityJson }) => {
      const [stat] = JSON.parse(specialityJson ?? '[]') as HoleStat[]
      return [hole1, stat?.pushRod]
    })
  }
  const turnOn = (wheel: number) =>
    page.locator('.uni-picker-view-group').nth(wheel).dispatchEvent('wheel', { deltaY: 20 })
  const save = async () => {
    await page.getByText('保存本洞成绩').tap()
    await expect(page.getByText('保存本洞成绩')).toBeHidden()
  }
  await app.open(route, { matchCode })
  await page.getByRole('button', { name: '周启明 A1', exact: true }).tap()
  for (const step of ['周启明 +1', '周启明 +1', '黄伟霖 +1']) {
    await page.getByRole('button', { name: step, exact: true }).tap()
  }
  await page.getByText('个人专业技术记分').tap()
  await turnOn(1)
  // Only the cross throws away what has been entered.
  await app.device.backKey()
  await expect(page.getByText('本洞成绩还没有保存')).toBeVisible()
  await save()
  await expect.poll(played).toEqual([
    [2, 1],
    [1, undefined],
  ])

  await page.getByText('修改球局设定').tap()
  await page.getByText('多人/技术计分').tap()
  await turnOn(1)
  await page.locator('.sheet .tile', { hasText: '黄伟霖' }).last().tap()
  // The wheel stands at 0 for the second player though the first has just been turned to 2, so
  // figures do not pass from one to the other.
  await expect(page.locator('.app-wheels .entry.on').nth(1)).toHaveText('0')
  await turnOn(0)
  await turnOn(1)
  await save()
  await expect.poll(played).toEqual([
    [2, 2],
    [2, 1],
  ])
})

test('a caddie scans the code of a game and enters a hole for his guest', async ({ app, browser }) => {
  await app.open(route, { matchCode })
  await app.page.getByText('二维码', { exact: true }).tap()
  await app.page.getByText('球僮扫一扫').tap()
  const q = `https://www.tellmoor.example/xcx/tz_gameDetail2?info=${JSON.stringify({ matchCode, isAddQt: 1 })}`
  // The start of the tag is cut off because the page's picture may have further attributes right
  // after `<svg`; everything behind it has to be the same drawing, which depends on the error
  // level and border given here.
  const drawn = renderSVG(q, { ecc: 'Q', border: 2 }).slice('<svg'.length)
  await expect
    .poll(async () => decodeURIComponent((await app.page.locator('.qr-code img').getAttribute('src')) ?? ''))
    .toContain(drawn)

  const caddie = await otherPhone(app, browser, '13800000009')
  const faults = watch(caddie)
  // The whole content of the code is handed over as `q`, so the page has to take the game out of
  // it by itself.
  await caddie.goto(`${app.origin}/${urlOf(route, { q })}`)
  await caddie.getByRole('checkbox').filter({ hasText: '黄伟霖' }).tap()
  await caddie.getByText('确定', { exact: true }).tap()
  await expect(caddie.getByText('选择服务的客人')).toBeHidden()
  await enter(caddie, 'A1', [0, 2])

  await app.page.getByRole('button', { name: '返回' }).tap()
  await expect
    .poll(() => totals(app.page), { timeout: 10_000 })
    .toContainEqual(expect.stringMatching(/^Out\s+\d+\s+\+0\s+\+2$/))
  expect(faults).toEqual([])
  await caddie.context().close()
})

test('the older card scores holes by their numbers, and leaves players alone who get no score', async ({ app }) => {
  const { ask } = await asUser(app, '13800000006')
  await app.open('packageScore/pages/gameDetail/gameDetail', { matchCode })
  await app.page.getByRole('button', { name: '周启明 3', exact: true }).tap()
  await app.page.getByRole('button', { name: '周启明 +1', exact: true }).tap()
  await app.page.getByText('保存本洞成绩').tap()
  await expect
    .poll(async () => {
      const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
      // The second player stays `null`: this card sends only who was given a score, unlike the
      // other one, which stores par for a player who is not touched.
      return data.golfRecordDTOS!.map(({ hole3 }) => hole3)
    })
    .toEqual([1, null])
  await expect(app.page.getByText('保存本洞成绩')).toBeHidden()
})

test('a busy backend gets a hole later, and a game that a friend has ended meanwhile goes on for it', async ({
  app,
}) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000006')
  await app.open(route, { matchCode })
  await expect(page.getByText('球局进行')).toBeVisible()
  await page.route('**/game/*', route => route.fulfill({ json: { code: 500, msg: '系统繁忙' } }))
  await enter(page, 'A1', [1, 2])
  await expect(page.getByText('系统繁忙，成绩已存在手机里，稍后自动上传')).toBeVisible()
  await ask('search/golf/game/updateGolfRecord', { matchCode, state: 2 })
  await page.unrouteAll({ behavior: 'ignoreErrors' })
  // Strokes, not differences: par 5 with +1 and +2 gives 6 and 7. The app asks before it reopens
  // an ended game for waiting scores.
  await expect(page.getByText('Hole A1 周启明 6杆 黄伟霖 7杆')).toBeVisible()
  // Whoever says no finds the question on the card.
  await page.getByText('以后再说').tap()
  await page.getByRole('button', { name: '还有成绩没有上传', exact: true }).tap()
  await page.getByText('继续比赛', { exact: true }).tap()
  await expect
    .poll(async () => {
      const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
      return [data.state, ...data.golfRecordDTOS!.map(({ hole1 }) => hole1)]
    })
    .toEqual([1, 1, 2])
})

test.describe('on a course that knows little of itself', () => {
  test.use({ person: '13800000014' })
  test('holes without a par count strokes, and nines without names keep apart', async ({ app }) => {
    const { page } = app
    const { code: matchCode } = samples.gameOnNewCourse
    const { ask } = await asUser(app, '13800000014')
    await app.open(route, { matchCode })
    for (const hole of ['1', '2']) {
      // Without names for the nines the same label occurs on both; `first()` takes the one on the
      // first nine.
      await page
        .getByRole('button', { name: `江一帆 ${hole}`, exact: true })
        .first()
        .tap()
      await page.getByRole('button', { name: '江一帆 +1', exact: true }).tap()
      await page.getByText('保存本洞成绩').tap()
      await expect(page.getByText('保存本洞成绩')).toBeHidden()
    }
    // Hole 1 has a par and counts +1 and 0. Hole 2 has none: its strokes are stored, 5 and 4, and
    // stay out of the sum.
    expect(await totals(page)).toContainEqual(expect.stringMatching(/^ToPar\s+\+1\s+\+0$/))
    const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
    // `hole10` is the first hole of the second nine; a score there would mean that the two holes
    // labelled 1 had been mixed up.
    expect(data.golfRecordDTOS).toMatchObject([
      { hole1: 1, hole2: 5, hole10: null },
      { hole1: 0, hole2: 4, hole10: null },
    ])
  })
})
