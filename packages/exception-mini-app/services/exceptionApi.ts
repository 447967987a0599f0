/*
 * Turns work on exceptions into calls on the store's routes and checks the answers before they are
 * used. Reads share one helper, which puts the store's path in front and refuses an answer that is
 * no record or fails the caller's test. A save checks instead that the answer is about the item
 * that was sent. Failed reads and saves reach the caller as errors, while the usage report gives
 * nothing back.
 */
import type { SSOUser } from '@velmora/global-store';
import { device } from '@velmora/platform/device';
import { isRecord, isRecordList, numberOf, path } from '@velmora/platform/http';
import { uuid } from '@velmora/platform/random';
import type { ExceptionItem, ScanCheckReply } from '../state/types';
import { ExceptionService } from './ExceptionService';

export interface Department {
  readonly id: string | number;
  readonly departmentNumber: number;
  readonly name: string;
  readonly numberProblems: number;
  readonly numberSolved: number;
}

export interface StoreSummary {
  readonly departments: readonly Department[];
  readonly summary?: {
    readonly isCutOff?: boolean;
    readonly totalProblems?: number;
    readonly totalSolved?: number;
  };
}

export interface ItemInformation {
  readonly onHandQuantity?: number;
  readonly lastSaleDate?: string;
  readonly retailPrice?: number | string;
  readonly signingDescription?: string;
  readonly imageUrl?: string;
}

/**
 * The value itself becomes a segment of the route in `checkScan`, so its spelling is part of the
 * address.
 */
export type ScanKind = 'scannedItem' | 'scannedUPC';

/**
 * Country US and site 100 give "/countries/US/stores/100". Endings are appended as they are, so
 * each must begin with a slash.
 */
const storeOf = (user: SSOUser) => path`/countries/${user.countryCode}/stores/${user.siteId}`;

/**
 * `isUsable` runs only once the answer is known to be a record, so it can read fields without a
 * null check. By default every record passes.
 */
async function fetchRecord<Data>(
  user: SSOUser,
  ending: string,
  isUsable: (data: Data) => boolean = () => true,
): Promise<Data> {
  const { data } = await ExceptionService.makeGetRequest<Data>(storeOf(user) + ending);
  if (!isRecord(data) || !isUsable(data)) throw new Error('The answer is not what was asked for');
  return data;
}

/** Counts that come as texts would be joined where they are to be added. */
const countOf = (value: unknown) => numberOf(value) ?? 0;

/**
 * Only the list of departments is required; a missing summary stays missing.
 */
export async function fetchStoreSummary(user: SSOUser): Promise<StoreSummary> {
  const { departments, summary } = await fetchRecord<StoreSummary>(user, '/storesummary', data =>
    isRecordList(data.departments),
  );
  // The converted counts stand after the spread, so they replace the raw ones. Placed before it,
  // they would be overwritten.
  return {
    departments: departments.map(department => ({
      ...department,
      numberProblems: countOf(department.numberProblems),
      numberSolved: countOf(department.numberSolved),
    })),
    summary: summary && {
      ...summary,
      totalProblems: countOf(summary.totalProblems),
      totalSolved: countOf(summary.totalSolved),
    },
  };
}

export async function fetchDepartmentItems(user: SSOUser, departmentNumber: number) {
  const ending = path`/departments/${departmentNumber}/enricheditems`;
  return (
    await fetchRecord<{ items: readonly ExceptionItem[] }>(user, ending, ({ items }) => isRecordList(items))
  ).items;
}

/**
 * Looks up by `primeItemNumber`, not by the group number that identifies the exception. No field
 * is checked, so callers must allow for each to be absent.
 */
export const fetchItemInformation = (user: SSOUser, item: ExceptionItem) =>
  fetchRecord<ItemInformation>(user, path`/item/${item.primeItemNumber}/info`);

/** A place without an aisle has "null" there: the service has no route that ends in an empty segment. */
export const checkScan = (user: SSOUser, item: ExceptionItem, kind: ScanKind, code: string) =>
  fetchRecord<ScanCheckReply>(
    user,
    path`/departmentNumber/${item.departmentNumber}/${kind}/${code}/exceptionWorkRepl/${item.replenishGroupNumber}/aisleLocation/${item.aisleLocation ?? 'null'}`,
  );

/** Gives the server's copy of the item, if it sent one. */
export async function saveWorkedException(user: SSOUser, item: ExceptionItem, record: object) {
  const url = storeOf(user) + path`/departments/${item.departmentNumber}/item`;
  const { data } = await ExceptionService.makePutRequest<ExceptionItem>(url, user.userId, {
    data: record,
    // Only what was not taken. A result that lost its answer would be booked again, perhaps over a later one.
    retry: true,
    retryErrorCodes: [503],
  });
  // The request itself has succeeded by now, so this error does not mean that nothing was booked.
  // An empty answer passes.
  if (data && data.replenishGroupNumber !== item.replenishGroupNumber)
    throw new Error('The answer is not the item that was saved');
  return data || undefined;
}

/**
 * Sends a list of one event. The id and the time are made anew on each call, so two calls count as
 * two events.
 */
export const reportAppUsage = (user: SSOUser) =>
  ExceptionService.callAppConvergance([
    {
      event_id: uuid(),
      metric_name: 'VANTRA_APP_USAGE',
      value: 1,
      dimensions: {
        countryCode: user.countryCode,
        storeNumber: user.siteId,
        velmora: 1,
        featureApp: 'vantra',
        domain: user.domain,
        devicePlatform: device.os,
        deviceModel: device.model,
        sourceAppVersion: device.appVersion,
        source: 'Velmora',
      },
      timestamp_ms: Date.now(),
    },
  ]);
