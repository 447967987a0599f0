import { createSelector } from 'reselect';
import { getAppConfigData } from './state/selectors';
import type { GlobalState } from './state/types';

/**
 * A memoised selector of one section of the remote configuration, with a default for each key that it leaves out.
 * `getSection.at('key')` selects one value. The values are typed by hand on a console: check more than a switch.
 */
export function remoteSection<Values extends object>(name: string, defaults: Values) {
  const getRemote = (state: GlobalState): unknown => Reflect.get(getAppConfigData(state) ?? {}, name);

  const getSection = createSelector(getRemote, (remote): Readonly<Values> => {
    const given = Object.entries(typeof remote === 'object' && remote ? remote : {});
    return { ...defaults, ...Object.fromEntries(given.filter(([, value]) => value != null)) };
  });

  return Object.assign((state: GlobalState) => getSection(state), {
    at:
      <Key extends keyof Values>(key: Key) =>
      (state: GlobalState) =>
        getSection(state)[key],
  });
}
