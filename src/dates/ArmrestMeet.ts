import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { openForm, openWhenLoaded } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { FileItem } from '../engine/Loader';
import type { ConfigDatingDTO, DatingDetailDTO, UserDatingPactDTO } from '../net/answers/dates';
import { NetDao } from '../net/NetDao';
import { AlertReward } from './AlertReward';
import { playDate } from './playDate';
import { showLevelNeeded } from './showLevelNeeded';
import { armrestMeetUI } from './ui/armrestMeetUI';

type Row = NonNullable<ReturnType<armrestMeetUI['list_item']['getCell']>>;

/** A date with a hero: its picture, and the sections of its story. */
export class ArmrestMeet extends armrestMeetUI {
  static get Instance(): ArmrestMeet {
    return (this.mInstance ??= new ArmrestMeet());
  }
  private static mInstance?: ArmrestMeet;

  /** Path of the date's picture. */
  private picture = '';
  private sections: readonly UserDatingPactDTO[] = [];
  /** Whether the player is going back to the list of dates. Sections that come late must not close the list again. */
  private isLeaving = false;

  constructor() {
    super('ArmrestMeet');
    this.listen(EventName.CHANGE_USER_INFO, this.showLevel);
    this.list_item.renderHandler = (row, index) => this.drawSection(row, index);
    this.list_item.clickHandler = index => this.choose(this.sections[index]!);
    this.img_reward.on('click', this, () => AlertReward.Instance.showBox(this.sections));
  }

  override get files(): readonly (string | FileItem)[] {
    return this.picture ? [...super.files, this.picture] : super.files;
  }

  /** Opens a date. Without `date` the last one opens again, because the player returns from one of its sections. */
  init(date?: ConfigDatingDTO): void {
    if (date) {
      this.picture = ImageQuery.QueryCGImg(date.needCgId);
      this.lbl_title.text = StringUtil.UtilText(`goto_${date.personId}_${date.storyId}`);
    }
    openWhenLoaded(this, () => this.show());
  }

  private show(): void {
    this.isLeaving = false;
    this.img_bg.skin = this.picture;
    this.enter();
    this.showLevel();
    this.querySections();
  }

  private showLevel(): void {
    this.lbl_heart_num.text = `${GameUtil.getFeelLevBuyPerson(CommonParams.nMainPersonId) ?? 0}`;
  }

  private querySections(): void {
    const { fy_storyID: storyId, nMainPersonId: personId } = CommonParams;
    const show = HandlerRegistry.create(this, this.showSections);
    const success = (detail: DatingDetailDTO) => {
      // the server sends these rewards only once, so they show even if this screen has closed
      if (detail.getRewards?.length) ShowReward.Instance.init(detail.getRewards);
      show(detail.userDatingPactDTOList);
    };
    NetDao.fy_queryUserDatingDetail({ storyId, personId }, { success, fail: HandlerRegistry.create(this, this.btnBackHandle) });
  }

  private showSections(sections: UserDatingPactDTO[]): void {
    if (this.isLeaving) return;
    this.sections = sections;
    this.list_item.array = sections;
    this.img_tip.visible = sections.some(({ isRead, isReward }) => isRead && !isReward);
    EventManager.SendEvent(EventName.CLOSE_FORM, 'GoToAppointment');
  }

  private drawSection(row: Row, index: number): void {
    const { needFeel, poltId, isLock } = this.sections[index]!;
    row.alpha = isLock ? 0.5 : 1;
    row.cached = isLock === 1; // fades the row as one picture, so that its background doesn't shine through the texts
    row.btn_go.visible = row.img_unlock.visible = !isLock;
    row.img_lock.visible = isLock === 1;
    row.img_line.visible = index < this.sections.length - 1;
    row.lbl_feel_lev.text = `Lv.${needFeel}`;
    row.lbl_name.text = StringUtil.UtilText(`armrest_name_${CommonParams.nMainPersonId}_${poltId}`);
  }

  private choose({ isLock, needFeel, storyId, poltId }: UserDatingPactDTO): void {
    if (isLock) showLevelNeeded(this, needFeel);
    else playDate(storyId, poltId);
  }

  protected override btnBackHandle(): void {
    this.isLeaving = true;
    openForm(FormID.GOTOAPPOINTMNET);
    this.exitForm();
  }

  protected override clearData(): void {
    super.clearData();
    this.sections = this.list_item.array = [];
    this.img_bg.skin = '';
  }
}
