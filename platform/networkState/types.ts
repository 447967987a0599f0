export interface NetworkState {
  /** "wifi", "cellular", "none", "unknown" or another kind of connection. */
  readonly type: string;
  readonly isConnected: boolean | null;
  readonly isInternetReachable: boolean | null;
  readonly details: { readonly strength?: number | null; readonly cellularGeneration?: string | null } | null;
}

export interface NetworkStateSource {
  fetch(): Promise<NetworkState>;
  /** Reports the current state soon after the call, then every change. Returns the way to stop. */
  addEventListener(listener: (state: NetworkState) => void): () => void;
}
