import { page, paragraph, section } from './html';
import notices from './notices.json';

/** Licences are shown in the words of their authors, whatever the language of the app. */
export const thirdPartyNoticesHtml = (introduction: string, language: string) =>
  page(language, [
    paragraph(introduction),
    ...notices.map(({ names, text }) => section(names.join(', '), text)),
  ]);
