/*
 * Defines the route of the terms screen, whose code is imported only when the loader runs.
 */
import { rootScreen } from '../navigation/rootScreen';

export const termsOfUseScreen = rootScreen(
  'Core.TermsOfUse',
  async () => (await import('./TermsOfUseScreen')).TermsOfUseScreen,
);
