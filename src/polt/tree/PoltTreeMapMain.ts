import { Capital } from '../../common/spending/Capital';
import { PlotQuery } from '../../common/plot/PlotQuery';
import { UserPlotData } from '../../common/plot/UserPlotData';
import { CommonParams } from '../../core/CommonParams';
import { shownChapter } from '../../core/dramas/PlotId';
import { GameUtil } from '../../core/GameUtil';
import { EventName } from '../../core/ids/EventName';
import { FormID } from '../../core/ids/FormID';
import { GoodsType } from '../../core/ids/GoodsType';
import { openForm } from '../../core/screens/openForm';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { isStoryOpen } from '../../core/undisturbed';
import { Label } from '../../engine/Label';
import type { Panel } from '../../engine/Panel';
import { stage } from '../../engine/Stage';
import type { ChapterTreeMapDTO } from '../../net/answers/plot';
import { lightAnswer } from './lightTree';
import { treePictures } from './pieces';
import { textKeyOf } from './trees';
import { poltTreeMapMainUI } from './ui/poltTreeMapMainUI';
import { treeViews, type TreeView } from './ui/treeViews';

/**
 * The number of the tree that opens first, 1 to 10. Each chapter of the path has two trees. The tree of the section that the player has read last
 * opens if it is one of them, and otherwise the first.
 */
function chapterToShow(): number {
  const { chapterRead, smallChapterRead } = CommonParams;
  if (shownChapter(smallChapterRead) === chapterRead) return smallChapterRead;
  return Math.max(1, chapterRead) * 2 - 1;
}

/** The other tree of the same chapter. */
const otherOf = (chapter: number): number => (chapter % 2 ? chapter + 1 : chapter - 1);
const titleOf = (chapter: number): string => StringUtil.UtilText(`tree_map_title_${chapter}`);

/** All choices of a chapter as a tree, in which the player's own choices are light. Sections can be read again from here. */
export class PoltTreeMapMain extends poltTreeMapMainUI {
  static get Instance(): PoltTreeMapMain {
    return (PoltTreeMapMain.mInstance ??= new PoltTreeMapMain());
  }
  private static mInstance?: PoltTreeMapMain;

  private chapter = 1;
  m_treeMapView: TreeView | undefined = undefined;

  constructor() {
    super('PoltTreeMapMain');
    this.listen(EventName.INIT_FORM, this.storyEnded);
    this.btn_back_ex.on('click', this, this.closeLayer);
    this.btn_other.on('click', this, this.showOther);
  }

  override get files(): readonly string[] {
    return [...this.pictures, ...treePictures, ImageQuery.QueryImage(`polt_tree_bg_${chapterToShow()}`)];
  }

  /** The scrolling part of the tree. */
  get tree_panel(): Panel | undefined {
    return this.m_treeMapView?.panel_1;
  }

  init(): void {
    stage.addChild(this);
    new Capital().showCapital([GoodsType.SANDOFTIME], this);
    this.show(chapterToShow());
  }

  private showOther(): void {
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would lead back to the first tree
    this.show(otherOf(this.chapter));
  }

  private show(chapter: number): void {
    this.chapter = chapter;
    this.clearTree();
    this.hasContent = false; // no section of this tree opens before its choices are loaded
    this.m_treeMapView = this.main.addChildAt(new treeViews[chapter - 1]!(), 0);
    for (const section of this.m_treeMapView.panel_1.children)
      for (const label of section.children.flatMap(({ children }) => children))
        if (label instanceof Label) label.text = StringUtil.UtilText(textKeyOf(label.name));
    this.lbl_title.text = titleOf(chapter);
    this.btn_other.label = titleOf(otherOf(chapter));
    this.btn_other.visible = otherOf(chapter) <= GameUtil.getOldOpenChapterCount(); // the player has reached that chapter
    this.img_bg.skin = ImageQuery.QueryImage(`polt_tree_bg_${chapter}`);
    this.initTreeMap();
  }

  protected override clearData(): void {
    super.clearData();
    this.clearTree();
    this.img_bg.skin = '';
  }

  private clearTree(): void {
    this.m_treeMapView?.destroy();
    this.m_treeMapView = undefined;
  }

  /** Loads the player's choices, and once more if the server still lacks an answer because the connection was lost. */
  private initTreeMap(): void {
    PlotQuery.queryTreePlot(this.chapter, { owner: this, about: () => this.chapter, success: this.refreshTreeMap }, true);
    const sent = (): void => {
      if (this.displayed && !isStoryOpen()) this.initTreeMap(); // after a story the tree is loaded anyway
    };
    UserPlotData.whenSent(sent);
  }

  /** Lights the chosen answers, and lets the player read the sections again that the server names. */
  private refreshTreeMap(rows: readonly ChapterTreeMapDTO[]): void {
    const tree = this.m_treeMapView;
    if (!tree) return;
    for (const { plotId, flag } of rows) {
      const id = plotId.includes('-') ? plotId.split('-')[1]! : plotId;
      lightAnswer(tree, id, flag === 1);
      tree.child(`img_start_${id}`, true)?.on('click', this, this.startChapter, id);
    }
  }

  /**
   * Loads the tree again after a section that was started here, as the player may have chosen other answers. At its end, a section opens the
   * chapter's path, which lies below this screen.
   */
  private storyEnded(id: FormID): void {
    if (id === FormID.PLOTMAINCHAPTER) this.initTreeMap();
  }

  private startChapter(section: string): void {
    CommonParams.isJumpOption = false;
    CommonParams.sectionDiscRead = section;
    openForm(FormID.LOAD_DRAMA, section, 1);
  }

  private closeLayer(): void {
    CommonParams.isJumpOption = true;
    this.removeSelf();
    openForm(FormID.PLOTMAINCHAPTER, CommonParams.chapterRead);
  }
}
