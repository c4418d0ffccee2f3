import { CommonParams } from '../core/CommonParams';
import { FormID } from '../core/ids/FormID';
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { ConfigDatingDTO } from '../net/answers/dates';
import { NetDao } from '../net/NetDao';
import { showLevelNeeded } from './showLevelNeeded';
import { goToAppointmentUI } from './ui/goToAppointmentUI';

type Card = NonNullable<ReturnType<goToAppointmentUI['list_polt']['getCell']>>;

const PER_PAGE = 4;
/** Picture id of an entry that only fills up the page. */
const EMPTY = -1;

/** The dates of the current hero, four to a page. */
export class GoToAppointment extends goToAppointmentUI {
  static get Instance(): GoToAppointment {
    return (this.mInstance ??= new GoToAppointment());
  }
  private static mInstance?: GoToAppointment;

  private dates: readonly ConfigDatingDTO[] = [];

  constructor() {
    super('GoToAppointment');
    this.list_polt.renderHandler = (card, index) => drawDate(card, this.dates[index]!);
    this.list_polt.clickHandler = index => this.choose(this.dates[index]!);
    this.list_left.on('click', this, this.turn, -PER_PAGE);
    this.list_right.on('click', this, this.turn, PER_PAGE);
  }

  init(): void {
    this.enter();
    NetDao.fy_queryConfigDatingList({ personId: CommonParams.nMainPersonId }, { owner: this, success: this.showDates });
  }

  private showDates(dates: ConfigDatingDTO[]): void {
    this.dates = dates;
    this.list_polt.array = dates;
    FormEffect.showListItemEnter(this.list_polt);
    this.showArrows();
  }

  private turn(by: number): void {
    this.list_polt.startIndex += by;
    this.showArrows();
  }

  private showArrows(): void {
    const { startIndex } = this.list_polt;
    this.list_left.visible = startIndex >= PER_PAGE;
    this.list_right.visible = startIndex < this.dates.length - PER_PAGE;
  }

  private choose(date: ConfigDatingDTO): void {
    const { needCgId, null_item, isLock, needFeel, storyId } = date;
    if (null_item || needCgId === EMPTY) return;
    if (isLock === 1) return showLevelNeeded(this, needFeel);
    CommonParams.fy_storyID = storyId;
    openForm(FormID.ARMRESTMEET, date);
  }

  protected override clearData(): void {
    super.clearData();
    this.dates = this.list_polt.array = [];
    this.list_left.visible = this.list_right.visible = false;
  }
}

function drawDate(card: Card, { storyId, personId, needCgId, needFeel, isLock, showRedDot }: ConfigDatingDTO): void {
  const { img_top, img_lock, label_number, lbl_haogan, lbl_lock } = card;
  const isThere = needCgId !== EMPTY;
  for (const part of card.children) part.visible = isThere;
  if (!isThere) return;
  img_top.skin = ImageQuery.QueryCGSmallImg(needCgId);
  card.label_left.text = StringUtil.UtilText(`goto_${personId}_${storyId}`);
  card.showRedDot.visible = showRedDot;
  card.lbl_black.visible = img_lock.visible = isLock === 1;
  label_number.text = StringUtil.UtilFormat('goToAppointMent_lbl_number', [needFeel]);
  lbl_haogan.text = StringUtil.UtilText('haogan');
  lbl_lock.text = StringUtil.UtilText('jiesuo');
  label_number.x = lbl_haogan.x + lbl_haogan.width + 6;
  lbl_lock.x = label_number.x + label_number.width + 6;
}
