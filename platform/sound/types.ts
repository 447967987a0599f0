export interface Sound {
  /** Plays a packaged sound (`import beep from './beep.mp3'`). True once it played to its end; never fails. */
  play(asset: number): Promise<boolean>;
  /** Milliseconds, in turn of waiting and of vibrating. */
  vibrate(pattern: readonly number[]): void;
}
