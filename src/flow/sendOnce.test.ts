import { expect, it } from 'vitest'
import { sendOnce } from './sendOnce'

type Answer = { code?: number; msg?: string }

it.each<{ what: string; answer?: Answer; there?: boolean; outcome: unknown[] }>([
  { what: 'an answer', answer: { code: 200 }, outcome: [200, 'end 200'] },
  { what: 'a refusal', answer: { code: 500, msg: '已满' }, there: true, outcome: [500, 'end 500'] },
  { what: 'a lost answer to what has arrived', there: true, outcome: ['looks', 200, 'end 200'] },
  { what: 'a request that got lost', there: false, outcome: ['looks', '网络错误', 'end'] },
  { what: 'an error page', answer: {}, there: true, outcome: ['looks', 200, 'end 200'] },
  { what: 'a dead line', outcome: ['looks', '网络错误', 'end'] },
])('tells once what has become of it: $what', ({ answer, there, outcome }) => {
  const told: unknown[] = []
  sendOnce<boolean[]>(
    (onSuccess, onFail, onEnd) => {
      if (answer) onSuccess({ data: answer })
      else onFail('网络错误')
      onEnd(answer?.code)
    },
    (onSuccess, onFail, onEnd) => {
      told.push('looks')
      if (there === undefined) onFail('网络错误')
      else onSuccess({ data: { code: 200, data: [there] } })
      onEnd()
    },
    ([isThere]) => isThere,
    ({ data: { code } }) => told.push(code),
    message => told.push(message),
    code => told.push(code ? `end ${code}` : 'end'),
  )
  expect(told).toEqual(outcome)
})
