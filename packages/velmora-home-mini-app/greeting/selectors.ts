/*
 * Derives the facts behind the greeting from the user, the store's time zone and the
 * configuration. The user's dates and today's date feed the celebration rules, and
 * getIsCelebrationDay combines the results with the configured switch.
 */
import { createSelector, type GlobalState, getSiteConfigData, getUser } from '@velmora/global-store';
import { todayIn } from '@velmora/wfm-ui/dates';
import { getEnableGreetingHeader } from '../appConfig';
import { getAnniversaryDuration, getIsBirthday } from './celebrationRules';

/** The store's date. Selected like state, so that a page left open over midnight changes with the next action. */
export const getToday = (state: GlobalState) => todayIn(getSiteConfigData(state)?.timeZone?.timeZoneId);

export const getUserEmployeeType = (state: GlobalState) => getUser(state)?.employeeType;
export const getUserIsSalaried = (state: GlobalState) => getUserEmployeeType(state)?.toUpperCase() === 'S';

const getUserBirthDate = (state: GlobalState) => getUser(state)?.dateOfBirth;

/**
 * "20200302" becomes "2020-03-02", the form the rules parse; a text of another shape passes
 * unchanged.
 */
const getUserHireDate = (state: GlobalState) =>
  getUser(state)?.hireDate?.replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3');

export const getIsAssociateBirthday = createSelector(getUserBirthDate, getToday, getIsBirthday);

/**
 * Memoised, so the same duration object is returned until the hire date or the day changes, and
 * useSelector sees no false change.
 */
export const getAssociateAnniversaryDuration = createSelector(
  getUserHireDate,
  getToday,
  getAnniversaryDuration,
);

export const getIsAssociateAnniversary = (state: GlobalState) => !!getAssociateAnniversaryDuration(state);

export const getIsCelebrationDay = (state: GlobalState) =>
  getEnableGreetingHeader(state) && (getIsAssociateBirthday(state) || getIsAssociateAnniversary(state));
