import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTexts } from '../texts';
import { metrics } from '../theme';
import { ErrorBanner } from './banners';

interface LoadFailureProps {
  /** A general one by default. */
  readonly text?: string;
  readonly onRetry: () => unknown;
  readonly style?: StyleProp<ViewStyle>;
}

export function LoadFailure({ text, onRetry, style }: LoadFailureProps) {
  const t = useTexts();
  return (
    <View style={[styles.column, style]}>
      <ErrorBanner errorText={text ?? t('general.error')} />
      <LinkButton style={styles.link} hitSlop={metrics.margins.medium} onPress={() => void onRetry()}>
        {t('buttons.tryAgain')}
      </LinkButton>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: metrics.margins.medium },
  link: { alignSelf: 'flex-start' },
});
