import { expect, it } from 'vitest'
import { besideOthers } from './setup'

it('leaves to others what has not been changed here', () => {
  const read = { golfId: 7, parId1: 71, parId2: null, matchTime: '08:10:00', matchDate: '2027-01-02', privacyType: 0 }
  const stored = { ...read, parId1: 72, matchTime: '09:00:00', privacyType: 1, random: '260108', gameName: '新年局' }
  const mine = { golfId: 7, parId1: 71, parId2: '', matchTime: '08:10', matchDate: '2027-01-03', privacyType: 0 }
  expect(besideOthers({ ...mine, userList: [] }, read, stored)).toEqual({
    ...{ golfId: 7, parId1: 72, parId2: null, privacyType: 1 },
    // Another day is another time, too.
    ...{ matchDate: '2027-01-03', matchTime: '08:10', userList: [] },
  })
})
