/*
 * Puts the store-wide question on a screen of its own: yes goes back and then opens the talk with
 * the group from the route, while closing only goes back.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { openGroupTalk } from '../people/talkTo';
import type { ScreenProps } from '../shared/routes';
import type { PttGroup } from '../shared/types';
import { JoinGroupDialog } from './JoinGroupDialog';

/**
 * Used when the route carries no group. Being a store group, it keeps the dialog from falling back
 * to the picker.
 */
const NOBODY = { groupId: 0, groupName: '', isStoreGroup: true };

/** Asks before a talk that the whole store will hear. */
export function StoreConfirmationScreen({ route }: ScreenProps<{ readonly group?: PttGroup }>) {
  const navigation = useNavigation();
  const group = route.params?.group;
  return (
    <JoinGroupDialog
      visible={useIsFocused()}
      confirmJoinGroup={group ?? NOBODY}
      pttToGroup={group && openGroupTalk}
      notifyDialogHidden={navigation.goBack}
    />
  );
}
