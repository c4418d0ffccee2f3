import { ErrorTips } from '../tips/ErrorTips';
import { LogUtil } from '../util/LogUtil';
import { entryOf, takeTable, type TextTable } from './TextTable';

const url = 'res/json/spine.json';
let jsonData: TextTable | undefined;

function report(line: string): string {
  LogUtil.error(line);
  ErrorTips.Instance.showErrorTips(line);
  return '';
}

/** The paths of figures, by their ids. */
export const SpineQuery = {
  /** The ".sk" file of a figure, or an empty text. Its picture lies beside it as ".png". */
  QuerySpine(id: string): string {
    jsonData ??= takeTable(url);
    if (!jsonData) return report(`配置错误，检查配置！！ 路径： ${url}`);
    return entryOf(jsonData, id) ?? report(`spine配置错误2，id = ${id}`);
  },
};
