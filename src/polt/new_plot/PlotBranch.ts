import { retryOrLeave } from '../../common/askToRetry';
import { AskSpendGoodBox } from '../../common/spending/AskSpendGoodBox';
import { PlotQuery } from '../../common/plot/PlotQuery';
import { CommonParams } from '../../core/CommonParams';
import { OpenBranchChapter, POLTID } from '../../core/dramas/PlotId';
import { FormID } from '../../core/ids/FormID';
import { GoodsType } from '../../core/ids/GoodsType';
import { StarPeriodType } from '../../core/ids/StarPeriodType';
import { openForm } from '../../core/screens/openForm';
import { StringUtil } from '../../core/tables/StringUtil';
import { AskBox } from '../../core/tips/AskBox';
import { TipDialog } from '../../core/tips/TipDialog';
import type { FileItem } from '../../engine/Loader';
import { Tween } from '../../engine/Tween';
import type { BranchCondition, BranchSectionsDTO, UserPlotBranchRecordDTO } from '../../net/answers/plot';
import { NetDao } from '../../net/NetDao';
import { UserDataReload } from '../../net/UserDataReload';
import { Catalogue } from './Catalogue';
import { bob, ChapterPath, stateIn, type Stop } from './ChapterPath';
import { END, plot_branchUI } from './ui/plot_branchUI';

/** A section of a hero's story. */
interface BranchStop extends Stop {
  personId: number;
  chapterId: number;
  sectionId: number;
}

function stopOf(record: UserPlotBranchRecordDTO): BranchStop {
  const { personId, chapterId, sectionId } = record;
  return Object.assign(stateIn(record, 'isUnLock', 'finshed'), {
    personId,
    chapterId,
    sectionId,
    name: StringUtil.UtilText(`polt_box_name_${chapterId}_${sectionId}`),
    picture: `res/image/detail_polt/branch/${personId}_${chapterId}_${sectionId}`,
    most: 1,
    playFinishAnim: false,
  });
}

/** Style of the dialogue: hero 3 has the night style, the others have paper. */
const styleOf = (personId: number): number => (personId === 3 ? 1 : 2);

/** Number of the section in a plot id, which has three digits per section and one more for a fight. */
function sectionIn(plotId: string): number {
  const rest = plotId.length % 3;
  return rest === 2 ? 0 : (plotId.length - rest) / 3;
}

const KEY = { type: GoodsType.BRANCHTOOL, id: 270001, num: 1 };

/** Background of a hero's story. */
const sceneOf = (personId: number): string => `bg/plot_bg_${personId}.jpg`;

/** Tells the player why a section can't be opened, by the server's error code. */
const reasons: Partial<Record<string, (condition: Exclude<BranchCondition, { result: true }>) => void>> = {
  '1100006': ({ goodFeeling = 0 }) => {
    const name = StringUtil.UtilText(`person_name_${CommonParams.branchPersonID}`);
    AskBox.Instance.showBox(StringUtil.UtilFormat('need_start_new_polt', [name, goodFeeling]));
  },
  '1100007': ({ chapterId = 0, plotId = '' }) => {
    const onThePath = StringUtil.UtilText(`polt_box_name_${plotId}`); // the path numbers the chapters differently
    AskBox.Instance.showBox(StringUtil.UtilFormat('lock_polt_start', [chapterId, sectionIn(plotId), onThePath]));
  },
  '1100009': () =>
    AskSpendGoodBox.Instance.showSpendBoxEx(StringUtil.UtilText('go_to_buy_jinshi'), KEY, () => openForm(FormID.STORE_MAIN, 1)),
};

/**
 * The story of one hero as a path of sections. This screen stays open below the drama that it starts, and the drama reports its end here.
 */
export class PlotBranch extends plot_branchUI {
  static get Instance(): PlotBranch {
    return (PlotBranch.mInstance ??= new PlotBranch());
  }
  private static mInstance?: PlotBranch;

  /** The sections by their numbers; index 0 is empty. */
  private sections: readonly (BranchStop | undefined)[] = [];
  private readonly path = new ChapterPath(this.panel_plot, { group: this.name, tapped: number => this.plotBoxClickHandle(number) });
  private readonly catalogue = new Catalogue(this, {
    open: OpenBranchChapter,
    ask: ({ success, fail }) =>
      NetDao.queryBranchChapter(
        { personId: CommonParams.branchPersonID },
        { success: rows => success?.(rows.map((_, index) => ({ chapterId: index + 1 }))), fail },
      ),
    shown: () => (this.sections.length ? CommonParams.branchBigChapterRead : 0),
    turnTo: chapterId => this.initBranchData(chapterId),
  });

  constructor() {
    super('PlotBranch');
    this.btn_close.on('click', this, this.closeLayerHandle);
    this.img_next_chapter.on('click', this, this.nextChapterHandle);
  }

  override get files(): readonly (string | FileItem)[] {
    return [...super.files, sceneOf(CommonParams.branchPersonID)];
  }

  /** Opens the chapter that the player has reached. Does nothing while the path is open below a drama. */
  init(): void {
    if (this.displayed) return;
    this.enter();
    CommonParams.poltRead = POLTID.BRANCH;
    this.img_bg.skin = sceneOf(CommonParams.branchPersonID);
    this.lbl_form_title_ex.text = StringUtil.UtilText(`polt_chapter_branch_name_${CommonParams.branchPersonID}`);
    bob(this.img_next_chapter, END, END - 10);
    this.initBranchData(-1);
  }

  /** Updates the path and the rewards when a section was read. */
  updataPlotInfo(chapterId: number, sectionId: number): void {
    if (!this.displayed) return;
    const isRead = (stop: BranchStop | undefined) =>
      stop?.isOpen && stop.chapterId === chapterId && stop.sectionId === sectionId && stop.personId === CommonParams.branchPersonID;
    this.path.played(this.sections.findIndex(isRead), 1);
    this.showWayOn();
    this.view_reward.updateStarNum(this.path.starCount);
  }

  protected override clearData(): void {
    super.clearData();
    this.path.hide();
    this.catalogue.close();
    this.view_reward.hideReward();
    Tween.clearAll(this.img_next_chapter);
    CommonParams.branchBigChapterRead = -1;
    this.sections = [];
  }

  private initBranchData(chapterId: number): void {
    this.path.hide();
    this.sections = [];
    const fail = retryOrLeave(
      () => this.initBranchData(chapterId),
      () => this.closeLayerHandle(),
    );
    PlotQuery.queryBranchSection_new(CommonParams.branchPersonID, chapterId, { owner: this, success: this.sectionsCame, fail }, true);
  }

  private sectionsCame(chapter: BranchSectionsDTO): void {
    const { chapterId, userPlotBranchRecordDTOS: rows } = chapter;
    CommonParams.branchBigChapterRead = chapterId;
    const periodType = StarPeriodType.BRANCH_PLOT;
    this.view_reward.init(chapter, { periodType, periodId: chapterId, personId: CommonParams.branchPersonID });
    this.sections = [undefined, ...rows.map(stopOf)];
    this.path.show(this.sections);
    this.showWayOn();
  }

  private showWayOn(): void {
    this.img_next_chapter.visible = CommonParams.branchBigChapterRead < OpenBranchChapter && this.path.isThrough;
  }

  private plotBoxClickHandle(number: number): void {
    const section = this.sections[number];
    if (!section) return;
    if (section.isOpen) this.requestOpenBranch(section);
    else TipDialog.showTipDialogEx('no_unlock');
  }

  private requestOpenBranch({ personId, chapterId, sectionId }: BranchStop): void {
    CommonParams.branchSmallChapterRead = chapterId;
    CommonParams.branchSectionRead = sectionId;
    const answered = (condition: BranchCondition) => {
      if (!condition.result) return reasons[condition.msg]?.(condition);
      openForm(FormID.LOAD_BRANCH_DRAMA, `${personId}_${chapterId}_${sectionId}`, styleOf(personId), personId);
      UserDataReload.reloadWealthNum();
    };
    NetDao.queryOpenIsMetCondition({ personId, chapterId, sectionId }, { owner: this, success: answered });
  }

  private nextChapterHandle(): void {
    if (CommonParams.branchBigChapterRead >= OpenBranchChapter) return;
    this.panel_plot.scrollBar.value = 0;
    this.initBranchData(CommonParams.branchBigChapterRead + 1);
  }

  private closeLayerHandle(): void {
    this.exitForm();
    openForm(FormID.PLOTENTRANCEMAIN);
  }
}
