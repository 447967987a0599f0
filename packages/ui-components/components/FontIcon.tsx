/*
 * Draws a glyph of the icon font as text, looked up by name in the font's table of codes. With
 * `onPress` the glyph sits inside a `PressArea`, which then carries the label and test id; without
 * it they go on the text itself.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import glyphCodes from '../iconFont/glyphCodes.json';
import { PressArea } from './PressArea';

export type GlyphName = keyof typeof glyphCodes;

export interface FontIconProps {
  /** Menus take names from a server; one that the font lacks is rendered as "rectangles". */
  readonly name: GlyphName | (string & {});
  readonly size?: number;
  readonly color?: string;
  readonly style?: StyleProp<TextStyle>;
  readonly onPress?: () => void;
  readonly testID?: string;
  /** Without a label or `onPress` a glyph is decoration, which screen readers pass over. */
  readonly accessibilityLabel?: string;
  readonly accessible?: boolean;
}

/**
 * A map finds the table's own entries only. Indexing the object with a server's name such as
 * "constructor" would yield an inherited function instead of a code.
 */
const codes = new Map(Object.entries(glyphCodes));

export function FontIcon({ name, size = 24, color, style, onPress, ...marks }: FontIconProps) {
  const glyph = String.fromCodePoint(codes.get(name) ?? glyphCodes.rectangles);
  const textStyle = [styles.glyph, { fontSize: size, color }, style];

  // The name serves as the label until a caller's own, spread after it, replaces it.
  if (onPress) {
    return (
      <PressArea hitSlop={12} onPress={onPress} accessibilityLabel={name} {...marks}>
        <Text aria-hidden allowFontScaling={false} style={textStyle}>
          {glyph}
        </Text>
      </PressArea>
    );
  }
  const meaning = marks.accessibilityLabel ? ({ role: 'img' } as const) : { 'aria-hidden': true };
  return (
    <Text allowFontScaling={false} style={textStyle} {...meaning} {...marks}>
      {glyph}
    </Text>
  );
}

const styles = StyleSheet.create({
  glyph: { fontFamily: 'icomoon', fontWeight: 'normal', fontStyle: 'normal', userSelect: 'none' },
});
