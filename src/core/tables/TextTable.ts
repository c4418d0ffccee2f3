import { loader } from '../../engine/Loader';
import { LogUtil } from '../util/LogUtil';

/** A data file with texts or paths by key. */
export type TextTable = Readonly<Record<string, string>>;

/**
 * Returns a loaded table and removes it from the loader. A table that is still loading stays there for a later call. `owner` is named in the
 * log when the table is missing.
 */
export function takeTable<Table = TextTable>(url: string, owner = ''): Table | undefined {
  const table = loader.getRes<Table>(url);
  if (table) loader.clearRes(url);
  else LogUtil.error(`${url} ${owner}加载失败！！请检查配置格式！！`);
  return table;
}

/** The text of a key; undefined for a missing key and for an empty text, which is a heading in the file. */
export const entryOf = (table: TextTable, key: string): string | undefined =>
  Object.hasOwn(table, key) ? table[key] || undefined : undefined;
