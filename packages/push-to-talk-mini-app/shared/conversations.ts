/*
 * Builds the conversation for a person or a group, and decides whether a received talk or a
 * notification belongs to a given one. A conversation built here holds either a group or an
 * associate, and the comparisons rely on which of the two is there.
 */
import { ConversationInitTypes } from './constants';
import { sameUser } from './people';
import type { PttConversation, PttGroup, PttTalkNotification, ReceivedTalk, TalkTarget } from './types';

/**
 * The `groupId` that marks a received talk as being between two people.
 */
const ONE_TO_ONE = -1;

/**
 * The group wins when a target holds both.
 */
export const conversationWith = ({ associate, group }: TalkTarget): PttConversation =>
  group
    ? { groupInfo: group, initType: `${ConversationInitTypes.groupPtt}-${group.groupName ?? ''}` }
    : { associate, initType: ConversationInitTypes.peopleList };

/**
 * The store group is matched by the talk's `isStore` flag, and its id is ignored.
 */
export const sameGroup = (group: PttGroup, talk: ReceivedTalk) =>
  group.isStoreGroup ? talk.isStore : group.groupId === talk.groupId;

/** Whether the talk that was received last belongs to the conversation that is open. */
export function isMatchingConversation(state: {
  readonly currentConversation: PttConversation | null;
  readonly conversingAssocInGroup: ReceivedTalk | null;
}) {
  const { currentConversation: open, conversingAssocInGroup: talk } = state;
  if (!open || !talk) return false;
  if (talk.groupId === ONE_TO_ONE && !talk.isStore && open.associate) return sameUser(open.associate, talk);
  return !!open.groupInfo && sameGroup(open.groupInfo, talk);
}

export function conversationEqualsNotification(
  conversation: PttConversation | null | undefined,
  notification: PttTalkNotification | undefined,
) {
  const other = notification?.conversation;
  if (!conversation || !other) return false;
  // With a group on one side only, its id is compared with undefined, so a group does not match a
  // person.
  if (conversation.groupInfo || other.groupInfo)
    return conversation.groupInfo?.groupId === other.groupInfo?.groupId;
  return !!conversation.associate && conversation.associate.userId === other.associate?.userId;
}
