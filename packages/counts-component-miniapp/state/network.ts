/*
 * Keeps one address in the store, null until the first update arrives. Any other action returns
 * the same object, so nothing that compares by reference sees a change.
 */
import { type ActionOf, defineActions } from '@velmora/global-store';

export const { types: NetworkTypes, creators: NetworkActions } = defineActions('countsComponent/network/', {
  updateCountsOrchUrl: (url: string) => ({ url }),
});

/** Mirrors the address that the next request will go to. */
const INITIAL_STATE = { countsOrchUrl: null as string | null };

export function NetworkReducer(
  state = INITIAL_STATE,
  action: ActionOf<typeof NetworkActions>,
): typeof INITIAL_STATE {
  return action.type === NetworkTypes.UPDATE_COUNTS_ORCH_URL ? { countsOrchUrl: action.url } : state;
}
