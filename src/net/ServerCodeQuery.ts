import { LanguageUtil } from '../core/tables/LanguageUtil';
import { LogUtil } from '../core/util/LogUtil';
import { entryOf, takeTable, type TextTable } from '../core/tables/TextTable';

let serverData: TextTable | undefined;

/** The texts for the server's error codes. */
export const ServerCodeQuery = {
  getUrl: (lan = LanguageUtil.getLan()): string => `res/json/${lan}/text/server_code.json`,

  /** Reads the loaded table of the current language. If it is missing, the previous texts stay. */
  changeLan(): void {
    serverData = takeTable(ServerCodeQuery.getUrl(), 'ServerCodeQuery') ?? serverData;
  },

  /** The text for a code. A code without a text is returned itself, so that the player sees at least the code. */
  QueryServerCode(code: string | number): string {
    const key = String(code);
    if (!serverData) ServerCodeQuery.changeLan();
    if (!serverData) LogUtil.trace(`配置错误，检查配置！！ 路径： ${ServerCodeQuery.getUrl()}`);
    return (serverData && entryOf(serverData, key)) ?? key;
  },
};
