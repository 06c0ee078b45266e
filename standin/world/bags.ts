/*
 * Keeps golf bags and their clubs in two flat lists that are joined by the id of the bag, and
 * fills them with samples. Ids come from counters that go up before use, so the id of a removed
 * bag is not given out again.
 */
import type { Club, NewClub } from '@/backend/bags'
import { clubCatalogue, clubTitle } from '@/rules/clubs'
import { seeded } from './seed'
import type { User } from './users'

export interface OwnBag {
  id: number
  userId: number
  name: string
  isWatches: number
  isSensor: number
  isDiastimeter: number
}

export const clubBrands = ['远山', '云杉', '平湖', '青杉', '北岭', '鹿鸣'].map((brand, index) => ({
  id: index + 1,
  brand,
  logo: `/files/photos/gear-iron-${index + 1}.png`,
}))

/** Golf bags and the clubs in them. */
export class Bags {
  all: OwnBag[] = []
  clubs: Club[] = []
  private lastBag = 40
  private lastClub = 900

  add(userId: number, name: string, things: Partial<OwnBag> = {}) {
    // The things come last, so they override the zeros and even the new id.
    const bag = { id: ++this.lastBag, userId, name, isWatches: 0, isSensor: 0, isDiastimeter: 0, ...things }
    this.all.push(bag)
    return bag
  }

  /**
   * Finds the bag by identity, so it must be the very object held in the list. Its clubs go with
   * it, into a new array: a reference to the old one goes stale.
   */
  remove(bag: OwnBag) {
    this.all.splice(this.all.indexOf(bag), 1)
    this.clubs = this.clubs.filter(({ equipId }) => equipId !== bag.id)
  }

  /**
   * The ids may come as text; they become numbers because clubsOf compares them strictly.
   */
  addClub({ equipId, type, name }: NewClub, known: Partial<Club> = {}) {
    this.clubs.push({ id: ++this.lastClub, equipId: Number(equipId), type: Number(type), name: String(name), ...known })
  }

  clubsOf(bag: OwnBag) {
    return this.clubs.filter(({ equipId }) => equipId === bag.id)
  }
}

/** A club that has been measured in a shop. */
function measured(code: string): Partial<Club> {
  // The seed depends on the name of the club alone, not on its bag or owner.
  const chance = seeded(`club ${code}`)
  const metres = chance.number(90, 210)
  return {
    brand: '远山',
    model: 'F-2 锻造',
    brandLogo: clubBrands[0].logo,
    shaftBrand: '青杉',
    shaftModel: 'S95',
    shaftLogo: clubBrands[3].logo,
    hardness: 'R',
    avgDistance: `${metres + 7}码`,
    angle: `${chance.number(10, 56)}°`,
    distance: `${metres}码`,
    speed: `${chance.number(70, 95)}mph`,
    velocity: `${chance.number(95, 140)}mph`,
    top: `${chance.number(20, 34)}码`,
    efficiency: `1.${chance.number(20, 48)}`,
    deflection: `右${chance.number(1, 9)}码`,
    backspin: String(chance.number(2500, 9000, 10)),
  }
}

/** The first user has a bag with one place left, a full one and one without clubs; two others have one each. */
export function sampleBags([me, ...others]: User[]) {
  const bags = new Bags()
  // The type of a club is the first catalogue row that has a title for its name. A name that fits
  // no row throws here.
  const fill = (bag: OwnBag, codes: string) => {
    for (const name of codes.split(' ')) {
      const { type } = clubCatalogue.find(row => clubTitle({ type: row.type, name }))!
      bags.addClub({ equipId: bag.id, type, name }, type === 3 ? measured(name) : {})
    }
  }
  // Thirteen clubs, one fewer than in the full bag that follows.
  fill(bags.add(me.id, '周末下场包'), '1号 3w 5w 4h 5i 6i 7i 8i 9i P 52° 56° PU')
  fill(bags.add(me.id, '旅行球包', { isWatches: 1 }), '1号 3w 5w 4h 5i 6i 7i 8i 9i P 50° 56° PU XX')
  bags.add(me.id, '练习场小包', { isDiastimeter: 1 })
  for (const { id } of others.slice(0, 2)) fill(bags.add(id, '我的球包1'), '1号 5w 7i 9i S PU')
  return bags
}
