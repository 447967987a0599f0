/*
 * Makes the calls to the approvals service: summaries, the approvals themselves, their completion
 * and the check of a job code. The client's settings and the device headers are read from the
 * store, while the user's country and site form the start of the reading paths. Most answers pass
 * through one check of their shape, so callers get either usable data or a rejected promise.
 */
import { env, forEnvironment } from '@velmora/env';
import { type GlobalState, getCountryCode, getStore, getUserId, type SSOUser } from '@velmora/global-store';
import { NetworkType, serviceClient } from '@velmora/network';
import { type HttpResponse, isRecordList, path } from '@velmora/platform/http';
import { GlobalSelectors } from '../state/globalSelectors';
import type { ApprovalRecord, CompletionRecord, DepartmentSummaryList, TypeSummary } from '../state/records';
import { Config, type ServiceConfig } from './config';

const config = forEnvironment<ServiceConfig>(Config);

/**
 * Only an exact match with the internal type picks the internal host. Any other value, an unknown
 * network included, goes to the external one.
 */
const determineBaseUrl = (
  { internalUrl, externalUrl, managerApprovalsOrchUrlPath }: ServiceConfig,
  networkType: string,
) => `${networkType === NetworkType.internal ? internalUrl : externalUrl}/${managerApprovalsOrchUrlPath}`;

export const getBaseUrl = (state: GlobalState) =>
  determineBaseUrl(config, GlobalSelectors.getNetwork(state).networkType);

/**
 * The settings are given as a function, so the store is read when that is called and not when this
 * module loads.
 */
const httpClient = serviceClient('manager-approvals-miniApp-httpClient', () => ({
  baseURL: getBaseUrl(getStore().getState()),
  timeout: 10_000,
  headers: {
    'kv_consumer.id': env.consumerId,
    'KV_SVC.NAME': config.serviceName,
    'KV_SVC.ENV': config.serviceRegistryEnvironment,
    'KRV-SVC-Userid': getUserId(getStore().getState()),
  },
}));

/** What the company's statistics want to know of the device that a decision came from. */
function dataHubHeaders() {
  // The flags are sent as numbers: on the external network `velmora` is 1 and `isEnterpriseDevice`
  // is 0.
  const state = getStore().getState();
  const { brand, deviceId, os } = GlobalSelectors.getDeviceInfo(state);
  const isExternal = GlobalSelectors.getNetwork(state).networkType === NetworkType.external;
  return {
    velmora: Number(isExternal),
    deviceModel: `${brand} ${deviceId}`,
    devicePlatform: os,
    isEnterpriseDevice: Number(!isExternal),
    sourceAppVersion: GlobalSelectors.getVelmoraVersion(state).velmoraVersion,
    value: GlobalSelectors.getMiniAppVersion(state).miniAppVersion,
  };
}

const storeOf = (user: SSOUser) => path`/country/${getCountryCode(user)}/store/${user.siteId}`;

/**
 * A failed request rejects with its own error, and an answer of the wrong shape is turned into a
 * rejection as well.
 */
async function dataOf<Data>(request: Promise<HttpResponse<Data>>, isUsable: (data: Data) => boolean) {
  const { data } = await request;
  if (!isUsable(data)) throw new Error('The answer is not what was asked for');
  return data;
}

export const ApprovalsApi = {
  fetchTypeSummary: (user: SSOUser) =>
    dataOf(httpClient.get<readonly TypeSummary[]>(`${storeOf(user)}/summaryForTypes`), isRecordList),

  fetchDepartmentSummary: (subWorkType: string, user: SSOUser) =>
    dataOf(
      httpClient.get<DepartmentSummaryList>(
        storeOf(user) + path`/subWorkType/${subWorkType}/summaryForDepartments`,
      ),
      data => isRecordList(data?.departmentSummaries),
    ),

  // A department of 0 is treated like none at all, so neither narrows the query.
  fetchApprovals: (user: SSOUser, department: number | undefined, subWorkType: string) =>
    dataOf(
      httpClient.get<readonly ApprovalRecord[]>(storeOf(user) + path`/subWorkType/${subWorkType}`, {
        params: { department: department || undefined },
      }),
      isRecordList,
    ),

  // An answer without a body passes as success, as does an object or a list with at least one
  // entry.
  completeManagerApprovals: (updatedWorkOrders: readonly CompletionRecord[]) =>
    dataOf(
      httpClient.put('/complete', { data: updatedWorkOrders, headers: dataHubHeaders() }),
      // An empty list completed nothing, and a text is not the service's answer.
      data => (Array.isArray(data) ? data.length > 0 : !data || typeof data === 'object'),
    ),

  // Does not go through `dataOf`: the body is returned unchecked, and the caller has to judge it.
  isUserAuthorized: async (user: SSOUser) => (await httpClient.get(path`/jobcode/${user.jobCode}`)).data,
};
