import { ColorScale } from '../theme/ColorScale';
import { getFont, type TypeStyle, typeScale, weightValues } from './fonts';

const { body: bodyStyle, ...textStyles } = typeScale.text;
const { price } = typeScale;

const inBlack = <Name extends string>(styles: Record<Name, TypeStyle>) =>
  Object.fromEntries(
    Object.entries<TypeStyle>(styles).map(([name, style]) => [name, { ...style, color: ColorScale.black }]),
  ) as Record<Name, TypeStyle & { color: string }>;

const body = inBlack(
  Object.fromEntries(
    Object.keys(weightValues).flatMap(weight => [
      [weight, { ...bodyStyle, ...getFont(weight) }],
      [`${weight}Italic`, { ...bodyStyle, ...getFont(weight, true) }],
    ]),
  ) as Record<`${keyof typeof weightValues}${'' | 'Italic'}`, TypeStyle>,
);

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

export { body2Italic };

export default { typography: { body, ...tokens } };
