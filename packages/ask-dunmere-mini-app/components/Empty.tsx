/*
 * Shows a spinner, a failure text with an optional retry button, or the message for an empty list.
 * `fetching` outranks the rest, so during a retry the old error and its button give way to the
 * spinner.
 */
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors, layout, Metrics } from '../theme';
import { Text } from './Text';
import { TextButton } from './TextButton';

interface Props {
  readonly fetching?: boolean;
  readonly fetchingError?: unknown;
  readonly emptyMsg?: string;
  readonly errorMsg?: string;
  /** Offered after a failure. */
  readonly onRetry?: () => void;
  readonly style?: StyleProp<ViewStyle>;
}

/** Stands in for a list that is loading, has failed or holds nothing. */
export function Empty({ fetching, fetchingError, emptyMsg, errorMsg, onRetry, style }: Props) {
  // A truthy error selects `errorMsg` even when that is missing, so a failure is not passed off as
  // an empty list. The retry button does not depend on the text and can stand alone.
  const text = fetchingError ? errorMsg : emptyMsg;
  return (
    <View style={[layout.centered, styles.empty, style]}>
      {fetching ? <Spinner small color={Colors.gray74} /> : null}
      {!fetching && text ? (
        <Text color={Colors.gray6b} align="center">
          {text}
        </Text>
      ) : null}
      {!fetching && fetchingError && onRetry ? <TextButton onPress={onRetry}>Try again</TextButton> : null}
    </View>
  );
}

const styles = StyleSheet.create({ empty: { padding: Metrics.margins.xxlarge, gap: Metrics.margins.large } });
