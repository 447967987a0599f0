export interface Links {
  canOpenURL(url: string): Promise<boolean>;
  openURL(url: string): Promise<void>;
  /** The app's page in the system settings. A browser has none, and says where its site settings are. */
  openSettings(): Promise<void>;
}
