import { CommonParams } from '../../core/CommonParams';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import type { List } from '../../engine/List';
import type { Node } from '../../engine/Node';
import type { Cell } from '../../engine/view';
import { PopUp } from '../PopUp';
import type { linkRow } from '../ui/parts/sourceParts';

type Row = Cell<typeof linkRow>;

/** A place where the player can get something. */
export interface Source {
  /** A rich text, or three texts of which the middle one names the place. */
  text: string | readonly [before: string, place: string, after: string];
  isLocked?: boolean;
  /** Opens the place. Without this function, the source is only a text that can't be tapped. */
  go?: () => void;
}

const ROW = 51;
const HEIGHT_WITHOUT_ROWS = 199;
/** Height of a row without its spacing. */
const ROW_INSIDE = 44;

/** The base of pop-ups that explain a thing and list where to get it. A tap on a place opens it, a tap beside the pop-up closes it. */
export class SourceBox extends PopUp {
  declare readonly back_btn: Node;
  declare readonly img_border_bg: Node;
  declare readonly img_line: Node;
  declare readonly lbl_huoquetujing: Node & { text: string };
  declare readonly list_go: List<Row>;
  private sources: readonly Source[] = [];

  /** Whether the player has chosen a hero. Most places are locked before that. */
  protected get hasHero(): boolean {
    return [1, 2, 3, 4].includes(CommonParams.nMainPersonId);
  }

  protected override created(): void {
    super.created();
    this.back_btn.on('click', this, this.close);
    this.list_go.renderHandler = (row, index) => this.drawSource(row, this.sources[index]!);
    this.list_go.clickHandler = index => this.follow(this.sources[index]!);
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.showHeading();
  }

  protected showSources(sources: readonly Source[]): void {
    const { length } = sources;
    this.sources = sources;
    this.showHeading();
    this.img_line.visible = this.lbl_huoquetujing.visible = length > 0;
    this.img_border_bg.height = HEIGHT_WITHOUT_ROWS + ROW * length;
    this.list_go.height = ROW * length;
    this.list_go.array = [...sources];
  }

  private showHeading(): void {
    this.lbl_huoquetujing.text = StringUtil.UtilText('askCardReviewBox_level_huoqu');
  }

  private drawSource(row: Row, { text, isLocked = false, go }: Source): void {
    const isRich = typeof text === 'string';
    const [before, place, after] = isRich ? ['', '', ''] : text;
    row.html_info.text = isRich ? text : '';
    row.html_info.y = (ROW_INSIDE - row.html_info.height) / 2 - 3;
    row.lbl_one.text = before;
    row.lbl_choice.text = place;
    row.lbl_two.text = after;
    row.lbl_two.x = row.lbl_choice.x + row.lbl_choice.textWidth;
    row.img_lock.visible = isLocked;
    row.btn_goto.visible = !isLocked && go !== undefined;
  }

  private follow({ go }: Source): void {
    if (!go) return;
    if (this.hasHero) go();
    else TipDialog.showTipDialogEx('grid_open_condition');
  }
}
