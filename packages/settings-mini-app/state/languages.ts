import type { GlobalState } from '@velmora/global-store';

export interface LanguageOption {
  readonly code: number;
  readonly locale: string;
  /** In the language itself, so that its speakers find it whatever the app shows. */
  readonly name: string;
}

const LANGUAGES: readonly LanguageOption[] = [
  { code: 101, locale: 'en-US', name: 'English' },
  { code: 102, locale: 'es-MX', name: 'Español' },
];

/** What telemetry calls each language. */
export const LANGUAGE_MAP: Readonly<Record<string, string>> = { 'en-US': 'english', 'es-MX': 'spanish' };

export const languages = () => LANGUAGES;

export const getLanguages = (state: GlobalState) => state.settingsMiniApp?.languages ?? LANGUAGES;
