/*
 * Reads the exception state and its remote settings; the state getters all go through `getVantra`,
 * so they work before the section is in the store.
 */
import { type GlobalState, remoteSection } from '@velmora/global-store';
import { INITIAL_STATE } from './reducer';

/**
 * The fallback is one shared object, so repeated reads give the same reference and do not look
 * like a change.
 */
const getVantra = (state: GlobalState) => state.vantra ?? INITIAL_STATE;

export const getScanningInfo = (state: GlobalState) => getVantra(state).scanner;
export const getPlugInfo = (state: GlobalState) => getScanningInfo(state).plugInfo;
export const getDepartment = (state: GlobalState) => getVantra(state).department;
export const getItem = (state: GlobalState) => getDepartment(state).item;
export const getWarningCount = (state: GlobalState) => getDepartment(state).warningCounter;
export const getSession = (state: GlobalState) => getVantra(state).session.id;
export const getPrinter = (state: GlobalState) => getVantra(state).printer;
export const getShowWelcomeScreen = (state: GlobalState) => getVantra(state).screen.showWelcomeScreen;

export const getVantraConfig = remoteSection('vantra', { enableRework: false, warningTimer: 0 });

/** Whole seconds. Anything else is 0, lest the countdown never end. */
export function getWarningTimer(state: GlobalState) {
  // The text "30" becomes 30, while 2.5, -5 and "abc" all end as 0.
  const seconds = Number(getVantraConfig(state).warningTimer);
  return Number.isInteger(seconds) && seconds > 0 ? seconds : 0;
}
