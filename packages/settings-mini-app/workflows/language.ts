import { localeActions } from '@velmora/global-store';
import { errorMessage } from '@velmora/logger';
import { changeLanguage, getLanguage } from '@velmora/texts';
import { logEvent, logger } from '../services/reporting';
import { readLanguage, storeLanguage } from '../services/storedPreferences';
import { LANGUAGE_MAP, type LanguageOption } from '../state/languages';

const DEFAULT_VALUE = 'NOT_SELECTED';

/**
 * Puts the stored record back into the state. The language of the texts is left to the shell,
 * whose own entry also holds a later choice made on the sign-in screen.
 */
export async function checkLocale() {
  try {
    const record = await readLanguage();
    if (record) localeActions.localeConfigSuccess(record);
  } catch {
    logEvent('language_init_failed');
  }
}

export async function chooseLanguage({ locale, code }: LanguageOption) {
  const current_language = LANGUAGE_MAP[getLanguage()] ?? DEFAULT_VALUE;
  const record = { language: locale, languageCode: code };
  logEvent(`${LANGUAGE_MAP[locale]}_selected`, { current_language });
  try {
    await changeLanguage(locale);
    // A second press may have overtaken this one while its texts were loading.
    if (getLanguage() !== locale) return;
    localeActions.localeConfigSuccess(record);
    await storeLanguage(record);
    logger.debug('langauage changed', { locale, code });
  } catch (error) {
    logEvent('language_change_failed', { current_language, requested_language: LANGUAGE_MAP[locale] });
    logger.error('error while chaning language', { locale, code, message: errorMessage(error) });
  }
}
