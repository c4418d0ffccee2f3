/** Effects that change one picture into another. */
import { tweenInTurn } from '../../../core/screens/tweenInTurn';
import { SoundManager } from '../../../core/sound/SoundManager';
import { ImageQuery } from '../../../core/tables/ImageQuery';
import type { Image } from '../../../engine/Image';
import { Label } from '../../../engine/Label';
import type { Node } from '../../../engine/Node';
import { Tween } from '../../../engine/Tween';
import { everywhere } from '../../../engine/view';
import { alphas } from '../../SceneEffect/camera';
import { coverStage, putAbove, sceneryOf } from '../../SceneEffect/props';

/** A sheet of one colour that covers the stage. */
export function sheetOf(color: string): Node {
  const sheet = coverStage({ alpha: 0, mouseEnabled: true });
  sheet.addChild(Object.assign(new Label(), { bgColor: color, ...everywhere }));
  return sheet;
}

const fade = (node: Node, alpha: number, ms: number, done?: () => void, delay = 0): void =>
  tweenInTurn(node, [[{ alpha }, ms, { delay }]], done);

export const changing = {
  /** Waters the flower, which straightens up. */
  flower_change(picture: Image, done: () => void): void {
    const water = putAbove(picture, sceneryOf('flower_2_1', { alpha: 0 }));
    const wet = putAbove(water, sceneryOf('flower_2', { alpha: 0 }));
    const show = (image: Image, key: string): void => void (image.skin = ImageQuery.QueryImage(key));
    SoundManager.playSound('jiaoshui');
    const grow = (): void => {
      show(water, 'flower_3');
      fade(wet, 0, 1300, () => {
        wet.removeSelf();
        fade(water, 0, 1300, () => {
          water.removeSelf();
          done();
        });
      });
    };
    fade(water, 1, 1300, () => {
      show(picture, 'flower_4');
      fade(wet, 1, 1300, grow);
    });
  },

  /** Fades to white. `done` is called while the stage is white. */
  white_change_bg(picture: Image, done: () => void): void {
    const light = sheetOf('#ffffff');
    const white = (): void => {
      Tween.clearAll(picture);
      picture.skin = '';
      done();
      Tween.to(light, { alpha: 0 }, 1000, { ease: 'sineOut', delay: 200, done: () => light.removeSelf() });
    };
    Tween.to(light, { alpha: 1 }, 1000, { ease: 'sineOut', done: white });
  },

  /** Shows blood. Unlike in other dramas, the background does not return afterwards. */
  showBlood(picture: Image, done: () => void): void {
    const blood = putAbove(picture, sceneryOf('blood', { alpha: 0 }));
    const dry = (): void => {
      picture.alpha = 0;
      Tween.to(picture, {}, 500, { done });
      fade(blood, 0, 1000, () => blood.removeSelf(), 500);
    };
    fade(blood, 1, 1500, dry, 2000);
  },

  /** Shows three remembered pictures. The story does not wait, and its next scene ends them. */
  showHuiYi(picture: Image): void {
    const second = picture.addChild(sceneryOf('picture_2', { alpha: 0 })); // a new scene destroys the children of the old one
    const show = (key: string): void => void (picture.skin = ImageQuery.QueryImage(key));
    Tween.clearAll(picture);
    fade(picture, 0, 500, () => {
      show('picture_1');
      fade(picture, 1, 2000);
      fade(second, 1, 2000, () => show('picture_3'), 4500);
      tweenInTurn(second, [[{}, 9000]], () =>
        tweenInTurn(second, alphas([0, 2000]), () => fade(picture, 0, 2000, () => second.destroy(), 2500)),
      );
    });
  },

  /** Fades the picture of a shard in as the new background. */
  debrisEff(picture: Image, name: string, done: () => void): void {
    const next = putAbove(picture, sceneryOf(name, { alpha: 0 }));
    if (name !== 'debris_1') SoundManager.playSound('pinhuxinjing');
    const stay = (): void => {
      picture.skin = next.skin;
      picture.alpha = 1;
      next.removeSelf();
      done();
    };
    fade(next, 1, 1000, stay, 100);
  },

  /** Slides a picture through the stage. */
  changeXiwang(picture: Image, done: () => void): void {
    const cover = coverStage({ mouseEnabled: true });
    const hope = putAbove(picture, sceneryOf('change_xiwang', { x: 1560 }));
    const gone = (): void => {
      for (const node of [cover, hope]) node.removeSelf();
      done();
    };
    const leave = (): void => void Tween.to(hope, { x: 0 }, 500, { ease: 'sineInOut', delay: 2000, done: gone });
    Tween.to(hope, { x: 780 }, 500, { ease: 'strongOut', done: leave });
  },

  /** Fades to black and calls `done`. */
  darken(done: () => void): void {
    const sheet = sheetOf('#000000');
    fade(sheet, 1, 500, () => {
      sheet.removeSelf();
      done();
    });
  },
};
