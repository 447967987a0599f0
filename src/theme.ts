import { buttonsTheme } from '@velmora/xnr-shared-components/buttons';
import type { Theme } from '@velmora/xnr-shared-components/theme';

const { buttons } = buttonsTheme;

const AT_REST = ['default'] as const;
const EVERY_STATE = ['default', 'pressed', 'disabled'] as const;

function withFreeLabelHeight(variant: keyof typeof buttons, states: readonly (typeof EVERY_STATE)[number][]) {
  return Object.fromEntries(
    states.map(state => [state, { text: { ...buttons[variant][state].text, height: undefined } }]),
  );
}

/** Button labels have no fixed height in this app, so that a long or enlarged one is not cut off. */
export const VelmoraTheme: Theme = {
  buttons: {
    primary: withFreeLabelHeight('primary', AT_REST),
    primarySmall: withFreeLabelHeight('primarySmall', AT_REST),
    secondary: withFreeLabelHeight('secondary', EVERY_STATE),
    secondarySmall: withFreeLabelHeight('secondarySmall', AT_REST),
    transparent: withFreeLabelHeight('transparent', EVERY_STATE),
    transparentSmall: withFreeLabelHeight('transparentSmall', AT_REST),
  },
};
