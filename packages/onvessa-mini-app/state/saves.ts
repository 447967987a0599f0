import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import { REDUX_STORE_KEY } from '../constants';
import type { Status } from './candidate';

/** How the last save of one kind went. What the service replied stands beside it. */
interface SaveState {
  readonly status: Status;
  readonly error: string | null;
}

export interface FeedbackState extends SaveState {
  readonly FeedbackData: unknown;
}

export interface LanguageToggleState extends SaveState {
  readonly LanguageToggleData: unknown;
}

export interface CustomGearState extends SaveState {
  readonly customizeGearData: unknown;
}

const IDLE = { status: 'idle', error: null } as const;
const LOADING = { status: 'loading', error: null } as const;
const SUCCEEDED = { status: 'succeeded', error: null } as const;

export const { types: FeedbackTypes, creators: FeedbackActions } = defineActions('onvessaMini/feedback/', {
  FeedbackRequest: noFields,
  FeedbackSuccess: (feedbackData: unknown) => ({ feedbackData }),
  FeedbackFailure: (error: string) => ({ error }),
  resetFeedbackData: noFields,
});

const NO_FEEDBACK: FeedbackState = { ...IDLE, FeedbackData: null };

export function FeedbackReducer(
  state = NO_FEEDBACK,
  action: ActionOf<typeof FeedbackActions>,
): FeedbackState {
  switch (action.type) {
    case FeedbackTypes.FEEDBACK_REQUEST:
      return { ...state, ...LOADING };
    case FeedbackTypes.FEEDBACK_SUCCESS:
      return { ...SUCCEEDED, FeedbackData: action.feedbackData };
    case FeedbackTypes.FEEDBACK_FAILURE:
      return { ...state, status: 'failed', error: action.error };
    case FeedbackTypes.RESET_FEEDBACK_DATA:
      return NO_FEEDBACK;
    default:
      return state;
  }
}

export const { types: LanguageToggleTypes, creators: LanguageToggleActions } = defineActions(
  'onvessaMini/language/',
  {
    LanguageToggleRequest: noFields,
    LanguageToggleSuccess: (LanguageToggleData: unknown) => ({ LanguageToggleData }),
    LanguageToggleFailure: (error: string) => ({ error }),
    resetLanguageToggleData: noFields,
  },
);

const NO_LANGUAGE: LanguageToggleState = { ...IDLE, LanguageToggleData: null };

export function LanguageToggleReducer(
  state = NO_LANGUAGE,
  action: ActionOf<typeof LanguageToggleActions>,
): LanguageToggleState {
  switch (action.type) {
    case LanguageToggleTypes.LANGUAGE_TOGGLE_REQUEST:
      return { ...state, ...LOADING };
    case LanguageToggleTypes.LANGUAGE_TOGGLE_SUCCESS:
      return { ...SUCCEEDED, LanguageToggleData: action.LanguageToggleData };
    case LanguageToggleTypes.LANGUAGE_TOGGLE_FAILURE:
      return { ...state, status: 'failed', error: action.error };
    case LanguageToggleTypes.RESET_LANGUAGE_TOGGLE_DATA:
      return NO_LANGUAGE;
    default:
      return state;
  }
}

export const { types: CustomizeGearTypes, creators: CustomizeGearActions } = defineActions(
  'onvessaMini/customizeGear/',
  {
    customizeGearIdle: noFields,
    customizeGearRequest: noFields,
    customizeGearSuccess: (customizeGearData: unknown) => ({ customizeGearData }),
    customizeGearFailure: (error: string) => ({ error }),
    resetCustomizeGearData: noFields,
  },
);

const NO_GEAR: CustomGearState = { ...IDLE, customizeGearData: null };

export function CustomGearReducer(
  state = NO_GEAR,
  action: ActionOf<typeof CustomizeGearActions>,
): CustomGearState {
  switch (action.type) {
    case CustomizeGearTypes.CUSTOMIZE_GEAR_IDLE:
      return { ...state, status: 'idle' };
    case CustomizeGearTypes.CUSTOMIZE_GEAR_REQUEST:
      return { ...state, ...LOADING };
    case CustomizeGearTypes.CUSTOMIZE_GEAR_SUCCESS:
      return { ...SUCCEEDED, customizeGearData: action.customizeGearData };
    case CustomizeGearTypes.CUSTOMIZE_GEAR_FAILURE:
      return { ...state, status: 'failed', error: action.error };
    case CustomizeGearTypes.RESET_CUSTOMIZE_GEAR_DATA:
      return NO_GEAR;
    default:
      return state;
  }
}

export const FeedbackSelectors = {
  getFeedbackData: (state: GlobalState) => state[REDUX_STORE_KEY]?.feedback ?? NO_FEEDBACK,
};

export const LanguageToggleSelectors = {
  getLanguageToggleData: (state: GlobalState) => state[REDUX_STORE_KEY]?.languageToggle ?? NO_LANGUAGE,
};

export const customGearSelectors = {
  getCustomGearData: (state: GlobalState) => state[REDUX_STORE_KEY]?.customGear ?? NO_GEAR,
};

export const getCustomizeGearStatus = (state: GlobalState) =>
  customGearSelectors.getCustomGearData(state).status;
