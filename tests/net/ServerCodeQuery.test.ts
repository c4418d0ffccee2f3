import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { LanguageUtil } from '../../src/core/tables/LanguageUtil';
import { files } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';

/** A new instance without codes, as earlier test files may have loaded codes into the shared module. */
const fresh = '../../src/net/ServerCodeQuery.ts?fresh';
const { ServerCodeQuery } = (await import(fresh)) as typeof import('../../src/net/ServerCodeQuery');

const tables: Record<string, object> = {
  'res/json/ch_CN/text/server_code.json': { 公共: '', 1000012: '猫币不足' },
  'res/json/ch_HK/text/server_code.json': { 1000012: '貓幣不足' },
};
const { machine } = files;
beforeAll(() => {
  files.machine = { ...machine, read: async path => new TextEncoder().encode(JSON.stringify(tables[path])).buffer };
});
afterAll(() => {
  files.machine = machine;
  LanguageUtil.LAN_ID = 'ch_CN';
});

const loadTable = () => new Promise<void>(done => loader.load(ServerCodeQuery.getUrl(), { done }));

test('an error code shows as its text in the current language', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect(ServerCodeQuery.QueryServerCode(1_000_012)).toBe('1000012'); // no codes are loaded yet
  expect(error).toHaveBeenCalledWith('res/json/ch_CN/text/server_code.json ServerCodeQuery加载失败！！请检查配置格式！！');
  error.mockRestore();

  await loadTable();
  expect(ServerCodeQuery.QueryServerCode(1_000_012)).toBe('猫币不足');
  expect(ServerCodeQuery.QueryServerCode('1000012')).toBe('猫币不足');
  expect(ServerCodeQuery.QueryServerCode('公共')).toBe('公共'); // a heading of the table, not a code
  expect(ServerCodeQuery.QueryServerCode('toString')).toBe('toString');

  LanguageUtil.LAN_ID = 'ch_HK';
  await loadTable();
  ServerCodeQuery.changeLan();
  expect(ServerCodeQuery.QueryServerCode(1_000_012)).toBe('貓幣不足');
});
