import { expect, logIn, loseAnswer, test } from './app'

const route = 'packageOther/pages/user/dynamics/dynamics'
const photo = (name: string) => `/files/photos/${name}.png`

test('a post with three pictures is published, and a friend likes it and comments on it', async ({ app }) => {
  const { page } = app
  await app.open(route, { userId: 1001 })
  await page.getByRole('button', { name: '发布动态' }).tap()
  const publish = page.getByRole('button', { name: '发布动态' }).last()
  await publish.tap()
  await expect(page.getByText('请输入标题')).toBeVisible()
  await page.locator('textarea').fill('一杆进洞！')

  // A picture that does not arrive holds the post until it has been sent again.
  await app.device.outcome(
    'camera',
    ['lake-morning-1', 'lake-noon-2', 'sea-noon-3'].map(name => app.origin + photo(name)),
  )
  await page.route('**/upload/dynamics', route => route.abort(), { times: 1 })
  await page.getByRole('button', { name: '添加图片' }).tap()
  await page.getByText('上传失败').tap()
  await expect(page.locator('.pictures .state')).toHaveCount(0)
  // The post arrives all the same.
  await loseAnswer(page, 'user/dynamics/addOrDel')
  await publish.tap()
  const post = page.locator('.card', { hasText: '一杆进洞！' })
  await expect(post.locator('.square')).toHaveCount(3)

  await app.store(await logIn(app.origin, '13800000002'))
  await app.open(route, { userId: 1001 })
  await expect(page.getByRole('button', { name: '发布动态' })).toHaveCount(0)
  await post.getByRole('button', { name: '点赞' }).tap()
  await expect(post.getByRole('button', { name: '点赞' })).toHaveText('1')
  await post.getByRole('button', { name: '评论', exact: true }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('请输入内容').last()).toBeVisible()
  await page.locator('.sheet input').fill('太厉害了')
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(post.locator('.comment')).toHaveText(/林晓:\s*太厉害了/)

  // Taken back, and deleted.
  await post.getByRole('button', { name: '点赞' }).tap()
  await expect(post.getByRole('button', { name: '点赞' })).toHaveText('')
  await post.getByRole('button', { name: '删除评论' }).tap()
  await expect(post.locator('.comment')).toHaveCount(0)
  app.faults.length = 0
})

test('interests and usual courses are kept together', async ({ app }) => {
  const { page } = app
  await app.open(route, { userId: 1001 })
  await page.getByRole('button', { name: '设置兴趣爱好' }).tap()
  const chips = page.locator('.sheet .chip')
  for (let index = 0; index < 11; index++) await chips.nth(index).tap()
  await expect(page.locator('.sheet .chip.chosen')).toHaveCount(10)
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.locator('.tag', { hasText: '掼蛋' })).toBeVisible()

  await page.getByRole('button', { name: '设置常打球场' }).tap()
  await page.getByRole('button', { name: '设置常打', exact: true }).first().tap()
  const name = await page.locator('.sheet .row .name').first().innerText()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.locator('.tag', { hasText: name })).toBeVisible()
  await expect(page.locator('.tag', { hasText: '掼蛋' })).toBeVisible()
})

test('a comment whose answer got lost is not written twice', async ({ app }) => {
  const { page } = app
  await app.open(route, { userId: 1002 })
  const post = page.locator('.card', { has: page.getByRole('button', { name: '评论', exact: true }) }).first()
  const own = post.locator('.comment', { hasText: '周六见' })
  await post.getByRole('button', { name: '评论', exact: true }).tap()
  await page.locator('.sheet input').fill('周六见')
  const send = page.getByRole('button', { name: '确定' })

  // Nothing has arrived: the words stay.
  await page.route('**/addOrDelLog', route => route.abort(), { times: 1 })
  await send.tap()
  await expect(page.getByText('网络错误')).toBeVisible()
  await expect(page.locator('.sheet input')).toHaveValue('周六见')

  await loseAnswer(page, 'addOrDelLog')
  await send.tap()
  await expect(own).toHaveCount(1)
  await expect(page.locator('.sheet input')).toHaveCount(0)
  app.faults.length = 0
})
