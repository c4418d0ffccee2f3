import { stage } from '../../engine/Stage';
import type { Point } from '../../engine/Node';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Action_prompt } from '../aids/Action_prompt';
import { slideUI } from '../ui/gesturesUI';

/** A swipe must begin to the right of this x, and be longer than `FAR`. */
const EDGE = 580;
const FAR = 70;

/** One swipe to the side, for example to open a collar or to rewind a tape. */
export class SlideUpDown extends slideUI {
  protected override readonly hintDelay = 4000;
  private from: Point | undefined = undefined;

  init(callback: SceneContext['callback'], toLeft: boolean): void {
    this.begin(callback);
    this.addevent(toLeft ? 'slideUpDown2' : 'slideUpDown1');
    this.main.mouseEnabled = true;
    this.main.on('down', this, this.press);
    this.main.on('move', this, this.slide, toLeft);
    this.main.on('up', this, () => (this.from = undefined));
    const line = Action_prompt.Instance.showLinePrompt(this.main, { x: 640, y: 420 });
    if (!toLeft) Object.assign(line, { scaleX: -1, x: 1040 });
  }

  private get finger(): Point {
    return this.main.globalToLocal(stage.pointers.last);
  }

  private press(): void {
    const { finger } = this;
    if (finger.x > EDGE) this.from = finger;
  }

  private slide(toLeft: boolean): void {
    const { from, finger } = this;
    if (!from || Math.hypot(finger.x - from.x, finger.y - from.y) <= FAR) return;
    if (toLeft ? finger.x >= from.x : finger.x <= from.x) return;
    this.main.offAllOf(this);
    Action_prompt.Instance.closeLayer();
    this.continueStory();
    this.finish(300);
  }
}

export const rows: ActiveRows = {
  SLIDE_UP_DOWN: { start: ({ callback }) => new SlideUpDown().init(callback, false) },
  SLIDE_BOX: { start: ({ callback, item }) => new SlideUpDown().init(callback, item.value === 1) },
};
