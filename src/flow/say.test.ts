import { expect, it, vi } from 'vitest'
import '../../tests/runtime'
import { showToast } from './say'

it('keeps a message for as long as it takes to read', () => {
  const shown = vi.spyOn(uni, 'showToast')
  showToast('已取消', 500)
  showToast('该时段已被预订，请选择其他开球时间后重新提交订单')
  showToast('保存成功', 2000)
  const [short, long, asked] = shown.mock.calls.map(([options]) => options!.duration!)
  expect(short).toBe(1000)
  expect(long).toBeGreaterThan(3000)
  expect(asked).toBe(2000)
})
