/** Pages whose panels slide in and out: which panel, from where and when. */
import type { DramaItem } from '../../core/dramas/DramaItem';
import { LogUtil } from '../../core/util/LogUtil';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import * as ui from '../ui/storyBoardsUI';
import { enter, leave, type Pictures } from './StoryBoard';

/** Default duration of a drift in milliseconds. */
const DRIFT = 1000;
/** Opacity of the dark mask over a panel that was seen. */
const DIM = 0.6;

/** Three panels: right and left with the first step, the middle one with the second. */
export class Story_board_4 extends ui.story_board_4UI {
  override readonly grows = true;

  protected override come(count: number): void {
    if (count > 1) return enter(this.img_story_board_3, { x: [830, 780] });
    enter(this.img_story_board_1, { x: [1255, 1205] });
    enter(this.img_story_board_2, { x: [305, 355], delay: 800 });
  }

  protected override go(): number {
    leave(this.img_story_board_3, { x: 830 });
    leave(this.img_story_board_2, { x: 405, delay: 100 });
    return leave(this.img_story_board_1, { x: 1255, delay: 200 });
  }
}

/** Two panels, one with each step. The third step changes the picture of the second panel, later steps that of the first. */
export class Story_board_5 extends ui.story_board_5UI {
  override readonly grows = true;

  protected override picturesOf(id: string, count: number): Pictures {
    const { img_story_board_1, img_story_board_2, img_story_board_ex_1, img_story_board_ex_2 } = this;
    if (count === 1) return [[img_story_board_1, `${id}_1`]];
    if (count === 2) return [[img_story_board_2, `${id}_2`]];
    return [[count === 3 ? img_story_board_ex_1 : img_story_board_ex_2, id]];
  }

  protected override come(count: number): void {
    const { img_story_board_1, img_story_board_2, img_story_board_ex_1, img_story_board_ex_2 } = this;
    if (count === 1) return enter(img_story_board_1, { x: [730, 780] });
    if (count === 2) return enter(img_story_board_2, { x: [830, 780] });
    const [old, next] = count === 3 ? [img_story_board_2, img_story_board_ex_1] : [img_story_board_1, img_story_board_ex_2];
    const replace = () => {
      old.skin = next.skin;
      next.alpha = 0;
    };
    Tween.to(next, { alpha: 1 }, 500, { replace: true, done: replace });
  }

  protected override go(): number {
    const { img_story_board_1, img_story_board_2, img_story_board_ex_1, img_story_board_ex_2 } = this;
    for (const next of [img_story_board_ex_1, img_story_board_ex_2]) leave(next);
    leave(img_story_board_2, { x: 830 });
    return leave(img_story_board_1, { x: 730 });
  }
}

/** Moves two panels apart. */
function part({ img_story_board_1, img_story_board_2 }: ui.story_board_6UI | ui.story_board_10UI): number {
  leave(img_story_board_2, { y: 594 });
  return leave(img_story_board_1, { y: 139 });
}

/** Two panels, one after the other. */
export class Story_board_6 extends ui.story_board_6UI {
  override readonly grows = true;

  protected override come(): void {
    enter(this.img_story_board_1);
    enter(this.img_story_board_2, { x: [720, 780], delay: 1500 });
  }

  protected override go(): number {
    return part(this);
  }
}

/** Two panels as in `Story_board_6`, one with each step. */
export class Story_board_10 extends ui.story_board_10UI {
  override readonly grows = true;

  protected override come(count: number): void {
    if (count === 1) enter(this.img_story_board_1);
    else enter(this.img_story_board_2, { x: [720, count === 2 ? 780 : 720] });
  }

  protected override go(): number {
    return part(this);
  }
}

/** Two panels that meet in the middle, one from above and one from below. */
export class Story_board_7 extends ui.story_board_7UI {
  protected override come(_count: number, { fj_ActionTime: ms = DRIFT }: DramaItem): void {
    enter(this.img_story_board_1, { y: [-360, 360], ms });
    enter(this.img_story_board_2, { y: [1080, 360], ms });
  }
}

/** Three panels, one after the other. The earlier ones are darkened. */
export class Story_board_8 extends ui.story_board_8UI {
  protected override come(): void {
    enter(this.img_story_board_1, { x: [339, 289] });
    enter(this.img_story_board_2, { x: [840, 790], delay: 1000 });
    enter(this.img_mask_1, { delay: 1000, alpha: DIM });
    enter(this.img_story_board_3, { x: [1330, 1280], delay: 2000 });
    enter(this.img_mask_2, { delay: 2000, alpha: DIM });
  }

  protected override go(): number {
    for (const mask of [this.img_mask_1, this.img_mask_2]) leave(mask);
    leave(this.img_story_board_2, { x: 740 });
    leave(this.img_story_board_1, { x: 239, delay: 100 });
    return leave(this.img_story_board_3, { x: 1230, delay: 200 });
  }
}

/** Two people on the phone, whose pictures drift towards each other. */
export class Story_board_9 extends ui.story_board_9UI {
  protected override enterForm(): void {
    Tween.from<Node>(this, { alpha: 0 }, 500);
  }

  protected override come(_count: number, { fj_ActionTime: ms = DRIFT }: DramaItem): void {
    enter(this.img_story_board_1, { x: [-198, -147], y: [-280, 0], ms });
    enter(this.img_story_board_2, { x: [740, 700], y: [0, -280], ms });
  }

  protected override go(): number {
    return leave(this, { delay: 200 });
  }
}

/**
 * One panel with each step. The last digit of its picture's id tells from where the panel slides in: 1 from above, 2 from the right, 3 from
 * below.
 */
export class Look_for_cat extends ui.look_for_catUI {
  override readonly grows = true;

  protected override enterForm(): void {
    Tween.from<Node>(this, { alpha: 0 }, 500);
  }

  protected override picturesOf(id: string): Pictures {
    const panel = [this.img_1, this.img_2, this.img_3][Number(id.at(-1)) - 1];
    if (!panel && /\d$/.test(id)) LogUtil.error(`分镜配置错误 ${id}`);
    return panel ? [[panel, id]] : [];
  }

  protected override come(_count: number, { fj_ActionTime: ms = 500 }: DramaItem, id: string): void {
    if (id.endsWith('1')) enter(this.img_1, { y: [-680, 0], ms });
    if (id.endsWith('2')) enter(this.img_2, { x: [2330, 1560], ms });
    if (id.endsWith('3')) enter(this.img_3, { y: [1230, 720], ms });
  }
}
