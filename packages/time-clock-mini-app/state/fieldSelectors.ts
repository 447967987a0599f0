import type { GlobalState } from '@velmora/global-store';

export const REDUX_STORE_KEY = 'timeClock';

type Slices = NonNullable<GlobalState[typeof REDUX_STORE_KEY]>;

/** Makes the selectors of one slice. They answer from its initial state until the slice has entered the store. */
export const fieldSelectors =
  <Key extends keyof Slices>(slice: Key, initial: Slices[Key]) =>
  <Field extends keyof Slices[Key]>(field: Field) =>
  (state: GlobalState) =>
    (state[REDUX_STORE_KEY]?.[slice] ?? initial)[field];
