/*
 * Joins the call families into one map from a backend path to what is asked and what is answered,
 * and derives from it the types that a request needs. A path, with or without a leading "/", is
 * first reduced to its key in the map; that key then gives the body to send and the data to
 * expect. The answer's data arrives inside an envelope with its own code, and the envelope inside
 * the transport answer. Everything here is types, so nothing checks at run time that an answer has
 * the promised shape.
 */
import type { AccountCalls } from './account'
import type { ActivityCalls } from './activities'
import type { AroundCalls } from './around'
import type { BagCalls } from './bags'
import type { CampaignCalls } from './campaigns'
import type { ClubCalls } from './club'
import type { CollegeCalls } from './college'
import type { CombinationCalls } from './combination'
import type { CouponCalls } from './coupons'
import type { DestinationCalls } from './destinations'
import type { FairwayCalls } from './fairways'
import type { EquipCalls } from './equip'
import type { FavouriteCalls } from './favourites'
import type { FlashSaleCalls } from './flashSale'
import type { FriendCalls } from './friends'
import type { GameCalls } from './game'
import type { GameHistoryCalls } from './gameHistory'
import type { WeatherCalls } from './weather'
import type { GolfCalls } from './golf'
import type { GolfOrderCalls } from './golfOrder'
import type { GroupOrderCalls } from './groupOrder'
import type { GroupTripCalls } from './groupTrips'
import type { HomeCalls } from './home'
import type { MembershipCalls } from './membership'
import type { NewsCalls } from './news'
import type { RecordCalls } from './records'
import type { RegionThemeCalls } from './regionTheme'
import type { SetMealCalls } from './setMeal'
import type { PostCalls } from './posts'
import type { ServiceCalls } from './service'
import type { ShopCalls } from './shops'
import type { HotelCalls } from './hotel'
import type { InvoiceCalls } from './invoices'
import type { OrderCalls } from './orders'
import type { PayCalls } from './pay'
import type { PkCalls } from './pk'
import type { PlannerCalls } from './planner'
import type { SetMealOrderCalls } from './setMealOrder'
import type { SearchCalls } from './search'
import type { ShellCalls } from './shell'
import type { TravelCalls } from './travel'
import type { TripCardCalls } from './tripCard'
import type { UserCalls } from './user'
import type { VenueCalls } from './venues'

/**
 * What the backend is asked and what it answers, one file a family. The app's requests and the stand-in backend both
 * take their types from here.
 */
export type BackendCalls = ShellCalls &
  PayCalls &
  OrderCalls &
  HomeCalls &
  SearchCalls &
  SetMealCalls &
  SetMealOrderCalls &
  FlashSaleCalls &
  ActivityCalls &
  CampaignCalls &
  TravelCalls &
  InvoiceCalls &
  NewsCalls &
  CouponCalls &
  CombinationCalls &
  ClubCalls &
  RegionThemeCalls &
  GolfCalls &
  WeatherCalls &
  AroundCalls &
  DestinationCalls &
  PlannerCalls &
  FairwayCalls &
  GolfOrderCalls &
  GameCalls &
  GameHistoryCalls &
  RecordCalls &
  BagCalls &
  EquipCalls &
  PkCalls &
  GroupOrderCalls &
  GroupTripCalls &
  VenueCalls &
  ShopCalls &
  MembershipCalls &
  PostCalls &
  ServiceCalls &
  HotelCalls &
  AccountCalls &
  CollegeCalls &
  FavouriteCalls &
  UserCalls &
  FriendCalls &
  TripCardCalls

export type CallName = keyof BackendCalls
/** Some callers write a leading "/"; the backend takes both. */
export type CallPath = CallName | `/${CallName}`
/**
 * Both spellings end at the same key: '/search/hotel/detail' matches the first branch and gives
 * 'search/hotel/detail', which by itself matches the second. Text that is no key, with or without
 * the slash, becomes `never`.
 */
type NameOf<P> = P extends `/${infer N extends CallName}` ? N : P extends CallName ? P : never

export type AskOf<P extends CallPath> = BackendCalls[NameOf<P>]['ask']
/**
 * For a union of paths this is the union of their answers, so the link between one path and its
 * own answer is lost.
 */
export type AnswerOf<P extends CallPath> = BackendCalls[NameOf<P>]['answer']

/** Added to every request. */
export interface RequestCommonFields {
  language: string
  token: string
  sessionId: string
  /**
   * Text or number, so convert before calculating with it.
   */
  longitude: string | number
  latitude: string | number
  appId: string
}

/** 200 success; 600 and 601 ask for a login; 700 is a notice with a route in `data`; any other code is a refusal. */
export interface ResponseEnvelope<T> {
  code?: number
  msg?: string
  /**
   * Can be missing or null even where the call's answer type is not, so check it before use.
   */
  data?: T | null
}

/** The transport answer. Payment answers carry more fields beside the envelope's, hence `body`. */
export interface ServerAnswer<P extends CallPath> {
  statusCode: number
  /**
   * Only a call whose entry declares `body` gets extra fields, all optional because of `Partial`.
   * For the others `unknown` adds nothing to the intersection and the plain envelope remains.
   */
  data: ResponseEnvelope<AnswerOf<P>> & (BackendCalls[NameOf<P>] extends { body: infer B } ? Partial<B> : unknown)
  header?: unknown
}

export interface PageResult<T> {
  list: T[]
  pageNum: number
  pageSize: number
  pages: number
  total: number
  lastPage: number
}

/**
 * Unlike `PageResult` it does not say which page it is, so the caller has to remember what it
 * asked for.
 */
export interface RecordsPage<T> {
  records: T[]
  total: number
}
