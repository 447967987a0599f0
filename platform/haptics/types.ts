export interface Haptics {
  /** One short pulse. A device that has none stays still: it never fails. */
  impact(strength: 'light' | 'medium' | 'heavy'): void;
}
