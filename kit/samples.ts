import { useLanguage } from '@velmora/texts';

/** `sample('Clock in', 'Marcar entrada')`: a text for an example, in the page's language. */
export function useSample() {
  const spanish = useLanguage() === 'es-MX';
  return (english: string, inSpanish: string) => (spanish ? inSpanish : english);
}
