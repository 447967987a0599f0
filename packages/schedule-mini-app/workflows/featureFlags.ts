/*
 * Turns the service's list of flag names into typed flags and keeps them in the store.
 * `getFeatureFlags` sets this going: the list stored on the device applies first, and the user's
 * own replaces it when it arrives and is stored for the next start. Components read the result
 * through `useFeatureFlags`.
 */
import {
  type GlobalState,
  getStore,
  getUser,
  getUserSession,
  rememberUser,
  useSelector,
} from '@velmora/global-store';
import { describeFailure } from '@velmora/logger';
import { storedJson } from '@velmora/platform/storage';
import { useEffect } from 'react';
import { logger } from '../library/config';
import { getFeatureFlags as queryFeatureFlags } from '../library/operations';
import type { FeatureUser } from '../library/wireFormats';
import { setKvConfig } from '../state/actions';
import { DEFAULT_CONFIG, type FeatureFlags } from '../state/flags';
import { getAssociate, getFlags } from '../state/selectors';
import { getSiteFromRedux } from './associate';

export const KV_CONFIG_APP_NAME = 'ScheduleMiniApp';
export const SCHEDULES_FEATURE_KEY = 'schedules_features';

/** The list that was fetched last on this device, for whomever. */
const storedList = storedJson<unknown>(SCHEDULES_FEATURE_KEY, null);

/**
 * An empty list is valid too: it is a real answer with no flag set.
 */
const isFlagList = (list: unknown): list is readonly string[] =>
  Array.isArray(list) && list.every(flag => typeof flag === 'string');

/**
 * A flag is on when its name is in the list, except `covidScheduleCheck`, which is on until a name
 * in the list turns it off.
 */
export function auxFlagsToVelmora(list: readonly string[]): FeatureFlags {
  function minutes(name: 'freshLimit' | 'swapDeadline') {
    // From "freshLimit=15" the first 11 characters are cut, which leaves 15. Without an entry the
    // default applies.
    const entry = list.find(flag => flag.startsWith(`${name}=`));
    return entry ? Number.parseInt(entry.slice(name.length + 1), 10) : DEFAULT_CONFIG[name];
  }
  return {
    shiftSwaps: list.includes('swapShifts'),
    availableShifts: list.includes('availableShifts'),
    noSchedule: list.includes('noschedule'),
    availability: list.includes('availability'),
    covidQuestions: list.includes('covidQuestions'),
    covidV2: list.includes('covidV2'),
    covidScheduleCheck: !list.includes('alwaysAllowCovidSubmissions'),
    freshLimit: minutes('freshLimit'),
    swapDeadline: minutes('swapDeadline'),
    hideMeals: list.includes('hideMeals'),
  };
}

export async function getInitConfig() {
  const list = await storedList.read().catch(() => null);
  return isFlagList(list) ? auxFlagsToVelmora(list) : DEFAULT_CONFIG;
}

/** Lets the stored flags apply until the user's own have come. */
export async function initKvConfigDefaults() {
  const flags = await getInitConfig();
  const { dispatch, getState } = getStore();
  // Both tests compare identity, not content. The first keeps a slow read of the storage from
  // overwriting flags that are already there; the second saves a dispatch that would change
  // nothing.
  if (getFlags(getState()) === DEFAULT_CONFIG && flags !== DEFAULT_CONFIG) dispatch(setKvConfig(flags));
}

/** Nothing while the user's record lacks a field. */
function getFeatureUser(state: GlobalState) {
  const user = getUser(state);
  // A `userId` such as "ab12.s0123" is cut to "ab12". The domain is what stands between the @ and
  // the next dot, in lower case.
  const featureUser = {
    userId: user?.userId?.split('.s')[0],
    domain: user?.emailId?.split('@')[1]?.split('.')[0]?.toLowerCase(),
    divisionNbr: state.user.impersonated ? '1' : user?.division,
    storeNbr: getSiteFromRedux(user),
    countryCode: user?.countryCode,
  };
  return Object.values(featureUser).every(Boolean) ? (featureUser as FeatureUser) : undefined;
}

async function fetchFlags(featureUser: FeatureUser) {
  // A failed query and an answer that is no list end alike, with the stored flags or the defaults.
  const list = await queryFeatureFlags(featureUser).catch(() => undefined);
  if (!isFlagList(list)) return getInitConfig();
  storedList.write(list).catch(error => logger.warn('The flags could not be stored', describeFailure(error)));
  return auxFlagsToVelmora(list);
}

/**
 * Laid over the fetched flags in `pullKvConfig`, with `MOCK` last. A mock associate viewed by
 * someone not paid hourly therefore has a schedule and availability, but still no
 * `covidScheduleCheck`.
 */
const NOT_HOURLY = { noSchedule: true, availability: false, covidScheduleCheck: false };
const MOCK = { noSchedule: false, availability: true, shiftSwaps: true };

export async function pullKvConfig() {
  const { dispatch, getState } = getStore();
  const featureUser = getFeatureUser(getState());
  if (!featureUser) return;
  // Taken before the wait, so that flags fetched for one user are not set for the next.
  const isSameUser = rememberUser();
  const flags = await fetchFlags(featureUser);
  if (!isSameUser()) return;
  const isHourly = getUser(getState())?.employeeType === 'H';
  dispatch(
    setKvConfig({ ...flags, ...(!isHourly && NOT_HOURLY), ...(getAssociate(getState()).mock && MOCK) }),
  );
}

/**
 * The session for which each step was last started. They are kept apart because the stored list
 * can be read before the user's record is complete, while the fetch has to wait for it.
 */
const startedFor: { stored?: unknown; fetched?: unknown } = {};

/** The flags as they are now. The first call for a user also starts to read the stored ones and to fetch theirs. */
export function getFeatureFlags() {
  const state = getStore().getState();
  const session = getUserSession(state);
  if (startedFor.stored !== session) {
    startedFor.stored = session;
    void initKvConfigDefaults();
  }
  if (startedFor.fetched !== session && getFeatureUser(state)) {
    // Marked before the fetch starts, so further calls do not start a second one. A failed fetch
    // is not repeated within the session.
    startedFor.fetched = session;
    void pullKvConfig();
  }
  // Both steps finish later, so the first call still returns the flags from before them.
  return getFlags(state);
}

/** The flags, for a component: it renders again when they arrive. */
export function useFeatureFlags() {
  const user = useSelector(getUser);
  // Runs again whenever the user's record changes, which gives a fetch held back by a missing
  // field its next chance.
  useEffect(() => {
    if (user) getFeatureFlags();
  }, [user]);
  return useSelector(getFlags);
}
