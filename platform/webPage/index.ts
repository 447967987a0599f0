export { fontAddress } from './fontAddress';
export type * from './types';
export { WebPage } from './WebPage';
export { WebView } from './WebView';
