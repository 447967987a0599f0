/*
 * Turns the app's requests to its back-end services into typed HTTP calls, with one class per
 * service. The shared base class looks up the addresses of an environment once and sets the
 * default headers and time-out; subclasses add paths, parameters and bodies. Calls hand back the
 * promise of the underlying client as it is, so checking the status, the body and any failure is
 * left to the workflows. Answer types are mostly `| undefined` to force that check.
 */
import type { Moment } from '@velmora/dates';
import { forEnvironment } from '@velmora/env';
import { type ServiceClient, serviceClient } from '@velmora/network';
import { graphqlString, path } from '@velmora/platform/http';
import { CountryCode } from '../shared/enums';
import { DATE_FORMAT_WITH_SPACE, JSON_STRING_NO_MS_TZ, SIMPLE_DATE_DASHES } from '../shared/timeFormats';
import { Config, defaultTimeout, type Endpoints } from './endpoints';
import type {
  BalancesNode,
  EligibilityDocument,
  EmployeeDocument,
  LinkedDocument,
  LookupTable,
  QrxDocument,
} from './linkedFormats';
import type {
  DetailsAnswer,
  PunchEditAnswer,
  PunchEditReasons,
  PunchHistoryEntry,
  SummaryAnswer,
} from './punchLogFormats';
import type { ClockAuthAnswer, PunchServiceAnswer, StorePunchAnswer } from './wireFormats';

const LINKED_JSON = 'application/ld+json';

/**
 * The environment is fixed at construction. Moving to another one takes new clients, which is why
 * `purgeApis` must come before a second `initApis` can have an effect.
 */
class Api {
  readonly env: string;
  readonly api: ServiceClient;

  /**
   * The template types admit only `Endpoints` keys with the right ending, so passing a consumer ID
   * where an address belongs fails to compile.
   */
  constructor(
    env: string,
    urlField: keyof Endpoints & `${string}Url`,
    consumerIdField: keyof Endpoints & `${string}ConsumerId` = 'ymkConsumerId',
    timeout = defaultTimeout,
  ) {
    const endpoints = forEnvironment(Config, env);
    const headers = {
      Accept: '*/*',
      'Content-Type': 'application/json',
      'KV_CONSUMER.ID': endpoints[consumerIdField],
    };
    this.env = env;
    // The name differs per client because `buildClients` gives each its own address field:
    // 'pmsUrl' makes 'ymk-pmsUrl'.
    this.api = serviceClient(`ymk-${urlField}`, () => ({
      baseURL: endpoints[urlField],
      timeout,
      headers,
    }));
  }
}

/** Both time-and-attendance services hold the linked employee records. */
class LinkedRecordsApi extends Api {
  getLinkedQrx(qin: string) {
    // The associate travels in a header here, whereas `getLinkedEmp` puts its id in the path.
    return this.api.get<QrxDocument | undefined>('linked/qrx/', { headers: { empName: qin } });
  }

  getLinkedEmp(id: string) {
    return this.api.get<EmployeeDocument | undefined>(path`linked/emp/${id}`);
  }
}

export class YmkApi extends LinkedRecordsApi {
  getJsonId() {
    return this.api.get('linked');
  }

  /**
   * `Document` is the caller's claim about what the link leads to; nothing compares the body with
   * it. The signal lets the caller abandon the request.
   */
  getLinkedApi<Document>(link: string, signal?: AbortSignal) {
    // Links in the documents may be relative: '../emp/71' becomes 'linked/emp/71', and one without
    // '../' is appended unchanged.
    return this.api.get<Document | undefined>(`linked/${link.replace('../', '')}`, { signal });
  }

  getLinkedValidateRsn() {
    return this.api.get<LookupTable | undefined>('linked/validateRsn');
  }

  getLinkedTorBalance(qin: string, date: Moment) {
    return this.api.get<LinkedDocument<BalancesNode> | undefined>('linked/balances', {
      params: { date: date.format(SIMPLE_DATE_DASHES) },
      headers: { qin },
    });
  }

  /**
   * Takes text that is already serialised. Both headers name JSON-LD because the base class's
   * defaults say plain JSON and any type.
   */
  postSubmitTor(data: string) {
    return this.api.post('linked/ptoRqst', {
      data,
      headers: { 'Content-Type': LINKED_JSON, Accept: LINKED_JSON },
    });
  }

  getIsMobileTorEligible(qin: string) {
    return this.api.get<EligibilityDocument | undefined>('linked/isMobileTorEligible', { headers: { qin } });
  }
}

export class YmkZqClockAuthApi extends LinkedRecordsApi {
  /**
   * The timestamp is written in the zone the Moment itself is set to, so the caller's choice of
   * zone decides what the service reads.
   */
  getTodaysPunches(qin: string, time: Moment, previousPunchIntervalInDays = 2, atBalance = false) {
    return this.api.get<ClockAuthAnswer | undefined>('facade/timeClock/authenticate', {
      params: {
        currentTimeStamp: time.format(DATE_FORMAT_WITH_SPACE),
        previousPunchIntervalInDays,
        atBalance,
        includeBasicEmpData: true,
      },
      headers: { qinStr: qin },
    });
  }
}

export class PunchTransporterApi extends Api {
  sendPunchApiRequest<Answer>(punches: readonly object[]) {
    // All punches go in one request, as a JSON array even when there is just one.
    return this.api.post<Answer>('PunchTransporter/web/sendPunchInfo', { data: JSON.stringify(punches) });
  }
}

/**
 * Meant to be spread into the options of a call. A `headers` key written after the spread would
 * replace this whole object, and the associate would be lost with it.
 */
const about = (qin: string) => ({ headers: { 'x-qin': qin } });

/** The punch service. */
export class PmsApi extends Api {
  /**
   * Reading, adding and changing punches share the path 'punches' and differ by HTTP method.
   */
  getPunches(qin: string, time: Moment, timeZone: string) {
    // The zone goes out without its slash: 'America/Chicago' becomes 'America-Chicago'. The punch
    // log calls below send it unaltered.
    const params = { time: time.format(JSON_STRING_NO_MS_TZ), timeZone: timeZone.replace('/', '-') };
    return this.api.get<PunchServiceAnswer | undefined>('punches', { ...about(qin), params });
  }

  sendPunchesPostRequest(punch: object, qin: string) {
    return this.api.post<PunchServiceAnswer | undefined>('punches', {
      ...about(qin),
      data: JSON.stringify(punch),
    });
  }

  sendUpdatePunchRequest(qin: string, update: object) {
    return this.api.put<PunchEditAnswer | undefined>('punches', {
      ...about(qin),
      data: JSON.stringify(update),
    });
  }

  sendPunchLogSummaryGetRequest(qin: string, month: number, year: number, timeZone: string) {
    return this.api.get<SummaryAnswer>('punchLog/summary', {
      ...about(qin),
      params: { month, year, timeZone },
    });
  }

  sendPunchLogDetailsGetRequest(qin: string, workDate: string, timeZone: string) {
    return this.api.get<DetailsAnswer | undefined>('punchLog/details', {
      ...about(qin),
      params: { workDate, timeZone },
    });
  }

  sendPunchHistoryGetRequest(qin: string, workDate: string, timeZone: string) {
    return this.api.get<readonly PunchHistoryEntry[]>('punchLog/history', {
      ...about(qin),
      params: { workDate, timeZone },
    });
  }

  sendConfirmEditPostRequest(qin: string, date: string, timeZone: string) {
    return this.api.post('punchLog/confirmEdit', { ...about(qin), data: { date, timeZone } });
  }

  getPunchEditReasonsRequest() {
    return this.api.get<PunchEditReasons | undefined>('punchLog/editReasons');
  }

  /**
   * Confirms several days in one call, whereas `sendRemoveAttestation` takes back a single day.
   */
  sendAttestationConfirmation(qin: string, dates: readonly string[], timeZone: string) {
    return this.api.post('punchLog/attestation', { ...about(qin), data: { dates, timeZone } });
  }

  sendRemoveAttestation(qin: string, date: string, timeZone: string) {
    return this.api.post('punchLog/removeAttestation', { ...about(qin), data: { date, timeZone } });
  }
}

export class KorvaniTimeApi extends Api {
  getKorvaniTime() {
    // The body and `utcDate` may both be missing, so `getKorvaniTime` tests the number before it
    // becomes the base of the running clock.
    return this.api.get<{ readonly utcDate?: number } | undefined>('korvani-time');
  }
}

export class TimeConfigApi extends Api {
  getClockConfig(siteNbr: string, countryCode: string) {
    // An answer without `timeZone` counts as a failure in the `getClockConfig` workflow, even with
    // status 200.
    return this.api.get<{ readonly timeZone?: string } | undefined>(
      'TCMaintenanceServices/web/getClockConfig',
      { params: { siteNbr, countryCode } },
    );
  }
}

/** The tracking service, which says at which store a position is. */
export class GeoValidationApi extends Api {
  geoValidationApiRequest<Answer>(request: object) {
    return this.api.post<Answer>('/track', { data: JSON.stringify(request) });
  }
}

/** The geospatial search. */
export class MdmApiRequest extends Api {
  getNearByStoresApi<Answer>(request: object) {
    return this.api.post<Answer>('/geospatial/getlocations/cache', {
      data: JSON.stringify(request),
      headers: { accept: 'application/json' },
    });
  }
}

/** The associate read service. */
export class MervaneApi extends Api {
  getClockStatusApiRequest({ qin, storeId }: { qin: string; storeId: string }) {
    // The values are written into the query text instead of travelling as variables, so each
    // passes through `graphqlString`. QIN stands bare because GraphQL enum values take no quotes.
    const query = `query {
      getAssociateById(id: ${graphqlString(qin)}, idType: QIN) {
        storePunch(storeId: ${graphqlString(storeId)}, countryCode: ${graphqlString(CountryCode.US)}) {
          clockStatus
          lastPunchType
          lastPunchTime
        }
      }
    }`;
    return this.api.post<StorePunchAnswer | undefined>('/graphql', {
      data: { query },
      headers: { ping_token_idp: 'yes' },
    });
  }
}
