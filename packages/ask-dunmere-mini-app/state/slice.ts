import type { GlobalState } from '@velmora/global-store';
import { REDUX_STORE_KEY } from '../constants';

/** The parts of the assistant's slice. Each declares itself here by merging. */
// biome-ignore lint/suspicious/noEmptyInterface: see above
export interface AskDunmereState {}

declare module '@velmora/global-store' {
  interface GlobalState {
    readonly [REDUX_STORE_KEY]?: AskDunmereState;
  }
}

export const getSlice = (state: GlobalState) => state[REDUX_STORE_KEY];
