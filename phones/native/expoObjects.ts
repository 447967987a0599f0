/*
 * Keeps listeners by the name of their event and calls them one after another, in the order they
 * were added, before `emit` returns.
 */
import type { Callback } from './Engine';

// The classes from which Expo's libraries derive their own.

export class EventEmitter {
  private readonly listeners = new Map<string, Set<Callback>>();

  addListener(event: string, listener: Callback) {
    const listeners = this.listeners.get(event) ?? new Set();
    // A set holds a listener once, however often it is added, so a single removal ends it.
    this.listeners.set(event, listeners.add(listener));
    return { remove: () => this.removeListener(event, listener) };
  }

  removeListener(event: string, listener: Callback) {
    this.listeners.get(event)?.delete(listener);
  }

  emit(event: string, ...args: unknown[]) {
    // The copy keeps the round fixed: a listener added during it waits for the next event.
    for (const listener of [...(this.listeners.get(event) ?? [])]) listener(...(args as never[]));
  }
}

export class NativeModule extends EventEmitter {
  constructor(readonly __expo_module_name__: string) {
    super();
  }
}

export class SharedObject extends EventEmitter {
  release() {}
}

export class SharedRef extends SharedObject {}
