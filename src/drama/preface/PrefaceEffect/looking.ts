/** Effects that move the view: waking up, looking around, falling into the room, bending over a book. */
import { tweenInTurn, type TweenStep } from '../../../core/screens/tweenInTurn';
import { SoundManager } from '../../../core/sound/SoundManager';
import { ImageQuery } from '../../../core/tables/ImageQuery';
import type { Image } from '../../../engine/Image';
import type { Node } from '../../../engine/Node';
import type { Panel } from '../../../engine/Panel';
import { Tween } from '../../../engine/Tween';
import { alphas } from '../../SceneEffect/camera';
import { putAbove, sceneSize, sceneryOf } from '../../SceneEffect/props';

/** The ceiling above the bed: a picture higher than the stage, slightly enlarged. */
const ceiling = { ...sceneSize, height: 1755, anchorY: 0, y: -180, scale: 1.15 } as const;
const BLURRED = 'sushetianhuaban_mohu';
/** The blurred ceiling moves further to the sides, so it is wider. */
const swimming = { ...ceiling, width: sceneSize.width + 24 };

const [middleX, middleY] = [sceneSize.x, sceneSize.y];
/** Scale of a picture for slow pans, and the points by which it then extends beyond the stage on each side. */
const NEAR = 1.1;
const [aside, above] = [(sceneSize.width * (NEAR - 1)) / 2, 13];

/** Start and end of each pan: -1 is left or above, 1 is right or below. */
const pans: Readonly<Record<string, readonly [from: readonly [number, number], to: readonly [number, number]]>> = {
  MOVE_LEFT: [
    [1, 0],
    [-1, 0],
  ],
  MOVE_RIGHT: [
    [-1, 0],
    [1, 0],
  ],
  MOVE_UP: [
    [0, 1],
    [0, -1],
  ],
  MOVE_DOWN: [
    [0, -1],
    [0, 1],
  ],
  MOVE_TOP_LEFT: [
    [1, 1],
    [-1, 1],
  ],
  MOVE_TOP_RIGHT: [
    [-1, 1],
    [1, 1],
  ],
  MOVE_BUTTOM_RIGHT: [
    [-1, -1],
    [1, -1],
  ],
  MOVE_BUTTOM_LEFT: [
    [1, -1],
    [-1, -1],
  ],
};
export const panNames: readonly string[] = Object.keys(pans);

/** Looks up, to the left, to the right. */
const look = (left: number, right: number): readonly TweenStep[] => [
  [{ y: -1100 }, 3000, { ease: 'sineInOut' }],
  [{ x: left }, 1000, { ease: 'sineInOut', delay: 1500 }],
  [{ x: right }, 1500, { ease: 'sineInOut', delay: 1500 }],
];

export const looking = {
  /** Places the ceiling as seen from the bed. */
  lieDown(picture: Image): void {
    Object.assign(picture, ceiling);
  },

  /** The heroine wakes in an unknown bed and looks around. */
  showSusheWakeUP(picture: Image, done: () => void): void {
    Object.assign(picture, ceiling, { alpha: 1 });
    looking.lookUpDown(picture, done);
  },

  /** Looks around with blurred vision. The blurred ceiling stays until the fall. */
  lookUpDown(picture: Image, done: () => void): void {
    const blurred = Object.assign(putAbove(picture, sceneryOf(BLURRED)), swimming, { name: BLURRED, alpha: 0 });
    tweenInTurn(blurred, look(652, 908));
    looking.wakeUpAnimation(blurred);
    tweenInTurn(picture, [...look(663, 897), [{}, 300]], done);
  },

  /** Alternates between sharp and blurred until the node is removed. */
  wakeUpAnimation(blurred: Image): void {
    tweenInTurn(blurred, alphas([0.8, 2500, 500], [0, 2500, 500]), () => looking.wakeUpAnimation(blurred));
  },

  /** Shakes the ceiling and drops the view into the room. */
  shakeBG(picture: Image, room: Panel, done: () => void): void {
    Object.assign(picture, ceiling, { x: 897, y: -1100, alpha: 1 });
    const blurred = room.addChild(sceneryOf('lishijie_mohu', { alpha: 0 }));
    Object.assign(blurred, { anchorX: 0, anchorY: 0, x: 0, y: 0, width: 2048, height: 1152, mouseEnabled: false });
    Object.assign(room, { y: 720, alpha: 1, visible: true });
    const tremble = Array.from({ length: 11 }, (_, i): TweenStep => [{ y: i % 2 ? -1106 : -1094 }, 20]);
    const clearUp = (): void =>
      tweenInTurn(blurred, alphas([1, 400], [0.5, 700], [1, 800], [0, 1500]), () => {
        blurred.destroy();
        done();
      });
    tweenInTurn(picture, tremble, () => {
      picture.skin = ImageQuery.QueryImage(BLURRED);
      const ghost = picture.parent?.child(BLURRED);
      if (ghost) Tween.to<Node>(ghost, { y: -1728 }, 400, { replace: true, done: () => ghost.removeSelf() });
      Tween.to<Node>(room, { y: 0 }, 400, { done: () => Object.assign(picture, sceneSize, { skin: '', scale: 1, alpha: 0 }) });
      blurred.alpha = 0.5;
      Tween.to(blurred, { alpha: 1 }, 1250, { ease: 'backOut', delay: 50, done: clearUp });
    });
  },

  /** Looks from one end of the room to the other. */
  lookLeftRight({ barX }: Panel, done: () => void): void {
    const rest = (): void => void Tween.to(barX, {}, 300, { done });
    const back = (): void => void Tween.to(barX, { value: 0 }, 3300, { ease: 'sineInOut', delay: 1000, done: rest });
    Tween.to(barX, { value: barX.max }, 1300, { ease: 'sineInOut', delay: 1000, done: back });
  },

  enterBook(picture: Image, done: () => void): void {
    Object.assign(picture, { alpha: 0, scale: 1.5 });
    Tween.to(picture, { alpha: 1, scale: 1 }, 1000, { done });
  },

  exitBook(picture: Image, done: () => void): void {
    SoundManager.playSound('jinrujuqing');
    Object.assign(picture, { alpha: 1, scale: 1 });
    const gone = (): void => {
      picture.scale = 1;
      done();
    };
    Tween.to(picture, { alpha: 0, scale: 1.5 }, 1000, { done: gone });
  },

  /** Pans slowly over the picture. */
  showSimpleEffect(picture: Image, name: string): void {
    Object.assign(picture, sceneSize, { scale: 1 });
    const pan = pans[name];
    if (!pan) return;
    const [from, to] = pan.map(([right, down]) => ({ x: middleX + right * aside, y: middleY + down * above }));
    Object.assign(picture, from, { scale: NEAR });
    Tween.to(picture, to!, pan[0][0] ? 40_000 : 20_000);
  },

  /** Zooms into a light on the river and fades to the lantern. */
  change_river_light(picture: Image, done: () => void): void {
    Object.assign(picture, { anchorX: 785 / 1560, anchorY: 545 / 720, x: 785, y: 545, scale: 1 });
    const come = (): void => {
      picture.destroyChildren();
      Object.assign(picture, sceneSize, { skin: ImageQuery.QueryImage('fanghedeng'), scale: NEAR, x: middleX - aside, y: middleY - above });
      done();
      Tween.to(picture, { alpha: 1 }, 500);
    };
    Tween.to(picture, { scale: 3, alpha: 0 }, 3000, { done: come });
  },
};
