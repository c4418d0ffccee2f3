import { GameUtil } from '../core/GameUtil';
import { FormID } from '../core/ids/FormID';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { undisturbed } from '../core/undisturbed';
import type { Touch } from '../engine/Pointers';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { ClueCaseDTO } from '../net/answers/cat';
import { fitBook } from './ui/parts/bookParts';
import { clue_storyUI } from './ui/clue_storyUI';

const PER_PAGE = 2;
/** Distance in pixels that a finger has to move to turn a page. */
const TURN_DISTANCE = 150;

/** The story of a solved case as a book. Arrows and drags turn its pages. */
export class ClueStory extends clue_storyUI {
  static get Instance(): ClueStory {
    return (this.mInstance ??= new ClueStory());
  }
  private static mInstance?: ClueStory;

  /** The solved cases, to which the back button leads. */
  private solved: readonly ClueCaseDTO[] = [];
  private texts: readonly string[] = [];
  /** Index of the current pair of pages. */
  private page = 0;
  private down_point: number | undefined = undefined;

  constructor() {
    super('ClueStory');
    fitBook(this, this.box_book);
    undisturbed(this);
    this.img_left.on('click', this, this.turn, -1);
    this.img_right.on('click', this, this.turn, 1);
    this.img_book.on('down', this, this.pressed);
    this.img_book.on('up', this, this.released);
  }

  init({ caseId }: ClueCaseDTO, solved: readonly ClueCaseDTO[]): void {
    this.solved = solved;
    this.texts = StringUtil.UtilTexts(`clue_story_${caseId}_`);
    this.page = 0;
    this.lbl_title.text = StringUtil.UtilText(`clue_title_${caseId}`);
    this.main.alpha = 0;
    Tween.to(this.main, { alpha: 1 }, 1000, { replace: true });
    stage.addChild(this);
    this.showTextHandler();
  }

  private get lastPage(): number {
    return Math.max(0, Math.ceil(this.texts.length / PER_PAGE) - 1);
  }

  private showTextHandler(): void {
    const { text_left, text_right, img_left, img_right, page, lastPage } = this;
    for (const [i, label] of [text_left, text_right].entries())
      label.text = GameUtil.nameReplaceHandler(this.texts[PER_PAGE * page + i] ?? '');
    img_left.visible = page > 0;
    img_right.visible = page < lastPage;
  }

  private turn(by: 1 | -1): void {
    const page = Math.min(this.lastPage, Math.max(0, this.page + by));
    if (page === this.page) return;
    this.page = page;
    this.showTextHandler();
    for (const label of [this.text_left, this.text_right]) {
      label.alpha = 0;
      Tween.to(label, { alpha: 1 }, 500, { replace: true });
    }
  }

  private pressed({ stageX }: Touch): void {
    this.down_point = stageX;
  }

  private released({ stageX }: Touch): void {
    const distance = stageX - (this.down_point ?? stageX);
    this.down_point = undefined;
    if (Math.abs(distance) > TURN_DISTANCE) this.turn(distance < 0 ? 1 : -1);
  }

  protected override btnBackHandle(): void {
    openForm(FormID.CLUEBREAK, this.solved);
    this.removeSelf();
  }

  protected override clearData(): void {
    super.clearData();
    for (const node of [this.main, this.text_left, this.text_right]) {
      Tween.clearAll(node);
      node.alpha = 1;
    }
    this.solved = this.texts = [];
    this.down_point = undefined;
  }
}
