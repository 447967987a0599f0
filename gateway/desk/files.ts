/*
 * Answers GET requests with files from a folder and returns undefined for what it cannot find, so
 * that the server goes on to its 404. The path is turned into a file name, read, and gzipped when
 * the file type and the caller allow it. The hash pattern decides both how long a browser may
 * cache a file and whether its gzip form stays in memory.
 */
import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { Reply, type Request } from './messages';

const TYPES: Readonly<Record<string, string>> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.wasm': 'application/wasm',
  '.ttf': 'font/ttf',
  '.mp3': 'audio/mpeg',
};

const HASHED_NAME = /[.-][0-9a-f]{32}[.@]/;

const COMPRESSIBLE = /\.(html|js|css|json|svg|ttf|wasm)$/;

/** Files whose name holds their hash never change, so all gateways of a process share their compressed form. */
const compressed = new Map<string, Buffer>();

async function compress(file: string, content: Buffer) {
  const result = compressed.get(file) ?? (await promisify(gzip)(content));
  // Other names are compressed again each time, since `index.html` can change on disk under the
  // same name.
  if (HASHED_NAME.test(file)) compressed.set(file, result);
  return result;
}

/** A file of the browser app; a page may be named without its ".html". */
export async function serveFile(
  folder: string,
  { method, path, headers }: Request,
): Promise<Reply | undefined> {
  if (method !== 'GET') return undefined;
  const named = path === '/' ? '/index' : normalize(decodeURIComponent(path));
  // `/shop/list` becomes `/shop/list.html`, while `/app.css` stays as it is.
  const file = join(folder, extname(named) ? named : `${named}.html`);
  // A missing file and a folder both end as undefined; an empty file is still a buffer and gets
  // served.
  const content = await readFile(file).catch(() => undefined);
  if (!content) return undefined;
  const asGzip = COMPRESSIBLE.test(file) && /gzip/.test(headers['accept-encoding'] ?? '');
  return new Reply(200, asGzip ? await compress(file, content) : content, {
    'content-type': TYPES[extname(file)] ?? 'application/octet-stream',
    'cache-control': HASHED_NAME.test(file) ? 'max-age=31536000, immutable' : 'no-cache',
    ...(asGzip && { 'content-encoding': 'gzip', vary: 'accept-encoding' }),
  });
}
