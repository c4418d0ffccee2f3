import { middle } from '../../engine/Pins';
import { Image } from '../../engine/Image';
import type { Node, Point } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { RandomUtil } from '../util/RandomUtil';

const RING = 'commonUI/grow_quan.png';
const DOT = 'chuyouNew/heroFoster/cardOperation/cardEffectAni/img_grow_dot.png';

/** Adds a centred picture that is destroyed when it leaves the stage. */
function ornament(skin: string, parent: Node, at: Partial<Image>): Image {
  const image = Object.assign(new Image(skin), middle, at);
  image.on('undisplay', image, image.destroy);
  return parent.addChild(image);
}

function spin(ring: Image): void {
  ring.rotation = 0;
  Tween.to(ring, { rotation: 359 }, 6000, { done: () => spin(ring) });
}

/** Lets a dot grow to `scale` and vanish without end, with random times. */
function twinkle(dot: Image, scale: number, rest = 0): void {
  const { limitCeilInt: between } = RandomUtil;
  const goOut = () => Tween.to(dot, { alpha: 0, scale: 0 }, between(800, 1000), { done: () => twinkle(dot, scale, 1000) });
  Object.assign(dot, { alpha: 0, scale: 0 });
  Tween.to(dot, { alpha: 1, scale }, between(800, 1000), { delay: rest + between(600, 1500), done: goOut });
}

/** Sparkles that draw attention to a button or a reward. They are removed with the node that they are added to. */
export const GrowEffect = {
  /** Adds a rotating ring around the target. */
  TargetSpinEffect(target: Node | undefined): void {
    if (target) spin(ornament(RING, target, { x: target.width / 2, y: target.height / 2, scale: target.scale }));
  },

  /** Shows the rotating ring in `holder` while a reward waits there. */
  spinWhile(waits: boolean, holder: Node): void {
    holder.removeChildren();
    if (waits) GrowEffect.TargetSpinEffect(holder);
  },

  dotGrowEffect(parent: Node | undefined, { x, y }: Point, radius: number, count = 10, scale = 0.7): void {
    if (!parent) return;
    const near = (middle: number) => RandomUtil.limitCeilInt(middle - radius, middle + radius);
    for (let i = 0; i < count; i++) twinkle(ornament(DOT, parent, { x: near(x), y: near(y) }), scale);
  },

  /** Adds sparkles around the middle of the target. */
  dotGrowEffectEx(target: Node | undefined, count = 10): void {
    if (target) GrowEffect.dotGrowEffect(target, { x: target.width / 2, y: target.height / 2 }, target.width / 4, count);
  },
};
