import { CommonParams } from '../../core/CommonParams';
import { ActiveId } from '../../core/ids/ActiveId';
import { clock } from '../../engine/Clock';
import type { Node, Point } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { moveInTurn } from '../aids/moveInTurn';
import { mixColorUI } from '../ui/mixColorUI';

const folder = 'activeUI/mixColor';
/** Where the brush dips into each of the four paints. */
const penPoint = [
  { x: 644, y: 577 },
  { x: 819, y: 504 },
  { x: 985, y: 480 },
  { x: 1152, y: 508 },
] as const;
/** The two paints of each mixture. The index is the number of the mixture, from 1 on. */
const colorArr = ['', '1-2', '1-3', '1-4', '2-3', '2-4', '3-4'];
/** The spots on the palette for the first and the second paint. */
const palette = [
  { x: 906, y: 657 },
  { x: 984, y: 657 },
] as const;

const show = (node: Node, ms: number, done?: () => void): void => void Tween.to(node, { alpha: 1 }, ms, { done });
const hide = (node: Node, ms: number, done?: () => void): void => void Tween.to(node, { alpha: 0 }, ms, { done });

/** The player picks two of four paints. The mixture colours one of six small pictures. */
export class MixColor extends mixColorUI {
  private readonly choooseArr: number[] = [];

  init(callback: SceneContext['callback']): void {
    this.begin(callback, { activeId: ActiveId.MIXCOLOR });
    stage.pointers.taps.awaitPause(this);
    this.paints.forEach((paint, i) => paint.on('click', this, this.pigmentHandle, i + 1));
    this.alphaMethod(...this.lights);
  }

  private get paints(): readonly Node[] {
    return [this.yanliao1, this.yanliao2, this.yanliao3, this.yanliao4];
  }
  private get lights(): readonly Node[] {
    return [this.light1, this.light2, this.light3, this.light4];
  }
  private set takesPaint(takes: boolean) {
    for (const paint of this.paints) paint.mouseEnabled = takes;
  }

  private pigmentHandle(paint: number): void {
    const { choooseArr, pen } = this;
    if (choooseArr.includes(paint)) return;
    this.takesPaint = false;
    const spot = palette[choooseArr.length]!;
    choooseArr.push(paint);
    this.hideLights(...this.lights);
    pen.pos(penPoint[paint - 1]!.x, penPoint[paint - 1]!.y);
    this.headColor.skin = `${folder}/head${paint}.png`;
    const dab = (): void => (choooseArr.length === 1 ? this.firstPaint(paint) : this.secondPaint(paint));
    show(pen, 1000, () => moveInTurn(pen, [spot], 800, dab));
  }

  private firstPaint(paint: number): void {
    this.color1.skin = `${folder}/color${paint}.png`;
    show(this.color1, 500);
    hide(this.pen, 500, () => {
      this.alphaMethod(...this.lights.filter((_light, i) => i !== paint - 1));
      this.takesPaint = true;
    });
  }

  private secondPaint(paint: number): void {
    this.color2.skin = `${folder}/color${paint}.png`;
    show(this.color2, 500, () =>
      moveInTurn(
        this.pen,
        [palette[0], palette[1], palette[0], palette[1]].map(({ x }) => ({ x })),
        500,
        () => this.mix(),
      ),
    );
  }

  private mix(): void {
    const { mixcolor, pen2, newheadColor, choooseArr } = this;
    const mixture = colorArr.indexOf([...choooseArr].sort((a, b) => a - b).join('-'));
    mixcolor.skin = `${folder}/mix${mixture}.png`;
    newheadColor.skin = `${folder}/newhead${mixture}.png`;
    show(mixcolor, 500);
    hide(this.pen, 500, () => clock.once(500, this, () => show(pen2, 500, () => this.paint(mixture))));
  }

  private paint(mixture: number): void {
    const { pen2 } = this;
    const picture = [this.result1, this.result2, this.result3, this.result4, this.result5, this.result6][mixture - 1]!;
    const { x, y }: Point = picture;
    const painted = (): void => {
      CommonParams.chooseArray.push(`${mixture}`);
      clock.once(1000, this, this.finish);
    };
    moveInTurn(pen2, [{ x, y }, { x: x - 20 }, { x: x + 40 }], 500, () => {
      show(picture, 500);
      hide(pen2, 500, painted);
    });
  }
}

export const rows: ActiveRows = {
  MIXCOLOR: { files: 'res/ani/activeUI/mixColor.atlas', start: ({ callback }) => new MixColor().init(callback) },
};
