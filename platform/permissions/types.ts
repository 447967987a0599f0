/** "denied" may still be asked for (never asked counts so); "blocked" only the system settings can change. */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

export interface Permissions {
  /** Fine location on Android, location while in use on iOS. */
  checkLocation(): Promise<PermissionStatus>;
  requestLocation(): Promise<PermissionStatus>;
  checkNotifications(): Promise<PermissionStatus>;
  /** With alert, badge and sound, and in a car. */
  requestNotifications(): Promise<PermissionStatus>;
  /** Tells of a change made while the app stays in the foreground, as in a browser. Returns the way to stop. */
  onChange(listener: () => void): () => void;
}
