export { ColorScale } from './ColorScale';
export { composeTheme, createCompositeStyles, deepMerge } from './compose';
export { getThemeFrom, type Theme, type ThemeNode } from './lookup';
export { useAnimatedValue, useLoop } from './motion';
export { shadowLarge, shadowMedium, shadowNone, shadowSmall } from './shadows';
export { interpolateStyles, mergeStyles, type PartStyle } from './styles';
export { ThemeContext, ThemeProvider, useTheme } from './ThemeProvider';
export { capitalize, isAndroid, isObject, isUndefined, removeChildren } from './values';
