import { defineAction, type GlobalState } from '@velmora/global-store';
import { REDUX_STORE_KEY } from '../constants';
import type { Status } from './candidate';

/** How the last save of one kind went. */
export interface SaveState {
  readonly status: Status;
  readonly error: string | null;
}

const INITIAL_STATE: SaveState = { status: 'idle', error: null };

function defineSave(prefix: string) {
  const actions = {
    request: defineAction(`${prefix}_REQUEST`),
    success: defineAction(`${prefix}_SUCCESS`),
    failure: defineAction(`${prefix}_FAILURE`, (error: string) => ({ error })),
  };

  function reducer(state = INITIAL_STATE, { type, error }: { type: string; error?: string }): SaveState {
    if (type === actions.request.type) return { status: 'loading', error: null };
    if (type === actions.success.type) return { status: 'succeeded', error: null };
    return type === actions.failure.type ? { status: 'failed', error: error ?? null } : state;
  }

  return { actions, reducer };
}

export type SaveActions = ReturnType<typeof defineSave>['actions'];

export const { actions: FeedbackActions, reducer: FeedbackReducer } = defineSave(
  'onvessaMini/feedback/FEEDBACK',
);
export const { actions: LanguageToggleActions, reducer: LanguageToggleReducer } = defineSave(
  'onvessaMini/language/LANGUAGE_TOGGLE',
);
export const { actions: CustomizeGearActions, reducer: CustomGearReducer } = defineSave(
  'onvessaMini/customizeGear/CUSTOMIZE_GEAR',
);

export const getFeedbackStatus = (state: GlobalState) => state[REDUX_STORE_KEY]?.feedback.status;
export const getCustomizeGearStatus = (state: GlobalState) => state[REDUX_STORE_KEY]?.customGear.status;
