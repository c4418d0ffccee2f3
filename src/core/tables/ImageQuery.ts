import { GoodsType } from '../ids/GoodsType';
import { goodFolder } from './goodFolders';
import { LanguageUtil } from './LanguageUtil';
import { LogUtil } from '../util/LogUtil';
import { entryOf, takeTable, type TextTable } from './TextTable';

const url = 'res/json/image.json';
let jsonData: TextTable | undefined;

/** The path for an id of the picture table, in the folder of the current language. */
function pathOf(id: string): string | undefined {
  jsonData ??= takeTable(url);
  const path = jsonData && entryOf(jsonData, id);
  return path && path.indexOf('ch_CN') > 0 ? path.replace('ch_CN', () => LanguageUtil.getLan()) : path;
}

const borders: Partial<Record<number, string>> = {
  [GoodsType.PRESENT]: 'commonUI/lv.png',
  [GoodsType.SYNTHETICGIFT]: 'commonUI/lan.png',
  [GoodsType.GOODSTHREE]: 'commonUI/zi.png',
  [GoodsType.GOODSFOUR]: 'commonUI/cheng.png',
  100: 'chuyouNew/heroFoster/gift_box_new/cai.png',
};

/** Paths of pictures by id. */
export const ImageQuery = {
  /** The path for an id, or the id itself when the table does not have it. */
  QueryImage(id: string, log = true): string {
    if (!id) return 'imageID';
    const path = pathOf(id);
    if (path) return path;
    if (!jsonData) LogUtil.error(`配置错误，检查配置！！ 路径： ${url}`);
    else if (log) LogUtil.error(`图片配置错误2，id = ${id}`);
    return id;
  },

  QueryImg: (id: string) => ImageQuery.QueryImage(id),

  QueryGoodImg(id: number): string {
    const folder = goodFolder(id);
    if (folder) return `res/image/goods/${folder}/${id}.png`;
    return pathOf(`items_${id}`) ?? `res/image/goods/${id}.png`;
  },

  QueryBigGoodImg: (id: number) => `res/image/goods/big/${id}.png`,
  QueryClueImg: (id: number) => ImageQuery.QueryImage(`items_${id}`),
  QueryDecorateSceneImg: (id: number) => ImageQuery.QueryImage(`decorate_scene_${id}`),

  QueryCardItemImg: (id: number) => `res/card/card_${id}.jpg`,
  QueryCardBlurImg: (id: number) => `res/card/blur/card_${id}.png`,
  QuerySBigCardImg: (id: number) => `res/card/big/card_big_${id}.jpg`,
  QueryCardQualityImg: (quality: number) => `commonUI/card_quality_${quality}.png`,

  QueryCGImg: (id: number) => ImageQuery.QueryImage(`cg_${id}`),
  QueryCGSmallImg: (id: number) => ImageQuery.QueryImage(`cg_small_${id}`),

  // Icons of the currencies, by size
  QuerySmallCapitalImg: (type: number) => pathOf(`capital_icon_s_${type}`) ?? `commonUI/capital/${type}_40.png`,
  QueryCapitalImg_30: (type: number) => pathOf(`capital_icon_30_${type}`) ?? `commonUI/capital/${type}_30.png`,
  QueryCapitalImg_60: (type: number) => pathOf(`capital_icon_60_${type}`) ?? `commonUI/capital/${type}_60.png`,
  QueryCapitalImg_100: (type: number) => pathOf(`capital_icon_100_${type}`) ?? `commonUI/capital/${type}_100.png`,
  QueryCapitalImg: (type: number) => ImageQuery.QueryCapitalImg_100(type),

  /** The frame around an item, by its goods type. */
  giftBorderSkin: (type: number) => borders[type] ?? 'commonUI/img_border.png',
};
