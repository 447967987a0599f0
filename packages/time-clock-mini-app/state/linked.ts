import { type ActionOf, defineActions } from '@velmora/global-store';
import { fieldSelectors } from './fieldSelectors';

/** The associate as the time-and-attendance system knows them. */
export interface LinkedUser {
  readonly birthFullDate?: string;
  readonly isMinor: boolean;
  /** "S" is a store. */
  readonly businessUnit?: string;
  /** "H" and "P" are paid by the hour. */
  readonly payType?: string;
}

export interface LinkedState {
  readonly user: LinkedUser | null;
}

const INITIAL_STATE: LinkedState = { user: null };

export const { types: LinkedTypes, creators: LinkedActions } = defineActions('tor/linked/', {
  setLinkedUser: (user: LinkedUser | null) => ({ user }),
});

export function LinkedReducer(state = INITIAL_STATE, action: ActionOf<typeof LinkedActions>): LinkedState {
  return action.type === LinkedTypes.SET_LINKED_USER ? { ...state, user: action.user } : state;
}

export const LinkedSelectors = { getYmkLinkedUser: fieldSelectors('linked', INITIAL_STATE)('user') };
