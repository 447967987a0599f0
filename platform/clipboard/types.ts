export interface Clipboard {
  /** False when the device refused; it never rejects. */
  setString(text: string): Promise<boolean>;
}
