import { getJobName as jobNameOf } from '../library/parsing';

/** Unlike the parser's, it leaves a missing job missing. */
export const getJobName = (text?: string | null) => (text ? jobNameOf(text) : text);

// The scheduling services write names as "FAMILY, GIVEN".

export const capitalised = (word = '') => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

/** "Ana" of "REYES, ANA". */
export const showFirstNameOnly = (name?: string) => name && capitalised(name.split(', ').at(-1));

/** "Ana Rey" of "REYES, ANA": enough to tell two Anas apart. */
export function flipName(name?: string) {
  if (!name?.includes(', ')) return showFirstNameOnly(name);
  return `${showFirstNameOnly(name)} ${capitalised(name.split(', ')[0]?.slice(0, 3))}`;
}

/** "Reyes, Ana" of "Ana Reyes". */
export function lastNameFirst(name?: string) {
  if (!name) return name;
  const words = name.split(' ');
  return `${words.at(-1)}, ${words[0]}`;
}
