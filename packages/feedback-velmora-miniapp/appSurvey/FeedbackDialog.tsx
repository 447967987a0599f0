/*
 * Draws a modal card with a picture, a title, a description and one main button. It holds no
 * state: the caller decides through `visible` whether it shows, and hears of presses through two
 * callbacks. The close button, a press on the backdrop and the modal's own close request all end
 * in `onClose`, so besides the main button there is a single way out.
 */
import { CenterModal, PrimaryButton, Subheader, shadowMedium, Title } from '@velmora/xnr-shared-components';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '../components/CloseButton';
import surveyIllustration from '../images/survey-illustration.png';
import { useTexts } from '../texts';
import { colors } from '../theme';

interface FeedbackDialogProps {
  readonly visible: boolean;
  readonly primaryButtonPress: () => void;
  readonly onClose: () => void;
}

export function FeedbackDialog({ visible, primaryButtonPress, onClose }: FeedbackDialogProps) {
  const t = useTexts();
  return (
    <CenterModal visible={visible} onBackdropPress={onClose} onRequestClose={onClose} style={styles.card}>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <Image source={surveyIllustration} style={styles.picture} />
        <Title accessibilityRole="header">{t('feedbackDialog.title')}</Title>
        <Subheader style={styles.description}>{t('feedbackDialog.description')}</Subheader>
        <PrimaryButton
          testID="feedbackDialogPrimaryButton"
          style={styles.button}
          onPress={primaryButtonPress}
        >
          {t('feedbackDialog.button')}
        </PrimaryButton>
      </ScrollView>
      <View style={styles.close}>
        <CloseButton testID="feedbackDialogCloseButton" onPress={onClose} />
      </View>
    </CenterModal>
  );
}

/**
 * The close button is positioned absolutely, outside the scroll view, so it stays put while the
 * content scrolls. The top padding of 44 in `content` keeps the picture from starting underneath
 * it.
 */
const styles = StyleSheet.create({
  card: { ...shadowMedium, width: '80%', padding: 0 },
  content: { gap: 8, padding: 20, paddingTop: 44 },
  close: { position: 'absolute', top: 4, right: 4 },
  picture: { width: 179, height: 182, alignSelf: 'center', marginBottom: 8 },
  description: { color: colors.description },
  button: { alignSelf: 'flex-end', marginTop: 12 },
});
