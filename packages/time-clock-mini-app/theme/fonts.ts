import { Platform, type TextStyle } from 'react-native';
import { colors } from './colors';

const type = {
  base: 'Tarnel-Regular',
  bold: 'Tarnel-Bold',
  emphasis: 'Tarnel-Italic',
  boldEmphasis: 'Tarnel-BoldItalic',
} as const;

const size = {
  h1: 38,
  h2: 34,
  h3: 30,
  h4: 24,
  h5: 20,
  h6: 19,
  input: 18,
  large: 17,
  regular: 16,
  medium: 14,
  smallMedium: 13,
  small: 12,
  tiny: 8.5,
} as const;

const weight = {
  normal: '400',
  mediumBold: Platform.OS === 'android' ? '700' : '500',
  mediumXBold: '600',
} as const;

const base = (fontSize: number) => ({ fontFamily: type.base, fontSize });
const secondaryText = { ...base(size.medium), fontWeight: weight.normal, color: colors.mediumText };

const style = {
  h1: base(size.h1),
  h2: { fontWeight: 'bold', fontSize: size.h2 },
  h3: { fontFamily: type.emphasis, fontSize: size.h3 },
  h4: base(size.h4),
  h5: base(size.h5),
  h6: { fontFamily: type.emphasis, fontSize: size.h6 },
  normal: base(size.regular),
  small: base(size.small),
  description: base(size.medium),
  secondaryText,
  secondaryTextBold: { ...secondaryText, fontWeight: weight.mediumBold },
  extraLargeText: { ...base(size.h4), fontWeight: weight.mediumBold, color: colors.darkestText },
} as const satisfies Record<string, TextStyle>;

export const fonts = { type, size, weight, style };
