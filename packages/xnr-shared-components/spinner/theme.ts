import { ColorScale } from '../theme/ColorScale';
import { composeTheme } from '../theme/compose';

/** Its part of the indicators' theme, on its own for the buttons, which show a spinner and are in the start. */
export const spinner = {
  default: {
    container: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48 },
    leaf: { tintColor: ColorScale.gray[100], position: 'absolute', width: '100%', height: '100%' },
  },
  small: { container: { width: 24, height: 24 } },
} as const;

export const composed = composeTheme({ indicator: { spinner } });
