/*
 * Runs `upload` against a stubbed `uni` whose `uploadFile` answers at once from a table keyed by
 * file path. A whole queue is therefore through before the call returns, and its order can be
 * compared directly. The stubs stand before the dynamic imports, since static ones would be
 * evaluated ahead of them.
 */
import { beforeEach, expect, it, vi } from 'vitest'

type Sent = { url: string; filePath: string; name: string; formData: object }
type Upload = Sent & { success(answer: { statusCode: number; data: string }): void; fail(): void }

const sent: Sent[] = []
const answers: Record<string, { statusCode?: number; data?: string } | undefined> = {}
vi.stubGlobal('uni', {
  getStorageSync: (key: string) => (key === 'token' ? 't1' : ''),
  uploadFile({ success, fail, ...file }: Upload) {
    sent.push(file)
    // A path without an entry, such as 'offline', fails as if there were no line.
    const answer = answers[file.filePath]
    if (answer) success({ statusCode: 200, data: '', ...answer })
    else fail()
  },
})
vi.stubGlobal('getCurrentPages', () => [])
const { upload } = await import('./upload')
const { settings } = await import('@/settings')

beforeEach(() => sent.splice(0))

it('sends files in order and tells of each one that did not arrive', () => {
  answers.a = { data: '{"code":200,"msg":"","data":{"resutlt":"https://f/a.png"}}' }
  answers.big = { data: '{"code":500,"msg":"图片过大","data":null}' }
  answers.lost = { data: '{"code":200,"data":{}}' }
  answers.page = { data: '<html>502</html>' }
  // The body alone would pass as a success, so this shows that the status decides.
  answers.refused = { statusCode: 413, data: '{"code":200,"data":{"resutlt":"no"}}' }
  const told: string[] = []
  const tell = (text: string) => void told.push(text)
  // 'a' comes twice and is sent twice: equal paths are not merged.
  upload('user', ['a', 'big', 'lost', 'page', 'refused', 'offline', 'a'], tell, tell, () => tell('end'))

  expect(told).toEqual([
    'https://f/a.png',
    '图片过大',
    '上传失败',
    '上传失败',
    '网络错误',
    '网络错误',
    'https://f/a.png',
    'end',
  ])
  expect(sent[0]).toMatchObject({ url: settings.filesBase + 'upload/user', name: 'file', formData: { token: 't1' } })
})
