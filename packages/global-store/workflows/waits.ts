import { ActionTypes, TOKEN_CHANGED_ACTION } from '../state/actions';
import { getAppConfigLoaded, getAuthToken, getSiteConfig, getUserPresent } from '../state/selectors';
import { call, delay, select, take } from './effects';

export function* waitForUser() {
  if (!(yield* select(getUserPresent))) yield* take(ActionTypes.SIGN_IN_SUCCESS);
}

export function* waitForSiteConfig() {
  const { loaded, error } = yield* select(getSiteConfig);
  if (!loaded && !error) yield* take([ActionTypes.STORE_CONFIG_SUCCESS, ActionTypes.STORE_CONFIG_ERROR]);
}

export function* waitForAppConfig() {
  if (yield* select(getAppConfigLoaded)) return;
  yield* take([ActionTypes.CONFIG_FETCH_SUCCESS, ActionTypes.CONFIG_FETCH_ERROR]);
}

export function* waitForToken() {
  if (!(yield* select(getAuthToken))) yield* take(TOKEN_CHANGED_ACTION);
  return yield* select(getAuthToken);
}

/** The task that the platform is handed to run when it is idle. */
export const resolvePromise = async () => true;

/** Waits until interactions and animations have ended. Safari cannot tell, and goes on at its next turn. */
export function* waitForInteractionManager() {
  const whenIdle = globalThis.requestIdleCallback ?? setTimeout;
  yield* call(() => new Promise(resolve => void whenIdle(() => resolve(resolvePromise()))));
}

/** Calls `fn` up to `attempts` times, pausing between them, for as long as `shouldRetry` accepts the failure. */
export function* retry<Args extends unknown[], Returned>(
  attempts: number,
  pauseMs: number,
  shouldRetry: (error: unknown) => unknown,
  fn: (...args: Args) => Returned,
  ...args: Args
) {
  for (let left = attempts; left > 0; left--) {
    try {
      return yield* call(fn, ...args);
    } catch (error) {
      if (!(yield* call(shouldRetry, error)) || left <= 1) throw error;
    }
    yield* delay(pauseMs);
  }
  return undefined;
}
