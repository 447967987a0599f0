/*
 * Shows the news of a version on a card in the middle of the screen. The content comes from the
 * route parameters, not from the store. The button and the restriction note share one close
 * function, which leaves the screen and reports the check for news as complete.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useDispatch } from '@velmora/global-store';
import { PrimaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../images';
import { useTexts } from '../../texts';
import { NewsList } from '../components/NewsList';
import { RestrictionNote } from '../components/RestrictionNote';
import { ScrollingText } from '../components/ScrollingText';
import { WhastNewActionCreators } from '../whatsNewActions';
import type { WhatsNewRoutes } from '../whatsNewContent';

export function WhatsNewModal() {
  const t = useTexts();
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const content = useRoute<RouteProp<WhatsNewRoutes, 'WhatsNewModal'>>().params ?? {};

  // Goes back before reporting: if the completion led to another screen first, `goBack` could
  // remove that one instead of this.
  function close() {
    navigation.goBack();
    dispatch(WhastNewActionCreators.checkWhatsNewComplete());
  }

  return (
    <View style={styles.screen}>
      <View style={styles.card}>
        <ScrollingText>
          <NewsList content={content} heading={t('whatsNew.modalTitle')} />
        </ScrollingText>
        {content.restrictions && <RestrictionNote restrictions={content.restrictions} onPress={close} />}
        <PrimaryButton testID="GotItButton" block onPress={close}>
          {t('whatsNew.modalButton')}
        </PrimaryButton>
      </View>
    </View>
  );
}

/**
 * The card takes at most 90% of the height. Long news then shrinks and scrolls inside it, while
 * the note and the button keep their place.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  card: {
    width: '100%',
    maxWidth: 420,
    maxHeight: '90%',
    gap: 16,
    padding: 24,
    borderRadius: 8,
    backgroundColor: Colors.white,
  },
});
