let declared = 'en-US';

/** A phone has no page: its screen reader goes by the system's language, and only the platform's few texts by this. */
export function declareLanguage(language: string) {
  declared = language;
}

export const getDeclaredLanguage = () => declared;
