/** The launch screen, which stays up until it is told to go. */
export interface Splash {
  /** Called by the entry, before anything is rendered. */
  hold(): void;
  /** May be called any number of times. */
  hide(): void;
}
