/*
 * Shows a header that can be pressed and, while expanded, the content below it. It holds no state:
 * a press hands the opposite of `expanded` to the owner, and nothing changes until the owner
 * passes that back.
 */
import type { ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { ChevronDownIcon, ChevronUpIcon } from '../icons/icons';
import { useTheme } from '../theme/ThemeProvider';
import { Touchable } from '../touch/Touchable';
import { Body } from '../typography/TypographyText';
import { Divider } from './Divider';
import { Fade } from './Fade';
import { composed } from './theme';

export interface CollapseProps extends ViewProps {
  readonly title?: ReactNode;
  readonly subtitle?: ReactNode;
  readonly expanded?: boolean;
  /**
   * Gets the state that is asked for, so a press on a collapsed one passes true. Without it a
   * press has no effect.
   */
  readonly onToggle?: (expanded: boolean) => void;
  readonly dividerTop?: boolean;
  readonly dividerBottom?: boolean;
}

/**
 * The content is mounted only while expanded. It fades in, but collapsing removes it at once
 * together with its `Fade`, and state kept inside it is lost.
 */
export function Collapse({
  title,
  subtitle,
  expanded = false,
  onToggle,
  dividerTop,
  dividerBottom,
  children,
  ...others
}: CollapseProps) {
  const theme = useTheme(composed, 'layout.collapse');
  return (
    <View {...others}>
      {dividerTop ? <Divider block /> : null}
      <Touchable
        aria-expanded={expanded}
        style={theme.part('default.header')}
        pressedStyle={theme.part('pressed.header')}
        onPress={() => onToggle?.(!expanded)}
      >
        <View style={theme.part('default.titles')}>
          {title ? <Body style={theme.part('default.title')}>{title}</Body> : null}
          {subtitle ? <Body style={theme.part('default.subtitle')}>{subtitle}</Body> : null}
        </View>
        {expanded ? <ChevronUpIcon size={24} /> : <ChevronDownIcon size={24} />}
      </Touchable>
      {expanded ? <Fade style={theme.part('default.content')}>{children}</Fade> : null}
      {dividerBottom ? <Divider block /> : null}
    </View>
  );
}
