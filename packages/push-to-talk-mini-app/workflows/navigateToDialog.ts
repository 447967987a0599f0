import { put, select, take } from '@velmora/global-store/effects';
import { navigate } from '@velmora/shared-navigation';
import { ConversationInitTypes } from '../shared/constants';
import { findAssociateByBaseUserId, getAssociatesInGroup } from '../shared/people';
import { logger } from '../shared/reporting';
import { AssociateSelectors, AssociateTypes } from '../state/associates';
import { ConversationActions } from '../state/conversations';
import { isOffTheClock } from '../state/coreState';
import { GroupsSelectors, GroupsTypes } from '../state/groups';
import { enableGroupsFlag } from '../state/remoteConfig';

const initType = ConversationInitTypes.pushNotification;

/** Off the clock there is no roster to wait for: nothing should open by itself when the next shift begins. */
export function* waitForRoster() {
  if (!(yield* select(AssociateSelectors.isRosterLoaded)) && !(yield* select(isOffTheClock)))
    yield* take(AssociateTypes.ASSOCIATE_LIST_SUCCESS);
  return yield* select(AssociateSelectors.getAssociates);
}

function* getSenderFromGroups(senderId: string) {
  const areComing = (yield* select(enableGroupsFlag)) && !(yield* select(isOffTheClock));
  if (areComing && !(yield* select(GroupsSelectors.getGroupsList)).length)
    yield* take(GroupsTypes.PTT_GROUPS_SUCCESS);
  return (yield* select(GroupsSelectors.getGroupsList)).find(({ groupId }) => groupId === Number(senderId));
}

/** Opens the talk dialog for the sender of a push or a link: a colleague's user id, or a group's number. */
export function* navigateToDialog(senderId: string) {
  const roster = yield* waitForRoster();
  const associate = findAssociateByBaseUserId(senderId, roster);
  if (associate) {
    yield* put(ConversationActions.setCurrentConversation({ associate, initType }));
    return navigate('PttTalkDialog', { associate });
  }

  const groupInfo = yield* getSenderFromGroups(senderId);
  if (!groupInfo) return logger.warn('Deeplink sender not recognized', { sender: senderId });
  yield* put(ConversationActions.setCurrentConversation({ groupInfo, initType }));
  const clockedCount = getAssociatesInGroup(roster, groupInfo).length;
  navigate('PttTalkDialog', { group: { ...groupInfo, clockedCount } });
}
