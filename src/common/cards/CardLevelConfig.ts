import { CardQuality } from '../../core/ids/CardQuality';
import type { CardLevelDTO, CardMaterialDTO } from '../../net/answers/card';

const at = (level: number): CardLevelDTO | undefined => CardLevelConfig.card_up_grade_config.find(row => row.levelId === level);
const material = (goodId: number): CardMaterialDTO | undefined =>
  CardLevelConfig.card_up_grade_material_config?.find(row => row.goodId === goodId);

/** An attribute at another level, by the rates of both. What is whole but for the last digit of a quotient is whole. */
export const attributeAt = (value: number, { from, to }: { from: number; to: number }): number => Math.floor((value * to) / from + 1e-6);

/** How the cards grow. Both tables are the server's; while they are missing, everything counts as 0. */
export const CardLevelConfig = {
  /** A row for each level, ascending. */
  card_up_grade_config: [] as readonly CardLevelDTO[],
  /** What raises a card's level, with how much of it she has. */
  card_up_grade_material_config: undefined as readonly CardMaterialDTO[] | undefined,

  getCardMaxStar: (quality: number): number => (quality === CardQuality.N ? 3 : 5),
  /** A card waits at this level until it gets its next star. */
  getCardStarMaxLevel: (star: number): number => 40 + 10 * (star - 1),
  getCardMaxLevel: (quality: number): number => CardLevelConfig.getCardStarMaxLevel(CardLevelConfig.getCardMaxStar(quality)),

  /** Experience from a level to the next; none leads on from the last one. */
  getCardExpBuyLevel(level: number): number {
    const [row, next] = [at(level), at(level + 1)];
    return row && next ? next.exp - row.exp : 0;
  },
  /** All the experience that a card has gathered when it reaches the level. */
  getCardTotlaExpBuyLevel: (level: number): number => at(level)?.exp ?? 0,
  getCardExpBuyLevEx(from: number, to: number): number {
    let sum = 0;
    for (let level = from; level < to; level++) sum += CardLevelConfig.getCardExpBuyLevel(level);
    return sum;
  },
  /** How strong a level makes a card; beyond the last one it stays as strong as there. */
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
