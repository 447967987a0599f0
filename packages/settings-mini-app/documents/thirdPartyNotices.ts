import { page, paragraph, section } from './html';
import notices from './notices.json';

const shorter = (one: string, other: string) => (other.length < one.length ? other : one);

// A family of libraries shares one notice: its shortest name makes the heading, and all are listed below it.
const notice = ({ names, text }: (typeof notices)[number]) =>
  section(names.reduce(shorter), names.length > 1 ? [names.join(', '), ...text] : text);

/** Licences are shown in the words of their authors, whatever the language of the app. */
export const thirdPartyNoticesHtml = (introduction: string, language: string) =>
  page(language, [paragraph(introduction), ...notices.map(notice)]);
