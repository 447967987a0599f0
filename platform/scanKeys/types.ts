/**
 * The codes of a scanner that acts as a keyboard. Mini apps use `KVBarcodeScanner`;
 * the shell and every window over it mount a `ScanKeysField`, without which a phone hears no keys.
 *
 * In a browser all keys are watched, whether a mini app listens or not: a scan presses nothing, and a text field
 * that it went into gets its former text back.
 */
export interface ScanKeys {
  /** Returns the way to stop. */
  listen(onCode: (code: string) => void): () => void;
}
