/**
 * Holds the month and weekday names of four locales and picks one set for a calendar. A calendar's
 * own locale is looked up first, and the default, which `config` replaces for the whole module, is
 * used when none is given. The lists are read by position, so their order matters: January and
 * Sunday stand at index 0.
 */
export interface CalendarLocale {
  readonly monthNames: readonly string[];
  readonly monthNamesShort: readonly string[];
  /** Sunday first. */
  readonly dayNames: readonly string[];
  readonly dayNamesShort: readonly string[];
}

/**
 * Splits at each single space, so a name must not contain one, and a doubled space would shift the
 * names after it.
 */
const names = (list: string) => list.split(' ');

const english: CalendarLocale = {
  monthNames: names('January February March April May June July August September October November December'),
  monthNamesShort: names('Jan Feb Mar April May Jun Jul Aug Sept Oct Nov Dec'),
  dayNames: names('Sunday Monday Tuesday Wednesday Thursday Friday Saturday'),
  dayNamesShort: names('Sun Mon Tue Wed Thu Fri Sat'),
};

/**
 * Keys are matched exactly: 'fr' does not find 'fr-FR'.
 */
const LOCALES: Readonly<Record<string, CalendarLocale>> = {
  'en-US': english,
  'es-MX': {
    monthNames: names(
      'Enero Febrero Marzo Abril Mayo Junio Julio Agosto Septiembre Octubre Noviembre Diciembre',
    ),
    monthNamesShort: names('Ene Feb Mar Abr May Jun Jul Ago Sep Oct Nov Dic'),
    dayNames: names('Domingo Lunes Martes Miércoles Jueves Viernes Sábado'),
    dayNamesShort: names('Dom Lun Mar Mié Jue Vie Sáb'),
  },
  'fr-FR': {
    monthNames: names('Janvier Février Mars Avril Mai Juin Juillet Août Septembre Octobre Novembre Décembre'),
    monthNamesShort: names('Janv. Févr. Mars Avr. Mai Juin Juil. Août Sept. Oct. Nov. Déc.'),
    dayNames: names('Dimanche Lundi Mardi Mercredi Jeudi Vendredi Samedi'),
    dayNamesShort: names('Dim. Lun. Mar. Mer. Jeu. Ven. Sam.'),
  },
  'de-DE': {
    monthNames: names('Januar Februar März April Mai Juni Juli August September Oktober November Dezember'),
    monthNamesShort: names('Jan. Feb. März Apr. Mai Juni Juli Aug. Sept. Okt. Nov. Dez.'),
    dayNames: names('Sonntag Montag Dienstag Mittwoch Donnerstag Freitag Samstag'),
    dayNamesShort: names('So. Mo. Di. Mi. Do. Fr. Sa.'),
  },
};

/**
 * A plain variable, not React state: changing it redraws nothing, and calendars pick it up at
 * their next lookup.
 */
let defaultLocale = 'en-US';

/** Sets the locale of every calendar that names none. */
export function config(locale: string) {
  defaultLocale = locale;
}

/**
 * A locale that is given but has no entry gets English, not the default locale.
 */
export const getCalendarLocale = (locale?: string) => LOCALES[locale || defaultLocale] ?? english;
