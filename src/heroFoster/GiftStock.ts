import { isGift } from '../common/rewards/rewards';
import { GameUtil } from '../core/GameUtil';
import { GoodsType } from '../core/ids/GoodsType';
import type { CompoundTargetDTO, OwnedGoodsDTO } from '../net/answers/hero';

/** The player's gifts and keepsakes, and the gifts that she can make. Kept up to date between the server's answers. */
export class GiftStock {
  /** The player's gifts, sorted by id: first green ones, then blue, violet and golden ones. */
  gift_data: OwnedGoodsDTO[] | undefined = undefined;
  gift_xinwu_data: OwnedGoodsDTO[] | undefined = undefined;
  m_compoundData: CompoundTargetDTO[] | undefined = undefined;

  /** Forgets all lists, so that the next opening loads them again. */
  clear(): void {
    this.gift_data = this.gift_xinwu_data = this.m_compoundData = undefined;
  }

  /** Adds `by` to the amount of a good; a negative number takes away. */
  change(goodId: number, by: number): void {
    const goodType = GameUtil.giftTypeHandler(goodId) ?? GoodsType.NULL;
    const rows = goodType === GoodsType.USEGOODS ? this.gift_xinwu_data : isGift(goodType) ? this.gift_data : undefined;
    if (rows) changeRows(rows, { goodId, goodNum: by, goodType, canCompound: this.isMaterial(goodId) ? 1 : 0 });
    for (const material of this.materials()) if (material.id === goodId) material.hasOwned += by;
  }

  private isMaterial(goodId: number): boolean {
    return this.materials().some(({ id }) => id === goodId);
  }

  private materials(): CompoundTargetDTO['syntheticCostList'] {
    return (this.m_compoundData ?? []).flatMap(({ syntheticCostList }) => syntheticCostList);
  }
}

function changeRows(rows: OwnedGoodsDTO[], change: OwnedGoodsDTO): void {
  const at = rows.findIndex(({ goodId }) => goodId === change.goodId);
  const row = rows[at];
  if (row) row.goodNum += change.goodNum;
  else if (change.goodNum > 0) rows.push(change);
  if (row && row.goodNum <= 0) rows.splice(at, 1);
  if (!row) rows.sort((a, b) => a.goodId - b.goodId);
}
