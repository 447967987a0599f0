export { getFont, typeScale, weights, weightValues } from './fonts';
export { Body, type BodyProps, type TypographyProps } from './TypographyText';
export * from './textStyles';
