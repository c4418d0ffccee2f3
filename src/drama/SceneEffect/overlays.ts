/** Effects that put something over the background: blood, lamps, fire, blinking eyes. */
import { tweenInTurn } from '../../core/screens/tweenInTurn';
import type { DramaItem } from '../../core/dramas/DramaItem';
import { DesignSize } from '../../core/screens/DesignSize';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { clock } from '../../engine/Clock';
import { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import { Box, type Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { everywhere } from '../../engine/view';
import { fireUI } from '../ui/fireUI';
import { alphas, camera } from './camera';
import { coverStage, putAbove, scenery, sceneryOf } from './props';

/** Adds a picture inside the background, so that the two move and disappear together. */
const layOn = (picture: Image, key: string): Image => picture.addChild(sceneryOf(key, { alpha: 0 }));

/** Makes the overlay the background's own picture. */
function takeOver(picture: Image, overlay: Image): void {
  picture.skin = overlay.skin;
  overlay.destroy();
}

const hudong = (name: string, look: Partial<Image>): Image =>
  Object.assign(new Image(`res/image/hudong/${name}.png`), { name, alpha: 0, ...look });

/** Positions of the lamps, from near to far. Each lights up a little faster than the one before. */
const lamps = [
  [0, 0],
  [405, 0],
  [381, 195],
  [528, 335],
  [479, 416],
  [632, 497],
  [630, 437],
] as const;

export const overlays = {
  /** Eyes open and blink: fades from the picture of `key` to the one without "wakeup" in its key. */
  showWakeByWeekly(picture: Image | undefined, key: string): void {
    if (!picture || !key) return;
    const asleep = Object.assign(layOn(picture, key), { alpha: 1 });
    picture.skin = ImageQuery.QueryImage(key.replace('wakeup', ''));
    tweenInTurn(asleep, alphas([1, 100], [0.85, 700], [1, 700], [0.75, 900], [0, 1200]), () => asleep.destroy());
  },

  /** Fades from white to the scene. */
  showWakeByWhite(): void {
    const light = coverStage({ zOrder: 99 });
    light.addChild(Object.assign(new Label(), { bgColor: '#ffffff', ...everywhere }));
    Tween.to(light, { alpha: 0 }, 2000, { delay: 2000, done: () => light.removeSelf() });
  },

  showBlood(picture: Image): void {
    const blood = putAbove(picture, sceneryOf('blood', { alpha: 0 }));
    tweenInTurn(blood, alphas([1, 1500, 2000], [0, 1000, 500]), () => blood.removeSelf());
  },

  /** Fades the background into another picture. */
  moHu(picture: Image, { actionTime = 1000, actionPics: [key] = [] }: DramaItem): void {
    if (!key) return;
    const next = layOn(picture, key);
    Tween.to(next, { alpha: 1 }, actionTime, { done: () => takeOver(picture, next) });
  },

  /** Fades the background into another picture, with blinks in between. */
  turnBlurClear(picture: Image, { actionTime = 1000, actionPics: [key] = [], value = 0 }: DramaItem): void {
    if (!key) return;
    camera.letShake(value);
    const next = layOn(picture, key);
    const blink = (): void => tweenInTurn(next, alphas([1, 1000], [0, 1000]), blink);
    blink();
    clock.once(actionTime, next, () => takeOver(picture, next));
  },

  /** The background swells out of a blurred copy, which then clears. */
  heartJump(picture: Image, key: string | undefined, done: () => void): void {
    if (!key) return done();
    const path = ImageQuery.QueryImage(`${key}_mohu`, false);
    const blurred = putAbove(picture, path === `${key}_mohu` ? sceneryOf(key, { blur: 6 }) : scenery(path));
    const swelling = putAbove(blurred, sceneryOf(key, { alpha: 0.5 }));
    const clearUp = (): void => {
      swelling.removeSelf();
      tweenInTurn(blurred, alphas([0, 1500]), () => {
        blurred.removeSelf();
        done();
      });
    };
    Tween.to(swelling, { scale: 2, alpha: 0 }, 900, { done: clearUp });
  },

  /** Lights up seven lamps one after the other. The lamps stay lit. */
  lightDeng(picture: Image, done: () => void): void {
    const row = Object.assign(new Box(), { name: 'lbl_deng', width: 1280, height: 720, centerX: 0 });
    picture.addChild(row);
    const lights = lamps.map(([x, y], i) => row.addChild(hudong(`light_${i + 1}`, { x, y })));
    const lightUp = (i: number): void => {
      const light = lights[i];
      if (light) Tween.to(light, { alpha: 1 }, 2000 - 100 * i, { done: () => lightUp(i + 1) });
      else done();
    };
    lightUp(0);
  },

  /** Stage 0 shows a tree and a person below it, stage 1 removes the person, stage 2 the tree. */
  showExchage_bg(picture: Image, stage: number): void {
    if (!stage) {
      const both = [hudong('tree', { x: 70, y: 0 }), hudong('person', { x: 553, y: 345 })];
      for (const each of both) Tween.to(picture.addChild(each), { alpha: 1 }, 1000);
      return;
    }
    const leaving = picture.child(stage === 1 ? 'person' : 'tree');
    if (leaving) Tween.to(leaving, { alpha: 0 }, 1000, { done: () => leaving.destroy() });
  },

  /** Fades in three walls of flames, from bottom to top. */
  showFire(ms: number, parent: Node): void {
    const fire = parent.addChild(new fireUI());
    const { designWidth: width, designHeight: height } = DesignSize;
    fire.size(width, height);
    const rise = ([wall, ...rest]: readonly Node[]): void => {
      if (wall) Tween.to(wall, { alpha: 1 }, ms, { done: () => rise(rest) });
    };
    rise([fire.fire1, fire.fire2, fire.fire3]);
  },
};
