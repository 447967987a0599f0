/*
 * Names the fixed values that the mini app shares: presence and clock states, filters,
 * environments, groups and the ways a conversation begins. Union types are derived from some of
 * the objects, so a new member there widens its type by itself. The values are compared with data
 * from services and the engine, so changing a spelling or a number can break a match without a
 * type error.
 */
import type { PttEnvironment } from '@velmora/platform/walkieTalkie';

export const REDUX_STORE_KEY = 'ptt';
/**
 * Follows the store key, so a change to that key changes this one too.
 */
export const ANALYTICS_LOG_KEY = REDUX_STORE_KEY;

/**
 * `Dnd` and `Do Not Disturb` are two spellings of one state, and `isDndPresence` accepts either.
 * `getStatusEnum` finds these values whatever the case, so "busy" gives `Busy`.
 */
export const ImPresenceEnum = {
  Online: 'Online',
  Offline: 'Offline',
  Busy: 'Busy',
  DoNotDisturb: 'Dnd',
  DndFull: 'Do Not Disturb',
} as const;

/** As the engine and its events write it. */
export const IMStates = {
  online: 'online',
  offline: 'offline',
  busy: 'busy',
  dnd: 'dnd',
  dndFull: 'do not disturb',
} as const;

/**
 * One numbering serves two fields of a punch: `clockStatus` is compared with 1, 2 and 9, and
 * `lastPunchType` with 5. The numbers must stay equal to the directory's codes.
 */
export enum ClockStatusEnum {
  clockedIn = 1,
  clockedOut = 2,
  mealStart = 5,
  mealEnd = 6,
  /**
   * Treated as clocked in when a directory record is converted.
   */
  unknown = 9,
}

export const AssociatePayTypes = { hourly: 'H', salary: 'S' } as const;

export const TalkBlockedReason = {
  Busy: 'busy',
  Dnd: 'dnd',
  NotReady: 'notReady',
  DndSwitchedOn: 'dndSwitchedOn',
} as const;
/**
 * Shares its name with the object, so one import gives both the values and the union 'busy' |
 * 'dnd' | 'notReady' | 'dndSwitchedOn'.
 */
export type TalkBlockedReason = (typeof TalkBlockedReason)[keyof typeof TalkBlockedReason];

/**
 * The values are the engine's words, equal to `IMStates.dnd` and `IMStates.online`, so `Off` is
 * not the text "off".
 */
export const DndModesEnum = { On: 'dnd', Off: 'online' } as const;
export const DndModes = { on: DndModesEnum.On, off: DndModesEnum.Off } as const;
export const defaultDndMode = { mode: DndModes.off, manuallySwitched: false, startTimestamp: null } as const;

export const NetworkTypeEnum = { internal: 'Internal', external: 'External' } as const;

export const EnvironmentEnum = { dev: 'dev', stage: 'stage', prod: 'prod' } as const;
/** The engine's. */
export const PttEnvironments = {
  stagingInternal: 'stagingInternal',
  stagingExternal: 'stagingExternal',
  productionInternal: 'productionInternal',
  productionExternal: 'productionExternal',
} as const satisfies { readonly [Name in PttEnvironment]: Name };

export const StatusFilters = {
  AvailableToTalk: 'Available to talk',
  ClockedIn: 'Clocked in',
  Roster: 'Roster',
  RosterAll: 'Roster (All)',
} as const;
export const PttFilters = { Messages: 'Messages', Recent: 'Recent calls' } as const;
/**
 * Merged by key, so a name used in two of the parts would silently keep the later value.
 */
export const FilterTypes = { All: 'All', ...StatusFilters, ...PttFilters } as const;
export type FilterType = (typeof FilterTypes)[keyof typeof FilterTypes];

/** The names of the groups that every store has. */
export const Groups = {
  AP: 'AP',
  Ecommerce: 'E-Commerce',
  FoodAndConsumables: 'Food and Consumables',
  FrontEnd: 'Front End',
  GM: 'GM',
  Management: 'Management',
  Stocking: 'Stocking',
  TalkToAll: 'Talk to All',
} as const;

export const JoinGroupString = 'join-group';
export const LeaveGroupString = 'leave-group';

/**
 * `groupPtt` also serves as a prefix: `conversationWith` makes "groupPtt-Front End" of it, which
 * an equality check against the bare value would miss.
 */
export const ConversationInitTypes = {
  chat: 'chat',
  peopleList: 'peopleList',
  received: 'received',
  inAppNotification: 'inAppNotification',
  pushNotification: 'pushNotification',
  deepLinking: 'deepLinking',
  groupPtt: 'groupPtt',
  pttToStoreNativeId: 'store',
  groupPttChat: 'groupPttChat',
} as const;

/** What a finger does to a button that is held to talk. */
export const TalkInteractionTypes = { PRESS: 'press', PRESS_IN: 'pressIn', PRESS_OUT: 'pressOut' } as const;

export const NotificationCategories = { ptt: 'pushtotalk' } as const;

export const AudioPlaybackStatusEnum = { playing: 'playing', stopped: 'stopped', paused: 'paused' } as const;

/**
 * Keys and values differ, as `success` is "SENT_SUCCESSFULLY", so compare through the object and
 * not with a key's name.
 */
export const VoiceMessageTransmissionStatusEnum = {
  sending: 'SENDING',
  azureError: 'AZURE_ERROR',
  apiError: 'API_ERROR',
  unknown: 'UNKNOWN',
  success: 'SENT_SUCCESSFULLY',
} as const;
export type TransmissionStatus =
  (typeof VoiceMessageTransmissionStatusEnum)[keyof typeof VoiceMessageTransmissionStatusEnum];
