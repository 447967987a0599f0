/*
 * Wraps groups of action creators so that one call both builds an action and dispatches it, for
 * callers that have no dispatch at hand.
 */
import {
  appConfigActionCreators,
  deviceInfoActionCreators,
  localeActionCreators,
  settingsActionCreators,
  ssoActionCreators,
  storeConfigActionCreators,
  versionsActionCreators,
} from './state/actions';
import type { PlainAction } from './state/types';
import { getStore } from './store';

function bound<Creators extends Record<string, (...args: never[]) => PlainAction>>(creators: Creators) {
  // The store is looked up at each call, not when the wrappers are built.
  const entries = Object.entries(creators).map(([name, create]) => [
    name,
    (...args: never[]) => getStore().dispatch(create(...args)),
  ]);
  // Object.fromEntries forgets which name has which arguments, so the cast restores them for
  // callers.
  return Object.fromEntries(entries) as {
    [Name in keyof Creators]: (...args: Parameters<Creators[Name]>) => ReturnType<Creators[Name]>;
  };
}

// Calling one of these dispatches its action. Workflows `put` the plain creators' actions instead.
export const ssoActions = bound(ssoActionCreators);
export const storeConfigActions = bound(storeConfigActionCreators);
export const localeActions = bound(localeActionCreators);
export const versionsActions = bound(versionsActionCreators);
export const settingsActions = bound(settingsActionCreators);
export const appConfigActions = bound(appConfigActionCreators);
export const deviceInfoActions = bound(deviceInfoActionCreators);
