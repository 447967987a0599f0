import { defaultCountryCode, getStore, type PlainAction, whileSameUser } from '@velmora/global-store';
import { call, type Pattern, put, race, take, type Workflow } from '@velmora/global-store/effects';
import { lookUp } from '@velmora/network';
import type { SeError } from '@velmora/platform/http';
import { isRecord } from '@velmora/platform/http';
import type { Site } from '../services/apiPaths';
import { apiService, type ServiceRequest } from '../services/apiService';
import { itemInfoLoggingService as log } from '../services/loggingService';
import { serviceError } from '../services/serviceError';
import type { ServerAlert, WithAlerts, Wrapped } from '../services/wireFormats';
import { ItemInfoTypes } from '../state/itemInfo';
import type { User } from '../state/lookup';
import { envSelector, isByodSelector, userSelector } from '../state/shellSelectors';
import { recordsOf } from '../utils/values';

export const siteOf = ({ countryCode, siteId = '' }: User): Site => ({
  country: defaultCountryCode(countryCode),
  store: siteId,
});

/** Calls a service for the current user, over the current network. */
export function callService<Body>(request: ServiceRequest) {
  const state = getStore().getState();
  const { userId, siteId: storeNumber } = userSelector(state);
  const caller = { userId, storeNumber, isByod: isByodSelector(state), env: envSelector(state) };
  return apiService.callService<Body>({ ...request, ...caller });
}

/** The same for a lookup, which is given up with its workflow. */
export const apiSaga = <Body>(request: ServiceRequest) =>
  lookUp(signal => callService<Body>({ ...request, signal }));

/** For the answers that wrap a record in `data`. One without it is a failure. */
export function* fetchData<Data extends object>(request: ServiceRequest): Workflow<Data> {
  const { data: body } = yield* apiSaga<Wrapped<Data>>(request);
  if (!isRecord(body?.data)) throw new Error('The answer holds no data');
  return body.data as Data;
}

/** Another search begins, or the item screen closes. */
const ITEM_LEFT = [ItemInfoTypes.GET_ITEM_INFO_REQUEST, ItemInfoTypes.RESET_ITEM_INFO];

/**
 * The workflow, cancelled when another search begins, the item screen closes, the user changes or one of the
 * given actions comes. An answer about one item must never be shown with the next.
 */
export const whileSameItem = <Action>(workflow: (action: Action) => Workflow, ...endings: string[]) =>
  whileSameUser(function* (action: Action) {
    const superseding: Pattern = [...ITEM_LEFT, ...endings];
    yield* race({ superseded: take(superseding), done: call(workflow, action) });
  });

/** Logs a failure, unless it `isExpected`, and gives the record that the state keeps of it. */
export function reportFailure(message: string, failure: unknown, isExpected?: (error: SeError) => boolean) {
  const error = serviceError.parseError(failure);
  if (!isExpected?.(error)) log.error(message, error);
  return error;
}

export function* passOnAlerts(
  message: string,
  answer: WithAlerts,
  toAction: (alerts: ServerAlert[]) => PlainAction,
) {
  const alerts = recordsOf(answer.alerts);
  if (alerts.length === 0) return;
  log.info(message, alerts);
  yield* put(toAction(alerts));
}
