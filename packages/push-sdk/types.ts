import type { PelkoProfile, PelkoPushEvent } from '@velmora/platform/push';
import type { Importance, PelkoDeliveryTypes, PelkoDeviceTypes } from './constants';

/** Only the value `true` claims a notification. The promise of an asynchronous listener does not. */
export type PelkoEventListener = (event: PelkoPushEvent) => unknown;

export type PelkoUser = Pick<PelkoProfile, 'userId' | 'domain' | 'countryCode'>;

export interface PelkoDevice {
  readonly type: keyof typeof PelkoDeviceTypes;
  readonly deliveryType: keyof typeof PelkoDeliveryTypes;
}

export interface PelkoNotificationChannel {
  readonly id: string;
  readonly name: string;
  readonly importance: Importance;
}

export interface Subscription {
  readonly remove: () => void;
}
