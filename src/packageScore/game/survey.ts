import type { AskOf } from '@/backend'
import { request } from '@/flow/request'
import { whenOk } from '@/flow/answers'
import { onlyOnce } from '@/flow/onlyOnce'
import { showToast } from '@/flow/say'

type Answers = AskOf<'user/centre/addQuestionnaireSurvey'>

/** Sends what a player thinks of a game; `close` runs once the thanks have been read. */
export function sendSurvey(sheet: object, answers: Answers, thanks: string, close: () => void) {
  onlyOnce(sheet, 'survey', done => {
    const sent = whenOk(() => {
      showToast(thanks)
      setTimeout(() => {
        close()
        done()
      }, 1000)
    })
    request('user/centre/addQuestionnaireSurvey', answers, sent, showToast, code => code === 200 || done())
  })
}
