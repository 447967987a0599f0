/*
 * Fetches the metrics configuration when the user goes home, signs in or impersonates someone.
 * These events end in a `metricsConfigFetch` action, whose own saga makes the request, stores the
 * layout and reports the outcome to the state. `lastSignIn` is shared between the event saga and
 * the reset, which also runs on sign-out.
 */
import {
  ActionTypes,
  getUser,
  getUserSession,
  navigateHome,
  type PlainAction,
  takeLeadingPerUser,
} from '@velmora/global-store';
import { call, put, select, takeLeading } from '@velmora/global-store/effects';
import { device } from '@velmora/platform/device';
import { configApi, LAYOUT_AND_DEPARTMENTS } from '../services/configEntity';
import { doAsyncGET, getResponseData } from '../services/metricsApi';
import { clearMetricsStorage, storeConfig } from '../services/metricsStorage';
import { logGeneralError } from '../services/reporting';
import { GlobalSelectors } from '../state/globalSelectors';
import { MetricsConfigActions } from '../state/metricsConfig';

const { metricsConfigFetch, metricsConfigSuccess, metricsConfigError } = MetricsConfigActions;

/**
 * Used twice: to ask the service for these fields, and to tell a configuration from an unrelated
 * answer.
 */
const FIELDS = ['layoutObject', 'departmentNumbers', 'departmentTeam'];

interface ConfigAnswer {
  readonly layoutObject?: unknown;
  readonly departmentTeam?: string;
  readonly departmentNumbers?: readonly number[];
}

/** Sign-in is announced several times; only another session or another record is worth a fetch. */
let lastSignIn: string | undefined;

export function* resetMetrics() {
  // Forgotten before the clearing, so that the next sign-in fetches again even if the storage
  // fails.
  lastSignIn = undefined;
  try {
    yield* call(clearMetricsStorage);
  } catch (error) {
    logGeneralError('The metrics storage could not be cleared', error);
  }
}

export function* fetchMetricsConfigForEvent({ type }: PlainAction) {
  if (type === ActionTypes.SIGN_IN_SUCCESS) {
    // Compared as text, because equal records may be different objects.
    const signIn = JSON.stringify([yield* select(getUserSession), yield* select(getUser)]);
    if (signIn === lastSignIn) return;
    lastSignIn = signIn;
  } else if (type !== navigateHome.type) {
    // For the impersonation events, whose figures belong to another person. A failed clearing is
    // only logged, so the fetch still follows.
    yield* resetMetrics();
  }
  // The configuration may come from the cache each time, the figures only on the way home.
  yield* put(metricsConfigFetch(false, type !== navigateHome.type));
}

export function* fetchMetricsConfig({ ignoreCacheForMetricsConfig }: ReturnType<typeof metricsConfigFetch>) {
  try {
    const employeeStatus = yield* select(GlobalSelectors.getEmployeeType);
    const query = { appVersion: device.appVersion, fields: FIELDS.join(',') };
    // `getResponseData` turns a null body into undefined, so the `typeof` check is enough before
    // `in`. Undefined also comes back when the user changed meanwhile, and ends as an error.
    const answer = yield* call(() =>
      doAsyncGET(
        configApi,
        LAYOUT_AND_DEPARTMENTS,
        query,
        { employeeStatus },
        getResponseData<ConfigAnswer>,
        { cache: { ignoreCache: ignoreCacheForMetricsConfig } },
      ),
    );
    // Or an empty answer would replace the stored layout, and the cards would vanish without a word.
    if (typeof answer !== 'object' || !FIELDS.some(field => field in answer))
      throw new Error('The service sent no configuration');

    const { layoutObject, departmentTeam, departmentNumbers } = answer;
    // Stored before the success is announced, so whoever reacts to that finds the new layout.
    yield* call(storeConfig, { layoutConfig: layoutObject, departmentTeam });
    yield* put(metricsConfigSuccess(Array.isArray(departmentNumbers) ? departmentNumbers : []));
  } catch {
    yield* put(metricsConfigError());
  }
}

export const MetricsConfigSagas = [
  takeLeadingPerUser(
    [
      navigateHome,
      ActionTypes.START_IMPERSONATION,
      ActionTypes.SIGN_IN_SUCCESS,
      ActionTypes.SET_IMPERSONATEE_DATA,
    ],
    fetchMetricsConfigForEvent,
  ),
  takeLeading(ActionTypes.SIGN_OUT_SUCCESS, resetMetrics),
  takeLeadingPerUser(metricsConfigFetch, fetchMetricsConfig),
];
