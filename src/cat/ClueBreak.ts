import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { Tween } from '../engine/Tween';
import type { ClueCaseDTO } from '../net/answers/cat';
import { fitBook } from './ui/parts/bookParts';
import { clue_breakUI } from './ui/clue_breakUI';

/** The solved cases: their clues, and the way to their stories. This screen lies over the book of `ClueCollect`. */
export class ClueBreak extends clue_breakUI {
  static get Instance(): ClueBreak {
    return (this.mInstance ??= new ClueBreak());
  }
  private static mInstance?: ClueBreak;

  private data: readonly ClueCaseDTO[] = [];
  private m_index = -1;
  private readonly slots = [
    { frame: this.kuang_1, picture: this.img_good_1, text: this.explain_1 },
    { frame: this.kuang_2, picture: this.img_good_2, text: this.explain_2 },
    { frame: this.kuang_3, picture: this.img_good_3, text: this.explain_3 },
  ];

  constructor() {
    super('ClueBreak');
    fitBook(this, this.main);
    this.list_break.renderHandler = ({ border, img_item, title }, index) => {
      const { caseId, backgroundId } = this.data[index]!;
      const isChosen = index === this.m_index;
      border.skin = isChosen ? 'clue/chocked.png' : 'clue/checked_no.png';
      img_item.skin = `clue/item_${backgroundId}.png`;
      title.text = StringUtil.UtilText(`clue_title_${caseId}`);
      title.color = isChosen ? '#ffffff' : '#34334c';
    };
    this.list_break.clickHandler = index => this.choose(index);
    this.read_story.on('click', this, this.readStoryHandler);
  }

  init(solved: readonly ClueCaseDTO[]): void {
    this.enter();
    this.data = solved;
    this.list_break.array = [...solved];
    this.img_tip.visible = !solved.length;
    this.right_box.visible = solved.length > 0;
    if (!solved.length) return;
    FormEffect.showListItemLeftAlpha(this.list_break);
    this.right_box.alpha = 0;
    Tween.to(this.right_box, { alpha: 1 }, 500, { replace: true });
    this.choose(0);
  }

  /** Leaves at once, since the cases of `ClueCollect` are already moving in below. */
  override exitForm(): void {
    this.removeSelf();
  }

  private choose(index: number): void {
    this.m_index = index;
    this.list_break.refresh();
    this.refreshRight();
  }

  /** Shows the clues of the chosen case, which slide in one after the other. */
  private refreshRight(): void {
    const { culeList = [] } = this.data[this.m_index] ?? {};
    for (const [i, { frame, picture, text }] of this.slots.entries()) {
      const clue = culeList[i];
      picture.visible = text.visible = clue !== undefined;
      picture.skin = clue ? ImageQuery.QueryClueImg(clue.culeId) : '';
      text.text = clue ? StringUtil.QuyeryClueInfo(clue.culeId) : '';
      Object.assign(frame, { alpha: 0, x: 100 });
      Tween.to(frame, { alpha: 1, x: 0 }, 150, { delay: 100 * i, replace: true });
    }
  }

  private readStoryHandler(): void {
    const clueCase = this.data[this.m_index];
    if (!clueCase) return;
    openForm(FormID.CLUESTORY, clueCase, this.data);
    this.removeSelf();
  }

  protected override btnBackHandle(): void {
    EventManager.SendEvent(EventName.CLOSE_FORM, 'ClueCollect');
    this.removeSelf();
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.tip_info.text = StringUtil.UtilText('clue_tip_break');
  }

  protected override clearData(): void {
    super.clearData();
    for (const node of [this.main, this.right_box, ...this.slots.map(({ frame }) => frame)]) FormEffect.halt(node);
    this.m_index = -1;
    this.list_break.array = this.data = [];
    this.img_tip.visible = false;
  }
}
