// These two mini apps have their slices, and nothing else, in the start.
import '@velmora/feedback-velmora-miniapp/surveys';
import '@velmora/onvessa-mini-app/start';
import { initEnv } from '@velmora/global-store';
import { initAnalytics } from './analytics';
import { initAppState, initScreenTracker } from './appState';
import { initBiometrics } from './biometrics/biometricWorkflows';
import { initAppConfig, initDeviceInfo, initNavConfig, initNetwork, initStoreConfig } from './config';
import { initCellularDataSaverSaga } from './dataSaver';
import { initHttpClientConfig } from './http';
import { initTranslations } from './language/initTranslations';
import { initLogger } from './logging';
import { initPermissions } from './permissions/permissionWorkflows';
import { initNotifications } from './push';
import { initSsoFeedback } from './signIn/ssoFeedbackState';
import { addSSOListeners } from './signOn/ssoListeners';
import { initStartupSaga } from './startup';
import { initTermsOfUseSagas } from './termsOfUse/termsOfUseWorkflows';
import { initAppVersions, initUpdateCheck } from './updates';
import { initWhatsNew } from './whatsNew';

/** Adds the core's slices and starts its workflows, once, before anything is rendered. The order matters. */
export function onImport() {
  // These calls run from top to bottom and nothing here catches, so one that throws keeps those
  // below it from running.
  addSSOListeners();
  initEnv();
  // Its result is not awaited, so the steps below must not count on it being finished.
  void initDeviceInfo();
  initNetwork();
  initLogger();
  initHttpClientConfig();
  initStoreConfig();
  initScreenTracker();
  initAnalytics();
  initNotifications();
  initAppConfig();
  initUpdateCheck();
  initNavConfig();
  initAppVersions();
  // Registers the permissions reducer and then its sagas, so both are in place when
  // initStartupSaga is called further down.
  initPermissions();
  initBiometrics();
  initTermsOfUseSagas();
  initWhatsNew();
  initStartupSaga();
  initSsoFeedback();
  initAppState();
  initCellularDataSaverSaga();
  // Not awaited either: the return of onImport is no sign that the translations are ready.
  void initTranslations();
}
