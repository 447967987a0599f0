/*
 * Builds self-contained HTML pages out of plain text. The small functions turn text into escaped
 * elements, and `page` joins such elements within a document that carries its own styles and
 * fonts. Escaping takes place once, when an element is made, so callers pass plain text to the
 * element functions and only their results to `page`.
 */
import { fontAddress } from '@velmora/platform/webPage';

/**
 * The web font has a different family name from the installed one, so the style sheet can name
 * both: the browser tries Tarnel first and turns to TarnelWeb if the device lacks it.
 */
const fontFace = (weight: string, name: Parameters<typeof fontAddress>[0]) => `
  @font-face { font-family: TarnelWeb; font-weight: ${weight}; src: url("${fontAddress(name)}"); }`;

/**
 * overflow-wrap breaks long addresses and names that would otherwise make the page scroll sideways
 * on a phone.
 */
const STYLE = `
  body { margin: 16px; color: #2e2f32; font-family: Tarnel, TarnelWeb, sans-serif; overflow-wrap: anywhere; }
  p { margin: 0 0 12px; font-size: 14px; line-height: 1.43; text-align: justify; hyphens: auto; }
  h1 { margin: 8px 0 16px; font-size: 20px; }
  h2 { margin: 24px 0 8px; font-size: 16px; }`;

/**
 * The ampersand has to go first. "A < B & C" becomes "A &lt; B &amp; C"; in the reverse order the
 * new "&lt;" would itself be turned into "&amp;lt;". This suits text between tags, not attribute
 * values, as quotes are left alone.
 */
const escaped = (text: string) => text.replaceAll('&', '&amp;').replaceAll('<', '&lt;');

/**
 * Takes the tag first and the text later, so that title and paragraph can be made by giving just
 * the tag.
 */
const element = (tag: string) => (text: string) => `<${tag}>${escaped(text)}</${tag}>`;

export const title = element('h1');
export const paragraph = element('p');
/**
 * Writes the outer tag by hand, because passing the finished `<b>` element to `paragraph` would
 * escape it and show the tags as text.
 */
export const strongParagraph = (text: string) => `<p>${element('b')(text)}</p>`;

/**
 * The heading is escaped here and each paragraph by `paragraph`; an empty list gives the heading
 * alone.
 */
export const section = (heading: string, paragraphs: readonly string[]) =>
  element('h2')(heading) + paragraphs.map(paragraph).join('');

/**
 * The blocks go in unescaped, since they are already HTML. The language lands in an attribute, so
 * it is encoded: "es-MX" stays as it is while a quote becomes %22. The bold face is declared for
 * the range 600 to 700, which covers the headings and `<b>`.
 */
export const page = (language: string, blocks: readonly string[]) => `<!doctype html>
<html lang="${encodeURIComponent(language)}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>${fontFace('400', 'Tarnel-Regular')}${fontFace('600 700', 'Tarnel-Bold')}${STYLE}</style>
</head>
<body>${blocks.join('')}</body>
</html>`;
