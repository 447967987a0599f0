/*
 * Draws a progress ring with the percentage in its middle and an optional label under it. Radius
 * and ring width come from the theme, and Ring does the drawing. Ring takes a share from 0 to 1,
 * so the per cent value is divided by 100 on the way. The text shows the value as it was given,
 * while the value for screen readers is rounded and clamped by useProgressRole.
 */
import { View, type ViewProps } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import { Body } from '../typography/TypographyText';
import { Ring, type RingProps } from './Ring';
import { composed } from './theme';
import { useProgressRole } from './useProgressRole';

export interface CircularProgressIndicatorProps
  extends ViewProps,
    Pick<RingProps, 'color' | 'origin' | 'fillDirection'> {
  /** Per cent, as a number or a number text. */
  readonly value: number | string;
  readonly label?: string;
}

export function CircularProgressIndicator({
  value,
  label,
  color,
  origin,
  fillDirection,
  style,
  ...others
}: CircularProgressIndicatorProps) {
  const theme = useTheme(composed, 'indicator.circular');
  const role = useProgressRole(Number(value), label);
  const radius = theme.part<number>('static.radius') ?? 0;
  const indicator = theme.part('default.indicator');
  // The view is as large as the ring: a theme radius of 38 gives 76 by 76. A caller's style comes
  // later and can change this box, but not the ring inside it.
  const circle = { width: 2 * radius, height: 2 * radius, borderRadius: radius };
  return (
    <View {...role} {...others} style={[theme.part('default.container'), circle, style]}>
      <Ring
        radius={radius}
        ringWidth={theme.part<number>('static.ringWidth') ?? 0}
        share={Number(value) / 100}
        color={color ?? indicator?.color}
        track={indicator?.backgroundColor}
        inside={theme.part('default.innerCircle')?.backgroundColor}
        origin={origin}
        fillDirection={fillDirection}
      />
      <Body maxFontSizeMultiplier={LARGEST_TEXT} style={theme.part('default.text')}>{`${value}%`}</Body>
      {label ? (
        <Body maxFontSizeMultiplier={LARGEST_TEXT} style={theme.part('default.label')}>
          {label}
        </Body>
      ) : null}
    </View>
  );
}

// The ring does not grow with the text.
const LARGEST_TEXT = 1.2;
