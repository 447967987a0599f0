/*
 * Derives what the home card shows from the store, in one memoised selector. The helpers settle
 * the title, the problem text and the link, and the selector decides when their answers count.
 * Being offline overrules the rest: it sets the problem, removes the link and replaces the title
 * with the disabled text.
 */
import { createSelector, type GlobalState } from '@velmora/global-store';
import { Platform } from 'react-native';
import { getIsClockStatusUnknown } from '../shared/eligibility';
import { Status } from '../shared/enums';
import { ClockStatus, PunchType } from '../shared/punchCodes';
import { ClockAppSelectors, type ClockingStatus } from '../state/clockApp';
import { ClockStatusSelectors } from '../state/clockStatus';
import { GlobalSelectors } from '../state/globalSelectors';
import { PunchSelectors } from '../state/punch';
import { getIsClockStatusAwaited } from '../state/selectors';
import type { TimeClockTextKey } from '../texts';

export type CardLink = 'timeClock' | 'permissions' | 'settings';

const getMayBeOutdated = (state: GlobalState) =>
  ClockStatusSelectors.getClockStatusReqStatus(state) === Status.failed &&
  PunchSelectors.getLastUpdateSource(state) === 'MervaneApi';

/**
 * The last punch matters only when the status is Off: after MealStart that reads "on meal", while
 * On after MealStart still reads "clocked in". A missing or unlisted status gives no title.
 */
function describeStatus(
  status: string | undefined,
  lastPunch: PunchType | null,
): TimeClockTextKey | undefined {
  if (status === ClockStatus.Indeterminate) return 'clocking.widget.unavailableText';
  if (status === ClockStatus.On) return 'clocking.clockStatus.clockedIn';
  if (status !== ClockStatus.Off) return undefined;
  return lastPunch === PunchType.MealStart
    ? 'clocking.clockStatus.onMeal'
    : 'clocking.clockStatus.clockedOut';
}

/**
 * The order is the precedence: a message from the clocking state hides the unknown status, which
 * in turn hides the warning about outdated data.
 */
function findProblem(status: string | undefined, { errMessage }: ClockingStatus, mayBeOutdated: boolean) {
  if (errMessage) return errMessage;
  if (getIsClockStatusUnknown(status)) return 'clocking.widget.unknownStatus';
  return mayBeOutdated ? 'clocking.widget.statusRequestFailure' : undefined;
}

function chooseLink({
  enabled,
  iosPermissionBlocked,
  permissionsStatusesObj,
}: ClockingStatus): CardLink | undefined {
  if (enabled) return 'timeClock';
  if (Platform.OS !== 'android') return iosPermissionBlocked ? 'settings' : 'permissions';
  // Without the list, or with its second entry blocked, Android gets no link.
  return permissionsStatusesObj && permissionsStatusesObj[1].status !== 'blocked' ? 'permissions' : undefined;
}

/** What the home card shows. */
export const getCardView = createSelector(
  [
    GlobalSelectors.getClockStatus,
    PunchSelectors.getLastPunchType,
    ClockAppSelectors.getClockingStatus,
    ClockAppSelectors.getNetworkStatus,
    getMayBeOutdated,
    getIsClockStatusAwaited,
  ],
  (status, lastPunch, clocking, isOnline, mayBeOutdated, isAwaited) => {
    const isReady = clocking.enabled && isOnline;
    // While the first answer is awaited, findProblem is not asked, so a status that has not
    // arrived yet is not shown as an error.
    const isReading = isReady && isAwaited;
    // A missing status does not contradict a last punch of ClockOut, but On or Indeterminate does.
    // On after ClockOut therefore gets a link and no offer to clock in.
    const isSimplyOut =
      lastPunch === PunchType.ClockOut && status !== ClockStatus.On && status !== ClockStatus.Indeterminate;
    return {
      isReading,
      // Without a status, the avatar's dot would say "clocked in".
      status: status ?? ClockStatus.Indeterminate,
      enabled: clocking.enabled,
      title: isReady ? describeStatus(status, lastPunch) : 'clocking.widget.disabledText',
      showsAvatar: !isSimplyOut,
      offersClockIn: isReady && isSimplyOut,
      problem: isOnline
        ? !isReading && findProblem(status, clocking, mayBeOutdated)
        : 'clocking.widget.noNetworkConnection',
      link: isOnline && !isSimplyOut ? chooseLink(clocking) : undefined,
    };
  },
);
