/** Single pictures that shared pop-ups borrow from the folders of other screens. */
import { clipped, picture, shadowed } from '../draw/canvas';
import { colours, faded, qualityTones } from '../draw/colours';
import { roundRect, shape, spark } from '../draw/curves';
import { gradient, roundGradient } from '../draw/light';
import { heroes } from '../figures/people';
import { roundPortrait } from '../figures/portraits';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintRedDot } from './recipes/buttons';
import { icon, type Emoji } from './recipes/icons';
import { write } from './recipes/letters';
import { field, frame, nightPlate } from './recipes/panels';
import { sketch } from './recipes/sketch';

const ribbon = (width: number, height: number, stops: readonly string[]): Recipe =>
  sketch(width, height, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, height], stops);
    pen.fill(shape(`M 2,2 L ${width - 2},2 L ${width - 14},${height / 2} L ${width - 2},${height - 2} L 2,${height - 2} Z`));
  });

/** Hangs from the upper edge of a sheet. The number of days is written into its upper half. */
const pennant = (width: number, height: number, unit: string): Recipe =>
  sketch(width, height, pen => {
    const cloth = shape(`M 3,2 L ${width - 3},2 L ${width - 3},${height - 4} L ${width / 2},${height - 14} L 3,${height - 4} Z`);
    shadowed(pen, { color: faded(colours.shadow, 0.35), blur: 4, down: 2 }, () => {
      pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#f58fa8', '#de6488']);
      pen.fill(cloth);
    });
    pen.lineWidth = 1.3;
    pen.strokeStyle = '#ffe3c4';
    pen.stroke(cloth);
    write(pen, unit, width / 2, 39, { size: 18, color: '#ffffff' });
  });

const packs: Record<string, Emoji> = { 350001: 'shopping-bags', 350002: 'package', 350022: 'red-envelope' };
const tasks: readonly Emoji[] = ['sparkling-heart', 'wrapped-gift', 'speech-balloon'];

export default {
  ...Object.fromEntries(
    heroes.map((hero, i): [string, Recipe] => [
      `commonUI/feel_up_grade/persion_${i + 1}.png`,
      () => roundPortrait(hero, { size: 130, mood: 'smile' }),
    ]),
  ),

  'achievement/icon_death.png': icon('broken-heart', 96),
  'achievement/achievement/img_star.png': icon('sports-medal', 96),
  'dailytask/card_alert.png': nightPlate(120, 120),
  ...Object.fromEntries(tasks.map((emoji, i) => [`dailytask/img_icon_${i + 1}.png`, icon(emoji, 72)])),

  'selectCG/armrestMeet/img_icon.png': field(437, 85),
  'selectCG/armrestMeet/yet_get_reward.png': ribbon(100, 32, ['#c9bcff', '#7563cf']),
  'selectCG/armrestMeet/red_tip.png': sketch(24, 24, pen => paintRedDot(pen, 12, 11.5, 10)),

  'chuyouNew/heroFoster/gift_box_new/cai.png': () =>
    picture(124, 124, pen => {
      const rainbow = pen.createConicGradient(0.6, 62, 62);
      ['#ff9dbb', '#ffd48a', '#a8e6c0', '#9db6e4', '#cbb0ff', '#ff9dbb'].forEach((color, i) => rainbow.addColorStop(i / 5, color));
      pen.fillStyle = rainbow;
      pen.fill(roundRect(4, 4, 116, 114, 18));
      clipped(pen, roundRect(10, 10, 104, 102, 14), () => {
        pen.fillStyle = roundGradient(pen, [62, 52], 90, ['#ffffff', faded('#ffffff', 0.55), faded('#ffffff', 0.2)]);
        pen.fillRect(0, 0, 124, 124);
      });
      pen.lineWidth = 2;
      pen.strokeStyle = '#ffffff';
      pen.stroke(roundRect(10, 10, 104, 102, 14));
    }),
  'chuyouNew/heroFoster/cardOperation/cardEffectAni/img_grow_dot.png': sketch(40, 40, pen => {
    pen.fillStyle = roundGradient(pen, [20, 20], 20, [faded('#fff3d2', 0.95), faded('#ffe2a8', 0.3), faded('#ffe2a8', 0)]);
    pen.fillRect(0, 0, 40, 40);
    pen.fillStyle = '#ffffff';
    pen.fill(spark(20, 20, 14));
  }),
  'chuyouNew/chuyouShop/sell.png': sketch(110, 44, pen => {
    pen.fillStyle = faded('#34334c', 0.85);
    pen.fill(roundRect(2, 2, 106, 40, 10));
    write(pen, '已售罄', 55, 23, { size: 24, color: '#ffffff' });
  }),
  'tujianUI/item_have.png': frame(124, { tones: qualityTones[2] }),
  'tujianUI/item_no_have.png': frame(124, { tones: ['#dddce9', '#b5b4cb', '#8d8ca8'] }),

  ...Object.fromEntries(Object.entries(packs).map(([id, emoji]) => [`storeUI/gift/${id}.png`, icon(emoji, 150)])),
  'storeUI/welfare/img_time_ex.png': pennant(42, 66, '天'),
  'storeUI/welfare/img_discount_.png': ribbon(110, 40, ['#fff0c8', '#dda257']),
  'storeUI/welfare/img_good.png': icon('wrapped-gift', 100),
  'storeUI/welfare/img_big_icon.png': icon('gem-stone', 100),
} satisfies Recipes;
