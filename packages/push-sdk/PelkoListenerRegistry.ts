import { DefaultLogger, describeError } from '@velmora/logger';
import { type PelkoPushEvent, PelkoPushEvents, type PushEventType } from '@velmora/platform/push';
import { PelkoPushEventTypes } from './constants';
import type { PelkoEventListener, Subscription } from './types';

const logger = DefaultLogger.clone({}, { id: 'push-sdk' });

interface Entry {
  listeners: readonly PelkoEventListener[];
  readonly executeListeners: PelkoEventListener;
  /** To the push platform's events: made for the first listener, and never ended. */
  subscription?: Subscription;
}

function forEachKind<Value>(make: (type: PushEventType) => Value) {
  const entries = Object.values(PelkoPushEventTypes).map(type => [type, make(type)]);
  return Object.fromEntries(entries) as Record<PushEventType, Value>;
}

/** One mini app's failure must not keep a notification from the others. */
function isClaimedBy(listener: PelkoEventListener, event: PelkoPushEvent) {
  try {
    return listener(event) === true;
  } catch (error) {
    logger.error('A push listener failed', describeError(error));
    return false;
  }
}

/** Offers each notification to the listeners of its kind in turn; what none claims goes to the default one. */
export class PelkoListenerRegistry {
  private readonly defaultListeners = forEachKind((): PelkoEventListener => () => true);

  private readonly eventSubscriptionMap = forEachKind(
    (type): Entry => ({ listeners: [], executeListeners: event => this.runListeners(type, event) }),
  );

  readonly addListener = (eventType: PushEventType, listener: PelkoEventListener): Subscription => {
    const entry = this.eventSubscriptionMap[eventType];
    // Wrapped, so that a function added twice is removed once.
    const added: PelkoEventListener = event => listener(event);
    entry.listeners = [...entry.listeners, added];
    entry.subscription ??= PelkoPushEvents.addListener(eventType, entry.executeListeners);
    return {
      remove: () => {
        entry.listeners = entry.listeners.filter(other => other !== added);
      },
    };
  };

  readonly setDefaultListener = (eventType: PushEventType, listener: PelkoEventListener) => {
    this.defaultListeners[eventType] = listener;
  };

  readonly runListeners = (eventType: PushEventType, event: PelkoPushEvent): unknown =>
    this.eventSubscriptionMap[eventType].listeners.some(listener => isClaimedBy(listener, event)) ||
    this.defaultListeners[eventType](event);
}
