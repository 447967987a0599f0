/*
 * Holds the home texts in Mexican Spanish, which the index beside it imports on demand. The object
 * is typed against the English texts, and one group of them is reused as it stands.
 */
import type { SameKeys } from '@velmora/texts';
import { enUS } from './en-US';

/**
 * Serves both `displayTimeText` and `anniversaryListScreen`, so a change here shows in both. With
 * a count of 3, the plural year text reads "3 años".
 */
const durations = {
  anniversary_week: '{{count}} semana',
  anniversary_month: '{{count}} mes',
  anniversary_month_plural: '{{count}} meses',
  anniversary_year: '{{count}} año',
  anniversary_year_plural: '{{count}} años',
};

/**
 * The greetings open with "¡" and carry no closing mark, so each is only the start of a sentence.
 * `errorComponent` is the English object itself, which is why `enUS` is imported as a value and
 * not just as a type.
 */
const esMX: SameKeys<typeof enUS> = {
  userGreeting: '¡Hola',
  todayDateLabel: 'Hoy es',
  korvaniWeek: 'Semana {{week}}',
  covidBanner: 'Novedades sobre COVID-19 e información de vacunas',
  greetingTab: {
    birthday: '¡Feliz cumpleaños',
    anniversary_week: '¡Feliz aniversario de {{count}} semana',
    anniversary_month: '¡Feliz aniversario de {{count}} mes',
    anniversary_month_plural: '¡Feliz aniversario de {{count}} meses',
    anniversary_year: '¡Feliz aniversario de {{count}} año',
    anniversary_year_plural: '¡Feliz aniversario de {{count}} años',
  },
  errorComponent: enUS.errorComponent,
  anniversaryHeaderLabel: 'Celebra a tus compañeros',
  anniversaryHomeOverview: {
    today: {
      title_birthday: 'Cumpleaños de hoy',
      title_birthday_plural: 'Cumpleaños de hoy',
      title_anniversary: 'Aniversario de hoy',
      title_anniversary_plural: 'Aniversarios de hoy',
    },
    tomorrow: {
      title_birthday: 'Cumpleaños de mañana',
      title_birthday_plural: 'Cumpleaños de mañana',
      title_anniversary: 'Aniversario de mañana',
      title_anniversary_plural: 'Aniversarios de mañana',
    },
    displayTimeText: durations,
    additionalFooter: {
      viewMoreDetails: 'ver más detalles',
      noUpcoming: 'no hay cumpleaños ni aniversarios próximos',
      moreInStore: '+{{count}} más en la tienda',
      viewUpcoming: 'ver próximos cumpleaños y aniversarios',
    },
  },
  birthdays: 'Cumpleaños',
  anniversaries: 'Aniversarios',
  anniversaryListScreen: durations,
  back: 'Atrás',
};

export default esMX;
