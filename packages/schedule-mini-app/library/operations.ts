import type { MomentInput } from '@velmora/dates';
import { type HttpResponse, path, type RequestOptions } from '@velmora/platform/http';
import { dayKey } from '@velmora/wfm-ui/dates';
import { schedulingClient } from './clients';
import { ASSOCIATES_ROOT, DEFAULT_LANG, getConfig, SCHEDULES_ROOT } from './config';
import type { ScheduleAssociate } from './records';
import type {
  AssociatesSchedules,
  Availability,
  FeatureUser,
  Id,
  LastModification,
  ScheduleEntry,
  ShiftSwapRecord,
} from './wireFormats';

const POSSIBLE_SWAPS_TIMEOUT_MS = 60_000;

type Span = ScheduleAssociate & { readonly startDate: string; readonly endDate: string };
type ForShift = ScheduleAssociate & { readonly shiftId: Id };

const forAssociate = (
  { qin, site, countryCode, langCode = DEFAULT_LANG }: ScheduleAssociate,
  options?: RequestOptions,
): RequestOptions => ({
  ...options,
  headers: { qin, store: site, country: countryCode, 'Accept-Language': langCode },
});

const forSpan = ({ startDate, endDate, ...associate }: Span) =>
  forAssociate(associate, { params: { startDate, endDate } });

function bodyOf<Data>({ status, data }: HttpResponse<Data>) {
  return status === 200 ? data : Promise.reject(`Bad status code: ${status}`);
}

export const getVelmoraScheduleByQinNbr = (request: Span) =>
  schedulingClient.get<AssociatesSchedules>(`${SCHEDULES_ROOT}/assigned`, forSpan(request));

/** The older form of the same request, which names the associate in the path. */
export const getAssignedByPath = (qin: Id, store: Id, startDate: string, endDate: string) =>
  schedulingClient.get<AssociatesSchedules>(SCHEDULES_ROOT + path`/store/${store}/qin/${qin}/assigned`, {
    params: { startDate, endDate },
  });

export const getAvailableShifts = (request: Span) =>
  schedulingClient.get<{ readonly availableSchedules?: readonly ScheduleEntry[] }>(
    `${SCHEDULES_ROOT}/available`,
    forSpan(request),
  );

export const claimAvailableShift = (request: ForShift) =>
  schedulingClient.post(SCHEDULES_ROOT + path`/shift/${request.shiftId}`, forAssociate(request));

export const getMySwaps = (associate: ScheduleAssociate) =>
  schedulingClient.get<{ readonly shiftSwap?: readonly ShiftSwapRecord[] }>(
    `${SCHEDULES_ROOT}/swapperStatus`,
    forAssociate(associate),
  );

export const getPossibleSwaps = (request: ForShift) =>
  schedulingClient
    .get<AssociatesSchedules>(
      SCHEDULES_ROOT + path`/shiftSwap/${request.shiftId}/available`,
      forAssociate(request, { timeout: POSSIBLE_SWAPS_TIMEOUT_MS }),
    )
    .then(bodyOf);

export function initiateSwap(
  request: ScheduleAssociate & {
    readonly myShiftId?: Id;
    readonly requestedIds: readonly (Id | undefined)[];
  },
) {
  const data = {
    swapperScheduledShiftId: request.myShiftId,
    requestedScheduledShiftIds: request.requestedIds,
  };
  return schedulingClient.post(`${SCHEDULES_ROOT}/shiftSwap/initiate`, forAssociate(request, { data }));
}

export interface SwapResponse extends ScheduleAssociate {
  readonly swapId?: Id;
  /** Who answers: "Family, Given". */
  readonly associateName?: string;
  readonly swapeeShiftId?: Id;
  readonly swappeeStartTime?: string;
  readonly swapperShiftId?: Id;
  readonly swapperStartTime?: string;
}

const respondWith = (requestStatus: string) => (request: SwapResponse) => {
  const { swapId, swapeeShiftId, associateName, swapperShiftId, swapperStartTime, swappeeStartTime } =
    request;
  const data = {
    swapRequestId: String(swapId),
    swappeeScheduledShiftId: String(swapeeShiftId),
    requestStatus,
    associateName,
    swapperShiftId,
    swapperStartTime,
    swappeeStartTime,
  };
  return schedulingClient.post(
    SCHEDULES_ROOT + path`/shifts/${swapId}/swapResponse`,
    forAssociate(request, { data }),
  );
};

export const acceptSwap = respondWith('AwaitingManager');
export const denySwap = respondWith('RecipientDenied');
export const cancelSwap = respondWith('SenderCanceled');

export async function getLastModificationByQinNbr(
  request: ScheduleAssociate & { readonly date: MomentInput },
) {
  if (!request.qin || !request.site) throw new Error('Missing store or qin number in lastMod');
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

export interface GraphqlAnswer<Data> {
  readonly data?: Data | null;
  readonly errors?: readonly unknown[];
}

const FEATURE_FLAGS =
  'query featureFlags($featureUser: FeatureUser!) { flags: getFeatureFlags(user: $featureUser) }';

export async function getFeatureFlags(featureUser: FeatureUser) {
  const { data: answer } = await schedulingClient.post<GraphqlAnswer<{ flags?: readonly string[] }>>(
    getConfig().auxBase,
    { data: { query: FEATURE_FLAGS, variables: { featureUser } } },
  );
  if (answer.errors) throw answer.errors;
  return answer.data?.flags;
}
