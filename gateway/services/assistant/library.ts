/*
 * Serves short how-to articles as web pages, and a video with its picture from the media folder.
 * The articles live in one table, from which both the routes and the links between pages are made.
 * Media files are read anew for each request and pass through partOf, which answers with the whole
 * file or the range asked for.
 */
import { readFile } from 'node:fs/promises';
import { type Desk, Refusal, Reply } from '../../desk';

export const LIBRARY = '/library';

/** Like the exported app, it is found from the project's root, where every command runs. */
const MEDIA_FOLDER = 'gateway/services/assistant/media';

/**
 * A key is the last part of its page's path and the target of links to it, so changing one moves
 * the page.
 */
export const ARTICLES = {
  lifting: {
    title: 'How to lift safely',
    source: 'Korvani Academy',
    description: 'Size up the load, bend your knees and keep it close. Ask for help above 50 pounds.',
    steps: [
      'Size up the load and clear your way.',
      'Stand close, and bend your knees.',
      'Lift with your legs, and hold the load close.',
      'Turn with your feet, never with your back.',
    ],
  },
  zoning: {
    title: 'Zoning an aisle',
    source: 'Korvani Academy',
    description: 'Work from left to right and from top to bottom, so that every shelf looks full.',
    steps: [
      'Take out what does not belong.',
      'Pull items to the front, oldest first.',
      'Check that each item stands over its label.',
      'Scan every empty place.',
    ],
  },
  spills: {
    title: 'When you see a spill',
    source: 'Store safety',
    description: 'Stay with it, warn customers and call for the spill kit.',
    steps: [
      'Stay with the spill and warn customers.',
      'Call maintenance on the walkie-talkie.',
      'Set up the cones.',
      'Leave only when the floor is dry.',
    ],
  },
  'feeling-sick': {
    title: 'If you feel sick',
    source: 'Associate health',
    description: 'Stay at home, report your absence and come back after a day without fever.',
    steps: [
      'Stay at home.',
      'Report your absence before your shift begins.',
      'Come back after 24 hours without fever.',
    ],
  },
};

/**
 * The texts go into the markup as they stand, so they have to be valid HTML. Links are bare names,
 * which the browser resolves beside the current page. An article is kept out of its own "See also"
 * by its title, so titles must differ.
 */
const page = ({ title, source, description, steps }: (typeof ARTICLES)['lifting']) => `<!doctype html>
<html lang="en"><meta name="viewport" content="width=device-width, initial-scale=1.0"><title>${title}</title>
<style>body{margin:0;font:17px/1.5 system-ui,sans-serif;color:#2e2f32;background:#fff}header{padding:24px;background:#e6f1fc}
h1{margin:0;font-size:26px}main{padding:8px 24px}li{margin:12px 0}a{color:#0071dc}</style>
<header>${source}<h1>${title}</h1></header>
<main><p>${description}</p><ol>${steps.map(step => `<li>${step}</li>`).join('')}</ol>
<p>See also: ${Object.entries(ARTICLES)
  .flatMap(([name, other]) => (other.title === title ? [] : `<a href="${name}">${other.title}</a>`))
  .join(', ')}</p></main></html>`;

/** Players ask for a video piece by piece, and cannot seek without that. */
function partOf(file: Buffer, type: string, range = '') {
  const headers = { 'content-type': type, 'accept-ranges': 'bytes' };
  // Just one range with a start is understood. Forms such as "bytes=-500" or a list of ranges do
  // not match and get the whole file with status 200.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  // `from` is still a string here, so "0" counts as given and "bytes=0-" is treated as a range.
  if (!from) return new Reply(200, file, headers);
  // `last` is inclusive and never passes the end. For a file of 1000 bytes, "200-299" stays as it
  // is, and "200-" gives 200 to 999.
  const [first, last] = [Number(from), Math.min(Number(to || file.length), file.length - 1)];
  // This catches a start past the end, such as 1000 in a file of 1000 bytes, and also a reversed
  // range.
  if (first > last) throw new Refusal(416, 'The file has no such bytes');
  // The end of subarray is exclusive, hence the + 1: 200 to 299 yields 100 bytes.
  return new Reply(206, file.subarray(first, last + 1), {
    ...headers,
    'content-range': `bytes ${first}-${last}/${file.length}`,
  });
}

/** The articles and the video that answers point to. */
export function addLibrary(desk: Desk) {
  for (const [name, article] of Object.entries(ARTICLES))
    desk.open('GET', `${LIBRARY}/pages/${name}`, () => Reply.html(page(article)));

  // The path is built from the names in this table, not from the request.
  for (const [name, type] of Object.entries({ 'lifting.mp4': 'video/mp4', 'lifting.png': 'image/png' }))
    desk.open('GET', `${LIBRARY}/${name}`, async ({ headers }) =>
      partOf(await readFile(`${MEDIA_FOLDER}/${name}`), type, headers.range),
    );
}
