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

    /** Says whether anybody listened. */
    emit(name: Name, event: Event) {
      const listening = entries.filter(entry => entry.name === name);
      for (const { listener } of listening) listener(event);
      return listening.length > 0;
    },
  };
}
