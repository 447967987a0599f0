/*
 * Ties the route name to the sheet, imported on demand.
 */
import { rootScreen } from '../navigation/rootScreen';

export const languageModal = rootScreen(
  'Core.LanguageModal',
  async () => (await import('./LanguageModal')).LanguageModal,
);
