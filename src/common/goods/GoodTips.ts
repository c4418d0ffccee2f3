import type { GoodsDTO } from '../../core/BaseDTO';
import { FormID } from '../../core/ids/FormID';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import type { Point } from '../../engine/Node';
import type { MaterialLocationDTO, UserDelegateLocationDTO } from '../../net/answers/delegate';
import { NetDao } from '../../net/NetDao';
import { DelegateJumpHelper } from '../DelegateJumpHelper';
import { openForm } from '../../core/screens/openForm';
import type { Source } from './SourceBox';
import { GoodTipsUI } from '../ui/GoodTipsUI';

type Good = Pick<GoodsDTO, 'type' | 'id'>;
type Handler = () => void;

/** Explains a material, with links to the places where the player gets it. The server sends these places. */
export class GoodTips extends GoodTipsUI {
  static get Instance(): GoodTips {
    return (this.mInstance ??= new GoodTips());
  }
  private static mInstance?: GoodTips;

  private good: Good | undefined = undefined;

  constructor() {
    super('GoodTips');
  }

  /** `jumped` runs when the link has opened a commission, so that the caller can close a screen that would cover the commission. */
  showGoodTips(good: Good | undefined, _point?: Point | null, jumped?: Handler): void {
    if (!good || !this.hasHero) return;
    this.open();
    this.good = good;
    this.img_kuang.skin = ImageQuery.giftBorderSkin(good.type);
    this.img_good.skin = ImageQuery.QueryGoodImg(good.id);
    this.lbl_name.text = StringUtil.QuyeryGoodName(good.id);
    this.lbl_info.text = StringUtil.QuyeryGoodDesc(good.id);
    this.showSources([]);
    NetDao.queryMeterialGetLocation(
      { goodId: good.id },
      {
        success: answer => {
          if (this.good === good) this.showSources(this.sourcesIn(answer, jumped)); // otherwise the pop-up was closed or shows another good
        },
      },
    );
  }

  protected override clearData(): void {
    super.clearData();
    this.good = undefined;
  }

  private sourcesIn(answer: MaterialLocationDTO, jumped: Handler | undefined): Source[] {
    const { userDelegateLocationDTO: step, canJumpToExchangeStore: store, presentBagTag: bag } = answer;
    const sources: Source[] = [];
    if (step) sources.push(this.commission(step, jumped));
    if (store > 0) sources.push(this.shop(`delegate_skip_desc_store_${store}`, () => openForm(FormID.STORE_MAIN, store - 1)));
    if (bag > 0) sources.push(this.shop(`delegate_skip_desc_gift_${bag}`, () => openForm(FormID.WELFAREMAIN, bag)));
    return sources;
  }

  private commission(step: UserDelegateLocationDTO, jumped: Handler | undefined): Source {
    const { delegateType, delegateId, delegateLevel, delegateOrder, canJump } = step;
    const key = `${delegateType}_${delegateId}_${delegateLevel}`;
    const title = StringUtil.UtilText(`delegate_case_info_title_${key}`);
    return {
      text: StringUtil.UtilText(`delegate_skip_desc_${key}`),
      isLocked: !canJump,
      go: () => {
        this.close();
        if (!canJump) return TipDialog.showTipDialog(`需要解锁${title}第${delegateOrder}关`);
        DelegateJumpHelper.openFormBuySkip(step);
        jumped?.();
      },
    };
  }

  private shop(key: string, open: Handler): Source {
    return {
      text: StringUtil.UtilText(key),
      go: () => {
        this.close();
        open();
      },
    };
  }
}
