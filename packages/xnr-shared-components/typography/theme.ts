/*
 * Turns the type scale into black text tokens, exported one by one and together as the theme that
 * the text components look up. Body is a group with an entry for each weight and slant, while the
 * other tokens are single styles side by side.
 */
import { ColorScale } from '../theme/ColorScale';
import { getFont, type TypeStyle, typeScale, weightValues } from './fonts';

/**
 * Body is set apart because its one style is the base for the whole group.
 */
const { body: bodyStyle, ...textStyles } = typeScale.text;
const { price } = typeScale;

/**
 * Copies each style, so the type scale itself stays without a colour.
 */
const inBlack = <Name extends string>(styles: Record<Name, TypeStyle>) =>
  Object.fromEntries(
    Object.entries<TypeStyle>(styles).map(([name, style]) => [name, { ...style, color: ColorScale.black }]),
  ) as Record<Name, TypeStyle & { color: string }>;

/**
 * The font is spread last and replaces the base face: `boldItalic` keeps size 14 and line height
 * 20 but is bold and slanted.
 */
const body = inBlack(
  Object.fromEntries(
    Object.keys(weightValues).flatMap(weight => [
      [weight, { ...bodyStyle, ...getFont(weight) }],
      [`${weight}Italic`, { ...bodyStyle, ...getFont(weight, true) }],
    ]),
  ) as Record<`${keyof typeof weightValues}${'' | 'Italic'}`, TypeStyle>,
);

/**
 * `body2Italic` is taken out of the tokens, so it is exported by name but is neither a
 * `TypographyToken` nor in the default export.
 */
const { body2Italic, ...tokens } = inBlack({
  ...textStyles,
  priceSmall: price.small,
  priceMedium: price.medium,
  priceLarge: price.large,
  priceSmallItalic: price.smallItalic,
  priceMediumItalic: price.mediumItalic,
  priceLargeItalic: price.largeItalic,
});

export type TypographyToken = keyof typeof tokens;

// Each token under its own name too.
export { body, body2Italic };
/**
 * These are the same objects as in `tokens`. A new token must be listed here to be importable by
 * name.
 */
export const {
  body2,
  caption,
  captionItalic,
  caption2,
  caption2Italic,
  display,
  displayItalic,
  display2,
  display2Italic,
  headline,
  headlineItalic,
  subheader,
  subheaderItalic,
  subheader2,
  subheader2Italic,
  title,
  titleItalic,
  title2,
  title2Italic,
  title3,
  title3Italic,
  priceSmall,
  priceMedium,
  priceLarge,
  priceSmallItalic,
  priceMediumItalic,
  priceLargeItalic,
} = tokens;

export default { typography: { body, ...tokens } };
