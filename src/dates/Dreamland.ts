import { loadRecording } from '../common/loadRecording';
import { CommonParams } from '../core/CommonParams';
import { FeelLevelConfig } from '../core/FeelLevelConfig';
import { FormID } from '../core/ids/FormID';
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { feelings } from '../core/UserInfo';
import { RewardState } from '../core/ids/RewardState';
import type { ConfigDatingDreamDTO } from '../net/answers/dates';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { claimDream } from './claimDream';
import { Dreamland_Polt } from './Dreamland_Polt';
import { captionsOf, filesFor } from './dreamFiles';
import { showLevelNeeded } from './showLevelNeeded';
import { dreamlandUI } from './ui/dreamlandUI';

type Row = NonNullable<ReturnType<dreamlandUI['list_dream']['getCell']>>;

const INTRO_LENGTH = 20;

/** The recordings of a hero. All files of a recording are loaded before it starts. */
export class Dreamland extends dreamlandUI {
  static get Instance(): Dreamland {
    return (this.mInstance ??= new Dreamland());
  }
  private static mInstance?: Dreamland;

  private dreams: readonly ConfigDatingDreamDTO[] = [];

  constructor() {
    super('Dreamland');
    this.list_dream.renderHandler = (row, index) => drawDream(row, this.dreams[index]!);
    this.list_dream.clickHandler = index => this.choose(this.dreams[index]!);
    this.on('resize', this, this.fit);
  }

  /** Lets the list reach the lower edge of the stage. On a narrow stage, the scaled-down layout ends above this edge. */
  private fit(): void {
    const { main, list_dream } = this;
    const middle = main.height / 2;
    list_dream.height = middle + middle / main.scaleY - list_dream.y;
    list_dream.refresh(); // a list that was scrolled to its end stays there, without a gap below its last row
  }

  init(): void {
    const { nMainPersonId: personId, userInfo } = CommonParams;
    this.enter();
    this.img_head.skin = `selectCG/dreamLand/head_${personId}.png`;
    this.heart_num.text = `${FeelLevelConfig.getFeelLevel(userInfo[(feelings[personId] ?? feelings[1]!)[0]])}`;
    NetDao.fy_queryConfigDatingDreamList({ personId }, { owner: this, success: this.showDreams });
  }

  private showDreams(dreams: ConfigDatingDreamDTO[]): void {
    this.dreams = dreams;
    this.list_dream.array = dreams;
    FormEffect.showListItemUp(this.list_dream);
    this.showLostReward();
  }

  /** Shows a reward that the server has given, but whose answer was lost. */
  private showLostReward(): void {
    const isLost = ({ dreamId, personId, isReward }: ConfigDatingDreamDTO) =>
      isReward === RewardState.CLAIMED && unanswered('fy_updateUserDatingDreamRewardState', { dreamId, personId });
    const dream = this.dreams.find(isLost);
    if (dream) claimDream(dream, { isOpen: () => this.displayed });
  }

  private choose(dream: ConfigDatingDreamDTO): void {
    if (dream.isReward === RewardState.FAR) showLevelNeeded(this, dream.needFeel);
    else this.startDrama(dream);
  }

  private startDrama(dream: ConfigDatingDreamDTO): void {
    const begin = () => {
      openForm(FormID.DREAMLAND_POLT, captionsOf(dream), dream);
      this.exitForm();
    };
    const { group } = Dreamland_Polt.Instance;
    loadRecording({ files: filesFor(dream), text: StringUtil.UtilText('dreampolt_start'), group }, begin);
  }

  protected override clearData(): void {
    super.clearData();
    this.dreams = this.list_dream.array = [];
    this.img_head.skin = '';
  }
}

function drawDream(row: Row, { personId, dreamId, needFeel, isReward }: ConfigDatingDreamDTO): void {
  const isOpen = isReward !== RewardState.FAR;
  const intro = StringUtil.UtilText(`dreamLand_intro_${personId}_${dreamId}`);
  row.lbl_unlock_condition.text = StringUtil.UtilText('Unlock_Condition');
  row.dream_title.text = StringUtil.UtilText(`dreamLand_${personId}_${dreamId}`);
  row.dream_intro.text = intro.length > INTRO_LENGTH ? `${intro.slice(0, INTRO_LENGTH)}......` : intro;
  row.box_heart_num.text = `Lv.${needFeel}`;
  row.red_tip.visible = isReward === RewardState.DUE;
  row.goto_icon.visible = isOpen;
  row.img_music.skin = `selectCG/dreamLand/icon${isOpen ? '' : '_lock'}.png`;
  row.border_shading.alpha = isOpen ? 1 : 0.5;
  row.border_shading.cached = !isOpen; // fades the row as one picture, so that its background doesn't shine through the texts
}
