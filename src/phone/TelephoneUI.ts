import { CommonParams } from '../core/CommonParams';
import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { TimeUtil } from '../core/util/TimeUtil';
import { stage } from '../engine/Stage';
import type { VideoRecordDetailDTO, VideoRecordDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { avatarOf } from './avatarOf';
import { PhoneCallOrigin } from './PhoneCallOrigin';
import { telephoneUI } from './ui/telephoneUI';

const GREY = '#6e6d92';
const RED = '#f85f62';

const ANSWERED = 1;
const TOO_LATE = 2;
const MISSED = 3;

const icons: Readonly<Record<number, string>> = { [ANSWERED]: 'phone/call_tip.png', [TOO_LATE]: 'phone/call_overdue.png' };

/** The list of heroes who have called, and the list of all calls of a hero, in which the player hears a call again or calls back. */
export class TelephoneUI extends telephoneUI {
  static get Instance(): TelephoneUI {
    return (this.mInstance ??= new TelephoneUI());
  }
  private static mInstance?: TelephoneUI;

  private records: readonly VideoRecordDTO[] | undefined = undefined;
  private _detailData: readonly VideoRecordDetailDTO[] = [];
  /** The hero whose calls show. 0 while the list of heroes shows. */
  private mPersonId = 0;

  constructor() {
    super('TelephoneUI');
    this.tel_edit.on('click', this, () => this.turnTo(FormID.PHONE_MORE, this.mPersonId));
    this.list_summary.clickHandler = index => {
      const record = this.records?.[index];
      if (record) this.showDetail(record.personId, record.nickName);
      else TipDialog.showVerticalTipDialog(StringUtil.UtilText('phone_no_record_tip'));
    };
    this.list_summary.renderHandler = (cell, index) => {
      const record = this.records![index]!;
      cell.img_avatar.skin = avatarOf(record);
      cell.lbl_name.text = record.nickName;
      cell.lbl_desc.color = record.phoneNum > 0 ? RED : GREY;
      cell.lbl_desc.text = record.phoneNum > 0 ? `未接来电（${record.phoneNum}）` : '最近通话';
      cell.lbl_time.text = TimeUtil.timestampFormat(record.phoneTime);
    };
    this.list_detail.clickHandler = index => this.call(this._detailData[index]!);
    this.list_detail.renderHandler = (cell, index) => {
      const record = this._detailData[index]!;
      const isAnswered = record.phoneType === ANSWERED;
      const time = TimeUtil.timestampFormat(record.phoneTime);
      cell.img_avatar.skin = avatarOf(record);
      cell.lbl_name.text = record.nickName;
      cell.lbl_desc.color = GREY;
      cell.lbl_desc.text = `[${record.videoName}]`;
      cell.lbl_time.color = isAnswered ? GREY : RED;
      cell.lbl_time.text = isAnswered ? time : `未接来电\n${time}`;
      cell.btn_back.skin = icons[record.phoneType] ?? 'phone/call_call.png';
    };
  }

  /** `isOfHero` shows the calls of the hero `personId` at once. */
  show(isOfHero = false, nickName = '', personId = 0): void {
    this.enter();
    this.showSummary();
    NetDao.queryVideoRecord({ owner: this, showLoading: true, success: this.recordsCame });
    if (isOfHero) this.showDetail(personId, nickName);
  }

  private showSummary(): void {
    stage.pointers.taps.ignoreSecond();
    this.mPersonId = 0;
    this.box_summary.visible = true;
    this.box_detail.visible = false;
    this.default_container.visible = this.records?.length === 0;
  }

  private recordsCame(records: readonly VideoRecordDTO[]): void {
    this.records = records;
    this.list_summary.array = [...records];
    this.list_summary.visible = records.length > 0;
    this.default_container.visible = !records.length && !this.mPersonId;
  }

  private showDetail(personId: number, nickName: string): void {
    stage.pointers.taps.ignoreSecond();
    this.mPersonId = personId;
    this.box_detail.visible = true;
    this.box_summary.visible = this.default_container.visible = false;
    this.detailCame([]); // empties the list, which also scrolls it to its top
    this.list_detail.visible = false;
    this.detail_name.text = nickName;
    NetDao.queryVideoRecordByPerson(
      { personId },
      { owner: this, about: () => this.mPersonId, showLoading: true, success: this.detailCame },
    );
    this.beginGuide(HelpID.phone_more);
  }

  private detailCame(records: readonly VideoRecordDetailDTO[]): void {
    this._detailData = records;
    this.list_detail.array = [...records];
    this.list_detail.visible = true;
    if (records[0]) this.detail_name.text = records[0].nickName;
  }

  private call({ videoId, personId, phoneType, scenePic, headId, nickName, backgroundId }: VideoRecordDetailDTO): void {
    if (phoneType === TOO_LATE) return TipDialog.showVerticalTipDialog(StringUtil.UtilText('cannot_callback'));
    CommonParams.noticeInfo = { isPush: 0, ...CommonParams.noticeInfo, headId, personId, nickName, backgroundId, videoId };
    const isReturn = phoneType === MISSED;
    this.turnTo(FormID.PHONE_CALLING, videoId, personId, PhoneCallOrigin.PHONE_FROM_SELF, { scenePic, isReturn });
  }

  /** Leads from a hero's calls to the list of heroes, and from there to the home screen. */
  protected override goBack(): void {
    if (this.mPersonId) this.showSummary();
    else this.turnTo(FormID.PHONE_PARTNER);
  }

  protected override clearData(): void {
    super.clearData();
    this.records = undefined;
    this.list_summary.visible = this.list_detail.visible = false;
  }
}
