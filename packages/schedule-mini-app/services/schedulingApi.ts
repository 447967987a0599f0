/*
 * Asks the scheduling gateway for the schedule assigned to one associate between two dates. The
 * dates travel as query parameters, while the associate, store and country travel as headers.
 */
import { address, setting } from '@velmora/env';
import { defaultHttpClient, type HttpClient } from '@velmora/platform/http';
import type { ScheduleAssociate } from '../state/schedule';

const SCHEDULES_ROOT = '/api/schedules/v1';
const DEFAULT_LANG = 'en-US';

export interface AssignedSchedule {
  readonly associates?: readonly {
    readonly weeks?: readonly {
      readonly schedules?: readonly { readonly shiftStartTime: string; readonly shiftEndTime: string }[];
    }[];
  }[];
}

let client: HttpClient | undefined;

/**
 * `??=` builds the client on the first request and hands the same one to later requests. `address`
 * and `setting` are therefore read at that first call, not on import, and a value that changes
 * afterwards does not reach the client.
 */
const getHttpClient = () =>
  (client ??= defaultHttpClient.clone(
    {
      baseURL: address('schedulingGateway'),
      timeout: 30_000,
      headers: {
        Accept: 'application/json',
        'Content-Type': 'application/json',
        'KRV-API-KEY': setting('schedulingApiKey', '7c1e9a3b-5d2f-4a8c-b6e0-1f3d5b7a9c2e'),
        'kv_consumer.id': setting('schedulingConsumerId', '4e8a2c6d-1b3f-4d7a-9e5c-8b0d2f4a6c1e'),
        'Cache-Control': 'no-store',
        CLIENT_NAME: 'Tethered-Associate',
      },
    },
    'wfm-miniApp',
  ));

export const getVelmoraScheduleByQinNbr = ({
  qin,
  site,
  countryCode,
  startDate,
  endDate,
}: ScheduleAssociate & { startDate: string; endDate: string }) =>
  getHttpClient().get<AssignedSchedule | undefined>(`${SCHEDULES_ROOT}/assigned`, {
    params: { startDate, endDate },
    headers: { qin, store: site, country: countryCode, 'Accept-Language': DEFAULT_LANG },
  });
