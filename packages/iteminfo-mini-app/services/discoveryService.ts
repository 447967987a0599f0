import { createSignal } from '@velmora/platform/emitter';
import { path } from '@velmora/platform/http';
import { DISCOVERY_HOSTS } from '../constants/settings';
import { recordsOf } from '../utils/values';
import { byodHeaders, itemInfoHttpClient, setHttpHeaders } from './httpClient';
import { itemInfoLoggingService } from './loggingService';
import { serviceError } from './serviceError';

export interface Caller {
  readonly userId?: string;
  readonly storeNumber?: string;
  readonly isByod: boolean;
  readonly env: string;
}

interface ServiceList {
  readonly endpoints?: {
    readonly serviceList?: readonly { readonly name: string; readonly matchUrl: string }[];
  };
}

export function getDiscoveryUrls(storeNumber = '', userId = '') {
  const ownPart = path`/discovery/countries/US/divisions/1/stores/${storeNumber}/users/${userId}`;
  return { byod: DISCOVERY_HOSTS.byod + ownPart, internal: DISCOVERY_HOSTS.internal + ownPart };
}

/** Knows the base address of each item service, for one store, person and network at a time. */
export class DiscoveryService {
  private baseUrlsMapping = new Map<string, string>();
  private discoveryBaseUrl = '';
  /** The three lookups of a first scan share one discovery request. Gives its failure, if any. */
  private fetching?: Promise<unknown>;
  private readonly changed = createSignal();

  readonly onChange = this.changed.listen;

  async init(storeNumber?: string, userId?: string, isByod = true) {
    this.chooseAddress(storeNumber, userId, isByod);
    await this.refresh();
  }

  getBaseUrlSync(serviceName: string) {
    return this.baseUrlsMapping.get(serviceName) || undefined;
  }

  /** Fails when discovery could not be reached, so that being offline is not taken for a fault of the service. */
  async getBaseUrl({
    serviceName,
    storeNumber,
    userId,
    isByod,
    env,
  }: Caller & { readonly serviceName: string }) {
    // A screen's first lookups are sent before the entry has started discovery.
    if (isByod) setHttpHeaders(byodHeaders(env));
    this.chooseAddress(storeNumber, userId, isByod);
    if (this.baseUrlsMapping.size === 0) {
      const failure = await this.refresh();
      if (serviceError.clientError(failure)) throw failure;
    }
    return this.getBaseUrlSync(serviceName);
  }

  /** The addresses of another store, person or network are not used any further. */
  private chooseAddress(storeNumber: string | undefined, userId: string | undefined, isByod: boolean) {
    const url = getDiscoveryUrls(storeNumber, userId)[isByod ? 'byod' : 'internal'];
    if (url === this.discoveryBaseUrl) return;
    this.discoveryBaseUrl = url;
    this.baseUrlsMapping = new Map();
    this.fetching = undefined;
  }

  private refresh() {
    if (this.fetching) return this.fetching;
    const fetching = this.fetchDiscoveryServiceList(this.discoveryBaseUrl).finally(() => {
      if (this.fetching === fetching) this.fetching = undefined;
    });
    this.fetching = fetching;
    return fetching;
  }

  private async fetchDiscoveryServiceList(url: string): Promise<unknown> {
    try {
      const { data } = await itemInfoHttpClient.request<ServiceList>({ url, method: 'GET' });
      if (url === this.discoveryBaseUrl) this.reformatDiscoveryServiceList(data);
      return undefined;
    } catch (error) {
      itemInfoLoggingService.error(
        'DiscoveryService, fetchDiscoveryService error: ',
        serviceError.parseError(error),
      );
      return error;
    }
  }

  private reformatDiscoveryServiceList(body: ServiceList) {
    const services = body.endpoints?.serviceList;
    if (!Array.isArray(services)) throw new Error('The answer holds no service list');
    this.baseUrlsMapping = new Map(recordsOf(services).map(({ name, matchUrl }) => [name, matchUrl]));
    this.changed.send();
  }
}

export const discoveryService = new DiscoveryService();
