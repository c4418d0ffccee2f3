/** Effects that bring a new picture by passing, sliding or fading over the old one. */
import { isOn, type DramaItem } from '../../core/dramas/DramaItem';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { fadeAway, putAbove, scenery, sceneryOf } from './props';

const [width, height] = [1560, 720];

/** A detail of the picture that slides along an edge of the stage. */
interface Panel {
  part: string;
  size: readonly [width: number, height: number];
  to: { x?: number; y?: number };
}
const panels: readonly Panel[] = [
  { part: '_1', size: [1800, height], to: { x: -240 } },
  { part: '_2', size: [width, 1000], to: { y: -280 } },
];

/** Start and end position of a picture that is `right` and `down` points larger than the stage. */
const ways: Readonly<Record<string, (right: number, down: number) => readonly [x: number, y: number, toX: number, toY: number]>> = {
  MOVE_LEFT: right => [-right, 0, 0, 0],
  MOVE_RIGHT: right => [0, 0, -right, 0],
  MOVE_UP: (_right, down) => [0, -down, 0, 0],
  MOVE_DOWN: (_right, down) => [0, 0, 0, -down],
  MOVE_TOP_LEFT: (right, down) => [-right, -down, 0, 0],
  MOVE_TOP_RIGHT: (right, down) => [0, -down, -right, 0],
  MOVE_BUTTOM_RIGHT: (right, down) => [0, 0, -right, -down],
  MOVE_BUTTOM_LEFT: (right, down) => [-right, 0, 0, -down],
};
/** The names of the actions that slide a picture. */
export const slides: readonly string[] = Object.keys(ways);

function sizeOf(text = ''): readonly [number, number] {
  const sides = text.split(',').map(Number);
  return sides.length === 2 && sides.every(side => side > 0) ? [sides[0]!, sides[1]!] : [width, height];
}

export const entrances = {
  /** Shows the picture as someone passing by would see it: two close views, then the whole. */
  showPeople(picture: Image, key: string, done: () => void): void {
    const second = putAbove(picture, sceneryOf(key, { x: 1010, y: 465, scale: 1.3 }));
    const first = putAbove(second, sceneryOf(key, { x: 548, y: 255, scale: 1.3 }));
    const stepBack = (): void => {
      Tween.to(second, { scale: 1, y: 360 }, 800, {
        ease: 'strongOut',
        delay: 200,
        done: () => {
          second.removeSelf();
          done();
        },
      });
    };
    const goOver = (): void => {
      first.removeSelf();
      Tween.to(second, { x: 780 }, 1500, { delay: 200, done: stepBack });
    };
    Tween.to(first, { x: 1010 }, 1500, { done: () => Tween.to(first, { alpha: 0 }, 300, { done: goOver }) });
  },

  /** Slides two details of the picture in, and then shows the whole. */
  picEntrance(picture: Image, key: string, done: () => void): void {
    const above: Node[] = [picture];
    const show = (image: Image): Image => {
      above.push(putAbove(above.at(-1)!, image));
      Tween.to(image, { alpha: 1 }, 1000);
      return image;
    };
    const arrive = (): void => {
      done();
      for (const image of above.slice(1)) image.removeSelf();
    };
    const comeWhole = (): void => {
      Tween.to(show(sceneryOf(key, { alpha: 0, scale: 1.3 })), { scale: 1 }, 1000, { ease: 'strongOut', done: arrive });
    };
    const slide = ([panel, ...rest]: readonly Panel[]): void => {
      if (!panel) return comeWhole();
      const path = ImageQuery.QueryImage(key + panel.part);
      if (path === key + panel.part) return slide(rest); // the picture has no such detail
      const [wide, high] = panel.size;
      const image = Object.assign(new Image(path), { width: wide, height: high, alpha: 0 });
      Tween.to(show(image), panel.to, 2500, { done: () => slide(rest) });
    };
    slide(panels);
  },

  /** Slides a picture, mostly larger than the stage, over the scene and fades out the previous one. */
  showSimpleEffect(step: DramaItem, box: Node): void {
    const { action = '', actionPic, actionTime = 1000, actionSize, actionShowType } = step;
    if (!actionPic || !ways[action]) return;
    const [wide, high] = sizeOf(actionSize);
    const [x, y, toX, toY] = ways[action](Math.max(0, wide - width), Math.max(0, high - height));
    const before = [...box.children];
    const image = Object.assign(new Image(ImageQuery.QueryImage(actionPic)), { width: wide, height: high, x, y, alpha: 0 });
    const delay = isOn(actionShowType) ? 500 : 0;
    Tween.to(box.addChild(image), { x: toX, y: toY }, actionTime, { delay });
    Tween.to(image, { alpha: 1 }, 600, { delay });
    fadeAway(before, 500, delay);
  },

  /** Fades in one picture after the other. The last one becomes the background. */
  showCutPicEffect(picture: Image | undefined, { actionPics = [] }: DramaItem, done: () => void): void {
    const show = ([key, ...rest]: readonly string[]): void => {
      if (!picture || !key) return done();
      const path = ImageQuery.QueryImage(key);
      const next = putAbove(picture, scenery(path, { alpha: 0 }));
      const stay = (): void => {
        picture.skin = picture.name = path;
        next.removeSelf();
        show(rest);
      };
      Tween.to(next, { alpha: 1 }, 1000, { done: stay });
    };
    show(actionPics);
  },
};
