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

/** Paths of skeleton figures by id. */
export const SpineQuery = {
  /** The path of a figure's ".sk" file; empty for an unknown id. The texture beside it has the ending ".png". */
  QuerySpine(id: string): string {
    jsonData ??= takeTable(url);
    if (!jsonData) return report(`配置错误，检查配置！！ 路径： ${url}`);
    return entryOf(jsonData, id) ?? report(`spine配置错误2，id = ${id}`);
  },
};
