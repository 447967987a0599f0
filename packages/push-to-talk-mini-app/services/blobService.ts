import { isHttpError, path, type RequestOptions } from '@velmora/platform/http';
import { createClient, logBadReply, logFailedRequest } from './client';

const { initClient, request } = createClient('PTT-AZURE-SERVICE-API', 'Azure Service API', {
  accept: '*/*',
  'x-ms-version': '2019-10-10',
  'x-ms-blob-type': 'BlockBlob',
  'x-ms-blob-content-type': 'audio/wav',
  'Content-Type': 'application/x-www-form-urlencoded',
});

export interface BlobResult<Response> {
  readonly response: Response;
  /** The signed address was refused: it is worth one more try with a new token. */
  readonly refreshToken?: boolean;
}

/** "RIFF" in Base64. A Wi-Fi's log-in page, kept as a message's file, would stay unplayable for good. */
const WAV_START = 'UklGR';

const blobAddress = (fileName: string, countryCode: string, store: string, sasToken: string) =>
  `${path`/${countryCode.toLowerCase()}-${store}/${fileName}`}?${sasToken}`;

async function transfer(
  operation: string,
  options: RequestOptions,
  isGood: (status: number, body: string) => boolean,
): Promise<BlobResult<string | null>> {
  try {
    const reply = await request<string>({ ...options, responseType: 'text' });
    if (isGood(reply.status, reply.data)) return { response: reply.data ?? '' };
    logBadReply(operation, reply);
    return { response: null };
  } catch (error) {
    logFailedRequest(operation, error);
    return { response: null, refreshToken: isHttpError(error) && error.response?.status === 403 };
  }
}

/** The sound of voice messages, as the Base64 of a WAV file. */
export const AzureServiceApi = {
  initClient,

  downloadAudio: (...blob: Parameters<typeof blobAddress>) =>
    transfer(
      'Download Audio',
      { method: 'get', url: blobAddress(...blob) },
      (status, body) => status === 200 && body.startsWith(WAV_START),
    ),

  async uploadAudio(data: string, ...blob: Parameters<typeof blobAddress>): Promise<BlobResult<boolean>> {
    const options = { method: 'put', url: blobAddress(...blob), data };
    const result = await transfer('Upload Audio', options, status => status === 201);
    return { ...result, response: result.response !== null };
  },
};
