import { FrameAnimation } from '../../engine/FrameAnimation';
import { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { isCurrent, type Stop } from './Stop';

const folder = 'res/anim/form/plot';
const FRAME = 70;

/** `group` is the loader group of the screen. A boss is the last fight of a chapter. */
interface Look {
  group: string;
  isBoss: boolean;
}

/** Draws a stop in its box on the path. */
export function drawStop(box: Node, stop: Stop, look: Look): void {
  box.visible = true;
  box.gray = !stop.isOpen;
  const label = box.child('lbl_chapter');
  if (label instanceof Label) label.text = stop.name;
  drawPicture(box, stop, look);
  drawStars(box, stop);
  drawLights(box, stop, look);
  drawArrow(box, stop);
}

function drawPicture(box: Node, { picture, isFinished, isOpen }: Stop, { isBoss }: Look): void {
  const blurred = isFinished ? '' : '_mohu';
  const image = imageIn(box, 'img_bg');
  if (image && picture) image.skin = `${picture}${blurred}.png`;
  if (isBoss) imageIn(box, 'item_bg')!.skin = `plotUI/new_plot/boss_item${blurred}.png`;
  const lock = box.child('img_lock');
  if (lock) lock.visible = !isOpen;
  const icon = box.child('img_icon');
  if (icon) icon.visible = isFinished;
}

/** Shows the stars one after the other, after the stop's animation. */
function drawStars(box: Node, { most, starCount, playFinishAnim }: Stop): void {
  for (let won = 0; won < 3; won++) {
    const star = box.child(`img_star_${2 - won}`);
    if (!star) continue;
    star.visible = starCount > 0 && won < most;
    star.gray = won >= starCount;
    Tween.clearAll(star);
    const comes = star.visible && playFinishAnim;
    Object.assign(star, comes ? { scale: 1.5, alpha: 0 } : { scale: 1, alpha: 1 }); // an interrupted tween may have left it half visible
    if (comes) Tween.to(star, { scale: 1, alpha: 1 }, 100, { delay: 1200 + 100 * won, replace: true });
  }
}

/** A light runs round the current stop, and another one shows when a stop has just been finished. */
function drawLights(box: Node, stop: Stop, { group, isBoss }: Look): void {
  const lights = animationIn(box, 'anim');
  if (!lights) return;
  const kind = isBoss ? 'boss' : stop.most > 1 ? 'guanqia' : 'juqing';
  lights.off('complete', lights, vanish);
  lights.visible = isCurrent(stop) || stop.playFinishAnim;
  if (isCurrent(stop)) playLight(lights, kind, { group });
  else if (stop.playFinishAnim) {
    playLight(lights, `${kind}_unlock`, { group, loop: false });
    lights.on('complete', lights, vanish);
  } else lights.clear();
}

/** Plays a light of the path. Its frames are released with the screen. */
export function playLight(light: FrameAnimation, name: string, { group, loop = true }: { group: string; loop?: boolean }): void {
  Object.assign(light, { interval: FRAME, group });
  light.loadAtlas(`${folder}/${name}.atlas`);
  light.play(0, loop);
}

function vanish(this: FrameAnimation): void {
  this.clear();
  this.visible = false;
}

/** Shows an arrow above the current stop. */
function drawArrow(box: Node, stop: Stop): void {
  const arrow = box.child('img_arrow');
  const mark = box.child('img_new');
  if (!arrow || !mark) return;
  arrow.visible = mark.visible = isCurrent(stop);
  const head = arrow.childAt(0)!;
  Tween.clearAll(arrow);
  Tween.clearAll(head);
  if (!isCurrent(stop)) return;
  bob(head, -32, -41);
  arrow.alpha = 0;
  Tween.to(arrow, { alpha: 1 }, 300, { ease: 'backOut', delay: 500 });
}

/** Moves a node up and down until its tweens are cleared. */
export function bob(node: Node, from: number, to: number): void {
  node.y = from;
  const down = () => Tween.to(node, { y: from }, 800, { done: up });
  const up = (): void => void Tween.to(node, { y: to }, 800, { done: down });
  Tween.clearAll(node);
  up();
}

export const imageIn = (parent: Node, name: string): Image | undefined => {
  const child = parent.child(name);
  return child instanceof Image ? child : undefined;
};

export const animationIn = (parent: Node, name: string): FrameAnimation | undefined => {
  const child = parent.child(name);
  return child instanceof FrameAnimation ? child : undefined;
};
