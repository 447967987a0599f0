/*
 * Lays out the text and buttons beneath an onboarding picture, for the welcome screen as well as
 * the cards. It keeps no state: the parent passes translated texts and handlers, and the presence
 * of the second handler alone decides whether the video link appears.
 */
import { ColorScale, LinkButton, PrimaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet, View } from 'react-native';
import { ScaledText, TitleText } from '../components/ScaledText';
import { useTexts } from '../texts';

interface Props {
  readonly title: string;
  readonly message: string;
  /**
   * Serves as the test ID of the main button, not as its text.
   */
  readonly buttonKey: string;
  readonly buttonText: string;
  readonly buttonHandler: () => void;
  /** Given on the last card, which links to the training video. */
  readonly lastButtonHandler?: () => void;
  /**
   * Colours title and message alike. Left out, the message turns gray and the title keeps its own
   * default.
   */
  readonly textColor?: string;
}

export function OnBoardingContent({
  title,
  message,
  buttonKey,
  buttonText,
  buttonHandler,
  lastButtonHandler,
  textColor,
}: Props) {
  const t = useTexts();
  return (
    <View style={styles.column}>
      <TitleText size={20} color={textColor}>
        {title}
      </TitleText>
      <ScaledText size={16} centered color={textColor ?? ColorScale.gray[140]} style={styles.message}>
        {message}
      </ScaledText>
      <PrimaryButton block testID={buttonKey} onPress={buttonHandler}>
        {buttonText}
      </PrimaryButton>
      {lastButtonHandler && (
        <LinkButton style={styles.link} onPress={lastButtonHandler}>
          {t('watchTrainingVideo')}
        </LinkButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12, padding: 24 },
  // As tall as the longest message, so that "Next" stays under the thumb.
  message: { minHeight: 120 },
  link: { alignSelf: 'center' },
});
