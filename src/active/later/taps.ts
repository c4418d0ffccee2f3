import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { clock } from '../../engine/Clock';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { business_tower_choiceUI, floor_guideUI, pick_up_catUI, pick_up_foodUI } from './ui/tapScenesUI';

/** A chest with a cat in it. */
export class Pick_up_cat extends pick_up_catUI {
  override init({ callback, sceneBg }: SceneContext): void {
    this.begin(callback);
    clock.once(500, this, this.changeSceneBg, sceneBg, 'pick_up_cat'); // the scene covers the picture by now
    const { img_box_close, img_box_open, box_cat } = this;
    const jump = (): void => this.fadeIn(box_cat, { done: () => this.once('click', this, () => this.finish(0)) });
    img_box_close.once('down', this, () => {
      this.fadeOut(img_box_close, { done: () => this.fadeIn(img_box_open, { done: jump }) });
    });
  }
}

/** Seven things on a table, picked up in any order. */
export class Pick_up_food extends pick_up_foodUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback);
    const { sp_1, sp_2, sp_3, sp_4, sp_5, sp_6, sp_7 } = this;
    const things = [sp_1, sp_2, sp_3, sp_4, sp_5, sp_6, sp_7];
    const gone = (): void => {
      if (things.every(({ visible }) => !visible)) this.finish(0);
    };
    for (const thing of things) thing.once('click', this, () => this.fadeOut(thing, { done: gone }));
  }
}

/** The directory of a tall building. The player looks at two floors and finds the right one. */
export class Floor_guide extends floor_guideUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback);
    this.btn_4_floor.on('click', this, this.look, this.sp_4_floor);
    this.btn_6_floor.on('click', this, this.look, this.sp_6_floor);
    this.btn_back.on('click', this, this.goBack);
    this.btn_look_comment.once('click', this, () => this.finish(0));
  }

  /** Moves a magnifier over the directory, then shows the floor. */
  private look(floor: Image): void {
    const { img_fangdajing, img_floor, box_choose_floor } = this;
    this.letChoose(false);
    img_fangdajing.visible = true;
    const open = (): void => {
      img_fangdajing.visible = img_floor.visible = false;
      for (const page of [this.sp_4_floor, this.sp_6_floor]) page.visible = page === floor;
      box_choose_floor.visible = true;
      this.fadeIn(floor);
    };
    const down = (): void => void Tween.to<Node>(img_fangdajing, { x: 666, y: 348 }, 1000, { done: open });
    Tween.to<Node>(img_fangdajing, { x: 812, y: 272 }, 1000, { done: down });
  }

  private goBack(): void {
    this.box_choose_floor.visible = false;
    this.img_floor.visible = true;
    this.letChoose(true);
  }

  private letChoose(mouseEnabled: boolean): void {
    this.btn_4_floor.mouseEnabled = this.btn_6_floor.mouseEnabled = mouseEnabled;
  }
}

/** A picture of many buildings. The player taps the right one. */
export class Business_tower_choice extends business_tower_choiceUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback);
    this.pointAt(this.lbl_business);
    this.lbl_business.once('click', this, () => this.finish(0));
  }
}

export const rows: ActiveRows = {
  PICK_UP_CAT: LaterScene.row(Pick_up_cat, 'pick_up_cat'),
  PICK_UP_FOOD: LaterScene.row(Pick_up_food, 'pick_up_food'),
  FLOOR_GUIDE: LaterScene.row(Floor_guide, 'floor_guide'),
  BUSINESS_TOWER_CHOICE: LaterScene.row(Business_tower_choice),
};
