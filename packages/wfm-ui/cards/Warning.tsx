/*
 * Lays out a warning with its icon and an optional retry link, and gives all three the colour
 * `roles.warningText`. The icon and the link are handed to `MessageWarning` as props, and the
 * message becomes its child. The icon shows unless `noIcon` is set, while the link exists only
 * when a `retry` callback is given.
 */
import { WarningIcon } from '@velmora/xnr-shared-components/icons';
import { MessageWarning } from '@velmora/xnr-shared-components/messaging';
import { Touchable } from '@velmora/xnr-shared-components/Touchable';
import { Body } from '@velmora/xnr-shared-components/typography';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { roles } from '../palette';
import { useTranslationsAndDate } from '../translations';

interface Props {
  readonly children: string;
  /** Adds a "Retry" link. */
  readonly retry?: () => void;
  /**
   * Goes to the touchable around the link, so it has no effect without `retry`.
   */
  readonly retryTestID?: string;
  readonly noIcon?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

export function Warning({ children, retry, retryTestID, noIcon, style }: Props) {
  const { t } = useTranslationsAndDate();
  return (
    <MessageWarning
      style={style}
      icon={noIcon ? undefined : <WarningIcon size={16} color={roles.warningText} style={styles.icon} />}
      action={
        retry && (
          <Touchable testID={retryTestID} hitSlop={12} style={styles.retry} onPress={() => retry()}>
            <Body style={[styles.text, styles.link]}>{t('roster.retry')}</Body>
          </Touchable>
        )
      }
    >
      <Body style={styles.text}>{children}</Body>
    </MessageWarning>
  );
}

const styles = StyleSheet.create({
  icon: { top: 2 },
  text: { color: roles.warningText },
  retry: { marginLeft: 8 },
  link: { textDecorationLine: 'underline' },
});
