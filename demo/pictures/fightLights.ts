/** Effects of a fight: the mask that uncovers a card, the dust of a dissolving card, stars and lights. */
import { picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, roundRect, spark } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Recipes } from '../pack/recipe';
import { cutStar } from './recipes/cards';
import { photo } from './recipes/desk';
import { paintWordArt, sparkle, write } from './recipes/letters';
import { sequence } from './recipes/motion';
import { frame } from './recipes/panels';
import { sketch } from './recipes/sketch';

const folder = 'chuyouNew/heroFoster/newDelegate';
const fight = `${folder}/fight`;

const frames = Array.from({ length: 33 }, (_, i) => `res/anim/fight_card/fight_card_${97 + 2 * i}.png`);
/** The share of the animation in which the card dissolves from bottom to top: one second of 2.3. */
const CLIMBS = 0.436;

const random = seededRandom(33);
const dust = Array.from({ length: 110 }, () => ({
  x: 24 + random() * 132,
  /** When the dissolving edge reaches the grain of dust, and how the grain moves then. */
  from: random(),
  drift: random() * 34 - 17,
  rise: 20 + random() * 60,
  size: 0.9 + random() ** 3 * 5.5,
  color: ['#fff3d2', '#ffd98f', '#e4dbff', '#cbb9ff'][Math.floor(random() * 4)]!,
}));

export default {
  ...sequence(frames, [180, 300], (pen, moment) => {
    const at = moment / CLIMBS - 0.15;
    const edge = 268 - 236 * at;
    if (at > 0 && at < 1) {
      const strength = Math.min(1, at * 8, (1 - at) * 8);
      glow(pen, [90, edge], 84, '#b98cff', 0.5 * strength);
      pen.fillStyle = gradient(pen, [22, 0], [158, 0], [faded('#fff3d2', 0), faded('#fffaf0', 0.95 * strength), faded('#fff3d2', 0)]);
      pen.fill(roundRect(22, edge - 1.4, 136, 2.8, 1.4));
    }
    for (const { x, from, drift, rise, size, color } of dust) {
      const age = (at - from) / 0.62;
      if (age <= 0 || age >= 1) continue;
      const [left, top] = [x + drift * age, 268 - 236 * from - rise * Math.sqrt(age)];
      const shine = Math.min(1, age * 6) * (1 - age);
      pen.fillStyle = faded(color, shine);
      if (size > 3) sparkle(pen, left, top, size * shine * 1.5, color);
      else pen.fill(circle(left, top, size));
    }
  }),

  /** The mask that uncovers a card, with a soft upper edge. */
  [`${fight}/card_mask.png`]: () =>
    picture(420, 760, pen => {
      pen.fillStyle = gradient(pen, [0, 0], [0, 96], [faded('#ffffff', 0), '#ffffff']);
      pen.fillRect(0, 0, 420, 760);
    }),
  [`${fight}/card_white_light.png`]: sketch(284, 474, pen => {
    pen.shadowColor = '#ffffff';
    pen.shadowBlur = 16;
    pen.lineWidth = 2.5;
    pen.strokeStyle = faded('#ffffff', 0.8);
    pen.stroke(roundRect(18, 18, 248, 438, 8));
  }),
  [`${fight}/perfect.png`]: sketch(718, 34, pen => {
    pen.shadowColor = '#ffc66b';
    pen.shadowBlur = 5;
    pen.fillStyle = gradient(pen, [0, 0], [718, 0], ['#ffe9b8', '#ffc66b', '#fff3d2', '#ffc66b', '#ffe9b8']);
    pen.fill(roundRect(5, 7, 708, 20, 10));
    pen.shadowBlur = 0;
    pen.fillStyle = faded('#ffffff', 0.6);
    pen.fill(roundRect(12, 9, 694, 5, 2.5));
    for (let x = 30; x < 700; x += 47) {
      pen.fillStyle = faded('#ffffff', 0.75);
      pen.fill(spark(x, 17 + (x % 3) * 2, 5 + (x % 4)));
    }
  }),
  [`${fight}/watch_light.png`]: sketch(160, 160, pen => {
    glow(pen, [80, 80], 78, '#ffd98f', 0.9);
    pen.lineWidth = 4;
    pen.strokeStyle = faded('#fff3d2', 0.9);
    pen.stroke(circle(80, 80, 48));
  }),

  'chuyouNew/heroFoster/delegate/grow_star.png': cutStar(20),

  /** The title of a defeat. */
  [`${folder}/fightFinish/faild.png`]: sketch(640, 210, pen => {
    glow(pen, [320, 105], 210, '#8f7df5', 0.35);
    paintWordArt(pen, '线索未明', 320, 105, 92, { look: 'pale', goldEdge: false });
  }),

  /** In a fight of the story, the cat sits on photographs of the place. */
  [`${folder}/fightFinish/photos.png`]: sketch(540, 400, pen => {
    glow(pen, [270, 200], 220, '#8f7df5', 0.3);
    photo(pen, [150, 196], -15, 1.45, 'clockTower');
    photo(pen, [392, 190], 13, 1.45, 'harbour');
    photo(pen, [272, 236], -3, 1.6, 'street');
  }),

  'commonUI/item_bg_ex.png': frame(124, { tones: ['#6f6aa8', '#4a4778', '#2f2d52'] }),
  'showReward/img_next.png': sketch(320, 40, pen => write(pen, '点击空白处继续', 160, 20, { size: 21, color: '#cbc5ee' })),
} satisfies Recipes;
