export interface PagingWindow {
  /** The days that earlier pages cover. */
  readonly dayOffset: number;
  readonly dayLimit: number;
}

export const FIRST_WINDOW: PagingWindow = { dayOffset: 0, dayLimit: 2 };

const MOST_DAYS = 30;

/** Nothing at the end of the history. After an empty page the window doubles, to get through quiet weeks. */
export function nextWindow(
  { dayOffset, dayLimit }: PagingWindow,
  wasEmpty: boolean,
): PagingWindow | undefined {
  if (dayOffset + dayLimit >= MOST_DAYS) return undefined;
  const doubles = wasEmpty && dayOffset + 2 * dayLimit <= MOST_DAYS;
  return { dayOffset: dayOffset + dayLimit, dayLimit: doubles ? 2 * dayLimit : dayLimit };
}
