import { existsSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { serveFolder } from '../../tools/serveFolder.mjs';

/** A folder that has a file whose content can't be read. */
const folder = '/proc/self';

test.runIf(existsSync(`${folder}/mem`))('a read error in a data file fails only its own download', async () => {
  const http = createServer(serveFolder(folder) as never);
  await new Promise<void>(listening => http.listen(0, '127.0.0.1', listening));
  const get = async (name: string) => (await fetch(`http://127.0.0.1:${(http.address() as AddressInfo).port}/${name}`)).text();
  await expect(get('mem')).rejects.toThrow(/terminated|failed/);
  expect(await get('comm')).not.toBe('');
  http.closeAllConnections();
  http.close();
});
