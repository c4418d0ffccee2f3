import { GoodsType } from '../ids/GoodsType';

/** Folders of the goods whose pictures don't lie in the common one, by type. */
const folders: Partial<Record<number, string>> = {
  [GoodsType.CLOTHESMETERIAL]: 'material',
  [GoodsType.CARD_UPGRADE_METERIAL]: 'material',
  [GoodsType.CARDSTAR_UPGRADE_METERIAL]: 'material',
  [GoodsType.DEBRISNEW]: 'material',
  [GoodsType.CHESS]: 'material',
  [GoodsType.SYNTHETICTICKET]: 'ticket',
  [GoodsType.ACCOMPANYPHONE]: 'month',
  [GoodsType.ACCOMPANYMESSAGE]: 'month',
};

export const goodFolder = (id: number): string | undefined => (/^\d{6}$/.test(`${id}`) ? folders[Math.floor(id / 10_000)] : undefined);
