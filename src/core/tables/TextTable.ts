import { loader } from '../../engine/Loader';
import { LogUtil } from '../util/LogUtil';

/** Texts or paths by key, as a data file gives them. */
export type TextTable = Readonly<Record<string, string>>;

/** Takes a table out of the loader; the caller keeps it. `owner` is for the log, when the table is missing. */
export function takeTable<Table = TextTable>(url: string, owner = ''): Table | undefined {
  const table = loader.getRes<Table>(url);
  loader.clearRes(url);
  if (!table) LogUtil.error(`${url} ${owner}加载失败！！请检查配置格式！！`);
  return table;
}

/** The text of a key. Keys with an empty text are headings in the file, and count as missing. */
export const entryOf = (table: TextTable, key: string): string | undefined =>
  Object.hasOwn(table, key) ? table[key] || undefined : undefined;
