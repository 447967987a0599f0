/** A text as the app takes it from a server. */
export const both = (english: string, spanish: string) => ({ 'en-US': english, 'es-MX': spanish });
