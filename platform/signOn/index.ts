export { ssoEventEmitter } from './events';
export { KVSingleSignOn } from './singleSignOn';
export { sitePrompt } from './sitePrompt';
export type * from './types';
