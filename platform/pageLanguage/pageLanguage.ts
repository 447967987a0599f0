/** A phone has no page: its screen reader goes by the system's language. */
export function declareLanguage(_language: string) {}
