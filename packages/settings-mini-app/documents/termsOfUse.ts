/*
 * Chooses the terms for a language and lays them out as one HTML page, using the element functions
 * so that the texts themselves stay free of markup.
 */
import { page, paragraph, section, strongParagraph, title } from './html';
import { termsEnUS } from './termsOfUse.en-US';
import { termsEsMX } from './termsOfUse.es-MX';

export function termsOfUseHtml(language: string) {
  // Only the exact tag "es-MX" gets the Spanish text; other values, a bare "es" included, get the
  // English one.
  const terms = language === 'es-MX' ? termsEsMX : termsEnUS;
  // Numbers come from the position, counted from 1, so the first English section is headed "1. Who
  // may use the app".
  return page(language, [
    title(terms.title),
    paragraph(terms.introduction),
    strongParagraph(terms.keyPoint),
    ...terms.sections.map(({ heading, paragraphs }, index) =>
      section(`${index + 1}. ${heading}`, paragraphs),
    ),
  ]);
}
