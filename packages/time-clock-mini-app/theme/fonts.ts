/*
 * Combines the shared fonts with extra sizes and offers ready text styles built from them.
 * Families and weights are passed on as they come, so a change in the shared package reaches the
 * styles here. Colours come from the neighbouring colour table, and just three of the styles set
 * one.
 */
import { Fonts } from '@velmora/xnr-shared-components/fonts';
import { colors } from './colors';

const { type, weight } = Fonts;
/**
 * The order matters: h1 and h2 are fallbacks that a shared size of the same name replaces, while
 * smallMedium and tiny come after the spread and win over shared ones.
 */
const size = { h1: 38, h2: 34, ...Fonts.size, smallMedium: 13, tiny: 8.5 } as const;

/**
 * The common part of secondaryText and secondaryTextBold, which differ in weight alone.
 */
const secondaryText = { fontFamily: type.base, fontSize: size.medium, color: colors.mediumText } as const;

/** Apart from the theme's index, which the home tab downloads. */
export const fonts = {
  type,
  size,
  weight,
  /** Ready text styles. */
  style: {
    h1: { fontFamily: type.base, fontSize: size.h1 },
    h2: { fontWeight: 'bold', fontSize: size.h2 },
    h3: { fontFamily: type.emphasis, fontSize: size.h3 },
    h4: { fontFamily: type.base, fontSize: size.h4 },
    h5: { fontFamily: type.base, fontSize: size.h5 },
    h6: { fontFamily: type.emphasis, fontSize: size.h6 },
    normal: { fontFamily: type.base, fontSize: size.regular },
    small: { fontFamily: type.base, fontSize: size.small },
    description: { fontFamily: type.base, fontSize: size.medium },
    secondaryText: { ...secondaryText, fontWeight: weight.normal },
    secondaryTextBold: { ...secondaryText, fontWeight: weight.mediumBold },
    extraLargeText: {
      fontFamily: type.base,
      fontSize: size.h4,
      fontWeight: weight.mediumBold,
      color: colors.darkestText,
    },
  },
} as const;
