import { CommonParams } from '../../core/CommonParams';
import { FormEntityMap, mainRoom } from '../../core/screens/FormEntityMap';
import { FormID } from '../../core/ids/FormID';
import { FunOpen } from '../../core/FunOpen';
import { GameUtil } from '../../core/GameUtil';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import type { Point } from '../../engine/Node';
import type { Source } from './SourceBox';
import { AskCardReviewBoxUI } from '../ui/AskCardReviewBoxUI';

type Handler = () => void;

interface Thing {
  icon: string;
  /** Width and height of the icon; by default those of its picture. */
  size?: number;
  frame: string;
  caption: string;
  name?: string;
  info: string;
}

/** The good that stands for a hero's affection. */
const AFFECTION = 180001;
const { UtilText, UtilFormat } = StringUtil;

/**
 * Explains a locked or missing thing, with a link to the place where the player gets it. The pop-up is always centred; `_point` is ignored.
 */
export class AskCardReviewBox extends AskCardReviewBoxUI {
  static get Instance(): AskCardReviewBox {
    return (this.mInstance ??= new AskCardReviewBox());
  }
  private static mInstance?: AskCardReviewBox;

  constructor() {
    super('AskCardReviewBox');
  }

  /** Explains a clue that the cat brings home. */
  showClueBox(clue: { culeId: number } | undefined, _point?: Point): void {
    if (!clue || !this.hasHero) return;
    this.showThing(
      {
        icon: ImageQuery.QueryClueImg(clue.culeId),
        size: 85,
        frame: 'commonUI/img_border.png',
        caption: UtilText('lbl_clue'),
        name: `【${StringUtil.QuyeryClueName(clue.culeId)}】`,
        info: UtilText('lbl_receive_clue_good'),
      },
      { text: [UtilText('btn_go'), UtilText('lbl_go_cat'), UtilText('lbl_huode')], go: () => this.goToCat() },
    );
  }

  /** Explains an ending or a mini-game that the player has not reached. The pop-up names the place in the story, without a link. */
  showAchievementBox(achievement: { achievementId: number; achievement_hd?: number } | undefined, _point?: Point): void {
    if (!achievement) return;
    const { achievementId, achievement_hd: scene } = achievement;
    if (scene) return this.showScene(scene, achievementId === scene ? 'win' : 'lose');
    const [place = '', ...others] = UtilText(`achievement_jj_jump_${achievementId}`).split('#');
    this.showThing(
      {
        icon: 'achievement/icon_death.png',
        size: 85,
        frame: 'commonUI/img_border_kuang.png',
        caption: UtilText('lbl_achiment_jieju_title'),
        info: UtilText('lbl_achiment_jieju_explain'),
      },
      { text: [UtilText('lbl_tongguan'), others.length ? place : '', UtilText('lbl_huode')] },
    );
  }

  private showScene(scene: number, end: 'win' | 'lose'): void {
    this.showThing(
      {
        icon: `achievement/icon_${end}_${scene}.png`,
        size: 85,
        frame: 'commonUI/img_border_kuang.png',
        caption: UtilFormat('lbl_achiment_tip_title', [UtilText(`hd_${end}_title_${scene}`)]),
        info: UtilText(`lbl_hd_explain_win_${scene}`),
      },
      { text: UtilText(`lbl_hd_jump_${scene}`) },
    );
  }

  /** Explains what is unlocked by a hero's affection. `went` runs when the player follows the link to the hero. */
  showPersonFeelBox(needFeel: number, went?: Handler): void {
    this.showThing(
      {
        icon: 'commonUI/heart_max.png',
        frame: 'commonUI/img_border.png',
        caption: UtilFormat('lbl_current_feel_level_lock', [needFeel]),
        info: UtilFormat('lbl_current_level', [GameUtil.getFeelLevBuyPerson(CommonParams.nMainPersonId) ?? 0]),
      },
      { text: UtilText(`items_jump_desc_${AFFECTION}`), go: () => this.goToHero(went) },
    );
  }

  /** Explains a task of the grid activity. */
  showTaskBox(task: { categoryId: number; conditionNum: number } | undefined, _point?: Point, went?: Handler): void {
    if (!task) return;
    const { categoryId, conditionNum } = task;
    this.showThing(
      {
        icon: `dailytask/img_icon_${categoryId}.png`,
        frame: 'commonUI/img_border_kuang.png',
        caption: UtilText(`gird_game_task_name_${categoryId}`),
        info: UtilFormat(`grid_tip_info_${categoryId}`, [conditionNum]),
      },
      {
        text: [UtilText('btn_go'), UtilText(`gird_game_lbl_choice_${categoryId}`), UtilText(`gird_game_lbl_two_${categoryId}`)],
        go: () => this.goToHero(went),
      },
    );
  }

  private showThing({ icon, size = Number.NaN, frame, caption, name = '', info }: Thing, source: Source): void {
    this.open();
    this.img_good.size(size, size).skin = icon;
    this.img_kuang.skin = frame;
    this.lbl_shiyue.text = caption;
    this.lbl_card_name.text = name;
    this.lbl_define.text = info;
    this.showSources([source]);
  }

  /** Closes the screen of the clues, below which the balcony is open, and sends the cat out. */
  private goToCat(): void {
    if (!FunOpen.getCatOpen()) return TipDialog.showTipDialogEx('unlock_yangtai');
    FormEntityMap.closeForm(FormID.CLUECOLLECT);
    FormEntityMap.getFormEntity(FormID.CAT_MAIN)?.outClickHandle();
    this.close();
  }

  private goToHero(went: Handler | undefined): void {
    if (!FunOpen.getYujianta()) return TipDialog.showTipDialogEx('grid_open_condition');
    mainRoom()?.showChuyouHandler();
    this.close();
    went?.();
  }
}
