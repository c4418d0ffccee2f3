import { ActiveId } from '../../core/ids/ActiveId';
import { SoundManager } from '../../core/sound/SoundManager';
import { clock } from '../../engine/Clock';
import type { Image } from '../../engine/Image';
import type { Node, Point } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Action_prompt } from '../aids/Action_prompt';
import { drinkCoffeeUI } from '../ui/drinkCoffeeUI';

/** An ingredient falls into the cup at this distance from the spoon. */
const NEAR = 200;
/** Total distance over which the player must move the spoon to stir the coffee. */
const STIRRED = 650;

interface Ingredient {
  hint: string;
  sound: string;
  /** The pictures of the cup before and after the ingredient has fallen in. */
  cups: readonly [Node, Node];
  next: () => void;
}

/** Making coffee: sugar, milk, and then stirring. */
export class DrinkCoffee extends drinkCoffeeUI {
  /** Distance over which the spoon has been moved so far, and the last position of the spoon. */
  private m_nRollCount = 0;
  private m_nStarPoint3: Point = { x: 0, y: 0 };

  protected override repeatsHint(): boolean {
    return false;
  }

  init(callback: SceneContext['callback']): void {
    this.begin(callback, { activeId: ActiveId.DRINKCOFFEE });
    Action_prompt.Instance.showLinePrompt(this.box_prompt_1);
    const spoon = (): void => this.offerSpoon();
    const milk = (): void =>
      this.offer(this.milk, this.milkLight, { hint: 'DrinkCoffee2', sound: 'daojiu', cups: [this.cup1, this.cup2], next: spoon });
    this.offer(this.sugar, this.sugarLight, { hint: 'DrinkCoffee1', sound: 'bingkuai', cups: [this.cup, this.cup1], next: milk });
  }

  /** Lets the player drag the next ingredient into the cup. */
  private offer(thing: Image, glow: Node, { hint, sound, cups, next }: Ingredient): void {
    this.addevent(hint);
    this.alphaMethod(glow);
    const { width } = thing;
    const taken = (): void => {
      this.hideLights(glow);
      Action_prompt.Instance.closeLayer();
    };
    const fallen = (): void => {
      this.crossFade(...cups);
      next();
    };
    const moved = (): void => {
      if (Math.hypot(thing.x - this.spoon.x, thing.y - this.spoon.y) >= NEAR) return;
      this.disable(thing);
      SoundManager.playSound(sound);
      Tween.to<Node>(thing, { alpha: 0 }, 1000, { done: fallen });
    };
    this.enableDrag(thing, { area: [0, 0, 1560 - width, 720 - width], taken, moved });
  }

  private offerSpoon(): void {
    const { spoon, spoonLight } = this;
    this.addevent('DrinkCoffee3');
    this.alphaMethod(spoonLight);
    Action_prompt.Instance.showCircle(this.box_prompt_2);
    const taken = (): void => {
      this.hideLights(spoonLight);
      Action_prompt.Instance.closeLayer();
      SoundManager.playSound('jiaokafei');
      this.m_nStarPoint3 = { x: spoon.x, y: spoon.y };
    };
    this.enableDrag(spoon, { area: [448, 248, 170, 150], taken, moved: () => this.stir() });
  }

  private stir(): void {
    const { spoon, m_nStarPoint3: from } = this;
    this.m_nRollCount += Math.hypot(spoon.x - from.x, spoon.y - from.y);
    this.m_nStarPoint3 = { x: spoon.x, y: spoon.y };
    if (this.m_nRollCount < STIRRED) return;
    this.disable(spoon);
    SoundManager.stopSound('jiaokafei');
    const stirred = (): void => {
      this.crossFade(this.cup2, this.cup3);
      clock.once(1300, this, this.finish);
    };
    Tween.to<Node>(spoon, { alpha: 0 }, 1000, { done: stirred });
  }
}

export const rows: ActiveRows = {
  DRINKCOFFEE: {
    files: 'res/ani/activeUI/drinkCoffee.atlas',
    sounds: ['bingkuai', 'daojiu', 'jiaokafei'],
    start: ({ callback }) => new DrinkCoffee().init(callback),
  },
};
