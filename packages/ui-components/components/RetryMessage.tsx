/*
 * Shows a warning with an icon, a message and an underlined retry link. A press calls `onRetry`
 * without the press event. The other view props go to the outer strip, where they can replace even
 * its alert role, while `style` is merged with the strip's own.
 */
import { WarningIcon } from '@velmora/xnr-shared-components/icons';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Body } from '@velmora/xnr-shared-components/typography';
import { StyleSheet, View, type ViewProps } from 'react-native';

interface RetryMessageProps extends ViewProps {
  readonly message: string;
  readonly retryText: string;
  /**
   * Without it the link is still shown, but a press does nothing.
   */
  readonly onRetry?: () => void;
}

const BROWN = '#662b0d';

/** The warning strip of a card that could not load. It wraps to fit half a small screen. */
export function RetryMessage({ message, retryText, onRetry, style, ...others }: RetryMessageProps) {
  return (
    <View role="alert" {...others} style={[styles.strip, style]}>
      <WarningIcon size={16} color={BROWN} style={styles.icon} />
      <View style={styles.words}>
        <Body style={styles.text}>{message}</Body>
        <Touchable hitSlop={14} pressedStyle={styles.pressed} onPress={() => onRetry?.()}>
          <Body style={[styles.text, styles.link]}>{retryText}</Body>
        </Touchable>
      </View>
    </View>
  );
}

/**
 * The left border is 4 wide because a side's own width wins over `borderWidth`.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    gap: 6,
    padding: 8,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderRadius: 4,
    borderColor: '#ffe190',
    backgroundColor: '#fff9e9',
  },
  icon: { marginTop: 2 },
  words: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  text: { flexShrink: 1, color: BROWN },
  link: { textDecorationLine: 'underline' },
  pressed: { opacity: 0.5 },
});
