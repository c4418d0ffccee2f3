import { middle } from '../../engine/Pins';
import { Image } from '../../engine/Image';
import type { Node, Point } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { RandomUtil } from '../util/RandomUtil';

const RING = 'commonUI/grow_quan.png';
const DOT = 'chuyouNew/heroFoster/cardOperation/cardEffectAni/img_grow_dot.png';

/** A picture that is anchored in its middle and destroyed when it leaves the display. */
function ornament(skin: string, parent: Node, at: Partial<Image>): Image {
  const image = Object.assign(new Image(skin), middle, at);
  image.on('undisplay', image, image.destroy);
  return parent.addChild(image);
}

function spin(ring: Image): void {
  ring.rotation = 0;
  Tween.to(ring, { rotation: 359 }, 6000, { done: () => spin(ring) });
}

/** Every dot has its own rhythm, and a new one each time. */
function twinkle(dot: Image, rest = 0): void {
  const { limitCeilInt: between } = RandomUtil;
  const goOut = () => Tween.to(dot, { alpha: 0, scale: 0 }, between(800, 1000), { done: () => twinkle(dot, 1000) });
  Object.assign(dot, { alpha: 0, scale: 0 });
  Tween.to(dot, { alpha: 1, scale: 0.7 }, between(800, 1000), { delay: rest + between(600, 1500), done: goOut });
}

/** Sparkles that draw the eye to a button or a reward. They go with what they adorn. */
export const GrowEffect = {
  /** A ring that turns around the target. */
  TargetSpinEffect(target: Node | undefined): void {
    if (target) spin(ornament(RING, target, { x: target.width / 2, y: target.height / 2, scale: target.scale }));
  },

  /** The same in a holder of its own, for as long as something waits there. */
  spinWhile(waits: boolean, holder: Node): void {
    holder.removeChildren();
    if (waits) GrowEffect.TargetSpinEffect(holder);
  },

  dotGrowEffect(parent: Node | undefined, { x, y }: Point, radius: number, count = 10): void {
    if (!parent) return;
    const near = (middle: number) => RandomUtil.limitCeilInt(middle - radius, middle + radius);
    for (let i = 0; i < count; i++) twinkle(ornament(DOT, parent, { x: near(x), y: near(y) }));
  },

  /** Around the middle of the target itself. */
  dotGrowEffectEx(target: Node | undefined, count = 10): void {
    if (target) GrowEffect.dotGrowEffect(target, { x: target.width / 2, y: target.height / 2 }, target.width / 4, count);
  },
};
