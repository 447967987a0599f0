/** Pairs each entry with its position, as the React key of a list that can hold equal entries and is never reordered. */
export const withKeys = <Entry>(list: readonly Entry[]) => [...list.entries()];
