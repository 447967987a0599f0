/** Listeners by event name, run in the order in which they were added. */
export function createEmitter<Name extends string, Event>() {
  let entries: readonly { readonly name: Name; readonly listener: (event: Event) => void }[] = [];
  return {
    addListener(name: Name, listener: (event: Event) => void) {
      const entry = { name, listener };
      entries = [...entries, entry];
      return {
        remove() {
          entries = entries.filter(other => other !== entry);
        },
      };
    },

    removeAllListeners(name: Name) {
      entries = entries.filter(other => other.name !== name);
    },

    emit(name: Name, event: Event) {
      for (const entry of entries) if (entry.name === name) entry.listener(event);
    },
  };
}

/** An emitter of one event, whose `listen` returns the way to stop, as `useSyncExternalStore` wants it. */
export function createSignal<Event = void>() {
  const emitter = createEmitter<'signal', Event>();
  return {
    listen: (listener: (event: Event) => void) => emitter.addListener('signal', listener).remove,
    send: (event: Event) => emitter.emit('signal', event),
  };
}
