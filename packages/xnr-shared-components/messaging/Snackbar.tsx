import type { ReactNode } from 'react';
import { useEffect } from 'react';
import { AccessibilityInfo, type Insets, Platform, View, type ViewProps } from 'react-native';
import { LinkButton, type LinkButtonProps } from '../buttons/buttons';
import { useTheme } from '../theme/ThemeProvider';
import { Body } from '../typography/TypographyText';
import { composed } from './theme';

export interface SnackbarAction extends Omit<LinkButtonProps, 'children'> {
  readonly caption: ReactNode;
}

export interface SnackbarProps extends ViewProps {
  readonly button?: SnackbarAction | false | null;
}

const ONE_LINE = { numberOfLines: 1 };

/** Shows for as long as its owner renders it. */
export function Snackbar({ button, style, children, ...others }: SnackbarProps) {
  const theme = useTheme(composed, 'messaging.snackbar.static');
  const { caption, ...action } = button || { caption: null };

  // Live regions speak on Android and in browsers only. On iOS the bar would be gone before a finger finds it.
  useEffect(() => {
    if (Platform.OS === 'ios' && typeof children === 'string')
      AccessibilityInfo.announceForAccessibility(children);
  }, [children]);

  return (
    <View accessibilityLiveRegion="polite" {...others} style={[theme.part('container'), style]}>
      <Body style={theme.part('text')}>{children}</Body>
      {button ? (
        <LinkButton
          white
          small
          {...action}
          style={theme.part('button')}
          textProps={ONE_LINE}
          hitSlop={theme.part<Insets>('hitSlop')}
        >
          {caption}
        </LinkButton>
      ) : null}
    </View>
  );
}
