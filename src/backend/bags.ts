/** A golf bag of the user. Clubs are counted by the backend. */
export interface Bag {
  id: number
  name: string
  rodNum: number
  woodenPoleNum: number
  mixingRodNum: number
  steelPoleNum: number
  wedgeNum: number
  pushRodNum: number
  otherRodNum: number
  /** Watch, sensor and rangefinder: above 0 when the bag holds one. */
  isWatches: number
  isSensor: number
  isDiastimeter: number
}

type Shown = string | number | null

/** A club in a bag. Its kind is a type and a code of `rules/clubs.ts`; measured values are shown as they come. */
export interface Club {
  id: number
  /** The bag. */
  equipId: number
  type: number | string
  /** The code: "7i" */
  name: string
  brand?: string | null
  model?: string | null
  brandLogo?: string | null
  shaftBrand?: string | null
  shaftModel?: string | null
  shaftLogo?: string | null
  hardness?: Shown
  avgDistance?: Shown
  angle?: Shown
  distance?: Shown
  speed?: Shown
  velocity?: Shown
  top?: Shown
  efficiency?: Shown
  deflection?: Shown
  backspin?: Shown
}

export interface ClubBrand {
  id: number
  brand: string
  logo?: string | null
}

export type NewClub = Pick<Club, 'equipId' | 'type' | 'name'>

export interface BagCalls {
  'user/equip/getEquipList': { ask: object; answer: Bag[] }
  'user/equip/getEquipInfoById': { ask: { id: number | string }; answer: Bag }
  'user/equip/addEquip': { ask: { name: string }; answer: null }
  /** Renames the bag, or deletes it with `isDel` 1. */
  'user/equip/updateEquip': { ask: { id: number | string; name?: string; isDel?: 1 }; answer: null }

  /** Of one bag, of one type, or both. */
  'user/equip/geEquipInfoList': { ask: { equipId?: number | string; type?: number }; answer: Club[] }
  /** A bare list: it carries no token, the bags say whose clubs they are. */
  'user/equip/addEquipInfo': { ask: NewClub[]; answer: null }
  'user/equip/updateEquipInfo': { ask: Partial<Club> & { id: number }; answer: null }
  'user/equip/deleteEquipInfo': { ask: { id: number }; answer: null }
  /** The same brands make heads and shafts. */
  'user/equip/getEquipBrandList': { ask: { id: 1 }; answer: ClubBrand[] }
}
