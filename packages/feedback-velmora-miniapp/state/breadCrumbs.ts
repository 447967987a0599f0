/*
 * Holds the trail of screens that led to the feedback mini app and hands it out as one string.
 * Setting replaces the whole trail, and clearing goes back to the empty state. getBreadCrumbs
 * gives undefined for a store without the slice, for no trail and for an empty one, whose join
 * would be an empty string.
 */
import { type ActionOf, defineActions, type GlobalState, noFields } from '@velmora/global-store';
import type { BreadCrumbs, ReferrerParams } from '../routes';

export type DataState = ReferrerParams;

export const { types: DataTypes, creators: DataActions } = defineActions('feedback/data/', {
  setFeedbackMiniAppReferrerBreadCrumbs: (feedbackMiniAppReferrerBreadCrumbs: BreadCrumbs) => ({
    feedbackMiniAppReferrerBreadCrumbs,
  }),
  clearFeedbackMiniAppReferrerBreadCrumbs: noFields,
});

const INITIAL_STATE: DataState = {};

export function DataReducer(state = INITIAL_STATE, action: ActionOf<typeof DataActions>): DataState {
  switch (action.type) {
    case DataTypes.SET_FEEDBACK_MINI_APP_REFERRER_BREAD_CRUMBS:
      return { feedbackMiniAppReferrerBreadCrumbs: action.feedbackMiniAppReferrerBreadCrumbs };
    case DataTypes.CLEAR_FEEDBACK_MINI_APP_REFERRER_BREAD_CRUMBS:
      // Returning the shared constant keeps the reference equal when an empty state is cleared
      // again.
      return INITIAL_STATE;
    default:
      return state;
  }
}

/** As the service takes them: "home>schedule". */
export const getBreadCrumbs = (state: GlobalState) =>
  state.feedback?.data.feedbackMiniAppReferrerBreadCrumbs?.join('>') || undefined;
