export { fromBase64, toBase64 } from './base64';
export { files } from './files';
export type * from './types';
