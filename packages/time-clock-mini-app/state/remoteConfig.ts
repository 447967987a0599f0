/*
 * Declares the built-in defaults of two remote configuration sections, `timeClock` and `tor`, and
 * builds a selector for each of their settings. The settings' types are derived from the defaults
 * object, which is also handed to `remoteSection` with the section's name. Other modules read a
 * setting by calling its selector with the global state, as `getIsTimeClockOffered` does.
 */
import { remoteSection } from '@velmora/global-store';

/**
 * The kind of a default matters as much as its value. `timeClockComponent: false` makes that
 * setting a boolean for its readers, while `geoLocWaitSec: 3` leaves its setting `unknown`, to be
 * checked before use.
 */
export const DlxDefaults = {
  timeClock: {
    timeClockComponent: false,
    clockStatusPollIntervalSec: 1800,
    clockStatusForegroundGraceSec: 300,
    clockStatusNotifications: false,
    defaultIndeterminateClockStatus: 9,
    korvaniTimeRefreshSec: 300,
    clockStatusLogLevel: 'debug',
    geoLocWaitSec: 3,
    geoLocMinAccuracy: 100,
    forceClockConfigList: '5903,733',
    mdmApiStoreTypeFilter: '100001',
    successNotificationTiming: '400, 400',
    failureNotificationTiming: '100, 400, 100, 400, 100, 400',
    isTimeClockTabsVisible: false,
    isPunchLogVisible: false,
    isPunchEditVisible: false,
    isPunchAdjustmentVisible: false,
    isPunchAttestationVisible: false,
    isPunchHistoryVisible: false,
    loadPunchEditReasonsDataFromLocal: true,
    isPunchMsReadEnabled: false,
    isPunchMsPostEnabled: false,
  },
  tor: { timeOffRequestRead: true, timeOffRequestCreate: true, loadJoinDataFromLocal: true },
};

type Defaults = typeof DlxDefaults;

/** Settings are typed by hand on a remote console, so whoever reads more than a switch checks what it got. */
type Section<Keys> = { readonly [Key in keyof Keys]: Keys[Key] extends boolean ? boolean : unknown };

/**
 * Merges both sections into the global store's own interface. Each section, and each key within
 * it, is optional, because the remote side may send only some of them.
 */
declare module '@velmora/global-store' {
  interface AppConfigSections {
    readonly timeClock?: Partial<Section<Defaults['timeClock']>>;
    readonly tor?: Partial<Section<Defaults['tor']>>;
  }
}

/**
 * Shared by both sections, so that a null is treated alike in either.
 */
const asGiven = { nullIsValue: true };
/**
 * The type argument is spelled out because the defaults alone would suggest numbers and strings
 * for settings that must stay `unknown`.
 */
const timeClock = remoteSection<Section<Defaults['timeClock']>>(
  'timeClock',
  DlxDefaults.timeClock,
  asGiven,
).at;
/**
 * Needs no such type argument: all three defaults here are switches.
 */
const tor = remoteSection('tor', DlxDefaults.tor, asGiven).at;

/**
 * Some selectors are not named after their key, such as `getMdmStoreTypeCode` for
 * `mdmApiStoreTypeFilter`, so search by key before renaming or removing a setting.
 */
export const DlxSelectors = {
  getTimeClockComponent: timeClock('timeClockComponent'),
  getClockStatusPollIntervalSec: timeClock('clockStatusPollIntervalSec'),
  getClockStatusForegroundGraceSec: timeClock('clockStatusForegroundGraceSec'),
  getClockStatusNotifications: timeClock('clockStatusNotifications'),
  getDefaultIndeterminateClockStatus: timeClock('defaultIndeterminateClockStatus'),
  getKorvaniTimeRefreshSec: timeClock('korvaniTimeRefreshSec'),
  getClockStatusLogLevel: timeClock('clockStatusLogLevel'),
  getGeoLocWaitSec: timeClock('geoLocWaitSec'),
  getGeoLocMinAccuracy: timeClock('geoLocMinAccuracy'),
  getForceClockConfigList: timeClock('forceClockConfigList'),
  getMdmStoreTypeCode: timeClock('mdmApiStoreTypeFilter'),
  getSuccessNotificationTiming: timeClock('successNotificationTiming'),
  getFailureNotificationTiming: timeClock('failureNotificationTiming'),
  getIsTimeClockTabsVisible: timeClock('isTimeClockTabsVisible'),
  getIsPunchLogVisible: timeClock('isPunchLogVisible'),
  getIsPunchEditVisible: timeClock('isPunchEditVisible'),
  getIsPunchAdjustmentVisible: timeClock('isPunchAdjustmentVisible'),
  getIsPunchAttestationVisible: timeClock('isPunchAttestationVisible'),
  getIsPunchHistoryVisible: timeClock('isPunchHistoryVisible'),
  getPunchEditReasonsDataFromLocal: timeClock('loadPunchEditReasonsDataFromLocal'),
  getIsPunchMsReadEnabled: timeClock('isPunchMsReadEnabled'),
  getIsPunchMsPostEnabled: timeClock('isPunchMsPostEnabled'),
  getTimeOffRequestRead: tor('timeOffRequestRead'),
  getTimeOffRequestCreate: tor('timeOffRequestCreate'),
  getLoadJoinDataFromLocal: tor('loadJoinDataFromLocal'),
};
