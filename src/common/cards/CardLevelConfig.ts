import { CardQuality } from '../../core/ids/CardQuality';
import type { CardLevelDTO, CardMaterialDTO } from '../../net/answers/card';

const at = (level: number): CardLevelDTO | undefined => CardLevelConfig.card_up_grade_config.find(row => row.levelId === level);
const material = (goodId: number): CardMaterialDTO | undefined =>
  CardLevelConfig.card_up_grade_material_config?.find(row => row.goodId === goodId);

/**
 * Converts an attribute from one level to another by the rates of both levels. The small addend corrects rounding errors of the division.
 */
export const attributeAt = (value: number, { from, to }: { from: number; to: number }): number => Math.floor((value * to) / from + 1e-6);

/** The rules for card levels. Both tables come from the server; until then all values are 0. */
export const CardLevelConfig = {
  /** The levels, in ascending order. */
  card_up_grade_config: [] as readonly CardLevelDTO[],
  /** The materials that give cards experience, with the amounts that the player has. */
  card_up_grade_material_config: undefined as readonly CardMaterialDTO[] | undefined,

  getCardMaxStar: (quality: number): number => (quality === CardQuality.N ? 3 : 5),
  /** The highest level of a card with this number of stars. */
  getCardStarMaxLevel: (star: number): number => 40 + 10 * (star - 1),
  getCardMaxLevel: (quality: number): number => CardLevelConfig.getCardStarMaxLevel(CardLevelConfig.getCardMaxStar(quality)),

  /** The experience that a card needs from a level to the next one; 0 at the last level. */
  getCardExpBuyLevel(level: number): number {
    const [row, next] = [at(level), at(level + 1)];
    return row && next ? next.exp - row.exp : 0;
  },
  /** Total experience of a card that has just reached the level. */
  getCardTotlaExpBuyLevel: (level: number): number => at(level)?.exp ?? 0,
  getCardExpBuyLevEx(from: number, to: number): number {
    let sum = 0;
    for (let level = from; level < to; level++) sum += CardLevelConfig.getCardExpBuyLevel(level);
    return sum;
  },
  /** The factor of a card's attributes at a level. Beyond the last level it stays the same. */
  getCardPropRateBuyLevEx(level: number): number {
    const rows = CardLevelConfig.card_up_grade_config;
    if (rows.length && level >= rows.length) return rows.at(-1)!.addAttr;
    return at(level)?.addAttr ?? 0;
  },

  initCardUpGradeMetail(rows: readonly CardMaterialDTO[] | undefined): void {
    if (rows?.length) CardLevelConfig.card_up_grade_material_config = rows;
  },
  getCardUpGradeMaterialConfig: () => CardLevelConfig.card_up_grade_material_config,
  getAddExpBuyMaterialNum: (goodId: number): number => material(goodId)?.addExp ?? 0,
  getGoldBuyMaterialNum: (goodId: number): number => material(goodId)?.costCatCoin ?? 0,
};
