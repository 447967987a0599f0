import type { MomentInput } from '@velmora/dates';
import { type TextValues, textsOf, useLanguage } from '@velmora/texts';
import type { ComponentType } from 'react';
import { formatDate } from './dates/formatDate';
import { type CalendarLocale, LocaleConfig, readCalendarLocale } from './dates/locale';

export const SCHEDULING_LANGUAGE_NAMESPACE = 'schedules';
export const HEALTH_SURVEY_LANGUAGE_NAMESPACE = 'healthSurvey';

type Translate = (key: string, values?: TextValues) => string;

// Each change of texts brings a new translate function, so the names are read once for each.
const localeByTranslate = new WeakMap<Translate, CalendarLocale>();

function installLocale(language: string, t: Translate) {
  const locale = localeByTranslate.get(t) ?? readCalendarLocale(t);
  localeByTranslate.set(t, locale);
  LocaleConfig.locales[language] = locale;
  LocaleConfig.defaultLocale = language;
  return locale;
}

/** Makes the namespace's month and day names the default ones. `language` is the app's current one. */
export function UpdateDateLocale(language: string, namespace: string) {
  const { t } = textsOf(namespace);
  installLocale(language, key => t(key));
}

/** The texts of a namespace, its calendar names, and `format` for dates, all in the app's language. */
export function useTranslationsAndDate(
  namespace: string | readonly string[] = SCHEDULING_LANGUAGE_NAMESPACE,
) {
  'use no memo'; // The hook that it calls depends on the namespace.
  const { useTexts } = textsOf([namespace].flat()[0] ?? SCHEDULING_LANGUAGE_NAMESPACE);
  const t: Translate = useTexts();
  const language = useLanguage();
  return {
    t,
    i18n: { language },
    ready: true,
    calendarLocale: installLocale(language, t),
    format: (time: MomentInput, pattern: string) => formatDate(time, pattern, language),
  };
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
