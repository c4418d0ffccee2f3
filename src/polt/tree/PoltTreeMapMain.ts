import { Capital } from '../../common/spending/Capital';
import { PlotQuery } from '../../common/plot/PlotQuery';
import { CommonParams } from '../../core/CommonParams';
import { shownChapter } from '../../core/dramas/PlotId';
import { GameUtil } from '../../core/GameUtil';
import { EventName } from '../../core/ids/EventName';
import { FormID } from '../../core/ids/FormID';
import { GoodsType } from '../../core/ids/GoodsType';
import { openForm } from '../../core/screens/openForm';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { stage } from '../../engine/Stage';
import type { ChapterTreeMapDTO } from '../../net/answers/plot';
import { TreeMap } from './TreeMap';
import { treePictures } from './TreeSheet';
import { poltTreeMapMainUI } from './ui/poltTreeMapMainUI';

/**
 * The data chapter whose tree opens first. Each chapter has two trees: that of the story read last if it belongs to this chapter, otherwise
 * the first.
 */
function chapterToShow(): number {
  const { chapterRead, smallChapterRead } = CommonParams;
  if (shownChapter(smallChapterRead) === chapterRead) return smallChapterRead;
  return Math.max(1, chapterRead) * 2 - 1;
}

/** The other tree of the same chapter. */
const otherOf = (chapter: number): number => (chapter % 2 ? chapter + 1 : chapter - 1);
const titleOf = (chapter: number): string => StringUtil.UtilText(`tree_map_title_${chapter}`);

/** All choices of a chapter as a tree, with the player's own ones marked. Sections can be read again from here. */
export class PoltTreeMapMain extends poltTreeMapMainUI {
  static get Instance(): PoltTreeMapMain {
    return (PoltTreeMapMain.mInstance ??= new PoltTreeMapMain());
  }
  private static mInstance?: PoltTreeMapMain;

  private chapter = 1;
  private m_treeMapView: TreeMap | undefined = undefined;

  constructor() {
    super('PoltTreeMapMain');
    this.listen(EventName.INIT_FORM, this.storyEnded);
    this.btn_back_ex.on('click', this, this.closeLayer);
    this.btn_other.on('click', this, () => this.show(otherOf(this.chapter)));
  }

  override get files(): readonly string[] {
    return [...this.pictures, ...treePictures, ImageQuery.QueryImage(`polt_tree_bg_${chapterToShow()}`)];
  }

  init(): void {
    stage.addChild(this);
    new Capital().showCapital([GoodsType.SANDOFTIME], this);
    this.show(chapterToShow());
  }

  private show(chapter: number): void {
    this.chapter = chapter;
    this.clearTree();
    this.m_treeMapView = this.tree_panel.addChild(new TreeMap(this.chapter, section => this.startChapter(section)));
    this.tree_panel.scrollBar.value = 0;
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

  private initTreeMap(): void {
    PlotQuery.queryTreePlot(this.chapter, { owner: this, about: () => this.chapter, success: this.refreshTreeMap }, true);
  }

  private refreshTreeMap(rows: readonly ChapterTreeMapDTO[]): void {
    this.m_treeMapView?.refresh(rows);
  }

  /**
   * A section that was started here ends on the chapter screen below. The player may have chosen differently, so the tree is loaded again.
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
