/** Pictures for raising a card's level: its background, and the marks of a card at its highest level. */
import { blurred, picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect, shape, spark } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import { cardBack } from '../moments/cardBack';
import { margin } from '../moments/frames';
import { width as cardWidth } from '../moments/qualities';
import type { Recipe, Recipes } from '../pack/recipe';
import { attribute, cutStar } from './recipes/cards';
import { write } from './recipes/letters';
import { paintPlate, toast } from './recipes/panels';
import { sketch } from './recipes/sketch';

const operation = 'chuyouNew/heroFoster/cardOperation';

/** Moonlight behind the card, and the card's shadow. */
const behind: Recipe = sketch(760, 760, pen => {
  // The glow comes before the pen is moved and turned, so it stays centred on the 760 by 760
  // canvas while the shadow below is shifted and tilted.
  glow(pen, [380, 380], 380, '#b98cff', 0.75);
  pen.translate(392, 400);
  // Minus pi / 36 is five degrees counterclockwise, about the point 392,400 that was set just
  // before.
  pen.rotate(-Math.PI / 36);
  blurred(pen, 24, () => {
    pen.fillStyle = faded('#100f2b', 0.75);
    pen.fill(roundRect(-168, -298, 336, 600, 26));
  });
});

/** The back of a card, shown until its picture is loaded. */
const closed: Recipe = () => {
  // The factor from the card's own units to pixels. Dividing 434 by it asks for a card back whose
  // height comes out at exactly 434 pixels once it is scaled down again.
  const size = 244 / cardWidth;
  const whole = cardBack({ height: 434 / size });
  // The card back carries a margin on its four sides. It is drawn larger than the canvas by twice
  // the scaled margin and shifted up and left by one, so the margin falls outside and the card
  // itself fills 0 to 244 by 0 to 434.
  const [edge, across, down] = [margin * size, (cardWidth + 2 * margin) * size, 434 + 2 * margin * size];
  return picture(244, 434, pen => pen.drawImage(whole, -edge, -edge, across, down));
};

/** A golden ribbon for a card with the highest level or all stars. */
const complete = (words: string): Recipe =>
  sketch(430, 76, pen => {
    // The points 404,38 and 26,38 cut a notch 22 deep into both ends. The outline spans 4 to 426
    // and 10 to 66, which is the box given to paintPlate.
    const ribbon = shape('M 4,10 L 426,10 L 404,38 L 426,66 L 4,66 L 26,38 Z');
    paintPlate(pen, ribbon, [4, 10, 422, 56], gradient(pen, [0, 0], [430, 0], ['#d9a453', '#ffe7b0', '#fff6dc', '#ffe7b0', '#d9a453']));
    write(pen, words, 215, 37, { size: 30, color: '#6a4322' });
    pen.fillStyle = '#b8803f';
    for (const x of [62, 368]) pen.fill(spark(x, 38, 11));
  });

/** The light behind a new unlock. */
const light: Recipe = sketch(520, 320, pen => {
  pen.translate(260, 160);
  // Flattens what follows: the glow's radius of 260 becomes about 160 in height, so it just fits
  // the 320 pixels. It must stay ahead of the glow and the rays.
  pen.scale(1, 0.615);
  glow(pen, [0, 0], 260, '#ffcf8a', 0.5);
  blurred(pen, 3, () => {
    // The turns add up, since the pen is not reset between rays: 32 steps of pi / 16 make one full
    // circle. Long rays of 250 and short ones of 170 alternate, and the width grows with the
    // reach, so both kinds open at the same angle.
    for (let i = 0; i < 32; i++) {
      const reach = i % 2 ? 250 : 170;
      pen.rotate(Math.PI / 16);
      pen.fillStyle = gradient(pen, [0, 0], [0, -reach], [faded('#ffe9b8', 0.32), faded('#ffe9b8', 0.1), faded('#ffe9b8', 0)]);
      pen.fill(shape(`M 0,0 L -${reach / 28},-${reach} L ${reach / 28},-${reach} Z`));
    }
  });
});

const up: Recipe = sketch(40, 44, pen => {
  glow(pen, [20, 20], 20, '#ffdb94', 0.5);
  pen.fillStyle = gradient(pen, [0, 4], [0, 42], ['#fff6dc', faded('#f2b866', 0.9), faded('#f2b866', 0)]);
  pen.fill(shape('M 20,4 L 36,20 L 26,20 L 26,42 L 14,42 L 14,20 L 4,20 Z'));
});

/** The tray for what a new star has unlocked. */
const tray: Recipe = sketch(124, 124, pen => {
  const box = [4, 4, 116, 116] as const;
  paintPlate(pen, roundRect(...box, 18), box, gradient(pen, [0, 0], [0, 124], ['#57528f', '#3d3a6b', '#2b2953']));
});

/**
 * The keys are the paths of the finished pictures. The attribute pictures are numbered from 1 to
 * 4, and the same number goes into the name and to the recipe.
 */
export default {
  'commonUI/item_bg_small.png': tray,
  [`${operation}/BG.png`]: behind,
  [`${operation}/default_card.png`]: closed,
  [`${operation}/img_40.png`]: complete('已达最高等级'),
  [`${operation}/img_star_wc.png`]: complete('星级已满'),
  [`${operation}/success_bg.png`]: toast(1560, 330),
  [`${operation}/img_light.png`]: light,
  [`${operation}/img_up.png`]: up,
  [`${operation}/img_star.png`]: cutStar(96),
  [`${operation}/img_star_gary.png`]: cutStar(96, false),
  ...Object.fromEntries([1, 2, 3, 4].map(i => [`${operation}/img_attr_${i}.png`, attribute(i)])),
} satisfies Recipes;
