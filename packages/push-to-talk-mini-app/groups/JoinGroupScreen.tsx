import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useDispatch, useSelector } from '@velmora/global-store';
import { CheckboxItem, MessageError } from '@velmora/xnr-shared-components';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { DialogModal, DialogText } from '../components/DialogModal';
import { GroupsActions, GroupsSelectors } from '../state/groups';
import { OnboardingActions } from '../state/onboarding';
import { useTexts } from '../texts';
import { bySortOrder } from './formatGroupsListData';

/** The first choice of groups. It can only be left by joining, as long as there is a group to join. */
export function JoinGroupScreen() {
  const t = useTexts();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const offered = [...useSelector(GroupsSelectors.getJoinableGroups)].sort(bySortOrder);
  const [ticked, setTicked] = useState<Readonly<Record<number, boolean>>>({});
  const [showsError, setShowsError] = useState(false);

  function tick(groupId: number, value: boolean) {
    setShowsError(false);
    setTicked({ ...ticked, [groupId]: value });
  }

  function join() {
    const chosen = offered.filter(({ groupId }) => ticked[groupId]);
    if (!chosen[0]) return setShowsError(true);
    // Before the join, whose outcome takes it away again.
    dispatch(GroupsActions.addGroupIdCurrentAction(chosen[0].groupId));
    dispatch(GroupsActions.postPttHomeGroups(chosen, true));
    dispatch(OnboardingActions.setOnboardingDisplayedStorage());
    navigation.goBack();
  }

  return (
    <DialogModal
      visible={useIsFocused()}
      headerText={t('groups.header')}
      hasXClose={!offered.length}
      onRequestClose={offered.length ? undefined : navigation.goBack}
      buttons={[{ text: t('groups.join'), onPress: join }]}
    >
      <DialogText>{t('groups.canChange')}</DialogText>
      {showsError && <MessageError style={styles.error}>{t('groups.error')}</MessageError>}
      {offered.map(({ groupId, groupName }) => (
        <CheckboxItem
          key={groupId}
          label={groupName}
          value={ticked[groupId]}
          onChange={value => tick(groupId, value)}
          style={styles.choice}
        />
      ))}
    </DialogModal>
  );
}

const styles = StyleSheet.create({ error: { marginTop: 8 }, choice: { paddingHorizontal: 0 } });
