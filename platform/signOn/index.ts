export { ssoEventEmitter } from './events';
export { isHeldByOtherTab } from './session';
export { KVSingleSignOn } from './singleSignOn';
export { sitePrompt } from './sitePrompt';
export type * from './types';
