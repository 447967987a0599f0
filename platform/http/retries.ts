import { isCancel, isHttpError } from './HttpError';
import type { RequestConfig } from './types';

const DEFAULT_RETRY_COUNT = 3;
const DEFAULT_RETRY_DELAY_MS = 1000;

function isWorthRepeating(error: unknown, { retryErrorCodes }: RequestConfig) {
  if (!isHttpError(error) || isCancel(error)) return false;
  const status = error.response?.status;
  if (retryErrorCodes) return status !== undefined && retryErrorCodes.includes(status);
  return status === undefined || status >= 500;
}

export async function withRetries<Result>(request: RequestConfig, send: () => Promise<Result>) {
  const { retry, retryCount = DEFAULT_RETRY_COUNT, retryDelay = DEFAULT_RETRY_DELAY_MS } = request;
  for (let left = retry ? retryCount : 0; left > 0; left--) {
    try {
      return await send();
    } catch (error) {
      if (!isWorthRepeating(error, request)) throw error;
    }
    await new Promise(resolve => setTimeout(resolve, retryDelay));
  }
  return send();
}
