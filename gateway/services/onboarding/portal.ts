/*
 * Builds small web pages on the server: history, culture, covid and documents in English and
 * Spanish, a hiring notice and directions to a store. Texts become HTML fragments through the
 * helpers, and page wraps each in the same header and style. Pictures are embedded in the page
 * itself, so it needs no further requests for them.
 */
import { readFileSync } from 'node:fs';
import {
  getCultureTexts,
  getHistoryTexts,
  type HistoryBlock,
  type Section,
} from '@velmora/onvessa-mini-app/content';
import { allStores } from '../../company';
import { type Desk, Refusal, Reply } from '../../desk';
import { covidAnswers, documentLists } from './portalTexts';

const STYLE = `body { margin: 0 auto; max-width: 480px; font: 15px/1.45 system-ui, sans-serif; color: #2e2f32 }
header { padding: 8px 16px; font-weight: bold; color: #fff; background: #002d58 }
h1, h2, h3, p, ul { margin: 16px } h1 { font-size: 22px } h2 { font-size: 19px } h3 { margin-bottom: -12px; color: #0071dc }
ul { padding-left: 20px } img { display: block; width: 100% }`;

/**
 * The content is inserted as finished markup, so callers bring their own tags.
 */
const page = (site: string, language: string, content: string) =>
  Reply.html(`<!doctype html><html lang="${language}"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${site}</title>
<style>${STYLE}</style><header>${site}</header>${content}</html>`);

/** The gateway runs from the project's root. */
function picture(key?: string) {
  // Read from disk at each use. A key without a drawing makes the read throw, and the page fails
  // with it.
  const drawing = readFileSync(`packages/onvessa-mini-app/images/svg/${key}.svg`, 'base64');
  return `<img alt="" src="data:image/svg+xml;base64,${drawing}">`;
}

/**
 * Gives the HTML tag for each kind of text block. Spaces and images are dealt with before this
 * table is used, so a new text kind needs an entry here.
 */
const TAGS = { text: 'p', descText2: 'p', textHeader: 'h2', textSubHeader: 'h3' };

function historyBlock(block: HistoryBlock) {
  if (block.type === 'space') return '';
  return block.type === 'image'
    ? picture(block.uri)
    : `<${TAGS[block.type]}>${block.text}</${TAGS[block.type]}>`;
}

/**
 * An item is either plain text or a tip in bold followed by its note. A section without items gets
 * an empty list. The li elements need no end tag in HTML.
 */
function section({ imageUri, title, items = [] }: Section) {
  const lines = items.map(
    item => `<li>${typeof item === 'string' ? item : `<b>${item.tip}</b>${item.note}`}`,
  );
  return `${picture(imageUri)}<h2>${title}</h2><ul>${lines.join('')}</ul>`;
}

/**
 * Each pair is a heading and its paragraph.
 */
const headed = (pairs: readonly (readonly string[])[]) =>
  pairs.map(([title, text]) => `<h2>${title}</h2><p>${text}</p>`).join('');

/** The associate portal, and stand-ins for the hiring site, the government's list of documents and a map service. */
export function addPortal(desk: Desk) {
  // Registers the same four pages once per language, so each language must have all four texts.
  for (const language of ['en', 'es'] as const) {
    // The text is written when the page is requested, not when the route is registered.
    const serve = (name: string, site: string, write: () => string) =>
      desk.open('GET', `/portal/${language}/${name}`, () => page(site, language, write()));
    // Fetched once per language at registration, unlike the history, which is fetched for each
    // request.
    const { subHeader, description, subDescription, list } = getCultureTexts(language);

    serve('history', 'OneKorvani', () => getHistoryTexts(language).list.map(historyBlock).join(''));
    serve(
      'culture',
      'OneKorvani',
      () => `<h1>${subHeader}</h1><p>${description}</p><p>${subDescription}</p>${list.map(section).join('')}`,
    );
    serve('covid', 'OneKorvani', () => headed(covidAnswers[language]));
    serve('documents', 'Form I-9', () => headed(documentLists[language]));
  }

  desk.open('GET', '/portal/HiringCenter/disclaimer', () =>
    page(
      'Korvani Hiring Center',
      'en',
      `<h1>Before you apply</h1><p>An application takes about 15 minutes and is always free. We hire without regard to
race, religion, sex, age, origin or disability. If you need help to apply, ask at the service desk of any store.</p>`,
    ),
  );

  desk.open('GET', '/portal/maps', ({ query }) => {
    // The destination must match the coordinates exactly as JavaScript prints them: a latitude of
    // 36.10 is expected as "36.1", with a comma and no space before the longitude.
    const store = allStores.find(({ latitude, longitude }) => query.daddr === `${latitude},${longitude}`);
    if (!store) throw new Refusal(404, 'No store stands there');
    const { line, city, state } = store.address;
    return page(
      'Maps',
      'en',
      `<h1>Directions to Korvani #${store.number}</h1><p>${line}, ${city}, ${state}</p>`,
    );
  });
}
