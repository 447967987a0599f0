/** Android's back key and the browser's back button. */
export interface HardwareBack {
  /** The newest listener is asked first; one that returns true ends the matter. Returns the way to stop. */
  addListener(listener: () => boolean): () => void;
  /** What the browser does when no listener took the press. On phones the navigators do that themselves. */
  setFallback(goBack: () => void): void;
}
