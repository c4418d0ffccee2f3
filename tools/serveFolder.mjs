import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { unescape } from 'node:querystring';
import { PassThrough } from 'node:stream';
import { pipeline } from 'node:stream/promises';
import { createGzip } from 'node:zlib';

/** Content types that browsers insist on. No encoding is given, as many servers give none. */
const types = { '.html': 'text/html', '.js': 'text/javascript' };
/** Files that are sent compressed: code, tables and skeletons. Pictures, sounds and fonts would hardly get smaller. */
const text = new Set(['.html', '.js', '.css', '.json', '.nevermore', '.atlas', '.ani', '.sk', '.txt', '.fnt']);

/** Serves the files of a folder. A missing file gives a 404, and never the start page. */
export const serveFolder = folder => async (request, response) => {
  const path = unescape((request.url ?? '/').replace(/\?.*/, '')); // keeps broken escapes, where `decodeURI` would throw
  const file = join(folder, normalize(`/${path}`)); // `normalize` keeps absolute paths inside the folder
  const found = await stat(file).catch(() => undefined);
  if (!found?.isFile()) return void response.writeHead(404).end();
  const etag = `W/"${found.mtimeMs}-${found.size}"`;
  const isKnown = request.headers['if-none-match'] === etag;
  const type = types[extname(file)];
  const isPacked = text.has(extname(file)) && /\bgzip\b/.test(request.headers['accept-encoding'] ?? '');
  response.writeHead(isKnown ? 304 : 200, {
    etag,
    'cache-control': 'no-cache',
    vary: 'accept-encoding',
    ...(type && { 'content-type': type }),
    ...(isPacked && { 'content-encoding': 'gzip' }),
  });
  if (isKnown) return void response.end();
  const packer = isPacked ? createGzip() : new PassThrough();
  await pipeline(createReadStream(file), packer, response).catch(() => response.destroy()); // unreadable file, or a closed connection
};
