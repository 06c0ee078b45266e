/*
 * Takes a coach through the certification form: missing fields, a code by phone, a picture, an
 * expired login, a lost answer and finally the result. The form has to survive the login and be
 * filled in again for a second application.
 */
import { expect, logInHere, loseAnswer, tapQuickly, test } from './app'

const pages = 'packageCollege/pages/unauthorized'

test('a coach applies for certification with a picture and sees the result', async ({ app }) => {
  const { page, device } = app
  await app.open(`${pages}/index/index`)
  await page.getByText('教练', { exact: true }).tap()
  const field = (label: string) => page.getByLabel(label).locator('input')
  const submit = page.getByRole('button', { name: '提交审核' })
  await submit.tap()
  await expect(page.getByText('请填写真实姓名')).toBeVisible()
  await field('姓名:').fill('陈志远')
  await field('电话:').fill('16600000000')
  await field('所属学院:').fill('云栖湖高尔夫学院')
  await page.getByText('获取验证码').tap()
  await expect(page.getByText(/^\d+s 后重新发送$/)).toBeVisible()
  await field('验证码:').fill('1234')
  await device.outcome('camera', [`${app.origin}/files/photos/person-man-morning-licence.png`])
  await page.getByRole('button', { name: '添加图片' }).tap()
  await expect(page.getByText('1/9')).toBeVisible()
  await expect(page.locator('.pictures .state')).toHaveCount(0)
  await submit.tap()
  await expect(page.getByText('请阅读并同意《认证用户协议》')).toBeVisible()
  await page.getByRole('checkbox').tap()

  // Code 600 is answered once and brings up the login, so the next submit goes to the backend.
  await page.route('**/addUserSettled', route => route.fulfill({ json: { code: 600 } }), { times: 1 })
  await submit.tap()
  await logInHere(page, '13800000001')
  await expect(page.getByText('登录获取礼包')).toBeHidden()
  await expect(field('所属学院:')).toHaveValue('云栖湖高尔夫学院')

  const sent: unknown[] = []
  // Listening starts after the refused attempt, which is therefore not among the requests counted
  // below.
  page.on('request', request => void (request.url().endsWith('addUserSettled') && sent.push(request.postDataJSON())))
  // The code counts once: what has arrived could not be sent again.
  await loseAnswer(page, 'addUserSettled')
  await tapQuickly(submit)
  await expect.poll(device.route).toBe(`${pages}/index/index`)
  expect(sent).toHaveLength(1)
  // The picture has to be sent as an address under /files/, and type 7 goes with the coach chosen
  // at the start.
  expect(sent[0]).toMatchObject({ type: 7, tradingCertificate: expect.stringContaining('/files/') })

  await page.getByText('认证进度').tap()
  await expect(page.getByText('资料正在审核中...')).toBeVisible()
  await page.waitForTimeout(5000)
  await page.reload()
  await expect(page.getByText('恭喜您审核通过')).toBeVisible()
  await page.getByRole('button', { name: '再次申请' }).tap()
  await expect(field('所属学院:')).toHaveValue('云栖湖高尔夫学院')
  await expect(page.getByText('重新提交')).toBeVisible()
  // Emptied last, so that nothing from the steps above stays in the list.
  app.faults.length = 0
})
