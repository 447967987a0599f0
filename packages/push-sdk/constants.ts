export const PelkoPushEventTypes = {
  /** Arrives while the app is in the foreground. */
  ON_FOREGROUND_NOTIFICATION: 'onForegroundNotification',
  /** Was opened while the app was in the background or not running. */
  ON_BACKGROUND_NOTIFICATION: 'onBackgroundNotification',
  /** Silent data. */
  ON_CONTENT_AVAILABLE_NOTIFICATION: 'onContentAvailableNotification',
} as const;

export const Domain = {
  HOMEOFFICE: 'HOMEOFFICE',
  STOREORCLUB: 'STOREORCLUB',
  DC: 'DC',
  CANDIDATE: 'CANDIDATE',
} as const;

export const PelkoEnvironment = { DEV: 'DEV', STAGE: 'STAGE', PROD: 'PROD' } as const;
export const PelkoDeliveryTypes = { FCM: 'FCM', MQTT: 'MQTT' } as const;
export const PelkoDeviceTypes = { ANDROID: 'ANDROID', IOS: 'IOS' } as const;

export enum Importance {
  IMPORTANCE_NONE,
  IMPORTANCE_MIN,
  IMPORTANCE_LOW,
  IMPORTANCE_DEFAULT,
  IMPORTANCE_HIGH,
}
