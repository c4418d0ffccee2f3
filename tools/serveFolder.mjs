import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { unescape } from 'node:querystring';
import { pipeline } from 'node:stream/promises';

/** Content types that browsers insist on. No encoding is given, as many servers give none. */
const types = { '.html': 'text/html', '.js': 'text/javascript' };

/** Serves the files of a folder. A missing file gives a 404, and never the start page. */
export const serveFolder = folder => async (request, response) => {
  const path = unescape((request.url ?? '/').replace(/\?.*/, '')); // keeps broken escapes, where `decodeURI` would throw
  const file = join(folder, normalize(`/${path}`)); // `normalize` keeps absolute paths inside the folder
  const found = await stat(file).catch(() => undefined);
  if (!found?.isFile()) return void response.writeHead(404).end();
  const etag = `"${found.mtimeMs}-${found.size}"`;
  const isKnown = request.headers['if-none-match'] === etag;
  const type = types[extname(file)];
  response.writeHead(isKnown ? 304 : 200, { etag, 'cache-control': 'no-cache', ...(type && { 'content-type': type }) });
  if (isKnown) return void response.end();
  await pipeline(createReadStream(file), response).catch(() => response.destroy()); // unreadable file, or a closed connection
};
