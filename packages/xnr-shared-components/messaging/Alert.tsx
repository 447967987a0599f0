/*
 * Shows a coloured bar with an optional icon, a text and a close button. The type picks the
 * colours from the theme. The bar keeps no state of its own: a press on the button only calls
 * onDismiss, and the alert stays until its owner stops rendering it. As a polite live region, it
 * is read out without cutting off other speech.
 */
import type { ReactElement } from 'react';
import { View, type ViewProps } from 'react-native';
import { CloseIcon } from '../icons/icons';
import { themedIcon } from '../icons/themedIcon';
import { useTexts } from '../texts';
import { useTheme } from '../theme/ThemeProvider';
import { Touchable } from '../touch/Touchable';
import { Body } from '../typography/TypographyText';
import { composed } from './theme';

export interface AlertProps extends ViewProps {
  readonly type?: 'default' | 'info' | 'info2' | 'info3' | 'error';
  readonly icon?: ReactElement;
  readonly onDismiss?: () => void;
}

/**
 * Makes the small button easier to hit. At the right it reaches only 4, which is the button's
 * margin there, so the reach ends at the bar's edge.
 */
const CLOSE_REACH = { top: 10, bottom: 10, left: 16, right: 4 };

export function Alert({ type = 'default', icon, onDismiss, style, children, ...others }: AlertProps) {
  const t = useTexts();
  const theme = useTheme(composed, 'messaging', 'alert', type);
  return (
    <View accessibilityLiveRegion="polite" {...others} style={[theme.part('container'), style]}>
      {themedIcon(icon, theme.part('icon'))}
      <Body style={theme.part('text')}>{children}</Body>
      <Touchable
        accessibilityLabel={t('dismissAlert')}
        hitSlop={CLOSE_REACH}
        style={theme.part('closeContainer')}
        pressedStyle={{ backgroundColor: theme.part<string>('underlayColor') }}
        onPress={() => onDismiss?.()}
      >
        <CloseIcon style={theme.part('close')} />
      </Touchable>
    </View>
  );
}

/**
 * The type stands before the spread props, so a type passed by the caller prevails here and in the
 * variants below.
 */
export const AlertInfo = (props: AlertProps) => <Alert type="info" {...props} />;
export const AlertInfo2 = (props: AlertProps) => <Alert type="info2" {...props} />;
export const AlertInfo3 = (props: AlertProps) => <Alert type="info3" {...props} />;
export const AlertError = (props: AlertProps) => <Alert type="error" {...props} />;
