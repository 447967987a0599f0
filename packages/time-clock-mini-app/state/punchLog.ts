import type { Moment } from '@velmora/dates';
import { type ActionOf, defineActions, fieldsOf, noFields } from '@velmora/global-store';
import { Status } from '../shared/enums';
import { fieldSelectors } from './fieldSelectors';

export const TimeClockTab = { today: 0, punchLog: 1 } as const;

/** What clocking shares with the punch log. */
export interface PunchLogState {
  readonly tabViewInitialValue: number;
  readonly adjustedPunchTime: Moment | null;
  readonly adjustedPunchReason: string | null;
  readonly punchSummaryStatus: Status;
}

const INITIAL_STATE: PunchLogState = {
  tabViewInitialValue: TimeClockTab.today,
  adjustedPunchTime: null,
  adjustedPunchReason: null,
  punchSummaryStatus: Status.idle,
};

export const { types: PunchLogTypes, creators: PunchLogActions } = defineActions('timeClock/punchLog/', {
  setTabViewInitialValue: (tabViewInitialValue: number) => ({ tabViewInitialValue }),
  setAdjustedPunchTime: (adjustedPunchTime: Moment) => ({ adjustedPunchTime }),
  resetAdjustedPunch: noFields,
  resetPunchSummaryStatus: noFields,
});

export function PunchLogReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof PunchLogActions>,
): PunchLogState {
  switch (action.type) {
    case PunchLogTypes.SET_TAB_VIEW_INITIAL_VALUE:
    case PunchLogTypes.SET_ADJUSTED_PUNCH_TIME:
      return { ...state, ...fieldsOf(action) };
    case PunchLogTypes.RESET_ADJUSTED_PUNCH:
      return { ...state, adjustedPunchTime: null, adjustedPunchReason: null };
    case PunchLogTypes.RESET_PUNCH_SUMMARY_STATUS:
      return { ...state, punchSummaryStatus: Status.idle };
    default:
      return state;
  }
}

const field = fieldSelectors('punchLog', INITIAL_STATE);

export const PunchLogSelectors = {
  getTabViewInitialTab: field('tabViewInitialValue'),
  getAdjustedPunchTime: field('adjustedPunchTime'),
  getAdjustedPunchReason: field('adjustedPunchReason'),
  getPunchSummaryStatus: field('punchSummaryStatus'),
};
