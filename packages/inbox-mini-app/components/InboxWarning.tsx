/*
 * Shows a warning with a link below it that lets the user act on the problem. The general form
 * takes its text and action from the caller, and a second component fills it in for notifications
 * that are turned off.
 */
import { FontIcon } from '@velmora/ui-components';
import { Body, MessageWarning, Touchable } from '@velmora/xnr-shared-components';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { logger } from '../services/reporting';

const BROWN = '#662b0d';

interface InboxWarningProps {
  readonly msg: string;
  readonly linkText: string;
  /**
   * Called without the press event, so a function with optional parameters never gets the event as
   * its first argument. The result is ignored.
   */
  readonly onPressLink: () => unknown;
  readonly testID?: string;
}

export function InboxWarning({ msg, linkText, onPressLink, testID }: InboxWarningProps) {
  return (
    <View testID={testID} style={styles.warning}>
      <MessageWarning icon={<FontIcon name="warning" size={16} color={BROWN} />}>
        <Body style={styles.message}>{msg}</Body>
      </MessageWarning>
      <Touchable hitSlop={12} style={styles.link} pressedStyle={styles.pressed} onPress={() => onPressLink()}>
        <Body style={styles.linkText}>{linkText}</Body>
      </Touchable>
    </View>
  );
}

/**
 * Reuses the warning with fixed texts and leaves the action to the caller, so it keeps no
 * permission state. It logs once for each mount.
 */
export function NotificationPermissionView({ onTurnOn }: { readonly onTurnOn: () => unknown }) {
  useEffect(() => logger.debug('Notification Permission Denied screen Loaded', {}), []);
  return (
    <InboxWarning
      msg="You need to turn on notifications for some features of your Inbox to work."
      linkText="Update device settings"
      onPressLink={onTurnOn}
    />
  );
}

const styles = StyleSheet.create({
  warning: { gap: 8, marginBottom: 16 },
  message: { color: BROWN },
  link: { alignSelf: 'flex-start' },
  linkText: { textDecorationLine: 'underline' },
  pressed: { opacity: 0.5 },
});
