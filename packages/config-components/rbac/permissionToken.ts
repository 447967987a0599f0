/*
 * Obtains the permission token, keeps it in the secret cache and reads policies out of it. A
 * fetched record is stamped with the local time and the user it was asked for, which later allow
 * its age and its owner to be checked. These functions do not call one another: fetching, storing,
 * checking the age and reading are steps for the caller to put in order.
 */
import { defaultHttpClient } from '@velmora/platform/http';
import { ageOf } from '@velmora/platform/storage';
import { jwtDecode } from 'jwt-decode';
import { SecretExpiringCache } from '../ExpiringCache';
import { parsePolicies } from './parsePolicies';
import { TOKEN_STORAGE_KEY } from './rbacState';

const REQUEST_TIMEOUT_MS = 50_000;

export interface TokenRecord {
  readonly token: string;
  /** The lifetime in milliseconds. */
  readonly validity: number;
  /**
   * Taken from this device's clock when the answer arrives.
   */
  readonly updateTimestamp: number;
  readonly fullyQualifiedUserID?: string;
}

export interface TokenRequest {
  readonly baseURL: string;
  readonly consumerId: string;
  readonly rbacAppId?: string;
  readonly userId?: string;
  readonly storeNumber?: string;
  readonly countryCode?: string;
}

const PvqHttpClient = {
  getInstance: (consumerId: string) =>
    defaultHttpClient.clone({ timeout: 6000, headers: { 'kv_consumer.id': consumerId } }, 'pvq-config'),
};

/** Null when the service answers without a token. */
export async function fetchToken(request: TokenRequest): Promise<TokenRecord | null> {
  const { status, data } = await PvqHttpClient.getInstance(request.consumerId).get<TokenRecord>(
    `${request.baseURL}/rbac/token`,
    {
      timeout: REQUEST_TIMEOUT_MS,
      headers: {
        'X-userid': request.userId,
        'X-storenumber': request.storeNumber,
        'X-appid': 'com.miniapp',
        'X-countrycode': request.countryCode,
        'pvq-appId': request.rbacAppId,
      },
    },
  );
  // The spread comes first, so the local time and user id win over fields of the same name in the
  // answer.
  return status === 200
    ? { ...data, updateTimestamp: Date.now(), fullyQualifiedUserID: request.userId }
    : null;
}

/**
 * One key serves all users, so storing a record replaces whichever one was there.
 */
export const readCachedToken = () => SecretExpiringCache.get<TokenRecord>(TOKEN_STORAGE_KEY);
export const cacheToken = (record: TokenRecord) => SecretExpiringCache.set(TOKEN_STORAGE_KEY, record);
export const forgetToken = () => SecretExpiringCache.clear(TOKEN_STORAGE_KEY);

/**
 * A record whose age equals its validity still counts as current.
 */
export const isExpired = (record: TokenRecord) => ageOf(record.updateTimestamp) > record.validity;

/** The signature is for the services to check: here the token only decides what is shown. */
export const readPolicies = (record: TokenRecord, clockedIn: boolean) =>
  parsePolicies(jwtDecode<{ act: string }>(record.token).act, clockedIn);
