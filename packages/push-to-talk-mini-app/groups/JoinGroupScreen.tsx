/*
 * Shows the group picker as a screen that is visible while focused and goes back when done. The
 * choice is posted as one list, and its first group, the lowest by sort order, is recorded as the
 * current one.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import type { PttGroup } from '../shared/types';
import { GroupsActions, GroupsSelectors } from '../state/groups';
import { OnboardingActions } from '../state/onboarding';
import { JoinGroupDialog } from './JoinGroupDialog';

/** The first choice of groups. */
export function JoinGroupScreen() {
  const dispatch = useDispatch();
  const navigation = useNavigation();

  function join(chosen: readonly PttGroup[]) {
    // Before the join, whose outcome takes it away again.
    if (chosen[0]) dispatch(GroupsActions.addGroupIdCurrentAction(chosen[0].groupId));
    dispatch(GroupsActions.postPttHomeGroups(chosen, true));
    // Dispatched straight after the request without awaiting its outcome, so a failed join does
    // not hold it up.
    dispatch(OnboardingActions.setOnboardingDisplayedStorage());
  }

  return (
    <JoinGroupDialog
      visible={useIsFocused()}
      customGroups={useSelector(GroupsSelectors.getJoinableGroups)}
      postPttHomeGroup={join}
      notifyDialogHidden={navigation.goBack}
    />
  );
}
