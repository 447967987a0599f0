/*
 * Holds the list of groups, the groups the user has joined, and how the last join, leave and
 * subscription went. A join or leave request clears its old outcome, and the success or failure
 * that follows sets the new one; the joined groups change only on a success or a reset. The group
 * a screen waits for is set by an action of its own and cleared by the outcome of a join, a leave
 * or a list fetch. Subscription results are merely recorded and do not touch the joined groups.
 */
import { type ActionOf, createSelector, defineActions, fieldsOf, noFields } from '@velmora/global-store';
import type { PttGroup } from '../shared/types';
import { subSlice } from './subSlice';

type Groups = readonly PttGroup[];
type Ids = readonly number[];

const INITIAL_STATE = {
  groupsList: [] as Groups,
  groupListReady: false,
  groupsListError: null as string | null,
  /** The groups that the user has joined. */
  pttHomeGroups: [] as Groups,
  switchPttGroupsSubscriptionRequest: [] as Ids,
  switchPttGroupsSubscriptionSuccess: undefined as Ids | undefined,
  switchPttGroupsSubscriptionFailure: undefined as string | undefined,
  postPttHomeGroupSuccess: false,
  postPttHomeGroupFailure: false,
  leavePttHomeGroupSuccess: false,
  leavePttHomeGroupFailure: false,
  /** The group whose join or leave a screen is waiting for. */
  groupIdCurrentAction: null as number | null,
};
type State = Readonly<typeof INITIAL_STATE>;

export const { types: GroupsTypes, creators: GroupsActions } = defineActions('ptt/groups/', {
  // `setReady` goes straight into groupListReady. The default lets the list count as ready during
  // a refresh; with false it is not ready until pttGroupReady or a failure says so.
  pttGroupsRequest: (setReady: boolean = true) => ({ setReady }),
  pttGroupsSuccess: (groupsList: Groups) => ({ groupsList }),
  pttGroupsFailure: (groupsListError: string | null) => ({ groupsListError }),
  pttGroupReady: (isReady: boolean) => ({ isReady }),
  /** Without `isNewGroups` the server is not told: it knows already, or the join is for one talk. */
  postPttHomeGroups: (newPttHomeGroups: Groups, isNewGroups: boolean, ignoreSubscription?: boolean) => ({
    newPttHomeGroups,
    isNewGroups,
    ignoreSubscription,
  }),
  // `setSuccess` becomes postPttHomeGroupSuccess, so groups can be added without telling a screen
  // that a join succeeded.
  postPttHomeGroupSuccess: (newPttHomeGroups: Groups, setSuccess: boolean) => ({
    newPttHomeGroups,
    setSuccess,
  }),
  postPttHomeGroupFailure: (postPttHomeGroupError: string) => ({ postPttHomeGroupError }),
  leavePttHomeGroups: (leaveHomeGroup: PttGroup) => ({ leaveHomeGroup }),
  leavePttHomeGroupSuccess: (leaveHomeGroup: PttGroup) => ({ leaveHomeGroup }),
  leavePttHomeGroupFailure: (leavePttHomeGroupError: string) => ({ leavePttHomeGroupError }),
  switchPttGroupsSubscriptionRequest: (groupsToSubscribe: Ids, isNewGroups: boolean) => ({
    groupsToSubscribe,
    isNewGroups,
  }),
  switchPttGroupsSubscriptionSuccess: (groupsToSubscribeSuccess: Ids) => ({ groupsToSubscribeSuccess }),
  switchPttGroupsSubscriptionFailure: (groupsToSubscribeError: string) => ({ groupsToSubscribeError }),
  addGroupIdCurrentAction: (groupId: number) => ({ groupId }),
  checkSelectedGroups: noFields,
  subscribeToActiveGroups: noFields,
  loadActiveGroups: noFields,
  resetGroups: noFields,
});

/**
 * Keeps the first group of each id. For the ids [1, 2, 1] the last is dropped, because findIndex
 * finds 1 at position 0 and not at 2.
 */
const unique = (groups: Groups) =>
  groups.filter((group, at) => groups.findIndex(({ groupId }) => groupId === group.groupId) === at);

/**
 * Spread into the outcomes of a fetch, a join and a leave, good or bad, so that no screen goes on
 * waiting after a failure.
 */
const NOT_WAITING = { groupIdCurrentAction: null };

export function GroupsReducer(state: State = INITIAL_STATE, action: ActionOf<typeof GroupsActions>): State {
  switch (action.type) {
    case GroupsTypes.PTT_GROUPS_REQUEST:
      return { ...state, groupListReady: action.setReady };
    case GroupsTypes.PTT_GROUPS_SUCCESS:
      // Leaves groupListReady alone: after a request with false, the list still needs
      // pttGroupReady.
      return { ...state, ...NOT_WAITING, ...fieldsOf(action), groupsListError: null };
    case GroupsTypes.PTT_GROUPS_FAILURE:
      // Ready even so, or a screen would wait for a list that is not coming. The groups loaded
      // before stay.
      return { ...state, ...NOT_WAITING, ...fieldsOf(action), groupListReady: true };
    case GroupsTypes.PTT_GROUP_READY:
      return { ...state, groupListReady: action.isReady };

    case GroupsTypes.POST_PTT_HOME_GROUPS:
      // Both marks fall before the attempt, or a screen would take the outcome of the last join
      // for that of this one.
      return { ...state, postPttHomeGroupSuccess: false, postPttHomeGroupFailure: false };
    case GroupsTypes.POST_PTT_HOME_GROUP_SUCCESS:
      // New groups are added to the old ones and do not replace them. The old come first, so
      // unique prefers them: joining group 2 again keeps the entry that is there, even if the new
      // one has another name.
      return {
        ...state,
        ...NOT_WAITING,
        pttHomeGroups: unique([...state.pttHomeGroups, ...action.newPttHomeGroups]),
        postPttHomeGroupSuccess: action.setSuccess,
        postPttHomeGroupFailure: false,
      };
    case GroupsTypes.POST_PTT_HOME_GROUP_FAILURE:
      // Only the fact is kept, not the message that the action carries.
      return { ...state, ...NOT_WAITING, postPttHomeGroupFailure: true };

    case GroupsTypes.LEAVE_PTT_HOME_GROUPS:
      return { ...state, leavePttHomeGroupSuccess: false, leavePttHomeGroupFailure: false };
    case GroupsTypes.LEAVE_PTT_HOME_GROUP_SUCCESS:
      // Goes by the id, so the group passed in need not be the same object. If it was not among
      // the joined ones, the list keeps its content and the leave still counts as a success.
      return {
        ...state,
        ...NOT_WAITING,
        pttHomeGroups: state.pttHomeGroups.filter(({ groupId }) => groupId !== action.leaveHomeGroup.groupId),
        leavePttHomeGroupSuccess: true,
        leavePttHomeGroupFailure: false,
      };
    case GroupsTypes.LEAVE_PTT_HOME_GROUP_FAILURE:
      return { ...state, ...NOT_WAITING, leavePttHomeGroupFailure: true };

    case GroupsTypes.SWITCH_PTT_GROUPS_SUBSCRIPTION_REQUEST:
      // Each of the three subscription steps writes a field of its own and leaves the other two,
      // so an earlier success can stand beside a later failure.
      return { ...state, switchPttGroupsSubscriptionRequest: action.groupsToSubscribe };
    case GroupsTypes.SWITCH_PTT_GROUPS_SUBSCRIPTION_SUCCESS:
      return { ...state, switchPttGroupsSubscriptionSuccess: action.groupsToSubscribeSuccess };
    case GroupsTypes.SWITCH_PTT_GROUPS_SUBSCRIPTION_FAILURE:
      return { ...state, switchPttGroupsSubscriptionFailure: action.groupsToSubscribeError };

    case GroupsTypes.ADD_GROUP_ID_CURRENT_ACTION:
      // There is room for one group: a second id replaces the first.
      return { ...state, groupIdCurrentAction: action.groupId };
    case GroupsTypes.RESET_GROUPS:
      return INITIAL_STATE;
    default:
      return state;
  }
}

export const getGroupState = subSlice<State>('groups', INITIAL_STATE);
const getGroupsList = getGroupState.at('groupsList');

/**
 * getJoinableGroups filters into a new array, so it is memoised on the list and keeps its
 * reference until the list changes.
 */
export const GroupsSelectors = {
  getGroupsList,
  getJoinableGroups: createSelector([getGroupsList], groups => groups.filter(group => !group.isStoreGroup)),
  getPttHomeGroups: getGroupState.at('pttHomeGroups'),
  isGroupListReady: getGroupState.at('groupListReady'),
  getGroupsListError: getGroupState.at('groupsListError'),
  getGroupIdCurrentAction: getGroupState.at('groupIdCurrentAction'),
  postPttHomeGroupSuccess: getGroupState.at('postPttHomeGroupSuccess'),
  postPttHomeGroupFailure: getGroupState.at('postPttHomeGroupFailure'),
  leavePttHomeGroupSuccess: getGroupState.at('leavePttHomeGroupSuccess'),
  leavePttHomeGroupFailure: getGroupState.at('leavePttHomeGroupFailure'),
};
