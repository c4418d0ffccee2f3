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
import type { BranchCondition, BranchSectionsDTO, UserPlotBranchRecordDTO } from '../../net/answers/plot';
import type { Failure } from '../../net/Failure';
import { NetDao } from '../../net/NetDao';
import { UserDataReload } from '../../net/UserDataReload';
import { stateIn, type Stop } from './Stop';
import { StoryChapters } from './StoryChapters';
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

/** The style of the dialogue box in a hero's story: night for hero 3, paper for the others. */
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

  private readonly chapters = new StoryChapters<BranchStop>(this, {
    open: OpenBranchChapter,
    arrow: [END, END - 10],
    request: (chapterId, fail) => this.initBranchData(chapterId, fail),
    ask: ({ success, fail }) =>
      NetDao.queryBranchChapter(
        { personId: CommonParams.branchPersonID },
        { success: rows => success?.(rows.map((_, index) => ({ chapterId: index + 1 }))), fail },
      ),
    tapped: number => this.plotBoxClickHandle(number),
    leave: () => this.closeLayerHandle(),
  });

  constructor() {
    super('PlotBranch');
    this.btn_close.on('click', this, this.closeLayerHandle);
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
    this.chapters.open();
  }

  /** Updates the path and the rewards after a section was read. */
  updataPlotInfo(chapterId: number, sectionId: number): void {
    if (!this.displayed) return;
    const isRead = (stop: BranchStop | undefined) =>
      stop?.isOpen && stop.chapterId === chapterId && stop.sectionId === sectionId && stop.personId === CommonParams.branchPersonID;
    this.chapters.played(this.chapters.stops.findIndex(isRead), 1);
  }

  protected override clearData(): void {
    super.clearData();
    this.chapters.close();
    CommonParams.branchBigChapterRead = -1;
  }

  private initBranchData(chapterId: number, fail: (why: Failure) => void): void {
    PlotQuery.queryBranchSection_new(CommonParams.branchPersonID, chapterId, { owner: this, success: this.sectionsCame, fail }, true);
  }

  private sectionsCame(chapter: BranchSectionsDTO): void {
    CommonParams.branchBigChapterRead = chapter.chapterId;
    const stops = [undefined, ...chapter.userPlotBranchRecordDTOS.map(stopOf)];
    this.chapters.initPlotData(chapter, stops, { periodType: StarPeriodType.BRANCH_PLOT, personId: CommonParams.branchPersonID });
  }

  private plotBoxClickHandle(number: number): void {
    const section = this.chapters.stops[number];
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

  private closeLayerHandle(): void {
    this.exitForm();
    openForm(FormID.PLOTENTRANCEMAIN);
  }
}
