import { getStore, getUserPresent } from '@velmora/global-store';
import { errorMessage, logger } from '@velmora/logger';
import type { RefreshTokenCallback } from '@velmora/platform/http';
import { connectedSSO, isUserAvailable, type SSOConnector } from '@velmora/sso-connector';
import { authorized, cancelled } from './completeRequest';
import { enqueue } from './parkedRequests';
import { tagWithOwner } from './requestOwners';

export const createRefreshTokenCallback =
  (sso: Pick<SSOConnector, 'getFreshAccessToken' | 'signOut'>): RefreshTokenCallback =>
  async request => {
    tagWithOwner(request);
    const isForUser = getUserPresent(getStore().getState());
    if (!(await isUserAvailable())) {
      // Another tab of the browser has ended the session that this one still shows. What somebody sends here, such as a
      // punch, must fail before their eyes, and not go out when they sign in again.
      if (isForUser) return cancelled(request, 'Request cancelled. The session has ended.');
      return new Promise(release => enqueue({ request, release }));
    }
    try {
      return authorized(request, await sso.getFreshAccessToken());
    } catch (error) {
      console.warn('error while refreshing token; signing out', error);
      logger.error('Error while refreshing token', { message: errorMessage(error) });
      if (await isUserAvailable()) void sso.signOut('MainActivity', false);
      return cancelled(request, `Failed to refresh token. Request cancelled. Original error: ${error}`);
    }
  };

export const refreshTokenCallback = createRefreshTokenCallback(connectedSSO);
