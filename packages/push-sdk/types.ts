import type { PelkoPushEvent } from '@velmora/platform/push';

/** Only the value `true` claims a notification. The promise of an asynchronous listener does not. */
export type PelkoEventListener = (event: PelkoPushEvent) => unknown;

export interface Subscription {
  readonly remove: () => void;
}
