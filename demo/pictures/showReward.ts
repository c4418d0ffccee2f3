/** The reward pop-up in its four colours, and one version whose file names have no colour. */
import { blurred, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, crescent, polygon, roundRect, spark } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { sparkle, wordArt, write } from './recipes/letters';
import { sketch } from './recipes/sketch';

/** The colours of each version: the band, its light, and the lines round it. */
const skins = {
  gray: { band: '#c9c8da', light: '#e9e8f4', line: '#d9d8e6' },
  pink: { band: '#e59bb4', light: '#ffc4d4', line: '#ffdbe6' },
  purple: { band: '#8f7df5', light: '#b9a6ff', line: '#dccfff' },
  yellow: { band: '#a99be6', light: '#ffcf8a', line: '#fff3d2' },
};
type Skin = (typeof skins)[keyof typeof skins];

/** The band behind the rewards, brighter in the middle and transparent at both ends. Fixed corners: 54 points at the top and the bottom. */
const band = ({ band, line }: Skin, strength = 0.42): Recipe =>
  sketch(1000, 120, pen => {
    const across = (color: string, strength: number): void => {
      pen.fillStyle = gradient(
        pen,
        [0, 0],
        [1000, 0],
        [
          [0, faded(color, 0)],
          [0.22, faded(color, strength * 0.6)],
          [0.5, faded(color, strength)],
          [0.78, faded(color, strength * 0.6)],
          [1, faded(color, 0)],
        ],
      );
    };
    across(band, strength);
    pen.fillRect(0, 14, 1000, 92);
    across(line, 1);
    for (const y of [13, 105]) {
      pen.fillRect(0, y, 1000, 2);
      pen.fill(spark(500, y + 1, 11));
    }
  });

/** The light on the lower line of the band. */
const lightBelow = ({ light }: Skin): Recipe =>
  sketch(660, 110, pen => {
    pen.beginPath();
    pen.rect(0, 0, 660, 95);
    pen.clip();
    pen.translate(330, 95);
    pen.scale(1, 0.28);
    pen.fillStyle = roundGradient(pen, [0, 0], 330, [
      [0, faded(light, 0.6)],
      [0.35, faded(light, 0.24)],
      [1, faded(light, 0)],
    ]);
    pen.fill(circle(0, 0, 330));
  });

/** Rays behind the rewards and the title, with a warm light in the middle. */
const rays = ({ band, light }: Skin, scale = 0.5): Recipe =>
  sketch(900 * scale, 472 * scale, pen => {
    pen.scale(scale, scale);
    pen.translate(450, 236);
    pen.scale(0.9, 0.472);
    const shine = (color: string, strength: number) =>
      roundGradient(pen, [0, 0], 500, [
        [0, faded(color, strength)],
        [0.4, faded(color, strength * 0.55)],
        [1, faded(color, 0)],
      ]);
    blurred(pen, 3, () => {
      pen.fillStyle = shine(mix(band, '#ffffff', 0.55), 0.6);
      for (let i = 0; i < 24; i++) {
        const angle = ((i + 0.5) * Math.PI) / 12;
        const half = [0.075, 0.03, 0.05][i % 3]!;
        const tip = (turn: number) => [Math.cos(angle + turn) * 520, Math.sin(angle + turn) * 520] as const;
        pen.fill(polygon([[0, 0], tip(-half), tip(half)]));
      }
    });
    pen.fillStyle = shine(light, 0.42);
    pen.fill(circle(0, 0, 500));
  });

/** A moon beside the title, with stars that rise over the letters. */
const moonAndStars = ({ light, line }: Skin): Recipe =>
  sketch(295, 140, pen => {
    glow(pen, [44, 74], 44, light, 0.5);
    pen.fillStyle = line;
    pen.fill(crescent(40, 74, 21));
    for (const [x, y, size] of [
      [70, 40, 8],
      [14, 108, 5],
      [16, 36, 6],
      [108, 16, 5],
      [150, 9, 7],
      [206, 12, 4],
    ] as const)
      sparkle(pen, x, y, size, line);
  });

const stars = ({ light, line }: Skin): Recipe =>
  sketch(120, 110, pen => {
    glow(pen, [48, 54], 46, light, 0.45);
    for (const [x, y, size] of [
      [48, 54, 19],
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
    [`showReward/${name}_text_bg.png`]: rays(skin),
    [`showReward/${name}_tip.png`]: hint(skin),
    [`showReward/${name}_grow_2.png`]: moonAndStars(skin),
    [`showReward/${name}_grow.png`]: stars(skin),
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
  'showReward/yellow_text_bg.png': rays(skins.yellow, 1), // in full size, as the game shows this one
  'showReward/bg.png': band({ ...skins.purple, band: '#f1eeff' }, 0.9), // pale, as the text on it is dark
  'showReward/congratulation_di.png': rays(skins.purple),
  'showReward/grow_2.png': moonAndStars(skins.purple),
  'showReward/grow.png': stars(skins.purple),
  ...dots('', skins.purple),
  'showReward/yellow_gxhd.png': wordArt(560, 180, '恭喜获得', 110, { look: 'reward' }),
  'showReward/congratulation.png': wordArt(560, 180, '恭喜获得', 110, { look: 'reward' }),
  'showReward/double.png': wordArt(560, 180, '双倍奖励', 110, { look: 'rose' }),
  'showReward/img_new_icon1.png': sketch(58, 30, pen => badge(pen, 'NEW')),
} satisfies Recipes;
