import { useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { useEffect, useEffectEvent, useState } from 'react';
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

/**
 * Joins and leaves on the server, and tells once how it went, unless the person has gone on. Changes from elsewhere are
 * not reported.
 */
export function useMembershipChange(onOutcome: (outcome: Outcome, group: PttGroup) => void) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const [pending, setPending] = useState<{ readonly group: PttGroup; readonly isJoin: boolean }>();

  const outcome = useSelector((state): Outcome | undefined => {
    if (!pending) return undefined;
    // A flag of success may be that of another group, pressed a moment before.
    const isMember = isGroupInList(GroupsSelectors.getPttHomeGroups(state), pending.group.groupId);
    if (pending.isJoin) {
      if (isMember) return 'joined';
      return GroupsSelectors.postPttHomeGroupFailure(state) ? 'joinFailed' : undefined;
    }
    if (!isMember && GroupsSelectors.leavePttHomeGroupSuccess(state)) return 'left';
    return GroupsSelectors.leavePttHomeGroupFailure(state) ? 'leaveFailed' : undefined;
  });

  const report = useEffectEvent(onOutcome);
  useEffect(() => {
    if (!pending || !outcome) return;
    setPending(undefined);
    if (navigation.isFocused()) report(outcome, pending.group);
  }, [pending, outcome, navigation]);

  function change(group: PttGroup, isJoin: boolean) {
    dispatch(GroupsActions.addGroupIdCurrentAction(group.groupId));
    dispatch(
      isJoin ? GroupsActions.postPttHomeGroups([group], true) : GroupsActions.leavePttHomeGroups(group),
    );
    setPending({ group, isJoin });
  }

  return { join: (group: PttGroup) => change(group, true), leave: (group: PttGroup) => change(group, false) };
}
