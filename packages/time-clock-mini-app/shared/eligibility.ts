/*
 * Answers yes-or-no questions about an associate from two optional records, the user and the
 * linked user. Either record can satisfy a condition by itself, and when both are missing clocking
 * is not enabled.
 */
import { type Moment, moment } from '@velmora/dates';

const ADULT_AGE_IN_DAYS = 6574;
const STORE_DIVISIONS = ['1', '6', '59'];

interface User {
  readonly employeeType?: string;
  readonly geographicCategoryCode?: string;
  readonly mdseDivNumber?: string | number;
}

interface LinkedUser {
  readonly payType?: string | null;
  readonly businessUnit?: string | null;
}

/**
 * Counts whole days up to now: at 6573 days someone is still a minor, at 6574 no longer.
 */
export const getIsMinor = (birthDate: Moment) => moment().diff(birthDate, 'days') < ADULT_AGE_IN_DAYS;

export const getIsClockStatusUnknown = (clockStatus?: string | null) =>
  clockStatus !== '1' && clockStatus !== '2';

/**
 * Pay type 'P' counts as hourly too, but is looked for only in the linked user.
 */
export const getIsUserHourly = (user?: User | null, linkedUser?: LinkedUser | null) =>
  user?.employeeType === 'H' || linkedUser?.payType === 'H' || linkedUser?.payType === 'P';

/**
 * `String` lets a division of 1 match as well as '1'. The division counts only together with
 * category 'FL'.
 */
const getIsUserStore = (user?: User | null, linkedUser?: LinkedUser | null) =>
  (user?.geographicCategoryCode === 'FL' && STORE_DIVISIONS.includes(String(user.mdseDivNumber))) ||
  linkedUser?.businessUnit === 'S';

/** Only hourly associates of a store clock in the app. */
export const getIsClockingEnabled = (user?: User | null, linkedUser?: LinkedUser | null) =>
  getIsUserHourly(user, linkedUser) && getIsUserStore(user, linkedUser);
