export type PushEventType =
  'onForegroundNotification' | 'onBackgroundNotification' | 'onContentAvailableNotification';

export interface PelkoPushEvent {
  readonly title?: string;
  readonly body?: string;
  /** Its `category` tells which mini app the message is for. */
  readonly customData?: Readonly<Record<string, string | undefined>>;
}

export interface PelkoOptions {
  readonly appUUID: string;
  readonly consumerId: string;
  readonly environment: 'DEV' | 'STAGE' | 'PROD';
  readonly authToken: string;
}

export interface PelkoProfile {
  /** A candidate has none. */
  readonly siteId?: string;
  readonly domain: 'HOMEOFFICE' | 'STOREORCLUB' | 'DC' | 'CANDIDATE';
  readonly userId: string;
  readonly countryCode: string;
}

export interface RegisteredProfile extends PelkoProfile {
  readonly profileId: string;
}

/** Exported as `Pelko`. A device has one profile at a time; registrations take effect in the order of the calls. */
export interface PushPlatform {
  charge(options: PelkoOptions): Promise<void>;
  /** Someone who has not opted in still gets the silent messages. */
  register(profile: PelkoProfile, optIn?: boolean): Promise<RegisteredProfile>;
  /** Needs no token, so it works after the sign-out. Whoever has signed in in another tab stays registered. */
  unregister(): Promise<void>;
  setAuthToken(token: string): Promise<void>;
  /** Clears the app's shown notifications and its badge. */
  cancelNotifications(): Promise<void>;
  registerForRemoteNotifications(): Promise<void>;
}

/** Exported as `PelkoPushEvents`. Silent until the charge, which also brings the notification that launched the app. */
export interface PushEventEmitter {
  addListener(type: PushEventType, listener: (event: PelkoPushEvent) => void): { remove(): void };
}

/** The operating system's side of notifications. */
export interface NotificationCentre {
  /** The device's address at the system's push service; nothing where there is no such service. */
  getPushToken(): Promise<string | undefined>;
  dropPushToken(): Promise<void>;
  watch(onArrived: (message: PelkoPushEvent) => void, onOpened: (message: PelkoPushEvent) => void): void;
  show(message: PelkoPushEvent): Promise<void>;
  clear(): Promise<void>;
}
