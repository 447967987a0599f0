/*
 * Provides two rows about the state of the menu: one while it loads and one for an error, with an
 * optional retry. Both take their texts from the caller and hold no state.
 */
import { Spinner } from '@velmora/xnr-shared-components/indicators';
import { MessageWarning } from '@velmora/xnr-shared-components/messaging';
import { StyleSheet, Text, View } from 'react-native';
import { FontIcon } from '../../components/FontIcon';
import { TextLink } from '../../components/TextLink';
import { rowStyles } from './styles';

/**
 * Shared by the icon and the retry link, so the two match.
 */
const WARNING_TEXT = '#662b0d';

/**
 * The `status` role lets a screen reader announce the text without moving the focus to it.
 */
export function LoadingItem({ text }: { readonly text: string }) {
  return (
    <View role="status" style={rowStyles.row}>
      <Spinner small />
      <Text style={rowStyles.title}>{text}</Text>
    </View>
  );
}

interface ErrorItemProps {
  readonly text: string;
  readonly retryText: string;
  readonly onRetry?: () => void;
}

/**
 * Without `onRetry` the warning appears with no link, and `retryText` goes unused.
 */
export function ErrorItem({ text, retryText, onRetry }: ErrorItemProps) {
  return (
    <View style={styles.item}>
      <MessageWarning
        icon={<FontIcon name="warning" size={16} color={WARNING_TEXT} />}
        action={
          onRetry && (
            <TextLink style={styles.retry} textStyle={styles.retryText} onPress={onRetry} testID="RetryBtn">
              {retryText}
            </TextLink>
          )
        }
      >
        {text}
      </MessageWarning>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { paddingHorizontal: 16, paddingTop: 16 },
  retry: { alignSelf: 'center', marginLeft: 'auto', paddingLeft: 12 },
  retryText: { color: WARNING_TEXT },
});
