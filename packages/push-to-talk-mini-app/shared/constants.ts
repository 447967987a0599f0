export const REDUX_STORE_KEY = 'ptt';
export const ANALYTICS_LOG_KEY = REDUX_STORE_KEY;

export const ImPresenceEnum = {
  Online: 'Online',
  Offline: 'Offline',
  Busy: 'Busy',
  DoNotDisturb: 'Dnd',
  DndFull: 'Do Not Disturb',
} as const;

export enum ClockStatusEnum {
  clockedIn = 1,
  clockedOut = 2,
  mealStart = 5,
  mealEnd = 6,
  unknown = 9,
}

export const AssociatePayTypes = { hourly: 'H', salary: 'S' } as const;

export const TalkBlockedReason = {
  Busy: 'busy',
  Dnd: 'dnd',
  NotReady: 'notReady',
  DndSwitchedOn: 'dndSwitchedOn',
} as const;
export type TalkBlockedReason = (typeof TalkBlockedReason)[keyof typeof TalkBlockedReason];

export const DndModesEnum = { On: 'dnd', Off: 'online' } as const;

export const NetworkTypeEnum = { internal: 'Internal', external: 'External' } as const;

export const StatusFilters = {
  AvailableToTalk: 'Available to talk',
  ClockedIn: 'Clocked in',
  Roster: 'Roster',
  RosterAll: 'Roster (All)',
} as const;
export const PttFilters = { Messages: 'Messages', Recent: 'Recent calls' } as const;
export const FilterTypes = { All: 'All', ...StatusFilters, ...PttFilters } as const;
export type FilterType = (typeof FilterTypes)[keyof typeof FilterTypes];

export const JoinGroupString = 'join-group';
export const LeaveGroupString = 'leave-group';

export const ConversationInitTypes = {
  peopleList: 'peopleList',
  inAppNotification: 'inAppNotification',
  pushNotification: 'pushNotification',
  groupPtt: 'groupPtt',
} as const;

export const NotificationCategories = { ptt: 'pushtotalk' } as const;

export const VoiceMessageTransmissionStatusEnum = {
  sending: 'SENDING',
  azureError: 'AZURE_ERROR',
  apiError: 'API_ERROR',
  unknown: 'UNKNOWN',
  success: 'SENT_SUCCESSFULLY',
} as const;
export type TransmissionStatus =
  (typeof VoiceMessageTransmissionStatusEnum)[keyof typeof VoiceMessageTransmissionStatusEnum];
