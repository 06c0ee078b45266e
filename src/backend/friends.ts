import type { PageResult } from '.'

/** A golf friend. The list of them holds the user too. */
export interface LinkMan {
  /** The friendship: deleting and renaming name it. */
  id: number
  userId: number
  /** What the friend calls himself; who was added by name may have a `userName` in its place. */
  name: string
  userName?: string | null
  /** What the user calls the friend. */
  remark?: string | null
  /** The letter under which the name stands. */
  namePY?: string | null
  headPortrait?: string | null
  /** Handicap; "--" when there is none. */
  chadian?: string | number | null
  isSelf?: boolean | null
  /** False while somebody who was added by name has never logged in. */
  isLogin?: boolean | null
}

export interface UserGroup {
  id: number
  groupName: string
  /** How many belong to it. */
  num: number
  /** There are new activities. The backend writes it in both ways. */
  isShow?: boolean | null
  isshow?: boolean | null
}

/** A picture of a group's album. */
export interface GroupPhoto {
  id: number
  /** Who added it. */
  userId: number
  userName: string
  headPortrait?: string | null
  showPic: string
}

/** What the page of one group shows. */
export interface GroupInfo extends UserGroup {
  logo?: string | null
  /** Covers, joined by ",". */
  showPic?: string | null
  /** The notice; null while there has never been one. */
  groupInform?: string | null
  label?: string[] | null
  /** Users: who made the group, and who owns it now. */
  creator: number
  groupOwner: number
  creatorName: string
  groupOwnerName: string
  /** The newest photos. */
  gallery?: GroupPhoto[] | null
}

/** A new group has a name only; an existing one changes in the one field that is sent. */
export interface GroupChange {
  id?: number | string
  name?: string
  logo?: string
  showPic?: string
  groupInform?: string
  groupOwner?: number | string
}

export interface GroupMember {
  /** The membership. */
  id: number
  userId: number
  /** As that of a friend. */
  name: string
  userName?: string | null
  remark?: string | null
  headPortrait?: string | null
  chadian?: string | number | null
  /** 1 for who made the group, and for who owns it now. */
  creator?: number | boolean | null
  groupOwner?: number | boolean | null
  isSelf?: boolean | null
}

/** Somebody the user has played with. */
export interface HistoryPartner {
  userId: number
  name: string
  userName?: string | null
  headPortrait?: string | null
  chadian?: string | number | null
  /** Games together. */
  sum: number
}

/** Golf friends and the groups that they play in. */
export interface FriendCalls {
  /** A plain list, narrowed down by `key`. */
  'user/centre/getLinkManList': { ask: { key?: string; pageSize?: number }; answer: LinkMan[] }
  /** Adds somebody by name, and answers with the user id that he gets. */
  'user/centre/addLinkMan': { ask: { name: string; phone?: string }; answer: number }
  'user/centre/updateLinkMan': { ask: { id: number | string; name: string; phone?: string }; answer: null }
  'user/centre/deleteLinkMan': { ask: { id: number | string }; answer: null }
  /** Makes the user who sent an invitation a friend. */
  'user/centre/addOtherLinkMan': { ask: { id: number | string }; answer: null }
  'user/centre/getUserGroupList': { ask: object; answer: UserGroup[] }
  'user/centre/getUserGroupMemberList': { ask: { id: number | string }; answer: GroupMember[] }
  'user/centre/getUserGroupInfo': { ask: { id: number | string }; answer: GroupInfo }
  /** Makes a group, or changes the one named by `id`. */
  'user/centre/addUserGroup': { ask: GroupChange; answer: null }
  /** Lets a user join; with `isType` 1 he leaves, and `id` is his membership. */
  'user/centre/addUserGroupMember': {
    ask: { groupId: number | string; userId: number | string; id?: number | string; isType?: 1 }
    answer: null
  }
  /** The newest photos first. */
  'user/centre/getGroupGallery': {
    ask: { id: number | string; pageNum: number; pageSize: number }
    answer: PageResult<GroupPhoto>
  }
  'user/centre/addGroupPhoto': { ask: { groupId: number | string; showPic: string }; answer: null }
  'user/centre/deleteGroupPhoto': { ask: { id: number }; answer: null }
  /** `sort`: 0 by games together, 1 by handicap. */
  'user/centre/getLinkManList_other': { ask: { pageNum: number; sort: number }; answer: PageResult<HistoryPartner> }
  /** Makes a partner a friend; `id` is the user's. */
  'user/centre/addHistoryUser': { ask: { id: number }; answer: null }
  /** Takes up an invitation that was sent to a player known by name only; `id` is that player. */
  'search/golf/updateGolfOrderPlayer': { ask: { id: number | string }; answer: null }
}
