import type { GlobalState } from '@velmora/global-store';

declare module '@velmora/global-store' {
  interface GlobalState {
    /** Each sub-slice knows its own type: read it through its selectors. */
    readonly ptt?: Readonly<Record<string, unknown>>;
  }
}

/** The selector of one sub-slice of "ptt". `at('key')` selects one of its fields. */
export function subSlice<State>(name: string, initial: State) {
  const getState = (state: GlobalState) => (state.ptt?.[name] ?? initial) as State;
  return Object.assign(getState, {
    at:
      <Key extends keyof State>(key: Key) =>
      (state: GlobalState) =>
        getState(state)[key],
  });
}
