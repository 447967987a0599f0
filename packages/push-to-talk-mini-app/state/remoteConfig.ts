/*
 * Offers selectors over the `ptt` section of the remote configuration, with the defaults given
 * here. Numeric limits pass through `limit`, which replaces unusable values. Some switches are
 * handed on as they come, others are turned into booleans, and the service account users are
 * parsed from text.
 */
import { createSelector, type GlobalState, remoteSection } from '@velmora/global-store';
import type { DirectoryAssociate, PttGroup } from '../shared/types';

/**
 * Kept apart from the other defaults because `limit` needs them a second time, when a remote value
 * is there but cannot be used.
 */
const LIMITS = {
  voiceMessagingExpirationHours: 18,
  maxDndHours: 18,
  maxPttConnectionMinutes: 15,
  /** Seconds, of a talk and of a voice message. */
  maxPttMessageLength: 20,
  qosPublish: 0,
  qosSubscribe: 0,
};

export const getAppConfigData = remoteSection('ptt', {
  ...LIMITS,
  enablePushToTalk: false,
  enableRoster: true,
  enableGroups: true,
  enableVoiceMessages: true,
  enableAppPreferredNames: true,
  voiceMessagingJobCodes: [] as readonly unknown[],
  weeklySchedule: {} as Partial<
    Record<'enabled' | 'displayForHOUsers' | 'fallBackDisplaySalariedUsers', boolean>
  >,
  /** Shared accounts, separated by commas. Their roster and groups come from `serviceAccountRoster`. */
  serviceAccountUsers: '',
  serviceAccountRoster: {} as {
    readonly associates?: readonly DirectoryAssociate[];
    readonly groups?: readonly PttGroup[];
  },
  pvqAppId: '',
});

/**
 * Text that holds a number is accepted: '12' gives 12. Zero, null and whatever turns into NaN fall
 * back to the default, so a remote `maxDndHours` of 0 gives 18. The two qos limits have 0 as their
 * default, so for them a 0 comes out as 0. A negative number is passed on.
 */
const limit = (key: keyof typeof LIMITS) => (state: GlobalState) =>
  Number(getAppConfigData(state)[key]) || LIMITS[key];

export const enablePushToTalkFlag = getAppConfigData.at('enablePushToTalk');
export const enableRosterFlag = getAppConfigData.at('enableRoster');
export const enableGroupsFlag = getAppConfigData.at('enableGroups');
export const enableVoiceMessagesFlag = getAppConfigData.at('enableVoiceMessages');
export const enableAppPreferredNameFlag = getAppConfigData.at('enableAppPreferredNames');

/** Talking takes both switches. */
export const isWalkieEnabled = (state: GlobalState) =>
  !!enablePushToTalkFlag(state) && !!enableRosterFlag(state);

export const voiceMessagingExpirationHours = limit('voiceMessagingExpirationHours');
export const maxDndHours = limit('maxDndHours');
export const maxPttConnectionMinutes = limit('maxPttConnectionMinutes');
export const maxPttMessageLength = limit('maxPttMessageLength');

export const qosSettings = createSelector(
  [limit('qosPublish'), limit('qosSubscribe')],
  (qosPublish, qosSubscribe) => ({ qosPublish, qosSubscribe }),
);

/**
 * A null value gives an empty list, which `isVoiceMessagingAvailable` takes as no restriction by
 * job code.
 */
export const voiceMessagingJobCodes = (state: GlobalState) =>
  getAppConfigData(state).voiceMessagingJobCodes || [];

export const isWeeklyScheduleEnabled = (state: GlobalState) =>
  !!getAppConfigData(state).weeklySchedule.enabled;
export const isWeeklyScheduleHOUsers = (state: GlobalState) =>
  !!getAppConfigData(state).weeklySchedule.displayForHOUsers;
export const isWeeklyScheduleSalariedUsers = (state: GlobalState) =>
  !!getAppConfigData(state).weeklySchedule.fallBackDisplaySalariedUsers;
export const getPvqAppId = getAppConfigData.at('pvqAppId');

export const getServiceAccountRoster = getAppConfigData.at('serviceAccountRoster');
/**
 * The ids come out in lower case, so whatever is compared with them must be in lower case too. '
 * Ab1, ,CD2' gives ['ab1', 'cd2']: blank parts are dropped, and a blank setting gives an empty
 * list instead of one blank id.
 */
export const getServiceAccountUsers = createSelector([getAppConfigData.at('serviceAccountUsers')], users =>
  String(users || '')
    .split(',')
    .map(userId => userId.trim().toLowerCase())
    .filter(Boolean),
);
