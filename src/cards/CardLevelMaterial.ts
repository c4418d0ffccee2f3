import { CardLevelConfig } from '../common/cards/CardLevelConfig';
import { GoodsDTO } from '../core/BaseDTO';
import type { CardMaterialDTO, UserCardDTO } from '../net/answers/card';

/** A material that raises a card's level: the number that the player owns, and the number chosen. */
export class CardLevelMaterial extends GoodsDTO {
  totalNum: number;
  chooseNum = 0;
  /** Whether the chosen number shows, with the button that takes one unit back. */
  showChoose = false;

  constructor({ goodId, hasNum }: CardMaterialDTO) {
    super();
    this.id = goodId;
    this.totalNum = this.num = hasNum;
  }

  get hasNum(): number {
    return this.totalNum;
  }
  set hasNum(hasNum: number) {
    this.setOwned(hasNum);
  }

  choose(num: number): void {
    this.chooseNum = Math.min(Math.max(num, 0), this.totalNum);
    this.num = this.totalNum - this.chooseNum;
  }

  /** Sets the number owned after a gain, or after materials were used. */
  setOwned(totalNum: number): void {
    this.totalNum = totalNum;
    this.choose(this.chooseNum);
  }
}

export const expOf = (materials: readonly CardLevelMaterial[]): number =>
  materials.reduce((sum, { id, chooseNum }) => sum + CardLevelConfig.getAddExpBuyMaterialNum(id) * chooseNum, 0);
export const costOf = (materials: readonly CardLevelMaterial[]): number =>
  materials.reduce((sum, { id, chooseNum }) => sum + CardLevelConfig.getGoldBuyMaterialNum(id) * chooseNum, 0);

/** The level after gaining `exp`, and the experience that is then missing for the next level. Stars limit the level. */
export function levelAfter({ level: now, star, needExp }: UserCardDTO, exp: number): { level: number; needExp: number } {
  const total = CardLevelConfig.getCardTotlaExpBuyLevel(now + 1) - needExp + exp;
  const most = CardLevelConfig.getCardStarMaxLevel(star);
  let level = now;
  while (level < most && CardLevelConfig.getCardTotlaExpBuyLevel(level + 1) <= total) level++;
  const into = total - CardLevelConfig.getCardTotlaExpBuyLevel(level);
  return { level, needExp: CardLevelConfig.getCardExpBuyLevel(level) - into };
}

/** Chooses one more unit of a material. Returns a reason if this was the last possible unit: the card is full, or the coins are spent. */
export function chooseMaterialToLevelUp(
  card: UserCardDTO,
  materials: readonly CardLevelMaterial[],
  { material, coins }: { material: CardLevelMaterial; coins: number },
): 'full' | 'tooExpensive' | undefined {
  const isFull = () => levelAfter(card, expOf(materials)).level >= CardLevelConfig.getCardStarMaxLevel(card.star);
  if (isFull()) return 'full';
  material.choose(material.chooseNum + 1);
  material.showChoose = true;
  if (costOf(materials) <= coins) return isFull() ? 'full' : undefined;
  material.choose(material.chooseNum - 1);
  return 'tooExpensive';
}
