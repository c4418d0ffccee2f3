import { ErrorTips } from '../tips/ErrorTips';
import { LogUtil } from '../util/LogUtil';
import { entryOf, takeTable, type TextTable } from '../tables/TextTable';

const url = 'res/json/sound.json';
let jsonData: TextTable | undefined;

/** The paths of sounds, by their ids. */
export const SoundTable = {
  /** Nothing for an id without a sound, which the log then names. */
  pathOf(id: string, kind: 'Sound' | 'Music' = 'Sound'): string | undefined {
    const path = SoundTable.peek(id);
    if (path) return path;
    const line = jsonData ? `${kind} 配置错误： ${id}` : `配置格式错误，检查配置，路径： ${url}`;
    LogUtil.error(line);
    ErrorTips.Instance.showErrorTips(line);
    return undefined;
  },

  /** An id without a sound is its own answer. */
  querySoundUrl(id: string): string {
    return SoundTable.pathOf(id) ?? id;
  },

  /** The same for who does not mind that there is none. */
  peek(id: string): string | undefined {
    jsonData ??= takeTable(url);
    return jsonData && entryOf(jsonData, id);
  },
};
