/*
 * Tells the user in the middle of the screen that there is no survey, with a button that calls
 * `onRetry`.
 */
import { Headline, SecondaryButton } from '@velmora/xnr-shared-components';
import { StyleSheet } from 'react-native';
import { Centered } from '../components/Centered';
import { useTexts } from '../texts';

interface SurveyUnavailableProps {
  /**
   * The result type is `unknown` so that a reload returning a promise fits as well; nothing here
   * waits for it.
   */
  readonly onRetry: () => unknown;
  readonly testID: string;
}

export function SurveyUnavailable({ onRetry, testID }: SurveyUnavailableProps) {
  const t = useTexts();
  return (
    <Centered>
      <Headline testID={testID} style={styles.headline}>
        {t('feedbackAsusSurveyScreen.headline')}
      </Headline>
      <SecondaryButton onPress={onRetry}>{t('common.tryAgain')}</SecondaryButton>
    </Centered>
  );
}

const styles = StyleSheet.create({
  headline: { textAlign: 'center' },
});
