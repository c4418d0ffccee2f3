import { loader } from '../../engine/Loader';
import { LogUtil } from '../util/LogUtil';

/** Texts or paths by key, as a data file gives them. */
export type TextTable = Readonly<Record<string, string>>;

/** A table that the loader holds. It leaves the loader's memory, since whoever takes it keeps it. The log may name who that is. */
export function takeTable<Table = TextTable>(url: string, owner = ''): Table | undefined {
  const table = loader.getRes<Table>(url);
  loader.clearRes(url);
  if (!table) LogUtil.error(`${url} ${owner}加载失败！！请检查配置格式！！`);
  return table;
}

/** The table's own entry; keys without a text are headings. */
export const entryOf = (table: TextTable, key: string): string | undefined =>
  Object.hasOwn(table, key) ? table[key] || undefined : undefined;
