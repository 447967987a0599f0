/*
 * Brings a user's permission policies into the store and clears those left by someone else.
 * `loadPolicies` publishes the user's cached token if it is still valid and otherwise fetches a
 * new one; after an error it can fall back on the expired one. The user may change during a wait,
 * so the owner in the state is compared again before results are dispatched.
 */
import { type FunctionAction, type GlobalState, getClockStatusData, getUser } from '@velmora/global-store';
import { DefaultLogger, errorMessage } from '@velmora/logger';
import {
  cacheToken,
  fetchToken,
  forgetToken,
  isExpired,
  readCachedToken,
  readPolicies,
  type TokenRecord,
  type TokenRequest,
} from './permissionToken';
import { RbacActionCreators } from './rbacState';

const { updatePolicy, resetPolicy, policyLoaded, policyError, policyFetching, policyExpired } =
  RbacActionCreators;

const logger = DefaultLogger.clone({}, { id: 'pvq-plugin' });

const getOwner = (state: GlobalState) => getUser(state)?.fullyQualifiedUserID;

// Stricter than the shell's own selector: an unknown status grants nothing that needs the clock.
const getIsOnTheClock = (state: GlobalState) => getClockStatusData(state)?.clockStatus === '1';

export const dropPoliciesOfOthers =
  (userId: string | undefined): FunctionAction<Promise<void>> =>
  async (dispatch, getState) => {
    const cached = await readCachedToken();
    // If the owner changed during the read, resetting now could wipe the policies of the next
    // user.
    if (getOwner(getState()) !== userId) return;
    if (userId && cached?.fullyQualifiedUserID === userId) return;
    dispatch(resetPolicy());
    await forgetToken();
  };

const reportFailure: FunctionAction = dispatch => {
  dispatch(policyFetching(false));
  dispatch(policyLoaded(false));
  dispatch(policyError(true));
};

const publish =
  (record: TokenRecord): FunctionAction =>
  (dispatch, getState) => {
    // Reading comes first, so a token that cannot be read throws before any flag changes.
    dispatch(updatePolicy(readPolicies(record, getIsOnTheClock(getState()))));
    dispatch(policyLoaded(true));
    dispatch(policyError(false));
    dispatch(policyExpired(false));
  };

const fallBackOn =
  (expired: TokenRecord): FunctionAction =>
  (dispatch, getState) => {
    try {
      dispatch(updatePolicy(readPolicies(expired, getIsOnTheClock(getState()))));
      // Reached only if the expired token could be read, so the flag is not set without policies
      // to go with it.
      dispatch(policyExpired(true));
    } catch {
      // An unreadable token grants nothing, and the failure that led here is logged.
    }
  };

export const loadPolicies =
  (request: TokenRequest): FunctionAction<Promise<void>> =>
  async (dispatch, getState) => {
    // A function, because the state has to be read anew after each wait.
    const userHasLeft = () => getOwner(getState()) !== request.userId;

    const cached = await readCachedToken();
    if (userHasLeft()) return;
    // Another user's token counts as none, both here and as a fallback.
    const own = cached?.fullyQualifiedUserID === request.userId ? cached : null;
    try {
      if (own && !isExpired(own)) return dispatch(publish(own));

      dispatch(policyFetching(true));
      const fetched = await fetchToken(request);
      if (userHasLeft()) return;
      // No token, though no error either: this is reported as a failure, and nothing is cached.
      if (!fetched) return dispatch(reportFailure);
      dispatch(policyFetching(false));
      // First, so that a token that cannot be read never gets into the cache.
      dispatch(publish(fetched));
      await cacheToken(fetched);
    } catch (error) {
      if (userHasLeft()) return;
      dispatch(reportFailure);
      // The expiry is tested again because an unexpired token also lands here when publishing it
      // threw, and it should not be tried a second time.
      if (own && isExpired(own)) dispatch(fallBackOn(own));
      logger.error('Error Fetching PVQ Policy', { message: errorMessage(error) });
    }
  };
