import { createEmitter } from '../emitter';
import type { PelkoPushEvent, PushEventEmitter, PushEventType } from './types';

const emitter = createEmitter<PushEventType, PelkoPushEvent>();
let openedUnheard: PelkoPushEvent | undefined;

export function announce(type: PushEventType, message: PelkoPushEvent) {
  const heard = emitter.emit(type, message);
  if (type === 'onBackgroundNotification') openedUnheard = heard ? undefined : message;
}

export const PelkoPushEvents: PushEventEmitter = {
  addListener(type, listener) {
    if (type === 'onBackgroundNotification')
      queueMicrotask(() => openedUnheard && announce(type, openedUnheard));
    return emitter.addListener(type, listener);
  },
};
