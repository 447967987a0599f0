/*
 * Renders its children as text in a small themed box; the two exported badges differ only in the
 * variant they look up under flags.badges.
 */
import { View, type ViewProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { Body } from '../typography/TypographyText';
import { composed } from './theme';

function Badge({ variant, style, children, ...others }: ViewProps & { readonly variant: string }) {
  const theme = useTheme(composed, 'flags.badges', variant);
  return (
    <View {...others} style={[theme.part('container'), style]}>
      <Body style={theme.part('text')}>{children}</Body>
    </View>
  );
}

/**
 * The variant comes after the spread, so that passed props cannot replace it.
 */
export const AvailabilityBadge = (props: ViewProps) => <Badge {...props} variant="availability" />;
export const InformationalBadge = (props: ViewProps) => <Badge {...props} variant="informational" />;
