/**
 * The codes of a scanner that acts as a keyboard. Mini apps use `KVBarcodeScanner`;
 * the shell and every window over it mount a `ScanKeysField`, without which a phone hears no keys.
 */
export interface ScanKeys {
  /** Returns the way to stop. */
  listen(onCode: (code: string) => void): () => void;
}
