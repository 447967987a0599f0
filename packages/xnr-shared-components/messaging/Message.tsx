/*
 * Shows a boxed message with an optional icon before its text and an optional control after it.
 * Two views are nested: the outer one carries the thick bar at the left, the inner one the thin
 * border and the row of contents. Unlike in Alert, nothing here closes the message.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { themedIcon } from '../icons/themedIcon';
import { useTheme } from '../theme/ThemeProvider';
import { Body } from '../typography/TypographyText';
import { composed } from './theme';

export interface MessageProps extends ViewProps {
  /**
   * The theme has no changes for 'info', so it looks like the theme's default.
   */
  readonly type?: 'info' | 'error' | 'warning' | 'success';
  readonly icon?: ReactElement;
  /** A control at the right of the text, such as a retry link. */
  readonly action?: ReactElement;
}

export function Message({ type = 'info', icon, action, style, children, ...others }: MessageProps) {
  const theme = useTheme(composed, 'messaging', 'message', type);
  return (
    <View
      accessibilityLiveRegion="polite"
      {...others}
      style={[theme.part('container'), style, styles.column]}
    >
      <View style={theme.part('containerInner')}>
        {themedIcon(icon, theme.part('icon'))}
        <Body style={theme.part('text')}>{children}</Body>
        {action}
      </View>
    </View>
  );
}

/**
 * The type is only a preset: one among the caller's props comes later and wins.
 */
export const MessageError = (props: MessageProps) => <Message type="error" {...props} />;
export const MessageWarning = (props: MessageProps) => <Message type="warning" {...props} />;
export const MessageSuccess = (props: MessageProps) => <Message type="success" {...props} />;

// A caller's style places the message; the box inside always fills it.
const styles = StyleSheet.create({ column: { flexDirection: 'column', alignItems: 'stretch' } });
