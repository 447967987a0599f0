/** Facts about the device and the installed app. No text is ever empty. */
export interface Device {
  readonly os: 'ios' | 'android' | 'web';
  readonly osVersion: string;
  readonly brand: string;
  readonly model: string;
  /** The hardware model identifier, such as "iPhone15,2". */
  readonly deviceId: string;
  /** Tells this installation from every other. */
  readonly uniqueId: string;
  readonly isTablet: boolean;
  readonly appName: string;
  readonly appVersion: string;
  readonly buildNumber: string;
  readonly bundleId: string;
  /** The person's first language, as "es_MX" or "es". */
  readonly locale: string;
  getDeviceName(): Promise<string>;

  isEmulator(): Promise<boolean>;
  /** By Android package id. False on iOS, and in the browser unless it plays a company device. */
  isAppInstalled(packageId: string): Promise<boolean>;
}
