// What other mini apps may call.
import { env } from '@velmora/env';
import { type FunctionAction, forCurrentUser } from '@velmora/global-store';
import { loadTexts } from '@velmora/texts';
import { initApis } from './services/apiMap';

export { ClockAppActions, ClockAppSelectors, PunchActions } from './data';
export { initApis };

/**
 * A type alone, which is erased when compiled, so it does not pull the loaders into the first
 * bundle.
 */
type Loaders = typeof import('./timeOff/workflows/loadRequests');

/** A time-off loader whose code comes with its first use. */
const lazyLoader =
  <Result>(
    choose: (loaders: Loaders) => (qin?: string, timeZone?: string) => FunctionAction<Promise<Result>>,
  ) =>
  (qin?: string, timeZone?: string) =>
    forCurrentUser(async dispatch => {
      // The APIs must be set up before a loader runs, and the texts are awaited for the same
      // reason.
      initApis(env.env);
      const loaders = await import('./timeOff/workflows/loadRequests');
      await loadTexts();
      const result = await dispatch(choose(loaders)(qin, timeZone));
      // An empty list is truthy and passes. Only a missing result rejects the caller's promise.
      if (!result) throw new Error('The associate has left');
      return result;
    });

/**
 * The choice is a function because the loaders do not exist until the import has finished.
 */
export const getCurrentTorDetails = lazyLoader(loaders => loaders.getCurrentTorDetails);
export const getPastTorDetails = lazyLoader(loaders => loaders.getPastTorDetails);
export const getAllTorDetails = lazyLoader(loaders => loaders.getAllTorDetails);
export const getCurrentTors = lazyLoader(loaders => loaders.getCurrentTors);
export const getPastTors = lazyLoader(loaders => loaders.getPastTors);
