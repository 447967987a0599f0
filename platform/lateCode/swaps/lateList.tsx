import { type ComponentType, useEffect, useState } from 'react';

const RETRY_MS = 2000;

/** A list whose code comes when it is first drawn. On a bad connection it keeps trying for as long as it is shown. */
export function lateList(load: () => Promise<{ default: ComponentType }>) {
  let loaded: ComponentType | undefined;
  return function LateList(props: object) {
    const [List, setList] = useState(() => loaded);
    const [failures, setFailures] = useState(0);
    useEffect(() => {
      const attempt = () =>
        load().then(
          module => {
            loaded = module.default;
            setList(() => loaded);
          },
          () => setFailures(failures + 1),
        );
      const timer = setTimeout(attempt, failures ? RETRY_MS : 0);
      return () => clearTimeout(timer);
    }, [failures]);
    return List ? <List {...props} /> : null;
  };
}
