import { CardLevelConfig } from '../common/cards/CardLevelConfig';
import { GoodsDTO } from '../core/BaseDTO';
import type { CardMaterialDTO, UserCardDTO } from '../net/answers/card';

/** What a card can be fed with: how many she has, and how many of them she has chosen. */
export class CardLevelMaterial extends GoodsDTO {
  totalNum: number;
  chooseNum = 0;
  /** She has chosen some of it, so it can be taken back. */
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
    this.own(hasNum);
  }

  choose(num: number): void {
    this.chooseNum = Math.min(Math.max(num, 0), this.totalNum);
    this.num = this.totalNum - this.chooseNum;
  }

  /** More came, or the chosen ones are used up. */
  own(totalNum: number): void {
    this.totalNum = totalNum;
    this.choose(this.chooseNum);
  }
}

export const expOf = (materials: readonly CardLevelMaterial[]): number =>
  materials.reduce((sum, { id, chooseNum }) => sum + CardLevelConfig.getAddExpBuyMaterialNum(id) * chooseNum, 0);
export const costOf = (materials: readonly CardLevelMaterial[]): number =>
  materials.reduce((sum, { id, chooseNum }) => sum + CardLevelConfig.getGoldBuyMaterialNum(id) * chooseNum, 0);

/** The level that so much experience brings, and what is missing there to the next one. Without another star no card gets further. */
export function levelAfter({ level: now, star, needExp }: UserCardDTO, exp: number): { level: number; needExp: number } {
  const total = CardLevelConfig.getCardTotlaExpBuyLevel(now + 1) - needExp + exp;
  const most = CardLevelConfig.getCardStarMaxLevel(star);
  let level = now;
  while (level < most && CardLevelConfig.getCardTotlaExpBuyLevel(level + 1) <= total) level++;
  const into = total - CardLevelConfig.getCardTotlaExpBuyLevel(level);
  return { level, needExp: CardLevelConfig.getCardExpBuyLevel(level) - into };
}

/** Takes one more unit of a material, and says why no further one should follow: the card is full, or the coins are spent. */
export function chooseMaterialToLevelUp(
  card: UserCardDTO,
  materials: readonly CardLevelMaterial[],
  { material, coins }: { material: CardLevelMaterial; coins: number },
): 'full' | 'tooDear' | undefined {
  const isFull = () => levelAfter(card, expOf(materials)).level >= CardLevelConfig.getCardStarMaxLevel(card.star);
  if (isFull()) return 'full';
  material.choose(material.chooseNum + 1);
  material.showChoose = true;
  if (costOf(materials) <= coins) return isFull() ? 'full' : undefined;
  material.choose(material.chooseNum - 1);
  return 'tooDear';
}
