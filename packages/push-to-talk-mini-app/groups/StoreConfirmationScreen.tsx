import { useIsFocused, useNavigation } from '@react-navigation/native';
import { DialogModal, DialogText } from '../components/DialogModal';
import { openGroupTalk } from '../people/talkTo';
import type { ScreenProps } from '../shared/routes';
import type { PttGroup } from '../shared/types';
import { useTexts } from '../texts';

/** Asks before a talk that the whole store will hear. */
export function StoreConfirmationScreen({ route }: ScreenProps<{ readonly group?: PttGroup }>) {
  const t = useTexts();
  const navigation = useNavigation();
  const group = route.params?.group;

  function confirm() {
    navigation.goBack();
    if (group) openGroupTalk(group);
  }

  return (
    <DialogModal
      visible={useIsFocused()}
      headerText={t('groups.confirmStore', { groupName: group?.groupName ?? '' })}
      hasXClose
      onRequestClose={navigation.goBack}
      buttons={[{ text: t('common.yes'), onPress: confirm }]}
    >
      <DialogText>{t('groups.talkToAll')}</DialogText>
    </DialogModal>
  );
}
