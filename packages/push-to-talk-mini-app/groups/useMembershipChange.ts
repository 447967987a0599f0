import { useNavigation } from '@react-navigation/native';
import { type GlobalState, getStore, latestOnly, useDispatch } from '@velmora/global-store';
import { useState } from 'react';
import { isGroupInList } from '../shared/people';
import type { PttGroup } from '../shared/types';
import { GroupsActions, GroupsSelectors } from '../state/groups';

export type Outcome = 'joined' | 'joinFailed' | 'left' | 'leaveFailed';

export const OUTCOME_TEXTS = {
  joined: 'common.joinedGroup',
  joinFailed: 'common.errorJoining',
  left: 'groupPreviewScreen.leftGroup',
  leaveFailed: 'groupPreviewScreen.errorLeaving',
} as const;

function findOutcome(state: GlobalState, { groupId }: PttGroup, isJoin: boolean): Outcome | undefined {
  // A flag of success may be that of another group, pressed a moment before.
  const isMember = isGroupInList(GroupsSelectors.getPttHomeGroups(state), groupId);
  if (isJoin) {
    if (isMember) return 'joined';
    return GroupsSelectors.postPttHomeGroupFailure(state) ? 'joinFailed' : undefined;
  }
  if (!isMember && GroupsSelectors.leavePttHomeGroupSuccess(state)) return 'left';
  return GroupsSelectors.leavePttHomeGroupFailure(state) ? 'leaveFailed' : undefined;
}

/** Joins and leaves on the server, and tells once how the latest change went, also when its screen has closed. */
export function useMembershipChange(onOutcome: (outcome: Outcome, group: PttGroup) => void) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const [startChange] = useState(latestOnly);

  function change(group: PttGroup, isJoin: boolean) {
    const { isLatest } = startChange();
    dispatch(GroupsActions.addGroupIdCurrentAction(group.groupId));
    dispatch(
      isJoin ? GroupsActions.postPttHomeGroups([group], true) : GroupsActions.leavePttHomeGroups(group),
    );

    const { getState, subscribe } = getStore();
    function tell() {
      const outcome = isLatest() ? findOutcome(getState(), group, isJoin) : undefined;
      if (!outcome && isLatest()) return;
      stop();
      // Whoever has gone on reads of a failure above all screens.
      const isToldElsewhere = outcome !== 'joined' && outcome !== 'left' && !navigation.isFocused();
      if (outcome && !isToldElsewhere) onOutcome(outcome, group);
    }
    const stop = subscribe(tell);
    tell();
  }

  return { join: (group: PttGroup) => change(group, true), leave: (group: PttGroup) => change(group, false) };
}
