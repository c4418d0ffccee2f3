import { CardLevelConfig } from '../../src/common/cards/CardLevelConfig';
import { CardQuality } from '../../src/core/ids/CardQuality';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { CardMaterialDTO, UserCardDTO } from '../../src/net/answers/card';
import type { Goods } from '../../src/net/answers/base';
import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { attributesAt, cardLevels, expToNext } from './cards';
import { owned } from './goods';

/** Materials that give a card experience, and the cat coins that using one costs. */
export const feathers: readonly Omit<CardMaterialDTO, 'hasNum'>[] = [
  { goodId: 540001, addExp: 100, costCatCoin: 50 },
  { goodId: 540002, addExp: 500, costCatCoin: 250 },
  { goodId: 540003, addExp: 2000, costCatCoin: 1000 },
];

/** The price of an upgrade: the number of each feather, and the coins. */
export const feathersFor = (nums: readonly number[]): Goods[] => [
  ...feathers.map(({ goodId }, i) => ({ type: GoodsType.DEBRISNEW, id: goodId, num: nums[i]! })),
  { type: GoodsType.CATCOIN, id: 240001, num: feathers.reduce((sum, { costCatCoin }, i) => sum + costCatCoin * nums[i]!, 0) },
];

export const expOf = (nums: readonly number[]): number => feathers.reduce((sum, { addExp }, i) => sum + addExp * nums[i]!, 0);

/** Adds experience to a card. Experience beyond the highest level for its stars is lost. */
export function gainExp(card: UserCardDTO, exp: number): void {
  const { level: before, needExp, star } = card;
  const total = cardLevels[before - 1]!.exp + expToNext(before) - needExp + exp;
  const most = CardLevelConfig.getCardStarMaxLevel(star);
  const { levelId: level, exp: reached } = cardLevels.findLast(row => row.levelId <= most && row.exp <= total)!;
  card.level = level;
  card.needExp = expToNext(level) - (level === most ? 0 : total - reached);
  card.cardAttribute = attributesAt(card.cardAttribute, before, level);
  if (level > before) card.isLock = 1;
}

/** Whether the player has enough materials for the card's next level. */
export function canLevelUp({ level, star, needExp }: UserCardDTO, player: Player, world: World): boolean {
  const has = feathers.map(({ goodId }) => owned(player, { type: GoodsType.DEBRISNEW, id: goodId }, world));
  const { addExp, costCatCoin } = feathers[0]!;
  const price = Math.ceil(needExp / addExp) * costCatCoin;
  return level < CardLevelConfig.getCardStarMaxLevel(star) && expOf(has) >= needExp && player.user.catCoin >= price;
}

/** The price of a card's next star. From the third upgrade on it includes a rarer material. */
export function starPrice({ star, cardQuality }: UserCardDTO): Goods[] {
  const rare = cardQuality >= CardQuality.SSR ? 2 : 1;
  return [
    { type: GoodsType.CARDSTAR_UPGRADE_METERIAL, id: 430001, num: rare * star },
    ...(star > 2 ? [{ type: GoodsType.CARDSTAR_UPGRADE_METERIAL, id: 430002, num: star }] : []),
    { type: GoodsType.CATCOIN, id: 240001, num: 1000 * rare * star },
  ];
}

/** The level that a card needs for its next star. */
export const starLevel = ({ star }: UserCardDTO): number => CardLevelConfig.getCardStarMaxLevel(star);

export const hasAllStars = ({ star, cardQuality }: UserCardDTO): boolean => star >= CardLevelConfig.getCardMaxStar(cardQuality);

export const canGetStar = (card: UserCardDTO, player: Player, world: World): boolean =>
  !hasAllStars(card) && card.level >= starLevel(card) && starPrice(card).every(good => owned(player, good, world) >= good.num);

const pieces: Readonly<Record<number, number>> = {
  [CardQuality.N]: 5,
  [CardQuality.R]: 10,
  [CardQuality.SR]: 50,
  [CardQuality.SSR]: 200,
  [CardQuality.SP]: 300,
};

/** Shards for a dismantled card of this quality, for each of its stars. */
export const tattersFor = (cardQuality: number): number => pieces[cardQuality]!;

/** Shards for dismantling a card. */
export const tatterOf = ({ cardQuality, star }: UserCardDTO): number => tattersFor(cardQuality) * star;
