/*
 * Turns a weight and a slant into font properties and builds the type scale from them at import. A
 * weight may be a name or a number text; `weights` reduces it to one name, from which `getFont`
 * makes an Android family name or, elsewhere, a numeric weight. `textStyle` adds size and line
 * height.
 */
import type { TextStyle } from 'react-native';
import { capitalize, isAndroid } from '../theme/values';

/**
 * The keys also name the body tokens in the typography theme. A name added here needs an entry in
 * `weights` too, or `getFont` returns undefined and that token keeps the regular face.
 */
export const weightValues = {
  thin: '100',
  light: '300',
  regular: '400',
  normal: '400',
  medium: '500',
  bold: '700',
  black: '900',
} as const;

/**
 * Each value must be a key of `weightValues`, because `getFont` looks it up there.
 */
export const weights = {
  thin: 'thin',
  light: 'light',
  regular: 'regular',
  normal: 'regular',
  medium: 'medium',
  bold: 'bold',
  black: 'black',
  '100': 'thin',
  '300': 'light',
  '400': 'regular',
  '500': 'medium',
  '700': 'bold',
  '900': 'black',
} as const;

export type Weight = keyof typeof weights;

export type Font = Pick<TextStyle, 'fontFamily' | 'fontWeight' | 'fontStyle'>;

/**
 * `Object.hasOwn` keeps out inherited names such as `toString`, which `in` would accept.
 */
export const isWeight = (value: unknown): value is Weight =>
  typeof value === 'string' && Object.hasOwn(weights, value);

/**
 * `getFont('700', true)` gives the family `Tarnel-BoldItalic` on Android; elsewhere it gives
 * `Tarnel` with weight 700 and style italic. An unknown weight gives undefined, which callers can
 * spread without effect.
 */
export function getFont(weight = 'regular', italic = false): Font | undefined {
  if (!isWeight(weight)) return undefined;
  const name = weights[weight];
  // Android knows each weight and slant as a family of its own.
  if (isAndroid) return { fontFamily: `Tarnel-${capitalize(name)}${italic ? 'Italic' : ''}` };
  return { fontFamily: 'Tarnel', fontWeight: weightValues[name], fontStyle: italic ? 'italic' : 'normal' };
}

export const textStyle = (
  fontSize: number,
  lineHeight: number,
  weight: Weight = 'regular',
  italic = false,
) => ({
  ...getFont(weight, italic),
  fontSize,
  lineHeight,
});

export type TypeStyle = ReturnType<typeof textStyle>;

/**
 * The `text` names become token names in the typography theme. `body` has no slanted entry here
 * because that theme builds an upright and a slanted style for each weight.
 */
export const typeScale = {
  price: {
    small: textStyle(16, 20, 'bold'),
    medium: textStyle(18, 24, 'bold'),
    large: textStyle(24, 32, 'bold'),
    smallItalic: textStyle(16, 20, 'bold', true),
    mediumItalic: textStyle(18, 24, 'bold', true),
    largeItalic: textStyle(24, 32, 'bold', true),
  },
  text: {
    display: textStyle(28, 40, 'bold'),
    displayItalic: textStyle(28, 40, 'bold', true),
    display2: textStyle(24, 36, 'bold'),
    display2Italic: textStyle(24, 36, 'bold', true),
    headline: textStyle(18, 24, 'bold'),
    headlineItalic: textStyle(24, 32, 'bold', true),
    title: textStyle(20, 28, 'bold'),
    titleItalic: textStyle(20, 28, 'bold', true),
    title2: textStyle(18, 24),
    title2Italic: textStyle(18, 24, 'regular', true),
    title3: textStyle(18, 24, 'bold'),
    title3Italic: textStyle(18, 24, 'bold', true),
    subheader: textStyle(16, 20),
    subheaderItalic: textStyle(16, 20, 'regular', true),
    subheader2: textStyle(16, 20, 'bold'),
    subheader2Italic: textStyle(16, 20, 'bold', true),
    body: textStyle(14, 20),
    body2: textStyle(14, 20, 'bold'),
    body2Italic: textStyle(14, 20, 'bold', true),
    caption: textStyle(12, 16),
    captionItalic: textStyle(12, 16, 'regular', true),
    caption2: textStyle(12, 12, 'bold'),
    caption2Italic: textStyle(12, 12, 'bold', true),
  },
  button: textStyle(16, 24, 'bold'),
  input: {
    label: textStyle(12, 16),
    field: textStyle(16, 24),
    error: textStyle(12, 16),
    toggle: textStyle(12, 16),
  },
};
