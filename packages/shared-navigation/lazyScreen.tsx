import { describeError, logger } from '@velmora/logger';
import { loadTexts } from '@velmora/texts';
import { type ComponentType, useEffect, useState } from 'react';

export type LazyScreen<Props> = ComponentType<Props> & {
  /** Call before navigating, and the screen is there at once. A failed load is tried again at the next call. */
  load(): Promise<ComponentType<Props>>;
};

const RETRY_MS = 2000;

/**
 * A component whose code, and texts in the current language, come when first needed:
 * `lazyScreen(async () => (await import('./RosterScreen')).RosterScreen)`.
 * On a bad connection it keeps trying for as long as it is shown.
 */
export function lazyScreen<Props extends object>(
  importScreen: () => Promise<ComponentType<Props>>,
): LazyScreen<Props> {
  let loaded: ComponentType<Props> | undefined;
  let loading: Promise<ComponentType<Props>> | undefined;

  async function importWithTexts() {
    try {
      const component = await importScreen();
      await loadTexts();
      loaded = component;
      return component;
    } catch (error) {
      loading = undefined;
      logger.error('A screen could not be loaded', describeError(error));
      throw error;
    }
  }

  const load = () => (loading ??= importWithTexts());

  // Not React's own `lazy`: what follows one of its placeholders is held back for 300 ms.
  function Screen(props: Props) {
    const [Loaded, setLoaded] = useState(() => loaded);
    useEffect(() => {
      if (Loaded) return;
      let shown = true;
      let retry: ReturnType<typeof setTimeout> | undefined;
      const attempt = () => {
        load().then(
          component => setLoaded(() => component),
          () => {
            if (shown) retry = setTimeout(attempt, RETRY_MS);
          },
        );
      };
      attempt();
      return () => {
        shown = false;
        clearTimeout(retry);
      };
    }, [Loaded]);
    return Loaded ? <Loaded {...props} /> : null;
  }

  return Object.assign(Screen, { load });
}
