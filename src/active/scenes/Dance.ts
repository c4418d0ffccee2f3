import { middle } from '../../engine/Pins';
import { CommonParams } from '../../core/CommonParams';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { AskBox } from '../../core/tips/AskBox';
import { clock } from '../../engine/Clock';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Action_prompt } from '../aids/Action_prompt';
import { danceUI } from '../ui/danceUI';

const folder = 'activeUI/dance';
const HALL = 'res/chapter/jiubatiaowu.jpg';
/** Seconds for each step. */
const TIME = 5;

interface Step {
  /** Rotation of the track, in degrees. */
  turn: number;
  /** x and scale of the dancer after a successful step. `scale` gets the present scale. */
  x: number;
  scale: (scale: number) => number;
}
const nearer = (scale: number): number => 1.2 * scale;
/** The third step has no track: the player taps a spot. */
const steps: readonly (Step | undefined)[] = [
  { turn: 135, x: 980, scale: nearer },
  { turn: 0, x: 920, scale: nearer },
  undefined,
  { turn: -45, x: 580, scale: scale => 1 / scale },
];
const LAST = steps.length - 1;

/** One step of a dance: the player drags a foot along its track, or taps the right spot, before the time is over. */
export class Dance extends danceUI {
  private seconds = TIME;
  private lit = 0;
  private dancer: Node | undefined = undefined;

  dance({ callback, sceneBg }: SceneContext, number: number): void {
    if (number === 0) openFloor(sceneBg);
    this.dancer = sceneBg.parent!.child('person');
    this.begin(callback);
    this.cutDown.text = `${TIME}`;
    const end = (isRight: boolean): void => {
      CommonParams.chooseArray.push(isRight ? '1' : '0');
      if (number === LAST) closeFloor(sceneBg);
      this.finish(0);
    };
    const leave = (isRight: boolean): void => void Tween.to<Node>(this.totalBox, { alpha: 0 }, 500, { done: () => end(isRight) });
    const succeed = (): void => {
      this.stop();
      leave(true);
    };
    const fail = (): void => {
      this.stop();
      this.halt();
      for (const foot of [this.foot1, this.foot2, this.spacial]) foot.skin = `${folder}/miss.png`;
      clock.once(500, this, leave, false);
    };
    clock.loop(1000, this, this.countDown, fail);
    const step = steps[number];
    if (step) this.offerTrack(step, succeed);
    else this.offerSpot(succeed);
  }

  private countDown(fail: () => void): void {
    if (AskBox.Instance.displayed) return; // the question after a lost call covers the dance
    this.cutDown.text = `${--this.seconds}`;
    if (!this.seconds) fail();
  }

  /** Stops the countdown and all controls of this step, so that only the first result counts. */
  private stop(): void {
    clock.clearAll(this);
    Action_prompt.Instance.closeLayer();
    this.hideLights(this.quan2, this.quan3);
    this.disable(this.foot2);
    this.disable(this.spacial);
  }

  /** Stops the dancer where he is. */
  private halt(): void {
    if (!this.dancer) return;
    Tween.clearAll(this.dancer);
    this.dancer.alpha = 1; // his fade-in may have been stopped, too
  }

  private offerTrack({ turn, x, scale }: Step, succeed: () => void): void {
    const { dancer } = this;
    this.danceBox.rotation = turn;
    this.foot1.rotation = this.foot2.rotation = -turn;
    this.alphaMethod(this.quan2);
    clock.loop(100, this, this.chase);
    Action_prompt.Instance.showLinePrompt(this.danceBox, { width: 457, x: 111, y: 72 });
    const goal = dancer && { x, scale: scale(dancer.scale) };
    const taken = (): void => {
      this.hideLights(this.quan2);
      Action_prompt.Instance.closeLayer();
    };
    const moved = (): void => {
      if (568 - this.foot2.x < 450) return;
      if (dancer && goal) Tween.to(dancer, goal, 10_000, { replace: true });
      succeed();
    };
    const dropped = (): void => {
      if (!this.foot2.mouseEnabled) return;
      this.halt();
      Tween.to<Node>(this.foot2, { x: 568 }, 100);
    };
    this.enableDrag(this.foot2, { area: [111, 107, 457, 0], taken, moved, dropped });
  }

  private offerSpot(succeed: () => void): void {
    this.danceBox.visible = false;
    this.spacial.visible = true;
    this.alphaMethod(this.quan3);
    this.spacial.on('down', this, succeed);
  }

  /** Moves a light along the arrows of the track. */
  private chase(): void {
    const arrows = [this.jiantou3, this.jiantou2, this.jiantou1];
    arrows.forEach((arrow, i) => (arrow.skin = `${folder}/jiantou${i === this.lit ? 2 : 1}.png`));
    this.lit = (this.lit + 1) % arrows.length;
  }
}

/** Adds the dance floor and the dancer to the scene. Both stay until the last step. */
function openFloor(sceneBg: Image): void {
  const table = sceneBg.parent!;
  for (const name of ['bg', 'person']) table.child(name)?.destroy();
  const floor = Object.assign(new Image(ImageQuery.QueryImage('jiubatiaowubg')), { name: 'bg', width: 1560, height: 720, alpha: 0 });
  const person = Object.assign(new Image(`${folder}/person.png`), { name: 'person', x: 780, y: 360, ...middle, alpha: 0 });
  table.addChildAt(floor, table.indexOf(sceneBg) + 1);
  table.addChildAt(person, table.indexOf(floor) + 1);
  for (const node of [floor, person]) Tween.to<Node>(node, { alpha: 1 }, 300);
}

function closeFloor(sceneBg: Image): void {
  const table = sceneBg.parent!;
  Object.assign(sceneBg, { name: HALL, skin: HALL });
  for (const name of ['bg', 'person']) {
    const node = table.child(name);
    if (node) Tween.to(node, { alpha: 0 }, 1000, { replace: true, done: () => node.destroy() });
  }
}

export const rows: ActiveRows = {
  DANCE: { files: ['res/ani/activeUI/dance.atlas', HALL], start: context => new Dance().dance(context, context.item.value ?? 0) },
};
