import { describeError, logger } from '@velmora/logger';
import { type LateComponent, lateComponent } from '@velmora/platform/lateCode';
import { loadTexts } from '@velmora/texts';
import type { ComponentType } from 'react';

export type LazyScreen<Props> = LateComponent<Props>;

/**
 * A component whose code, and texts in the current language, come when first needed:
 * `lazyScreen(async () => (await import('./RosterScreen')).RosterScreen)`.
 * On a bad connection it keeps trying for as long as it is shown.
 */
export function lazyScreen<Props extends object>(
  importScreen: () => Promise<ComponentType<Props>>,
): LazyScreen<Props> {
  return lateComponent(async () => {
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
