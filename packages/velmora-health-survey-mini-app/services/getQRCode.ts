import { type ENVS, httpClient, workforceUrl } from './client';

/** The service's own picture of a code. The pass is drawn on the device instead, so that it needs no network. */
export const getQRCode = async (value: string, { env = 'STAGE' }: { readonly env?: ENVS } = {}) =>
  (await httpClient.get<unknown>(`${workforceUrl(env)}/qrcode`, { params: { value } })).data;
