import { describeError, logger } from '@velmora/logger';
import { type LazyComponent, lazyComponent } from '@velmora/platform/chunks';
import { loadTexts } from '@velmora/texts';
import type { ComponentType } from 'react';

export type LazyScreen<Props> = LazyComponent<Props>;

/**
 * A component whose code, and texts in the current language, come when first needed:
 * `lazyScreen(async () => (await import('./RosterScreen')).RosterScreen)`.
 * On a bad connection it keeps trying for as long as it is shown.
 */
export function lazyScreen<Props extends object>(
  importScreen: () => Promise<ComponentType<Props>>,
): LazyScreen<Props> {
  return lazyComponent(async () => {
    try {
      const component = await importScreen();
      await loadTexts();
      return component;
    } catch (error) {
      logger.error('A screen could not be loaded', describeError(error));
      throw error;
    }
  });
}
