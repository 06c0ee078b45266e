/** A code ends in the id. Neither changes with the day or with what else the world holds. */
const order = (code: string) => ({ id: Number(code.slice(-4)), code })

/**
 * The orders that every world starts with, by what they are: `samples.hotelToPay.code` in a test, and
 * `{ ...samples.hotelToPay }` where the record is made. A new one takes the next free number.
 */
export const samples = {
  hotelToPay: order('JD005001'),
  couponsBought: order('MS005002'),
  tripToPay: order('TCAU005003'),
  couponsToPay: order('TC005004'),
  lessonToPay: order('KC005005'),
  combinationToPay: order('ZH005006'),
  combinationDone: order('ZH005007'),
  combinationWaiting: order('ZH005008'),
  rangeBooked: order('LX005009'),
  hallBooked: order('MN005010'),
  coachBooked: order('JL005011'),
  hotelWaiting: order('JD005012'),
  couponsOfOneClub: order('TC005013'),
  hotelDone: order('JD005014'),
  lessonDone: order('KC005015'),
  coachDone: order('JL005016'),
  rangeDone: order('LX005017'),
  hallCancelled: order('MN005018'),
  couponsClosed: order('TC005019'),
  hotelRefunded: order('JD005020'),
  lessonCancelled: order('KC005021'),
  /** Older than half a year. */
  hotelLongAgo: order('JD005022'),
  tripBooked: order('TC005023'),
  tripDone: order('TCAU005024'),
  hallDone: order('MN005025'),
  /** The package was sold until yesterday, or is off sale since. */
  couponsLate: order('TC005031'),
  couponsOffSale: order('TC005032'),
  /** A friend's: the first user was refunded, another place is closed, and a free one waits for him. */
  tripOfFriend: order('TCAU005033'),

  /** Two of four places are paid, one waits for a friend who has been invited. */
  teeTime: order('GF008001'),
  teeTimeToPay: order('GF008002'),
  roundPlayed: order('GF008003'),
  teeTimeRefunded: order('GF008004'),
  teeTimeOfFriend: order('GF008005'),
  teeTimeInGroups: order('GF008006'),
  teeTimePaidAtClub: order('GF008007'),
  /** To be paid, while the rest of its block has been sold to others. */
  teeTimeSoldOut: order('GF008008'),
  /** A friend's: the first user was refunded and is invited again, another place is closed. */
  teeTimeAgain: order('GF008009'),
  /** 方雨桐's, to be paid, while the club takes no more orders for its day. */
  teeTimeOnClosedDay: order('GF008010'),

  /** Four players, ten holes of eighteen are recorded. */
  gameOn: order('TM009001'),
  /** Two players who are about to start, and room for two more. */
  gameToStart: order('TM009002'),
  /** Four have set up side matches and drawn their order; then one has left, and somebody else has come. */
  gameWithoutOne: order('TM009003'),
  /** Its nines have no names yet, and the second hole has no par. */
  gameOnNewCourse: order('TM009004'),
}

/** Classes of the golf college: all places are taken, or the first user has bought it before. */
export const sampleClasses = { full: 9, bought: 1 }

/** A flash sale that is sold from two shares on. */
export const saleForTwo = 14

/** The place in the friend's trip that waits for the first user. */
export const tripInvitation = 'trip'.padStart(32, 'a')

/** The place in the tee time that waits for the invited friend. */
export const invitation = 'teetime'.padStart(32, 'a')
/** The place in `teeTimeAgain` for who was refunded. */
export const secondInvitation = 'again'.padStart(32, 'a')

/** A friend's trip, all of which is paid on site: nothing is due when it is booked. */
export const tripPaidOnSite = 607

/** People ask for its rooms: it sells none here. */
export const hotelWithoutRooms = 63

/** The first user's count card that stands beyond the tenth of his coupons. */
export const lateCard = { id: 78004, name: '松隐湖次卡' }
