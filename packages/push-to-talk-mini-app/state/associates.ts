/*
 * Holds the store's roster, the user's own entry and the user's presence record, and works news of
 * colleagues into the roster. A list request raises the fetching flag; success, failure or a skip
 * lowers it. Success replaces the roster and then replays the news heard while it was loading.
 * News that comes as a single action takes the same path through withNews and changeEntry, so both
 * ways give the same result.
 */
import { type ActionOf, defineActions, fieldsOf, type GlobalState, noFields } from '@velmora/global-store';
import type { PttEvents } from '@velmora/platform/walkieTalkie';
import { JoinGroupString, LeaveGroupString } from '../shared/constants';
import { findAssociateByBaseUserId, getStatusEnum, sameUser } from '../shared/people';
import type { PttAssociate, PttPresence } from '../shared/types';
import { subSlice } from './subSlice';

const INITIAL_STATE = {
  /** The store's roster, without the user. */
  associates: [] as readonly PttAssociate[],
  associatesError: null as string | null,
  fetchingAssociateList: false,
  /** Tells a store where nobody else works from a roster that is still to come. */
  rosterLoaded: false,
  currentAssociate: null as PttAssociate | null,
  presenceData: null as PttPresence | null,
};
type State = Readonly<typeof INITIAL_STATE>;

/** What the line tells of a colleague. */
export type ColleagueNews = PttEvents['updatePresence'] | PttEvents['updateActiveGroup'];

export const { types: AssociateTypes, creators: AssociateActions } = defineActions('ptt/associates/', {
  associateListRequest: noFields,
  /** With what was heard while the list was on its way, which is newer. */
  associateListSuccess: (
    associates: readonly PttAssociate[],
    heardMeanwhile: readonly ColleagueNews[] = [],
  ) => ({
    associates,
    heardMeanwhile,
  }),
  associateListFailure: (associatesError: string) => ({ associatesError }),
  associateListSkipped: noFields,
  clearAssociatesError: noFields,
  presenceUpdated: (updateInfo: PttEvents['updatePresence']) => ({ updateInfo }),
  currentAssociateUpdate: (currentAssociate: PttAssociate) => ({ currentAssociate }),
  presenceDataUpdate: (presenceData: PttPresence) => ({ presenceData }),
  activeGroupUpdated: (associates: PttEvents['updateActiveGroup']) => ({ associates }),
  resetAssociates: (softSignOut: boolean) => ({ softSignOut }),
});

/** The changed entry goes to the end; all others stay the same objects, so their rows do not render again. */
function changeEntry(state: State, userId: string, change: (entry: PttAssociate) => Partial<PttAssociate>) {
  const entry = findAssociateByBaseUserId(userId, state.associates);
  // News of somebody who is not on the roster is dropped. The same state object goes back, so
  // nothing that compares by reference sees a change.
  if (!entry) return state;
  // Goes by sameUser and not by reference, so a second entry that it matches is dropped along with
  // the old one.
  const others = state.associates.filter(other => !sameUser(other, entry));
  return { ...state, associates: [...others, { ...entry, ...change(entry) }] };
}

/**
 * Takes the state and one piece of news, so it serves as the callback of reduce for a whole
 * backlog and also for a single action.
 */
function withNews(state: State, news: ColleagueNews) {
  // A `status` field marks news of presence; whatever lacks one is read as a group change. The
  // inner spread keeps the name and job, because changeEntry replaces essentialData as a whole.
  if ('status' in news)
    return changeEntry(state, news.userId, ({ essentialData }) => ({
      essentialData: { ...essentialData, imStatus: getStatusEnum(news.status) },
    }));
  const { userId, action, groupId: ids } = news;
  // Without this check, an unknown action would fall into the leave branch below and take groups
  // away.
  if (action !== JoinGroupString && action !== LeaveGroupString) return state;
  // An entry without groups starts from none. With groups [1, 2], joining [3] gives [1, 2, 3] and
  // leaving [2] gives [1].
  return changeEntry(state, userId, ({ groups = [] }) => ({
    groups: action === JoinGroupString ? [...groups, ...ids] : groups.filter(id => !ids.includes(id)),
  }));
}

export function AssociateReducer(
  state: State = INITIAL_STATE,
  action: ActionOf<typeof AssociateActions>,
): State {
  switch (action.type) {
    case AssociateTypes.ASSOCIATE_LIST_REQUEST:
      return { ...state, fetchingAssociateList: true, associatesError: null };
    case AssociateTypes.ASSOCIATE_LIST_SUCCESS: {
      const { associates, heardMeanwhile } = action;
      const loaded = { rosterLoaded: true, fetchingAssociateList: false, associatesError: null };
      // The news is applied to the fresh list in the order given, so the later of two status
      // changes of one colleague wins. With no news, reduce returns the loaded state as it is.
      return heardMeanwhile.reduce(withNews, { ...state, ...loaded, associates });
    }
    case AssociateTypes.ASSOCIATE_LIST_FAILURE:
    case AssociateTypes.ASSOCIATE_LIST_SKIPPED:
      // The roster and rosterLoaded stay as they were, so colleagues who were loaded before remain
      // after a failed refresh.
      return { ...state, ...fieldsOf(action), fetchingAssociateList: false };
    case AssociateTypes.CLEAR_ASSOCIATES_ERROR:
      return { ...state, associatesError: null };
    case AssociateTypes.CURRENT_ASSOCIATE_UPDATE:
    case AssociateTypes.PRESENCE_DATA_UPDATE:
      return { ...state, ...fieldsOf(action) };
    case AssociateTypes.PRESENCE_UPDATED:
      return withNews(state, action.updateInfo);
    case AssociateTypes.ACTIVE_GROUP_UPDATED:
      return withNews(state, action.associates);
    case AssociateTypes.RESET_ASSOCIATES:
      // A soft sign-out spares only the user's own entry; the roster, rosterLoaded and the
      // presence record start over either way.
      return { ...INITIAL_STATE, currentAssociate: action.softSignOut ? state.currentAssociate : null };
    default:
      return state;
  }
}

export const getAssociateState = subSlice<State>('associates', INITIAL_STATE);

export const AssociateSelectors = {
  isFetchingAssociateList: getAssociateState.at('fetchingAssociateList'),
  isRosterLoaded: getAssociateState.at('rosterLoaded'),
  getAssociates: getAssociateState.at('associates'),
  getAssociatesError: getAssociateState.at('associatesError'),
  getCurrentAssociate: getAssociateState.at('currentAssociate'),
  getPresenceData: getAssociateState.at('presenceData'),
  isUserClockedIn: (state: GlobalState) => getAssociateState(state).currentAssociate?.clockedIn === true,
  /** For good: a meal does not stop the walkie-talkie. */
  isUserClockedOut(state: GlobalState) {
    const entry = getAssociateState(state).currentAssociate;
    // Not the opposite of isUserClockedIn: without an entry, both are false.
    return !!entry && !entry.clockedIn && !entry.isAtMeal;
  },
  isUserInRoster: (state: GlobalState) => !!getAssociateState(state).currentAssociate?.isInRoster,

  isLoadingData(state: GlobalState) {
    const { fetchingAssociateList, presenceData } = getAssociateState(state);
    // A missing presence record counts as loading too, even when no list is being fetched.
    return fetchingAssociateList || !presenceData;
  },

  /** On the roster, and in no group yet. */
  needsGroup(state: GlobalState) {
    const { currentAssociate, presenceData } = getAssociateState(state);
    // Without a presence record the comparison with 0 fails, so nobody is asked for a group too
    // early. An assumed record does not count, as its empty list proves nothing.
    return !!currentAssociate?.isInRoster && presenceData?.groups.length === 0 && !presenceData.isAssumed;
  },
};
