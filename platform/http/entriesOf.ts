/** The entries of a list that came from outside, without the null ones. Anything but a list has none. */
export const entriesOf = <Entry>(list: readonly Entry[] | null | undefined): readonly Entry[] =>
  Array.isArray(list) ? list.filter(entry => entry != null) : [];
