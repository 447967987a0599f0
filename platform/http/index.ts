export { entriesOf, isRecord, isRecordList, numberOf, recordOf, textOf } from './answers';
export { graphqlString, path } from './escaping';
export { defaultHttpClient, HttpClient, plainHttpClient } from './HttpClient';
export { HttpError, isCancel, isHttpError, isUnanswered } from './HttpError';
export { addressOf, networkAdapter } from './networkAdapter';
export { BackendErrorCodes, NetworkErrorCodes, SeError } from './SeError';
export type * from './types';
