import { errorMessage } from '@velmora/logger';
import { getYmkZqClockAuthApi } from '../services/apiMap';
import { forAssociate } from '../shared/associate';
import { readTime } from '../shared/dates';
import { getIsMinor } from '../shared/eligibility';
import { sendApiFailureError, sendApiSuccess, sendNonFatalLogs } from '../shared/logging';
import { LINKED_TIME_FORMAT } from '../shared/timeFormats';
import { LinkedActions, type LinkedUser } from '../state/linked';
import { PunchActions } from '../state/punch';

/** The associate's user record names their employee record. */
async function fetchLinkedUser(qin: string): Promise<LinkedUser> {
  const api = getYmkZqClockAuthApi();
  if (!api) throw new Error('Ymk Api has not been initialized');
  const reference = (await api.getLinkedQrx(qin)).data?.['@graph']?.[0]?.emp;
  if (!reference) throw new Error('No Qrx Loaded');
  const employee = (await api.getLinkedEmp(reference.replace('emp:', ''))).data?.['@graph']?.[0];
  if (!employee) throw new Error('No user loaded');

  const birthDate = readTime(employee.empBirthDate, LINKED_TIME_FORMAT);
  return {
    birthFullDate: employee.empBirthDate,
    isMinor: !!birthDate && getIsMinor(birthDate),
    businessUnit: employee.empVal5,
    payType: employee.empVal6,
  };
}

export const loadLinkedYmkUserData = (qin: string) =>
  forAssociate(async dispatch => {
    try {
      const user = await fetchLinkedUser(qin);
      sendApiSuccess('get_emp_birthd_success', { isMinor: user.isMinor, businessUnit: user.businessUnit });
      dispatch(PunchActions.setBusinessUnit(user.businessUnit ?? null));
      dispatch(LinkedActions.setLinkedUser(user));
    } catch (error) {
      const message = `Error loading YMK user data: ${errorMessage(error)}`;
      sendNonFatalLogs(message);
      sendApiFailureError('get_linked_ymk_failed', error, message);
    }
  });
