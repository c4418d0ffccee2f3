import { moonStones } from '../../src/common/spending/moonStones';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import { isCurrency, purse, type Currency } from '../../src/core/UserInfo';
import type { Goods, LevelGains } from '../../src/net/answers/base';
import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { count } from './counts';
import { addFeeling, addMental } from './levels';

/** Error codes when the player has too little of something. */
const tooLittle: Partial<Record<number, string>> = {
  ...({
    [GoodsType.DIAMOND]: '1000010',
    [GoodsType.DEBRIS]: '1000009',
    [GoodsType.TATTER]: '1000002',
    [GoodsType.SANDOFTIME]: '1000003',
    [GoodsType.CATCOIN]: '1000012',
    [GoodsType.BRANCHTOOL]: '1100009',
    [GoodsType.GRASSNUM]: '2700001',
    [GoodsType.DELEGATE_POWER]: '1000013',
    [GoodsType.CLOTHESCOIN]: '1000011',
    [GoodsType.DRAW_MATERIAL]: '2100001',
    [GoodsType.DELEGATETICKET]: '1000017',
  } satisfies Record<Currency, string>),
  [GoodsType.SYNTHETICTICKET]: '1500005',
  [GoodsType.CHESS]: '3100003',
  [GoodsType.CARD_UPGRADE_METERIAL]: '1000014',
  [GoodsType.DEBRISNEW]: '1000014',
  [GoodsType.CARDSTAR_UPGRADE_METERIAL]: '1000015',
  [GoodsType.CLOTHESMETERIAL]: '1000016',
};

/** Stores goods of a type that are more than a number in `player.goods`, such as cards and moods. */
export interface GoodsStorage {
  owned: (player: Player, id: number) => number;
  /** Adds goods, or takes them away when `num` is below 0. `personId` is for goods that belong to one hero. */
  add: (player: Player, id: number, { num, personId, world }: { num: number; personId: number; world: World }) => void;
}

/** The type of a good, with which its id begins: 450001 is of type 45. */
export const typeOf = (id: number): number => Math.floor(id / 10_000);
/** The field of the user record that counts goods of a type. Moonstones of one hero count like the common ones. */
const fieldOf = (type: number) => {
  const currency = moonStones.some(id => typeOf(id) === type) ? GoodsType.DRAW_MATERIAL : type;
  return isCurrency(currency) ? purse[currency] : undefined;
};
/** An amount of a currency, or of the good with this serial number of its type. */
export const good = (type: GoodsType, num: number, serial = 1): Goods => ({ type, id: type * 10_000 + serial, num });

export function owned(player: Player, { type, id }: Pick<Goods, 'type' | 'id'>, { storages }: World): number {
  const field = fieldOf(type);
  return field ? player.user[field] : (storages.get(`${type}`)?.owned(player, id) ?? player.goods[id] ?? 0);
}

/** Multiplies goods. Refuses numbers below 1, since buying -3 pieces would give the player money. */
export function multiplied(goods: readonly Goods[], num: number): Goods[] {
  if (!Number.isSafeInteger(num) || num < 1) refuse('1000008', `nobody can have ${num} of something`);
  return goods.map(good => ({ ...good, num: good.num * num }));
}

/** Adds up the amounts of the same good. */
export function summedUp(list: readonly Goods[]): Goods[] {
  const sums = new Map<string, Goods>();
  for (const one of list) {
    const name = `${one.type} ${one.id}`; // affection and mood have no id
    sums.set(name, { ...one, num: one.num + (sums.get(name)?.num ?? 0) });
  }
  return [...sums.values()];
}

/** Takes a price. Refuses with the error code of the good that is missing, which also undoes what was paid before. */
export function pay(player: Player, price: readonly Goods[], world: World): void {
  for (const good of price) {
    const { type, id, num } = good;
    const has = owned(player, good, world);
    if (has < num) refuse(tooLittle[type] ?? '1500002', `she has ${has} of ${id || type} and needs ${num}`);
    add(player, { type, id, num: -num }, world, 0);
    if (type === GoodsType.DIAMOND) {
      player.user.diamondCost += num;
      count(player, MissionType.COSTDIAMOND, world, { num });
    }
    if (type === GoodsType.CATCOIN) count(player, MissionType.COSTCATCOIN, world, { num });
  }
}

/** Gives goods of all kinds to the player. Affection and mood go to the given hero, or to the current one. */
export function grant(player: Player, goods: readonly Goods[], world: World, personId = player.user.selectPersonId): LevelGains {
  const sum = (type: number): number => goods.reduce((total, good) => total + (good.type === type ? good.num : 0), 0);
  for (const good of goods) add(player, good, world, personId);
  const clues = sum(GoodsType.CLUE);
  if (clues) count(player, MissionType.GET_CLUE, world, { num: clues });
  const feeling = sum(GoodsType.GOODFEELVALUE);
  const mentalUpgrade = addMental(player.user, sum(GoodsType.JINGSHEN));
  return { personId, goodFeelUpgrade: feeling ? addFeeling(player.user, personId, feeling) : 0, ...(mentalUpgrade && { mentalUpgrade }) };
}

function add(player: Player, { type, id, num }: Goods, world: World, personId: number): void {
  const field = fieldOf(type);
  const storage = world.storages.get(`${type}`);
  if (type === GoodsType.GOODFEELVALUE || type === GoodsType.JINGSHEN) return; // they raise levels, in `grant`
  if (field) player.user[field] += num;
  else if (storage) storage.add(player, id, { num, personId, world });
  else player.goods[id] = (player.goods[id] ?? 0) + num;
}
