/*
 * Shows a card in the side menu while the store says that an update is available, with a button
 * that starts the download.
 */
import { getUpdateChecksState, useSelector } from '@velmora/global-store';
import { SecondaryButton } from '@velmora/xnr-shared-components/buttons';
import { ColorScale } from '@velmora/xnr-shared-components/theme';
import { Body, Subheader2 } from '@velmora/xnr-shared-components/typography';
import { Image, StyleSheet, View } from 'react-native';
import AppIcon from '../../images/png/beta-app-icon.png';
import { useTexts } from '../../texts';
import { downloadUpdate } from '../../updates';

export function UpdateSideMenu() {
  const t = useTexts();
  // Before the slice exists, the empty object leaves `updateAvailable` undefined, and no card
  // appears.
  const { updateAvailable, updateInfo } = useSelector(getUpdateChecksState) ?? {};
  if (!updateAvailable) return null;

  // `updateInfo` is handed on unchecked: with an empty object `downloadUpdate` answers by an
  // alert. The icon is hidden from screen readers, as the texts beside it carry the message.
  return (
    <View style={styles.card}>
      <View style={styles.news}>
        <Image source={AppIcon} style={styles.icon} aria-hidden />
        <View style={styles.texts}>
          <Subheader2>{t('updates.newVersionAvailable')}</Subheader2>
          <Body>{t('updates.addedFeaturesAndEnhancements')}</Body>
        </View>
      </View>
      <SecondaryButton
        testID="updateNowButton"
        style={styles.button}
        onPress={() => downloadUpdate(updateInfo)}
      >
        {t('updates.updateNow')}
      </SecondaryButton>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    margin: 16,
    padding: 16,
    gap: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ColorScale.gray['20'],
  },
  news: { flexDirection: 'row', gap: 12 },
  icon: { width: 48, height: 48 },
  texts: { flex: 1 },
  button: { alignSelf: 'flex-end' },
});
