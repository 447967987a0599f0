import { call, delay } from '@velmora/global-store/effects';

const RETRY_MS = 5000;

let pseudonyms: typeof import('./pseudonyms') | undefined;

/**
 * The cipher is heavy, so it comes with the first sign-in; until it has, reports name nobody.
 * From then on this does not wait, so that not one record of the next person goes out under the former's pseudonym.
 */
export function* loadPseudonyms() {
  while (!pseudonyms) {
    try {
      pseudonyms = yield* call(() => import('./pseudonyms'));
    } catch {
      yield* delay(RETRY_MS);
    }
  }
  return pseudonyms;
}
