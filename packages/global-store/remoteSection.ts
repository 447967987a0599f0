import { createSelector } from 'reselect';
import { getAppConfigData } from './state/selectors';
import type { GlobalState } from './state/types';

interface SectionOptions {
  /** A null replaces the default, as any other value does. Otherwise it counts as left out. */
  readonly nullIsValue?: boolean;
}

/**
 * A memoised selector of one section of the remote configuration, with a default for each key that it leaves out.
 * `getSection.at('key')` selects one value. The values are typed by hand on a console: check more than a switch.
 */
export function remoteSection<Values extends object>(
  name: string,
  defaults: Values,
  { nullIsValue = false }: SectionOptions = {},
) {
  const getRemote = (state: GlobalState): unknown => Reflect.get(getAppConfigData(state) ?? {}, name);

  const getSection = createSelector(getRemote, (remote): Readonly<Values> => {
    const given = Object.entries(typeof remote === 'object' && remote ? remote : {});
    return { ...defaults, ...Object.fromEntries(given.filter(([, value]) => nullIsValue || value != null)) };
  });

  return Object.assign((state: GlobalState) => getSection(state), {
    at:
      <Key extends keyof Values>(key: Key) =>
      (state: GlobalState) =>
        getSection(state)[key],
  });
}
