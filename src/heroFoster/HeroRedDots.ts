import { CommonParams } from '../core/CommonParams';
import { FunOpen } from '../core/FunOpen';
import { FormID } from '../core/ids/FormID';
import { UIUtil } from '../core/screens/UIUtil';
import type { InteractRedDotDTO } from '../net/answers/redDot';
import { NetDao } from '../net/NetDao';
import type { heroFosterUI } from './ui/heroFosterUI';

/** The red dots on the buttons of the current hero, and on the heroes in the list from which the player chooses. */
export class HeroRedDots {
  constructor(private readonly view: heroFosterUI) {}

  /** Asks the server which red dots to show. */
  redDotHandler(): void {
    const { view } = this;
    if (CommonParams.GetCompanyCard) UIUtil.showRedPoint(view.btn_clothe, true);
    NetDao.queryInteractRedDot({ owner: view, success: answer => this.redDotsCame(answer) });
  }

  /** Called when another screen has changed its red dot. */
  refreshRedPoint(id: FormID, shows: boolean): void {
    const { img_fell_lev, btn_give_gift } = this.view;
    if (id === FormID.SHOWFEELREWARD) UIUtil.showRedPoint(img_fell_lev, shows);
    if (id !== FormID.GIFTBOXNEW) return;
    UIUtil.showRedPoint(btn_give_gift, shows);
    if (!shows) this.redDotHandler();
  }

  private redDotsCame({ redDotInteractDTOList, hasMsg }: InteractRedDotDTO): void {
    const { btn_give_gift, btn_clothe, img_fell_lev, img_card, showChangeRedDot } = this.view;
    const { showRoleRedDot_1, showRoleRedDot_2, showRoleRedDot_3, showRoleRedDot_4 } = this.view;
    const heroDots = [showRoleRedDot_1, showRoleRedDot_2, showRoleRedDot_3, showRoleRedDot_4];
    for (const { personId, ...row } of redDotInteractDTOList) {
      if (personId === CommonParams.nMainPersonId) {
        row.showDecorateRedDot &&= FunOpen.getCloth();
        row.showAccompanyRewardRedDot &&= FunOpen.getCardAccompany();
        UIUtil.showRedPoint(btn_give_gift, row.showGiveGiftRedDot);
        UIUtil.showRedPoint(btn_clothe, CommonParams.GetCompanyCard || row.showDecorateRedDot);
        UIUtil.showRedPoint(img_fell_lev, row.showLevelRewardRedDot);
        UIUtil.showRedPoint(img_card, row.showAccompanyRewardRedDot);
      }
      const dot = heroDots[personId - 1];
      if (dot) dot.visible = Object.values(row).includes(true);
    }
    showChangeRedDot.visible = hasMsg;
  }
}
