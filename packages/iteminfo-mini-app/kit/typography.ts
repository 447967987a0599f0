/*
 * Makes text styles from a weight's font, a size, an optional line height and a colour that
 * defaults to black text.
 */
import { getFont } from '@velmora/xnr-shared-components/typography';
import type { TextStyle } from 'react-native';
import { Colors } from './Colors';

const textStyle =
  (weight: 'regular' | 'bold') =>
  (fontSize: number, lineHeight?: number, color: string = Colors.blackText): TextStyle => ({
    ...getFont(weight),
    fontSize,
    lineHeight,
    color,
  });

export const regular = textStyle('regular');
export const bold = textStyle('bold');
