/*
 * Keeps the outcome of the update check in the store: whether a newer version is available, its
 * details and whether the prompt is open. The reducer hands the whole action to small setter
 * functions, which pick out their own fields. Requesting and completing a check change no state
 * here; they are signals for sagas.
 */
import {
  type ActionOf,
  defineActions,
  type GlobalState,
  getUpdateChecksState,
  noFields,
  type UpdateCheckState,
  type UpdateInfo,
} from '@velmora/global-store';

export const { types: UpdateCheckTypes, creators: UpdateCheckActionCreators } = defineActions('core/', {
  setUpdateAvailable: (updateAvailable: boolean, updateInfo: UpdateInfo | null) => ({
    updateAvailable,
    updateInfo,
  }),
  setPrompt: (prompt: boolean) => ({ prompt }),
  checkForUpdates: noFields,
  checkForUpdatesComplete: noFields,
});

const INITIAL_STATE: UpdateCheckState = { updateAvailable: false, updateInfo: null, prompt: false };
/**
 * One shared object, since a new `{}` at each call would look like a change to code that compares
 * by reference.
 */
const NO_UPDATE: UpdateInfo = {};

export const setUpdateAvailable = (
  state: UpdateCheckState,
  { updateAvailable, updateInfo }: Pick<UpdateCheckState, 'updateAvailable' | 'updateInfo'>,
): UpdateCheckState => ({ ...state, updateAvailable, updateInfo });

export const setPrompt = (
  state: UpdateCheckState,
  { prompt }: Pick<UpdateCheckState, 'prompt'>,
): UpdateCheckState => ({ ...state, prompt });

export function updateCheckReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof UpdateCheckActionCreators>,
): UpdateCheckState {
  switch (action.type) {
    case UpdateCheckTypes.SET_UPDATE_AVAILABLE:
      return setUpdateAvailable(state, action);
    case UpdateCheckTypes.SET_PROMPT:
      return setPrompt(state, action);
    default:
      return state;
  }
}

/**
 * Covers the time before the reducer has been added, when the store has no such state yet.
 */
export const getUpdateCheckState = (state: GlobalState) => getUpdateChecksState(state) ?? INITIAL_STATE;
export const getShouldPromptForUpdate = (state: GlobalState) => getUpdateCheckState(state).prompt;
export const getUpdateInfo = (state: GlobalState) => getUpdateCheckState(state).updateInfo ?? NO_UPDATE;
