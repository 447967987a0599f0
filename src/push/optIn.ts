/*
 * Keeps a person's notification choice on the device, under their user id or, without a valid one,
 * their email.
 */
import { type GlobalState, getUserEmailId, getUserId, hasValidValue } from '@velmora/global-store';
import { call, select } from '@velmora/global-store/effects';
import { errorMessage, logger } from '@velmora/logger';
import { bestEffortStorage, storage } from '@velmora/platform/storage';
import { getPelkoOptIn } from './pelkoState';

/** Candidates have no user id, and must not share one entry. */
export const getOptInAsyncKey = (state: GlobalState) =>
  `${[getUserId(state), getUserEmailId(state)].find(hasValidValue)}_pelko_opt_in`;

export function* getOptInStatus() {
  const held = yield* select(getPelkoOptIn);
  const key = yield* select(getOptInAsyncKey);
  try {
    const stored = yield* call(() => storage.getItem(key));
    // Only 'true' means opted in and other text opted out; without an entry the choice held in the
    // store stands.
    return stored ? stored === 'true' : held;
  } catch (error) {
    logger.error('Error while getting pelko opt status', { message: errorMessage(error) });
    return held;
  }
}

/**
 * Runs on `profileSuccess`, so a choice is saved only once its registration went through.
 */
export function* persistOptInSetting({ optIn }: { readonly optIn: boolean }) {
  const key = yield* select(getOptInAsyncKey);
  yield* call(() => bestEffortStorage.setItem(key, String(optIn)));
}
