import { LanguageUtil } from '../core/tables/LanguageUtil';
import { LogUtil } from '../core/util/LogUtil';
import { entryOf, takeTable, type TextTable } from '../core/tables/TextTable';

let serverData: TextTable | undefined;

/** What the player reads when the server answers with a code. */
export const ServerCodeQuery = {
  getUrl: (lan = LanguageUtil.getLan()): string => `res/json/${lan}/text/server_code.json`,

  /** Reads the table of the current language, which has been loaded before. Without one the earlier texts stay. */
  changeLan(): void {
    serverData = takeTable(ServerCodeQuery.getUrl(), 'ServerCodeQuery') ?? serverData;
  },

  /** A code without a text shows as itself, so that also a new one reaches the player. */
  QueryServerCode(code: string | number): string {
    const key = String(code);
    if (!serverData) ServerCodeQuery.changeLan();
    if (!serverData) LogUtil.trace(`配置错误，检查配置！！ 路径： ${ServerCodeQuery.getUrl()}`);
    return (serverData && entryOf(serverData, key)) ?? key;
  },
};
