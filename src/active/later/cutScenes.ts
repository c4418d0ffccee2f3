import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { clock } from '../../engine/Clock';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { moveInTurn } from '../aids/moveInTurn';
import { LaterScene } from '../LaterScene';
import { active_flash_lightUI, box_floatUI, dragonUI, show_flash_lightUI } from './ui/cutScenesUI';

/** The beam of a flashlight moves through the dark, then grows until everything is lit. */
export class Active_flash_light extends active_flash_lightUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback, { fade: 0 });
    const { img_light } = this;
    const open = (): void =>
      void Tween.to<Node>(img_light, { width: 2048, height: 2048 }, 2000, { delay: 1000, done: () => this.finish(0) });
    const toMiddle = (): void => void Tween.to<Node>(img_light, { x: 780 }, 500, { done: open });
    Tween.to<Node>(img_light, { x: 329 }, 3000, { done: toMiddle });
  }
}

/** The beam of a flashlight, and the picture that appears in it. */
export class Show_flash_light extends show_flash_lightUI {
  override init({ callback, sceneBg }: SceneContext): void {
    this.begin(callback);
    clock.once(500, this, () => {
      // Undoes what earlier steps have done to the picture.
      Object.assign(sceneBg, { width: 1560, height: 720, x: 780, y: 360, pivotX: 780, pivotY: 360, scale: 1 });
      this.changeSceneBg(sceneBg, 'shoudiantong1');
    });
    const seen = (): void => {
      this.continueStory();
      this.finish(300);
    };
    clock.once(500, this, () => Tween.to<Node>(this.img_bg, { alpha: 1 }, 800, { delay: 2000, done: seen }));
  }
}

/** Three panels of a comic strip, while the ground shakes. */
export class Dragon extends dragonUI {
  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { box, fade: 0 });
    this.shakeMain(2);
    const [first, second, third] = [this.img_story_board_1, this.img_story_board_2, this.img_story_board_3];
    const hit = (): void => {
      clock.once(1000, this, this.shakeMain, 8);
      clock.once(3000, this, () => this.finish());
    };
    const show = (panel: Image, done: () => void): void => void Tween.to<Node>(panel, { alpha: 1 }, 500, { done });
    show(first, () => show(second, () => show(third, hit)));
  }

  private shakeMain(by: number): void {
    const ground = this.child('main')!;
    Tween.clearAll(ground);
    const again = (): void => moveInTurn(ground, [{ centerY: by }, { centerX: by }, { centerY: -by }, { centerX: -by }], 20, again);
    again();
  }
}

/** A chest that floats on the water while the story continues, until a later step takes it away. */
export class Box_float extends box_floatUI {
  override init({ callback, sceneBg, box }: SceneContext): void {
    this.begin(callback, { box });
    const { name } = sceneBg;
    clock.once(500, this, () => {
      if (sceneBg.name === name) this.changeSceneBg(sceneBg, 'baoxiangheshang'); // the story may show the next picture already
    });
    this.float();
    this.pause();
  }

  private float(): void {
    moveInTurn(this.box, [{ y: 95 }, { y: 85 }, { y: 75 }, { y: 85 }], 700, () => this.float());
  }

  protected override resume(context: SceneContext): void {
    super.resume(context);
    this.continueStory();
    this.finish();
  }
}

export const rows: ActiveRows = {
  FLASH_LIGHT: LaterScene.row(Active_flash_light, 'active_flash_light'),
  SHOW_FLASH_LIGHT: LaterScene.row(Show_flash_light, 'show_flash_light'),
  DRAGON: LaterScene.row(Dragon, 'dragon'),
  BOX_FLOAT: LaterScene.pausingRow(Box_float, 'box_float'),
};
