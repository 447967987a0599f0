import { getStore, getUser, type SSOUser } from '@velmora/global-store';
import { HttpClient, type RequestConfig } from '@velmora/platform/http';
import { uuid } from '@velmora/platform/random';
import { address, environment, setting } from '@velmora/platform/settings';
import { KVSingleSignOn } from '@velmora/platform/signOn';

type Value = string | number | null | undefined;

const ATTRIBUTES = [
  'qin',
  'userId',
  'facilityRegionNumber',
  'facilityNumber',
  'fullName',
  'firstName',
  'lastName',
  'employmentStatus',
  'facilityCountryCode',
  'payType',
  'jobCategoryCode',
  'jobCategoryCodeDesc',
  'centralizedJobCode',
  'department',
  'workEmail',
  'displayName',
  'hireDate',
  'mdseDivNumber',
  'associateTypeCode',
  'facilityDivNumber',
  'facilityStateProvCode',
  'geographicCategoryCode',
  'preferredFirstName',
  'preferredLastName',
  'preferredMiddleName',
  'preferredNameTitle',
  'preferredNameSocialSuffix',
  'preferredFullName',
] as const;

export type Attribute = (typeof ATTRIBUTES)[number];

export interface DirectoryAssociate
  extends Readonly<Partial<Record<Attribute | 'fullyQualifiedUserID', Value>>> {
  readonly punch?: Readonly<
    Partial<Record<'clockStatus' | 'lastPunchTime' | 'lastPunchType' | 'siteNbr', Value>>
  > | null;
  readonly birthDate?: { readonly raw?: string } | null;
}

const getQuery = (id: string) => ({
  query: `query ($id: String!) {
    getAssociateById(id: $id, idType: USERID) {
      ${ATTRIBUTES.join(' ')}
      secondaryJobs { secondaryStoreJobCode secondaryStoreDeptNumber secondaryStoreJobCodeDesc }
      punch { clockStatus lastPunchTime lastPunchType siteNbr }
      birthDate { raw }
    }
  }`,
  variables: { id },
});

const mervaneEndpoint = `${address('externalGateway')}/api-proxy/service/Associate/Read-Orchestrator/v1/graphql`;
const CONSUMER_ID = setting(
  'associateReadConsumerId',
  environment === 'dev' ? '4c6e8a0c-2e4a-4c7e-b9d1-f3a5c7e9b1d3' : '8f1b3d5f-7b9d-4e2f-8c4a-6e8c0a2e4c6a',
);
const TIMEOUT_MS = 15_000;

const getCorrelationId = (user: SSOUser | null) =>
  [user?.countryCode, user?.siteId, uuid()].filter(Boolean).join('-');

async function refreshTokenCallback(config: RequestConfig) {
  const headers = {
    authorization: `Bearer ${await KVSingleSignOn.getFreshAccessToken()}`,
    'KV_QOS.CORRELATION_ID': getCorrelationId(getUser(getStore().getState())),
    SourceClient: 'VELMORA',
  };
  return { ...config, headers: { ...config.headers, ...headers } };
}

const httpClient = new HttpClient({
  headers: { ping_token_idp: 'yes', 'kv_consumer.id': CONSUMER_ID },
  timeout: TIMEOUT_MS,
  refreshTokenCallback,
});

interface Answer {
  readonly data?: { readonly getAssociateById?: DirectoryAssociate | null };
}

export async function fetchAssociate(userId: string) {
  const response = await httpClient.post<Answer>(mervaneEndpoint, { data: getQuery(userId) });
  return response.data.data?.getAssociateById;
}
