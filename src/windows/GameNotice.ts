import { EventManager } from '../core/EventManager';
import { FormID } from '../core/ids/FormID';
import { StringUtil } from '../core/tables/StringUtil';
import { loader } from '../engine/Loader';
import { nativeBridge } from '../engine/NativeBridge';
import type { NoticeBody, NoticeEntry } from '../net/answers/tip';
import { NetDao } from '../net/NetDao';
import { gameNoticeUI } from './ui/gameNoticeUI';

type Cell = NonNullable<ReturnType<gameNoticeUI['list_notice']['getCell']>>;

const GAME = 1;
const READ = 1;

/** Formats a date as month and day: "3.7" is the 7th of March. Empty without a date. */
function dayOf(time: string | number): string {
  const date = new Date(time ?? NaN);
  return Number.isNaN(date.getTime()) ? '' : `${date.getMonth() + 1}.${date.getDate()}`;
}

/** The notice board: a list of notices, and the text of the selected one. */
export class GameNotice extends gameNoticeUI {
  static get Instance(): GameNotice {
    return (GameNotice.mInstance ??= new GameNotice());
  }
  private static mInstance?: GameNotice;

  private entries: NoticeEntry[] = [];
  /** The notice texts loaded since the board was opened. */
  private notice_content_dto: NoticeBody[] = [];
  private current_choice = 0;

  constructor() {
    super('GameNotice');
    this.btn_close.on('click', this, this.exitForm);
    this.html_notice_content.on('link', this, this.linkClickHandle);
    this.list_notice.renderHandler = (cell, index) => this.drawEntry(cell, this.entries[index]!);
    this.list_notice.clickHandler = index => this.choose(this.entries[index]!);
    this.changeLanHandle();
  }

  init(): void {
    this.enter();
    this.initMenuList();
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.lbl_notice_title.text = StringUtil.UtilText('gameNotice_lbl_notice_title');
  }

  protected override clearData(): void {
    super.clearData();
    this.notice_content_dto = [];
    this.showList([]);
    this.html_notice_content.text = this.lbl_notice_title_ex.text = '';
    loader.clearTextureRes('res/ani/gameNotice.atlas');
  }

  private initMenuList(): void {
    this.box_content.visible = this.lbl_no_tip.visible = false;
    NetDao.queryNoticeRecord({ owner: this, success: this.listCame, fail: () => this.showTip('net_stable_no') });
  }

  /** Shows a text in the place of the notices. */
  private showTip(key: string): void {
    this.lbl_no_tip.text = StringUtil.UtilText(key);
    this.lbl_no_tip.visible = true;
  }

  private listCame(entries: NoticeEntry[]): void {
    const [first] = entries;
    if (!first) this.showTip('GameNotice_lbl_no_tip');
    this.box_content.visible = this.box_notice.visible = Boolean(first);
    this.showList(entries);
    if (first) this.read(first);
  }

  private showList(entries: NoticeEntry[]): void {
    this.entries = entries;
    this.list_notice.array = entries;
  }

  private drawEntry(cell: Cell, { noticeId, noticeTitle, noticeType, noticeTime, isRead }: NoticeEntry): void {
    const isChosen = noticeId === this.current_choice;
    cell.img_border.skin = isChosen ? 'gameNotice/img_content_bg.png' : '';
    cell.img_icon.skin = noticeType === GAME ? 'gameNotice/img_icon_game.png' : 'gameNotice/img_icon_active.png';
    cell.lbl_notice_title.text = noticeTitle;
    cell.lbl_notice_title.color = isChosen ? '#32314a' : '#ffffff';
    cell.lbl_notice_time.text = dayOf(noticeTime);
    cell.lbl_notice_time.color = isChosen ? '#6a67a0' : '#c4c2e8';
    cell.red_dot.visible = isRead !== READ;
  }

  private choose(entry: NoticeEntry): void {
    this.read(entry);
    EventManager.updateRedState(
      FormID.GAME_NOTICE,
      this.entries.some(({ isRead }) => isRead !== READ),
    );
  }

  private read(entry: NoticeEntry): void {
    this.changeContentBox(entry);
    entry.isRead = READ;
    this.list_notice.refresh();
  }

  private changeContentBox({ noticeId }: NoticeEntry): void {
    const known = this.notice_content_dto.find(body => body.noticeId === noticeId);
    if (known) this.showNoticeContent(known);
    else NetDao.queryNoticeIdInfo({ noticeId }, { owner: this, success: this.bodyCame });
  }

  private bodyCame(body: NoticeBody): void {
    this.notice_content_dto.push(body);
    this.showNoticeContent(body);
    this.list_notice.refresh();
  }

  private showNoticeContent({ noticeId, noticeTitle, noticeContent, noticeType }: NoticeBody): void {
    this.current_choice = noticeId;
    this.lbl_notice_title_ex.text = noticeTitle;
    this.html_notice_content.text = noticeContent;
    this.panel_content.scrollBar.value = 0;
    this.img_content_icon.skin = noticeType === GAME ? 'gameNotice/img_icon_game_big.png' : 'gameNotice/img_icon_active_big.png';
  }

  /** Opens a link of a notice in the browser. Only web addresses are allowed, and none on an iPhone. */
  private linkClickHandle(address: string): void {
    if (/^https?:\/\//i.test(address) && nativeBridge.platform !== 'ios') nativeBridge.openPage(address, 'privacy_window');
  }
}
