import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { listen } from '../../tools/project.mjs';

test('on a used port the built page takes the next free one', async () => {
  const servers = [createServer(), createServer()] as const;
  const portOf = (i: 0 | 1) => (servers[i].address() as AddressInfo).port;
  await listen(servers[0], 0);
  await listen(servers[1], portOf(0));
  expect(portOf(1)).toBeGreaterThan(portOf(0));
  for (const server of servers) server.close();
});
