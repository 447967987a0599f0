/*
 * Shows a bar with a warning sign, a message and a link, or nothing while it is not visible. A
 * press only calls the action, so it is up to the parent to take the bar away.
 */
import { LinkButton } from '@velmora/xnr-shared-components/buttons';
import { WarningIcon } from '@velmora/xnr-shared-components/icons';
import { Caption } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../palette';

interface Props {
  readonly visible: boolean;
  readonly message: string;
  readonly actionTitle: string;
  /**
   * Without it the link is still shown, but a press does nothing.
   */
  readonly action?: () => void;
}

export function MessageBanner({ visible, message, actionTitle, action }: Props) {
  if (!visible) return null;
  return (
    <View style={styles.bar}>
      <WarningIcon size={16} />
      <Caption style={styles.message}>{message}</Caption>
      <LinkButton small hitSlop={12} testID="linkButtonMessageBanner" onPress={() => action?.()}>
        <Caption>{actionTitle}</Caption>
      </LinkButton>
    </View>
  );
}

/**
 * A long message wraps within the free width, and the bar grows beyond its least height.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: Colors.GlimmetYellow,
  },
  message: { flex: 1 },
});
