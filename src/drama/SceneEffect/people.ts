/** Effects on the people of a scene. Each position is a node with one child for the picture and one that contains the skeleton figure. */
import type { DramaItem } from '../../core/dramas/DramaItem';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** A change of looks with exactly this duration makes the new picture fly away instead of replacing the old one. */
const FLIGHT = 1000;

/** Scale of each figure before the first effect. */
const sizes = new WeakMap<Node, number>();

function sizeOf(figure: Node): number {
  const size = sizes.get(figure) ?? figure.scale;
  sizes.set(figure, size);
  return size;
}

const figureOf = (place: Node): Node | undefined => place.child('ROLESPINESPRITE')?.childAt(0);

export const people = {
  /** Scales a person up or down, as if coming nearer or stepping back. */
  showRoleAction(place: Node | undefined, step: DramaItem): void {
    if (!place) return;
    const { actionValue = 1, actionTime = 0, actionDelayTime: delay = 0, moveRolePivotY: pivotY = place.pivotY } = step;
    const figure = figureOf(place);
    if (figure) return void Tween.to(figure, { scale: sizeOf(figure) * actionValue }, actionTime, { delay });
    place.y -= place.pivotY - pivotY;
    place.pivotY = pivotY;
    Tween.to(place, { scale: place.scale * actionValue }, actionTime, { delay });
  },

  /** Replaces a person's picture as soon as the new one is loaded. */
  roleChange(place: Node | undefined, { actionChangeImg, actionTime = 0, actionDelayTime: delay = 0 }: DramaItem): void {
    if (!place || !actionChangeImg) return;
    const next = place.addChild(Object.assign(new Image(), { alpha: 0 }));
    const fly = (): void => {
      Object.assign(next, { alpha: 1, scale: 0.6 });
      Tween.to(next, { x: 2000, y: 200 }, FLIGHT, { done: () => next.destroy() });
    };
    const change = (): void => {
      Tween.to(next, { alpha: 1 }, actionTime, { delay, done: () => takePlace(place, next) });
      const figure = figureOf(place);
      if (figure) Tween.to(figure, { alpha: 0 }, actionTime, { delay });
    };
    next.once('loaded', next, actionTime === FLIGHT ? fly : change);
    next.once('failed', next, next.destroy);
    next.skin = `res/role/${actionChangeImg}.png`;
  },
};

function takePlace(place: Node, next: Image): void {
  const picture = place.child('ROLESPRITE');
  if (!(picture instanceof Image)) return;
  Object.assign(picture, { skin: next.skin, alpha: 1 });
  next.destroy();
  figureOf(place)?.destroy();
}
