import { CommonParams } from '../CommonParams';
import { LanguageUtil } from './LanguageUtil';
import { LogUtil } from '../util/LogUtil';
import { entryOf, takeTable, type TextTable } from './TextTable';

let url = 'res/json/text/translation.json';
let jsonData: TextTable | undefined;

/** The table of the current language. It is read on first use. */
function texts(): TextTable | undefined {
  if (!jsonData) StringUtil.changeLan();
  if (!jsonData) LogUtil.trace(`配置错误，检查配置！！ 地址： ${url}`);
  return jsonData;
}

/** All texts by key. A missing text shows as its key. */
export const StringUtil = {
  getUrl(lan = LanguageUtil.getLan()): string {
    return `res/json/${lan}/text/translation.json`;
  },

  /** Reads the table of the current language, which has to be loaded. If it is missing, the earlier texts stay. */
  changeLan(): void {
    url = StringUtil.getUrl();
    jsonData = takeTable(url) ?? jsonData;
  },

  UtilText(key: string): string {
    const table = texts();
    return table ? (entryOf(table, key) ?? key) : '';
  },

  /** All texts with the keys PREFIX0, PREFIX1 and so on, up to the first missing one. */
  UtilTexts(prefix: string): string[] {
    const parts: string[] = [];
    for (;;) {
      const key = prefix + parts.length;
      const part = StringUtil.UtilText(key);
      if (!part || part === key) return parts;
      parts.push(part);
    }
  },

  /** The text of a key with "{0}", "{1}" and so on replaced by the arguments. */
  UtilFormat(key: string, args: readonly unknown[]): string {
    return StringUtil.UtilText(key).replaceAll(/\{(\d+)\}/g, (place, index: string) =>
      Number(index) in args ? String(args[Number(index)]) : place,
    );
  },

  QuyeryCapitalName: (type: number) => StringUtil.UtilText(`capital_${type}`),
  QuyeryGoodName: (id: number) => StringUtil.UtilText(`items_${id}`),
  QuyeryGoodDesc: (id: number) => StringUtil.UtilText(`items_desc_${id}`),
  QuyeryClueName: (id: number) => StringUtil.UtilText(`items_${id}`),
  QuyeryClueInfo: (id: number) => StringUtil.UtilText(`clue_good_info_${id}`),
  QuyeryCardName: (id: number) => StringUtil.UtilText(`card_name_${id}`),
  QueryCardPropName: (id: number) => StringUtil.UtilText(`card_prop_${id}`),
  QueryPersonName: (id: number = CommonParams.nMainPersonId) => StringUtil.UtilText(`person_name_${id}`),
  QuyeryDecorateSkinName: (hero: number, outfit: number) => StringUtil.UtilText(`decorate_skin_${hero}_${outfit}`),
  QuyeryDecorateSceneName: (id: number) => StringUtil.UtilText(`decorate_scene_${id}`),
};
