/*
 * Offers a component for each common text token by presetting `type` on `TypographyText`, which
 * does the lookup and drawing. Slanted tokens have no component here, but can be had through the
 * `type` prop.
 */
import { capitalize } from '../theme/values';
import { type TypographyProps, TypographyText } from './TypographyText';

/**
 * Here and below the props come after the preset, so a caller's `type` replaces it, even when it
 * is passed as undefined.
 */
export const Body2 = (props: TypographyProps) => <TypographyText type="body2" {...props} />;
export const Caption = (props: TypographyProps) => <TypographyText type="caption" {...props} />;
export const Caption2 = (props: TypographyProps) => <TypographyText type="caption2" {...props} />;
export const Display = (props: TypographyProps) => <TypographyText type="display" {...props} />;
export const Display2 = (props: TypographyProps) => <TypographyText type="display2" {...props} />;
export const Headline = (props: TypographyProps) => <TypographyText type="headline" {...props} />;
export const Subheader = (props: TypographyProps) => <TypographyText type="subheader" {...props} />;
export const Subheader2 = (props: TypographyProps) => <TypographyText type="subheader2" {...props} />;
export const Title = (props: TypographyProps) => <TypographyText type="title" {...props} />;
export const Title2 = (props: TypographyProps) => <TypographyText type="title2" {...props} />;
export const Title3 = (props: TypographyProps) => <TypographyText type="title3" {...props} />;

export interface PriceProps extends TypographyProps {
  readonly size?: 'small' | 'medium' | 'large';
}

/**
 * `size` is taken out so that it does not reach the text element. `medium` becomes `priceMedium`;
 * `capitalize` keeps the literal type, so the compiler can check the joined name against the
 * tokens.
 */
export const Price = ({ size = 'small', ...others }: PriceProps) => (
  <TypographyText type={`price${capitalize(size)}`} {...others} />
);
