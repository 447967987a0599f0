/*
 * Turns a user record into a full name, a first name or initials, and offers each as a selector
 * for the current user and for the original one. The selectors only fetch the record; the choice
 * of fields is made in the functions that take a user, which accept null or undefined as well.
 * Initials are cut from the finished full name, so both rest on the same fields.
 */
import { getOriginalUser, getUser, hasValidValue } from './selectors';
import type { GlobalState, SSOUser } from './types';

type MaybeUser = SSOUser | null | undefined;

/** The directory appends the user id to some names: "Ana Reyes - areyes.s00100". */
export const stripUserIdFromName = (name?: string) => name?.replace(/ - \w+\.s\d+/, '');

export const fullNameFromFields = (first?: string, last?: string) =>
  first && last ? `${first} ${last}` : '';

/** Names typed all in one case get capitals; "McAllister" and "de la Cruz" stay as their owners wrote them. */
export function nameCase(name = '') {
  // Text in mixed case is returned untouched. "ANA O'NEIL-REYES" becomes "Ana O'Neil-Reyes", since
  // an apostrophe or a hyphen starts a new part just as a space does.
  if (name !== name.toUpperCase() && name !== name.toLowerCase()) return name;
  return name
    .toLowerCase()
    .replace(/(^|[\s'’-])(\S)/g, (_, gap: string, letter: string) => gap + letter.toUpperCase());
}

/**
 * Without a space `indexOf` gives -1, which would make `slice` drop the last letter; raised to 0
 * it gives an empty text instead.
 */
const beforeFirstSpace = (text: string) => text.slice(0, Math.max(text.indexOf(' '), 0));

export function getNameFromUser(user: MaybeUser): string {
  const { preferredFullName, preferredFirstName, preferredLastName, displayName } = user ?? {};
  if (hasValidValue(preferredFullName)) return nameCase(stripUserIdFromName(preferredFullName));
  if (hasValidValue(preferredFirstName) && hasValidValue(preferredLastName)) {
    return nameCase(fullNameFromFields(preferredFirstName, preferredLastName));
  }
  return hasValidValue(displayName) ? nameCase(stripUserIdFromName(displayName)) : '';
}

export function getFirstNameFromUser(user: MaybeUser): string {
  const { preferredFullName, preferredFirstName, displayName } = user ?? {};
  if (hasValidValue(preferredFirstName)) return nameCase(preferredFirstName);
  // A user id at the end needs no stripping here, because it comes after the first space.
  return nameCase(
    beforeFirstSpace(hasValidValue(preferredFullName) ? preferredFullName : (displayName ?? '')),
  );
}

export function getInitialsFromUser(user: MaybeUser): string {
  // First and last word count: "Ana de la Cruz" gives "AC", and a single word gives one letter.
  const [first = '', ...others] = getNameFromUser(user).trim().split(/\s+/);
  return (first.charAt(0) + (others.at(-1)?.charAt(0) ?? '')).toUpperCase();
}

export const getUserName = (state: GlobalState) => getNameFromUser(getUser(state));
export const getUserFirstName = (state: GlobalState) => getFirstNameFromUser(getUser(state));
export const getUserInitials = (state: GlobalState) => getInitialsFromUser(getUser(state));
export const getOriginalUserName = (state: GlobalState) => getNameFromUser(getOriginalUser(state));
export const getOriginalUserFirstName = (state: GlobalState) => getFirstNameFromUser(getOriginalUser(state));
export const getOriginalUserInitials = (state: GlobalState) => getInitialsFromUser(getOriginalUser(state));

export const UserUtils = { getNameFromUser, getFirstNameFromUser, getInitialsFromUser };

export const UserSelectors = {
  getUser,
  getOriginalUser,
  getUserName,
  getUserFirstName,
  getUserInitials,
  getOriginalUserName,
  getOriginalUserFirstName,
  getOriginalUserInitials,
};
