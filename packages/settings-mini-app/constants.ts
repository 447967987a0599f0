export const APP_NAME = 'settings';
export const COMPOSITE_APP = 'velmora';

export const REDUX_STORE_KEY = 'settings';
export const REDUX_MINI_APP_KEY = 'settingsMiniApp';

export const ASYNC_STORAGE_KEYS = {
  LOCALE: 'settings/selectedLocale',
  // Devices in the field hold the key in this spelling.
  HAPTICS_STATE: 'settings/hepticsState',
} as const;
