import { moment } from '@velmora/dates';
import { createSelector, type GlobalState, getUser } from '@velmora/global-store';
import { ANNIVERSARY_FORMAT, getAnniversaryDuration, getIsBirthday } from './celebrationRules';

/** Selected like state, so that a page left open over midnight changes with the next action. */
export const getToday = () => moment().format(ANNIVERSARY_FORMAT);

const getUserBirthDate = (state: GlobalState) => getUser(state)?.dateOfBirth;

const getUserHireDate = (state: GlobalState) =>
  getUser(state)?.hireDate?.replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3');

export const getIsAssociateBirthday = createSelector(getUserBirthDate, getToday, getIsBirthday);

export const getAssociateAnniversaryDuration = createSelector(
  getUserHireDate,
  getToday,
  getAnniversaryDuration,
);
