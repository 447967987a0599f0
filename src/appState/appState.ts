/*
 * Keeps the last reported app state in a slice of the global store. The reducer answers to
 * onAppStateChange alone; the creators without fields make announcements that change nothing here
 * and are there for sagas to listen to. The selectors also work on a store to which the slice has
 * not been added.
 */
import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import type { AppStateStatus } from 'react-native';

interface AppStateSlice {
  readonly appState: AppStateStatus | null;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly appState?: AppStateSlice;
  }
}

export const { types: AppStateTypes, creators: AppStateActionCreators } = defineActions('core/appState/', {
  active: noFields,
  background: noFields,
  inactive: noFields,
  unknown: noFields,
  extension: noFields,
  onAppStateChange: (appState: AppStateStatus) => ({ appState }),
});

const INITIAL_STATE: AppStateSlice = { appState: null };

export const onAppStateChange = (state: AppStateSlice, { appState }: AppStateSlice): AppStateSlice => ({
  ...state,
  appState,
});

export const appStateReducer = (state = INITIAL_STATE, action: ActionOf<typeof AppStateActionCreators>) =>
  action.type === AppStateTypes.ON_APP_STATE_CHANGE ? onAppStateChange(state, action) : state;

const getAppState = (state: GlobalState) => state.appState?.appState;

export const AppStateSelectors = {
  getAppState,
  getAppActive: (state: GlobalState) => getAppState(state) === 'active',
  // Not the opposite of getAppActive: both are false until the first change has been stored.
  getAppInactive: (state: GlobalState) =>
    getAppState(state) === 'inactive' || getAppState(state) === 'background',
};
