export interface StoreWifiLocator {
  /** The stores whose network the device is on. Fails outside every store network. */
  getStoreIDList(): Promise<readonly string[]>;
}
