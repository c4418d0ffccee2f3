import { Help } from '../common/guide/Help';
import { LevelUpPresenter } from '../common/levels/LevelUpPresenter';
import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { AskBox } from '../core/tips/AskBox';
import { TipDialog } from '../core/tips/TipDialog';
import type { Done, MaterialsDTO } from '../net/answers/base';
import type { GivenGiftDTO, OwnedGoodsDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { Chat } from './Chat';
import { giveGiftAlertUI } from './ui/giveGiftAlertUI';

/** Error code: the hero takes no more gifts today. */
const ENOUGH_TODAY = 1300005;

interface GiftAmount {
  goodId: number;
  num: number;
}

const reload = (): void => FormEntityMap.getFormEntity(FormID.GIFTBOXNEW)?.reloadGifts();

/** Asks how many pieces of a gift the player gives to the hero, or how many of a keepsake she opens. */
export class GiveGiftAlert extends giveGiftAlertUI {
  static get Instance(): GiveGiftAlert {
    return (this.mInstance ??= new GiveGiftAlert());
  }
  private static mInstance?: GiveGiftAlert;

  private m_goodDto: OwnedGoodsDTO | undefined = undefined;

  constructor() {
    super('GiveGiftAlert');
    this.img_close.on('click', this, this.close);
    this.give_btn.on('click', this, this.sendGiftHandle);
  }

  init(row: OwnedGoodsDTO): void {
    const { goodId, goodNum, goodType } = row;
    const isKeepsake = goodType === GoodsType.USEGOODS;
    this.m_goodDto = row;
    this.openFor(goodId, goodNum);
    const given = unanswered('chuyou_giveGift', { goodId, personId: CommonParams.nMainPersonId })?.presentCount;
    this.suggest(isKeepsake ? unanswered('useGoods', { goodId })?.nums : given);
    this.img_kuang.skin = ImageQuery.giftBorderSkin(goodType);
    this.lbl_num.text = StringUtil.UtilFormat('GiveGiftAlert_lbl_num', [goodNum]);
    this.gift_content.text = StringUtil.QuyeryGoodDesc(isKeepsake ? GoodsType.USEGOODS : goodId);
    this.give_btn.label = StringUtil.UtilText(isKeepsake ? 'btn_use' : 'btn_give_him');
    this.give_btn.disabled = false;
  }

  private sendGiftHandle(): void {
    const { m_goodDto: row, curNum: num } = this;
    if (!row) return;
    const gift = { goodId: row.goodId, num };
    if (row.goodType === GoodsType.USEGOODS) this.useItemHandle(row, gift);
    else if (row.canCompound) AskBox.Instance.showBox(StringUtil.UtilText('gift_can_compound'), () => this.giveGiftHandle(gift));
    else this.giveGiftHandle(gift);
  }

  /** Gives the gift and closes the pop-up without waiting for the answer. */
  private giveGiftHandle(gift: GiftAmount): void {
    const isTutorial = Help.Instance.isAt(HelpID.new_branch_polt, 'GiveGiftAlert.img_help_send_gift');
    const give = isTutorial ? NetDao.help_newerGiveGift : NetDao.chuyou_giveGift;
    const values = { goodId: gift.goodId, presentCount: gift.num, personId: CommonParams.nMainPersonId };
    give(values, { success: answer => giftGiven(gift, answer, isTutorial), reload });
    if (isTutorial) Help.Instance.nextStep(HelpID.new_branch_polt);
    this.close();
  }

  /** Opens keepsakes. The pop-up closes after the server's answer; when the call fails, the player can try again. */
  private useItemHandle(row: OwnedGoodsDTO, { goodId, num }: GiftAmount): void {
    const answered = (): boolean => {
      const isOpen = this.m_goodDto === row;
      if (isOpen) this.give_btn.disabled = false;
      return isOpen;
    };
    const done = (answer: MaterialsDTO): void => {
      const isOpen = answered();
      ShowReward.Instance.init(answer.materialDTOS);
      EventManager.SendEvent(EventName.USE_GIFT_SUCCESS, [goodId, num]);
      if (isOpen) this.close();
    };
    this.give_btn.disabled = true;
    NetDao.useGoods({ goodId, nums: num }, { done, fail: answered, reload });
  }

  protected override clearData(): void {
    super.clearData();
    this.m_goodDto = undefined;
  }
}

function giftGiven({ goodId, num }: GiftAmount, answer: Done<GivenGiftDTO>, isTutorial: boolean): void {
  if (!answer.result) {
    if (answer.state === ENOUGH_TODAY) Chat.Instance.showCntGiveGiftInfo(goodId);
    return;
  }
  const { goodFeelNums, moodNums, mentalUpgrade, personId, goodFeelUpgrade, showFailText } = answer;
  EventManager.SendEvent(EventName.USE_GIFT_SUCCESS, [goodId, num, goodFeelNums, moodNums]);
  LevelUpPresenter.showMindFeelLevelUp(mentalUpgrade, personId, goodFeelUpgrade, goodFeelNums, goodFeelNums);
  if (showFailText && !isTutorial) TipDialog.showTipDialogEx('cant_give_gift');
}
