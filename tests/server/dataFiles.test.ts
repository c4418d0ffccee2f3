import { existsSync } from 'node:fs';
import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { serveFolder } from '../../tools/serveFolder.mjs';

async function serving(folder: string, act: (get: (name: string) => Promise<Response>) => Promise<void>): Promise<void> {
  const http = createServer(serveFolder(folder) as never);
  await new Promise<void>(listening => http.listen(0, '127.0.0.1', listening));
  await act(name => fetch(`http://127.0.0.1:${(http.address() as AddressInfo).port}/${name}`));
  http.closeAllConnections();
  http.close();
}

/** A folder that has a file whose content can't be read. */
const unreadable = '/proc/self';

test.runIf(existsSync(`${unreadable}/mem`))('a read error in a data file fails only its own download', () =>
  serving(unreadable, async get => {
    await expect(get('mem').then(answer => answer.text())).rejects.toThrow(/terminated|failed/);
    expect(await (await get('comm')).text()).not.toBe('');
  }),
);

test('tables and skeletons are sent compressed, pictures as they are', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'served-'));
  const content = '{"bone":0}'.repeat(500);
  for (const name of ['hero.sk', 'hero.png']) await writeFile(join(folder, name), content);
  await serving(folder, async get => {
    const [skeleton, picture] = [await get('hero.sk'), await get('hero.png')];
    expect([skeleton, picture].map(({ headers }) => headers.get('content-encoding'))).toEqual(['gzip', null]);
    expect([await skeleton.text(), await picture.text()]).toEqual([content, content]);
  });
  await rm(folder, { recursive: true });
});
