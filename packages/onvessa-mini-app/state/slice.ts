import {
  addReducerIfAbsent,
  combineReducers,
  type GlobalState,
  type PlainAction,
} from '@velmora/global-store';
import { REDUX_STORE_KEY } from '../constants';
import { CandidateReducer, type CandidateState, CandidateTypes } from './candidate';
import { NotificationReducer, type NotificationState } from './notification';
import {
  CustomGearReducer,
  type CustomGearState,
  FeedbackReducer,
  type FeedbackState,
  LanguageToggleReducer,
  type LanguageToggleState,
} from './saves';

interface OnvessaState {
  readonly candidate: CandidateState;
  readonly feedback: FeedbackState;
  readonly languageToggle: LanguageToggleState;
  readonly customGear: CustomGearState;
  readonly notification: NotificationState;
}

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly 'onvessa-mini-app'?: OnvessaState;
  }
}

const parts = combineReducers({
  candidate: CandidateReducer,
  feedback: FeedbackReducer,
  languageToggle: LanguageToggleReducer,
  customGear: CustomGearReducer,
  notification: NotificationReducer,
});

/** Every part goes with the candidate. */
const reducer = (state: OnvessaState | undefined, action: PlainAction) =>
  parts(action.type === CandidateTypes.CANDIDATE_RESET ? undefined : state, action as never);

export const addReducersToStore = () => addReducerIfAbsent(REDUX_STORE_KEY, reducer);

export const getUserState = (state: GlobalState) => state.user;
export const getSite = (state: GlobalState) => state.site;
export const getState = (state: GlobalState) => state;
