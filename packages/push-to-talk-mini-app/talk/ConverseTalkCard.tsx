/*
 * Offers a talk with the associate or group that an answer names, and with autoOpen carries the
 * request out by itself. An associate takes precedence over a group. A group to be left is acted
 * on but draws nothing.
 */
import { getStore, useSelector } from '@velmora/global-store';
import { useEffect, useEffectEvent, useRef } from 'react';
import { GroupAction, GroupRow } from '../groups/GroupRow';
import { AssociateRow } from '../people/AssociateRow';
import { openGroupTalk, talkToAssociate } from '../people/talkTo';
import { findAssociateByBaseUserId, formatUserId, isGroupInList, withClockedCount } from '../shared/people';
import type { ConverseTalkCardProps, PttGroup } from '../shared/types';
import { AssociateSelectors } from '../state/associates';
import { GroupsActions, GroupsSelectors } from '../state/groups';

/** The join lasts for this session only: the server is not told. */
function joinAndTalk(group: PttGroup) {
  const { dispatch, getState } = getStore();
  // The store group and groups already among the home groups need no join. The talk opens in
  // either case.
  const isHeard =
    group.isStoreGroup || isGroupInList(GroupsSelectors.getPttHomeGroups(getState()), group.groupId);
  if (!isHeard) dispatch(GroupsActions.postPttHomeGroups([group], false));
  openGroupTalk(group);
}

/** The body of the assistant's answer to "talk to …" and "leave …". */
export function ConverseTalkCard({ associate: named, group, autoOpen, isLeaveGroup }: ConverseTalkCardProps) {
  // Serves twice: to replace the named associate by the present entry, and to count who is clocked
  // in for the group's row.
  const roster = useSelector(AssociateSelectors.getAssociates);
  // An answer stays in the chat for long, and the roster knows the presence of now.
  const associate =
    named &&
    (findAssociateByBaseUserId(named.userId, roster) ?? {
      ...named,
      userId: formatUserId(named.userId) ?? '',
    });

  // Survives re-renders, so autoOpen turning true a second time does not act again. The effect
  // event reads the latest associate and group, which is why the effect depends on autoOpen alone.
  const hasActed = useRef(false);
  const act = useEffectEvent(() => {
    if (hasActed.current) return;
    hasActed.current = true;
    if (associate) talkToAssociate(associate);
    else if (group && isLeaveGroup) getStore().dispatch(GroupsActions.leavePttHomeGroups(group));
    else if (group) joinAndTalk(group);
  });
  useEffect(() => {
    if (autoOpen) act();
  }, [autoOpen]);

  if (associate) return <AssociateRow associateData={associate} noBorders onTalk={talkToAssociate} />;
  if (!group || isLeaveGroup) return null;
  return (
    <GroupRow group={withClockedCount(group, roster)} noBorders>
      <GroupAction group={group} onTalk={openGroupTalk} onJoin={joinAndTalk} />
    </GroupRow>
  );
}
