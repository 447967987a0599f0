import { device } from '@velmora/platform/device';
import { bestEffortStorage } from '@velmora/platform/storage';
import { onLanguageChanged, startTexts } from '@velmora/texts';
// Loaded for its effect: the shell's texts must be known before their language is fetched.
import '../texts';

export const LANGUAGE_KEY = 'velmora_language';

export async function getDeviceLanguage() {
  const stored = await bestEffortStorage.getItem(LANGUAGE_KEY);
  return stored || (/^es(?:[_-]|$)/i.test(device.locale) ? 'es-MX' : 'en-US');
}

const persistLanguage = (language: string) => void bestEffortStorage.setItem(LANGUAGE_KEY, language);

export async function initTranslations() {
  await startTexts(await getDeviceLanguage());
  // Only now: a language that nobody chose goes on following the device.
  onLanguageChanged(persistLanguage);
}
