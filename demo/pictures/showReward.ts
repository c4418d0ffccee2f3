/** The reward pop-up in its four colours, and once more without one. */
import { blurred, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { crescent, ellipse, polygon, roundRect, spark } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { sparkle, wordArt, write } from './recipes/letters';
import { sketch } from './recipes/sketch';

/** Of each colour: the band, its light, and the lines round it. */
const skins = {
  gray: { band: '#c9c8da', light: '#e9e8f4', line: '#d9d8e6' },
  pink: { band: '#e59bb4', light: '#ffc4d4', line: '#ffdbe6' },
  purple: { band: '#8f7df5', light: '#b9a6ff', line: '#dccfff' },
  yellow: { band: '#a99be6', light: '#ffcf8a', line: '#fff3d2' },
} as const;
type Skin = (typeof skins)[keyof typeof skins];

/** Carries the rewards: light in the middle, gone at both ends. Top and bottom: 54. */
const band = ({ band, line }: Skin): Recipe =>
  sketch(1100, 282, pen => {
    const across = (color: string, strength: number): void => {
      pen.fillStyle = gradient(
        pen,
        [0, 0],
        [1100, 0],
        [
          [0, faded(color, 0)],
          [0.22, faded(color, strength * 0.6)],
          [0.5, faded(color, strength)],
          [0.78, faded(color, strength * 0.6)],
          [1, faded(color, 0)],
        ],
      );
    };
    across(band, 0.5);
    pen.fillRect(0, 14, 1100, 254);
    across(line, 1);
    for (const y of [13, 267]) {
      pen.fillRect(0, y, 1100, 2);
      pen.fill(spark(550, y + 1, 11));
    }
  });

const lightBelow = ({ light }: Skin): Recipe =>
  sketch(760, 130, pen => {
    pen.translate(380, 130);
    pen.scale(1, 0.34);
    pen.fillStyle = roundGradient(pen, [0, 0], 380, [faded(light, 0.75), faded(light, 0.25), faded(light, 0)]);
    pen.fill(ellipse(0, 0, 380, 380));
  });

/** Rays behind the title. */
const titleGround = ({ light, line }: Skin): Recipe =>
  sketch(720, 190, pen => {
    blurred(pen, 2, () => {
      for (let i = -7; i <= 7; i++) {
        const [angle, half] = [i * 0.2, i % 2 ? 0.03 : 0.055];
        const tip = (turn: number) => [360 + Math.sin(angle + turn) * 340, 180 - Math.cos(angle + turn) * 180] as const;
        pen.fillStyle = roundGradient(pen, [360, 180], 340, [faded(light, 0.55), faded(light, 0)]);
        pen.fill(polygon([[360, 180], tip(-half), tip(half)]));
      }
    });
    glow(pen, [360, 100], 180, light, 0.5);
    pen.fillStyle = gradient(pen, [60, 0], [660, 0], [faded(line, 0), line, faded(line, 0)]);
    pen.fillRect(60, 172, 600, 1.5);
  });

/** A corner of small lights: a moon and stars, or stars alone. */
const corner = ({ light, line }: Skin, withMoon: boolean): Recipe =>
  sketch(120, 110, pen => {
    glow(pen, [56, 54], 54, light, 0.55);
    pen.fillStyle = line;
    if (withMoon) pen.fill(crescent(48, 52, 21));
    else sparkle(pen, 48, 54, 22, line);
    for (const [x, y, size] of [
      [86, 30, 9],
      [92, 76, 6],
      [26, 88, 5],
      [20, 22, 6],
    ] as const)
      sparkle(pen, x, y, size, line);
  });

const dot = ({ light, line }: Skin, size: number): Recipe =>
  sketch(size * 2, size * 2, pen => {
    glow(pen, [size, size], size, light, 0.9);
    pen.fillStyle = line;
    pen.fill(spark(size, size, size * 0.8));
  });

const hint = ({ line }: Skin): Recipe =>
  sketch(360, 40, pen => {
    write(pen, '点击空白处关闭', 180, 20, { size: 22, color: line });
    for (const [from, to] of [
      [20, 84],
      [340, 276],
    ] as const) {
      pen.fillStyle = gradient(pen, [from, 0], [to, 0], [faded(line, 0), line]);
      pen.fillRect(Math.min(from, to), 20, 64, 1.4);
    }
  });

function skinned(name: keyof typeof skins): Record<string, Recipe> {
  const skin = skins[name];
  return {
    [`showReward/${name}_dialog_bg.png`]: band(skin),
    [`showReward/${name === 'gray' ? 'gary' : name}_light.png`]: lightBelow(skin),
    [`showReward/${name}_text_bg.png`]: titleGround(skin),
    [`showReward/${name}_tip.png`]: hint(skin),
    [`showReward/${name}_grow_2.png`]: corner(skin, true),
    [`showReward/${name}_grow.png`]: corner(skin, false),
    ...dots(`${name}_`, skin),
  };
}

const dots = (prefix: string, skin: Skin): Record<string, Recipe> =>
  Object.fromEntries([15, 11, 8].map((size, i) => [`showReward/${prefix}sp_${i + 1}.png`, dot(skin, size)]));

function badge(pen: Pen, text: string): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, 30], ['#ffb0bd', '#f2476a', '#c92a55']);
  pen.fill(roundRect(2, 2, 54, 26, 13));
  write(pen, text, 29, 15, { size: 17, color: '#ffffff' });
}

export default {
  ...skinned('gray'),
  ...skinned('pink'),
  ...skinned('purple'),
  ...skinned('yellow'),
  'showReward/bg.png': band(skins.purple),
  'showReward/congratulation_di.png': titleGround(skins.purple),
  'showReward/grow_2.png': corner(skins.purple, true),
  'showReward/grow.png': corner(skins.purple, false),
  ...dots('', skins.purple),
  'showReward/yellow_gxhd.png': wordArt(560, 180, '恭喜获得', 110, { look: 'reward' }),
  'showReward/double.png': wordArt(560, 180, '双倍奖励', 110, { look: 'rose' }),
  'showReward/img_new_icon1.png': sketch(58, 30, pen => badge(pen, 'NEW')),
} satisfies Recipes;
