/*
 * Calls the scheduling services with the associate named in the request headers. `forAssociate`
 * builds those headers, and `forSpan` adds the dates as query parameters. Ids and days that belong
 * in an address go through `path`, which encodes them. Some functions give the whole response, so
 * that the caller must look at its status; others pass it through `bodyOf` and reject unless it is
 * 200. The feature flags are the exception: they come by GraphQL, with the user in the variables.
 */
import type { MomentInput } from '@velmora/dates';
import { path, type RequestOptions } from '@velmora/platform/http';
import { dayKey } from '@velmora/wfm-ui/dates';
import { schedulingClient } from './clients';
import { ASSOCIATES_ROOT, DEFAULT_LANG, getConfig, SCHEDULES_ROOT } from './config';
import {
  bodyOf,
  initiationOf,
  POSSIBLE_SWAPS_TIMEOUT_MS,
  requireAssociate,
  responseOf,
  type SwapRequestStatus,
  type SwapResponse,
} from './messages';
import type { ScheduleAssociate } from './records';
import type {
  AssociatesSchedules,
  Availability,
  FeatureUser,
  Id,
  LastModification,
  OpenShifts,
  ShiftSwaps,
} from './wireFormats';

type Span = ScheduleAssociate & { readonly startDate: string; readonly endDate: string };
type ForShift = ScheduleAssociate & { readonly shiftId: Id };

/**
 * The headers come after the spread, so headers within `options` would be replaced, not merged.
 * The default language steps in only for undefined.
 */
const forAssociate = (
  { qin, site, countryCode, langCode = DEFAULT_LANG }: ScheduleAssociate,
  options?: RequestOptions,
): RequestOptions => ({
  ...options,
  headers: { qin, store: site, country: countryCode, 'Accept-Language': langCode },
});

/**
 * The dates are taken out first; what is left is the associate.
 */
const forSpan = ({ startDate, endDate, ...associate }: Span) =>
  forAssociate(associate, { params: { startDate, endDate } });

export const getVelmoraScheduleByQinNbr = (request: Span) =>
  schedulingClient.get<AssociatesSchedules>(`${SCHEDULES_ROOT}/assigned`, forSpan(request));

export const getAvailableShifts = (request: Span) =>
  schedulingClient.get<OpenShifts>(`${SCHEDULES_ROOT}/available`, forSpan(request));

export const claimAvailableShift = (request: ForShift) =>
  schedulingClient.post(SCHEDULES_ROOT + path`/shift/${request.shiftId}`, forAssociate(request));

export const getOfferedSwaps = (associate: ScheduleAssociate) =>
  schedulingClient.get<ShiftSwaps>(`${SCHEDULES_ROOT}/swapeeStatus`, forAssociate(associate));

export const getMySwaps = (associate: ScheduleAssociate) =>
  schedulingClient.get<ShiftSwaps>(`${SCHEDULES_ROOT}/swapperStatus`, forAssociate(associate));

/**
 * Has a longer time limit of its own, 60 seconds, and gives the body alone.
 */
export const getPossibleSwaps = (request: ForShift) =>
  schedulingClient
    .get<AssociatesSchedules>(
      SCHEDULES_ROOT + path`/shiftSwap/${request.shiftId}/available`,
      forAssociate(request, { timeout: POSSIBLE_SWAPS_TIMEOUT_MS }),
    )
    .then(bodyOf);

export const initiateSwap = (
  request: ScheduleAssociate & {
    readonly myShiftId?: Id;
    readonly requestedIds: readonly (Id | undefined)[];
  },
) =>
  schedulingClient.post(
    `${SCHEDULES_ROOT}/shiftSwap/initiate`,
    forAssociate(request, { data: initiationOf(request.myShiftId, request.requestedIds) }),
  );

/**
 * The three answers to a swap share address and body and differ in the status alone, so each is
 * made here by fixing that status.
 */
const respondWith = (requestStatus: SwapRequestStatus) => (request: ScheduleAssociate & SwapResponse) =>
  schedulingClient.post(
    SCHEDULES_ROOT + path`/shifts/${request.swapId}/swapResponse`,
    forAssociate(request, { data: responseOf(request, requestStatus) }),
  );

export const acceptSwap = respondWith('AwaitingManager');
export const denySwap = respondWith('RecipientDenied');
export const cancelSwap = respondWith('SenderCanceled');

/**
 * As the function is async, a missing number or store reaches the caller as a rejection, and no
 * request is sent.
 */
export async function getLastModificationByQinNbr(
  request: ScheduleAssociate & { readonly date: MomentInput },
) {
  requireAssociate(request.qin, request.site);
  const url = ASSOCIATES_ROOT + path`/date/${dayKey(request.date)}/lastModification`;
  return (await schedulingClient.get<LastModification | undefined>(url, forAssociate(request))).data;
}

export const getAvailability = (associate: ScheduleAssociate) =>
  schedulingClient.get<Availability>(`${ASSOCIATES_ROOT}/availability`, forAssociate(associate)).then(bodyOf);

/** Whether the user may view other associates' schedules. A failure is a no. */
export const canImpersonate = () =>
  schedulingClient.get('/auth/impersonate').then(
    ({ status }) => status === 200,
    () => false,
  );

/**
 * Both parts may be present at once, and errors may come with status 200, so callers have to look
 * at `errors` themselves.
 */
export interface GraphqlAnswer<Data> {
  readonly data?: Data | null;
  readonly errors?: readonly unknown[];
}

/**
 * The alias `flags` names the field in the answer, and the type in `getFeatureFlags` relies on it.
 */
const FEATURE_FLAGS =
  'query featureFlags($featureUser: FeatureUser!) { flags: getFeatureFlags(user: $featureUser) }';

export async function getFeatureFlags(featureUser: FeatureUser) {
  const { data: answer } = await schedulingClient.post<GraphqlAnswer<{ flags?: readonly string[] }>>(
    getConfig().auxBase,
    { data: { query: FEATURE_FLAGS, variables: { featureUser } } },
  );
  // Flags that came along with errors are given up. What is thrown is the list of errors itself.
  if (answer.errors) throw answer.errors;
  return answer.data?.flags;
}
