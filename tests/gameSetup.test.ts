/*
 * Checks the forms that set up a game against what the backend keeps. A test usually opens a form,
 * changes it and saves; savedGame then waits for the score card, takes the match code from that
 * page and reads the stored game. Several tests change the game through ask while the form is
 * open, because saving an outdated form must not undo what others have done. The rest cover lost
 * answers and the ways that lead to a game in progress.
 */
import type { Route } from '@playwright/test'
import type { GameOrder, GameSetup, GolfRecordInfo } from '../src/backend/game'
import { addDays, today } from '../src/rules/days'
import { samples } from '../standin/world/samples'
import { asUser, expect, logInHere, tapAgain, test, type App } from './app'

const setupPage = 'packageScore/pages/addGame2/addGame2'
const card = 'packageScore/pages/gameDetail2/gameDetail2'

/**
 * Drags one hole tile onto another with single mouse events. Both centres are measured after the
 * scrolling, since boxes and mouse positions count from the visible area and would be wrong after
 * a later scroll.
 */
async function drag({ page }: App, hole: string, onto: string) {
  const tile = (name: string) => page.locator('.grip').getByText(name, { exact: true })
  // A tile at x 20 with a width of 40 gives 40 as its middle. The fixed pair lets the result be
  // spread into the two arguments of the mouse calls.
  const centre = async (name: string) => {
    const box = (await tile(name).boundingBox())!
    return [box.x + box.width / 2, box.y + box.height / 2] as const
  }
  // Clear of the bars at both ends of the screen.
  await tile(hole).evaluate(element => element.scrollIntoView({ block: 'center' }))
  // A trial does all the checks of a tap without tapping: the tile must be visible, at rest and
  // not covered. Only then is its position worth measuring.
  await tile(hole).tap({ trial: true })
  const [from, to] = [await centre(hole), await centre(onto)]
  await page.mouse.move(...from)
  await page.mouse.down()
  // Eight moves in between give the page a path to follow; a single jump might not be taken for a
  // drag.
  await page.mouse.move(...to, { steps: 8 })
  await page.mouse.up()
}

/**
 * Call it only after something that leads to the score card, because it waits for that route. The
 * code comes from the options of the top page, so it also works for new games whose code the test
 * cannot know. The game is read anew at each call, which allows polling.
 */
const savedGame = async (app: App, phone: string) => {
  await expect.poll(() => app.device.route()).toBe(card)
  const { matchCode } = (await app.device.pages()).at(-1)!.options
  const { ask } = await asUser(app, phone)
  return (await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })).data
}

test.describe('from a tee time', () => {
  const phone = '13800000006'
  test.use({ person: phone })

  test('the players come with it, and the card shows the holes as they were dragged', async ({ app }) => {
    const { page } = app
    const { ask, userId } = await asUser(app, phone)
    const [order] = (await ask<GameOrder[]>('search/golf/getUserGolfOrderList', {})).data

    await app.open(setupPage, { golfId: 2 })
    await page.getByText('订单', { exact: true }).tap()
    await page.getByText(order.golfName).tap()
    await page.getByRole('button', { name: '确定' }).tap()
    // The sheet and the toast below must be gone before the drag, or they could lie over the tiles
    // and catch the mouse.
    await expect(page.locator('.sheet')).toHaveCount(0)
    // The time is shown without seconds: 08:30:00 becomes 08:30.
    await expect(page.getByText(`${order.reserveDate} ${order.reserveTime!.slice(0, 5)}`)).toBeVisible()
    await expect(page.locator('uni-toast')).toBeHidden()
    const first = await page.locator('.grip').allInnerTexts()
    await drag(app, first[0], first[3])
    // The dragged tile takes the fourth place and the three behind it move up, so A1 A2 A3 A4
    // becomes A2 A3 A4 A1. The remaining holes keep their order.
    const [a1, a2, a3, a4, ...rest] = first
    await expect(page.locator('.grip')).toHaveText([a2, a3, a4, a1, ...rest])

    // Saves with two quick clicks, and everything checked from here on must hold in spite of the
    // second.
    await page.getByText('保存设定').dblclick()
    const game = await savedGame(app, phone)
    // Five have booked: the user plays with three of them.
    const booked = order.orderPlayerVOS!.map(({ userId }) => userId)
    expect(booked).toHaveLength(5)
    // The user comes first, then the first three who booked. That makes four players, and the last
    // two of the five are left out.
    expect(game.golfRecordDTOS!.map(({ userId }) => userId)).toEqual([userId, ...booked.slice(0, 3)])
    expect([game.matchDate, game.golfId]).toEqual([order.reserveDate, order.golfId])
    // Polled, as the order of the holes may be stored only after the card has opened. It is kept
    // as one text with commas between the holes.
    await expect.poll(async () => (await savedGame(app, phone)).holeOrder).toBe([a2, a3, a4, a1, ...rest].join())
    await app.open(card, { matchCode: game.matchCode })
    await expect(page.getByText(a2, { exact: true }).first()).toBeVisible()
    // Picks names such as A1 or B9 out of all the text on the card, in the order shown. The first
    // four are enough to see the dragged hole in its new place.
    const holes = (await page.locator('uni-page').last().innerText()).match(/\b[A-H][1-9]\b/g)
    expect(holes!.slice(0, 4)).toEqual([a2, a3, a4, a1])
  })
})

test('a game in progress keeps its start, its nines and its order when a player leaves', async ({ app }) => {
  const { page } = app
  const phone = '13800000001'
  const { ask } = await asUser(app, phone)
  const matchCode = samples.gameOn.code

  await app.open(setupPage, { golfId: 1, matchCode, state: 2 })
  await expect(page.getByRole('button', { name: '删除何静' })).toBeVisible()
  // Somebody else changes the order meanwhile.
  const holesOrder = '2,1,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18'
  await ask('search/golf/pk/getGolfPkSave', { matchCode, holesOrder })
  // Read after the change above, so that the new order belongs to what saving has to keep.
  const before = (await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })).data
  // The front nine tapped off and on again: all scores stay with their holes.
  await page.getByRole('checkbox', { name: 'A场', checked: true }).tap()
  await tapAgain(page.getByRole('checkbox', { name: 'A场', checked: false }))
  await page.getByRole('button', { name: '删除何静' }).tap()
  await page.getByText('移出', { exact: true }).tap()
  await page.getByText('保存设定').tap()
  const after = await savedGame(app, phone)
  // Leaves out the players, who are meant to change, and keeps the start, the order and the nines
  // for comparison.
  const kept = ({ matchTime, holeOrder, golfParInfoVO1 }: GolfRecordInfo) => [matchTime, holeOrder, golfParInfoVO1]
  expect(kept(after)).toEqual(kept(before))
  expect(after.golfRecordDTOS!.map(({ userName }) => userName)).toEqual(['陈志远', '林晓', '周启明'])
})

test('who is taken out of a game by mistake and put back keeps the scores', async ({ app }) => {
  const { page } = app
  const phone = '13800000001'
  const { ask } = await asUser(app, phone)
  const matchCode = samples.gameOn.code
  // Two holes for each player stand for all the scores. The lists are compared in order, so who is
  // put back must also return to his old place.
  const scores = async () => {
    const { data } = await ask<GolfRecordInfo>('search/golf/game/getGolfRecordInfo', { matchCode })
    return data.golfRecordDTOS!.map(({ userName, hole1, hole2 }) => [userName, hole1, hole2])
  }
  const before = await scores()
  // This form takes no start that has passed.
  const { data: setup } = await ask<GameSetup>('search/golf/game/setDefault', { matchCode })
  // Sends the stored setup back with only the date moved far ahead. The empty userList must leave
  // the players in the game, since one of them is removed in the form right after.
  await ask('search/golf/game/addGolfRecord', { ...setup, userList: [], matchDate: '2099-01-01' })
  await app.open('packageScore/pages/addGame/addGame', { matchCode })
  await page.getByRole('button', { name: '删除林晓' }).tap()
  await page.getByText('移出', { exact: true }).tap()
  await page.getByText('添加球员').tap()
  await page.getByRole('checkbox', { name: '林晓' }).first().tap()
  await page.getByRole('button', { name: '确定' }).last().tap()
  await expect(page.getByRole('button', { name: '删除林晓' })).toBeVisible()
  await page.getByRole('button', { name: '确定' }).tap()
  // Reaching the card shows that the form has been saved; scores read earlier would be equal
  // without proving anything.
  await expect.poll(() => app.device.route()).toBe(card)
  expect(await scores()).toEqual(before)
})

test('a friend who has joined by himself meanwhile stops no change of the game', async ({ app }) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000001')
  const { data: setup } = await ask<GameSetup>('search/golf/game/setDefault', { golfId: 1 })
  const matchDate = addDays(today(), 1)
  // Without a matchCode in the setup a new game is made, and its code is the answer.
  const { data: matchCode } = await ask<string>('search/golf/game/addGolfRecord', { ...setup, matchDate })
  await app.open('packageScore/pages/addGame/addGame', { matchCode })
  await page.getByText('添加球员').first().tap()
  await page.getByRole('checkbox', { name: '林晓' }).first().tap()
  await page.getByRole('button', { name: '确定' }).last().tap()
  await expect(page.getByRole('button', { name: '删除林晓' })).toBeVisible()
  // The form already holds him as an addition when he joins on his own. Saving then sends a player
  // whom the game has, and this must not be refused.
  await ask('search/golf/game/addNewGolfRecord', { matchCode, userId: 1002 })
  await page.getByRole('button', { name: '确定' }).tap()
  await expect.poll(() => app.device.route()).toBe(card)
})

test('of a tee time only those come along who have taken their places', async ({ app }) => {
  const { page } = app
  const { ask } = await asUser(app, '13800000001')
  const orders = (await ask<GameOrder[]>('search/golf/getUserGolfOrderList', {})).data
  // Looks for a tee time with at least one place that has no userId, as only such an order can
  // tell places from players.
  const order = orders.find(({ orderPlayerVOS }) => orderPlayerVOS!.some(({ userId }) => !userId))!
  await app.open('packageScore/pages/addGame/addGame')
  await page.getByRole('tab', { name: '选择订单' }).tap()
  await page.getByText('订单', { exact: true }).tap()
  await page.getByText(order.golfName).first().tap()
  await page.getByRole('button', { name: '确定' }).last().tap()
  await expect(
    page.locator('.value', { hasText: `${order.reserveDate} ${order.reserveTime!.slice(0, 5)}` }),
  ).toBeVisible()
  // With four places of which one has no userId, three players are expected, each with a remove
  // button of his own.
  const players = order.orderPlayerVOS!.filter(({ userId }) => userId)
  await expect(page.getByRole('button', { name: /^删除/ })).toHaveCount(players.length)
})

test('a game stays private when somebody else has made it so while its form was open', async ({ app }) => {
  const { page } = app
  const phone = '13800000001'
  const { ask } = await asUser(app, phone)
  const matchCode = samples.gameOn.code
  const setup = async () => (await ask<GameSetup>('search/golf/game/setDefault', { matchCode })).data
  await app.open(setupPage, { golfId: 1, matchCode, state: 2 })
  await expect(page.getByRole('button', { name: '删除何静' })).toBeVisible()
  // Sent after the form has loaded, so the form still believes the game to be open to others. The
  // current setup is spread first and only the named fields differ.
  await ask('search/golf/game/addGolfRecord', { ...(await setup()), userList: [], privacyType: 1, random: '260108' })
  await page.getByRole('button', { name: '删除何静' }).tap()
  await page.getByText('移出', { exact: true }).tap()
  await page.getByText('保存设定').tap()
  // This waits for the card, so the form has been saved before the setup is read below. Three of
  // the four players are left, which shows that the form's own change did arrive.
  expect((await savedGame(app, phone)).golfRecordDTOS).toHaveLength(3)
  expect(await setup()).toMatchObject({ privacyType: 1, random: '260108' })
})

test('a new game whose answer was lost is found again by the next try', async ({ app }) => {
  const { page } = app
  const forms = [
    [setupPage, '保存设定'],
    ['packageScore/pages/addGame/addGame', '确定'],
  ]
  for (const [form, button] of forms) {
    let made = ''
    // Lets the request through, so the backend does make the game, and notes its code before
    // dropping the answer. Aborting at once would test a different case, in which no game exists.
    const loseAnswer = async (route: Route) => {
      made = ((await (await route.fetch()).json()) as { data: string }).data
      await route.abort()
    }
    // Applies to one request only, so the second try gets its answer.
    await page.route('**/addGolfRecord', loseAnswer, { times: 1 })
    await app.open(form)
    await page.getByText(button, { exact: true }).tap()
    await expect(page.getByText('网络错误')).toBeVisible()
    await page.getByText(button, { exact: true }).tap()
    // The same code means that the second try found the first game and did not make another.
    expect((await savedGame(app, '13800000001')).matchCode).toBe(made)
    // Codes of new games tell them apart by the second.
    await page.waitForTimeout(1000)
  }
})

test('the score tab leads to the game that is on, and from there home', async ({ app }) => {
  const { page, device } = app
  await app.open('pages/order/order')
  await page.getByRole('tab', { name: '记分' }).tap()
  // The array must have exactly one entry, so the card has taken the place of the earlier page and
  // does not lie on top of it. That is why going back leads to the start page.
  await expect.poll(() => device.pages()).toMatchObject([{ route: card, options: { matchCode: samples.gameOn.code } }])
  await page.getByRole('button', { name: '返回' }).tap()
  await expect.poll(() => device.route()).toBe('pages/index/index')
})

test('a lost answer does not lead past the game that is on', async ({ app }) => {
  const { page, device } = app
  // The first two requests fail and later ones pass, so the same button can succeed on the second
  // tap.
  await page.route('**/orderWeather/detail', route => route.abort(), { times: 2 })
  await app.open('pages/index/score/score')
  const enter = page.getByText('进入球局')
  await enter.tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  // Checked once the error is shown: a failed question must not be taken for the answer that no
  // game is on.
  expect(await device.route()).toBe('pages/index/score/score')
  await enter.tap()
  await expect.poll(() => device.pages()).toMatchObject([{ route: card, options: { matchCode: samples.gameOn.code } }])
})

test.describe('a guest', () => {
  test.use({ person: 'guest' })

  // The form opens without a user, so whether a game is on can be known only after the login, and
  // the form must then give way to the card.
  test('who logs in on the form of a new game is led to the one that is on', async ({ app }) => {
    await app.open(setupPage)
    await logInHere(app.page, '13800000001')
    await expect.poll(() => app.device.route()).toBe(card)
  })
})
