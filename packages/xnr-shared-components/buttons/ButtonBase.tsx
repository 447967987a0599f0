/*
 * Lays out and animates a button for whatever theme node it is given. `usePress` supplies a
 * progress value while a press is being shown, and `look` turns it into styles for face, label,
 * icon and spinner. Without progress the styles come straight from the theme's current state.
 * `Tint` carries animated colours into icon elements. While loading, icon and label turn invisible
 * but keep their room, so the button does not change its size.
 */
import { Component, cloneElement, type ReactElement, type ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextProps, type TextStyle, View } from 'react-native';
import type { IconProps } from '../icons/ImageIcon';
import type { ThemeNode } from '../theme/lookup';
import { interpolateStyles, mergeStyles, type PartStyle } from '../theme/styles';
import { isWeb } from '../theme/values';
import { Touchable, type TouchableProps } from '../touch/Touchable';
import { usePress } from './usePress';

export interface ButtonBaseProps extends Omit<TouchableProps, 'pressedStyle'> {
  /** The theme node of one variant. */
  readonly theme: ThemeNode;
  readonly block?: boolean;
  readonly selected?: boolean;
  readonly icon?: ReactElement;
  readonly iconNoMargin?: boolean;
  readonly iconRight?: boolean;
  readonly textProps?: TextProps;
  readonly loading?: boolean;
  readonly loadingIndicator?: ReactElement;
  readonly allowPressWhileLoading?: boolean;
}

// A class, because an animation needs an instance to hold on to, and re-renders one that is no native view.
class Tint extends Component<{ readonly style?: StyleProp<PartStyle>; readonly element: ReactElement }> {
  render(): ReactNode {
    // Icons take their colour as a property, not as a style. It is passed only if there is one,
    // because cloning with an undefined `color` would wipe out the icon's own.
    const { color, ...style } = StyleSheet.flatten(this.props.style) ?? {};
    return cloneElement(this.props.element as ReactElement<IconProps>, color ? { style, color } : { style });
  }
}

const AnimatedTint = Animated.createAnimatedComponent(Tint);

/**
 * The theme's height is the least: a fixed one would cut off large text and second lines. The theme centres a label
 * by a line as tall as the button, which would tear a wrapped one apart, so padding does that here.
 */
function labelHeightOf(
  { height, fontSize = 0, lineHeight: tallLine = 0 }: TextStyle = {},
  own?: TextStyle,
): TextStyle {
  // With font size 16, height 40 and a theme line of 40, the line becomes 20 and the padding (40 -
  // 20) / 2 = 10 above and below: one line still fills 40, and a second one makes the button grow.
  const lineHeight = Math.ceil(fontSize * 1.25);
  const least = { height: 'auto', minHeight: height } as const;
  // A line height from the caller is left alone, and so is a theme line that is already normal:
  // for font size 16 that means up to 28.
  if (own?.lineHeight || !fontSize || tallLine <= fontSize * 1.75) return least;
  return { ...least, lineHeight, paddingVertical: (tallLine - lineHeight) / 2 };
}

export function ButtonBase({
  theme,
  block,
  selected,
  disabled,
  icon,
  iconNoMargin,
  iconRight,
  textProps,
  loading,
  loadingIndicator,
  allowPressWhileLoading,
  onPress,
  onPressIn,
  onPressOut,
  style,
  children,
  ...others
}: ButtonBaseProps) {
  const { progress, pressIn, pressOut } = usePress(Boolean(disabled));
  // A theme without a `selected` part draws a selected button like any other, though
  // `accessibilityState` still tells of the selection.
  const showsSelection = selected && theme.part('selected');
  const resting = showsSelection ? 'selected' : 'default';
  const state = disabled ? 'disabled' : resting;

  // The fade runs between the resting and the pressed look, never from the disabled one. The
  // interpolated values are spread last so that they replace the fixed ones.
  const look = (part: string) => {
    if (!progress) return theme.part(state, part);
    const pressed = theme.part(showsSelection ? 'selectedpressed' : 'pressed', part);
    const { cleaned, interpolated } = interpolateStyles(progress, theme.part(resting, part), pressed);
    return { ...cleaned, ...interpolated };
  };

  const hidden = loading && styles.hidden;
  const iconGap = !iconNoMargin && (iconRight ? styles.gapBefore : styles.gapAfter);
  const shownIcon = icon ? (
    <View style={[styles.icon, iconGap, hidden]}>
      <AnimatedTint element={icon} style={look('image')} />
    </View>
  ) : null;
  // Measured from the resting state, and placed after `look('text')` in the style list: otherwise
  // the theme's fixed height would come back.
  const labelHeight = labelHeightOf(theme.part(resting, 'text'), StyleSheet.flatten(textProps?.style));

  // `others` is spread before `disabled`, `style` and the press handlers, so a caller can change
  // the accessibility properties but not bypass the checks below.
  return (
    <Touchable
      accessibilityState={disabled ? { disabled } : { selected }}
      aria-busy={loading}
      {...(isWeb && others.accessibilityRole !== 'radio' && { 'aria-pressed': selected })}
      {...others}
      disabled={disabled}
      style={mergeStyles(styles.touchArea, style)}
      onPress={event => {
        // A loading button is not disabled, so it still receives touches; this check is what drops
        // a second press.
        if (!disabled && (!loading || allowPressWhileLoading)) onPress?.(event);
      }}
      onPressIn={event => {
        pressIn();
        onPressIn?.(event);
      }}
      onPressOut={event => {
        pressOut();
        onPressOut?.(event);
      }}
    >
      <Animated.View style={[styles.face, block && styles.grow, look('face')]}>
        {iconRight ? null : shownIcon}
        {children === undefined ? null : (
          <Animated.Text
            {...textProps}
            style={[styles.label, block && styles.grow, look('text'), labelHeight, textProps?.style, hidden]}
          >
            {children}
          </Animated.Text>
        )}
        {iconRight ? shownIcon : null}
        {loading && loadingIndicator ? (
          <View style={[theme.part(state, 'spinnerContainer'), styles.acrossFace]}>
            <AnimatedTint element={loadingIndicator} style={look('spinner')} />
          </View>
        ) : null}
      </Animated.View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  touchArea: { flexDirection: 'row', justifyContent: 'center', overflow: 'visible' },
  face: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  grow: { flexGrow: 1 },
  label: { flexShrink: 1 },
  hidden: { opacity: 0 },
  icon: { alignSelf: 'center' },
  gapBefore: { marginLeft: 7 },
  gapAfter: { marginRight: 7 },
  // Browser and phones disagree on whether an absolute box's full width takes in the face's inset.
  acrossFace: { left: 0, right: 0, width: 'auto' },
});
