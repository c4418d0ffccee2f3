import { ErrorTips } from '../tips/ErrorTips';
import { LogUtil } from '../util/LogUtil';
import { entryOf, takeTable, type TextTable } from '../tables/TextTable';

const url = 'res/json/sound.json';
let jsonData: TextTable | undefined;

/** The paths of sounds, by their ids. */
export const SoundTable = {
  /** The path of an id; undefined for an unknown id, which is logged. */
  pathOf(id: string, kind: 'Sound' | 'Music' = 'Sound'): string | undefined {
    const path = SoundTable.peek(id);
    if (path) return path;
    const line = jsonData ? `${kind} 配置错误： ${id}` : `配置格式错误，检查配置，路径： ${url}`;
    LogUtil.error(line);
    ErrorTips.Instance.showErrorTips(line);
    return undefined;
  },

  /** The path of an id, or the id itself when it is unknown. */
  querySoundUrl(id: string): string {
    return SoundTable.pathOf(id) ?? id;
  },

  /** The path of an id, without a log line when it is unknown. */
  peek(id: string): string | undefined {
    jsonData ??= takeTable(url);
    return jsonData && entryOf(jsonData, id);
  },
};
