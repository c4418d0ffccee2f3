/** Effects on the people of a scene. Each stands in a place of his own, with a child for his picture and one that holds his figure. */
import type { DramaItem } from '../../core/dramas/DramaItem';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';

/** With exactly this time the new picture does not take the old one's place: it flies away. */
const FLIGHT = 1000;

/** How large a figure was before anybody came nearer. */
const sizes = new WeakMap<Node, number>();

function sizeOf(figure: Node): number {
  const size = sizes.get(figure) ?? figure.scale;
  sizes.set(figure, size);
  return size;
}

const figureOf = (place: Node): Node | undefined => place.child('ROLESPINESPRITE')?.childAt(0);

export const people = {
  /** He comes nearer, or steps back. */
  showRoleAction(place: Node | undefined, step: DramaItem): void {
    if (!place) return;
    const { actionValue = 1, actionTime = 0, actionDelayTime: delay = 0, moveRolePivotY: pivotY = place.pivotY } = step;
    const figure = figureOf(place);
    if (figure) return void Tween.to(figure, { scale: sizeOf(figure) * actionValue }, actionTime, { delay });
    place.y -= place.pivotY - pivotY;
    place.pivotY = pivotY;
    Tween.to(place, { scale: place.scale * actionValue }, actionTime, { delay });
  },

  /** He looks different, as soon as that picture is there. */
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
