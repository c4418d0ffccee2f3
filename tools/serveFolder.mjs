import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { unescape } from 'node:querystring';
import { pipeline } from 'node:stream/promises';

/** No browser starts a page or a script without its type. Like many a server, it names no encoding. */
const types = { '.html': 'text/html', '.js': 'text/javascript' };

/** Gives a folder's files to the page. What is not there is a plain 404, and never the start page. */
export const serveFolder = folder => async (request, response) => {
  const path = unescape((request.url ?? '/').replace(/\?.*/, '')); // a broken escape stays as it is
  const file = join(folder, normalize(`/${path}`)); // an absolute path can't climb out of the folder
  const found = await stat(file).catch(() => undefined);
  if (!found?.isFile()) return void response.writeHead(404).end();
  const etag = `"${found.mtimeMs}-${found.size}"`;
  const isKnown = request.headers['if-none-match'] === etag;
  const type = types[extname(file)];
  response.writeHead(isKnown ? 304 : 200, { etag, 'cache-control': 'no-cache', ...(type && { 'content-type': type }) });
  if (isKnown) return void response.end();
  await pipeline(createReadStream(file), response).catch(() => response.destroy()); // the file can't be read, or nobody waits for it
};
