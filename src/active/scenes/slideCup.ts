import { ActiveId } from '../../core/ids/ActiveId';
import { SoundManager } from '../../core/sound/SoundManager';
import { Image } from '../../engine/Image';
import { Box, type Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { ActiveRecord } from '../../net/ActiveRecord';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Action_prompt } from '../aids/Action_prompt';
import { slideUI } from '../ui/gesturesUI';

const folder = 'res/image/hudong';
/** Distance at which the two cups clink. */
const NEAR = 150;

/** Shows the heroine's cup in the story's picture. The story continues until a later step lets the player lift the cup. */
function placeCup(sceneBg: Image): void {
  const table = sceneBg.parent!;
  for (const name of ['cup', 'lbl_cup']) table.child(name)?.destroy();
  const cup = Object.assign(new Image(`${folder}/jiubei.png`), { name: 'cup', anchorX: 0.5, anchorY: 0.25, x: 1057, y: 498, alpha: 0 });
  const glow = Object.assign(new Image(`${folder}/cupLight.png`), { name: 'cupLight', x: -10, y: -13, alpha: 0, mouseEnabled: false });
  cup.addChild(glow);
  const spot = Object.assign(new Box(), { name: 'lbl_cup', x: 453, y: 300 });
  table.addChildAt(cup, table.indexOf(sceneBg) + 1);
  table.addChildAt(spot, table.indexOf(cup) + 1);
  Tween.to<Node>(cup, { alpha: 1 }, 1000);
  ActiveRecord.enterActive(ActiveId.SLIDE_CUP);
}

/** Lets the player clink the cup that an earlier step has placed. */
export class SlideCup extends slideUI {
  protected override readonly hintDelay = 4000;

  init({ callback, sceneBg }: SceneContext): void {
    const table = sceneBg.parent!;
    if (!table.child('cup')) placeCup(sceneBg); // the cup's pictures could not be loaded at the earlier step
    const [cup, spot] = [table.child('cup')!, table.child('lbl_cup')!];
    const glow = cup.child('cupLight')!;
    this.begin(callback, { fade: 0 });
    this.main.addChild(cup);
    this.alphaMethod(glow);
    this.addevent('slideCup');
    Action_prompt.Instance.showLinePrompt(this.main, { width: 649, height: 70, x: 481, y: 257 }).rotation = 21;
    const taken = (): void => {
      glow.destroy();
      Action_prompt.Instance.closeLayer();
    };
    const moved = (): void => {
      if (Math.hypot(cup.x - spot.x, cup.y - spot.y) <= NEAR) this.clink(cup, spot);
    };
    this.enableDrag(cup, { area: [120, 150, 1470, 470], taken, moved });
  }

  private clink(cup: Node, spot: Node): void {
    this.disable(cup);
    spot.destroy();
    this.continueStory();
    const done = (): void => {
      SoundManager.playSound('pengbei');
      ActiveRecord.exitActive(ActiveId.SLIDE_CUP);
      this.finish(0);
    };
    Tween.to<Node>(cup, { alpha: 0 }, 200, { replace: true, done });
  }
}

export const rows: ActiveRows = {
  SLIDE_CUP: {
    files: [`${folder}/jiubei.png`, `${folder}/cupLight.png`],
    sounds: ['pengbei'],
    start: context => {
      if (context.item.value !== 1) return new SlideCup().init(context);
      placeCup(context.sceneBg);
      context.callback();
    },
  },
};
