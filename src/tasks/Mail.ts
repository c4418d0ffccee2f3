import { Capital } from '../common/spending/Capital';
import { iconOf } from '../common/rewards/rewards';
import { ShowReward } from '../common/rewards/ShowReward';
import { fitStage } from '../common/ui/parts/wholeStage';
import { GoodsType } from '../core/ids/GoodsType';
import { FormEffect } from '../core/screens/FormEffect';
import { mainRoom } from '../core/screens/FormEntityMap';
import { ImageQuery } from '../core/tables/ImageQuery';
import { AskBox } from '../core/tips/AskBox';
import { TipDialog } from '../core/tips/TipDialog';
import { StringUtil } from '../core/tables/StringUtil';
import { sortByState } from '../core/util/sortByState';
import { TimeUtil } from '../core/util/TimeUtil';
import type { Goods } from '../net/answers/base';
import type { MailInfo, MailItem } from '../net/answers/tasks';
import { isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { MailUI } from './ui/MailUI';

type Row = NonNullable<ReturnType<MailUI['list_mail']['getCell']>>;
type Enclosed = NonNullable<ReturnType<MailUI['list_mail_reward']['getCell']>>;

/** Opacity of mails that have been read, and of the frame around mails that are not open. */
const DIMMED = 0.3;
const DISABLED = 0.7;
const MAILS_IN_VIEW = 4;
/** Number of goods that fit side by side, and the width of each. More goods can be scrolled. */
const GOODS_IN_VIEW = 6;
const GOOD = 100;
const LONG_STRIP = 650;

const coins: readonly number[] = [
  GoodsType.DIAMOND,
  GoodsType.DEBRIS,
  GoodsType.TATTER,
  GoodsType.SANDOFTIME,
  GoodsType.CATCOIN,
  GoodsType.BRANCHTOOL,
];

/** The player's mailbox, with goods to claim from the mails. */
export class Mail extends MailUI {
  static get Instance(): Mail {
    return (this.mInstance ??= new Mail());
  }
  private static mInstance?: Mail;

  /** Mails with unclaimed goods come first when the mailbox opens. Their order stays until it is opened again. */
  private mails: MailItem[] = [];
  /** Id of the open mail; 0 for none. */
  private m_nChooseMailID = 0;
  /** The goods in the open mail, and whether the player has claimed them. */
  private goods: readonly Goods[] = [];
  private hasReward = false;

  constructor() {
    super('Mail');
    fitStage(this, this.main);
    this.list_mail.renderHandler = (row, index) => this.mailUpdateHandle(row, this.mails[index]!);
    this.list_mail.clickHandler = index => this.mailMouseHandle(this.mails[index]!);
    this.list_mail_reward.renderHandler = (cell, index) => this.rewardUpdateHandle(cell, this.goods[index]!);
    this.btn_get_reward.on('click', this, this.getRewardHandle);
    this.btn_get_all_reward.on('click', this, this.getAllRewardHandle);
    this.btn_delete_one.on('click', this, this.deleteMailHandle);
    this.btn_delete_all.on('click', this, this.deleteAllMailHandle);
  }

  init(): void {
    this.enter();
    new Capital().showCapital([GoodsType.DIAMOND, GoodsType.CATCOIN], this);
    NetDao.mail_queryAllEmail({ owner: this, success: this.mailsCame });
  }

  protected override btnBackHandle(): void {
    this.removeSelf();
    const room = mainRoom();
    room?.redDotHandler();
    room?.checkHelp();
  }

  protected override clearData(): void {
    super.clearData();
    this.main.visible = this.mail_empty.visible = false;
    this.list_mail.array = this.mails = [];
    this.m_nChooseMailID = 0;
  }

  // The list

  private mailsCame(mails: MailItem[]): void {
    this.showMails(sortByState(mails, ({ hasReceived }) => !hasReceived, [true, false]));
    FormEffect.showListItemUp(this.list_mail);
  }

  private showMails(mails: MailItem[]): void {
    this.list_mail.array = this.mails = mails;
    this.main.visible = mails.length > 0;
    this.mail_empty.visible = !mails.length;
    this.email_list_more.visible = mails.length > MAILS_IN_VIEW;
    this.showClaimAll();
    this.chooseFirst();
  }

  private showClaimAll(): void {
    this.btn_get_all_reward.alpha = this.mails.every(({ hasReceived }) => hasReceived) ? DISABLED : 1;
  }

  private mailUpdateHandle(row: Row, { emailId, emailTitle, hasRead, time }: MailItem): void {
    const isChosen = emailId === this.m_nChooseMailID;
    row.img_choose.alpha = isChosen ? 1 : DIMMED;
    for (const part of [row.img_read, row.img_no_read, row.img_read_point, row.lbl_title, row.lbl_time])
      part.alpha = isChosen || !hasRead ? 1 : DIMMED;
    row.img_read.visible = hasRead;
    row.img_no_read.visible = row.img_read_point.visible = !hasRead;
    row.lbl_title.text = emailTitle;
    row.lbl_time.text = Number(time) > 0 ? TimeUtil.millisecondsToDate(Number(time), 'yyyy.MM.dd') : '';
  }

  // The open mail

  private get chosen(): MailItem | undefined {
    return this.mails.find(({ emailId }) => emailId === this.m_nChooseMailID);
  }

  /** Scrolls to the first mail and opens it. */
  private chooseFirst(): void {
    const [first] = this.mails;
    this.list_mail.scrollTo(0);
    if (first) this.mailMouseHandle(first);
  }

  private mailMouseHandle(mail: MailItem): void {
    const { emailId } = mail;
    if (emailId === this.m_nChooseMailID) return;
    mail.hasRead = true;
    this.m_nChooseMailID = emailId;
    this.list_mail.refresh();
    this.box_right.visible = false;
    const about = () => this.m_nChooseMailID;
    const success = (letter: MailInfo): void => this.showMailInfo(mail, letter);
    NetDao.mail_queryDetailEmail({ emailId }, { owner: this, about, success, fail: this.mailFailed });
  }

  /** Closes a mail that could not be loaded, so that another tap on its row tries again. */
  private mailFailed(): void {
    this.m_nChooseMailID = 0;
    this.list_mail.refresh();
  }

  private showMailInfo(mail: MailItem, { emailContent, rewardGoods, hasReceived }: MailInfo): void {
    const { html_mail_info: text, panel_info: panel } = this;
    mail.hasReceived ||= hasReceived; // the answer to an earlier claim may have been lost
    this.showClaimAll();
    this.box_right.visible = true;
    this.right_lbl_title.text = this.right_lbl_title_ex.text = mail.emailTitle;
    text.text = emailContent;
    panel.scrollBar.value = 0;
    this.img_arrow_down.visible = text.height > panel.height;
    this.showGoods(rewardGoods, hasReceived);
  }

  private showGoods(goods: readonly Goods[], hasReward: boolean): void {
    const { list_mail_reward: strip, btn_get_reward: button } = this;
    this.goods = goods;
    this.hasReward = hasReward;
    strip.width = goods.length > GOODS_IN_VIEW ? LONG_STRIP : GOOD * goods.length;
    strip.array = [...goods];
    button.disabled = hasReward || !goods.length;
    button.alpha = button.disabled ? DISABLED : 1;
  }

  private rewardUpdateHandle(cell: Enclosed, good: Goods): void {
    const size = coins.includes(good.type) ? 40 : 60;
    cell.reward.visible = this.hasReward;
    cell.img_icon.skin = iconOf(good);
    cell.img_icon.size(size, size).alpha = this.hasReward ? 0.5 : 1;
    cell.img_kuang.skin = ImageQuery.giftBorderSkin(good.type);
    cell.text_num.text = `${good.num}`;
  }

  // Claiming and deleting

  private getRewardHandle(): void {
    if (this.chosen) this.claim(this.chosen);
  }

  private claim(mail: MailItem): void {
    const success = (goods: Goods[]): void => this.claimed([mail], goods, mail === this.chosen ? goods : this.goods);
    const fail = (why: Failure): void => {
      if (isRefusal(why) && unanswered('mail_getAllReward')) this.getAllRewardHandle(); // all were claimed before
    };
    NetDao.mail_getReward({ emailId: mail.emailId }, { owner: this, success, fail });
  }

  /** Repeats the claim of a mail if its answer was lost. Called when nothing else was left to claim. */
  private claimLost(): void {
    const lost = unanswered('mail_getReward');
    const mail = this.mails.find(({ emailId }) => emailId === lost?.emailId);
    if (mail) this.claim(mail);
  }

  private getAllRewardHandle(): void {
    if (this.mails.every(({ hasReceived }) => hasReceived)) return TipDialog.showTipDialogEx('mail_no_mail_reward');
    const success = (goods: Goods[]): void => {
      this.claimed(this.mails, goods, this.goods);
      if (goods.length) this.chooseFirst();
      else this.claimLost();
    };
    NetDao.mail_getAllReward({ owner: this, success });
  }

  /** Marks mails as claimed and shows the goods. Without goods, nothing was left to claim. */
  private claimed(mails: readonly MailItem[], goods: readonly Goods[], shown: readonly Goods[]): void {
    if (!goods.length) return;
    for (const mail of mails) mail.hasRead = mail.hasReceived = true;
    this.list_mail.refresh();
    this.showClaimAll();
    this.showGoods(shown, true);
    ShowReward.Instance.init(goods);
  }

  private deleteMailHandle(): void {
    const { chosen } = this;
    if (!chosen) return;
    if (!chosen.hasReceived) return TipDialog.showTipDialogEx('mail_has_reward');
    const done = () => this.deleted(this.mails.filter(mail => mail !== chosen));
    AskBox.Instance.showBox(StringUtil.UtilText('mail_delete_tip_ex'), () =>
      NetDao.mail_deleteEmail({ emailId: chosen.emailId }, { owner: this, done }),
    );
  }

  private deleteAllMailHandle(): void {
    if (!this.mails.length) return TipDialog.showTipDialogEx('mail_no_mail_delete');
    if (this.mails.some(({ hasReceived }) => !hasReceived)) return TipDialog.showTipDialogEx('mail_has_reward');
    AskBox.Instance.showBox(StringUtil.UtilText('mail_delete_tip'), () =>
      NetDao.mail_deleteAllEmails({ owner: this, done: () => this.deleted([]) }),
    );
  }

  private deleted(left: MailItem[]): void {
    TipDialog.showTipDialogEx('mail_delete_success');
    this.showMails(left);
  }
}
