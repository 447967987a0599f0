/*
 * Shows a failure message with a retry button, in the user's language. The caller supplies the
 * retry itself; this component only chooses between the general text and the one that names the
 * metric.
 */
import { RetryMessage } from '@velmora/ui-components/retryMessage';
import { StyleSheet } from 'react-native';
import { useTexts } from '../texts';

interface ErrorComponentProps {
  readonly retryCallback: () => unknown;
  /** Then the message names what failed. A single card's title does that already. */
  readonly isAllMetricsFailing?: boolean;
  readonly metricName?: string;
  readonly testID?: string;
}

export function ErrorComponent({
  retryCallback,
  isAllMetricsFailing,
  metricName,
  testID,
}: ErrorComponentProps) {
  const t = useTexts();
  // `metricName` has an effect only together with `isAllMetricsFailing`; the short message ignores
  // it.
  const message = isAllMetricsFailing
    ? t('errorComponent.allMetricsFailErrorMessage', { metricName })
    : t('errorComponent.errorMessage');
  return (
    <RetryMessage
      testID={testID}
      style={styles.strip}
      message={message}
      retryText={t('errorComponent.retry')}
      onRetry={retryCallback}
    />
  );
}

const styles = StyleSheet.create({ strip: { marginTop: 8 } });
