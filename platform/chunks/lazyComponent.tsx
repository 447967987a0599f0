import { type ComponentType, createContext, type ReactNode, useContext, useEffect, useState } from 'react';

export type LazyComponent<Props> = ComponentType<Props> & {
  /** Call before showing it, and it is there at once. A failed load is tried again at the next call. */
  load(): Promise<ComponentType<Props>>;
};

const RETRY_MS = 2000;

/** What stands in the place of a component below while its code cannot be fetched; not below that component itself. */
export const UnavailableContext = createContext<ReactNode>(null);

/** A component whose code comes when first needed. On a bad connection it keeps trying for as long as it is shown. */
export function lazyComponent<Props extends object>(
  importComponent: () => Promise<ComponentType<Props>>,
): LazyComponent<Props> {
  let loaded: ComponentType<Props> | undefined;
  let loading: Promise<ComponentType<Props>> | undefined;

  async function importAndKeep() {
    try {
      loaded = await importComponent();
      return loaded;
    } catch (error) {
      loading = undefined;
      throw error;
    }
  }

  const load = () => (loading ??= importAndKeep());

  // Not React's own `lazy`: what follows one of its placeholders is held back for 300 ms.
  function Lazy(props: Props) {
    const [Loaded, setLoaded] = useState(() => loaded);
    const [hasFailed, setHasFailed] = useState(false);
    const unavailable = useContext(UnavailableContext);
    useEffect(() => {
      if (Loaded) return;
      let shown = true;
      let retry: ReturnType<typeof setTimeout> | undefined;
      const attempt = () => {
        load().then(
          component => setLoaded(() => component),
          () => {
            if (!shown) return;
            setHasFailed(true);
            retry = setTimeout(attempt, RETRY_MS);
          },
        );
      };
      attempt();
      return () => {
        shown = false;
        clearTimeout(retry);
      };
    }, [Loaded]);
    if (!Loaded) return hasFailed ? unavailable : null;
    return (
      <UnavailableContext value={null}>
        <Loaded {...props} />
      </UnavailableContext>
    );
  }

  return Object.assign(Lazy, { load });
}
