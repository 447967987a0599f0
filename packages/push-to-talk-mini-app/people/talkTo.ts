import { getStore } from '@velmora/global-store';
import { navigate } from '@velmora/shared-navigation';
import type { PttAssociate, PttGroup } from '../shared/types';
import { ConversationActions } from '../state/conversations';

// Plain functions, so that the rows that are handed them never see a change.

export const talkToAssociate = (associate: PttAssociate) =>
  void getStore().dispatch(ConversationActions.openConversation({ associate }));

export const openGroupTalk = (group: PttGroup) =>
  void getStore().dispatch(ConversationActions.openConversation({ group }));

/** A talk to the whole store is confirmed first. */
export function talkToGroup(group: PttGroup) {
  if (group.isStoreGroup) navigate('PttStoreConfirmation', { group });
  else openGroupTalk(group);
}
