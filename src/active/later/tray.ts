import { ActiveItemId } from '../../core/ids/ActiveItemId';
import { FrameAnimSprite } from '../../core/figures/FrameAnimSprite';
import { SoundManager } from '../../core/sound/SoundManager';
import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { feed_cat_foodUI, key_moveUI, pick_up_bank_cardUI, pry_floorUI } from './ui/trayScenesUI';

/** A knife lifts a loose floorboard, and white light comes out. */
export class Pry_floor extends pry_floorUI {
  override init({ callback, sceneBg, box }: SceneContext): void {
    this.begin(callback, { box, fade: 0 });
    clock.once(500, this, this.changeSceneBg, sceneBg, 'baoxiangheshang'); // the scene covers the picture until it ends
    const lift = {
      area: [211, 120, 1138, 519.5],
      to: { x: this.img_floor.x, y: this.img_floor.y },
      near: 300,
      used: () => this.open(),
    } as const;
    this.openTray([ActiveItemId.KNIFE], () => this.dragFromTray(this.img_knife, lift), this.box_active_bag);
  }

  private open(): void {
    this.img_floor_1.visible = false;
    Tween.to<Node>(this.img_floor, { x: 367, y: 394 }, 500, { done: () => this.shine() });
  }

  private shine(): void {
    const light = new FrameAnimSprite('whitelight');
    light.once('complete', this, this.finish, 0);
    this.addChild(light);
    SoundManager.playSound('baiguangyishan');
    Tween.to(this.child('main')!, { alpha: 0 }, 300, { delay: 1500, done: () => this.continueStory() });
  }
}

/** Filling the cat's bowl with a bag of food. */
export class Feed_cat_food extends feed_cat_foodUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback);
    const pour = { area: [0, 0, 1560, 720], to: { x: 738, y: 519 }, near: 230, small: 0.36, used: () => this.fill() } as const;
    this.openTray([ActiveItemId.CAT_FOOD], () => this.dragFromTray(this.img_food, pour), this.box_active_bag);
  }

  private fill(): void {
    this.fadeIn(this.food_two, { done: () => this.once('click', this, () => this.finish()) });
  }
}

/** A bank card that lay under a bowl. */
export class Pick_up_bank_card extends pick_up_bank_cardUI {
  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { box });
    this.img_small_card.once('click', this, this.pick);
  }

  private pick(): void {
    const { img_small_card, img_big_bank } = this;
    const away = (): void => {
      img_small_card.visible = false;
      const inTray = (): void => clock.once(1000, this, this.finish, 0);
      this.moveToTray(img_big_bank, ActiveItemId.BANK_CARD, { delay: 1000, ms: 1000, done: inTray });
    };
    const near = (): void => this.fadeIn(img_big_bank, { done: away });
    Tween.to<Node>(img_small_card, { scale: 2.2 }, 500, { done: near });
  }
}

/** A key, and under it a folded paper. */
export class Key_move extends key_moveUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback);
    const { img_key, img_empteyPaper, img_paper } = this;
    this.pointAt(img_key);
    img_key.once('click', this, () => {
      this.stopPointing();
      this.moveToTray(img_key, ActiveItemId.KEY, { ms: 1000 });
      img_empteyPaper.once('click', this, () => {
        this.fadeIn(img_paper);
        img_paper.once('click', this, () => this.finish(1000));
      });
    });
  }
}

export const rows: ActiveRows = {
  PRY_FLOOR: { ...LaterScene.row(Pry_floor, 'pry_floor'), sounds: ['baiguangyishan'] },
  FEED_CAT_FOOD: LaterScene.row(Feed_cat_food, 'feed_cat_food'),
  PICK_UP_BANK_CARD: LaterScene.row(Pick_up_bank_card, 'pick_up_bank_card'),
  KEY_MOVE: LaterScene.row(Key_move, 'key_move'),
};
