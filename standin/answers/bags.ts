/*
 * Keeps a user's golf bags and the clubs in them, changing the shared world directly. Showing,
 * renaming or removing a bag, and changing or removing a club, go through a lookup that also
 * checks the owner, so somebody else's bag is refused just like a missing one. Counts per club
 * type are worked out on each read, not stored.
 */
import type { Bag, BagCalls } from '@/backend/bags'
import { bagSize, clubTitle } from '@/rules/clubs'
import { needUser, refuse, type Answers, type Visit } from '../answer'
import { clubBrands, type OwnBag } from '../world/bags'

function bagOf(visit: Visit, id: number | string) {
  const userId = needUser(visit).id
  return visit.world.bags.all.find(bag => bag.id === Number(id) && bag.userId === userId) ?? refuse('球包不存在')
}

function clubOf(visit: Visit, id: number) {
  const club = visit.world.bags.clubs.find(club => club.id === Number(id)) ?? refuse('球杆不存在')
  // Called for its check alone: it refuses when the bag that holds the club isn't the user's.
  bagOf(visit, club.equipId)
  return club
}

function counted({ world }: Visit, bag: OwnBag): Bag {
  const clubs = world.bags.clubsOf(bag)
  const count = (wanted: number) => clubs.filter(({ type }) => type === wanted).length
  const { id, name, isWatches, isSensor, isDiastimeter } = bag
  return {
    id,
    name,
    rodNum: clubs.length,
    woodenPoleNum: count(1),
    mixingRodNum: count(2),
    steelPoleNum: count(3),
    wedgeNum: count(4),
    pushRodNum: count(5),
    otherRodNum: count(6),
    isWatches,
    isSensor,
    isDiastimeter,
  }
}

/**
 * A name of nothing but spaces trims to an empty string and is refused like a missing one.
 */
const checkedName = (name?: string) => name?.trim() || refuse('请输入球包名字')

export const bags: Answers<BagCalls> = {
  'user/equip/getEquipList': (_ask, visit) => {
    const { id } = needUser(visit)
    return visit.world.bags.all.filter(({ userId }) => userId === id).map(bag => counted(visit, bag))
  },
  'user/equip/getEquipInfoById': ({ id }, visit) => counted(visit, bagOf(visit, id)),
  'user/equip/addEquip': ({ name }, visit) => {
    visit.world.bags.add(needUser(visit).id, checkedName(name))
    return null
  },
  'user/equip/updateEquip': ({ id, name, isDel }, visit) => {
    const bag = bagOf(visit, id)
    if (Number(isDel) === 1) visit.world.bags.remove(bag)
    else bag.name = checkedName(name)
    return null
  },

  'user/equip/geEquipInfoList': ({ equipId, type }, visit) => {
    const { id } = needUser(visit)
    const own = visit.world.bags.all.filter(bag => bag.userId === id && (!equipId || bag.id === Number(equipId)))
    return own.flatMap(bag => visit.world.bags.clubsOf(bag)).filter(club => !type || club.type === Number(type))
  },
  'user/equip/addEquipInfo': (clubs, { world }) => {
    if (!Array.isArray(clubs) || !clubs.length) refuse('请选择球杆')
    const bag = world.bags.all.find(({ id }) => id === Number(clubs[0].equipId)) ?? refuse('球包不存在')
    // The whole batch is checked before the loop adds anything, so a refusal leaves the bag as it
    // was. One request fills one bag: every entry must name the same one as the first.
    if (clubs.some(club => Number(club.equipId) !== bag.id || !clubTitle(club))) refuse('球杆不存在')
    if (world.bags.clubsOf(bag).length + clubs.length > bagSize) refuse(`一个球包最多放${bagSize}支球杆`)
    for (const club of clubs) world.bags.addClub(club)
    return null
  },
  'user/equip/updateEquipInfo': (ask, visit) => {
    const { brand, model, brandLogo = '', shaftBrand, shaftModel, shaftLogo = '' } = ask
    const club = clubOf(visit, ask.id)
    // Brand, model and logo change together, so a new brand without a logo clears the old logo,
    // and without a brand the three stay as they are.
    if (brand) Object.assign(club, { brand, model, brandLogo })
    if (shaftBrand) Object.assign(club, { shaftBrand, shaftModel, shaftLogo })
    return null
  },
  'user/equip/deleteEquipInfo': ({ id }, visit) => {
    const { clubs } = visit.world.bags
    // The lookup refuses an unknown club before the splice, so indexOf can't give -1 and cut the
    // last club.
    clubs.splice(clubs.indexOf(clubOf(visit, id)), 1)
    return null
  },
  'user/equip/getEquipBrandList': () => clubBrands,
}
