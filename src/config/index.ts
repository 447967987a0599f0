export { initAppConfig, waitForCurrentAppConfig } from './appConfigSagas';
export { initDeviceInfo } from './deviceInfo';
export { initNetwork } from './initNetwork';
export { initNavConfig } from './navConfigSagas';
export {
  getNavConfig,
  getNavConfigData,
  getNavConfigState,
  NavConfigActionCreators,
  NavConfigTypes,
} from './navConfigState';
export { initStoreConfig } from './storeSagas';
