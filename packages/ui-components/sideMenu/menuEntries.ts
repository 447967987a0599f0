import type { GlobalNavMenuItem } from '@velmora/config-components';
import { textOf } from '@velmora/platform/http';

// The menu comes from a server. One odd entry must not take it down: it holds the way to sign out.

/** A title that lacks the language stays empty. */
export const getDisplayTitle = ({ title }: Pick<GlobalNavMenuItem, 'title'>, locale: string) =>
  textOf(typeof title === 'string' ? title : title?.[locale]) ?? '';

export const getActionType = ({ action }: Pick<GlobalNavMenuItem, 'action'>) =>
  textOf(action?.type)?.toUpperCase() ?? '';

export const isAllowed = (entry: GlobalNavMenuItem, clockIn: boolean) => clockIn || !entry.clockCheckRequired;

function findEntry(
  title: string,
  locale: string,
  entries: readonly GlobalNavMenuItem[],
): GlobalNavMenuItem | undefined {
  for (const entry of entries) {
    if (getDisplayTitle(entry, locale) === title) return entry;
    const found = Array.isArray(entry.subMenus) && findEntry(title, locale, entry.subMenus);
    if (found) return found;
  }
  return undefined;
}

/** Whether the first entry with this title, on any level, may be used now. */
export function isMenuEnabled(
  title: string,
  locale: string,
  entries: readonly GlobalNavMenuItem[],
  clockIn: boolean,
) {
  const entry = findEntry(title, locale, entries);
  return entry?.enabled === true && isAllowed(entry, clockIn);
}
