/**
 * Situations that a person or a test can pick, by "?scene=" in the app's address or by the header "x-scene". They
 * change what is answered, never what is stored.
 */
export const scenes = {
  newUser: 'The user has never booked: no orders paid, the newcomer gift and its coupon are waiting.',
  noCoupons: 'No coupon is left.',
  soldOut: 'No tee time, room or place is free.',
  slow: 'Every answer takes two seconds longer.',
  refusing: 'Every call is refused with a message.',
  empty: 'Every answer is a success without data.',
  review: 'The app is under store review and shows less.',
}

export type Scene = keyof typeof scenes | ''

export const isScene = (name: unknown): name is Scene => typeof name === 'string' && Object.hasOwn(scenes, name)
