import { ActiveId } from '../../core/ids/ActiveId';
import { StringUtil } from '../../core/tables/StringUtil';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { express_problemUI } from './ui/express_problemUI';

const PARCELS = 9;
/** The parcel that nobody has sent. */
const ODD = 7;

/** Nine parcels with the heroine's thoughts about each. The scene can be left after a tap on the parcel that nobody has sent. */
export class ExpressProblem extends express_problemUI {
  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { box, activeId: ActiveId.EXPRESSPROBLEM });
    const { list_express, lbl_click } = this;
    list_express.renderHandler = (cell, index) => {
      cell.express_name.text = StringUtil.UtilText(`ExpressProblem_name_${index + 1}`);
      cell.express_content.text = StringUtil.UtilText(`ExpressProblem_content_${index + 1}`);
    };
    list_express.clickHandler = index => this.clickBoxHandle(index + 1);
    list_express.array = Array.from({ length: PARCELS });
    lbl_click.once('click', this, () => this.finish());
  }

  private clickBoxHandle(id: number): void {
    const { list_express, border, tip_text, lbl_click } = this;
    list_express.mouseEnabled = false;
    if (id === ODD) stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would end the scene before the thought is read
    const said = (): void => {
      if (id === ODD) lbl_click.visible = true;
      else list_express.mouseEnabled = true;
    };
    const say = (): void => {
      tip_text.text = StringUtil.UtilText(`ExpressProblem_tip_${id}`);
      Tween.to<Node>(border, { alpha: 1 }, 100, { done: said });
    };
    Tween.to<Node>(border, { alpha: 0 }, 100, { replace: true, done: say });
  }
}

export const rows: ActiveRows = { EXPRESSPROBLEM: LaterScene.row(ExpressProblem, 'chapter6_to_10/express_problem') };
