/*
 * Starts and stops live conversations through KVPTT, opens the talk dialog and records talks that
 * come in. A request action leads to a KVPTT call, whose outcome goes to the store as a success or
 * failure action. Analytics for started, opened and received talks hang on those actions, so they
 * are logged whichever workflow dispatched them. Incoming talks have no request action: they enter
 * through `handleConversationReceived`.
 */
import type { ActionOf } from '@velmora/global-store';
import { call, put, select, takeEvery, takeLatest } from '@velmora/global-store/effects';
import { describeError } from '@velmora/logger';
import { KVPTT } from '@velmora/platform/walkieTalkie';
import { navigate } from '@velmora/shared-navigation';
import { ConversationInitTypes, NotificationCategories } from '../shared/constants';
import { conversationEqualsNotification, conversationWith } from '../shared/conversations';
import { findAssociateByBaseUserId, getStoreGroup } from '../shared/people';
import { FirebaseEvents, logEvent, logger, logNonFatal } from '../shared/reporting';
import type { PttGroup, ReceivedTalk } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import { ConversationActions, ConversationSelectors, type Recipient } from '../state/conversations';
import { GroupsSelectors } from '../state/groups';
import { NotificationActions } from '../state/notifications';
import { untilStopped } from './untilStopped';

type Action<Name extends keyof typeof ConversationActions> = ActionOf<Pick<typeof ConversationActions, Name>>;
type Target = PttGroup | readonly string[];

/** The group, or the people's ids without their suffix. */
function transformRecipients(recipients: readonly Recipient[]): Target {
  // `jdoe.s100` gives `jdoe`, while a group gives nothing and so leaves the list shorter than the
  // recipients.
  const userIds = recipients.flatMap(one => ('userId' in one ? (one.userId.split('.')[0] ?? []) : []));
  // Equal lengths mean that all recipients are people. Otherwise the first one is taken as the
  // group, so a group has to come first and whatever follows it is ignored.
  return userIds.length === recipients.length ? userIds : (recipients[0] as PttGroup);
}

/**
 * `in` works on the array of ids as well: it has no `groupId` property, so it is told apart
 * without a separate marker.
 */
const determineIfIsGroupModel = (target: Target): target is PttGroup => 'groupId' in target;

function openTalkTo(target: Target) {
  if (!determineIfIsGroupModel(target)) return KVPTT.startConversation(target);
  // Tested before the general case, because a store group has a `groupId` too and would otherwise
  // be started as an ordinary group.
  if (target.isStoreGroup) return KVPTT.startStoreConversation();
  return KVPTT.startGroupConversation({ groupId: target.groupId });
}

function* startConversation({ recipients }: Action<'startConversationRequest'>) {
  const target = transformRecipients(recipients);
  try {
    yield* call(openTalkTo, target);
    // Carries the transformed target, not the original recipients. `onPTTStarted` relies on that
    // to tell a store, a group and individuals apart.
    yield* put(ConversationActions.startConversationSuccess(target, determineIfIsGroupModel(target)));
  } catch (error) {
    yield* put(ConversationActions.startConversationFailure(String(error)));
    logEvent(FirebaseEvents.PTT_CONV_FAILURE);
    logger.error('Conversation initialization failed!', { target, ...describeError(error) });
    logNonFatal(error);
  }
}

function* stopConversation() {
  try {
    yield* call(KVPTT.stopConversation);
    yield* put(ConversationActions.stopConversationSuccess());
  } catch (error) {
    yield* put(ConversationActions.stopConversationFailure(String(error)));
  }
}

const STARTED_EVENTS = {
  store: FirebaseEvents.PTT_STORE_CONV_STARTED,
  group: FirebaseEvents.PTT_GROUP_CONV_STARTED,
  individual: FirebaseEvents.PTT_INDIV_CONV_STARTED,
};

function onPTTStarted({ recipients }: Action<'startConversationSuccess'>) {
  const group = determineIfIsGroupModel(recipients) ? recipients : undefined;
  const kind = group ? (group.isStoreGroup ? 'store' : 'group') : 'individual';
  logEvent(STARTED_EVENTS[kind]);
  logger.info(`Beginning ${kind} conversation`, { recipients });
}

function* openConversation({ entity }: Action<'openConversation'>) {
  // Set before navigating, so that the dialog finds its conversation. The same action also
  // triggers the event for the opened dialog.
  yield* put(ConversationActions.setCurrentConversation(conversationWith(entity)));
  navigate('PttTalkDialog', { group: entity.group, associate: entity.associate });
}

function onPTTConversationDialogOpened({ conversation }: Action<'setCurrentConversation'>) {
  // The action also clears the conversation, and then nothing was opened.
  if (conversation) logEvent(FirebaseEvents.PTT_CONV_DIALOG_OPENED, { from: conversation.initType });
}

/** A recent call, and a notice for the floating button unless the talk's dialog is open. */
function* addNotification({ userId, groupId, isStore }: ReceivedTalk) {
  const associate = findAssociateByBaseUserId(userId, yield* select(AssociateSelectors.getAssociates));
  // A caller who is not among the loaded associates leaves neither a recent call nor a notice.
  if (!associate) return;
  const groups = yield* select(GroupsSelectors.getGroupsList);
  // A talk without a group has an undefined id, which becomes `NaN` and equals no group, so
  // `groupInfo` stays undefined and the talk counts as one between two people.
  const groupInfo = isStore ? getStoreGroup(groups) : groups.find(group => group.groupId === Number(groupId));
  // Whole seconds: 5,999 milliseconds become 5.
  const timestamp = Math.floor(Date.now() / 1000);

  const recentCall = { associateUserId: associate.userId, groupId: groupInfo?.groupId, timestamp };
  // Added before the dialog check, so a talk that is heard in its open dialog still appears among
  // the recent calls.
  yield* put(ConversationActions.addRecentConversation(recentCall));

  const conversation = { initType: ConversationInitTypes.inAppNotification, associate, groupInfo };
  const notice = { conversation, category: NotificationCategories.ptt, key: '', timestamp };
  if (conversationEqualsNotification(yield* select(ConversationSelectors.getCurrentConversation), notice))
    return;
  yield* put(NotificationActions.addNotification(notice));
  yield* put(NotificationActions.setIncomingNotification(notice));
}

/**
 * The store learns of the talk first, so it counts as received even when `addNotification` ends
 * early for an unknown caller.
 */
export function* handleConversationReceived(talk: ReceivedTalk) {
  yield* put(ConversationActions.receivedConversation(talk));
  yield* put(ConversationActions.setConversingAssocInGroup(talk));
  yield* addNotification(talk);
}

/**
 * Start and stop end with the walkie-talkie, so a late answer from KVPTT no longer reaches a store
 * that was reset. The received event is logged here for each such action.
 */
export const talkWatchers = () => [
  takeLatest(ConversationActions.startConversationRequest, untilStopped(startConversation)),
  takeLatest(ConversationActions.stopConversationRequest, untilStopped(stopConversation)),
  takeLatest(ConversationActions.openConversation, openConversation),
  takeEvery(ConversationActions.startConversationSuccess, onPTTStarted),
  takeEvery(ConversationActions.setCurrentConversation, onPTTConversationDialogOpened),
  takeEvery(ConversationActions.receivedConversation, () => logEvent(FirebaseEvents.PTT_RECEIVED)),
];
