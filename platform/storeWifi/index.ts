export { WifiStoreLocator } from './storeWifi';
export type * from './types';
