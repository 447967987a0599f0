/** Screen readers choose their voice by it, and the platform its own few texts. */
export function declareLanguage(language: string) {
  document.documentElement.lang = language;
}

export const getDeclaredLanguage = () => document.documentElement.lang;
