import { useTranslationsAndDate } from '@velmora/wfm-ui/translations';

/** Formats a date in the app's language. */
export const useFormat = () => useTranslationsAndDate().format;
