import { AskCardReviewBox } from '../common/goods/AskCardReviewBox';
import { EventManager } from '../core/EventManager';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { loader } from '../engine/Loader';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { Goods } from '../net/answers/base';
import type { ClueCaseDTO, ClueGoodDTO } from '../net/answers/cat';
import { NetDao } from '../net/NetDao';
import { ClueBreak } from './ClueBreak';
import { inOrder, caseStateOf, teaserOf, type CaseState } from './ClueRules';
import { fitBook } from './ui/parts/bookParts';
import { clue_collectUI } from './ui/clue_collectUI';

const looks: Record<CaseState, { button: string; edge: string; alpha: number }> = {
  collecting: { button: 'clue/clue_collecting.png', edge: 'clue/collect_no_border.png', alpha: 1 },
  solvable: { button: 'clue/btn_break.png', edge: 'clue/collect_success_border.png', alpha: 1 },
  solved: { button: 'clue/clue_success.png', edge: 'clue/collect_no_border.png', alpha: 0.5 },
};

type Row = NonNullable<ReturnType<clue_collectUI['list_collect']['getCell']>>;

const tabs = () => [{ info: 'lbl_collect', isChoose: true }, { info: 'lbl_break' }];

/** The cases with the clues that the cat finds. A case with all its clues can be solved. */
export class ClueCollect extends clue_collectUI {
  static get Instance(): ClueCollect {
    return (this.mInstance ??= new ClueCollect());
  }
  private static mInstance?: ClueCollect;

  /** All cases, in the order that they had when the book was opened. Undefined until they are loaded. */
  private cule_collect: ClueCaseDTO[] | undefined = undefined;
  /** The solved cases. A case that the player solves now comes last. */
  private cule_break: ClueCaseDTO[] = [];
  /** False while the server is asked to solve a case. */
  private bo_breakClick = true;

  constructor() {
    super('ClueCollect');
    fitBook(this, this.box_book, this.box_collect);
    this.Tab.selectHandler = index => this.TabClickHandler(index);
    this.list_collect.renderHandler = (row, index) => this.listRenderHandler(row, this.cule_collect![index]!);
    this.listen(EventName.CLUEINFO_REHRESH, this.updateClueGood);
  }

  /** Opens the book. While it is open, another call shows the loaded cases again. */
  init(): void {
    this.main.alpha = 0;
    stage.addChild(this);
    if (!this.cule_collect) return NetDao.queryConfigClueCase({ owner: this, success: this.keepCases });
    this.Tab.selectedIndex = 0;
    this.showCases(this.cule_collect);
  }

  private keepCases(cases: readonly ClueCaseDTO[]): void {
    this.cule_collect = inOrder(cases);
    this.cule_break = this.cule_collect.filter(each => caseStateOf(each) === 'solved');
    this.Tab.init(tabs());
    this.showCases(this.cule_collect);
  }

  private showCases(cases: ClueCaseDTO[]): void {
    this.img_tip.visible = !cases.length;
    this.list_collect.array = cases;
    FormEffect.showListItemRightAlpha(this.list_collect);
    FormEffect.enterForm(this.main);
    this.box_collect.alpha = 0;
    Tween.to(this.box_collect, { alpha: 1 }, 200, { replace: true });
  }

  private listRenderHandler(row: Row, clueCase: ClueCaseDTO): void {
    const { caseId, backgroundId, culeList } = clueCase;
    const state = caseStateOf(clueCase)!;
    const { button, edge, alpha } = looks[state];
    row.img_item.skin = `clue/item_${backgroundId}.png`;
    row.title_text.text = StringUtil.UtilText(`clue_title_${caseId}`);
    row.title_content.text = GameUtil.nameReplaceHandler(teaserOf(StringUtil.UtilText(`clue_info_${caseId}`)));
    row.progress_text.text = `${culeList.filter(({ receive }) => receive).length}/3`;
    row.progress_text.color = state === 'collecting' ? '#8481ad' : '#b5602e';
    row.border.alpha = alpha;
    row.img_collect_type.skin = edge;
    row.btn_break.skin = button;
    row.btn_break.on('click', this, this.btnBreakClick, clueCase);
    this.drawClues(row.list_good, culeList);
  }

  private drawClues(list: Row['list_good'], clues: ClueGoodDTO[]): void {
    list.renderHandler = ({ border, img_good, img_lock }, index) => {
      const { culeId, receive } = clues[index]!;
      border.skin = receive ? 'clue/good.png' : 'clue/good_off.png';
      img_good.skin = ImageQuery.QueryClueImg(culeId);
      img_good.alpha = receive ? 1 : 0.28;
      img_lock.visible = !receive;
    };
    list.clickHandler = index => {
      if (!clues[index]!.receive) AskCardReviewBox.Instance.showClueBox(clues[index]);
    };
    list.array = clues;
  }

  private btnBreakClick(clueCase: ClueCaseDTO): void {
    if (!this.bo_breakClick || caseStateOf(clueCase) !== 'solvable') return;
    this.bo_breakClick = false;
    const success = (isSolved: boolean) => {
      this.bo_breakClick = true;
      if (!isSolved) return;
      clueCase.isLock = 2;
      this.cule_break.push(clueCase);
      this.list_collect.refresh();
      if (ClueBreak.Instance.displayed) openForm(FormID.CLUEBREAK, this.cule_break); // the player has already turned to the solved cases
    };
    NetDao.doUnlockClueCase({ caseId: clueCase.caseId }, { owner: this, success, fail: () => (this.bo_breakClick = true) });
  }

  /** Marks the clues that the cat has just brought home. */
  private updateClueGood(rewards: readonly Goods[]): void {
    const found = new Set(rewards.filter(({ type }) => type === GoodsType.CLUE).map(({ id }) => id));
    for (const clue of this.cule_collect?.flatMap(({ culeList }) => culeList) ?? []) if (found.has(clue.culeId)) clue.receive = true;
    if (found.size) this.list_collect.refresh();
  }

  private TabClickHandler(index: number): void {
    this.box_collect.visible = index === 0;
    if (index) return openForm(FormID.CLUEBREAK, this.cule_break);
    FormEffect.showListItemRightAlpha(this.list_collect);
    EventManager.SendEvent(EventName.CLOSE_FORM, 'ClueBreak');
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.tip_info.text = StringUtil.UtilText('clue_tip_collect');
    this.list_collect.refresh();
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    FormEffect.halt(this.box_collect);
    this.box_collect.visible = true;
    this.img_tip.visible = false;
    this.bo_breakClick = true;
    this.cule_collect = undefined;
    this.list_collect.array = this.cule_break = [];
  }

  protected override clearRes(): void {
    super.clearRes();
    loader.clearTextureRes('res/ani/clue.atlas');
  }
}
