import { CommonParams } from '../../core/CommonParams';
import { ActiveHelpId } from '../../core/ids/ActiveHelpId';
import { ActiveId } from '../../core/ids/ActiveId';
import { SoundManager } from '../../core/sound/SoundManager';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { ActiveScene } from '../ActiveScene';
import { offerHelp } from '../aids/ActiveHelpManager';
import { shakeTiaojiuUI } from '../ui/gesturesUI';

/** For each of the three turns: the picture numbers of the three ingredients and of the lights around them, and the sound of pouring. */
const turns = [
  { metr: [1, 2, 3], glow: [1, 2, 3], sound: 'bingkuai' },
  { metr: [4, 5, 6], glow: [4, 4, 4], sound: 'jidan' },
  { metr: [7, 8, 9], glow: [5, 5, 6], sound: 'daojiu' },
] as const;

const folder = 'res/image/hudong';
const pictures = turns.flatMap(({ metr, glow }) => [
  ...metr.map(n => `${folder}/menu${n}.png`),
  ...glow.map(n => `${folder}/grow_menu${n}.png`),
]);

/** Mixing a cocktail: the player drops one of three things into the shaker. A drink takes three turns. */
export class ShakeTiaojiu extends shakeTiaojiuUI {
  protected override readonly hintDelay = 4000;
  protected override readonly hintsAbove = true;

  init(callback: SceneContext['callback']): void {
    this.begin(callback, { activeId: ActiveId.SHAKE_TIAOJIU });
    const { metr, glow } = turns[ActiveScene.count]!;
    this.things.forEach((thing, i) => {
      thing.skin = `${folder}/menu${metr[i]}.png`;
      this.lights[i]!.skin = `${folder}/grow_menu${glow[i]}.png`;
      if (ActiveScene.count === 2 && i === 1) thing.x = this.lights[i]!.x = 600;
      this.enableDrag(thing, { area: [0, 0, 1280, 600], taken: () => this.hideLights(...this.lights), dropped: () => this.drop(thing, i) });
    });
    this.alphaMethod(...this.lights);
    this.addevent('shakeTiaojiu');
    offerHelp(this.btn_help, ActiveHelpId.SHAKE_TIAOJIU);
  }

  private get things() {
    return [this.metr0, this.metr1, this.metr2];
  }
  private get lights() {
    return [this.metr_g0, this.metr_g1, this.metr_g2];
  }

  /** Uses the ingredient if the player has dropped it above the shaker. Otherwise the ingredient stays where it is. */
  private drop(thing: Node, choice: number): void {
    if (thing.x < 430 || thing.x > 880 || thing.y > 380) return;
    for (const each of this.things) this.disable(each);
    SoundManager.playSound(turns[ActiveScene.count]!.sound);
    const done = (): void => {
      ActiveScene.count = (ActiveScene.count + 1) % turns.length;
      CommonParams.chooseArray.push(`${choice}`);
      this.finish(0);
    };
    Tween.to<Node>(thing, { alpha: 0, y: thing.y + 60 }, 500, { done });
  }
}

export const rows: ActiveRows = {
  SHAKE_TIAOJIU: {
    files: [...new Set(pictures)],
    sounds: turns.map(({ sound }) => sound),
    start: ({ callback }) => new ShakeTiaojiu().init(callback),
  },
};
