/*
 * Reads the current language through a hook and hands it to a content getter, so the rules of
 * hooks apply to its callers.
 */
import { useLanguage } from '@velmora/texts';

export const useContent = <Content>(getContent: (language: string) => Content) => getContent(useLanguage());
