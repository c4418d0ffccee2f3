import { ActiveId } from '../../core/ids/ActiveId';
import type { Node, Point } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { house_entranceUI } from './ui/house_entranceUI';

/** The entrance of a house, with the key hidden somewhere before the door. */
export class HouseEntrance extends house_entranceUI {
  override init({ callback, sceneBg, box }: SceneContext): void {
    sceneBg.skin = '';
    this.begin(callback, { box, activeId: ActiveId.HOUSTENTRANCE });
    const { img_key, img_grass_1, img_grass_2, img_grass_3, img_blanket } = this;
    img_key.alpha = 0;
    Tween.to(img_key, { alpha: 1 }, 0, { delay: 500 }); // not during the scene's fade-in, when the grass is transparent
    img_key.mouseEnabled = false; // until the grass is gone, as the key's touch area is larger than the grass
    this.letMove(img_grass_1, { x: img_grass_1.x - 150 });
    this.letMove(img_grass_2, { x: img_grass_2.x - 150 });
    this.letMove(img_blanket, { y: 720 });
    this.letMove(img_grass_3, { x: img_grass_3.x + 150 }, () => (img_key.mouseEnabled = true));
    img_key.once('click', this, this.unlock);
  }

  /** Makes an object move aside when the player taps it. */
  private letMove(thing: Node, to: Partial<Point>, done?: () => void): void {
    thing.once('click', this, () => {
      thing.mouseEnabled = false;
      Tween.to<Node>(thing, { ...to, alpha: 0 }, 500, { done });
    });
  }

  private unlock(): void {
    const { img_key, img_key_zheng } = this;
    const turn = (): void => void Tween.to<Node>(img_key_zheng, { alpha: 1 }, 500, { done: () => this.finish() });
    Tween.to<Node>(img_key, { x: 888, y: 353 }, 500, { done: () => this.fadeOut(img_key, { ms: 200, done: turn }) });
  }
}

export const rows: ActiveRows = { HOUSTENTRANCE: LaterScene.row(HouseEntrance, 'chapter6_to_10/house_entrance') };
