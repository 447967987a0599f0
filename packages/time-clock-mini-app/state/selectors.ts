import { moment } from '@velmora/dates';
import { type GlobalState, hasValidValue } from '@velmora/global-store';
import { getMomentObject } from '../shared/dates';
import { getIsClockingEnabled, getIsMinor } from '../shared/eligibility';
import { Status } from '../shared/enums';
import { ClockStatus } from '../shared/punchCodes';
import { ClockAppSelectors } from './clockApp';
import { ClockStatusSelectors } from './clockStatus';
import { GlobalSelectors } from './globalSelectors';
import { LinkedSelectors } from './linked';
import { PunchSelectors } from './punch';
import { DlxSelectors } from './remoteConfig';
import { TimeSelectors } from './time';

const ifValid = (value: string | undefined) => (hasValidValue(value) ? value : undefined);

// The directory writes "NOT_FOUND" for what it lacks, and that must never travel in a punch.
export const getValidQin = (state: GlobalState) => ifValid(GlobalSelectors.getQin(state));
export const getValidSiteId = (state: GlobalState) => ifValid(GlobalSelectors.getSiteId(state));
export const getValidCountryCode = (state: GlobalState) =>
  ifValid(GlobalSelectors.getUser(state)?.countryCode);

/** By either record, since the linked one may not have loaded. Where they disagree, the stricter rules hold. */
export function getIsUserMinor(state: GlobalState) {
  const birthDate = moment(GlobalSelectors.getBirthDate(state) ?? null, moment.ISO_8601);
  const isMinorBySignOn = birthDate.isValid() && getIsMinor(birthDate);
  return isMinorBySignOn || !!LinkedSelectors.getYmkLinkedUser(state)?.isMinor;
}

/** The server time in the store's zone. A new value each time, so not for `useSelector`. */
export function getStoreTime(state: GlobalState) {
  const serverTime = TimeSelectors.getKorvaniTime(state);
  return serverTime ? getMomentObject(serverTime, TimeSelectors.getTimeZone(state)) : null;
}

/** The same, or the device's time while no server time is held. Not for `useSelector` either. */
export const getStoreNow = (state: GlobalState) =>
  getStoreTime(state) ?? getMomentObject(Date.now(), TimeSelectors.getTimeZone(state));

/** Someone whose status is not known gets the benefit of the doubt. */
export function getIsOnTheClock(state: GlobalState) {
  const status = GlobalSelectors.getClockStatus(state);
  return status === ClockStatus.On || status === ClockStatus.Indeterminate;
}

/** Nobody has told the status yet, and the first read of it is to come or under way. */
export function getIsClockStatusAwaited(state: GlobalState) {
  if (GlobalSelectors.getClockStatus(state) || ClockStatusSelectors.getClockStatusReqError(state))
    return false;
  const readStatus = ClockStatusSelectors.getClockStatusReqStatus(state);
  if (readStatus !== Status.idle) return readStatus === Status.loading;
  // The poll begins after the first read. It never does for someone whose number or store is not known.
  const isPolling = ClockStatusSelectors.getClockStatusTimer(state) !== null;
  return !isPolling && !!getValidQin(state) && !!getValidSiteId(state);
}

const getMayClock = (state: GlobalState) =>
  getIsClockingEnabled(GlobalSelectors.getUser(state), LinkedSelectors.getYmkLinkedUser(state));

/** Whether the associate may clock in the app. Without their linked record, a "no" is not known for sure. */
export function getEligibility(state: GlobalState) {
  if (getMayClock(state)) return 'eligible';
  if (LinkedSelectors.getYmkLinkedUser(state) || !getValidQin(state)) return 'notEligible';
  const statuses = [LinkedSelectors.getQrxReq(state).status, LinkedSelectors.getEmpReq(state).status];
  return statuses[0] === Status.idle || statuses.includes(Status.loading) ? 'checking' : 'unknown';
}

export const getIsTimeClockOffered = (state: GlobalState) =>
  DlxSelectors.getTimeClockComponent(state) && getMayClock(state);

/** A punch is under way, or something that a punch needs is still loading. */
export const getIsBusy = (state: GlobalState) =>
  ClockAppSelectors.getLoading(state) ||
  ClockAppSelectors.getDiffDayFlag(state) ||
  PunchSelectors.getPunchApiStatus(state) === Status.loading ||
  TimeSelectors.getClockConfigStatus(state) === Status.loading ||
  (!TimeSelectors.getKorvaniTime(state) && TimeSelectors.getKorvaniTimeStatus(state) === Status.loading);
