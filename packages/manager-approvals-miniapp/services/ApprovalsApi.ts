import { env, isProduction } from '@velmora/env';
import { getCountryCode, getDeviceInfo, getStore, getUserId, type SSOUser } from '@velmora/global-store';
import { KVNetworkSelectors, NetworkType, serviceClient } from '@velmora/network';
import { type HttpResponse, isRecordList, path } from '@velmora/platform/http';
import { version as miniAppVersion } from '../package.json';
import type { ApprovalRecord, CompletionRecord, DepartmentSummaryList, TypeSummary } from '../state/records';

const MANAGER_APPROVALS_ORCH_URL_PATH = 'api-proxy/service/manager/approvals-orchestrator/v1';

const getNetworkType = () => KVNetworkSelectors.getNetworkType(getStore().getState());

const httpClient = serviceClient('manager-approvals-miniApp-httpClient', () => ({
  baseURL: `${getNetworkType() === NetworkType.internal ? env.internalBffUrl : env.externalBffUrl}/${MANAGER_APPROVALS_ORCH_URL_PATH}`,
  timeout: 10_000,
  headers: {
    'kv_consumer.id': env.consumerId,
    'KV_SVC.NAME': 'MANAGER-APPROVALS-ORCHESTRATOR',
    'KV_SVC.ENV': isProduction() ? 'prod:1.0.0' : 'stg:1.0.0',
    'KRV-SVC-Userid': getUserId(getStore().getState()),
  },
}));

/** What the company's statistics want to know of the device that a decision came from. */
function dataHubHeaders() {
  const { brand = '', deviceId = '', os = '', appVersion = '' } = getDeviceInfo(getStore().getState()) ?? {};
  const isExternal = getNetworkType() === NetworkType.external;
  return {
    velmora: Number(isExternal),
    deviceModel: `${brand} ${deviceId}`,
    devicePlatform: os,
    isEnterpriseDevice: Number(!isExternal),
    sourceAppVersion: appVersion,
    value: miniAppVersion,
  };
}

const storeOf = (user: SSOUser) => path`/country/${getCountryCode(user)}/store/${user.siteId}`;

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

  fetchApprovals: (user: SSOUser, department: number | undefined, subWorkType: string) =>
    dataOf(
      httpClient.get<readonly ApprovalRecord[]>(storeOf(user) + path`/subWorkType/${subWorkType}`, {
        params: { department: department || undefined },
      }),
      isRecordList,
    ),

  completeManagerApprovals: (updatedWorkOrders: readonly CompletionRecord[]) =>
    dataOf(
      httpClient.put('/complete', { data: updatedWorkOrders, headers: dataHubHeaders() }),
      // An empty list completed nothing, and a text is not the service's answer.
      data => (Array.isArray(data) ? data.length > 0 : !data || typeof data === 'object'),
    ),

  isUserAuthorized: async (user: SSOUser) => (await httpClient.get(path`/jobcode/${user.jobCode}`)).data,
};
