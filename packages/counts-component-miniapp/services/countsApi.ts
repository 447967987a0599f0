/*
 * Offers one function for each request of the count flow: the item, its image, its backroom work,
 * earlier counts, and the new count. The addresses are built from the user's country and store,
 * and each call goes through `httpClient` and is wrapped by `toResult`.
 */
import { getCountryCode, type SSOUser } from '@velmora/global-store';
import { toResult } from '@velmora/network';
import { path } from '@velmora/platform/http';
import { httpClient } from './httpClient';
import type { BackroomStatusRecord, CountQuantities, CountsItem, ExecutionStatusRecord } from './records';

type User = SSOUser | null;

const storePath = (user: User) => path`country/${getCountryCode(user)}/store/${user?.siteId}`;
/**
 * Takes the GTIN as a number, so leading zeros are gone: "004011" is asked for as `gtin/4011`.
 */
const itemPath = (user: User, gtin: number) => `${storePath(user)}/gtin/${gtin}`;

export const fetchItemInfo = (user: User, gtin: number, signal?: AbortSignal) =>
  toResult(httpClient.get<CountsItem | null>(itemPath(user, gtin), { signal }));

export const fetchImageInfo = (user: User, gtin: number, signal?: AbortSignal) =>
  toResult(httpClient.get(`${itemPath(user, gtin)}/image-url`, { signal }));

/**
 * The group is part of the path, the rest is the query:
 * `replenishment-group/21/backroom-status?department=92&gtin=4011`.
 */
export const fetchBackroomStatus = (
  user: User,
  gtin: number,
  group: number,
  department: number,
  signal?: AbortSignal,
) =>
  toResult(
    httpClient.get<BackroomStatusRecord | null>(
      `${storePath(user)}/replenishment-group/${group}/backroom-status`,
      {
        params: { department, gtin },
        signal,
      },
    ),
  );

export const fetchCountExecutionStatus = (user: User, gtin: number, signal?: AbortSignal) =>
  toResult(
    httpClient.get<ExecutionStatusRecord | null>(`${itemPath(user, gtin)}/execution-status`, { signal }),
  );

/**
 * Takes no abort signal, unlike the lookups: a caller cannot cancel a count through it once it is
 * sent.
 */
export const submitItemCount = (user: User, gtin: number, quantities: CountQuantities) =>
  toResult(
    httpClient.post(`${itemPath(user, gtin)}/adjustment-count`, {
      data: { createAuthor: user?.userId, ...quantities },
    }),
  );
