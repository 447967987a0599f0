import { type ComponentType, useEffect, useState } from 'react';

/** A list whose code comes when it is first drawn. */
export function lateList(load: () => Promise<{ default: ComponentType }>) {
  let loaded: ComponentType | undefined;
  return function LateList(props: object) {
    const [List, setList] = useState(() => loaded);
    useEffect(() => {
      void load().then(module => {
        loaded = module.default;
        setList(() => loaded);
      });
    }, []);
    return List ? <List {...props} /> : null;
  };
}
