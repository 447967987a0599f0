/*
 * Lists the type strings of the state's action creators under keys of their own.
 */
import * as actions from './actions';

/**
 * Each value is read from its creator, so a string changed in `actions.ts` changes here too. The
 * keys are independent of the strings: `setRequestsRefreshNeeded` stands for
 * 'schedule/setRequestsRefresh', so don't build one from the other.
 */
export const ScheduleActionType = {
  setScheduleDays: actions.setScheduleDaysAction.type,
  setScheduleDiffs: actions.setScheduleDiffAction.type,
  setScheduleReqDetails: actions.setScheduleReqDetailsAction.type,
  setScheduleStatus: actions.setScheduleStatusAction.type,
  setScheduleItems: actions.setScheduleItemsAction.type,
  setScheduleError: actions.setScheduleErrorAction.type,
  calendarRefresh: actions.setCalendarRefreshAction.type,
  setCurrentRequests: actions.setCurrentRequests.type,
  setCurrentRequestsError: actions.setCurrentRequestsError.type,
  setPastRequests: actions.setPastRequests.type,
  setPastRequestsError: actions.setPastRequestsError.type,
  setRequestsLoading: actions.setRequestsLoading.type,
  setImpersonation: actions.setImpersonation.type,
  clearImpersonation: actions.clearImpersonation.type,
  setAvailability: actions.setAvailability.type,
  setAvailabilityError: actions.setAvailabilityError.type,
  setKvConfig: actions.setKvConfig.type,
  setRequestsRefreshNeeded: actions.setRequestsRefreshNeeded.type,
} as const;
