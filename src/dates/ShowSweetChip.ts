import { ShowReward } from '../common/rewards/ShowReward';
import { FormID } from '../core/ids/FormID';
import { RewardState } from '../core/ids/RewardState';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { ImageQuery } from '../core/tables/ImageQuery';
import { TipDialog } from '../core/tips/TipDialog';
import type { PersonTimesInfoDTO } from '../net/answers/dates';
import { isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { showSweetChipUI } from './ui/showSweetChipUI';

type Row = NonNullable<ReturnType<showSweetChipUI['chip_list']['getCell']>>;

const folder = 'sweet_encounter';
/** Names of the milestones in the view. */
const milestones = ['20', '60', '100'] as const;
/** States of a reward as texts. The server sends those of the three milestones as one text, such as "1,2,0". */
const DUE = `${RewardState.DUE}`;
const CLAIMED = `${RewardState.CLAIMED}`;
/** Number of encounters that fill the progress bar. */
const FULL = 50;
const MAX_SHOWN = 9999;

/** The number of the player's encounters with each hero, and the rewards for them. */
export class ShowSweetChip extends showSweetChipUI {
  static get Instance(): ShowSweetChip {
    return (this.mInstance ??= new ShowSweetChip());
  }
  private static mInstance?: ShowSweetChip;

  private mData: readonly PersonTimesInfoDTO[] = [];

  constructor() {
    super('ShowSweetChip');
    this.chip_list.renderHandler = (row, index) => this.draw(row, this.mData[index]!);
    this.img_bg.on('click', this, this.exitForm);
  }

  show(rows: readonly PersonTimesInfoDTO[]): void {
    this.mData = rows;
    this.ground.addChild(this);
    this.chip_list.array = [...rows];
  }

  override exitForm(): void {
    this.removeSelf();
  }

  private draw(row: Row, hero: PersonTimesInfoDTO): void {
    const { personId, hasTimes, rewardList } = hero;
    const times = hero.times.split(',');
    const states = hero.isRewardList.split(',');
    row.chip_avatar.skin = `${folder}/chip_${personId}.png`;
    row.pb_times.value = Math.min(hasTimes, Number(times[2])) / FULL;
    row.percent_tip.text = hasTimes > MAX_SHOWN ? `${MAX_SHOWN}+` : `${hasTimes}`;
    for (const [i, mark] of [row.mark1, row.mark2, row.mark3].entries()) mark.text = times[i] ?? '';
    for (const [i, at] of milestones.entries()) {
      const reward = rewardList[i];
      const place = row[`percent_${at}`];
      row[`chip_icon_${at}`].skin = reward ? ImageQuery.QueryGoodImg(reward.id) : '';
      row[`percent_${at}_num`].text = reward ? `x${reward.num}` : '';
      row[`img_red_${at}`].visible = states[i] === DUE;
      row[`receive_${at}`].visible = states[i] === CLAIMED;
      place.skin = `${folder}/chip_${states[i] === DUE ? 'receive' : 'default_bg'}.png`;
      place.on('click', this, this.claim, hero, i);
    }
  }

  private claim(hero: PersonTimesInfoDTO, index: number): void {
    const { personId, times, isRewardList, rewardList } = hero;
    const state = isRewardList.split(',')[index];
    if (state === CLAIMED) return TipDialog.showTipDialogEx('ouyou_lingqu');
    if (state !== DUE) return;
    const done = (): void => {
      hero.isRewardList = isRewardList
        .split(',')
        .map((one, i) => (i === index ? CLAIMED : one))
        .join(',');
      this.chip_list.refresh();
      ShowReward.Instance.init(rewardList.slice(index, index + 1));
      this.stopDuckShine();
    };
    const fail = (why: Failure) => isRefusal(why) && TipDialog.showTipDialogEx('failed');
    NetDao.getMeetAchievementReward({ personId, times: Number(times.split(',')[index]) }, { owner: this, done, fail });
  }

  /** Stops the shine of the paper duck on the board when no reward is left to claim. */
  private stopDuckShine(): void {
    if (this.mData.some(({ isRewardList }) => isRewardList.includes(DUE))) return;
    FormEntityMap.getFormEntity(FormID.SWEET_ENCOUNTER)?.initCloth(1);
  }
}
