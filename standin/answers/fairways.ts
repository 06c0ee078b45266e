/*
 * Builds the hole-by-hole guide of a court: its pairs of nines, tees, yardages, pictures and
 * players' tips. Pars, pictures and base figures come from the court, the rest is drawn from
 * generators seeded with text made of ids. `byHole` gives the per-hole figures their `hole1`,
 * `hole2` form.
 */
import type { FairwayCalls, HoleTip } from '@/backend/fairways'
import { Refusal, type Answers } from '../answer'
import type { Court } from '../world/courses'
import { ninesOf } from '../world/games'
import { seeded, turn } from '../world/seed'
import type { User } from '../world/users'
import { clubOf } from './around'

const holes = Array.from({ length: 9 }, (_, index) => index + 1)
/**
 * Holes count from 1, in the keys and in what `value` receives: `byHole(2, hole => hole * 3)`
 * gives `hole1` 3 and `hole2` 6. Callers that read an array therefore subtract 1.
 */
const byHole = <T>(count: number, value: (hole: number) => T) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`hole${index + 1}`, value(index + 1)]))

/** Yards less than from the black tee. */
const nearer: Record<number, number> = { 3: 0, 4: 18, 5: 36, 6: 58, 7: 92 }
/**
 * Each tee listed here needs an entry in `nearer`, or its yardages and ratings become NaN.
 */
const tees = [3, 4, 5, 6, 7]

const advice = [
  '第一杆打左半边，落点宽；右边是水，看着近其实要飞二百一十码。留一个五号铁的距离最舒服，别贪。上果岭宁长勿短，前面的沙坑很深，出来还要面对一个下坡推。',
  '顺风的日子可以直攻果岭。',
  '果岭左高右低，比看起来多打两杯。',
  '球童说“往树影那边打”，照做就好。',
]

/**
 * `index` is the tip's place among those of its hole: 0 carries the pictures, 1 has an empty
 * `chaDian`.
 */
const tip = ({ name, headPortrait }: User, court: Court, nine: number, hole: number, index: number): HoleTip => {
  // The seed names court, nine, hole and index, so each tip has a generator of its own and does
  // not depend on the order in which tips are built.
  const any = seeded(`tip ${court.id} ${nine} ${hole} ${index}`)
  // Strokes against par. The repeated entries are weights: 0 and 1 come three times each among the
  // eight, so they turn up most.
  const scores = Array.from({ length: 18 }, () => any.from([-1, 0, 0, 0, 1, 1, 1, 2]))
  return {
    hole,
    userName: name,
    avatar: headPortrait,
    chaDian: index === 1 ? '' : any.number(6, 28),
    content: turn(advice, hole + index),
    pic: index === 0 ? court.pictures.slice(0, 2).join(',') : '',
    total: court.par + scores.reduce((sum, score) => sum + score, 0),
    type: turn([5, 6, 7, 3, 4], hole + index),
    ...byHole(18, number => scores[number - 1]),
  }
}

export const fairways: Answers<FairwayCalls> = {
  'search/golf/getAlias': ({ id }, { world }) =>
    (clubOf(world, id)?.courts ?? []).map(({ id, name }) => ({ id, alias: name })),
  'search/golf/getFairwayStrategy': ({ id }, { world }) => {
    const court = clubOf(world, id)?.courts.find(court => court.id === Number(id))
    if (!court) throw new Refusal('没有找到这个球场')
    const nines = ninesOf(court)
    const any = seeded(`holes ${court.id}`)
    // Clubs that have opened lately have not measured every tee.
    const measured = court.courseId % 3 ? tees : [3, 5, 7]
    // Three nines A, B and C give the rounds AB, BC and CA. One or two make a single round, with
    // an empty `site2Txt` if there is no second; with none the pair is empty and the filter below
    // drops it.
    const pairs = nines.length < 3 ? [nines] : nines.map((nine, place) => [nine, nines[(place + 1) % nines.length]])
    // At par 72, tee 5 lies 36 yards nearer per hole: `diffNum` is 72 + 2.4 - 3 = 71.4, `slope`
    // falls by 6 and `total` by 648 yards.
    return {
      courtList: pairs
        .filter(([first]) => first)
        .map(([first, second]) => ({
          site1Txt: first.site,
          site2Txt: second?.site ?? '',
          diffVO: measured.map(type => ({
            type,
            diffNum: Math.round((court.par + 2.4 - nearer[type] / 12) * 10) / 10,
            slope: court.difficulty - Math.round(nearer[type] / 6),
            total: court.yards - nearer[type] * 18,
          })),
        })),
      siteList: nines.map(({ site, pars }, nine) => {
        // Drawn once per hole, so that the tees differ by `nearer` alone: a par 4 with a draw of
        // 10 has 412 yards, and 376 from tee 5. The table knows pars 3 to 5 only.
        const yards = pars.map(par => ({ 3: 178, 4: 402, 5: 548 })[par]! + any.number(-22, 26))
        // The ranks of type 2 do not repeat within a nine, as 4 and 9 share no factor: the first
        // nine gets the odd numbers 1 to 17, the second the even ones 2 to 18. Only holes 1, 4 and
        // 7 have comments, up to three on the first and one on the others.
        return {
          name: site,
          holeDiffNum: [
            { type: 1, ...byHole(9, hole => pars[hole - 1]) },
            { type: 2, ...byHole(9, hole => ((hole * 4 + nine) % 9) * 2 + 1 + nine) },
            ...measured.map(type => ({ type, ...byHole(9, hole => yards[hole - 1] - nearer[type]) })),
          ],
          pic: [
            // The last hole has no pictures, and the greens come in two rows.
            { type: 1, ...byHole(8, hole => turn(court.pictures, hole)) },
            { type: 2, ...byHole(5, hole => turn(court.pictures, hole + 1)) },
            { type: 3, hole6: court.pictures[0], hole7: court.pictures[1], hole8: court.pictures[2] },
          ],
          commentList: holes
            .filter(hole => hole % 3 === 1)
            .flatMap(hole =>
              world.users
                .slice(hole, hole + (hole === 1 ? 3 : 1))
                .map((user, index) => tip(user, court, nine, hole, index)),
            ),
        }
      }),
    }
  },
}
