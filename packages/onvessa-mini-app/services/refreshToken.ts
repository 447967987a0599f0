import { describeError, errorMessage } from '@velmora/logger';
import { secureStorage } from '@velmora/platform/secureStorage';
import { isHeldByOtherTab } from '@velmora/platform/signOn';
import { telemetry } from '@velmora/platform/telemetry';
import { takeTurns } from '@velmora/platform/turns';
import { ANALTYICS_LOG_KEY } from '../constants';
import { logger } from './reporting';

const KEY = '@refresh_Token';

// In turn, so that a slow write cannot bring the token back after the sign-out has removed it.
const inTurn = takeTurns();

/** Never fails: without a token the next refresh is refused, and the candidate signs in again. */
const attempt = <Result>(verb: string, step: () => Promise<Result>) =>
  inTurn(step).catch(error => {
    logger.error(`Error ${verb} refreshToken`, { error: errorMessage(error) });
    telemetry.logNonFatal(ANALTYICS_LOG_KEY, describeError(error));
    return null;
  });

export const setRefreshToken = (token: string) => attempt('storing', () => secureStorage.setItem(KEY, token));
export const getRefreshToken = () => attempt('getting', () => secureStorage.getItem(KEY));
export const removeRefreshToken = () =>
  attempt('removing', async () => void ((await isHeldByOtherTab()) || (await secureStorage.removeItem(KEY))));
