/*
 * Shows a warning icon with a message, and a retry link when there is something to retry. It keeps
 * no state, so the owner must replace the card once a retry succeeds or is under way.
 */
import { FontIcon } from '@velmora/ui-components';
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { StyleSheet, Text, View } from 'react-native';
import { TEXTS } from '../constants/texts';
import { Colors } from './Colors';
import { regular } from './typography';

/**
 * Leaving out `retry` removes the link altogether.
 */
interface ErrorCardProps {
  readonly isCircleWarning?: boolean;
  readonly errorMessage?: string;
  readonly testID?: string;
  readonly retry?: () => void;
}

/**
 * `testID` marks the message text and not the card around it.
 */
export function ErrorCard({
  isCircleWarning,
  errorMessage = TEXTS.ERROR_MESSAGE_CARD,
  testID = 'error-card',
  retry,
}: ErrorCardProps) {
  return (
    <View style={styles.card}>
      <FontIcon
        testID="iteminfo-warning-icon"
        name={isCircleWarning ? 'warning-circle' : 'warning1'}
        size={25}
        color={Colors.greyText}
      />
      <Text testID={testID} style={styles.message}>
        {errorMessage}
      </Text>
      {retry && (
        <LinkButton testID="error-card-retry" onPress={() => retry()}>
          {TEXTS.TRY_AGAIN}
        </LinkButton>
      )}
    </View>
  );
}

/**
 * `flexGrow` lets the card fill the free space, which centres its content there.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, paddingVertical: 16 },
  message: { ...regular(16, 24, Colors.darkText), textAlign: 'center' },
});
