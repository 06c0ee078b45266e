import type { World } from './world'
import type { User } from './world/users'

/**
 * Situations that a person or a test can pick, by "?scene=" in the app's address or by the header "x-scene". They
 * change what is answered, never what is stored.
 */
export const scenes = {
  newUser: 'The user has never booked: nothing paid, and the newcomer gift is waiting.',
  noCoupons: 'The user has no coupon.',
  soldOut: 'Every tee time and every hotel room is taken.',
  overtaken: 'Somebody is faster: a package or room that was still to be had is gone when its order arrives.',
  charge: 'A club asks for an extra charge after the round.',
  invoiced: 'The finance office has decided about every invoice.',
  loginsEnd: 'Whoever is not logged in, or no longer, hears so by 601 in place of 600.',
  slow: 'Every answer takes two seconds longer.',
  refusing: 'Every call is refused with a message.',
  empty: 'Every answer is a success without data.',
  texts: 'Numbers come as texts: "1" in place of 1.',
  review: 'The app is under store review and shows less.',
}

export type Scene = keyof typeof scenes | ''

export const isScene = (name: unknown): name is Scene => typeof name === 'string' && Object.hasOwn(scenes, name)

/** The same thing with some of its properties covered; what is written to the others still reaches it. */
const covered = <T extends object>(thing: T, by: Partial<T>): T =>
  new Proxy(thing, { get: (target, name) => Reflect.get(Object.hasOwn(by, name) ? by : target, name) })

/** The world and the user as they look in a scene. */
export function staged(scene: Scene, world: World, user: User | undefined) {
  if (scene === 'newUser' && user?.paid === 0) return { world, user }
  if (scene === 'newUser' || scene === 'noCoupons') {
    const coupons = covered(world.coupons, { all: [], usable: () => [], best: () => 0, total: () => 0 })
    const fresh = user && scene === 'newUser' ? covered(user, { paid: 0, points: 0, gift: false }) : user
    return { world: covered(world, { coupons }), user: fresh }
  }
  if (scene === 'soldOut') {
    const full = { ...world.teeSheets }
    const teeSheets = Object.assign(Object.create(Object.getPrototypeOf(world.teeSheets)) as World['teeSheets'], full, {
      free: () => 0,
    })
    const hotels = world.hotels.map(hotel => ({ ...hotel, rooms: hotel.rooms.map(room => ({ ...room, stock: 0 })) }))
    return { world: covered(world, { teeSheets, hotels }), user }
  }
  return { world, user }
}
