/*
 * Shows the update held in the store as a dialog, with release notes in the current language and a
 * button that starts the download. Downloading leaves the dialog open; closing it clears the
 * prompt flag and completes the update check.
 */
import { useDispatch, useSelector } from '@velmora/global-store';
import { entriesOf } from '@velmora/platform/http';
import { getValueForLanguage, useLanguage } from '@velmora/texts';
import { Body, CenterModal, PrimaryButton, Title, Touchable } from '@velmora/xnr-shared-components';
import { Image, StyleSheet, View } from 'react-native';
import { Colors, Icon, Images } from '../images';
import { useTexts } from '../texts';
import { BulletLine } from '../whatsNew/components/BulletLine';
import { ScrollingText } from '../whatsNew/components/ScrollingText';
import { downloadUpdate } from './downloadUpdate';
import { getUpdateInfo, UpdateCheckActionCreators } from './updateCheckState';

export function UpdatePrompt() {
  const t = useTexts();
  const language = useLanguage();
  const dispatch = useDispatch();
  const update = useSelector(getUpdateInfo);

  // A version may come without notes. The empty object then lets the title and the button fall
  // back to the app's own texts, and leaves out the description and the bullets.
  const notes = update.releaseNotes ?? {};
  const description = getValueForLanguage(notes.description, language);
  // The bullets lie directly under the language code, beside `title`, `description` and `button`:
  // for 'en-US' this reads `notes['en-US']`, for example `['Faster clocking']`. Hence the cast.
  const bullets = entriesOf(notes[language] as readonly string[] | undefined);

  function close() {
    // Hiding the close button is not enough for a forced update, because the modal's own close
    // request ends up here too.
    if (update.forceUpdate) return;
    dispatch(UpdateCheckActionCreators.setPrompt(false));
    // The saga that opened the prompt has left the check unfinished, so it must be completed here.
    dispatch(UpdateCheckActionCreators.checkForUpdatesComplete());
  }

  return (
    <CenterModal backdropColor={Colors.primaryNavyBlue} onRequestClose={close} style={styles.card}>
      <ScrollingText>
        <View style={styles.notes}>
          <Image source={Images.ForceUpdate} resizeMode="contain" style={styles.illustration} />
          <Title role="heading">
            {getValueForLanguage(notes.title, language) || t('updates.timeToUpdateApp')}
          </Title>
          {description ? <Body>{description}</Body> : null}
          {bullets.map(text => (
            <BulletLine key={text} text={text} spaces={3} />
          ))}
        </View>
      </ScrollingText>
      {!update.forceUpdate && (
        <Touchable
          testID="closeDialogButton"
          aria-label={t('permissions.skipButton')}
          onPress={close}
          style={styles.close}
        >
          <Icon name="Close" size={20} />
        </Touchable>
      )}
      <View style={styles.actions}>
        <PrimaryButton testID="downloadButton" onPress={() => downloadUpdate(update)}>
          {getValueForLanguage(notes.button, language) || t('updates.updateNow')}
        </PrimaryButton>
      </View>
    </CenterModal>
  );
}

const styles = StyleSheet.create({
  card: { maxWidth: 420, maxHeight: '90%', padding: 0 },
  notes: { gap: 8, padding: 24, paddingBottom: 0 },
  illustration: { width: '100%', height: 160, marginTop: 16, marginBottom: 8 },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
  },
  actions: { alignItems: 'flex-end', padding: 24 },
});
