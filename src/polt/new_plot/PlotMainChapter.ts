import { Help } from '../../common/guide/Help';
import { PlotQuery } from '../../common/plot/PlotQuery';
import { CommonParams } from '../../core/CommonParams';
import { OpenChapter, POLTID, PROLOGUE } from '../../core/dramas/PlotId';
import { EventManager } from '../../core/EventManager';
import { GameUtil } from '../../core/GameUtil';
import { EventName } from '../../core/ids/EventName';
import { FormID } from '../../core/ids/FormID';
import { HelpID } from '../../core/ids/HelpID';
import { StarPeriodType } from '../../core/ids/StarPeriodType';
import { changeWhenLoaded, openForm } from '../../core/screens/openForm';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import type { PlotChapterDTO, UserPlotRecordDTO } from '../../net/answers/plot';
import type { Failure } from '../../net/Failure';
import { NetDao } from '../../net/NetDao';
import { stateIn, type Stop } from './Stop';
import { StoryChapters } from './StoryChapters';
import { plot_main_chapterUI } from './ui/plot_main_chapterUI';

const BOSS = 21;

/** Tutorials that begin on this screen when the story has reached them. */
const guides: readonly HelpID[] = [HelpID.new_branch_polt, HelpID.new_weituo, HelpID.draw_card_ex, HelpID.plot_fight];

/** The number of the chest with the tickets for the card draw, and the number of tickets that the tutorial needs. */
const WISHES = 1;
const WISHES_AT_ONCE = 10;

/** A stop of the main story, with its plot id. */
interface MainStop extends Stop {
  plotId: string;
}

function stopOf(record: UserPlotRecordDTO): MainStop {
  const { plotId, isFight } = record;
  return Object.assign(stateIn(record, 'unlocked', 'finished'), {
    plotId,
    name: StringUtil.UtilText(`polt_box_name_${plotId}`),
    ...(!isFight && { picture: `res/image/detail_polt/${plotId}` }),
    most: isFight ? 3 : 1,
    playFinishAnim: false,
  });
}

/**
 * The main story as a path of sections and fights. This screen stays open below the drama that it starts, and the drama reports its end
 * here.
 */
export class PlotMainChapter extends plot_main_chapterUI {
  static get Instance(): PlotMainChapter {
    return (PlotMainChapter.mInstance ??= new PlotMainChapter());
  }
  private static mInstance?: PlotMainChapter;

  private readonly chapters = new StoryChapters<MainStop>(this, {
    open: OpenChapter,
    boss: BOSS,
    arrow: [3303, 3295],
    request: (chapterId, fail) => this.initPoltMainData(chapterId, fail),
    ask: ({ success, fail }) => NetDao.plot_queryChapter({ success, fail }),
    refuse: () => TipDialog.showTipDialogEx('unlock_last_polt'),
    tapped: number => this.plotBoxClickHandle(number),
    leave: () => this.closeLayerHandle(),
  });

  constructor() {
    super('PlotMainChapter');
    this.btn_close.on('click', this, this.closeLayerHandle);
    this.btn_tree_map.on('click', this, () => openForm(FormID.POLT_TREE_MAP_MAIN));
  }

  /** The stops by their numbers. Index 0 is the prologue, which only the first chapter has. */
  private get m_plot_data(): readonly (MainStop | undefined)[] {
    return this.chapters.stops;
  }

  /** Opens a chapter, by default the one that the player has reached. Does nothing while the path is open below a drama. */
  init(chapterId = -1): void {
    this.checkHelp();
    if (this.displayed) return;
    this.enter();
    CommonParams.poltRead = POLTID.MAIN;
    this.chapters.open(chapterId);
  }

  /** Updates the path and the rewards after a section was read or a fight was won. */
  updataPlotInfo(plotId: string, starCount: number): void {
    if (!this.displayed || !this.m_plot_data.length) return;
    this.chapters.played(
      this.m_plot_data.findIndex((stop, i) => i > 0 && stop?.isOpen && stop.plotId === plotId),
      starCount,
    );
    this.showTreeButton();
    this.checkHelp();
    EventManager.SendEvent(EventName.REFRESH_FUN_OPEN);
  }

  /** Starts the tutorial that the story has reached. */
  checkHelp(): void {
    Help.queryHelpFinish(HelpID.preface_ex);
    const { helpId } = CommonParams;
    if (Help.Instance.guideStep !== 0 || !(guides as readonly number[]).includes(helpId)) return;
    Help.queryHelpFinish(helpId);
    if (helpId === HelpID.draw_card_ex && this.view_reward.hasClaimed(WISHES)) this.passChest();
  }

  /**
   * The tutorial for the card draw starts at the chest with the tickets. If the player has already claimed this chest, the tutorial goes on
   * with its next step, or ends if the tickets are spent.
   */
  private passChest(): void {
    const { Instance: help } = Help;
    if (!help.displayed) return;
    if (GameUtil.getDrawCardTime() < WISHES_AT_ONCE) return help.endHelp();
    help.skipTo(HelpID.draw_card_ex, 'PlotMainChapter.img_help_back');
  }

  protected override clearData(): void {
    super.clearData();
    this.chapters.close();
    CommonParams.chapterRead = -1;
  }

  private initPoltMainData(chapterId: number, fail: (why: Failure) => void): void {
    CommonParams.chapterRead = Math.max(1, chapterId);
    this.btn_tree_map.visible = false;
    PlotQuery.plot_queryPlot(chapterId, { owner: this, success: this.chapterCame, fail });
  }

  private chapterCame(chapter: PlotChapterDTO): void {
    CommonParams.chapterRead = chapter.chapterId;
    const stops = chapter.userPlotRecordDTOS.map(stopOf);
    const prologue = stops[0]?.plotId === PROLOGUE ? stops.shift() : undefined;
    // A new player comes here straight from the prologue: the first section opens with its animation.
    const [first] = stops;
    const opensNow = CommonParams.firstPlayGame && first?.isOpen === true;
    if (prologue) prologue.playFinishAnim = opensNow;
    if (opensNow) first.isOpen = false;
    this.chapters.initPlotData(chapter, [prologue, ...stops], { periodType: StarPeriodType.MAIN_PLOT, personId: 0 });
    if (opensNow) this.chapters.path.openLater(1);
    CommonParams.firstPlayGame = false;
    this.showTreeButton();
  }

  /** Shows the button to the choice tree when all sections are read. The last fight, which is the last stop, does not matter. */
  private showTreeButton(): void {
    this.btn_tree_map.visible = this.m_plot_data.slice(1).at(-2)?.isFinished ?? false;
  }

  private plotBoxClickHandle(number: number): void {
    Help.Instance.nextStep(HelpID.preface_ex);
    const stop = this.m_plot_data[number];
    if (!stop) return;
    const { plotId, isOpen, isFinished, most } = stop;
    if (!isOpen) return TipDialog.showTipDialogEx('no_unlock');
    if (most > 1) {
      Help.Instance.nextStep(HelpID.draw_card_ex);
      return openForm(FormID.DELEGATEINFO_PLOT, plotId);
    }
    Help.Instance.nextStep(HelpID.plot_fight);
    this.view_reward.hideReward();
    CommonParams.sectionDiscRead = plotId;
    CommonParams.isJumpOption = false;
    if (plotId === PROLOGUE) openForm(FormID.LOAD_PREFACE_DRAMA, PROLOGUE);
    else openForm(FormID.LOAD_DRAMA, plotId, isFinished ? 1 : 0);
  }

  private closeLayerHandle(): void {
    changeWhenLoaded(FormID.PLOTENTRANCEMAIN, () => this.backToEntrance());
  }

  private backToEntrance(): void {
    this.exitForm();
    openForm(FormID.PLOTENTRANCEMAIN);
    for (const guide of [HelpID.draw_card_ex, HelpID.new_weituo, HelpID.new_branch_polt]) Help.Instance.nextStep(guide);
  }
}
