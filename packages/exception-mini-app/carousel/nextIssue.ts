import { type ExceptionItem, isOpen } from '../state/types';

/** The first open item after `index`, else the first open one of all, else simply the next card. */
export function nextIssueIndex(items: readonly ExceptionItem[], index: number) {
  const later = items.findIndex((item, at) => at > index && isOpen(item));
  const open = later >= 0 ? later : items.findIndex(isOpen);
  return open >= 0 ? open : (index + 1) % items.length;
}
