/*
 * Loads the walkie-talkie groups and keeps the person's membership in step between the server, the
 * engine and the store. Loading the list also sets off a saga that picks the groups named by the
 * presence record and posts them as home groups. A post goes to the server only for new groups,
 * then changes the store and, unless told not to, requests the engine's subscription. Leaving asks
 * the server first, then the engine, and changes the store last. The sagas share the home groups
 * and the presence record, which both joining and leaving have to update.
 */
import type { ActionOf } from '@velmora/global-store';
import { call, put, select, take, takeEvery, takeLatest, takeLeading } from '@velmora/global-store/effects';
import { deliver } from '@velmora/global-store/outbox';
import { describeError, errorMessage } from '@velmora/logger';
import { KVPTT } from '@velmora/platform/walkieTalkie';
import { navigate } from '@velmora/shared-navigation';
import type { Envelope } from '../services/client';
import { GroupServiceApi } from '../services/groupService';
import { isGroupInList } from '../shared/people';
import { FirebaseEvents, logEvent, logger, logNonFatal, reportFailure } from '../shared/reporting';
import type { PttGroup } from '../shared/types';
import { AssociateActions, AssociateSelectors } from '../state/associates';
import { getSignedInUser, getUserCountryCode, isServiceAccount } from '../state/coreState';
import { GroupsActions, GroupsSelectors, GroupsTypes } from '../state/groups';
import { enableGroupsFlag, getServiceAccountRoster } from '../state/remoteConfig';
import { SpeechSelectors } from '../state/speech';
import { t } from './texts';
import { untilStopped } from './untilStopped';
import { waitForPresenceData } from './walkieOff';

type Action<Name extends keyof typeof GroupsActions> = ActionOf<Pick<typeof GroupsActions, Name>>;

const LIST_FAILED = 'Unable to get group list';

const idsOf = (groups: readonly PttGroup[]) => groups.map(({ groupId }) => groupId);

/**
 * Puts the configured groups into the shape of a server answer, so that `getPttGroups` can check
 * both sources alike. Anything but an array counts as no groups.
 */
function* getServiceAccountGroups() {
  const { groups } = yield* select(getServiceAccountRoster);
  return { success: true, response: Array.isArray(groups) ? groups : [] } satisfies Envelope;
}

export function* getPttGroups({ setReady }: { readonly setReady: boolean }) {
  if (!(yield* select(enableGroupsFlag))) return logger.info('Requesting Groups when they are disabled.');
  // Clears the error of an earlier try. It has to precede `loadActiveGroups`, which may wait for a
  // failure as the end of the loading and would take this one for it.
  yield* put(GroupsActions.pttGroupsFailure(null));
  yield* put(GroupsActions.loadActiveGroups());

  try {
    const result = (yield* select(isServiceAccount))
      ? yield* getServiceAccountGroups()
      : yield* call(GroupServiceApi.getPttGroups);
    if (!result?.success || !Array.isArray(result.response)) throw new Error(LIST_FAILED);
    // A broken entry is left out instead of failing the list: of one named group and one null, the
    // named group stays.
    const groups = result.response.filter(group => typeof group?.groupName === 'string');
    yield* put(GroupsActions.pttGroupsSuccess(groups));
    if (setReady) yield* put(GroupsActions.pttGroupReady(true));
  } catch (error) {
    yield* put(GroupsActions.pttGroupsFailure(errorMessage(error)));
    logger.error(LIST_FAILED, describeError(error));
    logNonFatal(new Error(LIST_FAILED));
  }
}

/**
 * The service calls take these by position. All three are strings, so the compiler would not
 * notice if two were swapped.
 */
type Member = readonly [countryCode: string, siteId: string, userId: string];

function* getMember() {
  const { siteId, userId } = yield* select(getSignedInUser);
  return [yield* select(getUserCountryCode), siteId, userId] as const;
}

/**
 * Changes the membership on the server, and gives whether it has. The screen that waits for it tells how it went, as
 * long as it is seen.
 */
function* changeMembership(
  groups: readonly PttGroup[],
  failureText: 'common.errorJoining' | 'groupPreviewScreen.errorLeaving',
  send: (...member: Member) => Promise<Envelope | null>,
) {
  const member = yield* getMember();
  // Read before sending, because another action may be the current one when the answer comes. With
  // several groups only the first is compared.
  const isAwaited = (yield* select(GroupsSelectors.getGroupIdCurrentAction)) === groups[0]?.groupId;
  const failure = t(failureText, { groupName: groups.map(group => group.groupName).join(', ') });
  // The delivery itself gives back nothing, so the outcome is carried out of `send` in this
  // variable.
  let hasChanged = false;
  yield* call(deliver<void>, {
    about: `walkie-talkie group ${idsOf(groups)}`,
    name: t('groups.yours'),
    async send() {
      hasChanged = !!(await send(...member))?.success;
      // The service can also answer with null or without success. Throwing makes the outbox treat
      // that as a failure too.
      if (!hasChanged) throw new Error('The membership has not changed');
    },
    shownHere: isAwaited,
    tell: failure,
  });
  return hasChanged;
}

/**
 * Gives the wanted groups without those already joined: of 2 and 3, with 2 joined, only 3 is left.
 * It throws when none is left, so no empty list gets to the server or the store.
 */
function* groupsNotJoined(wanted: readonly PttGroup[], isNewGroups: boolean) {
  const homeGroups = yield* select(GroupsSelectors.getPttHomeGroups);
  const presence = yield* select(AssociateSelectors.getPresenceData);
  // The server knows nothing of a group that the assistant joined for one talk: it can still be joined for good.
  const joined = isNewGroups && presence ? presence.groups : idsOf(homeGroups);
  const groups = wanted.filter(({ groupId }) => !joined.includes(groupId));
  if (groups.length) return groups;
  const message = wanted.length
    ? 'You cannot join to a group you have joined already'
    : 'You cannot join an empty group';
  logger.error(message, { isNewGroups, message });
  logNonFatal(new Error(message));
  throw new Error(message);
}

function* postPttHomeGroup({
  newPttHomeGroups,
  isNewGroups,
  ignoreSubscription,
}: Action<'postPttHomeGroups'>) {
  try {
    const groups = yield* groupsNotJoined(newPttHomeGroups, isNewGroups);
    const ids = idsOf(groups);
    const join = (...member: Member) => GroupServiceApi.setUserGroup(ids, ...member);
    // Groups that are not new are taken as joined on the server already, so nothing is sent for
    // them.
    const isAccepted = !isNewGroups || (yield* changeMembership(groups, 'common.errorJoining', join));
    // Read after the server's answer, not before: the record is written back below as a whole, and
    // an older copy would undo what changed during the wait.
    const presence = yield* select(AssociateSelectors.getPresenceData);
    if (!isAccepted || !presence)
      return yield* put(GroupsActions.postPttHomeGroupFailure('Set active group for user failed'));

    yield* put(GroupsActions.postPttHomeGroupSuccess(groups, isNewGroups));
    // Later joins and `loadActiveGroups` go by this record, so it must name the new groups: [2]
    // becomes [2, 3] after joining 3.
    if (isNewGroups)
      yield* put(AssociateActions.presenceDataUpdate({ ...presence, groups: [...presence.groups, ...ids] }));
    if (!ignoreSubscription) yield* put(GroupsActions.switchPttGroupsSubscriptionRequest(ids, isNewGroups));
  } catch (error) {
    yield* put(GroupsActions.postPttHomeGroupFailure(String(error)));
  }
}

function* leavePttHomeGroup({ leaveHomeGroup }: Action<'leavePttHomeGroups'>) {
  const { groupId } = leaveHomeGroup;
  try {
    // The cause is reported here and thrown on, so that the outbox still sees the failure.
    const leave = (...member: Member) =>
      GroupServiceApi.leaveUserGroup(groupId, ...member).catch(error => {
        reportFailure('Unable to leave group', error);
        throw error;
      });
    const hasLeft = yield* changeMembership([leaveHomeGroup], 'groupPreviewScreen.errorLeaving', leave);
    // As with joining, the record is read only after the answer, because it is written back as a
    // whole.
    const presence = yield* select(AssociateSelectors.getPresenceData);
    if (!hasLeft || !presence) {
      logger.warn('Unable to leave group', { groupId });
      return yield* put(GroupsActions.leavePttHomeGroupFailure('Leave active group for user failed'));
    }
    // Comes after the server's consent and before the store: if the engine throws, the group stays
    // among the home groups and on the record.
    yield* call(KVPTT.leaveGroup, { groupsToUnsubscribe: [groupId] });
    yield* put(GroupsActions.leavePttHomeGroupSuccess(leaveHomeGroup));
    const groups = presence.groups.filter(id => id !== groupId);
    yield* put(AssociateActions.presenceDataUpdate({ ...presence, groups }));
    logger.info('User successfully left group', { groupId });
  } catch (error) {
    yield* put(GroupsActions.leavePttHomeGroupFailure(String(error)));
    reportFailure('Unable to leave group', error);
  }
}

/**
 * Does the engine's part of a join, for newly posted groups as well as for the home groups that
 * `subscribeToActiveGroups` sends when the line is back.
 */
function* switchPttGroupsSubscription(action: Action<'switchPttGroupsSubscriptionRequest'>) {
  const { groupsToSubscribe, isNewGroups } = action;
  try {
    yield* call(KVPTT.joinGroup, { groupsToSubscribe, joiningNewGroups: isNewGroups });
    yield* put(GroupsActions.switchPttGroupsSubscriptionSuccess(groupsToSubscribe));
    logger.info(`User joined new groups ${groupsToSubscribe.join(',')}`);
    logEvent(FirebaseEvents.PTT_GROUP_SUBSCRIPTION_CHANGED, {
      groupToSubscribeSuccessFor: groupsToSubscribe,
    });
  } catch (error) {
    const text = `${error} for ${JSON.stringify(groupsToSubscribe)} failed`;
    yield* put(GroupsActions.switchPttGroupsSubscriptionFailure(text));
    logger.error(text, describeError(error));
    logNonFatal(new Error(text));
  }
}

/** The home groups are those of the store's list that the presence record names. */
function* loadActiveGroups() {
  yield* waitForPresenceData();
  // A failed load ends the wait too. The list is then still empty, and the saga stops below
  // without a post.
  if (!(yield* select(GroupsSelectors.getGroupsList)).length)
    yield* take([GroupsTypes.PTT_GROUPS_SUCCESS, GroupsTypes.PTT_GROUPS_FAILURE]);

  // Asked for a second time because the record may have changed while the list was on its way.
  const joined = (yield* waitForPresenceData()).groups;
  const homeGroups = yield* select(GroupsSelectors.getPttHomeGroups);
  // With 1, 2 and 3 in the list, 2 and 3 on the record and 3 already a home group, only 2 is
  // posted.
  const groups = (yield* select(GroupsSelectors.getGroupsList)).filter(
    ({ groupId }) => joined.includes(groupId) && !isGroupInList(homeGroups, groupId),
  );
  if (!groups.length) return;
  // The first home groups are subscribed together. The assistant may have joined one before the list came.
  const isSubscribed = homeGroups.length > 0 && (yield* select(SpeechSelectors.isPTTAvailable));
  // The last argument skips the subscription. It is left to `subscribeToActiveGroups` unless there
  // are home groups and the line is up; then that saga may have had its turn, and the post must
  // subscribe the late groups itself.
  yield* put(GroupsActions.postPttHomeGroups(groups, false, !isSubscribed));
}

function* subscribeToActiveGroups() {
  // The line can be up before any home group is known. The store is looked at again after each
  // post, until there is one.
  while (!(yield* select(GroupsSelectors.getPttHomeGroups)).length)
    yield* take(GroupsTypes.POST_PTT_HOME_GROUP_SUCCESS);
  const homeGroups = yield* select(GroupsSelectors.getPttHomeGroups);
  yield* put(GroupsActions.switchPttGroupsSubscriptionRequest(idsOf(homeGroups), false));
}

function* checkSelectedGroups() {
  // The picker can only be left by joining.
  const canJoin = (yield* select(GroupsSelectors.getJoinableGroups)).length > 0;
  if (canJoin && (yield* select(AssociateSelectors.needsGroup))) navigate('PttJoinGroupDialog');
}

/**
 * A newer list request replaces the running one. A further `subscribeToActiveGroups` is dropped
 * while one still waits, or both would subscribe the same groups.
 */
export const groupWatchers = () => [
  takeLatest(GroupsActions.pttGroupsRequest, untilStopped(getPttGroups)),
  // Every one: the server carries out a join or leave also when a second follows before its answer.
  takeEvery(GroupsActions.postPttHomeGroups, untilStopped(postPttHomeGroup)),
  takeEvery(GroupsActions.leavePttHomeGroups, untilStopped(leavePttHomeGroup)),
  takeLatest(GroupsActions.switchPttGroupsSubscriptionRequest, untilStopped(switchPttGroupsSubscription)),
  takeLatest(GroupsActions.loadActiveGroups, untilStopped(loadActiveGroups)),
  takeLeading(GroupsActions.subscribeToActiveGroups, untilStopped(subscribeToActiveGroups)),
  takeLatest(GroupsActions.checkSelectedGroups, checkSelectedGroups),
];
