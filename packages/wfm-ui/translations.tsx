import type { MomentInput } from '@velmora/dates';
import { getLanguage, type TextValues, textsOf } from '@velmora/texts';
import type { ComponentType } from 'react';
import { formatDate } from './dates/formatDate';
import { type CalendarLocale, LocaleConfig, readCalendarLocale } from './dates/locale';

export const SCHEDULING_LANGUAGE_NAMESPACE = 'schedules';
export const HEALTH_SURVEY_LANGUAGE_NAMESPACE = 'healthSurvey';

type Translate = (key: string, values?: TextValues) => string;

const translationsOf = (t: Translate, language: string) => ({
  t,
  i18n: { language },
  ready: true,
  calendarLocale: readCalendarLocale(t),
  format: (time: MomentInput, pattern: string) => formatDate(time, pattern, language),
});

// Each change of language or texts brings a new translate function. Until then everyone gets the same record:
// with a `format` of its own at each render, a screen would render all the days that it hands a handler to.
const translations = new WeakMap<Translate, ReturnType<typeof translationsOf>>();

function installLocale(language: string, locale: CalendarLocale) {
  LocaleConfig.locales[language] = locale;
  LocaleConfig.defaultLocale = language;
}

/** Makes the namespace's month and day names the default ones. `language` is the app's current one. */
export function UpdateDateLocale(language: string, namespace: string) {
  installLocale(language, readCalendarLocale(textsOf(namespace).t));
}

/** The texts of a namespace, its calendar names, and `format` for dates, all in the app's language. */
export function useTranslationsAndDate(
  namespace: string | readonly string[] = SCHEDULING_LANGUAGE_NAMESPACE,
) {
  'use no memo'; // The hook that it calls depends on the namespace.
  const { useTexts } = textsOf([namespace].flat()[0] ?? SCHEDULING_LANGUAGE_NAMESPACE);
  const t: Translate = useTexts();
  const known = translations.get(t) ?? translationsOf(t, getLanguage());
  translations.set(t, known);
  installLocale(known.i18n.language, known.calendarLocale);
  return known;
}

export type DateTranslations = Pick<ReturnType<typeof useTranslationsAndDate>, 't' | 'i18n'>;

/** For a component that takes `t` and `i18n` as properties. */
export const withDateTranslations =
  (namespace?: string) =>
  <Props extends object>(Component: ComponentType<Props & DateTranslations>) =>
    function WithDateTranslations(props: Props) {
      const { t, i18n } = useTranslationsAndDate(namespace);
      return <Component {...props} t={t} i18n={i18n} />;
    };
