import type { Club } from '@/backend/bags'

/** A kind of club that a bag can hold, by the code that stands on it. */
export interface ClubKind {
  code: string
  title: string
}

export interface ClubRow {
  type: number
  name: string
  list: readonly ClubKind[]
}

const numbered = (count: number, sign: string, kind: string) =>
  Array.from({ length: count }, (_, index) => ({ code: `${index + 1}${sign}`, title: `${index + 1}号${kind}` }))
const named = (codes: string, kind: string) => codes.split(' ').map(code => ({ code, title: code + kind }))

/** How many clubs a bag may hold. */
export const bagSize = 14

/** All clubs there are, by type: the backend keeps the type and the code of a club, never its title. */
export const clubCatalogue: readonly ClubRow[] = [
  { type: 1, name: '木杆', list: [{ code: '1号', title: '1号木' }, ...numbered(10, 'w', '木').slice(1)] },
  { type: 2, name: '混合杆', list: numbered(10, 'h', '铁木') },
  { type: 3, name: '铁杆', list: numbered(15, 'i', '铁杆') },
  {
    type: 4,
    name: '挖起杆',
    list: named('P S A G L U 50° 51° 52° 53° 54° 55° 56° 57° 58° 60° 62° 64°', '杆'),
  },
  { type: 5, name: '推杆', list: [{ code: 'PU', title: 'PU推杆' }] },
  { type: 6, name: '其它', list: [{ code: 'XX', title: '其它杆' }] },
]

type Known = Partial<Pick<Club, 'type' | 'name'>>

const rowOf = ({ type }: Known) => clubCatalogue.find(row => row.type === Number(type))

/** "木杆" */
export const clubTypeName = (club: Known) => rowOf(club)?.name ?? ''

/** "7号铁杆"; nothing for a club that the catalogue lacks. */
export const clubTitle = (club: Known) => rowOf(club)?.list.find(({ code }) => code === String(club.name))?.title ?? ''
