export interface Position {
  /** Degrees, and the radius of uncertainty in metres. */
  readonly coords: { readonly latitude: number; readonly longitude: number; readonly accuracy: number };
  readonly timestamp: number;
  /** Android tells when another app made the fix up. */
  readonly mocked?: boolean;
}

/** "disabled": location is switched off or restricted on the whole device. */
export type LocationAuthorization = 'granted' | 'denied' | 'never_ask_again' | 'disabled';

export interface Geolocation {
  /** Asks the person only when the permission is not there yet. */
  requestAuthorization(): Promise<LocationAuthorization>;
  /** One fresh fix of the best accuracy, never a cached one. Fails after `timeout` milliseconds. */
  getCurrentPosition(options: { readonly timeout: number }): Promise<Position>;
}
