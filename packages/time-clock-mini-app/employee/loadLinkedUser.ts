/*
 * Builds the short profile of an associate that the rest of the app reads, from two linked
 * records. The user record is loaded first, since it alone names the employee record, and the
 * loaders leave their results in the store, where each step picks them up again. The profile is
 * stored only at the very end, so after a failure it is still absent and a later call tries once
 * more.
 */
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { readTime } from '../shared/dates';
import { getIsMinor } from '../shared/eligibility';
import { sendApiFailureError, sendApiSuccess, sendNonFatalLogs } from '../shared/logging';
import { LINKED_TIME_FORMAT } from '../shared/timeFormats';
import { getQrxOf, LinkedActions, LinkedSelectors, type LinkedUser } from '../state/linked';
import { PunchActions } from '../state/punch';
import { getValidQin } from '../state/selectors';
import { employeeIdOf, findEmployee, getQrx, loadEmpIdsCached } from './loadRecords';

/** The associate's user record names their employee record. Gives a text when one of the two is missing. */
export const loadLinkedYmkUserData = (qin: string) =>
  forCurrentUser(async (dispatch, getState) => {
    await dispatch(getQrx(qin));
    const id = employeeIdOf(getQrxOf(getState(), qin)?.['@graph']?.[0]?.emp);
    if (!id) return 'No Qrx Loaded';

    await dispatch(loadEmpIdsCached([id]));
    const { data, errorMsg } = LinkedSelectors.getEmpReq(getState());
    // The store can hold several employee records, so the right one is looked up by id, not by
    // position.
    const employee = findEmployee(data, id);
    if (!employee) {
      // With no error in the state there is nothing to report, so just the recorded kind of
      // failure is logged.
      if (!errorMsg) return 'No user loaded';
      const message = `Error loading YMK user data: ${errorMsg}`;
      sendNonFatalLogs(message);
      sendApiFailureError('get_linked_ymk_failed', new Error(errorMsg), message);
      return message;
    }

    const birthDate = readTime(employee.empBirthDate, LINKED_TIME_FORMAT);
    const user: LinkedUser = {
      birthFullDate: employee.empBirthDate,
      isMinor: !!birthDate && getIsMinor(birthDate),
      businessUnit: employee.empVal5,
      payType: employee.empVal6,
    };
    sendApiSuccess('get_emp_birthd_success', { isMinor: user.isMinor, businessUnit: user.businessUnit });
    // A missing business unit is stored as null, which replaces one that was set before.
    dispatch(PunchActions.setBusinessUnit(user.businessUnit ?? null));
    dispatch(LinkedActions.setLinkedUser(user));
  });

/** The record can decide whether someone may clock at all, so every chance to get a missing one is taken. */
export const loadMissingLinkedUser = (): FunctionAction<Promise<void>> => async (dispatch, getState) => {
  const qin = getValidQin(getState());
  // Does nothing without a valid QIN or once a profile is held, so it can be called at every
  // chance.
  if (qin && !LinkedSelectors.getYmkLinkedUser(getState())) await dispatch(loadLinkedYmkUserData(qin));
};
