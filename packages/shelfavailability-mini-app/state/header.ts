/*
 * Carries header presses to the scan-outs screen as two flags in the store. An action sets one
 * flag, the reducer merges it in, and the selectors read it back. `backPressed` is a signal that
 * its reader must lower again, while `torchOn` is a lasting setting.
 */
import { type ActionOf, defineActions, fieldsOf, type GlobalState } from '@velmora/global-store';
import { REDUX_STORE_KEY } from '../constants';

/** What the buttons in the header of the scan-outs screen tell that screen. */
export interface HeaderState {
  readonly torchOn: boolean;
  readonly backPressed: boolean;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly 'shelf-availability'?: { readonly header: HeaderState };
  }
}

export const { types: HeaderTypes, creators: HeaderActions } = defineActions('shelfAvailability/header/', {
  updateTorchOn: (torchOn: boolean) => ({ torchOn }),
  updateBackPressed: (backPressed: boolean) => ({ backPressed }),
});

const INITIAL_STATE: HeaderState = { torchOn: false, backPressed: false };

export function HeaderReducer(state = INITIAL_STATE, action: ActionOf<typeof HeaderActions>): HeaderState {
  switch (action.type) {
    case HeaderTypes.UPDATE_TORCH_ON:
    case HeaderTypes.UPDATE_BACK_PRESSED:
      // An action holds just its own flag, so one branch serves both and the other flag keeps its
      // value.
      return { ...state, ...fieldsOf(action) };
    default:
      return state;
  }
}

/**
 * The slice is optional in the state; until it exists both flags read as false.
 */
const getHeader = (state: GlobalState) => state[REDUX_STORE_KEY]?.header ?? INITIAL_STATE;

export const HeaderSelectors = {
  getTorchOn: (state: GlobalState) => getHeader(state).torchOn,
  getBackPressed: (state: GlobalState) => getHeader(state).backPressed,
};
