import { moment } from '@velmora/dates';

const byOwnName = (names: readonly string[]): Readonly<Record<string, string>> =>
  Object.fromEntries(names.map(name => [name, name]));

/** The English names, under which a bundle's `calendarLocale` holds its own. January first. */
export const MONTHS = byOwnName(moment.localeData('en').months());
/** Sunday first. */
export const DAYS = byOwnName(moment.localeData('en').weekdays());

export interface CalendarLocale {
  readonly monthNames: readonly string[];
  readonly monthNamesShort: readonly string[];
  readonly dayNames: readonly string[];
  readonly dayNamesShort: readonly string[];
  readonly amDesignator: string;
  readonly pmDesignator: string;
}

/** The calendar's names in the language of a translate function. A name that it lacks stays English. */
export function readCalendarLocale(t: (key: string) => string): CalendarLocale {
  function text(key: string, english: string) {
    const found = t(`calendarLocale.${key}`);
    return found.startsWith('calendarLocale.') ? english : found;
  }
  const names = (group: string, keys: object, length?: number) =>
    Object.keys(keys).map(name => text(`${group}.${name}`, name.slice(0, length)));

  return {
    monthNames: names('monthNames', MONTHS),
    monthNamesShort: names('monthNamesShort', MONTHS, 3),
    dayNames: names('dayNames', DAYS),
    dayNamesShort: names('dayNamesShort', DAYS, 3),
    amDesignator: text('amDesignator', 'AM'),
    pmDesignator: text('pmDesignator', 'PM'),
  };
}

const ENGLISH = readCalendarLocale(key => key);

/** The calendar's names by language, for code outside components. `UpdateDateLocale` fills it. */
export const LocaleConfig = {
  locales: {} as Record<string, CalendarLocale | undefined>,
  defaultLocale: 'en-US',
};

export const defaultCalendarLocale = () => LocaleConfig.locales[LocaleConfig.defaultLocale] ?? ENGLISH;

export function weekDayNames(firstWeekday = 6, { dayNamesShort } = defaultCalendarLocale()) {
  const first = firstWeekday % 7;
  return [...dayNamesShort.slice(first), ...dayNamesShort.slice(0, first)];
}
